#pragma once

#include "engine/core/Math.h"
#include "engine/scene/Component.h"

namespace Engine {
class Label;
}

namespace Hollwick {

/// Hangs high over a place in the town, or at the nearest edge of the screen, and shows the distance.
class PlaceSign : public Engine::Component {
public:
    Engine::Ref<Engine::Label> name, distance;
    /// Distances from the top of the screen. It hangs low, and climbs if it would cover its house's number.
    float low = 0, high = 0;

    /// `way` leads there in the player's view: to the right, and ahead. False if he has arrived and needs no sign.
    bool Show(Engine::Vec3 place, Engine::Vec3 way);
    void Hide();

private:
    int shownMetres = -1;
};

}  // namespace Hollwick
