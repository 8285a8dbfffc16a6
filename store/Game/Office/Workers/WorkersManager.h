#pragma once

#include "store/Managers/GameManager.h"

namespace Velmora::Game::Managers {

/// Knows who works in the shop, and what they are owed.
class WorkersManager : public Engine::Component {
public:
    /// The one that the store's game manager holds.
    static WorkersManager* Instance() { return GameManager::Find<WorkersManager>(); }

    int TodayTotalSalaryPrice_allworkers = 0;
};

}  // namespace Velmora::Game::Managers
