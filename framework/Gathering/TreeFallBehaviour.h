#pragma once

#include "framework/Audio/SoundPlayer.h"
#include "framework/Camera/CameraShakeInfo.h"
#include "framework/Gathering/GatherableBehaviour.h"
#include "framework/SaveSystem/ISaveableComponent.h"

namespace Engine {
class Collider;
class Rigidbody;
class Template;
}  // namespace Engine

namespace Trekmont {
class TriggerEventHandler;
}

namespace Trekmont::ResourceGathering {

/// Fells the tree away from the person who struck last. It breaks into logs where its crown hits something; the stump
/// stays.
class TreeFallBehaviour : public GatherableBehaviour, public ISaveableComponent {
public:
    Engine::Ref<Engine::Rigidbody> m_FallingTree;      // its origin is where it breaks off
    Engine::Ref<TriggerEventHandler> m_ImpactTrigger;  // in its crown; may be none
    float m_MaxTimeToFall = 10;  // seconds; one that comes to rest against its neighbours breaks after a third of that
    float m_TreeFallForce = 10;
    Engine::Ref<Engine::Collider> m_TreeStump;  // solid from then on
    int m_LogItem = 0;
    int m_LogCount = 4;
    float m_LogLength = 0.9f;
    float m_LogsGroundOffset = 0.5f;  // how high they jump up, and how hard to either side
    float m_TreeImpactLogsForce = 10;
    Engine::Ref<const Engine::Template> m_TreeImpactFX;  // at each log; may be none
    SoundPlayer m_TreeFallAudio;
    SoundPlayer m_TreeImpactAudio;
    CameraShakeInfo m_CameraShake;
    /// What becomes of the trunk once the logs lie there: gone, or left lying.
    enum class DestroyType : int { ThisObject = 0, DontDestroy = 1 };
    DestroyType m_DestroyType = DestroyType::ThisObject;

    void OnWake() override;
    void DoDestroyEffects(const DamageInfo& damageInfo) override;
    void OnFrame() override;

    Engine::ValueList SaveMembers() override;
    void LoadMembers(const Engine::ValueList& members) override;

private:
    void StartTreeFall();
    void OnTreeImpact();
    Engine::Sequence BreakIntoLogs();
    void LayLogs() const;
    void LayLog(Engine::Vec3 place, Engine::Quat lying) const;

    bool m_IsFalling = false;
    bool m_HadImpact = false;
    bool breaks = false;
    float m_TimeSinceFallStart = 0;
    Engine::Vec3 m_HitDirection{0};
};

}  // namespace Trekmont::ResourceGathering
