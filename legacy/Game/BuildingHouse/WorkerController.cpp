/*
 * Runs a builder as one endless sequence: he takes a side of the site, walks to each of its parts
 * in turn and hammers there until the part is switched to built. Setup starts that loop and
 * GotoExit replaces it with the walk off the site. A hotel worker skips both and just plays the
 * hammering animation.
 */
#include "legacy/Game/BuildingHouse/WorkerController.h"

#include "engine/animation/Animator.h"
#include "engine/core/Random.h"
#include "engine/scene/SceneObject.h"
#include "framework/Movement/Walker.h"
#include "legacy/Game/BuildingHouse/HouseBuildController.h"
#include "legacy/Game/BuildingHouse/SitePart.h"
#include "legacy/Game/People/GoAndVanish.h"

namespace Hollwick {

Trekmont::Walker& WorkerController::Legs() const { return *Owner().Get<Trekmont::Walker>(); }

void WorkerController::OnWake() {
    Owner().Get<Engine::Animator>()->OnClipEvent.Add(this, [this](const std::string& event) {
        // Only the sound hangs on this clip event; the part itself is finished by the timer in
        // StarBuild.
        if (event == "CompleteBuild") blow.PlayAtPosition(Owner().Position());
    });
}

void WorkerController::OnEnable() {
    if (isHotelWorker) Owner().Get<Engine::Animator>()->SetBool("Nail", true);
}

void WorkerController::Setup(HouseBuildController& site) {
    if (isHotelWorker) return;
    houseBuildController = site;
    if (!site.buildableList.empty()) doing = StartSequence(Work());
}

Engine::Sequence WorkerController::Work() {
    for (;;) {
        co_await SelectNewBuildObject();
        // Without this wait, sides with no parts would keep the loop spinning within a single
        // frame.
        co_await Engine::NextFrame();  // a side may have no parts
    }
}

Engine::Sequence WorkerController::SelectNewBuildObject() {
    for (const auto& currentBuildableObject : houseBuildController->GetBuildableObjectInList().buildables) {
        co_await Legs().GoTo(currentBuildableObject->workPoint.Get());
        co_await StarBuild(*currentBuildableObject);
    }
}

Engine::Sequence WorkerController::StarBuild(const SitePart& part) {
    auto& animator = *Owner().Get<Engine::Animator>();
    animator.SetBool("Nail", true);
    co_await Engine::Seconds(Engine::Random::Range(5.0f, 9.0f));
    animator.SetBool("Nail", false);
    part.CompleteBuilding();
}

void WorkerController::GotoExit() {
    if (isHotelWorker) return;
    // Has to come first, or the old loop would go on sending him to parts while he leaves.
    StopSequence(doing);
    // The stop may have cut StarBuild short before it could clear this itself.
    Owner().Get<Engine::Animator>()->SetBool("Nail", false);
    doing = StartSequence(GoAndVanish(Owner(), houseBuildController->workerGoToExitPoint));
}

}  // namespace Hollwick
