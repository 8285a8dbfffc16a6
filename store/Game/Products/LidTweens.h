#pragma once

#include "engine/core/Math.h"
#include "engine/core/Ref.h"
#include "engine/scene/Sequence.h"

namespace Engine {
class SceneObject;
}

namespace Velmora::Game {

/// The movement of all lids, on shoe boxes and bins.
struct LidTweens {
    struct Swing {
        Engine::Vec3 open, shut;  // degrees
        float duration;           // seconds to open, or to shut
        float untilShutting;      // seconds from the start
    };
    static Engine::Sequence OpenAndShut(Engine::Ref<Engine::SceneObject> hinge, Swing swing);
};

}  // namespace Velmora::Game
