#pragma once

#include "engine/scene/Template.h"

/// What one piece has that others of its kind lack, mostly for show. Saved games know it by name: see
/// PackFurniture::Dress.
namespace Velmora::Dressings {

extern const Engine::Template CreamAndTealBoxes;
extern const Engine::Template TealAndRoseBoxes;
extern const Engine::Template ShoeBoxes;
extern const Engine::Template BoxAndPlant;
/// On a table's lower board.
extern const Engine::Template BoxesBelow;
/// For a fitting room, in place of its own.
extern const Engine::Template MustardCurtain;
/// For the chair at the computer: tired workers don't take it.
extern const Engine::Template OwnersChair;

}  // namespace Velmora::Dressings
