#pragma once

#include <memory>
#include <string_view>

#include "engine/core/Math.h"

namespace Engine {
class Material;
class SceneObject;
}  // namespace Engine
namespace Trekmont {
class ISound;
namespace WieldableSystem {
class Wieldable;
}
}  // namespace Trekmont

/// What held items are put together from. All places are as the player sees them: x right, y up, z ahead, in metres
/// and degrees.
namespace Velmora::HeldParts {

/// Where the right hand is, seen from the eyes. What hangs below it comes up and goes down with it, and has weight: it
/// sways, bobs and kicks. A heavy item does so slowly.
Engine::SceneObject& AddGrip(Engine::SceneObject& item, Engine::Vec3 place, Engine::Vec3 turn, float kilograms = 1);
Engine::SceneObject& AddHeldModel(Engine::SceneObject& parent, std::string_view model, Engine::Vec3 place = {},
                                  Engine::Vec3 turn = {});

enum class Hand { Right, Left };
/// Whether it comes from behind the grip or from well below it, as when the item leans ahead.
enum class Forearm { Level, Low };
/// A fist around the upright axis of that place.
Engine::SceneObject& AddHand(Engine::SceneObject& grip, Hand hand, Forearm forearm, Engine::Vec3 place,
                             Engine::Vec3 turn = {});

/// Colours the sleeves and cuffs of all hands, also of those in the picture.
void DressArms(std::string_view sleeves = "coral", std::string_view cuffs = "cream");
/// Like the arms of a person in this top, whose material has his skin colour, too.
void DressArms(const Engine::Material& top);

/// What weapons and the like sound like when they are taken up and put away, which takes a moment.
void MakeDrawable(Trekmont::WieldableSystem::Wieldable& weapon);

/// A sound that is heard `delay` seconds after it was asked for.
std::shared_ptr<Trekmont::ISound> Sound(const char* clip, float volume, float delay = 0);

}  // namespace Velmora::HeldParts
