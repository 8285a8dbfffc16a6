#pragma once

#include "framework/Interaction/Interactable.h"

namespace Hollwick::Motel {

/// Whoever pays what it says gets what it stands for. Then it is gone.
class SaleSign : public Trekmont::Interactable {
public:
    int buyPrice = 0;
    Engine::Event<> OnPurchased;

    void OnInteract(Trekmont::ICharacter& character) override;
};

}  // namespace Hollwick::Motel
