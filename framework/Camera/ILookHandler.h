#pragma once

#include <functional>

#include "engine/core/Event.h"
#include "engine/core/Math.h"
#include "framework/_Core/ICharacterModule.h"

namespace Trekmont {

/// Asked once a frame how far to turn, in degrees: x up, y right.
using LookInputCallback = std::function<Engine::Vec2()>;

/// Turns the character's view.
class ILookHandler : public virtual ICharacterModule {
public:
    virtual bool StopLookHandler() const = 0;
    virtual void SetStopLookHandler(bool value) = 0;
    /// Degrees: x down, y right.
    virtual Engine::Vec2 LookAngle() const = 0;
    virtual void SetLook(float yaw, float pitch) = 0;
    virtual Engine::Vec2 CurrentInput() const = 0;
    /// For what follows the view.
    Engine::Event<> onPostViewUpdate;
    /// Turns by itself for a while, as a recoil does.
    virtual void AddAdditiveLookOverTime(Engine::Vec2 amount, float duration) = 0;
    virtual void SetSensitivityMod(float mod) = 0;
    virtual void SetLookInput(LookInputCallback input) = 0;
};

}  // namespace Trekmont
