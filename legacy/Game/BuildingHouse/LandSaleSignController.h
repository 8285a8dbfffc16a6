#pragma once

#include <vector>

#include "framework/Interaction/Interactable.h"

namespace Engine {
class SolidText;
}

namespace Hollwick {

class HouseBuildController;

/// Sells the plot to a player with the skill for buying land.
class LandSaleSignController : public Trekmont::Interactable {
public:
    Engine::Ref<HouseBuildController> houseBuildController;
    std::vector<Engine::Ref<Engine::SolidText>> saleSignPriceText;  // one on each side

    void OnStart() override;
    void OnInteract(Trekmont::ICharacter& character) override;

private:
    void Buy();
};

}  // namespace Hollwick
