#pragma once

#include "store/ScriptableObjects/BaseDataHelper.h"

namespace Velmora {

/// Numbers that the developers can tune after release.
class ClothingRemoteConfigScriptableObject : public BaseDataHelper {
public:
    float ProfitRate = 0;
    float DayTime = 0;
};

}  // namespace Velmora
