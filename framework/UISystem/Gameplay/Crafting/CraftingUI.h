#pragma once

#include <map>
#include <vector>

#include "framework/UISystem/PlayerUIBehaviour.h"

namespace Engine {
class Button;
class Template;
}  // namespace Engine

namespace Trekmont {
class ICraftingManager;
}
namespace Trekmont::InventorySystem {
struct ItemInfo;
}

namespace Trekmont::UISystem {

class CraftingSlotUI;
class PanelUI;
class SelectableGroupUI;
class SelectableUI;

/// What can be made, level by level. Bare hands make the first level; stations offer more. Leaving the panel cancels
/// what is being made.
class CraftingUI : public PlayerUIBehaviour {
public:
    Engine::Ref<PanelUI> m_CraftingPanel;
    Engine::Ref<SelectableGroupUI> m_CraftingLevelsGroup;  // its tabs, one for each level; none for bare hands alone
    Engine::Ref<const Engine::Template> m_Template;
    Engine::Ref<Engine::SceneObject> m_TemplateSpawnRect;
    int m_MaxTemplateInstanceCount = 10;
    Engine::Ref<Engine::Button> m_CancelBtn;

    /// Shows their tabs, and opens the highest.
    void SetAvailableCraftingLevels(const std::vector<int>& levels);
    void ResetCraftingLevel() { SetAvailableCraftingLevels({0}); }
    void ShowPanel(bool show) const;

    void OnAttachment() override;
    void OnInterfaceUpdate() override;

private:
    void AddSlots();
    void FindLevels();
    void OnPanelToggled(bool shown);
    void UpdateCraftingLevel(int level);
    void UpdateRequirements();
    void Make(const InventorySystem::ItemInfo& item);
    void ShowBusy(const InventorySystem::ItemInfo* made);

    Engine::Ref<ICraftingManager> m_CraftingManager;
    std::map<int, std::vector<const InventorySystem::ItemInfo*>> m_CraftableItemsDictionary;  // by their level
    std::vector<Engine::Ref<SelectableUI>> m_CraftingLevels;                                  // the tabs
    std::vector<Engine::Ref<CraftingSlotUI>> m_CachedSlots;
    Engine::Ref<CraftingSlotUI> busySlot;
    int m_CurrentCraftingLevel = -1;
};

}  // namespace Trekmont::UISystem
