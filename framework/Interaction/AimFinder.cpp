/*
 * Casts rays from the eye to decide which object the player is aiming at. Find starts with what
 * Look gives: a hit straight ahead, or one that LookBeside finds with a thicker sphere. If that
 * isn't usable, LookInto tries the open things that Look skipped; if it is a passer-by, a second
 * Look ignores such people. Usable means that InteractableOf finds a thing and canUse accepts it.
 */
#include "framework/Interaction/AimFinder.h"

#include <algorithm>
#include <vector>

#include "engine/physics/Collider.h"
#include "engine/physics/Layers.h"
#include "engine/scene/SceneObject.h"
#include "framework/Interaction/AimPassThrough.h"
#include "framework/Interaction/AimRedirect.h"
#include "framework/Interaction/IInteractable.h"
#include "framework/Interaction/PasserByInView.h"

namespace Trekmont {

using Engine::Physics;
using Engine::RayHit;
using Engine::Vec3;

namespace {

bool IsSeenThrough(const RayHit& hit) {
    const auto* air = hit.object->Get<AimPassThrough>();
    return air && air->IsOpen();
}

std::vector<RayHit> SeenAlong(Vec3 from, Vec3 way, float distance, Engine::LayerMask layers) {
    auto seen = Physics::RaycastAll(from, way, distance, layers);
    // Callers take the first element for the nearest, and erase_if keeps the order.
    std::erase_if(seen, IsSeenThrough);
    return seen;
}

RayHit SeenIn(RayHit hit, Vec3 from, Vec3 way) {
    if (const auto* place = hit.object->Get<AimRedirect>()) {
        // Only collider and object are exchanged; point and distance remain those of the surface
        // that the ray met.
        hit.collider = &place->AimedCollider(from, way);
        hit.object = &hit.collider->Owner();
    }
    return hit;
}

}  // namespace

std::optional<RayHit> AimFinder::Find(PasserByInView& passerBy) const {
    const auto hit = Look([](const auto&) { return true; });
    if (!hit || !PasserByInView::PassesBy(*hit->object)) {
        passerBy.Forget();
        if (hit && UsableAt(*hit)) return hit;
        // Searches no farther than the solid hit, so nothing behind it is picked. Failing that,
        // the unusable hit itself is returned.
        const auto open = LookInto(hit ? hit->distance : reach);
        return open ? open : hit;
    }
    const auto isNoPasserBy = [this](const RayHit& seen) {
        if (seen.object->Layer() != Engine::Layers::People) return true;
        const auto* person = seen.object->Get<IInteractable>();  // somebody who waits to be talked to counts
        return person && canUse(*person) && !PasserByInView::PassesBy(*seen.object);
    };
    if (const auto behind = Look(isNoPasserBy); behind && UsableAt(*behind)) return behind;
    return passerBy.IsMeant(*hit->collider) ? hit : std::nullopt;
}

IInteractable* AimFinder::InteractableOf(const Engine::SceneObject& seen) {
    auto* itself = seen.Get<IInteractable>();
    // A Display passes to its parents only if it has no interactable of its own, a CounterItem
    // even if it has one. Without a parent, either is left with its own.
    const bool isReach = seen.Layer() == Engine::Layers::Display && !itself;
    const bool isPart = (isReach || seen.Layer() == Engine::Layers::CounterItem) && seen.Parent();
    return isPart ? seen.Parent()->GetInParents<IInteractable>() : itself;
}

const IInteractable* AimFinder::UsableAt(const RayHit& seen) const {
    const auto* thing = InteractableOf(*seen.object);
    return thing && canUse(*thing) ? thing : nullptr;
}

std::optional<RayHit> AimFinder::Look(const Counts& counts) const {
    const auto ahead = SeenAlong(eye, way, reach, layers);
    const auto first = std::ranges::find_if(ahead, counts);
    const bool isHit = first != ahead.end();
    const bool isBareGround =
        isHit && first->object->Layer() == Engine::Layers::Ground && !first->object->Get<IInteractable>();
    if (isHit && !isBareGround) return SeenIn(*first, eye, way);
    // Twice the reach shows what the line of sight leads to, even if that is too far away to be
    // used from here.
    const auto farther = SeenAlong(eye, way, 2 * reach, layers);
    const auto* goal = farther.empty() ? nullptr : UsableAt(farther.front());
    const bool isWall = !farther.empty() && farther.front().object->Layer() != Engine::Layers::Ground;
    // With a usable goal straight ahead, only hits that belong to it pass. With a wall instead,
    // hits less than 1.2 from the point looked at are dropped: one 0.8 away is, one 1.5 away
    // isn't.
    const auto isBeside = [&](const RayHit& seen) {  // the player's goal, or the wall that he looks at
        constexpr float Before = 1.2f;
        if (goal) return InteractableOf(*seen.object) != goal;
        return isWall && glm::distance(seen.point, farther.front().point) < Before;
    };
    return LookBeside(isHit ? first->distance : reach, [&](const RayHit& seen) {
        return counts(seen) && !isBeside(seen) && IsNearCrosshair(seen.point);
    });
}

std::optional<RayHit> AimFinder::LookBeside(float distance, const Counts& isMeant) const {
    constexpr float SolidStep = 0.05f, AirStep = 0.002f;  // a cast ignores anything that it starts in
    // One cast gives one hit, so a rejected one is passed by starting again just beyond its
    // surface. After a solid hit at 1.0 the next cast starts at 1.05; a hit 0.4 farther on is
    // stored as 1.45, measured from the eye. The step into open things is smaller, or something
    // close behind their surface would be started in and missed.
    for (float start = 0; start < distance;) {
        auto hit = Physics::SphereCast(eye + way * start, width, way, distance - start,
                                       layers & ~Engine::MaskOf(Engine::Layers::Ground), triggers);
        if (!hit) break;
        hit->distance += start;
        const bool isAir = IsSeenThrough(*hit);
        if (!isAir && isMeant(*hit)) return hit;
        start = hit->distance + (isAir ? AirStep : SolidStep);
    }
    return std::nullopt;
}

std::optional<RayHit> AimFinder::LookInto(float distance) const {
    const auto ahead = Physics::RaycastAll(eye, way, distance, layers);
    // Works on the raw hits, because SeenAlong would have removed the very ones wanted here.
    const auto found = std::ranges::find_if(ahead, [this](const auto& hit) {
        const bool isMerelyReach = hit.object->Layer() == Engine::Layers::Display;  // where nothing hangs
        return !isMerelyReach && IsSeenThrough(hit) && UsableAt(hit);
    });
    return found == ahead.end() ? std::nullopt : std::optional(*found);
}

/// Close up, the same width would reach to the edge of the picture.
bool AimFinder::IsNearCrosshair(Vec3 point) const {
    constexpr float Widest = 0.1f;  // of its distance
    // The length along the line of sight, which needs way to be a unit vector. A point 2 ahead may
    // lie 0.2 off the line, one 0.5 ahead only 0.05; behind the eye the value is negative and the
    // test fails.
    const float ahead = glm::dot(point - eye, way);
    return glm::distance(point - eye, way * ahead) <= ahead * Widest;
}

}  // namespace Trekmont
