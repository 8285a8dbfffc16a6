/*
 * Shows the construction of the next room and turns it into a finished one when its time is up.
 * StartBuilding moves the site to the room's place and brings in two workers, Build takes passing
 * time off the saved timer, and CompleteBuilding adds the room to the record. The manager's
 * buildingNewMotelRoom flag has to be set before StartBuilding, since waking the site checks it.
 */
#include "legacy/Game/Hotel/MotelRoomBuilding.h"

#include "engine/animation/Animator.h"
#include "engine/scene/SceneObject.h"
#include "engine/scene/Template.h"
#include "framework/World/WorldEvents.h"
#include "legacy/Game/BuildingHouse/BuildProgress.h"
#include "legacy/Game/BuildingHouse/WorkerController.h"
#include "legacy/Game/Car/CarStore.h"
#include "legacy/Game/Hotel/MotelManager.h"
#include "legacy/Game/Hotel/Room.h"
#include "legacy/SDK/GAZumo.h"

namespace Hollwick::Motel {

void MotelRoomBuilding::OnWake() {
    if (!motelManager) motelManager = Owner().GetInParents<MotelManager>();
    // A site that the scene has switched off wakes only when work begins.
    if (!motelManager->Data().buildingNewMotelRoom) StopBuilding();
}

float MotelRoomBuilding::BuildTimer() const { return motelManager->Data().buildTimer; }

void MotelRoomBuilding::StartBuilding() {
    // Removes workers of an earlier start, so that a repeated call does not double them.
    StopBuilding();
    // This may wake the site for the first time, and OnWake finds the manager that the next lines
    // use.
    Owner().SetActive(true);
    UpdateHologramPositions(motelManager->Data().motelUnlockLevel);
    SpawnNewWorker(*worker1WorkPoint, 0);
    SpawnNewWorker(*worker2WorkPoint, 1);
    RefreshBuilding();
}

void MotelRoomBuilding::StopBuilding() {
    for (const auto& worker : workers)
        if (worker) worker->Owner().Destroy();
    workers.clear();
    Owner().SetActive(false);
}

void MotelRoomBuilding::SpawnNewWorker(const Engine::SceneObject& place, std::size_t prefabIndex) {
    auto& person = workerPrefab.at(prefabIndex)->Make(place.Position(), place.Rotation());
    person.Get<Engine::Animator>()->Play("Nail", static_cast<float>(prefabIndex) * 0.5f);  // out of step
    workers.emplace_back(*person.Get<WorkerController>());
}

void MotelRoomBuilding::UpdateHologramPositions(int unlockLevel) const {
    const auto next = static_cast<std::size_t>(unlockLevel);
    // The level equals the index of the next room: with two finished it is 2, the third. A full
    // row has no next room, and the site stays where it is.
    if (next >= motelManager->modelSuiteList.size()) return;
    const auto& room = motelManager->modelSuiteList[next]->Owner();
    Owner().SetPose(room.Position(), room.Rotation());
    motelLeftHologram->SetActive(unlockLevel == 0);
}

void MotelRoomBuilding::OnEnable() {
    // Bound to the enabled state, so switching the site off in StopBuilding also stops the timer.
    WhileEnabled(Trekmont::WorldManagement::WorldEvents::TimePassed, this, &MotelRoomBuilding::Build);
}

void MotelRoomBuilding::Build(float days) {
    motelManager->Data().buildTimer -= days;
    if (BuildTimer() <= 0) CompleteBuilding();
    else RefreshBuilding();
}

void MotelRoomBuilding::RefreshBuilding() const {
    // With 0.25 days left of 1, done is 0.75 and the mask stands at -0.85 between -3.4 and 0. The
    // clamp covers timers outside that range.
    const float done = Engine::Clamp01(1 - BuildTimer() / buildTimerStart);
    circleFill->Show(done);
    const float height = glm::mix(maskTransformStartPointYposValue, maskTransformEndPointYposValue, done);
    maskTransform->SetLocalPosition({0, height, 0});
}

void MotelRoomBuilding::CompleteBuilding() {
    auto& data = motelManager->Data();
    data.buildingNewMotelRoom = false;
    MotelRoomData room;
    // Raised before use, so the room finished at level 2 gets number 3.
    room.motelNo = ++data.motelUnlockLevel;
    data.motelRooms.push_back(room);
    constexpr float Deep = 4.6f;
    if (CarStore::Instance) CarStore::Instance->ClearSite(Owner(), motelManager->roomWidth, Deep);
    Velmora::GAZumo::SendEvent("MotelRoomBuildCompleted");
    StopBuilding();
    // Last, because it needs the new level and the cleared flag to show the room, move the right
    // wall and offer the next sign.
    motelManager->RefreshMotels();
}

}  // namespace Hollwick::Motel
