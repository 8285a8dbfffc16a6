#include "content/camp/PracticeDummy.h"

#include "engine/physics/Rigidbody.h"
#include "engine/scene/SceneObject.h"
#include "engine/scene/Tween.h"
#include "framework/Vitals/DamageInfo.h"
#include "framework/Vitals/IHealthManager.h"

namespace Velmora {

void PracticeDummy::OnWake() {
    m_Place = Owner().LocalPosition();
    m_Upright = Owner().LocalRotation();
}

void PracticeDummy::Sway(const Trekmont::DamageInfo& blow) {
    constexpr float Lean = 9;  // degrees
    const auto across = glm::cross(Engine::Up, blow.HitDirection);
    if (!Owner().Get<Trekmont::IHealthManager>()->IsAlive() || glm::length(across) < 0.1f) return;
    Owner().SetRotation(glm::angleAxis(glm::radians(Lean), glm::normalize(across)) * Owner().Rotation());
    Engine::Tween::RotateLocal(Owner(), m_Upright, 0.5f).SetEase(Engine::Ease::BackOut);
}

void PracticeDummy::Topple() {
    Engine::Tween::KillAll(Owner());
    Owner().Get<Engine::Rigidbody>()->SetKinematic(false);
    StartSequence(Recover());
}

Engine::Sequence PracticeDummy::Recover() {
    co_await Engine::Seconds(m_Rest);
    auto& health = *Owner().Get<Trekmont::IHealthManager>();
    health.RestoreHealth(health.MaxHealth());
}

void PracticeDummy::StandUp() {
    Owner().Get<Engine::Rigidbody>()->SetKinematic(true);
    Engine::Tween::MoveLocal(Owner(), m_Place, 0.5f);
    Engine::Tween::RotateLocal(Owner(), m_Upright, 0.6f).SetEase(Engine::Ease::BackOut);
}

}  // namespace Velmora
