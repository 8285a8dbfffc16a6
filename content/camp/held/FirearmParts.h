#pragma once

#include "engine/scene/SceneObject.h"

namespace Velmora::HeldParts {

/// A part that is on the firearm from the start.
template <class Part>
Part& Fit(Engine::SceneObject& object) {
    auto& part = object.Add<Part>();
    part.m_AttachOnStart = true;
    return part;
}

/// A part that comes and goes with the object it sits on.
template <class Part>
Part& FitWith(Engine::SceneObject& object) {
    auto& part = object.Add<Part>();
    part.m_EnableMode = Part::EnableMode::SceneObject;
    return part;
}

}  // namespace Velmora::HeldParts
