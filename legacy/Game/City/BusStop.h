#pragma once

#include "legacy/Game/Devices/Device.h"

namespace Hollwick {

class TeleportHolder;

/// Where the bus stops; the player arrives in front of it.
class BusStop : public Device {
public:
    Engine::Ref<TeleportHolder> line;

protected:
    void OnOpened() override;
};

}  // namespace Hollwick
