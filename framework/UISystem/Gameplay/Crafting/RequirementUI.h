#pragma once

#include <string>

#include "engine/core/Colour.h"
#include "engine/scene/Component.h"
#include "engine/text/Wording.h"

namespace Engine {
class Image;
class Label;
}  // namespace Engine
namespace Trekmont {
class IInventory;
}
namespace Trekmont::InventorySystem {
class CraftRequirement;
}

namespace Trekmont::UISystem {

/// A material and how much of it is needed; red while the player has less.
class RequirementUI : public Engine::Component {
public:
    Engine::Ref<Engine::Image> m_Icon;
    Engine::Ref<Engine::Label> m_Amount;
    bool m_WithName = false;
    bool m_OnDark = true;

    void Display(const std::string& icon, const Engine::Wording& amount);
    void Display(const InventorySystem::CraftRequirement& requirement, IInventory& inventory);
};

}  // namespace Trekmont::UISystem
