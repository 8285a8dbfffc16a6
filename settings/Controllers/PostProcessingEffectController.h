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

/// For screens that name single effects. Shade where things touch has its own switch; the others are switched together.
class PostProcessingEffectController : public PostProcessingController {
public:
    PostProcessingEffect postProcessingEffect = PostProcessingEffect::Bloom;

    void Initialize(TunewellRunner& runner) override {
        if (postProcessingEffect == PostProcessingEffect::AmbientOcclusion) id = Contacts;
        PostProcessingController::Initialize(runner);
    }
};

}  // namespace Tunewell
