#pragma once

#include "engine/core/Math.h"
#include "engine/scene/Component.h"

namespace Engine {
class Label;
}

namespace Hollwick {

/// Hangs high over a place of the town, or at the edge of the screen on whose side that is, and tells how far it is.
class PlaceSign : public Engine::Component {
public:
    Engine::Ref<Engine::Label> name, distance;
    /// From the top of the screen. It hangs low, and climbs when it would cover the number of the house that it is for.
    float low = 0, high = 0;

    /// `way` leads there as the player sees it: to the right, and ahead. False for who has arrived; he needs no sign.
    bool Show(Engine::Vec3 place, Engine::Vec3 way);
    void Hide();

private:
    int shownMetres = -1;
};

}  // namespace Hollwick
