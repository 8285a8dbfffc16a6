#pragma once

#include "legacy/Game/Devices/Device.h"

namespace Hollwick {

class HouseBuildController;

/// Where one chooses what is to be built on a plot.
class BuildLandBuildSign : public Device {
public:
    Engine::Ref<HouseBuildController> houseBuildController;

    void OnWake() override { SetInteractionText({"BuildingHouse", "BuildHouseInteractText"}); }
};

}  // namespace Hollwick
