/*
 * Answers damage with two fades, one over the screen and one on a mark that points to the hit.
 * Their strength comes from the health lost, while the damage itself decides whether they play.
 * While the mark fades, it is placed anew at each update, so it keeps its bearing as the player
 * turns.
 */
#include "framework/UISystem/DamageUI.h"

#include <cmath>

#include "engine/scene/SceneObject.h"
#include "engine/ui/Graphic.h"
#include "engine/ui/Rect.h"
#include "framework/Vitals/DamageInfo.h"
#include "framework/Vitals/IHealthManager.h"

namespace Trekmont::UISystem {

using Engine::Vec3;

void DamageUI::OnAttachment() {
    if (const auto* mark = m_DirectionalIndicatorFader.Image()) m_DamageIndicatorRT = mark->Owner().Get<Engine::Rect>();
    Module<IHealthManager>().onDamageTaken.Add(this, &DamageUI::OnDamageTaken);
}

void DamageUI::OnDamageTaken(const DamageInfo& damageInfo) {
    constexpr float Felt = 1;
    if (damageInfo.Damage <= Felt) return;
    const auto& health = Module<IHealthManager>();
    // A fall from 80 to 50 gives 0.3 before the weight is taken off.
    const float strength = (health.PrevHealth() - health.Health()) / 100 - m_AlphaDamageWeight;
    // A hit point at the origin counts as having no direction.
    if (m_DamageIndicatorRT && !Engine::Approximately(damageInfo.HitPoint, Vec3(0))) {
        m_LastHitPoint = damageInfo.HitPoint;
        m_DirectionalIndicatorFader.DoFadeCycle(*this, strength);
    }
    if (damageInfo.Damage > m_BloodScreenDamageThreshold) m_BloodScreenFader.DoFadeCycle(*this, strength);
}

void DamageUI::OnInterfaceUpdate() {
    if (!m_DirectionalIndicatorFader.Fading()) return;
    const auto bearing = [](Vec3 way) { return std::atan2(way.x, way.z); };
    const Vec3 ahead = Player()->ViewTransform()->Forward();
    // Looking along +z with the hit towards +x gives 90 degrees: the mark sits to the right.
    const float angle = bearing(m_LastHitPoint - Player()->Object().Position()) - bearing(ahead);
    m_DamageIndicatorRT->Owner().SetLocalEuler({0, 0, -glm::degrees(angle)});
    m_DamageIndicatorRT->anchoredPosition = Engine::Vec2(std::sin(angle), std::cos(angle)) * m_DamageIndicatorDistance;
}

}  // namespace Trekmont::UISystem
