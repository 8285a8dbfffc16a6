#pragma once

#include <functional>
#include <optional>

#include "engine/core/Math.h"
#include "engine/physics/Physics.h"

namespace Trekmont {

class IInteractable;
class PasserByInView;

/// Finds what somebody means who looks that way.
class AimFinder {
public:
    Engine::Vec3 eye, way;
    float reach;
    float width;  // how far beside the crosshair a thing may lie
    Engine::LayerMask layers;
    Engine::Triggers triggers;
    std::function<bool(const IInteractable&)> canUse;  // now

    /// Whoever passes by doesn't count as long as there is something to be used behind him.
    std::optional<Engine::RayHit> Find(PasserByInView& passerBy) const;
    /// Whoever looks at goods on a counter means the counter, and so does who looks at a mere reach of it.
    static IInteractable* MeantBy(const Engine::SceneObject& seen);

private:
    using Counts = std::function<bool(const Engine::RayHit&)>;

    /// The first thing that counts: the one that he aims at, else one close beside that, also on the bare ground.
    std::optional<Engine::RayHit> Look(const Counts& counts) const;
    std::optional<Engine::RayHit> LookBeside(float distance, const Counts& isMeant) const;
    /// What is mostly air, for who sees nothing behind it that he could use.
    std::optional<Engine::RayHit> LookInto(float distance) const;
    /// None where there is nothing that he could use now.
    const IInteractable* UsableAt(const Engine::RayHit& seen) const;
    bool IsNearCrosshair(Engine::Vec3 point) const;
};

}  // namespace Trekmont
