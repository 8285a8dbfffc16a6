#pragma once

#include "engine/animation/Curve.h"

namespace Trekmont::CameraSystem {

/// What a moment does to the picture: a blow, a draught, a fright. Each part rises and goes again.
struct CameraEffectSettings {
    struct Effect {
        float ValueChange = 0;  // 0: none
        Engine::Curve ValueChangeOverTime = {{{0, 1}, {1, 0}}};
    };
    float Duration = 1;
    Effect ExposureEffect = {};
    Effect SaturationEffect = {};
    Effect VignetteEffect = {};
    Effect ChromaticAberationEffect = {};
};

}  // namespace Trekmont::CameraSystem
