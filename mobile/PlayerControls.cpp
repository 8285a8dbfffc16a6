/*
 * Wires the stick and the look area to the player's components when attached, and unwires them
 * when detached. The desktop controls follow the enabled state instead: their walking keys are
 * read from the settings, and they are switched off while the player sits at the register.
 */
#include "mobile/PlayerControls.h"

#include "engine/scene/SceneObject.h"
#include "engine/ui/DesktopControls.h"
#include "engine/ui/LookArea.h"
#include "engine/ui/MoveStick.h"
#include "framework/Camera/PlayerLookInput.h"
#include "framework/Movement/PlayerMotionInput.h"
#include "store/Game/Input/InputManager.h"
#include "store/Game/Office/Cashier/CashierEvents.h"
#include "store/UI/Settings/KeybindEvents.h"

namespace Velmora {

using Trekmont::InputSystem::PlayerLookInput;

void PlayerControls::OnAttachment() {
    legs = Player()->Object().Get<Trekmont::MovementSystem::PlayerMotionInput>();
    eyes = Player()->Object().Get<PlayerLookInput>();
    stick->OnMoved.Add(this, &PlayerControls::Move);
    // Looking goes straight to the player's component, while the stick passes through Move.
    look->OnLooked.Add(eyes.Get(), &PlayerLookInput::Turn);
}

/// At the register the mouse is free, to click on the goods.
void PlayerControls::OnEnable() {
    WhileEnabled(UI::KeybindEvents::OnKeybindChanged, this, &PlayerControls::ReadKeys);
    // Key changes are heard only while enabled, so the current keys are read once here to catch up
    // on earlier ones.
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

// Each removal names the same receiver and method as its Add in OnAttachment; eyes must therefore
// still refer to the same component.
void PlayerControls::OnDetachment() {
    stick->OnMoved.Remove(this, &PlayerControls::Move);
    look->OnLooked.Remove(eyes.Get(), &PlayerLookInput::Turn);
}

void PlayerControls::Move(Engine::Vec2 way) { legs->SetMovement(way); }

}  // namespace Velmora
