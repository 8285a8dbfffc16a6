#pragma once

#include "engine/scene/Component.h"

namespace Velmora::Game {

/// What the player's pile of products rests on.
class ProductsHandlerInfo : public Engine::Component {
public:
    Engine::Ref<Engine::SceneObject> productsStartPoint;  // of the lowest product
    float productsCapacity = 0.5f;                        // metres of products
    float leastInView = 0.14f, mostInView = 0.22f;        // the arms go up for few products, and down for many
    Engine::Ref<Engine::SceneObject> productsHologram;    // as tall as the pile, while it is being set down
};

}  // namespace Velmora::Game
