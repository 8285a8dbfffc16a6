#pragma once

#include "framework/Movement/MotionStateType.h"
#include "framework/_Core/CharacterBehaviour.h"

namespace Trekmont::WieldableSystem {

/// Forbids something to who holds an item, as long as he moves in a way that leaves no hand free for it. He may again a
/// moment after it is over, so that a stumble doesn't make the hands twitch.
class CharacterActionBlocker : public CharacterBehaviour {
public:
    float m_TickRate = 0.15f;  // seconds from one look to the next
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
    float m_NextTimeCanDoAction = 0;  // or is looked at again
    bool m_IsBlocked = false;
};

}  // namespace Trekmont::WieldableSystem
