#include "framework/Vitals/RadiationEffector.h"

#include <algorithm>

#include "engine/physics/Collider.h"
#include "engine/scene/SceneObject.h"
#include "engine/scene/Time.h"
#include "framework/Vitals/IVitalManagers.h"
#include "framework/_Core/ICharacter.h"

namespace Trekmont {

void RadiationEffector::OnWake() {
    m_InfluenceVolume = Owner().Get<Engine::SphereCollider>();
    m_InfluenceVolume->SetTrigger(true);
    m_InfluenceVolume->SetRadius(m_RadiationRadius * RadiusMod);
}

void RadiationEffector::OnTriggerEnter(Engine::Collider& other) {
    if (auto* character = other.Owner().Get<ICharacter>()) m_CharactersInsideTrigger.emplace_back(character);
}
void RadiationEffector::OnTriggerExit(Engine::Collider& other) {
    const auto left = std::ranges::find(m_CharactersInsideTrigger, other.Owner().Get<ICharacter>(),
                                        [](const auto& inside) { return inside.Get(); });
    if (left != m_CharactersInsideTrigger.end()) m_CharactersInsideTrigger.erase(left);
}

void RadiationEffector::OnFixedStep() {
    const float radius = m_RadiationRadius * RadiusMod;
    if (radius <= 0 || m_CharactersInsideTrigger.empty()) return;
    m_InfluenceVolume->SetRadius(radius);
    std::vector<const ICharacter*> done;
    for (const auto& character : m_CharactersInsideTrigger) {
        if (!character || std::ranges::find(done, character.Get()) != done.end()) continue;
        done.push_back(character.Get());
        Affect(*character, radius);
    }
}

void RadiationEffector::Affect(const ICharacter& character, float radius) const {
    auto* radiation = character.GetModule<IRadiationManager>();
    if (!radiation) return;
    const float share = 1 - glm::distance(Owner().Position(), character.Object().Position()) / radius;
    const float amount = Engine::Time::Delta() * std::max(share, 0.0f) * RadiationMod * m_RadiationStrength;
    radiation->SetValue(radiation->Value() + (m_StatChangeType == StatChangeType::IncreaseStat ? amount : -amount));
}

}  // namespace Trekmont
