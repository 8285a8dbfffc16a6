#include "framework/UISystem/Gameplay/Inspectables/CampfireUI.h"

#include "engine/scene/SceneObject.h"
#include "engine/ui/Ui.h"
#include "framework/Building/Placeables/Campfire.h"
#include "framework/Inventory/Crafting/CraftRequirement.h"
#include "framework/Inventory/GiveOrDrop.h"
#include "framework/Inventory/IInventory.h"
#include "framework/UISystem/Gameplay/Inspectables/FuelSelectorUI.h"
#include "framework/UISystem/Gameplay/Items/ItemContainerUI.h"
#include "framework/UISystem/PanelUI.h"
#include "framework/_Core/ICustomActionManager.h"

namespace Trekmont::UISystem {

const std::type_info& CampfireUI::InspectableType() const { return typeid(Campfire); }

void CampfireUI::OnAttachment() {
    m_StartFireBtn->OnClick.Add(this, &CampfireUI::QueueFireStart);
    m_ExtinguishBtn->OnClick.Add(this, &CampfireUI::QueueFireStop);
    m_AddFuelBtn->OnClick.Add(this, &CampfireUI::TryAddFuel);
}

void CampfireUI::Inspect(IInteractable& station) {
    m_Campfire = dynamic_cast<Campfire&>(station);
    m_Panel->Show(true);
    m_ItemContainer->AttachToContainer(m_Campfire->ItemContainer());
    m_Campfire->onFireStarted.Add(this, &CampfireUI::ShowButtons);
    m_Campfire->onFireStopped.Add(this, &CampfireUI::ShowButtons);
    ShowButtons();
}

void CampfireUI::EndInspection() {
    if (m_FireToggleInProgress) GetModule<ICustomActionManager>()->TryCancelAction();
    m_ItemContainer->DetachFromContainer();
    m_Panel->Show(false);
    if (m_Campfire) {
        m_Campfire->onFireStarted.Remove(this, &CampfireUI::ShowButtons);
        m_Campfire->onFireStopped.Remove(this, &CampfireUI::ShowButtons);
    }
    m_Campfire = nullptr;
}

void CampfireUI::ShowButtons() {
    const bool burns = m_Campfire->FireActive();
    m_StartFireBtn->Owner().SetActive(!burns);
    m_AddFuelBtn->Owner().SetActive(burns);
    m_ExtinguishBtn->SetInteractable(burns);
}

void CampfireUI::OnInterfaceUpdate() {
    if (!m_Campfire) return;
    const bool burns = m_Campfire->FireActive();
    m_DurationText->SetText(burns ? m_Campfire->FireDuration().GetTimeToString(true, true, false) : "–");
    const float degrees = m_Campfire->TemperatureStrength() * static_cast<float>(m_Campfire->m_MaxProximityTemperature);
    m_HeatText->SetText(burns ? "+" + std::to_string(Engine::RoundToInt(degrees)) + " °C" : "–");
}

void CampfireUI::QueueFireStart() {
    const auto* selected = m_FuelSelector->SelectedFuel();
    if (!m_Campfire || m_Campfire->FireActive() || m_FireToggleInProgress || !selected) return;
    const auto fuel = *selected;  // what is taken is what burns, whatever is chosen meanwhile
    if (!PlayerInventory()->TakeMaterials({{fuel.Id, 1}})) return;
    m_FireToggleInProgress = true;
    m_FireStartAudio.Play2D();
    GetModule<ICustomActionManager>()->StartAction({"Fire Starting", "Starting Fire...", m_StartFireDuration, true,
                                                    true, [this, fuel] { ToggleFire(true, fuel.Duration); },
                                                    [this, fuel] {
                                                        m_FireToggleInProgress = false;
                                                        GiveOrDrop(*Player(), fuel.Id, 1);
                                                    }});
}

void CampfireUI::QueueFireStop() {
    if (!m_Campfire || !m_Campfire->FireActive() || m_FireToggleInProgress) return;
    m_FireToggleInProgress = true;
    GetModule<ICustomActionManager>()->StartAction({"Fire Extinguish", "Extinguishing Fire...", m_StopFireDuration,
                                                    true, true, [this] { ToggleFire(false); },
                                                    [this] { m_FireToggleInProgress = false; }});
}

void CampfireUI::ToggleFire(bool enableFire, int fuel) {
    m_FireToggleInProgress = false;
    if (enableFire) m_Campfire->StartFire(static_cast<float>(fuel));
    else m_Campfire->StopFire();
}

void CampfireUI::TryAddFuel() {
    const auto* selected = m_FuelSelector->SelectedFuel();
    if (!m_Campfire || !m_Campfire->FireActive() || !selected) return;
    const auto fuel = *selected;
    if (PlayerInventory()->TakeMaterials({{fuel.Id, 1}})) m_Campfire->AddFuel(static_cast<float>(fuel.Duration));
}

}  // namespace Trekmont::UISystem
