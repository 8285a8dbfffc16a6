#pragma once

#include <vector>

#include "framework/Inventory/IInventoryInspectManager.h"
#include "framework/UISystem/PlayerUIBehaviour.h"

namespace Trekmont::UISystem {

class PanelUI;

/// Opens the right panels when the player looks into his things, and closes all of them afterwards.
class InventoryPanelsManagerUI : public PlayerUIBehaviour {
public:
    struct PanelActivator {
        InventoryInspectState ActivationStates;
        Engine::Ref<PanelUI> Panel;
    };
    std::vector<PanelActivator> m_PanelsToShowOnInspection;

    void OnAttachment() override;

private:
    void OnInventoryInspectStart(InventoryInspectState state);
    void OnInventoryInspectEnd();
};

}  // namespace Trekmont::UISystem
