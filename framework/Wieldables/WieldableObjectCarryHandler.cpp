#include "framework/Wieldables/WieldableObjectCarryHandler.h"

#include "engine/scene/SceneObject.h"
#include "engine/scene/Template.h"
#include "framework/Building/CarriableDefinition.h"
#include "framework/Wieldables/IObjectCarryController.h"
#include "framework/Wieldables/IVisualCarriablesHandler.h"
#include "framework/Wieldables/IWieldableSelectionHandler.h"
#include "framework/Wieldables/IWieldablesController.h"
#include "framework/Wieldables/Wieldable.h"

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
    auto* handler = definition ? HandlerOf(*definition) : nullptr;
    if (!handler) return;
    m_CurrentVisualHandler = handler;
    Equip();
}

IVisualCarriablesHandler* WieldableObjectCarryHandler::HandlerOf(
    const BuildingSystem::CarriableDefinition& definition) {
    if (const auto known = m_Carriables.find(&definition); known != m_Carriables.end()) return known->second.Get();
    auto* made = definition.m_Wieldable ? m_WieldablesController->SpawnWieldable(*definition.m_Wieldable) : nullptr;
    if (!made) return nullptr;
    auto* handler = made->Owner().GetInChildren<IVisualCarriablesHandler>(Engine::Inactive::Include);
    if (handler) handler->SetAttachedWieldable(*made);
    m_Carriables[&definition] = handler;
    return handler;
}

void WieldableObjectCarryHandler::Equip() {
    isLate = !m_WieldablesController->TryEquipWieldable(m_CurrentVisualHandler->AttachedWieldable(), 1.3f);
}

void WieldableObjectCarryHandler::OnFrame() {
    if (isLate && !m_WieldablesController->IsEquipping()) Equip();
}

void WieldableObjectCarryHandler::OnCarryEnd() {
    m_CurrentVisualHandler = nullptr;
    isLate = false;
    m_SelectionHandler->Refresh();
}

void WieldableObjectCarryHandler::OnWieldableChanged(Wieldable* wieldable) {
    if (!m_CurrentVisualHandler || isLate || m_CurrentVisualHandler->AttachedWieldable() == wieldable) return;
    m_ObjectCarry->DropCarriedObjects(m_ObjectCarry->CarriedObjectsCount());
}

}  // namespace Trekmont::WieldableSystem
