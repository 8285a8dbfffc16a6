#pragma once

#include "framework/Interaction/Interactable.h"
#include "store/Game/Input/InputKeyType.h"

namespace Velmora::Inputs {

/// Something to use whose second and third button have the keys that the player chose for them: to move it and to sell
/// it, unless it says otherwise.
class KeyedInteractable : public Trekmont::Interactable {
public:
    void OnEnable() override;

protected:
    InputKeyType secondKey = InputKeyType::StartPlaceModeAndCarryButton;
    InputKeyType thirdKey = InputKeyType::FurnitureSellButton;

    virtual void UpdateKeys();
};

}  // namespace Velmora::Inputs
