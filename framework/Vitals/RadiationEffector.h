#pragma once

#include <vector>

#include "engine/physics/IContactListener.h"
#include "engine/scene/Component.h"

namespace Engine {
class SphereCollider;
}

namespace Trekmont {

class ICharacter;

/// Makes ill who comes near, most in the middle; or heals him. On an object with a sphere.
class RadiationEffector : public Engine::Component, public Engine::IContactListener {
public:
    enum class StatChangeType : int { IncreaseStat = 0, DecreaseStat = 1 };

    float RadiusMod = 1;
    float RadiationMod = 1;
    StatChangeType m_StatChangeType = StatChangeType::IncreaseStat;
    float m_RadiationStrength = 1;  // a second
    float m_RadiationRadius = 1;

    void OnWake() override;
    void OnFixedStep() override;
    void OnTriggerEnter(Engine::Collider& other) override;
    void OnTriggerExit(Engine::Collider& other) override;

private:
    void Affect(const ICharacter& character, float radius) const;

    Engine::Ref<Engine::SphereCollider> m_InfluenceVolume;
    std::vector<Engine::Ref<ICharacter>> m_CharactersInsideTrigger;  // one entry for each of its colliders
};

}  // namespace Trekmont
