/*
 * Holds one item in a workspace container and restores its durability to 100 in exchange for
 * materials. A change in the container runs OnWorkspaceChanged, which works out the price that
 * RepairItem later takes. The container comes from a loaded game or, failing that, from OnStart.
 * Either way it needs Listen, or its changes would go unnoticed.
 */
#include "framework/Building/Placeables/RepairStation.h"

#include <algorithm>

#include "engine/scene/SceneObject.h"
#include "framework/Inventory/Containers/ItemContainer.h"
#include "framework/Inventory/IInventory.h"
#include "framework/Inventory/ItemInfo.h"
#include "framework/Inventory/Items/Item.h"
#include "framework/Inventory/Items/ItemProperty.h"
#include "framework/_Core/ICharacter.h"

namespace Trekmont {

using InventorySystem::CraftRequirement;
using InventorySystem::ItemContainerFlags;

void RepairStation::OnWake() { ownDescription = DescriptionText(); }

void RepairStation::OnStart() {
    Interactable::OnStart();
    if (m_ItemContainer) return;
    m_ItemContainer =
        std::make_shared<InventorySystem::ItemContainer>("Workspace", 100, 1, ItemContainerFlags::External);
    Listen();
}

void RepairStation::Listen() { m_ItemContainer->onContainerChanged.Add(this, &RepairStation::OnWorkspaceChanged); }

InventorySystem::Item* RepairStation::ItemToRepair() const {
    return m_ItemContainer ? (*m_ItemContainer)[0].Item().get() : nullptr;
}
InventorySystem::ItemProperty* RepairStation::Durability() const {
    const auto* item = ItemToRepair();
    return item ? item->GetProperty(m_DurabilityProperty) : nullptr;
}
bool RepairStation::CanRepairItem() const {
    // False for an empty bench, and for an item without the durability property.
    const auto* durability = Durability();
    return durability && durability->Float() < 100;
}

bool RepairStation::LooksWorn() const {
    constexpr float AsGoodAsNew = 95;
    // At 97 an item can be repaired but doesn't look worn yet; at 95 it does.
    return CanRepairItem() && Durability()->Float() <= AsGoodAsNew;
}

/// The item isn't visible on the bench, so the text names it.
void RepairStation::NameItem() {
    const auto* item = ItemToRepair();
    SetDescriptionText(item ? item->Info().DisplayName() : ownDescription);
}

void RepairStation::OnWorkspaceChanged() {
    NameItem();
    m_RepairRequirements.clear();
    if (const auto* durability = Durability()) {
        const float missing = Engine::Clamp01((100 - durability->Float()) / 100);
        for (const auto& material : ItemToRepair()->Info().m_Crafting.Blueprint()) {
            const int amount = Engine::RoundToInt(missing * static_cast<float>(material.Amount));
            // At durability 40 the missing share is 0.6, so of 4 pieces 2.4 become 2. At 90 it is
            // 0.1, and 0.4 would round to nothing: each material costs at least 1.
            m_RepairRequirements.emplace_back(material.Item, std::max(1, amount));
        }
    }
    onItemToRepairChanged();
}

void RepairStation::RepairItem(ICharacter& character) {
    // The order matters: materials are taken only once it is certain that the item can be
    // repaired.
    if (!CanRepairItem() || !character.Inventory()->TakeMaterials(m_RepairRequirements)) return;
    Durability()->SetFloat(100);
    m_RepairAudio.PlayAtPosition(Owner().Position());
}

Engine::ValueList RepairStation::SaveMembers() {
    Engine::ValueList requirements;
    for (const auto& requirement : m_RepairRequirements) {
        requirements.emplace_back(
            std::static_pointer_cast<Engine::Record>(std::make_shared<CraftRequirement>(requirement)));
    }
    return {std::static_pointer_cast<Engine::Record>(m_ItemContainer), requirements};
}

void RepairStation::LoadMembers(const Engine::ValueList& members) {
    const auto workspace = members.at(0).AsRecord<InventorySystem::ItemContainer>();
    // Keeps the bench as it is; OnStart makes a workspace if there is none yet.
    if (!workspace) return;
    m_ItemContainer = workspace;
    Listen();
    NameItem();
    // The price is put back as it was saved, not worked out again, and onItemToRepairChanged isn't
    // raised here.
    m_RepairRequirements.clear();
    for (const auto& saved : members.at(1).As<Engine::ValueList>()) {
        if (const auto requirement = saved.AsRecord<CraftRequirement>()) m_RepairRequirements.push_back(*requirement);
    }
}

}  // namespace Trekmont
