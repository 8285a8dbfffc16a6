#pragma once

#include "framework/Input/Focus.h"
#include "store/Game/Input/InputDataHolder.h"

namespace Velmora::Inputs {

/// What the player is busy with, and the key bindings. Use it to enter and leave a mode without holding the focus; the
/// last call counts.
class InputManager : public Trekmont::Focus {
public:
    inline static Engine::Ref<InputManager> Instance;

    InputDataHolder inputDataHolder;

    /// Enters a mode.
    void StopInput(PlayerActionType playerActionType);
    /// Leaves the mode again; focus held by others stays.
    void ResetInputs();
    /// Back to the mode before the last one.
    void BackOldInput();
    /// Pauses on top of the current mode, which stays.
    void StopInputPauseMenu();
    void ResetInputPauseMenu() { BackOldInput(); }
    /// Other reasons for hiding it still apply.
    void SetHudShown(bool value);

    static bool HandsAreFree();
    /// None for an action without a binding.
    Engine::KeyCode GetInputKeycodeByType(InputKeyType inputKeyType) const;

    void OnWake() override;

private:
    Hold entered, paused, withoutHud;
    PlayerActionType oldPlayerActionType = PlayerActionType::Normal;
};

}  // namespace Velmora::Inputs
