#pragma once

#include "framework/Interaction/Interactable.h"

namespace Hollwick {

class HouseOwnerSpawnPoint;
class HouseSeller;

/// Using the board in front of a house talks to its owner, who stands beside it.
class SaleSignInteract : public Trekmont::Interactable {
public:
    Engine::Ref<HouseOwnerSpawnPoint> plot;

    /// Only while the owner is there.
    bool InteractionEnabled() const override;
    void OnInteract(Trekmont::ICharacter& character) override;

    void OnWake() override { SetInteractionText({"Houses", "Talk to the owner"}); }

private:
    HouseSeller* Seller() const;
};

}  // namespace Hollwick
