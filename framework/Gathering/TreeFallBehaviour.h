#pragma once

#include "framework/Audio/SoundPlayer.h"
#include "framework/Camera/CameraShakeInfo.h"
#include "framework/Gathering/GatherableBehaviour.h"
#include "framework/SaveSystem/ISaveableComponent.h"

namespace Engine {
class Collider;
}  // namespace Engine

namespace Trekmont::ResourceGathering {

/// Fells the tree away from who struck last. It breaks into logs when it hits the ground; the stump stays.
class TreeFallBehaviour : public GatherableBehaviour, public ISaveableComponent {
public:
    Engine::Ref<Engine::SceneObject> m_FallingTree;  // its origin is where it breaks off
    Engine::Ref<Engine::Collider> m_TreeStump;       // solid from then on
    int m_LogItem = 0;
    int m_LogCount = 4;
    float m_LogLength = 0.9f;
    Engine::Ref<Engine::SceneObject> m_TreeImpactFX;  // switched on where the crown lands
    SoundPlayer m_TreeFallAudio;
    SoundPlayer m_TreeImpactAudio;
    CameraShakeInfo m_CameraShake;

    void DoHitEffects(const Gatherable&, const DamageInfo&) override {}
    void DoDestroyEffects(const DamageInfo& damage) override;

    Engine::ValueList SaveMembers() override;
    void LoadMembers(const Engine::ValueList& members) override;

private:
    enum class Phase : int { Standing, Falling, Down };
    void StartTreeFall();
    Engine::Sequence Fall();
    void Impact();
    void LayLogs() const;
    void LayLog(Engine::Vec3 place, Engine::Quat lying) const;

    Phase m_Phase = Phase::Standing;
    Engine::Vec3 m_HitDirection{0};
};

}  // namespace Trekmont::ResourceGathering
