/*
 * Polls the subclass's IsActionValid at intervals and passes on only changes of its answer, so
 * BlockAction and UnblockAction alternate, starting with a block.
 */
#include "framework/Wieldables/CharacterActionBlocker.h"

#include <algorithm>
#include <utility>

#include "engine/scene/Time.h"
#include "framework/Movement/ICharacterMotor.h"
#include "framework/Movement/IMotionController.h"

namespace Trekmont::WieldableSystem {

using Engine::Time;

void CharacterActionBlocker::OnEnable() {
    // A cooldown still running outlasts a disable and enable.
    m_NextTimeCanDoAction = std::max(m_NextTimeCanDoAction, Time::Now() + m_TickRate);
}

void CharacterActionBlocker::OnFrame() {
    if (!IsInitialized() || Time::Now() < m_NextTimeCanDoAction) return;
    const bool blocks = !IsActionValid();
    // With the defaults, a blocking check at 10 s is followed by one at 10.5 s, an allowing one by
    // one at 10.15 s.
    m_NextTimeCanDoAction = Time::Now() + m_TickRate + (blocks ? m_Cooldown : 0);
    if (std::exchange(m_IsBlocked, blocks) == blocks) return;
    if (blocks) BlockAction();
    else UnblockAction();
}

// Without the module the character counts as idle, and in IsGrounded as standing.
MotionStateType CharacterActionBlocker::WayOfMoving() const {
    const auto* motion = GetModule<IMotionController>();
    return motion ? motion->ActiveStateType() : MotionStateType::Idle;
}
bool CharacterActionBlocker::IsGrounded() const {
    const auto* motor = GetModule<ICharacterMotor>();
    return !motor || motor->IsGrounded();
}

}  // namespace Trekmont::WieldableSystem
