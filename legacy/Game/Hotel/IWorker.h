#pragma once

namespace Engine {
class SceneObject;
}

namespace Hollwick::Motel {

/// Somebody who works for the motel.
class IWorker {
public:
    virtual ~IWorker() = default;
    virtual void MoveToIdlePosition(const Engine::SceneObject& idlePoint) = 0;
};

}  // namespace Hollwick::Motel
