/*
 * Declares the link between the belt's slots and the wieldables that stand for their items. The
 * selection is one index plus a flag for hands emptied on purpose, and those two are what a saved
 * game keeps. The wieldables are made once from the configured list and looked up by item id from
 * then on.
 */
#pragma once

#include <algorithm>
#include <memory>
#include <string>
#include <unordered_map>
#include <vector>

#include "framework/Inventory/ItemReferences.h"
#include "framework/SaveSystem/ISaveableComponent.h"
#include "framework/Wieldables/IWieldableSelectionHandler.h"
#include "framework/_Core/CharacterBehaviour.h"

namespace Engine {
class Template;
}

namespace Trekmont {

class IInventory;
class IWieldablesController;
namespace InventorySystem {
class Item;
class ItemContainer;
class ItemSlot;
enum class ItemSlotChangeType : int;
}  // namespace InventorySystem

namespace WieldableSystem {

class IWieldable;

/// Holds what lies in the selected slot of the belt, and follows every change of that slot.
class WieldableInventorySelectionHandler : public CharacterBehaviour,
                                           public IWieldableSelectionHandler,
                                           public ISaveableComponent {
public:
    // Pairs an item id with the template of its wieldable. Entries without a template are skipped,
    // and so is a second entry with the same id.
    struct WieldableItemReference {
        ItemReference m_ItemReference;
        Engine::Ref<const Engine::Template> Wieldable;
    };
    std::string m_HolsterContainer = "Holster";
    int m_StartingSlot = 1;  // counted from 1
    std::vector<WieldableItemReference> m_InventoryBasedWieldables;

    // Before the first selection the field is -1, which callers see as 0.
    int SelectedIndex() const override { return std::max(m_SelectedIndex, 0); }
    int PreviousIndex() const override { return m_PrevIndex; }
    void Refresh() override;
    void SelectAtIndex(int index, float holsterPrevWieldableSpeed) override;
    void EmptyHands(float holsterSpeed) override;
    bool HasEmptyHands() const override;

    // LoadMembers() reads these by position, so a new value belongs at the end.
    Engine::ValueList SaveMembers() override { return {m_SelectedIndex, isEmptied}; }
    void LoadMembers(const Engine::ValueList& members) override;

    void OnFrame() override;

protected:
    void OnInitialized() override;

private:
    using ItemContainer = InventorySystem::ItemContainer;

    Engine::Sequence SelectFirst();
    void MakeWieldables();
    /// None before the first selection, and for a character without a belt.
    std::shared_ptr<ItemContainer> Holster() const;
    void OnInventoryChanged(InventorySystem::ItemSlot& slot, InventorySystem::ItemSlotChangeType change);
    void Equip(InventorySystem::Item* item, float holsterSpeed);

    Engine::Ref<IWieldablesController> m_WieldableController;
    Engine::Ref<IInventory> m_Inventory;
    // One wieldable serves all items with the same id; AttachItem() tells it which one it stands
    // for.
    std::unordered_map<ItemReference, Engine::Ref<IWieldable>> m_Wieldables;
    int m_SelectedIndex = -1;
    int m_PrevIndex = -1;
    // The index last sent to onSelectedChanged. Going from slot 0 to 2 makes this 2 and
    // m_PrevIndex 0.
    int m_AnnouncedIndex = -1;
    bool ready = false;
    // Set by EmptyHands() and cleared by the next selection, while m_SelectedIndex keeps the slot.
    bool isEmptied = false;
    bool isLate = false;  // the hands were busy when it was selected
};

}  // namespace WieldableSystem
}  // namespace Trekmont
