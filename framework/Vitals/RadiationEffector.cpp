/*
 * Raises or lowers the radiation of characters inside a sphere, more strongly towards its middle.
 * The trigger callbacks keep a list of who is inside, and each fixed step goes through it and lets
 * Affect change the radiation of each character once.
 */
#include "framework/Vitals/RadiationEffector.h"

#include <algorithm>

#include "engine/physics/Collider.h"
#include "engine/scene/SceneObject.h"
#include "engine/scene/Time.h"
#include "framework/Vitals/IVitalManagers.h"
#include "framework/_Core/ICharacter.h"

namespace Trekmont {

void RadiationEffector::OnWake() {
    auto& volume = *Owner().Get<Engine::SphereCollider>();
    volume.SetTrigger(true);
    volume.SetRadius(Radius());
}

void RadiationEffector::OnTriggerEnter(Engine::Collider& other) {
    // A character with two colliders on its object is entered twice. Each exit removes one entry,
    // so he stays affected until the last collider has left.
    if (auto* character = other.Owner().Get<ICharacter>()) m_CharactersInsideTrigger.emplace_back(character);
}
void RadiationEffector::OnTriggerExit(Engine::Collider& other) {
    const auto left = std::ranges::find(m_CharactersInsideTrigger, other.Owner().Get<ICharacter>(),
                                        [](const auto& inside) { return inside.Get(); });
    if (left != m_CharactersInsideTrigger.end()) m_CharactersInsideTrigger.erase(left);
}

void RadiationEffector::OnFixedStep() {
    auto& volume = *Owner().Get<Engine::SphereCollider>();
    // The modifier may have changed since the last step, so the trigger is brought back in line
    // with the radius that Affect uses.
    if (volume.Radius() != Radius()) volume.SetRadius(Radius());
    std::vector<const ICharacter*> done;
    for (const auto& character : m_CharactersInsideTrigger) {
        // Skips characters that no longer exist and those already treated, so that two colliders
        // don't mean a double dose.
        if (!character || std::ranges::find(done, character.Get()) != done.end()) continue;
        done.push_back(character.Get());
        Affect(*character);
    }
}

void RadiationEffector::Affect(const ICharacter& character) const {
    auto* radiation = character.GetModule<IRadiationManager>();
    // A radius of 0 would make the division below fail.
    if (!radiation || Radius() <= 0) return;
    const float share = 1 - glm::distance(Owner().Position(), character.Object().Position()) / Radius();
    // With radius 4, distance 1 and strength 2, the share is 1 - 1/4 = 0.75, which makes 1.5 a
    // second. A collider can touch the edge while the character's position lies outside; the share
    // is then below 0 and is cut to 0, or the effect would turn round.
    const float amount = Engine::Time::Delta() * std::max(share, 0.0f) * RadiationMod * m_RadiationStrength;
    const bool rises = m_StatChangeType == StatChangeType::IncreaseStat;
    radiation->SetValue(radiation->Value() + (rises ? amount : -amount));
}

}  // namespace Trekmont
