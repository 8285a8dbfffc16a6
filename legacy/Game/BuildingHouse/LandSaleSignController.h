#pragma once

#include "framework/Interaction/Interactable.h"

namespace Hollwick {

class HouseBuildController;

/// Whoever knows something about land can buy the plot here.
class LandSaleSignController : public Trekmont::Interactable {
public:
    Engine::Ref<HouseBuildController> houseBuildController;

    void OnStart() override;
    void OnInteract(Trekmont::ICharacter& character) override;

private:
    void Buy();
};

}  // namespace Hollwick
