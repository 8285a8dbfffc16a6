#pragma once

#include <memory>
#include <string>

#include "engine/scene/Component.h"

namespace Trekmont {

class ICharacter;
class ISound;

namespace WieldableSystem {

class Wieldable;

/// One way to strike with a MeleeWeapon. It sits on the weapon's object.
class MeleeSwingBehaviour : public Engine::Component {
public:
    float SwingDuration = 1;    // seconds until the next one
    float AttackEffort = 0.1f;  // of the stamina
    float m_DurabilityRemove = 2;

    virtual bool CanSwing() const = 0;
    virtual void DoSwing(ICharacter& user) = 0;

    void OnWake() override;

protected:
    void ConsumeItemDurability() const;

    Engine::Ref<WieldableSystem::Wieldable> m_Wieldable;
};

}  // namespace WieldableSystem
}  // namespace Trekmont
