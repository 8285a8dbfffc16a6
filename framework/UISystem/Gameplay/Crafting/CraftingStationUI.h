#pragma once

#include "framework/UISystem/Gameplay/Inspectables/IObjectInspector.h"
#include "framework/UISystem/PlayerUIBehaviour.h"

namespace Trekmont::UISystem {

class CraftingUI;

/// At a workbench the player can make more.
class CraftingStationUI : public PlayerUIBehaviour, public IObjectInspector {
public:
    Engine::Ref<CraftingUI> m_CraftingUI;

    const std::type_info& InspectableType() const override;
    void Inspect(IInteractable& station) override;
    void EndInspection() override;
};

}  // namespace Trekmont::UISystem
