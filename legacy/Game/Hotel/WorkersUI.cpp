/*
 * Lists the workers for hire and handles hiring and dismissal. Hiring takes the price, sets the
 * saved `purchased` flag, raises OnWorkerHire and then tells the manager of the change. Dismissal
 * asks first, then clears the flag and reports in the same order, so listeners to either event
 * find the flag up to date.
 */
#include "legacy/Game/Hotel/WorkersUI.h"

#include <algorithm>

#include "engine/scene/SceneObject.h"
#include "engine/text/NumberFormat.h"
#include "engine/ui/Graphic.h"
#include "engine/ui/Label.h"
#include "engine/ui/LongList.h"
#include "engine/ui/Widgets.h"
#include "legacy/Game/Hotel/MotelManager.h"
#include "legacy/Game/Hotel/Room.h"
#include "legacy/Game/UI/FaceCard.h"
#include "legacy/Game/UI/QuestionUI.h"
#include "store/Managers/PlayerDatabase.h"

namespace Hollwick::Motel {

using Engine::Wording;
using Velmora::Game::MoneyPurpose;
using Velmora::Game::PlayerDatabase;

void WorkersUI::OnWake() {
    list->fill = [this](Engine::SceneObject& card, int entry) {
        Fill(*card.Get<FaceCard>(), workers[static_cast<std::size_t>(entry)]);
    };
}

void WorkersUI::Refresh() { list->SetCount(workers.size()); }

void WorkersUI::Fill(FaceCard& card, const WorkersUI_Template& worker) const {
    const auto isHired = [](const WorkersUI_Template& one) { return Data().workersData.GetWorker(one.type).purchased; };
    const bool hired = isHired(worker);
    // The first worker in list order who isn't hired yet, or the end if all are.
    const auto next = std::ranges::find_if_not(workers, isHired);
    worker.portrait.ShowIn(*card.portrait);
    card.Owner().Get<Engine::Box>()->style.fill = worker.portrait.colour;
    card.name->SetText({"Motel", worker.name});
    card.ShowFacts({{"Motel", worker.duty},
                    hired ? Wording() : Wording("Motel", "Hiring price", {Engine::FormatDollars(worker.buyPrice)})});
    // Compares addresses, so `worker` has to be an element of `workers` and not a copy. If only
    // the first of three is hired, the second gets the primary button.
    const bool isNext = next != workers.end() && &*next == &worker;
    card.button->style = isNext ? Engine::ControlStyle::Primary : Engine::ControlStyle::Plain;
    card.ShowHired(hired);
    // Both handlers refer to the entry in `workers`, so that list mustn't be changed while the
    // cards are in use.
    card.button->OnClick.Set(this, [&worker] { WorkerHireButtonClick(worker); });
    card.dismissButton->OnClick.Set(this, [&worker] { AskToDismiss(worker); });
}

bool WorkersUI::TryToHireWorker(const WorkersUI_Template& worker) {
    // Nothing is changed unless the payment succeeds.
    if (!PlayerDatabase::Instance()->TryBuy(worker.buyPrice, true, MoneyPurpose::Wages)) return false;
    Data().workersData.GetWorker(worker.type).purchased = true;
    // A new cleaner clears all the rooms at once. From then on, Room adds no dirt in the morning
    // while he is employed.
    if (worker.type == WorkerType::Cleaner)
        for (const auto& room : MotelManager::Instance->modelSuiteList) room->Clean();
    return true;
}

void WorkersUI::WorkerHireButtonClick(const WorkersUI_Template& worker) {
    if (!TryToHireWorker(worker)) return;
    OnWorkerHire(worker.type);
    MotelManager::Instance->OnChanged();
}

void WorkersUI::AskToDismiss(const WorkersUI_Template& worker) {
    const Wording price("Motel", "Hiring again", {Engine::FormatDollars(worker.buyPrice)});
    // Copies the type, so the answer doesn't depend on the entry still being there.
    QuestionUI::Instance->OpenQuestionUI(Wording("Menu", "Dismiss?") + " " + price).OnApprove([type = worker.type] {
        WorkerDismissButtonClick(type);
    });
}

void WorkersUI::WorkerDismissButtonClick(WorkerType type) {
    Data().workersData.GetWorker(type).purchased = false;
    OnWorkerDismiss(type);
    MotelManager::Instance->OnChanged();
}

}  // namespace Hollwick::Motel
