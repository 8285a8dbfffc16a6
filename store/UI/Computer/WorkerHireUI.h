#pragma once

#include "store/Game/Office/Workers/WorkerType.h"
#include "store/UI/Computer/ApplicantsUI.h"

namespace Velmora::Game::Computer::UI {

/// The page of the stockers, or that of the storage workers.
class WorkerHireUI : public ApplicantsUI {
public:
    WorkerType workerType = WorkerType::StorageWorker;
    Engine::Ref<Engine::SceneObject> storageNoUnlockedMessage;  // instead of the list, if there is no storage room

    void OpenUI() override;

protected:
    std::vector<Post> Posts() const override;
    void Hire(const Post& post, bool isTodayFree) override;
    void Dismiss(const Post& post) override;
    bool CanAfford(const Post& post) const override;
    bool& Rewarded(PlayerDatabase& profile) const override;
};

}  // namespace Velmora::Game::Computer::UI
