/*
 * Declares the component that accompanies a character's sleep with camera work and sound and pays
 * out the rest afterwards. Its private handlers follow the stages of sleep, from lying down to
 * waking.
 */
#pragma once

#include <memory>
#include <vector>

#include "framework/Camera/CameraEffectSettings.h"
#include "framework/Camera/CameraMotionState.h"
#include "framework/World/GameTime.h"
#include "framework/_Core/CharacterBehaviour.h"

namespace Trekmont {

class ICameraEffectsHandler;
class IEnergyManager;
class ISound;
namespace CameraSystem {
class ICameraMotionHandler;
}

/// What sleep does to a character, beside the handler on the same object.
class CharacterSleepEffects : public CharacterBehaviour {
public:
    // Multiplied by the hours slept, so 0 restores no health.
    float m_HealthIncreasePerHour = 0;
    float m_EnergyIncreasePerHour = 0;
    // Set on falling asleep and cleared on waking.
    CameraSystem::CameraMotionState m_SleepMotionState;
    // Played on lying down, before sleep itself begins.
    CameraEffectSettings m_SleepEffects;
    std::vector<std::shared_ptr<ISound>> m_SleepingSounds;
    std::vector<std::shared_ptr<ISound>> m_GetUpSounds;

protected:
    void OnInitialized() override;

private:
    void LieDown();
    void FallAsleep();
    void WakeUp(const WorldManagement::GameTime& slept);

    // Each may be none.
    Engine::Ref<CameraSystem::ICameraMotionHandler> m_CameraMotionModule;
    Engine::Ref<ICameraEffectsHandler> m_CameraEffectsModule;
    Engine::Ref<IEnergyManager> m_EnergyManager;
};

}  // namespace Trekmont
