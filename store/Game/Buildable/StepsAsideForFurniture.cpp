/*
 * Lets a person treat the furniture that the player is moving as the space to clear. Both
 * overrides measure that space anew, and leave the decision to the base class when no piece is
 * being moved.
 */
#include "store/Game/Buildable/StepsAsideForFurniture.h"

#include "engine/core/Bounds.h"
#include "engine/navigation/Navigation.h"
#include "engine/physics/Collider.h"
#include "engine/scene/SceneObject.h"
#include "framework/Abilities/IPlaceableController.h"
#include "framework/_Core/Player.h"
#include "store/Game/Buildable/Placeable.h"

namespace Velmora::Game {

using Engine::Vec3;

namespace {

/// The space that the player needs for the piece he is moving, with some for a person beside it.
std::optional<Engine::Bounds> SpaceForMovedPiece() {
    constexpr Vec3 Body(0.3f);
    const auto* player = Trekmont::Player::LocalPlayer();
    const auto* hands = player ? player->buildableControllerNew.Get() : nullptr;
    const auto* piece = hands ? hands->BuildableObject() : nullptr;
    if (!piece) return std::nullopt;
    const Vec3 middle = piece->Owner().Position();
    // Starts as a point, so a piece without boxes still claims the margin around its position.
    Engine::Bounds space{middle, middle};
    for (const auto& box : piece->BoxColliders())
        if (box) space.Include(box->WorldBounds());
    // Boxes from x 1.5 to 2.5 give a space from 1.2 to 2.8, and thus a half width of 0.8.
    return Engine::Bounds{space.min - Body, space.max + Body};
}

}  // namespace

std::optional<StepsAsideForFurniture::PlayersWay> StepsAsideForFurniture::FindPlayersWay() const {
    constexpr float Patience = 0.3f;
    const auto space = SpaceForMovedPiece();
    if (!space) return StepsAside::FindPlayersWay();
    const Vec3 half = space->Size() * 0.5f;
    // World bounds lie along the axes, hence no rotation.
    return PlayersWay{space->Centre(), Engine::NoRotation, half.x, half.z, Patience};
}

bool StepsAsideForFurniture::MayComeBackTo(Vec3 place) const {
    constexpr float Near = 0.1f;  // there is no walking ground within furniture
    const auto space = SpaceForMovedPiece();
    // Bounds of no size stand for the single point.
    const bool isNeeded = space && space->Overlaps({place, place});
    return !isNeeded && StepsAside::MayComeBackTo(place) && Engine::Navigation::Nearest(place, Near);
}

}  // namespace Velmora::Game
