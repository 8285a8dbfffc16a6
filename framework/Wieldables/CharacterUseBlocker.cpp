/*
 * Blocks use of the held item by way of moving, footing and, if wanted, stamina; the base class
 * runs the check and has changes passed to the owner's use handler.
 */
#include "framework/Wieldables/CharacterUseBlocker.h"

#include "engine/scene/SceneObject.h"
#include "framework/Vitals/IStaminaController.h"
#include "framework/Wieldables/IUseHandler.h"

namespace Trekmont::WieldableSystem {

void CharacterUseBlocker::OnInitialized() {
    m_StaminaController = GetModule<IStaminaController>();
    m_UseHandler = Owner().Get<IUseHandler>();
}

bool CharacterUseBlocker::IsActionValid() const {
    constexpr float Spent = 0.01f;
    // The stamina controller is touched only when m_UseWithoutStamina is off, so other items work
    // for a character without one. A stamina of exactly 0.01 counts as spent.
    return MovesCalmly() && (m_UseWithoutStamina || m_StaminaController->Stamina() > Spent);
}

bool CharacterUseBlocker::MovesCalmly() const {
    const auto way = WayOfMoving();
    if (!m_UseWhileAirborne && !IsGrounded()) return false;
    if (!m_UseWhileCrouched && way == MotionStateType::Crouch) return false;
    return m_UseWhileRunning || way != MotionStateType::Run;
}

void CharacterUseBlocker::BlockAction() { m_UseHandler->RegisterUseBlocker(*this); }
void CharacterUseBlocker::UnblockAction() { m_UseHandler->UnregisterUseBlocker(*this); }

}  // namespace Trekmont::WieldableSystem
