/*
 * Holds its object within the radius Edge around Middle: a fixed step that finds it farther out
 * sets it back on the rim.
 */
#include "content/camp/StaysInCamp.h"

#include "content/camp/CampPlan.h"
#include "engine/physics/Rigidbody.h"
#include "engine/scene/SceneObject.h"

namespace Velmora {

void StaysInCamp::OnFixedStep() {
    using namespace CampPlan;
    const auto place = Owner().Position();
    const Engine::Vec2 away = Engine::Vec2(place.x, place.z) - Middle;
    if (glm::length(away) <= Edge) return;
    const Engine::Vec2 edge = Middle + glm::normalize(away) * Edge;
    Owner().SetPosition({edge.x, place.y, edge.y});
    auto& body = *Owner().Get<Engine::Rigidbody>();
    // Only the fall is left, so it drops there.
    body.SetVelocity({0, body.Velocity().y, 0});
}

}  // namespace Velmora
