#pragma once

#include "engine/scene/Component.h"
#include "framework/Wieldables/Melee/IMeleeSwing.h"

namespace Trekmont::WieldableSystem {

class Wieldable;

/// The base of all swings. It sits on the weapon's object.
class MeleeSwingBehaviour : public Engine::Component, public IMeleeSwing {
public:
    float SwingDuration() const override { return 1; }
    float AttackEffort() const override { return 0.1f; }

    void OnWake() override;

protected:
    void ConsumeItemDurability(float amount) const;

    Engine::Ref<WieldableSystem::Wieldable> m_Wieldable;
};

}  // namespace Trekmont::WieldableSystem
