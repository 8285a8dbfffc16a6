#pragma once

#include "engine/physics/IContactListener.h"
#include "engine/scene/Component.h"

namespace Engine {
class SphereCollider;
}

namespace Trekmont::WorldManagement {

/// Warms characters near it, most in the middle. Belongs on an object with a sphere collider.
class TemperatureEffector : public Engine::Component, public Engine::IContactListener {
public:
    float TemperatureStrength = 0;

    float Radius() const { return m_Radius; }
    void SetRadius(float value);

    void OnWake() override;
    void OnTriggerStay(Engine::Collider& other) override;

private:
    Engine::Ref<Engine::SphereCollider> m_InfluenceVolume;
    float m_Radius = 0;
};

}  // namespace Trekmont::WorldManagement
