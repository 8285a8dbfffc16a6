/*
 * Closes a box of ground to navigation while this component is disabled, by means of an obstacle
 * that OnWake creates and OnDestroy removes along with its object.
 */
#include "legacy/Game/City/NavMeshUpdateOnEnable.h"

#include "engine/navigation/NavObstacle.h"
#include "engine/scene/Scenes.h"

namespace Hollwick {

void NavMeshUpdateOnEnable::OnWake() {
    // On an object of its own, which stays when this one is switched off.
    auto& closed = Engine::Scenes::Add("closed ground").Add<Engine::NavObstacle>();
    closed.SetEnabled(false);
    closed.size = m_NavMeshData.Size();
    closed.centre = m_NavMeshData.Centre();
    m_NavMeshInstance = closed;
    // Waking up disabled counts as being switched off, so the ground is closed from the start.
    if (!Enabled()) OnDisable();
}

void NavMeshUpdateOnEnable::OnEnable() { m_NavMeshInstance->SetEnabled(false); }

void NavMeshUpdateOnEnable::OnDisable() {
    if (!m_NavMeshInstance) return;
    auto& ground = m_NavMeshInstance->Owner();
    // Copied at each closing, so the obstacle lies where the object is now, even if it moved while
    // the ground was open.
    ground.SetPose(Owner().Position(), Owner().Rotation());
    ground.SetLocalScale(Owner().WorldScale());
    m_NavMeshInstance->SetEnabled(true);
}

void NavMeshUpdateOnEnable::OnDestroy() {
    if (m_NavMeshInstance) m_NavMeshInstance->Owner().Destroy();
}

}  // namespace Hollwick
