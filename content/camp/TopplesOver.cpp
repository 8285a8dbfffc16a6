/*
 * Tips a slow, upright thing over with a torque, for at most about a second after it last moved
 * fast.
 */
#include "content/camp/TopplesOver.h"

#include <algorithm>

#include "engine/physics/Rigidbody.h"
#include "engine/scene/SceneObject.h"
#include "engine/scene/Time.h"

namespace Velmora {

using Engine::Vec3;

void TopplesOver::OnFixedStep() {
    constexpr float Slow = 0.8f;     // metres a second
    constexpr float Push = 1.2f;     // newton metres for each kilogramme
    constexpr float Upright = 1.5f;  // times as high as it is thin
    auto& body = *Owner().Get<Engine::Rigidbody>();
    const Vec3 velocity = body.Velocity();
    if (body.IsKinematic() || velocity == Vec3(0)) return;
    if (glm::length(velocity) > Slow) {
        // Each fast step starts the second anew; without one, `pushed` stays at Longest and
        // nothing is pushed.
        pushed = 0;
    } else if (pushed < Longest && Height() > Upright * Thinnest()) {
        pushed += Engine::Time::FixedDelta;
        // The cross product is the axis that turns Top() upwards, and it shrinks to zero as the
        // thing comes to lie flat.
        body.AddTorque(glm::cross(Top(), Engine::Up) * (Push * body.Mass()));
    }
}

float TopplesOver::Thinnest() const { return std::min({size.x, size.y, size.z}); }

Vec3 TopplesOver::Top() const {
    // With sizes 0.05, 0.055 and 0.3 the limit is 0.06, so the first two compete and the more
    // upright one wins.
    constexpr float Alike = 1.2f;
    Vec3 top(0, -1, 0);
    for (const auto& [thickness, side] :
         {std::pair{size.x, Owner().Right()}, {size.y, Owner().Up()}, {size.z, Owner().Forward()}}) {
        const Vec3 upper = side.y < 0 ? -side : side;
        if (thickness < Alike * Thinnest() && upper.y > top.y) top = upper;
    }
    return top;
}

float TopplesOver::Height() const {
    return size.x * std::abs(Owner().Right().y) + size.y * std::abs(Owner().Up().y) +
           size.z * std::abs(Owner().Forward().y);
}

}  // namespace Velmora
