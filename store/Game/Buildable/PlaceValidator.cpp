/*
 * Decides whether a piece of furniture may stay where the player aims, and gives the key of the
 * first objection, or null if there is none. ReasonAgainst() settles the kind of ground first,
 * then what the piece must touch, and last what it would overlap. The tests for obstacles,
 * products and reserved places share ThingsIn(), and differ in the layers they ask for and in how
 * they filter the result. Boxes are read from the piece's current world transform, so it must
 * already be at the place in question.
 */
#include "store/Game/Buildable/PlaceValidator.h"

#include <algorithm>

#include "engine/physics/Collider.h"
#include "engine/physics/Physics.h"
#include "engine/physics/Rigidbody.h"
#include "engine/scene/SceneObject.h"
#include "legacy/Game/CityAI/PeopleWalkPath.h"
#include "store/Game/Buildable/BuildableGround.h"
#include "store/Game/Buildable/Placeable.h"
#include "store/Game/Buildable/PlaceableColliders.h"
#include "store/Game/Office/Doorway.h"
#include "store/Game/Office/MarketOpenSign.h"
#include "store/Game/PlaceableController/PlaceableInteractInfo.h"
#include "store/Game/Products/ProductsInfo.h"

namespace Velmora::Game {

using Engine::Vec3;

namespace {

constexpr const char* InTheWay = "InTheWay";

// Compares owners, not colliders: whatever collider sits on the object of a counter's
// `spaceBehind` counts.
bool IsServedFrom(const Engine::Collider* place) {
    const auto* counter = place->Owner().GetInParents<Placeable>();
    return counter && counter->spaceBehind && &counter->spaceBehind->Owner() == &place->Owner();
}

/// Includes the place where people stand to open the shop.
bool IsEntrance(const Engine::Collider* place) {
    const auto* doorway = place->Owner().Get<Doorway>();
    const auto* sign = place->Owner().GetInParents<MarketOpenSign>();
    // The doorway is recognised by its object, but the sign only by the one collider in
    // `spaceToTurn`.
    return (doorway && doorway->isEntrance) || (sign && sign->spaceToTurn.Get() == place);
}

}  // namespace

const char* PlaceValidator::ReasonAgainst() const {
    const auto area = piece.buildArea;
    if (area == BuildArea::CantBuildArea || area == BuildArea::None) return NotHere;
    // If it was only turned at its old place, `stoodSo` is false: the area still fits below, but
    // the overlap tests run.
    if (stoodHere && stoodSo) return nullptr;  // its old place is always fine
    if (isHidden) return InTheWay;
    const bool fits = stoodHere || area == BuildArea::All || (ground && LiesWithin(ground->buildArea, area));
    const bool isKeptFree = ground && ground->buildArea == BuildArea::CantBuildArea;
    // Needed even when `fits` is true, since area All or the old place would otherwise be enough
    // on ground that is kept free.
    if (isKeptFree) return NotHere;
    const bool isOverThing = below && below->Layer() == Engine::Layers::Furniture;
    if (!fits && isOverThing) return InTheWay;
    if (!fits) return LiesWithin(BuildArea::StoreFront, area) ? NotHere : "OnlyInShop";
    // A piece without probes passes, as all_of is true for an empty list.
    if (!std::ranges::all_of(piece.requiredColliderEnter, [](const auto& probe) { return probe->HasTrigger(); }))
        return piece.HangsOnWalls() ? "OnlyOnWall" : NotHere;
    // The order picks the text: a piece that hits an obstacle and also blocks the entrance reports
    // InTheWay.
    if (CheckHitObstacles()) return InTheWay;
    if (!HasSpaceBehind()) return "RoomBehind";
    if (ReachesInto(IsServedFrom)) return "ServedFromHere";
    return ReachesInto(IsEntrance) ? "CustomersComeIn" : nullptr;
}

bool PlaceValidator::CheckHitObstacles() const {
    return std::ranges::any_of(piece.BoxColliders(), [this](const auto& box) {
        return box && (IsTaken(*box, obstacles) || StandsInProducts(*box));
    });
}

bool PlaceValidator::StandsInProducts(const Engine::BoxCollider& box) const {
    constexpr float OnGround = 0.01f;  // a pile may be very low
    constexpr auto Products = Engine::MaskOf(Engine::Layers::Product, Engine::Layers::Display);
    return std::ranges::any_of(ThingsIn(box, Products, OnGround), [this](const Engine::Collider* other) {
        const auto& object = other->Owner();
        if (const auto* product = object.Get<ProductsInfo>()) return product->Place() == ProductPlace::Pile;
        const auto* slot = object.Get<PlaceableInteractInfo>();
        // An empty slot takes no room.
        if (!slot || !slot->TopProduct()) return false;
        return slot->hasPose || (below && object.IsBelow(*below));  // hanging clothes are wider than their rail
    });
}

/// People make way, and the player himself often stands there.
bool PlaceValidator::HasSpaceBehind() const {
    using namespace Engine::Layers;
    const auto& room = piece.spaceBehind;
    // Without these two layers, someone standing behind the counter would block the placing.
    const auto stays = obstacles & ~Engine::MaskOf(Player, People);
    return !room || !IsTaken(*room, stays);
}

bool PlaceValidator::ReachesInto(bool (*isSuch)(const Engine::Collider*)) const {
    return std::ranges::any_of(piece.BoxColliders(), [&](const auto& box) {
        return box && std::ranges::any_of(ThingsIn(*box, Engine::AllLayers), isSuch);
    });
}

std::vector<Engine::Collider*> PlaceValidator::ThingsIn(const Engine::BoxCollider& box, Engine::LayerMask layers,
                                                        float from) const {
    const auto& part = box.Owner();
    // Lifts the whole box without shrinking it: with `from` 0.1, a box from 0 to 1 is tested from
    // 0.1 to 1.1, so a rug below 0.1 isn't hit.
    const Vec3 middle = part.PointToWorld(box.Centre()) + Vec3(0, from, 0);
    const Vec3 half = box.Size() * part.WorldScale() * 0.5f;
    auto overlayBoxColliders =
        Engine::Physics::OverlapBox(middle, half, part.Rotation(), layers, Engine::Triggers::Hit);
    const auto& root = piece.Owner().Root();
    // Compares roots, so the things that StandPlaceable::StartMove() has parented to a moved stand
    // don't block it either.
    std::erase_if(overlayBoxColliders, [&root](const auto* other) { return &other->Owner().Root() == &root; });
    return overlayBoxColliders;
}

bool PlaceValidator::IsTaken(const Engine::BoxCollider& box, Engine::LayerMask by) const {
    return std::ranges::any_of(ThingsIn(box, by), [](const Engine::Collider* other) {
        // Something without a body is fixed and blocks. With a body, mass 1 still blocks, and 0.5
        // doesn't.
        const auto* body = other->AttachedBody();
        const bool goesOn = other->Owner().GetInParents<Hollwick::PeopleWalkPath>();  // passers-by move on
        return !other->IsTrigger() && !goesOn && (!body || body->Mass() >= GivesWay);
    });
}

}  // namespace Velmora::Game
