/*
 * Can't be taken until MoneyBag switches its interaction on, a moment after the lid begins to
 * swing; taking it then plays the effects, announces TutorialCompleted and hides the object.
 */
#include "legacy/Game/City/MoneyBagMoneys.h"

#include "engine/scene/SceneObject.h"
#include "legacy/SDK/GAZumo.h"
#include "store/Utility/EventManager.h"

namespace Hollwick {

void MoneyBagMoneys::OnWake() {
    SetInteractionEnabled(false);  // until the suitcase is open
    SetInteractionText({"TutorialTable", "TakeThePrice"});
}

void MoneyBagMoneys::OnInteract(Trekmont::ICharacter& character) {
    Interactable::OnInteract(character);
    SetInteractionEnabled(false);
    if (particle) particle->SetActive(true);
    sound.Play2D();
    Velmora::EventManager::TutorialCompleted();
    Velmora::GAZumo::SendEvent("TutorialMoneyBag");
    Owner().SetActive(false);
}

}  // namespace Hollwick
