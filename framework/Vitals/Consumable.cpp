/*
 * Lets a character use up an item to meet hunger, thirst or both. OnInteract tries each need
 * through Restore; if neither took anything, it shows a message and leaves the item, otherwise it
 * hides the item and raises onConsumed.
 */
#include "framework/Vitals/Consumable.h"

#include "engine/core/Random.h"
#include "engine/scene/SceneObject.h"
#include "engine/services/Analytics.h"
#include "framework/UISystem/MessageDisplayerUI.h"
#include "framework/Vitals/IVitalManagers.h"
#include "framework/_Core/ICharacter.h"

namespace Trekmont {
namespace {

bool Restore(IVitalManager* need, int least, int end, const char* counted) {
    // An empty range turns a need off for this item, as when both of its limits are 0.
    if (!need || end <= least || need->IsSated()) return false;
    need->SetValue(need->Value() + static_cast<float>(Engine::Random::Range(least, end)));
    Engine::Analytics::Send(counted);
    return true;
}

}  // namespace

void Consumable::OnInteract(ICharacter& character) {
    Interactable::OnInteract(character);
    const bool ate =
        Restore(character.GetModule<IHungerManager>(), m_HungerRestoreMin, m_HungerRestoreMax, "InventoryEat");
    const bool drank =
        Restore(character.GetModule<IThirstManager>(), m_ThirstRestoreMin, m_ThirstRestoreMax, "InventoryDrinkWater");
    // Both needs have been tried by now, so one item can serve the two at once.
    if (!ate && !drank)
        return UISystem::MessageDisplayerUI::PushMessageByStringMessage({"General1", "Not needed"}, true);
    m_ConsumeAudio.Play2D();
    Owner().SetActive(false);
    // ConsumableManager listens to this to start the respawn time.
    onConsumed(*this);
}

}  // namespace Trekmont
