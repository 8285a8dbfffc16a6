#pragma once

#include "engine/scene/Component.h"

namespace Velmora::Game {

/// Belongs on a mannequin's hat slot. Hides hair that would stick out of the hat.
class MannequinHairController : public Engine::Component {
public:
    Engine::Ref<Engine::SceneObject> hairModel;
};

}  // namespace Velmora::Game
