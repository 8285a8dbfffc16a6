#pragma once

#include "engine/core/Math.h"
#include "engine/scene/Template.h"

/// What the player can hold in the camp; each is put together in the file of its name.
namespace Velmora::Held {

extern const Engine::Template AirRifle, CorkGun, Axe, Hammer, Knife, Bow, Spear, Torch, Compass, SurvivalBook;
/// A page of the open book: in the interface's units, which are as large there as on the screen itself, and in metres.
struct BookPage {
    static constexpr float Unit = 0.000386f;
    static constexpr Engine::Vec2 Size{540, 628};
};
/// Up to four logs in both arms.
extern const Engine::Template Logs;

}  // namespace Velmora::Held
