/*
 * Wears an object down hit by hit and keeps a list of such objects for each definition. Damage
 * puts the rigged copy in place at the first hit, lowers the health and tells the copy's
 * behaviours; the hit that spends it also switches off its colliders and crown. The object itself
 * stays, so ResetHealth can bring it back.
 */
#include "framework/Gathering/Gatherable.h"

#include <algorithm>
#include <map>

#include "engine/core/Static.h"
#include "engine/physics/Collider.h"
#include "engine/render/MeshRenderer.h"
#include "engine/scene/SceneObject.h"
#include "engine/scene/Template.h"
#include "framework/Gathering/GatherableBehaviour.h"
#include "framework/Vitals/DamageInfo.h"

namespace Trekmont::ResourceGathering {

namespace {

Engine::Static<std::map<const GatherableDefinition*, std::vector<Engine::Ref<Gatherable>>>> m_AllGatherables;

}  // namespace

const std::vector<Engine::Ref<Gatherable>>& Gatherable::GetAllGatherablesWithDefinition(
    const GatherableDefinition& kind) {
    // A kind that nobody has registered gets an empty list here. The caller holds the live list,
    // which changes as gatherables wake and go.
    return (*m_AllGatherables)[&kind];
}

void Gatherable::RegisterGatherable(Gatherable& gatherable) {
    (*m_AllGatherables)[gatherable.m_Definition].emplace_back(gatherable);
}

void Gatherable::UnregisterGatherable(const Gatherable& gatherable) {
    // Finds the list by m_Definition, which therefore must not change after OnWake. References
    // that have gone empty are cleared out along with it.
    std::erase_if((*m_AllGatherables)[gatherable.m_Definition],
                  [&](const auto& known) { return !known || known == &gatherable; });
}

void Gatherable::OnWake() {
    m_Health = m_InitialHealth;
    RegisterGatherable(*this);
}

void Gatherable::OnDestroy() { UnregisterGatherable(*this); }

Engine::Vec3 Gatherable::GatherPoint() const { return Owner().PointToWorld(m_GatherOffset); }

DamageResult Gatherable::Damage(const DamageInfo& dmgInfo) {
    constexpr float Noticed = 0.01f;
    if (IsSpent() || dmgInfo.Damage < Noticed) return DamageResult::Ignored;
    // Comes before the damage, so that the new behaviours show the first hit too.
    if (!m_Rigged) SpawnBehaviours();
    DamageGatherable(dmgInfo);
    // Spent means below 1, not 0: a hit of 99.5 on 100 leaves 0.5 and returns Critical.
    if (!IsSpent()) return DamageResult::Default;
    DestroyGatherable(dmgInfo);
    return DamageResult::Critical;
}

void Gatherable::DamageGatherable(const DamageInfo& dmgInfo) {
    m_Health = std::clamp(m_Health - dmgInfo.Damage, 0.0f, MostHealth);
    for (const auto& behaviour : m_Behaviours) behaviour->DoHitEffects(dmgInfo);
}

void Gatherable::DestroyGatherable(const DamageInfo& dmgInfo) {
    SetSolid(false);
    for (const auto& behaviour : m_Behaviours) behaviour->DoDestroyEffects(dmgInfo);
}

void Gatherable::SetSolid(bool value) {
    for (auto* collider : Owner().GetAll<Engine::Collider>()) collider->SetEnabled(value);
    if (m_Crown) m_Crown->SetActive(value);
}

void Gatherable::SpawnBehaviours() {
    m_Rigged = m_RiggedTemplate->Make(&Owner());
    // ResetHealth destroys the old copy but leaves its entries in this list.
    m_Behaviours.clear();
    for (auto* behaviour : m_Rigged->GetAll<GatherableBehaviour>()) {
        behaviour->InitializeBehaviour(*this);
        m_Behaviours.emplace_back(behaviour);
    }
    m_BaseVisuals->SetEnabled(false);
}

void Gatherable::ResetHealth() {
    constexpr float Scratch = 0.1f;
    if (m_Health > m_InitialHealth - Scratch) return;
    m_Health = m_InitialHealth;
    if (m_Rigged) m_Rigged->Destroy();
    m_Rigged = nullptr;
    m_BaseVisuals->SetEnabled(true);
    SetSolid(true);
}

void Gatherable::LoadMembers(const Engine::ValueList& members) {
    // Reads in the order of SaveMembers. The health is set directly, so no hit or destroy effects
    // play on loading.
    if (members.at(0).As<bool>() && !m_Rigged) SpawnBehaviours();
    m_Health = members.at(1).As<float>();
    SetSolid(!IsSpent());
}

}  // namespace Trekmont::ResourceGathering
