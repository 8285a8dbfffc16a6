/*
 * Remembers which inspection is open, on which outside container, and when the next toggle is
 * allowed.
 */
#pragma once

#include "framework/Inventory/IExternalContainer.h"
#include "framework/Inventory/IInventoryInspectManager.h"
#include "framework/_Core/CharacterBehaviour.h"

namespace Trekmont {

class InventoryInspectManager : public CharacterBehaviour, public IInventoryInspectManager {
public:
    float m_ToggleThreshold = 0.35f;  // seconds between opening and closing, so that a held key doesn't make it flicker

    InventoryInspectState InspectState() const override { return inspectState; }
    IExternalContainer* ExternalContainer() const override { return externalContainer.Get(); }
    // Undoes the sum made at the last toggle, so closing moves it too. Before the first toggle it
    // is minus the threshold, -0.35 by default.
    float LastInspectionTime() const override { return m_NextAllowedToggleTime - m_ToggleThreshold; }

    bool TryInspect(InventoryInspectState state, IExternalContainer* container) override;
    bool TryStopInspecting(bool forceStop) override;

private:
    InventoryInspectState inspectState = InventoryInspectState::None;
    Engine::Ref<IExternalContainer> externalContainer;
    // 0 lets the first toggle through.
    float m_NextAllowedToggleTime = 0;
};

}  // namespace Trekmont
