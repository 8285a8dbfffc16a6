#pragma once

#include <vector>

#include "engine/scene/Component.h"

namespace Velmora::Game {

class FurnitureInteract;
class Placeable;

/// A chair for a tired worker. It can't be moved while it is in use.
class WorkerChairController : public Engine::Component {
public:
    std::vector<Engine::Ref<Engine::SceneObject>> walkPoint;  // places from which it can be reached
    Engine::Ref<Engine::SceneObject> sitPoint;

    /// Somebody is sitting there, or is on the way.
    bool HasWorker() const { return hasWorker; }
    void SetHasWorker(bool value);

    void OnWake() override;
    void OnEnable() override;
    void OnStart() override;
    void OnDisable() override;

private:
    void Enter();
    void Leave();

    Engine::Ref<Placeable> placeable;
    Engine::Ref<FurnitureInteract> furnitureInteract;
    bool hasWorker = false;
};

}  // namespace Velmora::Game
