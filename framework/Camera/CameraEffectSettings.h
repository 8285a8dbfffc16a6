#pragma once

#include "engine/animation/Curve.h"

namespace Trekmont {

/// What happens to the picture for a moment: after a hit, a bite to eat, a fright.
struct CameraEffectSettings {
    struct Effect {
        bool Enabled = false;
        float ValueChange = 0;
        Engine::Curve ValueChangeOverTime{{{0, 1}, {1, 0}}};  // over its share of the duration
    };
    float Duration = 1;
    Effect ExposureEffect, SaturationEffect, VignetteEffect, ChromaticAberationEffect;
};

}  // namespace Trekmont
