#pragma once

#include "legacy/Game/Devices/FullScreen.h"

namespace Hollwick {

/// A screen of the town that comes by itself, or by a button. Each is on an object that stays active; only `page` comes
/// and goes.
class TownPage : public Engine::Component, public FullScreen {
public:
    void OnDisable() override { Close(); }
};

}  // namespace Hollwick
