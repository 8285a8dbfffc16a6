/*
 * Runs the sorting of one piece: it opens the menu for a character with rubbish, takes the number
 * of the chosen bin and answers with lid, sound, message or reward. Trash::Held links these steps,
 * and a wrong choice leaves the piece in the hand.
 */
#include "legacy/Game/Rycle/RycleManager.h"

#include "engine/scene/SceneObject.h"
#include "engine/scene/Tween.h"
#include "framework/UISystem/MessageDisplayerUI.h"
#include "legacy/Game/Devices/RadialMenu.h"
#include "legacy/Game/Rycle/Trash.h"
#include "legacy/Game/Skills/SkillTree.h"
#include "legacy/SDK/GAZumo.h"

namespace Hollwick {

using Engine::Tween;
using Trekmont::UISystem::MessageDisplayerUI;

RycleManager::RycleManager() : flowEase(Engine::Ease::BounceOut) {}

void RycleManager::OnStart() {
    Device::OnStart();
    rycleWheelUI->OnChosen.Add(this, &RycleManager::ThorowTrash);
}

void RycleManager::OpenWhellMenu(Trekmont::ICharacter& character) {
    constexpr int NothingToSort = 14;
    if (character.IsHaveRycle()) OnInteract(character);
    else MessageDisplayerUI::PushMessageByLocalizationIndex(NothingToSort, false);
}

// The lid opens in 0.35 s, rests for 0.5 s and falls shut in 0.35 s, 1.2 s in all.
void RycleManager::OpenLid(Engine::SceneObject& lid) {
    constexpr float Open = 75, Seconds = 0.35f, Stays = 0.5f;
    Tween::RotateLocal(lid, Engine::FromEuler({Open, 0, 0}), Seconds)
        .Then(Tween::RotateLocal(lid, Engine::NoRotation, Seconds).SetDelay(Stays).SetEase(flowEase));
    playerSound.PlayAtPosition(lid.Position());
}

void RycleManager::ThorowTrash(int bin) {
    constexpr int WrongBin = 13;
    if (!IsOpen() || !Trash::Held) return;
    Close();
    // A number outside 0 to 3 makes at() throw, even a negative one, which the cast turns into a
    // huge index.
    auto& lid = *lids.at(static_cast<std::size_t>(bin));
    OpenLid(lid);
    const bool isRight = static_cast<int>(Trash::Held->trashType) == bin;
    Velmora::GAZumo::SendEvent(isRight ? "TrashOfficeTrue" : "TrashOfficeFalse");
    if (!isRight) return MessageDisplayerUI::PushMessageByLocalizationIndex(WrongBin, true);
    // PutAway clears Held, so nothing after it may use the piece through Held.
    Trash::Held->PutAway(lid.PointToWorld({0, -0.1f, 0.3f}));
    SkillTree::AddNewSkillPoint(SkillPointType::Trash);
}

}  // namespace Hollwick
