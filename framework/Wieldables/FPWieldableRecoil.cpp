/*
 * Gives the held item its kicks, from named events or direct calls, as forces on two springs, as
 * shakes or as both. The springs are its own, and it takes part in the mixer only while enabled.
 */
#include "framework/Wieldables/FPWieldableRecoil.h"

#include "framework/Motion/MotionMixer.h"

namespace Trekmont::WieldableSystem {

void FPWieldableRecoil::OnWake() {
    constexpr int LongestPush = 30;
    Base::OnWake();
    // Built here, so custom spring settings given before waking are lost.
    m_PositionSpring = Spring(m_PositionSpringSettings, m_SpringLerpSpeed, LongestPush);
    m_RotationSpring = Spring(m_RotationSpringSettings, m_SpringLerpSpeed, LongestPush);
    ListenEach(m_RecoilSettings, &FPWieldableRecoil::Act);
}

void FPWieldableRecoil::OnEnable() { Engine::Ref(Owner().Get<MotionMixer>())->AddMixedMotion(*this); }
void FPWieldableRecoil::OnDisable() {
    // Checked because the mixer may already be gone when the object is torn down.
    if (auto* mixer = Owner().Get<MotionMixer>()) mixer->RemoveMixedMotion(*this);
}

void FPWieldableRecoil::Act(const RecoilEventSettings& settings, float strength) {
    // A type that is neither Shake nor Force passes both tests and does both.
    if (settings.Type != RecoilType::Shake) AddRecoilForce(settings.Force, strength);
    if (settings.Type != RecoilType::Force) DoShake(settings.Shake, strength);
}

void FPWieldableRecoil::AddRecoilForce(const FPRecoilForce& force, float recoilMod) {
    AddPositionRecoil(force.GetPositionForce(recoilMod));
    AddRotationRecoil(force.GetRotationForce(recoilMod));
}

void FPWieldableRecoil::SetCustomSpringSettings(const Spring::Settings& position, const Spring::Settings& rotation) {
    // The configured settings stay untouched, so going back to them takes another call.
    m_PositionSpring.Adjust(position);
    m_RotationSpring.Adjust(rotation);
}

}  // namespace Trekmont::WieldableSystem
