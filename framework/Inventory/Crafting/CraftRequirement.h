/*
 * Pairs an item id with an amount, as a record; a list of such pairs says what crafting takes.
 */
#pragma once

#include <vector>

#include "engine/storage/Record.h"

namespace Trekmont::InventorySystem {

class CraftRequirement : public Engine::Record {
public:
    int Item = 0;  // its id
    int Amount = 1;

    CraftRequirement() = default;
    CraftRequirement(int item, int amount) : Item(item), Amount(amount) {}

    void Visit(Engine::Fields& fields) override;
};
using CraftRequirementList = std::vector<CraftRequirement>;

}  // namespace Trekmont::InventorySystem
