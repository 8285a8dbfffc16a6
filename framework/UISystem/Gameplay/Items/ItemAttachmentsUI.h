#pragma once

#include <memory>
#include <string>
#include <vector>

#include "framework/UISystem/PlayerUIBehaviour.h"

namespace Trekmont::InventorySystem {
class Item;
class ItemContainer;
class ItemProperty;
}  // namespace Trekmont::InventorySystem

namespace Trekmont::UISystem {

class ItemSlotUI;

/// The slots for what is attached to the chosen item, such as a rifle's scope. Whatever lies in them is only noted in
/// the item's properties.
class ItemAttachmentsUI : public PlayerUIBehaviour {
public:
    struct PropertySlot {
        int Property = 0;
        std::string Tag;  // of what fits there
        Engine::Ref<ItemSlotUI> SlotUI;
        std::shared_ptr<InventorySystem::ItemContainer> Place = {};
    };
    std::vector<PropertySlot> m_AttachmentSlots;

    void UpdatePropertySlots(ItemSlotUI* slot);
    /// Attaches one of `part` where it fits and nothing is attached yet. False when there is no such place.
    bool Attach(const InventorySystem::Item& holder, InventorySystem::Item& part) const;

    void OnAttachment() override;

private:
    InventorySystem::ItemProperty* PropertyOf(const PropertySlot& slot) const;
    void Show(const PropertySlot& slot) const;
    void OnSlotChanged(const PropertySlot& slot) const;

    std::shared_ptr<InventorySystem::Item> m_InspectedItem;
};

}  // namespace Trekmont::UISystem
