#include "legacy/Game/BuildingHouse/WorkerController.h"

#include "engine/animation/Animator.h"
#include "engine/core/Random.h"
#include "engine/scene/SceneObject.h"
#include "framework/Movement/Walker.h"
#include "legacy/Game/BuildingHouse/HouseBuildController.h"

namespace Hollwick {

Trekmont::Walker& WorkerController::Legs() const { return *Owner().Get<Trekmont::Walker>(); }

void WorkerController::OnWake() {
    Owner().Get<Engine::Animator>()->OnClipEvent.Add(this, [this](const std::string& event) {
        if (event == "CompleteBuild") blow.PlayAtPosition(Owner().Position());
    });
}

void WorkerController::OnEnable() {
    if (isHotelWorker) Owner().Get<Engine::Animator>()->SetBool("Nail", true);
}

void WorkerController::Setup(HouseBuildController& site, int firstPoint) {
    houseBuildController = site;
    Legs().goesOnByItself = true;
    doing = StartSequence(Work(firstPoint));
}

Engine::Sequence WorkerController::Work(int point) {
    auto& animator = *Owner().Get<Engine::Animator>();
    for (;; ++point) {
        const auto& points = houseBuildController->workPoints;
        co_await Legs().GoTo(points[static_cast<std::size_t>(point) % points.size()].Get());
        animator.SetBool("Nail", true);
        co_await Engine::Seconds(Engine::Random::Range(5.0f, 9.0f));
        animator.SetBool("Nail", false);
    }
}

void WorkerController::GotoExit() {
    StopSequence(doing);
    Owner().Get<Engine::Animator>()->SetBool("Nail", false);
    doing = StartSequence(Leave());
}

Engine::Sequence WorkerController::Leave() {
    co_await Legs().GoTo(houseBuildController->workerGoToExitPoint.Get());
    Owner().Destroy();
}

}  // namespace Hollwick
