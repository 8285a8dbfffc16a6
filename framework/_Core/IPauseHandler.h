#pragma once

#include <functional>

#include "engine/core/Event.h"
#include "framework/_Core/ICharacterModule.h"
#include "framework/_Core/PlayerPauseParams.h"

namespace Trekmont {

/// Stops play while any screen or action asks for it.
class IPauseHandler : public virtual ICharacterModule {
public:
    /// While set, nobody can pause or unpause. Also true while a screen fills the view.
    virtual bool StopPauseHandler() const = 0;
    virtual void SetStopPauseHandler(bool value) = 0;
    virtual bool PauseActive() const = 0;
    Engine::Event<> onPause;
    Engine::Event<> onUnpause;

    /// `onEscape` is what Escape does meanwhile; it may be empty.
    virtual void RegisterLocker(const Engine::Object* locker, const PlayerPauseParams& pauseParams,
                                std::function<void()> onEscape) = 0;
    void RegisterLocker(const Engine::Object* locker, const PlayerPauseParams& pauseParams) {
        RegisterLocker(locker, pauseParams, {});
    }
    virtual void UnregisterLocker(const Engine::Object* locker) = 0;
    virtual void RemoveAllLockers() = 0;
    /// Does for each locker what Escape would.
    virtual void LeaveAll() = 0;
};

}  // namespace Trekmont
