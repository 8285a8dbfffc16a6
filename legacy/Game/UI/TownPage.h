#pragma once

#include "legacy/Game/Devices/FullScreen.h"

namespace Hollwick {

/// A screen of the town that opens by itself, or with a button. Each is on an object that stays active; only `page` is
/// switched on and off.
class TownPage : public Engine::Component, public FullScreen {
public:
    void OnDisable() override { Close(); }
};

}  // namespace Hollwick
