#pragma once

#include "store/Game/Carryable/Carryable.h"
#include "store/Game/PaintingSystem/PaintRollerEvents.h"

namespace Velmora::Game {

/// The roller in the player's hands: while he holds it, walls and floors can be painted.
class PaintRollerCarryable : public Carryable, public PaintRollerEvents {
public:
    PaintRollerCarryable();

    void Carry(Trekmont::ICharacter& character) override;
    void CarryStop() override;
    void Throw() override;
};

}  // namespace Velmora::Game
