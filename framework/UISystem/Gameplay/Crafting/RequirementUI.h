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

/// A material and how much of it is needed, in another colour while the player has less.
class RequirementUI : public Engine::Component {
public:
    Engine::Ref<Engine::Image> m_Icon;
    Engine::Ref<Engine::Label> m_Amount;
    Engine::Ref<Engine::Image> m_EnoughMark;  // may be none
    bool m_WithName = false;
    Engine::Colour m_HasEnoughColor{1, 1, 1, 1};
    Engine::Colour m_NotEnoughColor{1, 0, 0, 1};

    void Display(const std::string& icon, const Engine::Wording& amount);
    void Display(const InventorySystem::CraftRequirement& requirement, IInventory& inventory);
};

}  // namespace Trekmont::UISystem
