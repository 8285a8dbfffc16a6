/*
 * Listens to the sleep handler and turns its events into camera work, sounds and recovery. Lying
 * down starts the camera effect, falling asleep sets a camera state, and waking clears that state
 * and restores health and energy by the hours slept.
 */
#include "framework/Sleeping/CharacterSleepEffects.h"

#include "framework/Audio/IAudioPlayer.h"
#include "framework/Camera/ICameraEffectsHandler.h"
#include "framework/Camera/ICameraMotionHandler.h"
#include "framework/Sleeping/ISleepHandler.h"
#include "framework/Vitals/IHealthManager.h"
#include "framework/Vitals/IVitalManagers.h"

namespace Trekmont {

void CharacterSleepEffects::OnInitialized() {
    m_CameraMotionModule = GetModule<CameraSystem::ICameraMotionHandler>();
    m_CameraEffectsModule = GetModule<ICameraEffectsHandler>();
    m_EnergyManager = GetModule<IEnergyManager>();
    // The sleep handler is taken for granted here, while the modules above are checked before each
    // use.
    auto& sleep = Module<ISleepHandler>();
    sleep.m_OnSleepStart.Add(this, &CharacterSleepEffects::LieDown);
    sleep.onSleepStart.Add(this, &CharacterSleepEffects::FallAsleep);
    sleep.onSleepEnd.Add(this, &CharacterSleepEffects::WakeUp);
}

/// The effect comes now, because later the picture is dark.
void CharacterSleepEffects::LieDown() {
    if (m_CameraEffectsModule) m_CameraEffectsModule->DoAnimationEffect(m_SleepEffects);
}

void CharacterSleepEffects::FallAsleep() {
    if (m_CameraMotionModule) m_CameraMotionModule->SetCustomState(m_SleepMotionState);
    if (auto* audio = Character()->AudioPlayer()) audio->PlaySounds(m_SleepingSounds);
}

void CharacterSleepEffects::WakeUp(const WorldManagement::GameTime& slept) {
    if (m_CameraMotionModule) m_CameraMotionModule->ClearCustomState();
    if (auto* audio = Character()->AudioPlayer()) audio->PlaySounds(m_GetUpSounds);
    const auto hours = static_cast<float>(slept.Hours);
    // A sleep that was broken off reports 0 hours: the camera and the sounds still change, but
    // nothing is restored.
    if (hours <= 0) return;
    // At 5 health per hour, 8 hours give back 40.
    Character()->HealthManager()->RestoreHealth(m_HealthIncreasePerHour * hours);
    if (m_EnergyManager) m_EnergyManager->SetEnergy(m_EnergyManager->Energy() + m_EnergyIncreasePerHour * hours);
}

}  // namespace Trekmont
