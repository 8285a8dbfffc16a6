#pragma once

#include <vector>

#include "framework/Wieldables/Melee/MeleeSwingBehaviour.h"

namespace Engine {
class SceneObject;
class Template;
}  // namespace Engine

namespace Trekmont::WieldableSystem {

/// Throws the weapon itself, when it is aimed. Who throws it has it no more.
class ThrowMeleeSwing : public MeleeSwingBehaviour {
public:
    Engine::Ref<const Engine::Template> m_Projectile;  // a ShaftedProjectile
    float m_SpawnDirectionSpread = 1;
    float m_SpawnDelay = 1;
    Engine::Vec3 m_SpawnPositionOffset{0};  // seen from the user's eyes
    float m_ThrowVelocity = 50;
    Engine::Ref<Engine::SceneObject> m_HeldModel;  // gone from the hands once it flies
    std::shared_ptr<ISound> m_ThrowAudio;

    bool CanSwing() const override;
    void DoSwing(ICharacter& user) override;

    void OnWake() override;

private:
    Engine::Sequence ThrowLater(Engine::Ref<ICharacter> user);
    void ThrowPolearm(ICharacter& user);
};

}  // namespace Trekmont::WieldableSystem
