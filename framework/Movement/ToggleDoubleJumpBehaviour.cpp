#include "framework/Movement/ToggleDoubleJumpBehaviour.h"

#include "engine/scene/SceneObject.h"
#include "framework/Movement/CharacterJumpState.h"
#include "framework/_Core/ICharacter.h"

namespace Trekmont {

void ToggleDoubleJumpBehaviour::ToggleDoubleJump(ICharacter& character) {
    auto* jump = character.Object().GetInChildren<MovementSystem::CharacterJumpState>();
    if (!jump) return;
    const int usual = jump->DefaultJumpsCount(), now = jump->MaxJumpsCount();
    jump->SetMaxJumpsCount(now == usual ? usual + 1 : now - 1);
}

}  // namespace Trekmont
