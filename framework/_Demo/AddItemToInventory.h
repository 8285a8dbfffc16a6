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

/// Hands out surprises.
class AddItemToInventory : public Engine::Component {
public:
    std::vector<ItemCategoryReference> m_Categories;

    void AddItemToCharacter(ICharacter& character);
    /// For triggers: whoever it belongs to.
    void AddItemToCollider(const Engine::Collider& collider);
};

}  // namespace Trekmont::Demo
