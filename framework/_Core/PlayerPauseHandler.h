#pragma once

#include <map>

#include "framework/Input/Focus.h"
#include "framework/_Core/CharacterBehaviour.h"
#include "framework/_Core/IPauseHandler.h"

namespace Trekmont {

/// Play stands still while at least one screen or action holds a lock on it.
class PlayerPauseHandler : public CharacterBehaviour, public IPauseHandler {
public:
    inline static Engine::Ref<PlayerPauseHandler> Instance;

    using PauseEvent = Engine::Event<const PlayerPauseParams&>;
    /// Raised with what all locks together ask for.
    PauseEvent m_PauseParamsChanged;

    bool StopPauseHandler() const override;
    void SetStopPauseHandler(bool value) override { stopPauseHandler = value; }
    bool PauseActive() const override { return m_PauseActive; }

    using IPauseHandler::RegisterLocker;
    /// A second lock by the same object replaces its first.
    void RegisterLocker(const Engine::Object* locker, const PlayerPauseParams& pauseParams,
                        std::function<void()> onEscape) override;
    void UnregisterLocker(const Engine::Object* locker) override;
    void RemoveAllLockers() override;
    void LeaveAll() override;

    /// Play goes on at once, even if something still holds a lock.
    void C_UnpauseDelayed() { SetPauseActive(false); }

    void OnWake() override;

private:
    struct Lock {
        PlayerPauseParams params;
        std::function<void()> onEscape;
        Focus::Hold focus;
    };
    void AnnounceParams();
    void SetPauseActive(bool value);

    std::map<int, Lock> m_PauseLockers;  // by the locker's instance id
    PlayerPauseParams m_PauseParams;     // of all together
    bool stopPauseHandler = false;
    bool m_PauseActive = false;
};

}  // namespace Trekmont
