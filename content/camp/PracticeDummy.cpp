/*
 * Makes a figure lean under a blow and swing back, or fall over and rise again. Topple and StandUp
 * are not called from within the class: they have to be tied to its death and its revival. Topple
 * must run before TakeBlow handles the last blow, since a kinematic body would ignore the push.
 */
#include "content/camp/PracticeDummy.h"

#include "engine/physics/Rigidbody.h"
#include "engine/scene/SceneObject.h"
#include "engine/scene/Tween.h"
#include "framework/Vitals/DamageInfo.h"
#include "framework/Vitals/IHealthManager.h"
#include "framework/Vitals/RagdollDeathModule.h"

namespace Velmora {

void PracticeDummy::OnWake() {
    m_Place = Owner().LocalPosition();
    m_Upright = Owner().LocalRotation();
}

/// The cap follows the head, always a little late.
void PracticeDummy::OnStart() { Owner().Get<Trekmont::RagdollDeathModule>()->DoDisableEffects(); }

void PracticeDummy::TakeBlow(const Trekmont::DamageInfo& blow) {
    if (Owner().Get<Trekmont::IHealthManager>()->IsAlive()) Sway(blow.HitDirection);
    else FallAwayFrom(blow.HitDirection);
}

/// Even if the blow was only an arrow.
void PracticeDummy::FallAwayFrom(Engine::Vec3 blow) {
    constexpr float Speed = 2, Shoulders = 1.5f;
    auto& body = *Owner().Get<Engine::Rigidbody>();
    const auto away = Engine::Normalized({blow.x, 0, blow.z});
    // Multiplied by the mass, the impulse gives the same speed to a dummy of any weight. It acts
    // at the shoulders, so that the body tips over.
    body.AddForceAt(away * Speed * body.Mass(), Owner().PointToWorld({0, Shoulders, 0}), Engine::ForceMode::Impulse);
}

void PracticeDummy::Sway(Engine::Vec3 blow) {
    constexpr float Lean = 9;  // degrees
    const auto across = glm::cross(Engine::Up, blow);
    // A blow from straight above or below gives no axis to lean about, and normalizing a zero
    // vector would spoil the rotation.
    if (glm::length(across) < 0.1f) return;
    Owner().SetRotation(glm::angleAxis(glm::radians(Lean), glm::normalize(across)) * Owner().Rotation());
    Engine::Tween::RotateLocal(Owner(), m_Upright, 0.5f).SetEase(Engine::Ease::BackOut);
}

void PracticeDummy::Topple() {
    // A sway that is still running would turn the body against the physics.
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
