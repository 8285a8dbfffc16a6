#include "engine/physics/CharacterController.h"

#include <BulletCollision/CollisionShapes/btCapsuleShape.h>
#include <BulletCollision/CollisionShapes/btSphereShape.h>

#include <algorithm>

#include "engine/physics/Gap.h"
#include "engine/physics/PhysicsWorld.h"
#include "engine/physics/Rigidbody.h"
#include "engine/scene/Time.h"

namespace Engine {
namespace {

constexpr float Tolerance = 1e-3f;
/// The vertical probes are this much slimmer than the body, so that walls it leans on don't catch them.
constexpr float Skin = 0.01f;

/// One Move of a character. It walks with its feet drawn up by the height of a step and then puts them down: so steps
/// need no special treatment.
class Stride {
public:
    /// `reach` is how far it may get. If the character `stands`, people walk through it instead of pushing it about.
    Stride(const CharacterController& who, float reach, bool stands = false)
        : who(who), radius(who.Radius()), height(who.Height()) {
        const Vec3 foot = who.Owner().Position();
        const float around = radius + reach;
        auto& world = PhysicsWorld::Get();
        world.ForEachIn({foot - around, foot + Vec3(0, height, 0) + around}, [&](const PlacedShape& placed) {
            const bool solid = !placed.collider.IsTrigger() && !IsOwn(placed.collider);
            if (solid && world.MayTouch(who, placed)) obstacles.push_back(&placed);
        });
        std::erase_if(obstacles, [&](const auto* obstacle) {
            constexpr float Deep = 0.15f;  // too far for one frame: the character stood still when they came
            const bool isPerson = obstacle->collider.Owner().Layer() == Layers::People;
            return isPerson && who.IsGrounded() && (stands || TouchWith(*obstacle, foot, 0).depth > Deep);
        });
        // The order decides what pushes first; the search tree's own order would depend on its history.
        std::sort(obstacles.begin(), obstacles.end(),
                  [](auto* a, auto* b) { return a->collider.InstanceId() < b->collider.InstanceId(); });
    }

    struct Landing {
        Vec3 foot;
        bool touched = false;
        bool level = false;  // flat enough to stand on
        bool walkable = false;
        Vec3 normal{0, 1, 0};
        float left = 0;  // of the way down
        bool firm = true;
    };

    /// Along the ground, pushed aside by whatever is in the way.
    Vec3 Slide(Vec3 foot, Vec3 step, float lift) {
        // Steps shorter than the body is thick can't jump through anything.
        const int parts = 1 + ToInt(glm::length(step) / (radius * 0.5f));
        for (int i = 0; i < parts; ++i) {
            Vec3 next = foot + step / static_cast<float>(parts);
            const float squeezed = PushOut(next, lift);
            if (!MayGo(foot, next, lift, squeezed)) return Freed(foot, lift);
            foot = next;
        }
        return foot;
    }

    Vec3 Rise(Vec3 foot, float step) {
        const auto hit = Probe(foot + Vec3(0, height - radius, 0), Up, step);
        if (!hit) return foot + Vec3(0, step, 0);
        sides |= CharacterController::Above;
        return foot + Vec3(0, hit->distance, 0);
    }

    /// Puts the feet down from `lift` above, at most `down` below where they were.
    Landing Land(Vec3 foot, float lift, float down) {
        const float slim = radius - Skin;
        const auto hit = Probe(foot + Vec3(0, lift + slim, 0), -Up, lift + down);
        if (!hit) return {foot - Vec3(0, down, 0)};
        Landing landing{foot + Vec3(0, lift - hit->distance, 0)};
        landing.touched = true;
        landing.normal = SurfaceAt(*hit);
        landing.level = landing.normal.y >= std::cos(glm::radians(who.slopeLimit)) - 1e-3f;
        // An edge above the drawn-up feet is no step, though the round foot could roll over it.
        landing.walkable = landing.level && hit->gap.point.y <= foot.y + lift + Tolerance;
        landing.left = lift + down - hit->distance;
        const auto* body = hit->obstacle->collider.AttachedBody();
        landing.firm = !body || body->IsKinematic();
        return landing;
    }

    std::vector<CharacterHit> hits;
    int sides = CharacterController::None;

private:
    struct Touch {
        float depth = 0;
        Gap gap{};
        const PlacedShape* obstacle = nullptr;
    };
    struct ProbeHit {
        float distance;
        Gap gap;
        const PlacedShape* obstacle;
    };

    bool IsOwn(const Collider& collider) const {
        return &collider.Owner() == &who.Owner() || collider.Owner().IsBelow(who.Owner());
    }

    Touch TouchWith(const PlacedShape& obstacle, Vec3 foot, float lift) const {
        const float tall = std::max(height - lift, radius * 2);
        const btCapsuleShape body(radius, tall - radius * 2);
        const Vec3 centre = foot + Vec3(0, height - tall * 0.5f, 0);
        const btTransform pose(btQuaternion::getIdentity(), ToBullet(centre));
        const Vec3 reach(radius, tall * 0.5f, radius);
        const Bounds region{centre - reach, centre + reach};
        Touch deepest;
        if (!obstacle.bounds.Overlaps(region)) return deepest;
        obstacle.ForEachPiece(region, [&](const btConvexShape& piece, const btTransform& at, int) {
            const Gap gap = Gap::Between(body, pose, piece, at);
            if (-gap.distance > deepest.depth) deepest = {-gap.distance, gap, &obstacle};
        });
        return deepest;
    }

    Touch DeepestAt(Vec3 foot, float lift) const {
        Touch deepest;
        for (const auto* obstacle : obstacles) {
            const auto touch = TouchWith(*obstacle, foot, lift);
            if (touch.depth > deepest.depth) deepest = touch;
        }
        return deepest;
    }

    /// Moves sideways out of everything; returns how deep it is still in when that can't be done.
    float PushOut(Vec3& foot, float lift) {
        Touch deepest;
        for (int attempt = 0; attempt < 12; ++attempt) {
            deepest = DeepestAt(foot, lift);
            if (deepest.depth < 1e-5f) return 0;
            Vec3 aside(deepest.gap.normal.x, 0, deepest.gap.normal.z);
            const float slant = glm::length(aside);
            if (slant < 0.05f) break;  // a floor or a ceiling
            AddHit(*deepest.obstacle, deepest.gap);
            sides |= CharacterController::Around;
            foot += aside / slant * (deepest.depth / std::max(slant, 0.5f));
        }
        return deepest.depth;
    }

    bool MayGo(Vec3 from, Vec3 to, float lift, float squeezed) const {
        const bool isFree = squeezed <= Tolerance;
        if (isFree && glm::distance(from, to) < radius) return true;  // no room for anything in between
        // A character already inside something may go wherever it gets no deeper.
        return (isFree || squeezed < DeepestAt(from, lift).depth) && !IsCutOff(from, to, lift);
    }

    /// Whether something stands in between. What already contains the body's middle doesn't count, or it would never
    /// get out.
    bool IsCutOff(Vec3 from, Vec3 to, float lift) const {
        const float distance = glm::distance(from, to);
        if (distance < Tolerance) return false;
        const float tall = std::max(height - lift, radius * 2);
        const btCapsuleShape spine(Skin, tall - radius * 2);
        const Vec3 up(0, height - tall * 0.5f, 0);
        const btTransform pose(btQuaternion::getIdentity(), ToBullet(from + up));
        Bounds way{from, from + Vec3(0, height, 0)};
        way.Include({to, to + Vec3(0, height, 0)});
        return std::any_of(obstacles.begin(), obstacles.end(), [&](const auto* obstacle) {
            bool isHit = false;
            if (!obstacle->bounds.Overlaps(way)) return false;
            obstacle->ForEachPiece(way, [&](const btConvexShape& piece, const btTransform& at, int) {
                isHit |= Impact::Of(spine, pose, (to - from) / distance, distance, piece, at).has_value();
            });
            return isHit;
        });
    }

    /// Furniture may be put down on a character with a wall behind it, which blocks the shortest way out. Then it goes
    /// to the nearest free place on its side of the wall.
    Vec3 Freed(Vec3 foot, float lift) const {
        constexpr float Pinned = 0.05f, Step = 0.1f, Farthest = 2.5f, Turn = 22.5f;
        if (DeepestAt(foot, lift).depth < Pinned) return foot;
        const Stride around(who, Farthest);
        for (float distance = Step; distance < Farthest; distance += Step) {
            for (float angle = 0; angle < 360; angle += Turn) {
                const Vec3 place = foot + FromEuler({0, angle, 0}) * Vec3(0, 0, distance);
                if (around.DeepestAt(place, lift).depth < Tolerance && !around.IsCutOff(foot, place, lift))
                    return place;
            }
        }
        return foot;
    }

    std::optional<ProbeHit> Probe(Vec3 centre, Vec3 direction, float distance) {
        const btSphereShape sphere(radius - Skin);
        const btTransform from(btQuaternion::getIdentity(), ToBullet(centre));
        Bounds path{centre, centre};
        path.Include(centre + direction * distance);
        const Bounds region{path.min - radius, path.max + radius};
        std::optional<ProbeHit> nearest;
        for (const auto* obstacle : obstacles) {
            if (!obstacle->bounds.Overlaps(region)) continue;
            obstacle->ForEachPiece(region, [&](const btConvexShape& piece, const btTransform& at, int) {
                const auto impact = Impact::Of(sphere, from, direction, distance, piece, at, true);
                if (impact && (!nearest || impact->distance < nearest->distance)) {
                    nearest = ProbeHit{impact->distance, impact->gap, obstacle};
                }
            });
        }
        if (nearest) AddHit(*nearest->obstacle, nearest->gap);
        return nearest;
    }

    /// At the edge of a step the round foot is pushed sideways too; what counts is the face behind the edge.
    static Vec3 SurfaceAt(const ProbeHit& hit) {
        const Vec3 aside = Normalized({hit.gap.normal.x, 0, hit.gap.normal.z});
        const Vec3 above = hit.gap.point - aside * 0.01f + Vec3(0, 0.05f, 0);
        const auto face = hit.obstacle->Raycast(above, -Up, 0.1f);
        return face ? face->normal : hit.gap.normal;
    }

    void AddHit(const PlacedShape& obstacle, const Gap& gap) {
        const auto known =
            std::any_of(hits.begin(), hits.end(), [&](const auto& hit) { return hit.collider == &obstacle.collider; });
        if (!known) hits.push_back({&obstacle.collider, gap.point, gap.normal, Vec3(0)});
    }

    const CharacterController& who;
    float radius;
    float height;
    std::vector<const PlacedShape*> obstacles;
};

}  // namespace

void CharacterController::SetHeight(float value) {
    height = value;
    ShapeChanged();
}
void CharacterController::SetRadius(float value) {
    radius = value;
    ShapeChanged();
}

std::unique_ptr<btCollisionShape> CharacterController::MakeShape(Vec3) const {
    return std::make_unique<btCapsuleShape>(radius, std::max(height - radius * 2, 0.0f));
}

void CharacterController::OnDisable() {
    Collider::OnDisable();
    velocity = Vec3(0);
    grounded = false;
    sides = None;
}

int CharacterController::Move(Vec3 step) {
    if (!IsActiveAndEnabled()) return None;
    const Vec3 start = Owner().Position();
    const Vec3 along(step.x, 0, step.z);
    const float down = std::max(-step.y, 0.0f);
    Stride stride(*this, stepHeight + glm::length(step), glm::length(along) < Tolerance);

    // In the air the feet stay down, or a jump would climb onto everything.
    constexpr float AirLift = 0.02f;
    const float highest = std::min(stepHeight, firmGround + stepHeight - start.y);
    const float lift = grounded ? std::clamp(highest, AirLift, height - radius * 2) : AirLift;
    const auto walk = [&](float feetUp, Vec3 way) {
        Vec3 foot = stride.Slide(start, way, feetUp);
        if (step.y > 0) foot = stride.Rise(foot, step.y);
        // A walking character stays on the ground down slopes and stairs.
        const float follow = grounded && step.y <= 0 ? std::max(down, stepHeight) : down;
        auto landing = stride.Land(foot, feetUp, follow);
        if (!landing.touched) landing.foot = foot - Vec3(0, down, 0);
        return landing;
    };
    auto end = walk(lift, along);
    const bool climbed = end.touched && !end.walkable && end.foot.y > start.y + Tolerance;
    if (climbed && lift > AirLift) end = walk(AirLift, along);
    const bool isHeldUp = glm::dot(end.foot - start, along) < glm::dot(along, along) / 2;
    if (grounded && isHeldUp && highest + looseHeight > lift) {
        constexpr float OntoTheEdge = 2 * Skin;
        const auto over = walk(highest + looseHeight, Normalized(along) * std::max(glm::length(along), OntoTheEdge));
        if (over.walkable && !over.firm) end = over;
    }
    if (end.touched && !end.walkable && end.left > 0) {  // too steep to stand on
        const Vec3 aside(end.normal.x, 0, end.normal.z);
        end.foot = stride.Slide(end.foot, aside * (end.left * end.normal.y), AirLift);
    }

    // A character held up by the edge of a floor counts as standing on it, or it would hang there for good.
    const bool hangs = end.level && step.y < 0 && glm::distance(end.foot, start) < Tolerance;
    grounded = end.walkable || hangs;
    if (end.walkable && end.firm) firmGround = end.foot.y;
    groundNormal = grounded ? end.normal : Up;
    sides = stride.sides | (end.touched ? Below : None);
    Owner().SetPosition(end.foot);
    const float time = Time::Delta();
    velocity = time > 0 ? (end.foot - start) / time : Vec3(0);

    const Vec3 direction = Normalized(step);
    for (auto& hit : stride.hits) {
        hit.moveDirection = direction;
        if (time > 0) Push(hit, along / time);
        OnHit(hit);
    }
    return sides;
}

void CharacterController::Push(const CharacterHit& hit, Vec3 pace) const {
    constexpr float Strength = 10;  // newtons: enough for a pair of shoes, not for a full box
    auto* body = hit.collider->AttachedBody();
    const Vec3 way = Normalized(pace);
    const bool inTheWay = glm::dot(hit.normal, way) < -0.2f;
    if (!body || body->IsKinematic() || !inTheWay) return;
    const float missing = glm::length(pace) - glm::dot(body->Velocity(), way);
    if (missing <= 0) return;
    body->AddForce(way * std::min(missing * body->Mass(), Strength * Time::Delta()), ForceMode::Impulse);
}

void CharacterController::Teleport(Vec3 position) {
    Owner().SetPosition(position);
    velocity = Vec3(0);
    grounded = false;
}

}  // namespace Engine
