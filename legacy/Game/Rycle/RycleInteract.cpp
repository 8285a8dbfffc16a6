#include "legacy/Game/Rycle/RycleInteract.h"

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

void RycleInteract::OnStart() {
    Device::OnStart();
    menu->OnChosen.Add(this, &RycleInteract::ThorowTrash);
}

void RycleInteract::OnInteract(Trekmont::ICharacter& character) {
    constexpr int NothingToSort = 14;
    if (character.IsHaveRycle()) Device::OnInteract(character);
    else MessageDisplayerUI::PushMessageByLocalizationIndex(NothingToSort, false);
}

void RycleInteract::ThorowTrash(int bin) {
    constexpr int WrongBin = 13;
    constexpr float Open = 75, Seconds = 0.35f, Stays = 0.5f;
    if (!IsOpen() || !Trash::Held) return;
    Close();
    auto& lid = *lids.at(static_cast<std::size_t>(bin));
    Tween::RotateLocal(lid, Engine::FromEuler({Open, 0, 0}), Seconds)
        .Then(Tween::RotateLocal(lid, Engine::NoRotation, Seconds).SetDelay(Stays).SetEase(Engine::Ease::BounceOut));
    playerSound.PlayAtPosition(lid.Position());
    const bool isRight = static_cast<int>(Trash::Held->trashType) == bin;
    Velmora::GAZumo::SendEvent(isRight ? "TrashOfficeTrue" : "TrashOfficeFalse");
    if (!isRight) return MessageDisplayerUI::PushMessageByLocalizationIndex(WrongBin, true);
    Trash::Held->PutAway();
    SkillTree::AddNewSkillPoint(SkillPointType::Trash);
}

}  // namespace Hollwick
