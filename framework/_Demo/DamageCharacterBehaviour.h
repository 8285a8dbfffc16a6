#pragma once

#include <map>

#include "engine/core/Event.h"
#include "engine/physics/IContactListener.h"
#include "engine/scene/Component.h"

namespace Trekmont {
class ICharacter;
}

namespace Trekmont::Demo {

/// Hurts everybody inside its trigger, again and again: a fire, thorns.
class DamageCharacterBehaviour : public Engine::Component, public Engine::IContactListener {
public:
    Engine::Vec2 m_Damage{1};  // the least and the most
    float m_HitImpulse = 5;
    float m_Pause = 0.5f;
    Engine::Event<ICharacter&> onHurt;

    void DamageCharacter(ICharacter& character) const;
    /// Hurts the character that it belongs to.
    void DamageCollider(const Engine::Collider& collider) const;

    void OnTriggerStay(Engine::Collider& other) override;

private:
    std::map<const ICharacter*, float> nextTimes;
};

}  // namespace Trekmont::Demo
