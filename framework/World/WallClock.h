#pragma once

#include "engine/scene/Component.h"

namespace Trekmont::WorldManagement {

/// Shows the shop's time. In a scene without time it stands at ten past ten, as clocks in shop windows do.
class WallClock : public Engine::Component {
public:
    Engine::Ref<Engine::SceneObject> hourHand;
    Engine::Ref<Engine::SceneObject> minuteHand;
    void OnFrame() override;

private:
    int shownMinute = -1;  // of the day
};

}  // namespace Trekmont::WorldManagement
