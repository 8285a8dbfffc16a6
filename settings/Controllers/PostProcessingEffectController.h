#pragma once

#include "settings/Controllers/PostProcessingController.h"

namespace Tunewell {

enum class PostProcessingEffect {
    Bloom,
    ChromaticAberration,
    DepthOfField,
    FilmGrain,
    LensDistortion,
    MotionBlur,
    PaniniProjection,
    Vignette,
    AutoExposure,
    ScreenSpaceReflections,
    AmbientOcclusion,
};

class PostProcessingEffectController : public PostProcessingController {
public:
    PostProcessingEffect postProcessingEffect = PostProcessingEffect::Bloom;
};

}  // namespace Tunewell
