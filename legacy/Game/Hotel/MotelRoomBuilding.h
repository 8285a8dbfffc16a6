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

/// Where the next room is being built: its outline, what of it stands already, and two people who hammer. The time that
/// is left belongs to the saved motel.
class MotelRoomBuilding : public Engine::Component {
public:
    static constexpr float buildTimerStart = 1;

    Engine::Ref<MotelManager> motelManager;
    // What the room and the walls at the row's ends will look like; the left wall is part of the first room only.
    Engine::Ref<Engine::SceneObject> motelHologramRightDoor, motelLeftHologram, motelRightHologram;
    Engine::Ref<Engine::SceneObject> maskTransform;  // what stands already, rising from the first height to the last
    float maskTransformStartPointYposValue = -3.4f, maskTransformEndPointYposValue = 0;
    Engine::Ref<BuildProgress> circleFill;
    Engine::Ref<Engine::SceneObject> worker1WorkPoint, worker2WorkPoint;
    std::array<Engine::Ref<const Engine::Template>, 2> workerPrefab;

    /// Days that are left.
    float BuildTimer() const;

    /// Also goes on with what a loaded game had begun.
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
