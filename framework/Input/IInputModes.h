#pragma once

#include "engine/core/Event.h"
#include "engine/core/Ref.h"
#include "framework/Input/PlayerActionType.h"

namespace Velmora::Inputs {

/// What the player is busy with, for those who hold him still and those whom it concerns. The game decides on it.
class IInputModes {
public:
    virtual ~IInputModes() = default;
    /// None in scenes without a player.
    inline static Engine::Ref<IInputModes> Current;

    /// Every change of mode passes through Normal, so that whoever follows an older mode lets go first.
    Engine::Event<PlayerActionType> OnPlayerInputBlockChanged;

    /// Pauses on top of the current mode, which stays.
    virtual void StopInputPauseMenu() = 0;
    virtual void ResetInputPauseMenu() = 0;
};

}  // namespace Velmora::Inputs
