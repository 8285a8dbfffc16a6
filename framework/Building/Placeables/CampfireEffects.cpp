/*
 * Shows a campfire's state as flames, light, sound and the colour of its wood. The campfire's
 * events start and stop the effects, and OnFrame follows its heat in between. OnWake finds the
 * campfire and subscribes; the other methods rely on that.
 */
#include "framework/Building/Placeables/CampfireEffects.h"

#include <algorithm>

#include "engine/audio/AudioSource.h"
#include "engine/render/Material.h"
#include "engine/render/MeshRenderer.h"
#include "engine/scene/SceneObject.h"
#include "engine/scene/Time.h"
#include "framework/Building/Placeables/Campfire.h"
#include "framework/Effects/DancingFlames.h"
#include "framework/Effects/LightEffect.h"
#include "framework/SaveSystem/LevelManager.h"

namespace Trekmont {

using Engine::Time;

void CampfireEffects::OnWake() {
    if (!m_AudioSource) {
        m_AudioSource = Owner().Add<Engine::AudioSource>();
        m_AudioSource->spatialBlend = 1;
    }
    m_Campfire = Owner().Get<Campfire>();
    m_Campfire->onFireStarted.Add(this, &CampfireEffects::OnFireStarted);
    m_Campfire->onFireStopped.Add(this, &CampfireEffects::OnFireStopped);
    m_Campfire->onFuelAdded.Add(this, &CampfireEffects::OnFuelAdded);
}

void CampfireEffects::OnStart() {
    m_AudioSource->volume = 0;
    // Catches up with a fire that was lit before this component could hear of it.
    if (m_Campfire->FireActive()) return OnFireStarted();
    for (auto* flames : Flames()) flames->Stop(false);
}

std::vector<DancingFlames*> CampfireEffects::Flames() const {
    // Includes inactive flames, since the group may be switched off when they are needed.
    return m_ParticleEffects->GetAllInChildren<DancingFlames>(Engine::Inactive::Include);
}

void CampfireEffects::OnFrame() {
    const bool burns = m_Campfire->FireActive();
    const float heat = m_Campfire->TemperatureStrength();
    const float loud = burns ? std::max(heat, m_MinFireVolume) : 0;
    // Closes part of the gap per frame: at 0.02 seconds, 2 percent of it. The clamp keeps a long
    // frame from overshooting.
    m_AudioSource->volume += (loud - m_AudioSource->volume) * Engine::Clamp01(Time::Delta());
    if (!burns) {
        // Goes on after the fire is out, until no active flames are found; the group stays on
        // while they die down.
        if (!m_ParticleEffects->GetInChildren<DancingFlames>()) m_ParticleEffects->SetActive(false);
        return;
    }
    m_LightEffect->IntensityMultiplier = std::max(heat, m_MinLightIntensity);
    // With the default 60 seconds, wood fed 30 seconds ago is halfway to charred.
    const float burnt = Engine::Clamp01((Time::Now() - m_LastFuelAddTime) / m_WoodBurnDuration);
    m_Wood->OwnMaterial().tint = Engine::Colour::Lerp({1, 1, 1}, m_Charred, burnt);
}

void CampfireEffects::OnFireStarted() {
    m_ParticleEffects->SetActive(true);
    for (auto* flames : Flames()) flames->Play();
    m_Wood->Owner().SetActive(true);
    m_LightEffect->Play(true);
}
void CampfireEffects::OnFireStopped() {
    const auto* levels = LevelManager::Instance();
    // Loading a camp that was saved unlit also arrives here, through StopFire. Nobody has just put
    // that fire out, so its sound is left out.
    const bool wasOut = levels && levels->IsLoading();  // when the game was saved
    for (auto* flames : Flames()) flames->Stop(!wasOut);
    m_Wood->OwnMaterial().tint = m_Charred;
    if (!wasOut) m_FireExtinguishedAudio.Play2D();
    m_LightEffect->Stop(true);
}
void CampfireEffects::OnFuelAdded() {
    // Starts the charring over: while the fire burns, the next frame shows fresh wood.
    m_LastFuelAddTime = Time::Now();
    m_FuelAddAudio.Play(m_AudioSource.Get());
}

}  // namespace Trekmont
