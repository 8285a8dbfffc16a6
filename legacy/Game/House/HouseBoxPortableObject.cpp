/*
 * Drops all tilt before the inherited step runs and keeps only the turn about the vertical axis:
 * (10, 90, 5) becomes (0, 90, 0).
 */
#include "legacy/Game/House/HouseBoxPortableObject.h"

#include "engine/scene/SceneObject.h"
#include "store/Game/Buildable/Placeable.h"

namespace Hollwick {

Velmora::Game::Placeable& HouseBoxPortableObject::Mover() const { return *Owner().Get<Velmora::Game::Placeable>(); }

void HouseBoxPortableObject::ActiveDefaultHologram() {
    Owner().SetLocalEuler({0, Owner().LocalEuler().y, 0});
    IPortableObject::ActiveDefaultHologram();
}

}  // namespace Hollwick
