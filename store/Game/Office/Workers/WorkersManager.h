#pragma once

#include "engine/scene/Component.h"
#include "framework/SaveSystem/ISaveableComponent.h"
#include "store/Game/Office/Workers/WorkerSaveDataHolder.h"
#include "store/Game/Office/Workers/WorkersEvents.h"

namespace Velmora::Game::Managers {

/// Knows who works in the shop, and what they are owed.
class WorkersManager : public Engine::Component, public Trekmont::ISaveableComponent, public WorkersEvents {
public:
    /// The one that the store's game manager holds.
    static WorkersManager* Instance();

    int TodayTotalSalaryPrice_allworkers = 0;  // the evening's report pays it
    int workerCount = 0;                       // cashiers at registers

    WorkerSaveDataHolder& WorkersSaveDataHolder() const { return *workersSaveDataHolder; }

    Engine::ValueList SaveMembers() override;
    void LoadMembers(const Engine::ValueList& members) override;

private:
    std::shared_ptr<WorkerSaveDataHolder> workersSaveDataHolder = std::make_shared<WorkerSaveDataHolder>();
};

}  // namespace Velmora::Game::Managers
