#pragma once

#include <vector>

#include "engine/scene/Component.h"
#include "framework/SaveSystem/ISaveableComponent.h"

namespace Engine {
class Template;
}

namespace Trekmont {

struct DamageInfo;
enum class DamageResult : int;

namespace ResourceGathering {

struct GatherableDefinition;

/// A tree, or anything else that is worn down hit by hit. At the first hit a copy that comes apart takes its place; the
/// GatherableBehaviours on that copy show what happens, and are saved with it.
class Gatherable : public Engine::Component, public ISaveableComponent {
public:
    const GatherableDefinition* m_Definition = nullptr;
    Engine::Ref<const Engine::Template> m_RiggedTemplate;
    float m_MaxHealth = 100;
    Engine::Vec3 m_GatherOffset{0};  // where it has to be hit

    /// 0..1.
    float HealthShare() const { return m_Health / m_MaxHealth; }
    Engine::Vec3 GatherPoint() const;
    DamageResult Damage(const DamageInfo& damage);

    /// As if nobody had ever touched it.
    void ResetHealth();
    /// Nothing is left to gather.
    bool IsSpent() const { return m_Health < 1; }
    /// Those of that kind in the scene, in the order in which they came.
    static const std::vector<Engine::Ref<Gatherable>>& GetAllGatherablesWithDefinition(
        const GatherableDefinition& kind);

    void OnWake() override;
    void OnDestroy() override;
    Engine::ValueList SaveMembers() override { return {static_cast<bool>(m_Rigged), m_Health}; }
    void LoadMembers(const Engine::ValueList& members) override;

private:
    void SpawnBehaviours();

    float m_Health = 0;
    Engine::Ref<Engine::SceneObject> m_Rigged;
};

}  // namespace ResourceGathering
}  // namespace Trekmont
