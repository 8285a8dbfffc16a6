#pragma once

#include <memory>
#include <string_view>

#include "engine/core/Math.h"

namespace Engine {
class SceneObject;
}
namespace Trekmont {
class ISound;
}

/// What held items are put together from. All places are as the player sees them: x right, y up, z ahead, in metres
/// and degrees.
namespace Velmora::HeldParts {

/// Where the right hand is, seen from the eyes. What hangs below it comes up and goes down with it.
Engine::SceneObject& AddGrip(Engine::SceneObject& item, Engine::Vec3 place, Engine::Vec3 turn);
Engine::SceneObject& AddHeldModel(Engine::SceneObject& parent, std::string_view model, Engine::Vec3 place = {},
                                  Engine::Vec3 turn = {});
/// A fist around the upright axis of that place.
Engine::SceneObject& AddRightHand(Engine::SceneObject& grip, Engine::Vec3 place, Engine::Vec3 turn = {});
Engine::SceneObject& AddLeftHand(Engine::SceneObject& grip, Engine::Vec3 place, Engine::Vec3 turn = {});

/// What is heard `delay` seconds after it was asked for.
std::shared_ptr<Trekmont::ISound> Sound(const char* clip, float volume, float delay = 0);

}  // namespace Velmora::HeldParts
