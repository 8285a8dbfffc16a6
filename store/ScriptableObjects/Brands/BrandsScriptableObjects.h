/*
 * Wraps a supplier's BrandsData as a catalogue object, so that lists can share it by pointer.
 */
#pragma once

#include "store/ScriptableObjects/BaseDataHelper.h"
#include "store/ScriptableObjects/Brands/BrandsData.h"

namespace Velmora::Data::Brands {

class BrandsScriptableObjects : public BaseDataHelper {
public:
    BrandsData brandsData;
};

}  // namespace Velmora::Data::Brands
