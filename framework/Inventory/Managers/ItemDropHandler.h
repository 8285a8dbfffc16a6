#pragma once

#include "framework/Inventory/IItemDropHandler.h"
#include "framework/_Core/ObjectDropHandler.h"
#include "framework/_Core/ObjectDropSettings.h"

namespace Trekmont::InventorySystem {

class ItemDropHandler : public ObjectDropHandler, public IItemDropHandler {
public:
    ObjectDropSettings m_ItemDropSettings;
    /// For several at once, and for what has no look of its own.
    Engine::Ref<const Engine::Template> m_SackTemplate;

    void DropItem(const std::shared_ptr<Item>& itemToDrop, float dropDelay) override;
    void DropItem(ItemSlot& itemSlot, float dropDelay) override;

private:
    const Engine::Template* TemplateFor(const Item& item) const;
    Engine::Sequence DropLater(std::shared_ptr<Item> item, float delay);
    void Drop(const std::shared_ptr<Item>& item) const;
};

}  // namespace Trekmont::InventorySystem
