#pragma once

#include <vector>

#include "engine/scene/Component.h"

namespace Engine {
class Image;
class Label;
}  // namespace Engine

namespace Trekmont::InventorySystem {
class Item;
}

namespace Trekmont::UISystem {

class ItemSlotUI;

/// Describes one item in full.
class ItemInspectorUI : public Engine::Component {
public:
    /// What the item does for its user: "+35".
    struct Effect {
        int property = 0;
        Engine::Ref<Engine::Label> text;  // in a row of its own
        bool isFuel = false;              // says how much longer a fire burns: "+1h"
    };

    Engine::Ref<Engine::SceneObject> m_InspectorPanel;
    Engine::Ref<Engine::Label> m_NameText;
    Engine::Ref<Engine::Label> m_DescriptionText;
    Engine::Ref<Engine::Image> m_ItemIcon;           // may be none
    Engine::Ref<Engine::SceneObject> m_StackObject;  // shown only for several; may be none
    Engine::Ref<Engine::Label> m_StackText;          // in it
    Engine::Ref<Engine::Label> m_WeightText;
    std::vector<Effect> m_Effects;
    Engine::Ref<Engine::Label> m_PriceText;  // may be none

    /// Hides the panel for an empty slot, and for none.
    void UpdateItemInspector(ItemSlotUI* slot);
    void UpdateItemInfo(const InventorySystem::Item& item);
};

}  // namespace Trekmont::UISystem
