#pragma once

#include "engine/scene/Component.h"

namespace Velmora::Game {

/// On the hat slot of a mannequin whose hair would stick out of the hat.
class MannequinHairController : public Engine::Component {
public:
    Engine::Ref<Engine::SceneObject> hairModel;
};

}  // namespace Velmora::Game
