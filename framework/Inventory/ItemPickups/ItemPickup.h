#pragma once

#include <memory>

#include "framework/Audio/SoundPlayer.h"
#include "framework/Interaction/Interactable.h"
#include "framework/Inventory/Containers/ItemContainerFlags.h"
#include "framework/SaveSystem/ISaveableComponent.h"

namespace Trekmont {

namespace InventorySystem {
class Item;
}

/// An item, or a stack of them, that lies in the world until somebody takes it.
class ItemPickup : public Interactable, public ISaveableComponent {
public:
    int m_Item = 0;  // for one that the scene places: what it is, by its id
    int m_ItemCount = 1;
    InventorySystem::ItemContainerFlags m_PrimaryFlags = InventorySystem::ItemContainerFlags::Storage;  // tried first
    SoundPlayer m_PickUpSound;
    /// All of it was taken.
    Engine::Event<> onPickedUp;
    /// How many are left; also raised once a game is loaded.
    Engine::Event<int> onCountChanged;

    const std::shared_ptr<InventorySystem::Item>& Item() const { return m_ItemInstance; }
    virtual void LinkWithItem(std::shared_ptr<InventorySystem::Item> item);

    void OnStart() override;
    void OnInteract(ICharacter& character) override;
    Engine::ValueList SaveMembers() override;
    void LoadMembers(const Engine::ValueList& members) override;

protected:
    virtual void PickUpSingleItem(ICharacter& character);
    /// What doesn't fit stays.
    virtual void PickUpItemStack(ICharacter& character);

private:
    void PickUp(ICharacter& character);
    /// Returns how many found room, and tells the player when none did.
    int GiveTo(ICharacter& character) const;
    void Tell(const Engine::Wording& message);
    void Vanish();

    std::shared_ptr<InventorySystem::Item> m_ItemInstance;
    float m_NextTimeCanInteract = 0;
};

}  // namespace Trekmont
