#pragma once

#include <vector>

#include "engine/scene/Component.h"

namespace Velmora {

/// What a piece of furniture has to show: where its goods lie or hang, and where people stand to look at them. All
/// seen from the furniture, which faces its own +z.
class Display : public Engine::Component {
public:
    enum class Holds { Pile, Shoes, ShoeBoxes, Hat, Bag, Hanger };
    struct Slot {
        Holds holds;
        Engine::Vec3 place;
    };
    std::vector<Slot> slots;
    std::vector<Engine::Vec3> stands;
};

}  // namespace Velmora
