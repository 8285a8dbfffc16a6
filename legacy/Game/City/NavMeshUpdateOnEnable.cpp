#include "legacy/Game/City/NavMeshUpdateOnEnable.h"

#include "engine/navigation/NavObstacle.h"
#include "engine/scene/SceneObject.h"

namespace Hollwick {

void NavMeshUpdateOnEnable::OnWake() {
    auto& closed = Owner().Add<Engine::NavObstacle>();
    closed.SetEnabled(false);
    closed.size = m_NavMeshData.Size();
    closed.centre = m_NavMeshData.Centre();
    closed.SetEnabled(!Enabled());
    m_NavMeshInstance = closed;
}

void NavMeshUpdateOnEnable::OnEnable() { m_NavMeshInstance->SetEnabled(false); }

void NavMeshUpdateOnEnable::OnDisable() {
    if (m_NavMeshInstance) m_NavMeshInstance->SetEnabled(true);
}

}  // namespace Hollwick
