/*
 * Hands the player to an element and, on detachment, ends the listening that WhileAttached began.
 */
#include "framework/UISystem/PlayerUIBehaviour.h"

namespace Trekmont::UISystem {

void PlayerUIBehaviour::InitBehaviour(ICharacter* character) {
    player = character;
    initialized = true;
}

void PlayerUIBehaviour::OnDetachment() {
    // Emptied first, so a second call finds nothing to remove.
    for (const auto& [event, connection] : std::exchange(attachedListeners, {})) {
        if (const auto living = event.lock()) living->Remove(connection);
    }
}

}  // namespace Trekmont::UISystem
