#include "framework/Wieldables/CharacterAimBlocker.h"

#include "engine/scene/SceneObject.h"
#include "framework/Movement/ICharacterMotor.h"
#include "framework/Movement/IMotionController.h"
#include "framework/Wieldables/IAimHandler.h"

namespace Trekmont::WieldableSystem {

void CharacterAimBlocker::OnInitialized() {
    m_AimHandler = Owner().Get<IAimHandler>();
    m_Motion = GetModule<IMotionController>();
    m_Motor = GetModule<ICharacterMotor>();
}

bool CharacterAimBlocker::IsActionValid() const {
    if (!m_AimWhileAirborne && !m_Motor->IsGrounded()) return false;
    return m_AimWhileRunning || m_Motion->ActiveStateType() != MotionStateType::Run;
}

void CharacterAimBlocker::BlockAction() { m_AimHandler->RegisterAimBlocker(*this); }
void CharacterAimBlocker::UnblockAction() { m_AimHandler->UnregisterAimBlocker(*this); }

}  // namespace Trekmont::WieldableSystem
