#pragma once

#include <vector>

#include "engine/core/Event.h"
#include "engine/core/Math.h"
#include "framework/Wieldables/WieldableEffectBehaviour.h"

namespace Engine {
class Template;
}

namespace Trekmont {
class PoolableObject;
}

namespace Trekmont::WieldableSystem {

/// Makes an object appear at a place of the held item, a moment after it was asked for.
class WieldableObjectSpawnEffect : public WieldableEffectBehaviour {
public:
    enum class RootFollowMode { OnSpawn, Continuously };
    enum class RotationMode { Local, View, Random };

    Engine::Ref<const Engine::Template> m_Template;
    float m_SpawnDelay = 1;
    Engine::Ref<Engine::SceneObject> m_SpawnRoot;
    RootFollowMode m_RootFollowMode = RootFollowMode::OnSpawn;
    RotationMode m_RotationMode = RotationMode::View;
    Engine::Vec3 m_PositionOffset{0};
    Engine::Vec3 m_RotationOffset{0};
    float m_RecycleDelay = 2;  // how long it stays
    int m_MinPoolSize = 2;
    int m_MaxPoolSize = 6;
    Engine::Event<> m_OnSpawn;  // before each

    void DoEffect(ICharacter& character) override;

    void OnWake() override;
    void OnLateFrame() override;

protected:
    virtual PoolableObject* SpawnEffect();
    ICharacter& User() const { return *m_Character; }

private:
    void GoToRoot();
    Engine::Quat RotationOfSpawned() const;

    Engine::Ref<ICharacter> m_Character;
    std::vector<float> m_EffectsToSpawn;  // when
};

}  // namespace Trekmont::WieldableSystem
