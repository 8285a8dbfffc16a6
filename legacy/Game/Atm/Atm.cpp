/*
 * Takes the back action to the home page or, if that is already showing, closes the machine, and
 * reports each opening through GAZumo.
 */
#include "legacy/Game/Atm/Atm.h"

#include "engine/scene/SceneObject.h"
#include "legacy/Game/Atm/AtmUIManager.h"
#include "legacy/SDK/GAZumo.h"

namespace Hollwick {

void Atm::GoBack() {
    if (atmUIManager->home->ActiveSelf()) Close();
    else atmUIManager->GotoHome();
}

void Atm::OnOpened() { Velmora::GAZumo::SendEvent("AtmOpen"); }

}  // namespace Hollwick
