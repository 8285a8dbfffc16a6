#pragma once

#include "engine/scene/Template.h"

/// What the player can hold in the camp; each is put together in the file of its name.
namespace Velmora::Held {

extern const Engine::Template AirRifle, CorkGun, Axe, Hammer, Knife, Bow, Spear, Torch, Compass, SurvivalBook;
/// Up to four logs in both arms.
extern const Engine::Template Logs;

}  // namespace Velmora::Held
