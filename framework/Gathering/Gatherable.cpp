#include "framework/Gathering/Gatherable.h"

#include <algorithm>

#include "engine/physics/Collider.h"
#include "engine/render/MeshRenderer.h"
#include "engine/scene/SceneObject.h"
#include "engine/scene/Template.h"
#include "framework/Gathering/GatherableBehaviour.h"
#include "framework/Vitals/DamageInfo.h"

namespace Trekmont::ResourceGathering {

Engine::Vec3 Gatherable::GatherPoint() const { return Owner().PointToWorld(m_GatherOffset); }

DamageResult Gatherable::Damage(const DamageInfo& damage) {
    constexpr float Noticed = 0.01f;
    if (IsSpent() || damage.Damage < Noticed) return DamageResult::Ignored;
    if (!m_Rigged) SpawnBehaviours();
    m_Health = std::max(m_Health - damage.Damage, 0.0f);
    const auto behaviours = m_Rigged->GetAll<GatherableBehaviour>();
    for (auto* behaviour : behaviours) behaviour->DoHitEffects(*this, damage);
    if (!IsSpent()) return DamageResult::Default;
    Owner().Get<Engine::Collider>()->SetEnabled(false);
    for (auto* behaviour : behaviours) behaviour->DoDestroyEffects(damage);
    return DamageResult::Critical;
}

void Gatherable::SpawnBehaviours() {
    m_Rigged = m_RiggedTemplate->Make(&Owner());
    Owner().Get<Engine::MeshRenderer>()->SetEnabled(false);
}

void Gatherable::LoadMembers(const Engine::ValueList& members) {
    if (members.at(0).As<bool>() && !m_Rigged) SpawnBehaviours();
    m_Health = members.at(1).As<float>();
    Owner().Get<Engine::Collider>()->SetEnabled(!IsSpent());
}

}  // namespace Trekmont::ResourceGathering
