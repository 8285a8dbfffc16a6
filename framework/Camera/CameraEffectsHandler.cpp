/*
 * Writes to the overlay volume along two paths that use separate fields. Short effects animate
 * exposure, saturation, vignette and chromatic aberration around the defaults stored at the start;
 * pause changes set blur, contrast and the sparing of the hands at once. The reset after an effect
 * therefore leaves a pause blur alone.
 */
#include "framework/Camera/CameraEffectsHandler.h"

#include "engine/scene/SceneObject.h"
#include "engine/scene/Time.h"
#include "framework/Camera/CameraEffectSettings.h"
#include "framework/Wieldables/IWieldableSurvivalBookHandler.h"
#include "framework/World/PostProcessingManager.h"
#include "framework/_Core/ICharacter.h"
#include "framework/_Core/PlayerPauseHandler.h"

namespace Trekmont {

using Engine::PostProcessSettings;
using WorldManagement::PostProcessingManager;

void CameraEffectsHandler::OnInitialized() {
    if (const auto* volume = PostProcessingManager::OverlayVolume()) defaults = volume->look;
    if (auto* pause = Owner().Get<PlayerPauseHandler>())
        pause->m_PauseParamsChanged.Add(this, &CameraEffectsHandler::EnablePauseEffects);
}

void CameraEffectsHandler::ResetPostProcessingValues() {
    auto* volume = PostProcessingManager::OverlayVolume();
    if (!volume) return;
    auto& look = volume->look;
    look.exposure = defaults.exposure;
    look.saturation = defaults.saturation;
    look.vignette = defaults.vignette;
    look.chromaticAberration = defaults.chromaticAberration;
}

void CameraEffectsHandler::EnablePauseEffects(const PlayerPauseParams& params) {
    constexpr float Blur = 0.012f, Pale = -0.35f;
    auto* volume = PostProcessingManager::OverlayVolume();
    if (!volume) return;
    const bool blurs = params.BlurBackground || params.BlurForeground;
    // An open book stays readable, even during an action such as crafting.
    const auto* book = GetModule<IWieldableSurvivalBookHandler>();
    const bool reads = book && book->InspectionActive();
    volume->look.blur = blurs ? Blur : 0;
    volume->look.contrast = blurs && params.EnableColorTweaks ? Pale : 0;
    // With an open book the hands stay sharp even if BlurForeground is set; otherwise they do so
    // just when the background alone is blurred.
    volume->look.sparesHands = blurs && (reads || !params.BlurForeground);
}

void CameraEffectsHandler::DoAnimationEffect(const CameraEffectSettings& settings) {
    // A stopped sequence doesn't reach the reset at its own end, so the values are put back here
    // before the next one begins.
    StopSequence(m_AnimationCoroutine);
    ResetPostProcessingValues();
    if (IsInitialized() && PostProcessingManager::OverlayVolume() && settings.Duration > 0)
        m_AnimationCoroutine = StartSequence(Animate(settings));
}

// Takes the settings by value because the sequence outlives the call; the references in changes
// point into that copy.
Engine::Sequence CameraEffectsHandler::Animate(CameraEffectSettings settings) {
    struct Change {
        const CameraEffectSettings::Effect& effect;
        float PostProcessSettings::*value;
    };
    const Change changes[] = {{settings.ExposureEffect, &PostProcessSettings::exposure},
                              {settings.SaturationEffect, &PostProcessSettings::saturation},
                              {settings.VignetteEffect, &PostProcessSettings::vignette},
                              {settings.ChromaticAberationEffect, &PostProcessSettings::chromaticAberration}};
    const float start = Engine::Time::Now();
    for (float t = 0; t < 1;) {
        t = Engine::InverseLerp(0, settings.Duration, Engine::Time::Now() - start);
        auto& look = PostProcessingManager::OverlayVolume()->look;
        for (const auto& [effect, value] : changes) {
            // Counted from the defaults, not from the last frame, so nothing adds up. The change
            // is scaled by t as well as by the curve: a ValueChange of 0.4 at t = 0.5, where the
            // curve gives 0.5, adds 0.1.
            if (effect.Enabled)
                look.*value = defaults.*value + effect.ValueChange * t * effect.ValueChangeOverTime.Evaluate(t);
        }
        co_await Engine::NextFrame();
    }
    ResetPostProcessingValues();
}

}  // namespace Trekmont
