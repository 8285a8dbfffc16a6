#include "content/camp/PracticeDummy.h"

#include "engine/physics/Rigidbody.h"
#include "engine/scene/SceneObject.h"
#include "engine/scene/Tween.h"
#include "framework/Vitals/IHealthManager.h"

namespace Velmora {

void PracticeDummy::OnWake() {
    m_Place = Owner().LocalPosition();
    m_Upright = Owner().LocalRotation();
}

void PracticeDummy::Topple() {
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
