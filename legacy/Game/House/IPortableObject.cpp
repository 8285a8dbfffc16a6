/*
 * Passes requests to move a thing on to the Placeable that the derived class returns from Mover,
 * and keeps no state of the move itself.
 */
#include "legacy/Game/House/IPortableObject.h"

#include "engine/scene/SceneObject.h"
#include "framework/Abilities/IPlaceableController.h"
#include "framework/_Core/Player.h"
#include "store/Game/Buildable/CanBePutStandPlaceable.h"
#include "store/Game/Buildable/StandPlaceable.h"

namespace Hollwick {

void IPortableObject::ActiveDragObject() { Mover().StartMove(false); }
void IPortableObject::ActiveGreenHologram() { Mover().ActiveGreenHologram(); }
void IPortableObject::ActiveRedHologram() { Mover().ActiveRedHologram(); }

void IPortableObject::ActiveDefaultHologram() {
    auto& mover = Mover();
    const auto* player = Trekmont::Player::LocalPlayer();
    auto* hands = player ? player->buildableControllerNew.Get() : nullptr;
    // The hands give it up before it is placed, but only if they hold this very piece. Without a
    // local player it is simply placed.
    if (hands && hands->BuildableObject() == &mover) hands->HandOver();
    mover.OnPlace();
}

const Engine::SceneObject* IPortableObject::ConnectedTransform() const {
    // The cast gives null for pieces that can't stand on others.
    const auto* small = dynamic_cast<const Velmora::Game::CanBePutStandPlaceable*>(&Mover());
    const auto* stand = small ? small->ConnectedStand() : nullptr;
    return stand ? &stand->Owner() : nullptr;
}

}  // namespace Hollwick
