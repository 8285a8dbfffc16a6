#pragma once

#include <vector>

#include "engine/core/Bounds.h"
#include "engine/scene/Component.h"

namespace Engine {

/// Walls that keep the sun out, except for the windows in one of them. Outside all rooms the sun shines everywhere.
/// Only the rooms nearest to the view count.
class RoomLight : public Component {
public:
    struct Pane {
        Vec2 min{0};
        Vec2 max{0};
        bool operator==(const Pane&) const = default;
    };

    Bounds inside;            // in the object's own space
    std::vector<Pane> panes;  // windows and doors in the wall at the object's z = 0
    Vec3 sky{1};              // share of the sky's light that gets in
    float glass = 0;          // share of lamplight that passes through the walls

    void OnEnable() override;
    void OnDisable() override;

    /// From the world to -1..1 within the walls.
    Mat4 FromWorld() const;
    bool Surrounds(Vec3 place) const;
    /// None outdoors.
    static const RoomLight* Around(Vec3 place);
};

}  // namespace Engine
