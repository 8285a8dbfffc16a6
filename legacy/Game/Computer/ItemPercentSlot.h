#pragma once

#include "engine/scene/Component.h"

namespace Engine {
class Image;
class Label;
}  // namespace Engine

namespace Hollwick {

struct ItemInfoClass;

/// The price of a thing for the home, and how much of that it earns in a day.
class ItemPercentSlot : public Engine::Component {
public:
    Engine::Ref<Engine::Image> icon;
    Engine::Ref<Engine::Label> itemName, itemDescription, itemPercent, itemPricesText;

    void Show(const ItemInfoClass& item) const;
};

}  // namespace Hollwick
