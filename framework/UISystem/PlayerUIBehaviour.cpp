#include "framework/UISystem/PlayerUIBehaviour.h"

namespace Trekmont::UISystem {

void PlayerUIBehaviour::InitBehaviour(ICharacter* character) {
    player = character;
    initialized = true;
}

}  // namespace Trekmont::UISystem
