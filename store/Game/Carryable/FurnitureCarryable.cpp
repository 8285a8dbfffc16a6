/*
 * Redirects the pick-up: with a PackFurniture component the piece is closed through it, without
 * one it is carried as usual.
 */
#include "store/Game/Carryable/FurnitureCarryable.h"

#include "engine/scene/SceneObject.h"
#include "store/Game/Opener/PackFurniture.h"

namespace Velmora::Game {

void FurnitureCarryable::Carry(Trekmont::ICharacter& character) {
    if (auto* pack = Owner().Get<PackFurniture>()) pack->Close();
    else Carryable::Carry(character);
}

}  // namespace Velmora::Game
