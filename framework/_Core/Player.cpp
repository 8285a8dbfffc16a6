/*
 * Keeps the reference to the one local player and tells listeners when it changes. The first
 * player to wake claims the reference and then looks up its modules; when it is destroyed, it
 * gives the reference up. While enabled, it listens to the focus and halts movement and looking
 * during a pause.
 */
#include "framework/_Core/Player.h"

#include "framework/Abilities/ICarryController.h"
#include "framework/Abilities/IPlaceableController.h"
#include "framework/Camera/ILookHandler.h"
#include "framework/Input/Focus.h"
#include "framework/Interaction/IInteractionHandler.h"
#include "framework/Movement/ICharacterMotor.h"
#include "framework/Movement/IMotionController.h"

namespace Trekmont {

using Velmora::Inputs::PlayerActionType;

void Player::SetLocalPlayer(Player* player) {
    // Setting the same player again raises no event.
    if (m_Player == player) return;
    m_Player = player;
    onLocalPlayerChanged(player);
}

void Player::OnWake() {
    // Leaves before the base class is set up and before the reference is touched, so the first
    // player stays the local one.
    if (m_Player) return Destroy();
    Character::OnWake();
    // Listeners are told here, before the module references below are filled.
    SetLocalPlayer(this);
    characterMotor = GetModule<ICharacterMotor>();
    lookHandler = GetModule<ILookHandler>();
    interactionHandler = GetModule<IInteractionHandler>();
    buildableControllerNew = GetModule<Velmora::Game::IPlaceableController>();
    carryController = GetModule<Velmora::Game::ICarryController>();
}

void Player::OnEnable() {
    if (auto* focus = Focus::Current.Get()) {
        WhileEnabled(focus->OnPlayerInputBlockChanged, this, &Player::OnPlayerInputBlockChanged);
    }
}

void Player::OnDestroy() {
    // A surplus player is destroyed as well and must not clear the reference to the first.
    if (m_Player == this) SetLocalPlayer(nullptr);
}

void Player::OnPlayerInputBlockChanged(PlayerActionType type) {
    // Other types leave movement and looking as they were.
    if (type != PlayerActionType::Normal && type != PlayerActionType::Pause) return;
    const bool stops = type == PlayerActionType::Pause;
    if (characterMotor) characterMotor->SetStopMovement(stops);
    if (lookHandler) lookHandler->SetStopLookHandler(stops);
    using enum MotionStateType;
    auto* motion = GetModule<IMotionController>();
    // Or he would get out of breath while he stands still.
    if (stops && motion && motion->ActiveStateType() == Run) motion->TrySetState(Idle);
}

}  // namespace Trekmont
