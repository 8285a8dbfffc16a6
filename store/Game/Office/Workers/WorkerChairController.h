#pragma once

#include <vector>

#include "engine/scene/Component.h"

namespace Velmora::Game {

/// A chair for a tired worker.
class WorkerChairController : public Engine::Component {
public:
    std::vector<Engine::Ref<Engine::SceneObject>> walkPoint;  // from where it can be reached
    Engine::Ref<Engine::SceneObject> sitPoint;

    /// Somebody sits there, or is on the way.
    bool HasWorker() const { return hasWorker; }
    void SetHasWorker(bool value) { hasWorker = value; }

private:
    bool hasWorker = false;
};

}  // namespace Velmora::Game
