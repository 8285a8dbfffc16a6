#pragma once

#include <string>
#include <vector>

#include "framework/Interaction/Interactable.h"

namespace Engine {
class SolidText;
}

namespace Hollwick::Motel {

class MotelManager;

/// Sells what it stands for, at the price written on it.
class PurhasableSaleSign : public Trekmont::Interactable {
public:
    Engine::Ref<MotelManager> motelManager;  // none: the one that it belongs to
    int buyPrice = 0;
    std::string question;                                   // asked before buying; an entry of the motel's texts
    std::vector<Engine::Ref<Engine::SolidText>> priceText;  // one on each side

    bool TryPurchase() const;

    void OnWake() override;
    void OnStart() override;
    void OnInteract(Trekmont::ICharacter& character) override;

protected:
    virtual void Purchase() = 0;

private:
    void UpdatePriceText(int price) const;
};

}  // namespace Hollwick::Motel
