#include "content/camp/HitReaction.h"

#include "engine/scene/SceneObject.h"
#include "engine/scene/Tween.h"
#include "framework/Vitals/DamageInfo.h"
#include "framework/Vitals/IHealthManager.h"

namespace Velmora {

using Engine::Seconds;
using Engine::Tween;
using Engine::Vec3;

void HitReaction::OnInitialized() {
    m_Place = Owner().Position();
    Module<Trekmont::IHealthManager>().onDamageTaken.Add(this, &HitReaction::OnHit);
}

void HitReaction::OnHit(const Trekmont::DamageInfo& damage) {
    if (m_Hop.IsRunning()) return;
    const Vec3 away{damage.HitDirection.x, 0, damage.HitDirection.z};
    const float length = glm::length(away);
    m_Hop = StartSequence(HopBack(length > 0 ? away / length : Vec3(0)));
}

Engine::Sequence HitReaction::HopBack(Vec3 away) {
    m_Cry.PlayAtPosition(Owner().Position() + Vec3(0, 1.5f, 0));
    constexpr float Moment = 2.5f, Back = 0.8f;
    if (m_Step > 0) Tween::Move(Owner(), m_Place + away * m_Step, 0.2f);
    co_await Seconds(Moment);
    if (m_Step > 0) Tween::Move(Owner(), m_Place, Back);
    co_await Seconds(Back);
}

}  // namespace Velmora
