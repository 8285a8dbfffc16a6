#include "framework/UISystem/DamageUI.h"

#include <cmath>

#include "engine/scene/SceneObject.h"
#include "engine/ui/Graphic.h"
#include "engine/ui/Rect.h"
#include "framework/Vitals/DamageInfo.h"
#include "framework/Vitals/IHealthManager.h"

namespace Trekmont::UISystem {

using Engine::Vec3;

void DamageUI::OnAttachment() { GetModule<IHealthManager>()->onDamageTaken.Add(this, &DamageUI::OnDamageTaken); }

void DamageUI::OnDamageTaken(const DamageInfo& damage) {
    constexpr float Felt = 1;
    if (damage.Damage <= Felt) return;
    const auto& health = *GetModule<IHealthManager>();
    const float strength = (health.PrevHealth() - health.Health()) / 100 - m_AlphaDamageWeight;
    if (!Engine::Approximately(damage.HitPoint, Vec3(0))) {
        m_LastHitPoint = damage.HitPoint;
        m_DirectionalIndicatorFader.DoFadeCycle(*this, strength);
    }
    if (damage.Damage > m_BloodScreenDamageThreshold) m_BloodScreenFader.DoFadeCycle(*this, strength);
}

void DamageUI::OnInterfaceUpdate() {
    if (!m_DirectionalIndicatorFader.Fading()) return;
    const auto bearing = [](Vec3 way) { return std::atan2(way.x, way.z); };
    const Vec3 ahead = Player()->ViewTransform()->Forward();
    const float angle = bearing(m_LastHitPoint - Player()->Object().Position()) - bearing(ahead);
    auto& mark = m_DirectionalIndicatorFader.Image()->Owner();
    mark.SetLocalEuler({0, 0, -glm::degrees(angle)});
    mark.Get<Engine::Rect>()->anchoredPosition =
        Engine::Vec2(std::sin(angle), std::cos(angle)) * m_DamageIndicatorDistance;
}

}  // namespace Trekmont::UISystem
