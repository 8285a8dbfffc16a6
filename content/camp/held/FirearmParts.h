#pragma once

#include "engine/scene/SceneObject.h"

namespace Trekmont::WieldableSystem {
class Firearm;
class FirearmBasicAimer;
}  // namespace Trekmont::WieldableSystem

namespace Velmora::HeldParts {

/// Whatever shoots. `useText` is an entry of the table "KeyboardManagement".
Trekmont::WieldableSystem::Firearm& AddFirearm(Engine::SceneObject& item, float kilograms, const char* useText);

/// `view` is how much is left of the usual one while it is aimed.
void SetAim(Trekmont::WieldableSystem::FirearmBasicAimer& aimer, float view);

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
