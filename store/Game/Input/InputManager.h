#pragma once

#include "framework/Input/Focus.h"
#include "store/Game/Input/InputDataHolder.h"

namespace Velmora::Inputs {

/// What the player is busy with, and the key bindings. Whoever only wants to say "from now on" and "no longer", without
/// holding the focus himself, does so here; the last word counts.
class InputManager : public Trekmont::Focus {
public:
    inline static Engine::Ref<InputManager> Instance;

    InputDataHolder inputDataHolder;

    /// Enters a mode.
    void StopInput(PlayerActionType playerActionType);
    /// Leaves it again, for what others hold.
    void ResetInputs();
    /// Back to the mode before the last one.
    void BackOldInput();
    /// Pauses on top of the current mode, which stays.
    void StopInputPauseMenu();
    void ResetInputPauseMenu() { BackOldInput(); }
    /// Whatever else hides it goes on doing so.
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
