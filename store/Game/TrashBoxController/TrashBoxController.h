#pragma once

#include "engine/scene/Component.h"

namespace Velmora::Game {

/// A bin for products and boxes.
class TrashBoxController : public Engine::Component {
public:
    Engine::Ref<Engine::SceneObject> TrashPoint;  // where they fall in; a child of the bin
};

}  // namespace Velmora::Game
