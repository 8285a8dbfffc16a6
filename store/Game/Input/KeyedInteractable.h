#pragma once

#include "framework/Interaction/Interactable.h"
#include "store/Game/Input/InputKeyType.h"

namespace Velmora::Inputs {

/// Something whose second and third buttons use the player's own keys, by default those for moving and selling it.
class KeyedInteractable : public Trekmont::Interactable {
public:
    void OnEnable() override;

protected:
    InputKeyType secondKey = InputKeyType::StartPlaceModeAndCarryButton;
    InputKeyType thirdKey = InputKeyType::FurnitureSellButton;

    virtual void UpdateKeys();
};

}  // namespace Velmora::Inputs
