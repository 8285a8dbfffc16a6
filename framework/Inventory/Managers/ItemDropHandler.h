#pragma once

#include <memory>
#include <vector>

#include "framework/Inventory/IItemDropHandler.h"
#include "framework/SaveSystem/ISaveableComponent.h"
#include "framework/_Core/ObjectDropHandler.h"
#include "framework/_Core/ObjectDropSettings.h"

namespace Trekmont::InventorySystem {

/// Items that have left the bags but aren't in the world yet are still the character's: they are saved here.
class ItemDropHandler : public ObjectDropHandler, public IItemDropHandler, public ISaveableComponent {
public:
    ObjectDropSettings m_ItemDropSettings;
    /// For several at once, and for items without a pickup of their own.
    Engine::Ref<const Engine::Template> m_SackTemplate;

    void DropItem(const std::shared_ptr<Item>& itemToDrop, float dropDelay) override;
    void DropItem(ItemSlot& itemSlot, float dropDelay) override;

    void OnFrame() override;
    Engine::ValueList SaveMembers() override;
    void LoadMembers(const Engine::ValueList& members) override;

private:
    struct Leaving {
        std::shared_ptr<Item> item;
        float time;
    };

    const Engine::Template* TemplateFor(const Item& item) const;
    void Drop(const std::shared_ptr<Item>& item) const;

    std::vector<Leaving> leaving;
};

}  // namespace Trekmont::InventorySystem
