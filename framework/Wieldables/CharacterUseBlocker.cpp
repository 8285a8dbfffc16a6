#include "framework/Wieldables/CharacterUseBlocker.h"

#include "engine/scene/SceneObject.h"
#include "framework/Movement/ICharacterMotor.h"
#include "framework/Movement/IMotionController.h"
#include "framework/Vitals/IStaminaController.h"
#include "framework/Wieldables/IUseHandler.h"

namespace Trekmont::WieldableSystem {

void CharacterUseBlocker::OnInitialized() {
    m_StaminaController = GetModule<IStaminaController>();
    m_UseHandler = Owner().Get<IUseHandler>();
    m_Motion = GetModule<IMotionController>();
    m_Motor = GetModule<ICharacterMotor>();
}

bool CharacterUseBlocker::IsActionValid() const {
    constexpr float Spent = 0.01f;
    return MovesCalmly() && (m_UseWithoutStamina || m_StaminaController->Stamina() > Spent);
}

bool CharacterUseBlocker::MovesCalmly() const {
    const auto way = m_Motion->ActiveStateType();
    if (!m_UseWhileAirborne && !m_Motor->IsGrounded()) return false;
    if (!m_UseWhileCrouched && way == MotionStateType::Crouch) return false;
    return m_UseWhileRunning || way != MotionStateType::Run;
}

void CharacterUseBlocker::BlockAction() { m_UseHandler->RegisterUseBlocker(*this); }
void CharacterUseBlocker::UnblockAction() { m_UseHandler->UnregisterUseBlocker(*this); }

}  // namespace Trekmont::WieldableSystem
