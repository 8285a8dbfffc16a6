/*
 * Answers events with up to three kinds of recoil: a turn of the look, a push on the camera spring
 * and a shake. The event's value scales all three.
 */
#include "framework/Wieldables/WieldableCameraRecoil.h"

#include <algorithm>

#include "engine/core/Random.h"
#include "framework/Camera/CameraShakeHandler.h"
#include "framework/Camera/ILookHandler.h"

namespace Trekmont::WieldableSystem {

void WieldableCameraRecoil::OnWake() {
    Base::OnWake();
    ListenEach(m_RecoilSettings, &WieldableCameraRecoil::Kick);
}

void WieldableCameraRecoil::OnInitialized(ICharacter& character) {
    m_CameraMotion = character.GetModule<CameraSystem::ICameraMotionHandler>();
    m_LookHandler = character.GetModule<ILookHandler>();
}

void WieldableCameraRecoil::OnWieldableEquipped() {
    // Equip runs OnInitialized first, so the handler has been looked up by now. Holstering clears
    // these settings again.
    if (m_CameraMotion) m_CameraMotion->SetCustomForceSpringSettings(m_SpringSettings);
}

void WieldableCameraRecoil::OnWieldableHolstered(float) {
    if (m_CameraMotion) m_CameraMotion->ClearCustomForceSpringSettings();
}

void WieldableCameraRecoil::Kick(const CameraRecoilEventSettings& settings, float strength) {
    constexpr float Weakest = 0.3f;
    strength = std::max(strength, Weakest);
    // Type is a set of flags, so one record can cause several kinds at once.
    if (settings.Type & Controllable && m_LookHandler) {
        const auto [up, aside] = std::pair(settings.ControllableRecoil.x, settings.ControllableRecoil.y);
        // With recoil (2, 1) and a strength of 0.1, raised to 0.3, the look turns by -0.6 in x and
        // by something from -0.3 to 0.3 in y.
        m_LookHandler->AddAdditiveLookOverTime(Engine::Vec2(-up, Engine::Random::Range(-aside, aside)) * strength,
                                               settings.RecoilDuration);
    }
    if (settings.Type & SpringForce && m_CameraMotion) {
        m_CameraMotion->AddRotationForce(settings.Force.GetRotationForce() * strength);
    }
    if (settings.Type & Shake) CameraShakeHandler::DoShake(settings.Shake, strength);
}

}  // namespace Trekmont::WieldableSystem
