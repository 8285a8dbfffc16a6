#pragma once

#include <functional>

#include "engine/core/Event.h"
#include "engine/core/Math.h"
#include "framework/_Core/ICharacterModule.h"

namespace Trekmont {

class ILookHandler : public virtual ICharacterModule {
public:
    virtual bool StopLookHandler() const = 0;
    virtual void SetStopLookHandler(bool value) = 0;
    virtual Engine::Vec2 LookAngle() const = 0;
    virtual Engine::Vec2 CurrentInput() const = 0;
    Engine::Event<> onPostViewUpdate;
    virtual void AddAdditiveLookOverTime(Engine::Vec2 amount, float duration) = 0;
    virtual void SetSensitivityMod(float mod) = 0;
    virtual void SetLookInput(std::function<Engine::Vec2()> input) = 0;
};

}  // namespace Trekmont
