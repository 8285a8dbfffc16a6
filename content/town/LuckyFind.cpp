/*
 * Sets a banknote's worth by the player's luck when it is touched.
 */
#include "content/town/LuckyFind.h"

#include <cmath>

#include "legacy/Game/Player/PlayerCharacter.h"

namespace Velmora {

void LuckyFind::OnTriggerEnter(Engine::Collider& other) {
    constexpr float Ordinary = 20;
    // Set before the base class handles the touch; luck of 0.5 gives 20, luck of 1 gives 30.
    dolarValue = std::round(Ordinary * (0.5f + Hollwick::PlayerCharacter::Traits().luck));
    Dollar::OnTriggerEnter(other);
}

}  // namespace Velmora
