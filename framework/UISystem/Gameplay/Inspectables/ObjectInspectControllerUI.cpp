/*
 * Leads an interaction to the child screen made for that type of object. The screens are gathered
 * by type on attachment; an interaction finds one, opens the inventory beside it and only then
 * lets it inspect the object. When the inventory closes, the active screen is ended with it.
 */
#include "framework/UISystem/Gameplay/Inspectables/ObjectInspectControllerUI.h"

#include "engine/scene/SceneObject.h"
#include "framework/Interaction/IInteractable.h"
#include "framework/Interaction/IInteractionHandler.h"
#include "framework/Inventory/IExternalContainer.h"
#include "framework/Inventory/IInventoryInspectManager.h"
#include "framework/UISystem/Gameplay/Inspectables/IObjectInspector.h"

namespace Trekmont::UISystem {

void ObjectInspectControllerUI::OnAttachment() {
    Module<IInteractionHandler>().onInteract.Add(this, &ObjectInspectControllerUI::OnInteract);
    m_InventoryInspector = GetModule<IInventoryInspectManager>();
    m_InventoryInspector->onInspectEnded.Add(this, &ObjectInspectControllerUI::OnInventoryInspectionEnded);
    for (auto* screen : Owner().GetAllInChildren<IObjectInspector>(Engine::Inactive::Include)) {
        // If two screens report the same type, the first one found is kept.
        m_ObjectInspectors.try_emplace(screen->InspectableType(), screen);
    }
}

void ObjectInspectControllerUI::OnInteract(IInteractable* interactable) {
    if (!interactable) return;
    // Matches the exact type of the object: one of a derived class doesn't find the screen of its
    // base.
    const auto screen = m_ObjectInspectors.find(typeid(*interactable));
    if (screen == m_ObjectInspectors.end()) return;
    auto* container = dynamic_cast<IExternalContainer*>(interactable);
    if (!m_InventoryInspector->TryInspect(InventoryInspectState::External, container)) return;
    m_ActiveInspector = screen->second;
    m_ActiveInspector->Inspect(*interactable);
}

void ObjectInspectControllerUI::OnInventoryInspectionEnded() {
    if (m_ActiveInspector) m_ActiveInspector->EndInspection();
    m_ActiveInspector = nullptr;
}

}  // namespace Trekmont::UISystem
