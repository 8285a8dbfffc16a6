#pragma once

#include <vector>

#include "engine/physics/IContactListener.h"
#include "engine/scene/Component.h"

namespace Trekmont {

class ICharacter;

/// Makes ill who comes near, most in the middle. On an object with a sphere.
class RadiationEffector : public Engine::Component, public Engine::IContactListener {
public:
    float RadiationMod = 1;         // less for those who protect themselves
    float m_RadiationStrength = 1;  // a second
    float m_RadiationRadius = 1;

    void OnWake() override;
    void OnFixedStep() override;
    void OnTriggerEnter(Engine::Collider& other) override;
    void OnTriggerExit(Engine::Collider& other) override;

private:
    void Affect(const ICharacter& character) const;

    std::vector<Engine::Ref<ICharacter>> m_CharactersInsideTrigger;  // one entry for each of its colliders
};

}  // namespace Trekmont
