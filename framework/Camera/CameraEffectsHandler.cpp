#include "framework/Camera/CameraEffectsHandler.h"

#include "engine/render/PostVolume.h"
#include "engine/scene/Time.h"
#include "framework/Vitals/DamageInfo.h"
#include "framework/Vitals/IHealthManager.h"

namespace Trekmont::CameraSystem {

using Engine::Time;

void CameraEffectsHandler::OnInitialized() {
    constexpr float Felt = 5;
    auto* health = GetModule<IHealthManager>();
    if (!health) return;
    health->onDamageTaken.Add(this, [this](const DamageInfo& damage) {
        if (damage.Damage >= Felt) DoAnimationEffect(m_HitEffect);
    });
}

void CameraEffectsHandler::DoAnimationEffect(const CameraEffectSettings& settings) {
    StopSequence(m_AnimationCoroutine);
    m_AnimationCoroutine = StartSequence(Animate(settings));
}

Engine::Sequence CameraEffectsHandler::Animate(CameraEffectSettings settings) {
    const float start = Time::Now();
    for (float t = 0; t < 1; t = (Time::Now() - start) / settings.Duration) {
        const auto now = [t](const CameraEffectSettings::Effect& effect) {
            return effect.ValueChange * t * effect.ValueChangeOverTime.Evaluate(t);
        };
        m_Volume->look.exposure = now(settings.ExposureEffect);
        m_Volume->look.saturation = now(settings.SaturationEffect);
        m_Volume->look.vignette = now(settings.VignetteEffect);
        m_Volume->look.chromaticAberration = now(settings.ChromaticAberationEffect);
        co_await Engine::NextFrame();
    }
    m_Volume->look = {};
}

}  // namespace Trekmont::CameraSystem
