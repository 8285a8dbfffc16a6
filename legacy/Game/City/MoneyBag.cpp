/*
 * Brings a suitcase into the state that the tutorial data asks for, and opens it when the player
 * interacts. GameLoad picks the state after a load, while CloseBag also runs at each new day and
 * does nothing until the tutorial is completed. Opening it makes moneyBagMoneys available.
 */
#include "legacy/Game/City/MoneyBag.h"

#include "engine/physics/Collider.h"
#include "engine/scene/SceneObject.h"
#include "engine/scene/Tween.h"
#include "framework/SaveSystem/LevelManager.h"
#include "legacy/Game/City/MoneyBagMoneys.h"
#include "legacy/Utility/OutlinableZumo.h"
#include "store/Managers/PlayerDatabase.h"
#include "store/Utility/EventManager.h"

namespace Hollwick {

namespace {

const Engine::Quat Open = Engine::FromEuler({-105, 0, 0});

const TutorialData& Learnt() { return Velmora::Game::PlayerDatabase::Instance()->tutorialData; }

}  // namespace

void MoneyBag::OnEnable() {
    WhileEnabled(Trekmont::LevelManager::onGameLoaded, this, &MoneyBag::GameLoad);
    WhileEnabled(Velmora::EventManager::NewDayStart_PlayerWakeUp, this, &MoneyBag::CloseBag);
}

void MoneyBag::GameLoad() {
    if (Learnt().tutorialCompleted) return CloseBag();
    SetInteractionText({"TutorialTable", "OpenTheSuitcase"});
    // At index 0 it stays shut and can be opened. At another index the lid is put open at once,
    // without the swing, and the money is hidden.
    if (Learnt().currentTutorialIndex == 0) return;
    lid->SetLocalRotation(Open);
    SetInteractionEnabled(false);
    moneyBagMoneys->Owner().SetActive(false);
}

void MoneyBag::CloseBag() {
    if (Learnt().tutorialCompleted) Owner().SetActive(false);
}

void MoneyBag::OnInteract(Trekmont::ICharacter& character) {
    constexpr float Swing = 0.8f, UntilSeen = 1;
    Interactable::OnInteract(character);
    // Off before the lid moves, so that a second press can't start the swing and the timer again.
    SetInteractionEnabled(false);
    Owner().Get<Engine::Collider>()->SetEnabled(false);
    if (outlinableZumo) outlinableZumo->DisableOutline();
    Engine::Tween::RotateLocal(*lid, Open, Swing);
    // Longer than the swing of 0.8, so the money can't be taken while the lid is still moving.
    Engine::Tween::After(*this, UntilSeen, [this] { moneyBagMoneys->SetInteractionEnabled(true); });
}

}  // namespace Hollwick
