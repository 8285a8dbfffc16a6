#pragma once

#include <functional>
#include <optional>

#include "engine/core/Math.h"
#include "engine/physics/Physics.h"

namespace Trekmont {

class IInteractable;
class PasserByInView;

/// Finds the thing that the player means when he looks that way.
class AimFinder {
public:
    Engine::Vec3 eye, way;
    float reach;
    float width;  // how far beside the crosshair a thing may lie
    Engine::LayerMask layers;
    Engine::Triggers triggers;
    std::function<bool(const IInteractable&)> canUse;  // now

    /// A passer-by doesn't count as long as there is something usable behind him.
    std::optional<Engine::RayHit> Find(PasserByInView& passerBy) const;
    /// For goods on a counter, the counter; for a mere reach, the thing that it belongs to.
    static IInteractable* InteractableOf(const Engine::SceneObject& seen);

private:
    using Counts = std::function<bool(const Engine::RayHit&)>;

    /// The first thing that counts straight ahead; else, also over bare ground, one close beside the line of sight.
    std::optional<Engine::RayHit> Look(const Counts& counts) const;
    std::optional<Engine::RayHit> LookBeside(float distance, const Counts& isMeant) const;
    /// Something that is mostly air, if there is nothing usable behind it.
    std::optional<Engine::RayHit> LookInto(float distance) const;
    /// None where there is nothing that the player could use now.
    const IInteractable* UsableAt(const Engine::RayHit& seen) const;
    bool IsNearCrosshair(Engine::Vec3 point) const;
};

}  // namespace Trekmont
