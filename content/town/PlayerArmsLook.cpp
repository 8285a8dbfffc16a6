/*
 * Dresses the arms that the player sees in the top of the chosen person, again whenever a person
 * is chosen or a game is loaded, since a load can change the choice too.
 */
#include "content/town/PlayerArmsLook.h"

#include "content/parts/HeldParts.h"
#include "content/people/PersonLook.h"
#include "framework/SaveSystem/LevelEvents.h"
#include "legacy/Game/Player/PlayerCharacter.h"

namespace Velmora {

using Hollwick::PlayerCharacter;

void PlayerArmsLook::OnEnable() {
    WhileEnabled(PlayerCharacter::OnChosen, this, &PlayerArmsLook::Update);
    WhileEnabled(Trekmont::LevelEvents::onGameLoaded, this, &PlayerArmsLook::Update);
}

// The arms are shared through HeldParts, so the plain ones are put back here.
void PlayerArmsLook::OnDisable() { HeldParts::DressArms(); }

void PlayerArmsLook::Update() {
    const auto top = TopOf(PlayerCharacter::Traits().look);
    if (top) HeldParts::DressArms(*top);
    else HeldParts::DressArms();
}

}  // namespace Velmora
