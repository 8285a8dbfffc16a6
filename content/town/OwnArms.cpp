/*
 * Dresses the player's arms to match the chosen character, both when one is chosen and when a game
 * has loaded, and resets them when disabled.
 */
#include "content/town/OwnArms.h"

#include "content/parts/HeldParts.h"
#include "content/people/PersonLook.h"
#include "framework/SaveSystem/LevelEvents.h"
#include "legacy/Game/Player/PlayerCharacter.h"

namespace Velmora {

using Hollwick::PlayerCharacter;

void OwnArms::OnEnable() {
    WhileEnabled(PlayerCharacter::OnChosen, this, &OwnArms::Update);
    WhileEnabled(Trekmont::LevelEvents::onGameLoaded, this, &OwnArms::Update);
}

void OwnArms::OnDisable() { HeldParts::DressArms(); }

void OwnArms::Update() {
    const auto top = TopOf(PlayerCharacter::Traits().look);
    // A look may have no top; the arms then go back to their default.
    if (top) HeldParts::DressArms(*top);
    else HeldParts::DressArms();
}

}  // namespace Velmora
