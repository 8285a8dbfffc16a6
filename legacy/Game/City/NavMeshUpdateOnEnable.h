#pragma once

#include "engine/core/Bounds.h"
#include "engine/scene/Component.h"

namespace Engine {
class NavObstacle;
}

namespace Hollwick {

/// A piece of ground that people walk on only while this is enabled.
class NavMeshUpdateOnEnable : public Engine::Component {
public:
    Engine::Bounds m_NavMeshData;  // as the object sees it

    void OnWake() override;
    void OnEnable() override;
    void OnDisable() override;

private:
    Engine::Ref<Engine::NavObstacle> m_NavMeshInstance;  // keeps them away meanwhile
};

}  // namespace Hollwick
