#pragma once

#include <vector>

#include "engine/scene/Component.h"
#include "framework/Gathering/IGatherable.h"
#include "framework/SaveSystem/ISaveableComponent.h"

namespace Engine {
class MeshRenderer;
class Template;
}  // namespace Engine

namespace Trekmont::ResourceGathering {

class GatherableBehaviour;

/// A tree, or anything else that is worn down hit by hit. At the first hit a copy that comes apart takes its place; the
/// GatherableBehaviours on that copy show what happens, and are saved with it.
class Gatherable : public Engine::Component, public IGatherable, public ISaveableComponent {
public:
    const GatherableDefinition* m_Definition = nullptr;
    Engine::Ref<const Engine::Template> m_RiggedTemplate;
    Engine::Ref<Engine::MeshRenderer> m_BaseVisuals;  // until it is hit
    Engine::Ref<Engine::SceneObject> m_Crown;         // the room that it takes above; may be none
    float m_MaxHealth = 100;
    float m_InitialHealth = 100;
    Engine::Vec3 m_GatherOffset{0};
    float m_GatherRadius = 0.35f;

    const GatherableDefinition* Definition() const override { return m_Definition; }
    float Health() const override { return m_Health; }
    float MaxHealth() const override { return m_MaxHealth; }
    Engine::Vec3 GatherOffset() const override { return m_GatherOffset; }
    float GatherRadius() const override { return m_GatherRadius; }
    Engine::Vec3 GatherPoint() const;
    DamageResult Damage(const DamageInfo& dmgInfo) override;
    void ResetHealth() override;
    /// Nothing is left to gather.
    bool IsSpent() const { return m_Health < 1; }

    /// Those of that kind in the scene, in the order in which they came.
    static const std::vector<Engine::Ref<Gatherable>>& GetAllGatherablesWithDefinition(
        const GatherableDefinition& kind);

    Engine::SceneObject& Object() const override { return Owner(); }
    void OnWake() override;
    void OnDestroy() override;
    Engine::ValueList SaveMembers() override { return {static_cast<bool>(m_Rigged), m_Health}; }
    void LoadMembers(const Engine::ValueList& members) override;

protected:
    // The steps of a hit.
    virtual void SpawnBehaviours();
    virtual void DamageGatherable(const DamageInfo& dmgInfo);
    virtual void DestroyGatherable(const DamageInfo& dmgInfo);

private:
    static void RegisterGatherable(Gatherable& gatherable);
    static void UnregisterGatherable(const Gatherable& gatherable);
    void SetSolid(bool value);

    float m_Health = 0;
    Engine::Ref<Engine::SceneObject> m_Rigged;  // the copy
    std::vector<Engine::Ref<GatherableBehaviour>> m_Behaviours;
};

}  // namespace Trekmont::ResourceGathering
