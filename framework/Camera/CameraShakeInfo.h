#pragma once

#include "framework/Motion/ShakeSettings.h"

namespace Trekmont {

/// A shake that comes from a place, and how far away it is still felt.
struct CameraShakeInfo {
    float Radius = 10;
    ShakeSettings Settings;
};

}  // namespace Trekmont
