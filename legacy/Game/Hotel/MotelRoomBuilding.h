#pragma once

#include <array>
#include <vector>

#include "engine/scene/Component.h"

namespace Engine {
class Template;
}
namespace Hollwick {
class BuildProgress;
class WorkerController;
}  // namespace Hollwick

namespace Hollwick::Motel {

class MotelManager;

/// The next room under construction: its outline, the part that is finished, and two people who hammer. The remaining
/// time belongs to the saved motel.
class MotelRoomBuilding : public Engine::Component {
public:
    static constexpr float buildTimerStart = 1;

    Engine::Ref<MotelManager> motelManager;  // none: the one that it belongs to
    // A preview of the room and the walls at the row's ends; the left wall is part of the first room only.
    Engine::Ref<Engine::SceneObject> motelHologramRightDoor, motelLeftHologram, motelRightHologram;
    Engine::Ref<Engine::SceneObject> maskTransform;  // the finished part, which rises from the first height to the last
    float maskTransformStartPointYposValue = -3.4f, maskTransformEndPointYposValue = 0;
    Engine::Ref<BuildProgress> circleFill;
    Engine::Ref<Engine::SceneObject> worker1WorkPoint, worker2WorkPoint;
    std::array<Engine::Ref<const Engine::Template>, 2> workerPrefab;

    /// Days left.
    float BuildTimer() const;

    /// Also resumes the work of a loaded game.
    void StartBuilding();
    void StopBuilding();

    void OnWake() override;
    void OnEnable() override;

private:
    void Build(float days);
    void RefreshBuilding() const;
    void UpdateHologramPositions(int unlockLevel) const;
    void CompleteBuilding();
    void SpawnNewWorker(const Engine::SceneObject& place, std::size_t prefabIndex);

    std::vector<Engine::Ref<WorkerController>> workers;
};

}  // namespace Hollwick::Motel
