#pragma once

#include "store/Game/Office/Workers/WorkerType.h"
#include "store/UI/Computer/ApplicantsUI.h"

namespace Velmora::Game::Computer::UI {

/// Those who fill the shelves, or those who keep the storage room.
class WorkerHireUI : public ApplicantsUI {
public:
    WorkerType workerType = WorkerType::StorageWorker;

protected:
    std::vector<Post> Posts() const override;
    void Hire(const Post& post, bool isTodayFree) override;
    void Dismiss(const Post& post) override;
    bool& Rewarded(PlayerDatabase& profile) const override;
};

}  // namespace Velmora::Game::Computer::UI
