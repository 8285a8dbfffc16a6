#pragma once

#include <vector>

#include "engine/physics/IContactListener.h"
#include "engine/scene/Component.h"

namespace Trekmont {

class ICharacter;

/// Makes characters near it ill, most in the middle. Belongs on an object with a sphere collider.
class RadiationEffector : public Engine::Component, public Engine::IContactListener {
public:
    enum class StatChangeType : int { IncreaseStat = 0, DecreaseStat = 1 };
    StatChangeType m_StatChangeType = StatChangeType::IncreaseStat;  // or heals, as a spring may
    float RadiusMod = 1;                                             // may change at any time, as the next
    float RadiationMod = 1;                                          // less for those who protect themselves
    float m_RadiationStrength = 1;                                   // a second
    float m_RadiationRadius = 1;

    void OnWake() override;
    void OnFixedStep() override;
    void OnTriggerEnter(Engine::Collider& other) override;
    void OnTriggerExit(Engine::Collider& other) override;

private:
    float Radius() const { return m_RadiationRadius * RadiusMod; }
    void Affect(const ICharacter& character) const;

    std::vector<Engine::Ref<ICharacter>> m_CharactersInsideTrigger;  // one entry for each of its colliders
};

}  // namespace Trekmont
