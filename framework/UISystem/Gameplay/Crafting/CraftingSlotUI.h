#pragma once

#include <vector>

#include "framework/UISystem/Gameplay/Items/SlotUI.h"

namespace Trekmont {
class IInventory;
}
namespace Trekmont::InventorySystem {
struct ItemInfo;
}

namespace Trekmont::UISystem {

class RequirementUI;

/// A recipe. One tap starts it.
class CraftingSlotUI : public SlotUI {
public:
    Engine::Event<const InventorySystem::ItemInfo&> onClick;

    Engine::Ref<Engine::Label> m_ItemName;
    Engine::Ref<Engine::Label> m_ItemDescription;
    Engine::Ref<Engine::Image> m_ItemIcon;
    Engine::Ref<Engine::Image> m_ReadyMark;  // shown while the player has all the materials; may be none
    Engine::Ref<Engine::Box> m_Progress;
    std::vector<Engine::Ref<RequirementUI>> m_Requirements;

    /// None hides it.
    void DisplayItem(const InventorySystem::ItemInfo* item);
    void UpdateRequirementsUI(IInventory& inventory) const;
    const InventorySystem::ItemInfo* ShownItem() const { return m_Item; }

    void OnPointerClick(Engine::PointerEvent& event) override;

private:
    const InventorySystem::ItemInfo* m_Item = nullptr;  // in the database
};

}  // namespace Trekmont::UISystem
