#pragma once

#include "store/Game/Carryable/Carryable.h"

namespace Velmora::Game {

/// Furniture that is too big to carry: it goes back into its box, and the box is carried.
class FurnitureCarryable : public Carryable {
public:
    void Carry(Trekmont::ICharacter& character) override;
};

}  // namespace Velmora::Game
