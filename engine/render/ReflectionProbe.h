#pragma once

#include <memory>
#include <vector>

#include "engine/core/Math.h"
#include "engine/scene/Component.h"

namespace Engine {

class RoomLight;

/// Sees the light all around its place, for smooth surfaces to reflect: sky, haze and ground, or the walls and windows
/// of the room that it stands in. The one nearest to the view counts.
class ReflectionProbe : public Component {
public:
    /// A cube's six sides, then the same half as large and more blurred, down to one pixel each. 1 is the light that
    /// falls on things there.
    using Picture = std::vector<Vec3>;
    static constexpr int Size = 16, Levels = 5;

    float intensity = 1;

    /// Looks around again, as soon as anything shines.
    void RenderProbe() { isStale = true; }
    const std::shared_ptr<const Picture>& Seen();
    /// For places without a probe.
    static const std::shared_ptr<const Picture>& PlainDay();

    /// The light from a direction. `blur` is 0 for a mirror and 1 for a surface that no longer shines.
    Vec3 LightFrom(Vec3 way, float blur) const;

    void OnEnable() override;
    void OnDisable() override;

private:
    const RoomLight* RoomAround() const;

    std::shared_ptr<const Picture> seen;
    bool isStale = true;
};

}  // namespace Engine
