/*
 * Declares the screen that shows a worn item, the cost of its repair and the progress of the work.
 * It is bound to one station from Inspect to EndInspection.
 */
#pragma once

#include <vector>

#include "engine/text/Wording.h"
#include "framework/UISystem/Gameplay/Inspectables/IObjectInspector.h"
#include "framework/UISystem/PlayerUIBehaviour.h"

namespace Engine {
class Box;
class Button;
class Label;
}  // namespace Engine
namespace Trekmont {
class RepairStation;
}

namespace Trekmont::UISystem {

class ItemContainerUI;
class PanelUI;
class RequirementUI;

class RepairStationUI : public PlayerUIBehaviour, public IObjectInspector {
public:
    Engine::Ref<PanelUI> m_Panel;
    Engine::Ref<ItemContainerUI> m_ContainerUI;
    Engine::Ref<Engine::Button> m_RepairButton;
    // Its parent is what gets shown and hidden, so it needs one.
    Engine::Ref<Engine::Box> m_Progress;
    Engine::Ref<Engine::Label> m_StationNameText;
    Engine::Ref<Engine::Label> m_PlaceItemMsg;
    // For an item that doesn't look worn; the next one is for an empty station.
    Engine::Wording m_CanNotRepairItemText;
    Engine::Wording m_PlaceItemText;
    Engine::Ref<Engine::SceneObject> m_RequiredItemsRoot;
    std::vector<Engine::Ref<RequirementUI>> m_RequiredItemUIs;

    const std::type_info& InspectableType() const override;
    void Inspect(IInteractable& station) override;
    void EndInspection() override;
    void OnAttachment() override;
    void OnInterfaceUpdate() override;

private:
    void UpdateUI();
    void ShowBusy(bool busy);
    void OnRepairBtnClicked();
    void OnRepairDone();

    // None while the screen is closed.
    Engine::Ref<RepairStation> m_RepairStation;
    // True only during a timed repair; one done at once never sets it.
    bool isRepairing = false;
};

}  // namespace Trekmont::UISystem
