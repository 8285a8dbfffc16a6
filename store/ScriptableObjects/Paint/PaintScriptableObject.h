/*
 * Wraps one paint entry as a data object whose asset name becomes the paint's name.
 */
#pragma once

#include "store/ScriptableObjects/BaseDataHelper.h"
#include "store/ScriptableObjects/Paint/PaintData.h"

namespace Velmora::Data::Paint {

class PaintScriptableObject : public BaseDataHelper {
public:
    PaintData paintData;

    // Sets the name alone; material, area, price and icon stay as they are.
    void SetPaintData(const std::string& assetName) { paintData.paintName = assetName; }
};

}  // namespace Velmora::Data::Paint
