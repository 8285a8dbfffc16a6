/*
 * Matches people to cash registers for the hiring page. Posts pairs each staffed register with its
 * worker and hands the remaining applicants to vacant registers in turn. The register travels in
 * the post, so Hire and Dismiss act on it without a search.
 */
#include "store/UI/Computer/CashierWorkersUI.h"

#include <algorithm>

#include "store/Game/Office/Cashier/CashierController.h"
#include "store/Game/Office/VelmoraController.h"
#include "store/Managers/ContainerManager.h"
#include "store/Managers/PlayerDatabase.h"
#include "store/ScriptableObjects/Workers/BaseWorkersScriptableObject.h"

namespace Velmora::Game::Computer::UI {

std::vector<ApplicantsUI::Post> CashierWorkersUI::Posts() const {
    auto registers = VelmoraController::Instance->cashierList;
    std::ranges::sort(registers, {}, [](const auto& cashier) { return cashier->CashierID(); });
    std::vector<const Data::WorkerData*> applicants;
    for (const auto& entry : ContainerManager::Instance->baseCashierWorkerData->allWorkerDataList) {
        const auto sitsAt = [&](const auto& cashier) { return cashier->HiredWorker() == &entry->workerData; };
        // People are compared by address, so HiredWorker has to point into this same data list.
        if (std::ranges::none_of(registers, sitsAt)) applicants.push_back(&entry->workerData);
    }
    std::vector<Post> posts;
    auto applicant = applicants.begin();
    for (const auto& cashier : registers) {
        // With registers 1, 2 and 3 and only 2 staffed, the posts are the first applicant, the
        // worker, and the second applicant. Once the applicants run out, a vacant register gets no
        // post.
        if (const auto* hired = cashier->HiredWorker()) posts.push_back({hired, true, cashier});
        else if (applicant != applicants.end()) posts.push_back({*applicant++, false, cashier});
    }
    return posts;
}

void CashierWorkersUI::Hire(const Post& post, bool isTodayFree) {
    if (post.cashier) post.cashier->SpawnCashierAiOnBuy(*post.worker, isTodayFree);
}

void CashierWorkersUI::Dismiss(const Post& post) {
    if (post.cashier) post.cashier->DismissalWorker();
}

bool& CashierWorkersUI::Rewarded(PlayerDatabase& profile) const { return profile.cashierWorkerRewarded; }

}  // namespace Velmora::Game::Computer::UI
