#pragma once

#include "engine/scene/Component.h"
#include "framework/Input/IInputModes.h"
#include "store/Game/Input/InputDataHolder.h"

namespace Velmora::Inputs {

/// Knows what the player is busy with, and the key bindings.
class InputManager : public Engine::Component, public IInputModes {
public:
    static constexpr int WakePriority = -10;  // before the player, who listens to it
    inline static Engine::Ref<InputManager> Instance;

    InputDataHolder inputDataHolder;

    PlayerActionType CurrentPlayerActionType() const { return currentPlayerActionType; }
    /// In mode Pause, and while a pause locker holds the game.
    bool GamePaused() const { return gamePaused; }

    /// Enters a mode.
    void StopInput(PlayerActionType playerActionType);
    /// Back to Normal.
    void ResetInputs();
    /// Back to the mode before the last one.
    void BackOldInput();
    void StopInputPauseMenu() override;
    void ResetInputPauseMenu() override;

    /// None for an action without a binding.
    Engine::KeyCode GetInputKeycodeByType(InputKeyType inputKeyType) const;

    void OnWake() override;

private:
    void Announce(PlayerActionType type);

    PlayerActionType currentPlayerActionType = PlayerActionType::Normal;
    PlayerActionType oldPlayerActionType = PlayerActionType::Normal;
    bool gamePaused = false;
};

}  // namespace Velmora::Inputs
