#include "engine/physics/Gap.h"

#include <BulletCollision/NarrowPhaseCollision/btGjkEpa2.h>

#include "engine/physics/BulletMath.h"

namespace Engine {
namespace {

constexpr float Touching = 1e-4f;

}  // namespace

Gap Gap::Between(const btConvexShape& first, const btTransform& firstPose, const btConvexShape& other,
                 const btTransform& otherPose) {
    // Round shapes are a point or a line with a margin around it. Measuring between these cores keeps the normal
    // accurate even when the surfaces touch.
    const float firstMargin = first.getMarginNonVirtual();
    const float otherMargin = other.getMarginNonVirtual();
    const btVector3 guess = firstPose.getOrigin() - otherPose.getOrigin();
    btGjkEpaSolver2::sResults found;
    if (btGjkEpaSolver2::Distance(&first, firstPose, &other, otherPose, guess, found) && found.distance > 1e-6f) {
        const Vec3 normal = FromBullet((found.witnesses[0] - found.witnesses[1]) / found.distance);
        return {found.distance - firstMargin - otherMargin, normal,
                FromBullet(found.witnesses[1]) + normal * otherMargin};
    }
    if (btGjkEpaSolver2::Penetration(&first, firstPose, &other, otherPose, guess, found, false)) {
        const Vec3 normal = FromBullet(firstPose.getBasis() * found.normal);
        return {found.distance - firstMargin - otherMargin, normal,
                FromBullet(found.witnesses[1]) + normal * otherMargin};
    }
    // The cores themselves touch, so the direction can only be guessed.
    const Vec3 apart = Normalized(FromBullet(guess));
    return {-firstMargin - otherMargin, apart == Vec3(0) ? Up : apart, FromBullet(firstPose.getOrigin())};
}

std::optional<Impact> Impact::Of(const btConvexShape& moving, const btTransform& from, Vec3 direction, float distance,
                                 const btConvexShape& other, const btTransform& otherPose, bool fromInside) {
    btTransform pose = from;
    float travelled = 0;
    // The plane halfway keeps the two apart, so the shape may always go as far as that plane: a few steps converge.
    for (int step = 0; step < 64; ++step) {
        const Gap gap = Gap::Between(moving, pose, other, otherPose);
        if (step == 0 && gap.distance < 0 && !fromInside) return std::nullopt;
        const float closing = -glm::dot(direction, gap.normal);
        if (closing < 1e-4f) return std::nullopt;
        if (gap.distance < Touching) return Impact{travelled, gap};
        travelled += gap.distance / closing;
        if (travelled > distance) return std::nullopt;
        pose.setOrigin(from.getOrigin() + ToBullet(direction * travelled));
    }
    return std::nullopt;
}

}  // namespace Engine
