#pragma once

#include "engine/scene/Component.h"

namespace Velmora::Game {

/// The tray that carries the player's pile of products.
class ProductsHandlerInfo : public Engine::Component {
public:
    Engine::Ref<Engine::SceneObject> productsStartPoint;  // place of the lowest product
    float productsCapacity = 0.5f;                        // height of the pile in metres
    float raised = 0.12f;                                 // lifts a small pile into view
    float mostInView = 0.34f;                             // metres; higher piles are lowered to keep the shelf in view
    Engine::Ref<Engine::SceneObject> productsHologram;    // as tall as the pile, while it is being set down
};

}  // namespace Velmora::Game
