/*
 * Declares a component that gives a character one random item out of the categories set on it.
 */
#pragma once

#include <vector>

#include "engine/scene/Component.h"
#include "framework/Inventory/ItemReferences.h"

namespace Trekmont {

class ICharacter;

/// Hands out surprises.
class AddItemToInventory : public Engine::Component {
public:
    std::vector<ItemCategoryReference> m_Categories;

    void AddItemToCharacter(ICharacter& character);
};

}  // namespace Trekmont
