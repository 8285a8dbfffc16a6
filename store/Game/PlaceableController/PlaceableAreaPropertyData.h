#pragma once

#include "store/ScriptableObjects/Furnitures/PlaceableType.h"
#include "store/ScriptableObjects/Products/PersonType.h"

namespace Velmora::Game {

/// What a display is made for.
struct PlaceableAreaPropertyData {
    PlaceableType placeableType = PlaceableType::None;
    PersonType placeablePersonType = PersonType::None;  // whom a mannequin dresses
    int placeablePose = 0;                              // of the products in slots with poses
    bool hasHanger = false;                             // its rows swing when something is hung up
    bool isHalfMannequin = false;                       // too short for a dress

    bool Is(PlaceableType type) const { return HasAny(placeableType, type); }
};

}  // namespace Velmora::Game
