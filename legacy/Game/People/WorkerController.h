#pragma once

#include <vector>

#include "engine/scene/Component.h"

namespace Engine {
class Animator;
class NavAgent;
}  // namespace Engine

namespace Hollwick {

class HouseBuildController;

/// Builds a house part by part, and leaves when it stands.
class WorkerController : public Engine::Component {
public:
    Engine::Ref<HouseBuildController> houseBuildController;
    Engine::Ref<Engine::NavAgent> agent;
    Engine::Ref<Engine::Animator> animator;
    std::vector<Engine::Ref<Engine::SceneObject>> currentBuildableObject;  // the parts to build now
    int currentBuildableObjectIndex = 0;
    bool moving = false;
    bool goToExit = false;
    bool isHotelWorker = false;  // only looks busy

    void Setup();
    void SelectNewBuildObject();
    void StarBuild();
    /// A blow of the hammer: the part is done.
    void CompleteBuild();
    void GotoExit();

    void OnWake() override;
    void OnFrame() override;
};

}  // namespace Hollwick
