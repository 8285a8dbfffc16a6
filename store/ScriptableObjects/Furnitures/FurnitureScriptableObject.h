/*
 * Gives a piece's FurnitureData the identity of a catalogue object, so that it can be shared and
 * referred to.
 */
#pragma once

#include "store/ScriptableObjects/BaseDataHelper.h"
#include "store/ScriptableObjects/Furnitures/FurnitureData.h"

namespace Velmora::Data::Furnitures {

class FurnitureScriptableObject : public BaseDataHelper {
public:
    FurnitureData furnitureData;
};

}  // namespace Velmora::Data::Furnitures
