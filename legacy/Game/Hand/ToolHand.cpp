/*
 * Turns the phases of the use key into one BeginWork, repeated Work and one EndWork, and offers
 * its tools a view ray and a distance check. The isWorking flag keeps begin and end in pairs.
 */
#include "legacy/Game/Hand/ToolHand.h"

#include <utility>

#include "engine/scene/SceneObject.h"
#include "engine/scene/Time.h"
#include "framework/_Core/ICharacter.h"

namespace Hollwick {

using Trekmont::WieldableSystem::UsePhase;

void ToolHand::Use(UsePhase usePhase) {
    // A blocker that appears during work ends it just as releasing the key does.
    if (usePhase == UsePhase::End || usePhase == UsePhase::Interrupted || useBlockers.Any()) return End();
    if (!std::exchange(isWorking, true)) BeginWork();
    // Each call counts a whole frame's time, so a held key should lead to one call a frame.
    Work(Engine::Time::Delta());
}

void ToolHand::End() {
    // Does nothing when idle, so it can be called again, as OnDisable does.
    if (std::exchange(isWorking, false)) EndWork();
}

std::optional<Engine::RayHit> ToolHand::SurfaceInView(float distance) const {
    // The ray starts at the player's eyes and would otherwise be able to hit his own body.
    constexpr auto Solid = Engine::RaycastLayers & ~Engine::MaskOf(Engine::Layers::Player);
    const auto& eyes = *Character()->ViewTransform();
    return Engine::Physics::Raycast(eyes.Position(), eyes.Forward(), distance, Solid);
}

bool ToolHand::IsBeyond(Engine::Vec3 place, float reach) const {
    return glm::distance(Character()->ViewTransform()->Position(), place) > reach;
}

}  // namespace Hollwick
