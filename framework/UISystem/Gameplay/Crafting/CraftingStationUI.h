#pragma once

#include "framework/UISystem/Gameplay/Inspectables/IObjectInspector.h"
#include "framework/UISystem/PlayerUIBehaviour.h"

namespace Trekmont::UISystem {

class CraftingUI;
class PanelUI;

/// At a workbench the player can make more.
class CraftingStationUI : public PlayerUIBehaviour, public IObjectInspector {
public:
    Engine::Ref<CraftingUI> m_CraftingUI;
    Engine::Ref<PanelUI> m_Beside;  // where other stations have a panel of their own; may be none

    const std::type_info& InspectableType() const override;
    void Inspect(IInteractable& station) override;
    void EndInspection() override;
};

}  // namespace Trekmont::UISystem
