/*
 * Runs the screen of a campfire, where a fire is lit, fed and put out. Lighting and putting out
 * are timed actions that end in ToggleFire or, when cancelled, in CancelFireQueue; feeding happens
 * at once. The fuel for lighting leaves the inventory when the action is queued and waits in
 * m_LastFuel until it is used or given back. m_FireToggleInProgress is set for as long as an
 * action runs and keeps a second one from starting.
 */
#include "framework/UISystem/Gameplay/Inspectables/CampfireUI.h"

#include <utility>

#include "engine/scene/SceneObject.h"
#include "engine/ui/Ui.h"
#include "framework/Building/Placeables/Campfire.h"
#include "framework/Inventory/Containers/ItemContainer.h"
#include "framework/Inventory/Crafting/CraftRequirement.h"
#include "framework/Inventory/GiveOrDrop.h"
#include "framework/Inventory/IInventory.h"
#include "framework/Inventory/Items/Item.h"
#include "framework/SaveSystem/LevelEvents.h"
#include "framework/UISystem/Gameplay/Inspectables/FuelSelectorUI.h"
#include "framework/UISystem/Gameplay/Items/ItemContainerUI.h"
#include "framework/UISystem/MessageDisplayerUI.h"
#include "framework/UISystem/PanelUI.h"
#include "framework/_Core/ICustomActionManager.h"

namespace Trekmont::UISystem {

const std::type_info& CampfireUI::InspectableType() const { return typeid(Campfire); }

void CampfireUI::OnAttachment() {
    m_StartFireBtn->OnClick.Add(this, &CampfireUI::QueueFireStart);
    m_ExtinguishBtn->OnClick.Add(this, &CampfireUI::QueueFireStop);
    m_AddFuelBtn->OnClick.Add(this, &CampfireUI::TryAddFuel);
    m_FuelSelector->onSelected.Add(this, &CampfireUI::ShowButtons);
}

void CampfireUI::Inspect(IInteractable& station) {
    // A cast to a reference throws if the station is of another type, so the caller has to match
    // it with InspectableType first.
    m_Campfire = dynamic_cast<Campfire&>(station);
    m_Panel->Show(true);
    m_ItemContainer->AttachToContainer(m_Campfire->ItemContainer());
    m_Campfire->onFireStarted.Add(this, &CampfireUI::ShowButtons);
    m_Campfire->onFireStopped.Add(this, &CampfireUI::ShowButtons);
    m_Campfire->onDescriptionTextChanged.Add(this, &CampfireUI::OnCampfireDescriptionUpdate);
    LevelEvents::onGameSaveStart.Add(this, &CampfireUI::StopHands);
    // Has to follow the setting of m_Campfire: attaching selects a fuel and raises onSelected,
    // which runs ShowButtons, and that reads the campfire.
    m_FuelSelector->AttachToInventory(*PlayerInventory());
    ShowButtons();
    OnCampfireDescriptionUpdate();
}

void CampfireUI::EndInspection() {
    // Comes first, while m_Campfire is still set, because cancelling leads to CancelFireQueue and
    // from there to ShowButtons.
    StopHands();
    LevelEvents::onGameSaveStart.Remove(this, &CampfireUI::StopHands);
    m_ItemContainer->DetachFromContainer();
    // From here on, a change in the inventory no longer reaches ShowButtons, which needs a
    // campfire.
    m_FuelSelector->DetachFromInventory();
    m_Panel->Show(false);
    if (m_Campfire) {
        m_Campfire->onFireStarted.Remove(this, &CampfireUI::ShowButtons);
        m_Campfire->onFireStopped.Remove(this, &CampfireUI::ShowButtons);
        m_Campfire->onDescriptionTextChanged.Remove(this, &CampfireUI::OnCampfireDescriptionUpdate);
    }
    m_Campfire = nullptr;
}

void CampfireUI::ShowButtons() {
    const bool burns = m_Campfire->FireActive();
    m_Burning->SetActive(burns);
    m_Cold->SetActive(!burns);
    m_Progress->Owner().Parent()->SetActive(m_FireToggleInProgress);
    const bool hasFuel = m_FuelSelector->SelectedFuel();
    // Lighting and feeding share this condition; which of their two buttons is seen depends on
    // whether the fire burns.
    const bool canFeed = !m_FireToggleInProgress && hasFuel;
    m_NoFuelText->Owner().SetActive(!m_FireToggleInProgress && !hasFuel);
    m_StartFireBtn->Owner().SetActive(!burns);
    m_AddFuelBtn->Owner().SetActive(burns);
    m_StartFireBtn->SetInteractable(canFeed);
    m_AddFuelBtn->SetInteractable(canFeed);
    m_ExtinguishBtn->SetInteractable(burns && !m_FireToggleInProgress);
}

void CampfireUI::OnInterfaceUpdate() {
    m_Progress->fillAmount = m_FireToggleInProgress ? Module<ICustomActionManager>().Progress() : 0;
}

/// The fire updates its description in every frame while it burns.
void CampfireUI::OnCampfireDescriptionUpdate() {
    const bool burns = m_Campfire->FireActive();
    m_DurationText->SetText(burns ? m_Campfire->TimeLeft() : "–");
    m_HeatText->SetText(burns ? m_Campfire->Heat() : "–");
}

void CampfireUI::QueueFireStart() {
    const auto* fuel = m_FuelSelector->SelectedFuel();
    if (!m_Campfire || m_Campfire->FireActive() || m_FireToggleInProgress || !fuel) return;
    // Taken now rather than when the action ends, so that it can't be spent on something else
    // meanwhile. Only the id is handed over, and nothing starts if no slot has such an item.
    m_LastFuel = TakeFuel(fuel->Id);
    if (!m_LastFuel) return;
    m_FireStartAudio.Play2D();
    Queue("Fire Starting", "Starting Fire...", m_StartFireDuration, true);
}

std::shared_ptr<InventorySystem::Item> CampfireUI::TakeFuel(int itemId) const {
    for (const auto& bag : PlayerInventory()->Containers()) {
        // The selector counts fuel with the same flag, so what it offers is what can be found
        // here.
        if (bag->Flag() != InventorySystem::ItemContainerFlags::Storage) continue;
        for (const auto& slot : bag->Slots()) {
            const auto item = slot->Item();
            if (!item || item->Id() != itemId) continue;
            slot->RemoveFromStack(1);
            return std::make_shared<InventorySystem::Item>(item->Info(), 1, item->Properties());
        }
    }
    return nullptr;
}

void CampfireUI::QueueFireStop() {
    if (!m_Campfire || !m_Campfire->FireActive() || m_FireToggleInProgress) return;
    Queue("Fire Extinguish", "Extinguishing Fire...", m_StopFireDuration, false);
}

void CampfireUI::Queue(const char* name, const char* description, float duration, bool enableFire) {
    // Set before the action starts: a callback that came at once would clear it, and setting it
    // afterwards would leave the screen blocked.
    m_FireToggleInProgress = true;
    Module<ICustomActionManager>().StartAction({name, description, duration, true, true,
                                                [this, enableFire] { ToggleFire(enableFire); },
                                                [this] { CancelFireQueue(); }});
    ShowButtons();
}

void CampfireUI::ToggleFire(bool enableFire) {
    m_FireToggleInProgress = false;
    FuelSelectorUI::FuelItem fuel;
    if (!enableFire) m_Campfire->StopFire();
    else if (m_LastFuel && m_FuelSelector->TryGetFuelItem(m_LastFuel->Id(), fuel))
        m_Campfire->StartFire(static_cast<float>(fuel.Duration));
    // The fuel is used up now, so a later cancel has nothing to give back.
    m_LastFuel = nullptr;
    ShowButtons();
}

void CampfireUI::StopHands() {
    if (m_FireToggleInProgress) Module<ICustomActionManager>().TryCancelAction();
}

void CampfireUI::CancelFireQueue() {
    m_FireToggleInProgress = false;
    ShowButtons();
    // Emptying the field first means that the fuel can be returned only once. Whether there was
    // any also tells the two actions apart, since only lighting sets it, and so picks the message.
    const auto fuel = std::exchange(m_LastFuel, nullptr);
    if (fuel) GiveOrDrop(*Player(), fuel);
    MessageDisplayerUI::PushMessageByStringMessage({"General1", fuel ? "Not lit" : "Not put out"}, false);
}

void CampfireUI::TryAddFuel() {
    const auto* selected = m_FuelSelector->SelectedFuel();
    if (!m_Campfire || !m_Campfire->FireActive() || m_FireToggleInProgress || !selected) return;
    // A copy, because the pointer leads into the selector's list, whose counts are rewritten when
    // the inventory changes.
    const auto fuel = *selected;
    const auto duration = static_cast<float>(fuel.Duration);
    const float room = m_Campfire->m_MaxTemperatureAchieveTime - m_Campfire->FireDurationRealtime();
    // With a maximum of 600, 500 on the fire and a modifier of 1, the room is 100. Fuel worth 300
    // is refused, as 100 is less than 150; with 400 on the fire the room is 200 and it is
    // accepted.
    const bool wouldBeLost = room < m_Campfire->m_FuelDurationMod * duration / 2;  // most of it
    if (wouldBeLost) return MessageDisplayerUI::PushMessageByStringMessage({"General1", "Not needed"}, true);
    // The fire gets the fuel only if the inventory could really give one up.
    if (PlayerInventory()->TakeMaterials({{fuel.Id, 1}})) m_Campfire->AddFuel(duration);
}

}  // namespace Trekmont::UISystem
