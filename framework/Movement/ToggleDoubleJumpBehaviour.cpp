/*
 * Switches a character's jump limit between its default and one more, and does nothing without a
 * motion controller or jump state.
 */
#include "framework/Movement/ToggleDoubleJumpBehaviour.h"

#include "framework/Movement/CharacterJumpState.h"
#include "framework/Movement/IMotionController.h"
#include "framework/_Core/ICharacter.h"

namespace Trekmont {

void ToggleDoubleJumpBehaviour::ToggleDoubleJump(ICharacter& character) {
    const auto* motion = character.GetModule<IMotionController>();
    auto* jump = motion ? motion->GetStateOfType<MovementSystem::CharacterJumpState>() : nullptr;
    if (!jump) return;
    const int usual = jump->DefaultJumpsCount(), now = jump->MaxJumpsCount();
    // With a default of 1 it goes from 1 to 2, then back to 1.
    jump->SetMaxJumpsCount(now == usual ? usual + 1 : now - 1);
}

}  // namespace Trekmont
