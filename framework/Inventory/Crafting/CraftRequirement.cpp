/*
 * Registers the crafting requirement as a record type and names its two fields for whatever visits
 * the record.
 */
#include "framework/Inventory/Crafting/CraftRequirement.h"

namespace Trekmont::InventorySystem {
namespace {
const bool registered =
    (Engine::RecordType::Register<CraftRequirement>("Trekmont.InventorySystem.CraftRequirement"), true);
}  // namespace

void CraftRequirement::Visit(Engine::Fields& fields) { fields("Item", Item)("Amount", Amount); }

}  // namespace Trekmont::InventorySystem
