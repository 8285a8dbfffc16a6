/*
 * A card that displays one brand; the list that owns it decides the state and handles the clicks.
 */
#pragma once

#include "engine/scene/Component.h"

namespace Engine {
class Button;
class Image;
class Label;
}  // namespace Engine
namespace Velmora::Data::Brands {
struct BrandsData;
}

namespace Velmora::Game::PC {

/// A brand: unlocked, for sale, or still locked.
class BrandsShopContentTemplate : public Engine::Component {
public:
    // Locked covers both a level that is too low and a former brand that isn't unlocked yet.
    enum class State { Unlocked, ForSale, Locked };

    Engine::Ref<Engine::Button> button;
    Engine::Ref<Engine::Image> brandIcon;
    Engine::Ref<Engine::Label> nameText, priceText, levelText;
    Engine::Ref<Engine::SceneObject> lockIcon, unlockedTick;

    void Show(const Data::Brands::BrandsData& brand, State state);
};

}  // namespace Velmora::Game::PC
