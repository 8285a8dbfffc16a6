#pragma once

#include "legacy/Game/FurnitureStore/FurnitureStoreUI.h"

namespace Hollwick {

/// A shop like the furniture store, with everything for farms.
class FarmStoreUI : public FurnitureStoreUI {
public:
    inline static Engine::Ref<FarmStoreUI> Instance;

    void OnWake() override;

protected:
    std::size_t KindOf(const HouseFurniture& furniture) const override;
    const char* BuyEvent() const override { return "FarmStoreBuy"; }
};

}  // namespace Hollwick
