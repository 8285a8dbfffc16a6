/*
 * Supplies ApplicantsUI with the workers of one kind, stockers or storage workers, and carries out
 * hiring and dismissal through the staff's save data. workerType picks the catalogue and goes
 * along with each change of staff. Both pages depend on the storage room: without it Posts is
 * empty and OpenUI shows a message.
 */
#include "store/UI/Computer/WorkerHireUI.h"

#include "engine/scene/SceneObject.h"
#include "framework/UISystem/MessageDisplayerUI.h"
#include "store/Game/Office/OfficeUpgrade.h"
#include "store/Game/Office/VelmoraController.h"
#include "store/Game/Office/Workers/WorkersManager.h"
#include "store/Managers/ContainerManager.h"
#include "store/Managers/PlayerDatabase.h"
#include "store/ScriptableObjects/Workers/BaseWorkersScriptableObject.h"

namespace Velmora::Game::Computer::UI {

using Trekmont::UISystem::MessageDisplayerUI;

namespace {

Managers::WorkerSaveDataHolder& Staff() { return Managers::WorkersManager::Instance()->WorkersSaveDataHolder(); }

bool HasWarehouse() { return VelmoraController::Instance->officeUpgrade->HasWarehouse(); }

}  // namespace

void WorkerHireUI::OpenUI() {
    ApplicantsUI::OpenUI();
    storageNoUnlockedMessage->SetActive(!HasWarehouse());
}

std::vector<ApplicantsUI::Post> WorkerHireUI::Posts() const {
    if (!HasWarehouse()) return {};
    const auto& catalogue = *ContainerManager::Instance;
    const bool isStorage = workerType == WorkerType::StorageWorker;
    std::vector<Post> posts;
    for (const auto& entry :
         (isStorage ? catalogue.baseStorageWorkerData : catalogue.baseAisleWorkerData)->allWorkerDataList) {
        const auto& worker = entry->workerData;
        // The pointer leads into the catalogue and not to a copy, so the catalogue's entry must
        // outlive the post.
        posts.push_back({&worker, Staff().HasWorker(worker.specialId), {}});
    }
    return posts;
}

void WorkerHireUI::Hire(const Post& post, bool isTodayFree) {
    // HireWorker pays the first day at once, so give the money back in advance.
    if (isTodayFree) PlayerDatabase::Instance()->Change(post.worker->dailySalary, MoneyPurpose::Wages, false);
    // On a free day with 100 in hand and a salary of 40, the money goes to 140 above and back to
    // 100 here.
    Staff().HireWorker(*post.worker, workerType);
    // This only leads to a notice: the worker is hired by now, even if there is no box in the
    // storage area.
    const bool wouldStandAbout = VelmoraController::Instance->storageboxList_InStorageArea.empty();
    if (wouldStandAbout) MessageDisplayerUI::PushMessageByStringMessage({"General2", "NoStorageBox"}, false);
}

void WorkerHireUI::Dismiss(const Post& post) { Staff().DismissalWorker(*post.worker, workerType); }

bool WorkerHireUI::CanAfford(const Post& post) const {
    return PlayerDatabase::Instance()->money > post.worker->dailySalary;
}

// One flag serves both kinds of worker; the reference lets the caller set it.
bool& WorkerHireUI::Rewarded(PlayerDatabase& profile) const { return profile.warehouseWorkerRewarded; }

}  // namespace Velmora::Game::Computer::UI
