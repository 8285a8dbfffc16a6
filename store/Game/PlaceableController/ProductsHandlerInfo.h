#pragma once

#include "engine/scene/Component.h"

namespace Velmora::Game {

/// What the player's pile of products rests on.
class ProductsHandlerInfo : public Engine::Component {
public:
    Engine::Ref<Engine::SceneObject> productsStartPoint;  // of the lowest product
    float productsCapacity = 0.5f;                        // metres of products
    float raised = 0.12f;                                 // so high that the lowest product is seen
    float mostInView = 0.34f;                             // the arms go down for more, or it would hide the shelf
    Engine::Ref<Engine::SceneObject> productsHologram;    // as tall as the pile, while it is being set down
};

}  // namespace Velmora::Game
