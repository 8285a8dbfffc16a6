#pragma once

#include "engine/core/Event.h"
#include "engine/core/Math.h"
#include "framework/World/GameTime.h"
#include "framework/_Core/ICharacterModule.h"

namespace Trekmont {

class ISleepingPlace;

class ISleepHandler : public virtual ICharacterModule {
public:
    /// Before the character lies down, and when it is up again.
    Engine::Event<> m_OnSleepStart;
    Engine::Event<> m_OnSleepEnd;
    /// In between, with the time that it sleeps.
    Engine::Event<const WorldManagement::GameTime&> onSleepStart;
    Engine::Event<const WorldManagement::GameTime&> onSleepEnd;

    /// Asleep, no longer lying down and not yet getting up.
    virtual bool SleepActive() const = 0;
    /// Zero and no rotation until the character has slept.
    virtual Engine::Vec3 LastSleepPosition() const = 0;
    virtual Engine::Quat LastSleepRotation() const = 0;
    virtual void Sleep(ISleepingPlace& sleepingPlace) = 0;
    /// At once, without the rest that the night would have brought.
    virtual void StopSleeping() = 0;
};

}  // namespace Trekmont
