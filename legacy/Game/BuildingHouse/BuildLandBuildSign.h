#pragma once

#include "legacy/Game/Devices/Device.h"

namespace Hollwick {

class HouseBuildController;

/// The sign where the player chooses what to build on a plot.
class BuildLandBuildSign : public Device {
public:
    Engine::Ref<HouseBuildController> houseBuildController;

    void OnWake() override { SetInteractionText({"BuildingHouse", "BuildHouseInteractText"}); }
};

}  // namespace Hollwick
