#pragma once

#include "engine/core/Math.h"
#include "engine/core/Ref.h"
#include "engine/scene/Sequence.h"

namespace Engine {
class SceneObject;
}

namespace Velmora::Game {

/// How all lids move, those of shoe boxes and of bins.
struct LidTweens {
    struct Swing {
        Engine::Vec3 open, shut;  // degrees
        float duration;           // of either way
        float untilShutting;      // from the start on
    };
    static Engine::Sequence OpenAndShut(Engine::Ref<Engine::SceneObject> hinge, Swing swing);
};

}  // namespace Velmora::Game
