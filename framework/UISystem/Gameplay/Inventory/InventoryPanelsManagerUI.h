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
    /// After the panels opened, and after they closed.
    Engine::Event<> m_OnInventoryOpen, m_OnInventoryClose;
    /// Set while a computer fills the screen: nothing opens in front of it.
    bool disableInventoryUI = false;

    // Places on the page, each of which may be none. The left one unfolds only while something is sold, and the middle
    // one makes room for it.
    Engine::Ref<Engine::SceneObject> leftGroup, middleGroup;
    float m_MiddleGroupShift = 280;

    void SellStationUiOnOpen();
    void SellStationUiOnClose();

    void OnAttachment() override;

private:
    void OnInventoryInspectStart(InventoryInspectState state);
    void OnInventoryInspectEnd();
    void ShiftMiddle(float way) const;

    Engine::Ref<IInventoryInspectManager> m_InventoryInspector;
    std::vector<Engine::Ref<PanelUI>> m_Panels;  // all, whenever they open
    bool isOpen = false;
    bool isSelling = false;
};

}  // namespace Trekmont::UISystem
