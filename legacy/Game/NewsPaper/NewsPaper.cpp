#include "legacy/Game/NewsPaper/NewsPaper.h"

#include <string>

#include "engine/core/Random.h"
#include "engine/scene/SceneObject.h"
#include "engine/scene/Tween.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/Graphic.h"
#include "engine/ui/Label.h"
#include "framework/World/WorldManager.h"
#include "legacy/Game/NewsPaper/NewsPaperUIManager.h"
#include "legacy/Game/Skills/SkillTree.h"
#include "legacy/SDK/GAZumo.h"
#include "store/Managers/PlayerDatabase.h"

namespace Hollwick {

using Engine::Tween;

namespace {
constexpr float Lifting = 0.5f;
}

void NewsPaper::OnStart() {
    Device::OnStart();
    UpdateNewPaperStorageTexts();
    localPos = paper->Owner().LocalPosition();
    localAngel = paper->Owner().LocalEuler();
}

void NewsPaper::OnInteract(Trekmont::ICharacter& reader) {
    if (!SkillTree::MayUse(&SkillTree::SkillHolder::newsPaperSkill)) return;
    character = reader;
    Device::OnInteract(reader);
}

void NewsPaper::OnOpened() {
    constexpr float ReadingDistance = 0.58f;
    UpdateNewPaperStorageTexts();
    newsPaperUIManager->GetNewsPaper(*Velmora::Game::PlayerDatabase::Instance());
    const auto& eyes = *character->ViewTransform();
    auto& sheet = paper->Owner();
    paper->inFront = true;
    Tween::KillAll(sheet);
    Tween::Move(sheet, eyes.PointToWorld({0, 0, ReadingDistance}), Lifting).SetEase(Engine::Ease::SineInOut).Unscaled();
    Tween::Rotate(sheet, eyes.Rotation(), Lifting).SetEase(Engine::Ease::SineInOut).Unscaled();
    Velmora::GAZumo::SendEvent("NewsPaperRead");
}

void NewsPaper::OnClosed() {
    if (!paper) return;  // the street is being destroyed too
    auto& sheet = paper->Owner();
    Tween::KillAll(sheet);
    Tween::MoveLocal(sheet, localPos, Lifting).SetEase(Engine::Ease::SineInOut).Unscaled();
    Tween::RotateLocal(sheet, Engine::FromEuler(localAngel), Lifting)
        .SetEase(Engine::Ease::SineInOut)
        .Unscaled()
        .OnComplete([this] { paper->inFront = false; });
}

void NewsPaper::UpdateNewPaperStorageTexts() {
    constexpr int Quotes = 8;
    const int day = Trekmont::WorldManagement::WorldManager::GetDaysID();
    dayNameText->SetText({"DaysTable", "Day" + std::to_string(day)});
    headerText->SetText({"NewspaperTable", "HeaderStorageWars"});
    haberText->SetText({"NewspaperTable", "BodyHeaderStorageWars"});
    newPaperImage->texture = newsPaperStorageWarSprite;
    sozText->SetText({"NewspaperTable", "AnonimText" + std::to_string(Engine::Random::Range(0, Quotes))});
}

}  // namespace Hollwick
