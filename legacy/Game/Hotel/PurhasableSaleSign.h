#pragma once

#include "framework/Interaction/Interactable.h"

namespace Hollwick::Motel {

/// Whoever pays what it says gets what it stands for. Then it is gone.
class PurhasableSaleSign : public Trekmont::Interactable {
public:
    int buyPrice = 0;
    Engine::Event<> OnPurchased;

    bool TryPurchase() const;
    void OnInteract(Trekmont::ICharacter& character) override;
};

}  // namespace Hollwick::Motel
