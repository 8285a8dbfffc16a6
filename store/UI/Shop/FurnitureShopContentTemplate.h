#pragma once

#include "engine/scene/Component.h"

namespace Engine {
class Button;
class Image;
class Label;
}  // namespace Engine
namespace Velmora::Data::Furnitures {
struct FurnitureData;
}

namespace Velmora::Game::PC {

/// A piece of furniture that can be ordered, now or at a higher level.
class FurnitureShopContentTemplate : public Engine::Component {
public:
    Engine::Ref<Engine::Button> button;
    Engine::Ref<Engine::Image> icon;
    Engine::Ref<Engine::Label> nameText, priceText, levelText;
    Engine::Ref<Engine::SceneObject> lockedParent, unlockedParent;

    void Show(const Data::Furnitures::FurnitureData& furniture, bool isUnlocked);
};

}  // namespace Velmora::Game::PC
