#pragma once

#include "engine/core/Ref.h"

namespace Engine {
class ReflectionProbe;
}

namespace Trekmont::WorldManagement {

/// Lets reflections follow the hour. Without a probe, smooth things shine as on any plain day.
struct GlobalReflectionsSettings {
    Engine::Ref<Engine::ReflectionProbe> ReflectionProbe;
    float UpdateInterval = 0.5f;  // seconds
    float Intensity = 1;
};

}  // namespace Trekmont::WorldManagement
