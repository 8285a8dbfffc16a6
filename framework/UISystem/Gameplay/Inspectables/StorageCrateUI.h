/*
 * Ties a panel, a name label and an item view to the storage station under inspection, which
 * Inspect stores for EndInspection.
 */
#pragma once

#include "framework/UISystem/Gameplay/Inspectables/IObjectInspector.h"
#include "framework/UISystem/PlayerUIBehaviour.h"

namespace Engine {
class Label;
}
namespace Trekmont {
class StorageStation;
}

namespace Trekmont::UISystem {

class ItemContainerUI;
class PanelUI;

class StorageCrateUI : public PlayerUIBehaviour, public IObjectInspector {
public:
    Engine::Ref<PanelUI> m_Panel;
    Engine::Ref<ItemContainerUI> m_ItemContainer;
    Engine::Ref<Engine::Label> m_StationNameText;

    const std::type_info& InspectableType() const override;
    void Inspect(IInteractable& station) override;
    void EndInspection() override;

private:
    // Stays set after EndInspection, so it doesn't tell whether the station is open.
    Engine::Ref<StorageStation> m_Storage;
};

}  // namespace Trekmont::UISystem
