#include "mobile/PlayerControls.h"

#include <utility>

#include "engine/scene/SceneObject.h"
#include "engine/ui/DesktopControls.h"
#include "engine/ui/LookArea.h"
#include "engine/ui/MoveStick.h"
#include "framework/Camera/ILookHandler.h"
#include "framework/Movement/PlayerMotionInput.h"
#include "store/Game/Input/InputManager.h"
#include "store/Game/Office/Cashier/CashierEvents.h"
#include "store/UI/Settings/KeybindEvents.h"

namespace Velmora {

void PlayerControls::OnAttachment() {
    legs = Player()->Object().Get<Trekmont::MovementSystem::PlayerMotionInput>();
    GetModule<Trekmont::ILookHandler>()->SetLookInput(
        [self = Engine::Ref(this)] { return self ? self->TakeTurn() : Engine::Vec2(0); });
    stick->OnMoved.Add(this, &PlayerControls::Move);
    look->OnLooked.Add(this, &PlayerControls::Turn);
}

/// At the register the mouse is free, to click on the goods.
void PlayerControls::OnEnable() {
    WhileEnabled(UI::KeybindEvents::OnKeybindChanged, this, &PlayerControls::ReadKeys);
    ReadKeys();
    WhileEnabled(Game::CashierEvents::OnPlayerSit, [this](Game::ICashierPlayer&) { desktop->SetEnabled(false); });
    WhileEnabled(Game::CashierEvents::OnPlayerExit, [this] { desktop->SetEnabled(true); });
}

void PlayerControls::ReadKeys() {
    using enum Inputs::InputKeyType;
    const auto& keys = *Inputs::InputManager::Instance;
    desktop->forward = keys.GetInputKeycodeByType(WalkForward);
    desktop->back = keys.GetInputKeycodeByType(WalkBack);
    desktop->left = keys.GetInputKeycodeByType(WalkLeft);
    desktop->right = keys.GetInputKeycodeByType(WalkRight);
}

void PlayerControls::OnDetachment() {
    stick->OnMoved.Remove(this, &PlayerControls::Move);
    look->OnLooked.Remove(this, &PlayerControls::Turn);
}

void PlayerControls::Move(Engine::Vec2 way) { legs->SetMovement(way); }

/// A narrower view turns slower, measured by one of 90 degrees; the usual one is to turn as far as was asked.
Engine::Vec2 PlayerControls::TakeTurn() {
    constexpr float UsualView = 69.0f / 90;
    const auto degrees = std::exchange(turned, Engine::Vec2(0)) / UsualView;
    return {-degrees.y, degrees.x};
}

}  // namespace Velmora
