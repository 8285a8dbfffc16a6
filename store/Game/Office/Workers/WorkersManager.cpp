/*
 * Puts the staff list into the saved game and, on loading, replaces it whole and announces it,
 * whereupon WorkerSpawner brings the workers in.
 */
#include "store/Game/Office/Workers/WorkersManager.h"

#include "engine/core/Log.h"
#include "store/Managers/GameManager.h"

namespace Velmora::Game::Managers {

WorkersManager* WorkersManager::Instance() {
    return GameManager::Instance ? GameManager::Instance->WorkersManager() : nullptr;
}

Engine::ValueList WorkersManager::SaveMembers() {
    return {std::static_pointer_cast<Engine::Record>(workersSaveDataHolder)};
}

void WorkersManager::LoadMembers(const Engine::ValueList& members) {
    auto saved = members.at(0).AsRecord<WorkerSaveDataHolder>();
    // The present list stays, and nothing is announced.
    if (!saved) return Engine::Log::Error("the saved staff list can't be read", this);
    workersSaveDataHolder = std::move(saved);
    OnWorkerSaveDataLoad(*workersSaveDataHolder);
}

}  // namespace Velmora::Game::Managers
