#pragma once

#include <vector>

#include "engine/core/Colour.h"
#include "engine/scene/Component.h"
#include "framework/Audio/SoundPlayer.h"

namespace Engine {
class MeshRenderer;
}

namespace Trekmont {

class Campfire;
class DancingFlames;
class LightEffect;

/// The look and sound of the campfire on the same object.
class CampfireEffects : public Engine::Component {
public:
    Engine::Ref<Engine::SceneObject> m_ParticleEffects;  // all that is there until the flames have died down
    Engine::Ref<Engine::MeshRenderer> m_Wood;
    Engine::Ref<LightEffect> m_LightEffect;
    float m_MinLightIntensity = 0.5f;
    Engine::Ref<Engine::AudioSource> m_AudioSource;  // a loop
    float m_MinFireVolume = 0.5f;
    SoundPlayer m_FuelAddAudio;
    SoundPlayer m_FireExtinguishedAudio;
    float m_WoodBurnDuration = 60;  // seconds until fresh wood is charred
    Engine::Colour m_Charred{0.24f, 0.20f, 0.20f};

    void OnWake() override;
    void OnStart() override;
    void OnFrame() override;

private:
    void OnFireStarted();
    void OnFireStopped();
    void OnFuelAdded();
    std::vector<DancingFlames*> Flames() const;

    Engine::Ref<Campfire> m_Campfire;
    float m_LastFuelAddTime = 0;
};

}  // namespace Trekmont
