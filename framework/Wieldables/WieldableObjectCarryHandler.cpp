/*
 * Shows carried building material in the hands. When carrying starts, the fitting arms are found
 * or made and equipped, and count changes are passed on to them. When it ends, the selection
 * handler brings back the belt's choice. If another wieldable arrives meanwhile, the whole load is
 * dropped. m_CurrentVisualHandler tells which of these states holds.
 */
#include "framework/Wieldables/WieldableObjectCarryHandler.h"

#include "engine/scene/SceneObject.h"
#include "framework/Building/CarriableDefinition.h"
#include "framework/Wieldables/IObjectCarryController.h"
#include "framework/Wieldables/IVisualCarriablesHandler.h"
#include "framework/Wieldables/IWieldable.h"
#include "framework/Wieldables/IWieldableSelectionHandler.h"
#include "framework/Wieldables/IWieldablesController.h"

namespace Trekmont::WieldableSystem {

void WieldableObjectCarryHandler::OnInitialized() {
    m_ObjectCarry = GetModule<IObjectCarryController>();
    m_WieldablesController = GetModule<IWieldablesController>();
    m_SelectionHandler = GetModule<IWieldableSelectionHandler>();
    m_ObjectCarry->onObjectCarryStart.Add(this, &WieldableObjectCarryHandler::OnCarryStart);
    m_ObjectCarry->onObjectCarryEnd.Add(this, &WieldableObjectCarryHandler::OnCarryEnd);
    m_ObjectCarry->onCarriedCountChanged.Add(this, &WieldableObjectCarryHandler::OnCountChanged);
    m_WieldablesController->onWieldableEquipped.Add(this, &WieldableObjectCarryHandler::OnWieldableChanged);
}

void WieldableObjectCarryHandler::OnCountChanged(int count) {
    if (m_CurrentVisualHandler) m_CurrentVisualHandler->UpdateVisuals(count);
}

void WieldableObjectCarryHandler::OnCarryStart() {
    const auto* definition = m_ObjectCarry->CarriedObject();
    auto* arms = definition ? ArmsFullOf(*definition) : nullptr;
    // Material without arms to show it leaves the hands as they are.
    if (!arms) return;
    m_CurrentVisualHandler = arms;
    Equip();
}

IVisualCarriablesHandler* WieldableObjectCarryHandler::ArmsFullOf(
    const BuildingSystem::CarriableDefinition& definition) {
    // The reference points into the map, so assigning to it below stores the result. If nothing
    // usable was made, the entry stays empty and the next pickup tries again.
    auto& known = m_Carriables[&definition];
    if (known || !definition.m_Wieldable) return known.Get();
    auto* arms = m_WieldablesController->SpawnWieldable(*definition.m_Wieldable);
    known = arms ? arms->Object().GetInChildren<IVisualCarriablesHandler>(Engine::Inactive::Include) : nullptr;
    if (known) known->AttachedWieldable = arms;
    return known.Get();
}

void WieldableObjectCarryHandler::Equip() {
    constexpr float Quickly = 1.3f;
    isLate = !m_WieldablesController->TryEquipWieldable(m_CurrentVisualHandler->AttachedWieldable.Get(), Quickly);
}

void WieldableObjectCarryHandler::OnFrame() {
    // isLate is set only while there is a current handler, and Equip() relies on that.
    if (isLate && !m_WieldablesController->IsEquipping()) Equip();
}

void WieldableObjectCarryHandler::OnCarryEnd() {
    if (!m_CurrentVisualHandler) return;  // building in the last one ends it twice
    m_CurrentVisualHandler = nullptr;
    // Otherwise OnFrame() could call Equip() with no handler left.
    isLate = false;
    m_SelectionHandler->Refresh();
}

// While isLate is set, the arms are still waiting for their turn, so a wieldable that arrives then
// is no reason to drop the load. The handler is cleared before the drop so that OnCarryEnd()
// returns early and doesn't call Refresh() over the new wieldable.
void WieldableObjectCarryHandler::OnWieldableChanged(IWieldable* wieldable) {
    if (!m_CurrentVisualHandler || isLate || m_CurrentVisualHandler->AttachedWieldable == wieldable) return;
    m_CurrentVisualHandler = nullptr;  // what came into the hands stays there
    m_ObjectCarry->DropCarriedObjects(m_ObjectCarry->CarriedObjectsCount());
}

}  // namespace Trekmont::WieldableSystem
