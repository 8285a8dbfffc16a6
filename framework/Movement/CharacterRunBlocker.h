/*
 * Keeps a character from running while short of breath, using CharacterStateBlocker's stamina
 * limits.
 */
#pragma once

#include "framework/Movement/CharacterStateBlocker.h"

namespace Trekmont::MovementSystem {

class CharacterRunBlocker : public CharacterStateBlocker {
public:
    CharacterRunBlocker() : CharacterStateBlocker(MotionStateType::Run) {}
};

}  // namespace Trekmont::MovementSystem
