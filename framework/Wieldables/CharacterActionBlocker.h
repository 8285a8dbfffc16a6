#pragma once

#include "framework/Movement/MotionStateType.h"
#include "framework/_Core/CharacterBehaviour.h"

namespace Trekmont::WieldableSystem {

/// Forbids an action with the held item while the character moves in a way that leaves no hand free for it, and for a
/// moment afterwards, so that a stumble doesn't make the hands twitch.
class CharacterActionBlocker : public CharacterBehaviour {
public:
    float m_TickRate = 0.15f;  // seconds from one check to the next
    float m_Cooldown = 0.35f;

    void OnEnable() override;
    void OnFrame() override;

protected:
    virtual bool IsActionValid() const = 0;
    virtual void BlockAction() = 0;
    virtual void UnblockAction() = 0;
    MotionStateType WayOfMoving() const;
    bool IsGrounded() const;

private:
    float m_NextTimeCanDoAction = 0;  // when it is checked again
    bool m_IsBlocked = false;
};

}  // namespace Trekmont::WieldableSystem
