#pragma once

#include <vector>

#include "engine/scene/Component.h"
#include "framework/Inventory/ItemReferences.h"

namespace Engine {
class Collider;
}

namespace Trekmont {
class ICharacter;
}

namespace Trekmont::Demo {

/// Gives characters a random item.
class AddItemToInventory : public Engine::Component {
public:
    std::vector<ItemCategoryReference> m_Categories;

    void AddItemToCharacter(ICharacter& character);
    /// For triggers: gives it to the character that the collider belongs to.
    void AddItemToCollider(const Engine::Collider& collider);
};

}  // namespace Trekmont::Demo
