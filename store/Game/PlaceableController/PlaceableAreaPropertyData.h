#pragma once

#include "store/ScriptableObjects/Furnitures/PlaceableType.h"
#include "store/ScriptableObjects/Products/PersonType.h"

namespace Velmora::Game {

/// The purpose of a display.
struct PlaceableAreaPropertyData {
    PlaceableType placeableType = PlaceableType::None;
    PersonType placeablePersonType = PersonType::None;  // who a mannequin's clothes are for
    int placeablePose = 0;                              // of the products in slots with poses
    bool hasHanger = false;                             // has hangers, which swing when something is hung up
    bool isHalfMannequin = false;                       // too short for a dress

    bool Is(PlaceableType type) const { return HasAny(placeableType, type); }
};

}  // namespace Velmora::Game
