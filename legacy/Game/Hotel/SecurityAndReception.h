#pragma once

#include "engine/scene/Component.h"
#include "legacy/Game/Hotel/IWorker.h"

namespace Hollwick::Motel {

/// Walks to a post and stays there. Those who can talk do so from then on.
class SecurityAndReception : public Engine::Component, public IWorker {
public:
    void MoveToIdlePosition(const Engine::SceneObject& idlePoint) override;

private:
    Engine::Sequence GoAndStay(Engine::Ref<const Engine::SceneObject> post);
};

}  // namespace Hollwick::Motel
