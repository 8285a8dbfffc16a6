#pragma once

#include "framework/Audio/SoundPlayer.h"
#include "framework/Interaction/Interactable.h"
#include "framework/Inventory/Crafting/CraftRequirement.h"
#include "framework/Inventory/IExternalContainer.h"
#include "framework/SaveSystem/ISaveableComponent.h"

namespace Trekmont {

namespace InventorySystem {
class Item;
class ItemProperty;
}  // namespace InventorySystem

/// A bench with room for one worn thing. Mending it takes a share of what it was made of.
class RepairStation : public Interactable, public IExternalContainer, public ISaveableComponent {
public:
    Engine::Event<> onItemToRepairChanged;

    float m_RepairDuration = 1;
    int m_DurabilityProperty = 0;  // 100 is as new
    SoundPlayer m_RepairAudio;

    const std::shared_ptr<InventorySystem::ItemContainer>& ItemContainer() const override { return m_ItemContainer; }
    const InventorySystem::CraftRequirementList& RepairRequirementsForCurrentItem() const {
        return m_RepairRequirements;
    }
    /// None while the bench is empty.
    InventorySystem::Item* ItemToRepair() const;
    bool CanRepairItem() const;
    /// Whether the wear can be seen on its durability bar.
    bool LooksWorn() const;
    /// Does nothing when the character lacks a material.
    void RepairItem(ICharacter& character);

    void OnWake() override;
    void OnStart() override;
    Engine::ValueList SaveMembers() override;
    void LoadMembers(const Engine::ValueList& members) override;

private:
    InventorySystem::ItemProperty* Durability() const;
    void Listen();
    void NameItem();
    void OnWorkspaceChanged();

    std::shared_ptr<InventorySystem::ItemContainer> m_ItemContainer;
    InventorySystem::CraftRequirementList m_RepairRequirements;
    Engine::Wording ownDescription;  // while the bench is empty
};

}  // namespace Trekmont
