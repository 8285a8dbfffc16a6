/*
 * Lifts the sheet from its stand to the reader's eyes when opened, and lays it back when closed.
 * OnStart stores the resting place that OnClosed returns to, and OnInteract stores the reader
 * before it passes him on to Device, because ReadingPlace depends on him. When the lift is
 * complete, `isLifted` hands the position over from the tween to OnFrame.
 */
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

/// On a narrow screen it is as much smaller as everything else.
Engine::Vec3 NewsPaper::ReadingPlace() const {
    // A screen 1.5 times as high as Canvas::Height puts the sheet at 0.87 instead of 0.58, so it
    // looks smaller.
    const float distance = 0.58f * Engine::Canvas::ScreenSize().y / Engine::Canvas::Height;
    return character->ViewTransform()->PointToWorld({0, 0, distance});
}

/// The window may change while he reads.
void NewsPaper::OnFrame() {
    if (isLifted) paper->Owner().SetPosition(ReadingPlace());
}

void NewsPaper::OnOpened() {
    UpdateNewPaperStorageTexts();
    // The skill may have been unlocked since the start, so the print's strength is set anew at
    // each opening.
    newsPaperUIManager->GetNewsPaper(*Velmora::Game::PlayerDatabase::Instance());
    auto& sheet = paper->Owner();
    paper->inFront = true;
    Tween::KillAll(sheet);
    Tween::Move(sheet, ReadingPlace(), Lifting).SetEase(Engine::Ease::SineInOut).Unscaled().OnComplete([this] {
        isLifted = true;
    });
    Tween::Rotate(sheet, character->ViewTransform()->Rotation(), Lifting).SetEase(Engine::Ease::SineInOut).Unscaled();
    Velmora::GAZumo::SendEvent("NewsPaperRead");
}

void NewsPaper::OnClosed() {
    // Cleared before the sheet moves, or OnFrame would keep pulling it back to the reader.
    isLifted = false;
    if (!paper) return;  // the street is being destroyed too
    auto& sheet = paper->Owner();
    Tween::KillAll(sheet);
    Tween::MoveLocal(sheet, localPos, Lifting).SetEase(Engine::Ease::SineInOut).Unscaled();
    // The sheet stays in front until it is back on its stand.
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
