/*
 * Charges for a click by sending the negated price to the player's profile: a currentGem of 5
 * sends -5. Without a profile, nothing is charged.
 */
#include "mobile/ButtonGem.h"

#include "engine/scene/SceneObject.h"
#include "engine/ui/Widgets.h"
#include "store/Managers/PlayerDatabase.h"

namespace Velmora {

void ButtonGem::OnStart() {
    addUnitButton = Owner().Get<Engine::Button>();
    addUnitButton->OnClick.Add(this, &ButtonGem::GemUpdate);
}

void ButtonGem::GemUpdate() {
    if (auto* profile = Game::PlayerDatabase::Instance()) profile->UpdatePocketGemCount(-currentGem, true);
}

}  // namespace Velmora
