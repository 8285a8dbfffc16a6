/*
 * Hands warmth to characters for as long as they stay in a trigger sphere.
 */
#include "framework/World/TemperatureEffector.h"

#include "engine/physics/Collider.h"
#include "engine/scene/SceneObject.h"
#include "engine/scene/Time.h"
#include "framework/Vitals/IVitalManagers.h"
#include "framework/_Core/ICharacter.h"

namespace Trekmont::WorldManagement {

void TemperatureEffector::OnWake() {
    m_InfluenceVolume = Owner().Get<Engine::SphereCollider>();
    m_InfluenceVolume->SetTrigger(true);
    if (m_Radius > 0) m_InfluenceVolume->SetRadius(m_Radius);
}

void TemperatureEffector::SetRadius(float value) {
    m_Radius = value;
    // Before OnWake there is no collider yet; a positive value is kept and applied there.
    if (m_InfluenceVolume) m_InfluenceVolume->SetRadius(value);
}

void TemperatureEffector::OnTriggerStay(Engine::Collider& other) {
    const auto* character = other.Owner().Get<ICharacter>();
    auto* warmth = character ? character->GetModule<ITemperatureManager>() : nullptr;
    if (!warmth || m_Radius <= 0) return;
    const float distance = glm::distance(Owner().Position(), other.Owner().Position());
    // Falls off evenly with distance: with a radius of 4, a character 1 away gets 0.75 of the
    // strength, scaled by frame time.
    warmth->SetTemperature(Engine::Time::Delta() * TemperatureStrength * (1 - distance / m_Radius));
}

}  // namespace Trekmont::WorldManagement
