/*
 * Ties the general state blocker to jumping; the blocking itself is the base's work.
 */
#pragma once

#include "framework/Movement/CharacterStateBlocker.h"

namespace Trekmont::MovementSystem {

class CharacterJumpBlocker : public CharacterStateBlocker {
public:
    CharacterJumpBlocker() : CharacterStateBlocker(MotionStateType::Jump) {}
};

}  // namespace Trekmont::MovementSystem
