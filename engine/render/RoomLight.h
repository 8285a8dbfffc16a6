#pragma once

#include <vector>

#include "engine/core/Bounds.h"
#include "engine/scene/Component.h"

namespace Engine {

/// Walls that keep the sun out, but for the windows in one of them. Outside of all rooms it shines everywhere. The
/// nearest ones to the view are drawn so.
class RoomLight : public Component {
public:
    struct Pane {
        Vec2 min{0};
        Vec2 max{0};
        bool operator==(const Pane&) const = default;
    };

    Bounds inside;            // as the object sees it
    std::vector<Pane> panes;  // windows and doors in the wall at its z = 0, which looks ahead
    Vec3 sky{1};              // share of its light that gets in
    float glass = 0;          // share of lamplight that passes through the walls

    void OnEnable() override;
    void OnDisable() override;

    /// From the world to -1..1 within the walls.
    Mat4 FromWorld() const;
    bool Surrounds(Vec3 place) const;
    /// None out of doors.
    static const RoomLight* Around(Vec3 place);
};

}  // namespace Engine
