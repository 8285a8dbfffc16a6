#pragma once

#include "engine/scene/SceneObject.h"

namespace Velmora {

/// A place that somebody stands at or something goes to; or the start of what is put together there.
inline Engine::SceneObject& AddPoint(Engine::SceneObject& parent, const char* name, Engine::Vec3 place, float yaw = 0) {
    auto& point = parent.AddChild(name);
    point.SetLocalPosition(place);
    point.SetLocalEuler({0, yaw, 0});
    return point;
}

}  // namespace Velmora
