#pragma once

#include "engine/core/Bounds.h"
#include "engine/scene/Component.h"

namespace Engine {
class NavObstacle;
}

namespace Hollwick {

/// Ground that people walk on only while this is enabled.
class NavMeshUpdateOnEnable : public Engine::Component {
public:
    Engine::Bounds m_NavMeshData;  // in the object's own space

    void OnWake() override;
    void OnEnable() override;
    void OnDisable() override;
    void OnDestroy() override;

private:
    Engine::Ref<Engine::NavObstacle> m_NavMeshInstance;  // keeps people away while this is disabled
};

}  // namespace Hollwick
