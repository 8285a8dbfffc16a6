/*
 * Offers a chair to the shop's VelmoraController while it stands in its place, and withdraws it
 * once it is moved or disabled. The chair's own flag tells whether a worker has reserved it, and
 * its furniture interaction is switched off meanwhile.
 */
#include "store/Game/Office/Workers/WorkerChairController.h"

#include "engine/scene/SceneObject.h"
#include "store/Game/Buildable/Placeable.h"
#include "store/Game/Furniture/FurnitureInteract.h"
#include "store/Game/Office/VelmoraController.h"

namespace Velmora::Game {

void WorkerChairController::OnWake() {
    placeable = Owner().Get<Placeable>();
    furnitureInteract = Owner().Get<FurnitureInteract>();
}

void WorkerChairController::OnEnable() {
    WhileEnabled(placeable->OnPlaced, this, &WorkerChairController::Enter);
    WhileEnabled(placeable->OnPlaceMoveStart, this, &WorkerChairController::Leave);
}

void WorkerChairController::OnStart() {
    // A chair that is still being placed waits for OnPlaced.
    if (!placeable->BuildingMoveActive()) Enter();
}

void WorkerChairController::OnDisable() { Leave(); }

void WorkerChairController::Enter() {
    if (VelmoraController::Instance) VelmoraController::Instance->AddWorkerChair(*this);
}

void WorkerChairController::Leave() {
    if (VelmoraController::Instance) VelmoraController::Instance->RemoveWorkerChair(*this);
}

void WorkerChairController::SetHasWorker(bool value) {
    hasWorker = value;
    furnitureInteract->SetInteractionEnabled(!value);
}

}  // namespace Velmora::Game
