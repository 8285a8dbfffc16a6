/*
 * Blends the looks of all enabled volumes into one. Volumes enter and leave the render world's
 * list as they are switched on and off, and Sum goes through it, starting from default settings.
 */
#include "engine/render/PostVolume.h"

#include <algorithm>

#include "engine/render/RenderWorld.h"

namespace Engine {

void PostVolume::OnEnable() { RenderWorld::Get().postVolumes.push_back(this); }
void PostVolume::OnDisable() { std::erase(RenderWorld::Get().postVolumes, this); }

PostProcessSettings PostVolume::Sum() {
    PostProcessSettings sum;
    for (const auto* volume : RenderWorld::Get().postVolumes) {
        const auto& look = volume->look;
        sum.filter *= look.filter;
        sum.exposure += look.exposure;
        sum.saturation += look.saturation;
        sum.contrast += look.contrast;
        // Capped, so that vignettes of 0.7 and 0.6 give 1 and not 1.3.
        sum.vignette = std::min(1.0f, sum.vignette + look.vignette);
        sum.chromaticAberration = std::min(1.0f, sum.chromaticAberration + look.chromaticAberration);
        // Blurs don't add up; the strongest wins.
        sum.blur = std::max(sum.blur, look.blur);
        sum.sparesHands |= look.sparesHands;
    }
    return sum;
}

}  // namespace Engine
