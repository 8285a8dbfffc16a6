#pragma once

#include "engine/scene/Component.h"
#include "framework/SaveSystem/ISaveableComponent.h"
#include "store/Game/Office/Workers/WorkerSaveDataHolder.h"
#include "store/Game/Office/Workers/WorkersEvents.h"

namespace Velmora::Game::Managers {

/// Knows the shop's staff, and what they are owed.
class WorkersManager : public Engine::Component, public Trekmont::ISaveableComponent, public WorkersEvents {
public:
    /// The one on the store's game manager.
    static WorkersManager* Instance();

    int TodayTotalSalaryPrice_allworkers = 0;  // paid in the evening
    int workerCount = 0;                       // number of cashiers

    WorkerSaveDataHolder& WorkersSaveDataHolder() const { return *workersSaveDataHolder; }

    Engine::ValueList SaveMembers() override;
    void LoadMembers(const Engine::ValueList& members) override;

private:
    std::shared_ptr<WorkerSaveDataHolder> workersSaveDataHolder = std::make_shared<WorkerSaveDataHolder>();
};

}  // namespace Velmora::Game::Managers
