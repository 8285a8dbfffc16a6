/*
 * Judges aiming by footing and way of moving, and registers itself with the owner's aim handler
 * while the base class has it blocked.
 */
#include "framework/Wieldables/CharacterAimBlocker.h"

#include "engine/scene/SceneObject.h"
#include "framework/Wieldables/IAimHandler.h"

namespace Trekmont::WieldableSystem {

void CharacterAimBlocker::OnInitialized() { m_AimHandler = Owner().Get<IAimHandler>(); }

bool CharacterAimBlocker::IsActionValid() const {
    // Tested first: in the air, leave to aim while running doesn't help.
    if (!m_AimWhileAirborne && !IsGrounded()) return false;
    return m_AimWhileRunning || WayOfMoving() != MotionStateType::Run;
}

void CharacterAimBlocker::BlockAction() { m_AimHandler->RegisterAimBlocker(*this); }
void CharacterAimBlocker::UnblockAction() { m_AimHandler->UnregisterAimBlocker(*this); }

}  // namespace Trekmont::WieldableSystem
