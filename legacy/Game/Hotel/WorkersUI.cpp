#include "legacy/Game/Hotel/WorkersUI.h"

#include "engine/text/NumberFormat.h"
#include "engine/ui/Label.h"
#include "engine/ui/Widgets.h"
#include "framework/UISystem/CardRow.h"
#include "legacy/Game/Hotel/MotelManager.h"
#include "store/Managers/PlayerDatabase.h"

namespace Hollwick::Motel {

using Engine::Wording;
using Trekmont::UISystem::CardRow;
using Velmora::Game::MoneyPurpose;
using Velmora::Game::PlayerDatabase;

void WorkersUI::OnWake() {
    for (const auto& worker : workers) {
        worker.row->button->OnClick.Add(this, [&worker] {
            if (Data().workersData.GetWorker(worker.type).purchased) WorkerDismissButtonClick(worker.type);
            else WorkerHireButtonClick(worker);
        });
    }
}

void WorkersUI::Refresh() {
    bool isFirst = true;  // of those who can be hired
    for (const auto& worker : workers) {
        const bool isHired = Data().workersData.GetWorker(worker.type).purchased;
        worker.row->Show(isFirst && !isHired ? CardRow::Use::First : CardRow::Use::Later);
        isFirst = isFirst && isHired;
        worker.row->button->SetText(Wording("Motel", isHired ? "Dismiss" : "Hire"));
        worker.priceText->SetText(isHired ? Wording("Motel", "Hired")
                                          : Wording("Motel", "Hiring price", {Engine::FormatDollars(worker.buyPrice)}));
    }
}

bool WorkersUI::TryToHireWorker(const WorkersUI_Template& worker) {
    if (!PlayerDatabase::Instance()->TryBuy(worker.buyPrice, true, MoneyPurpose::Wages)) return false;
    Data().workersData.GetWorker(worker.type).purchased = true;
    if (worker.type == WorkerType::Cleaner)
        for (auto& room : Data().motelRooms) room.dirtyValue = 0;
    return true;
}

void WorkersUI::WorkerHireButtonClick(const WorkersUI_Template& worker) {
    if (!TryToHireWorker(worker)) return;
    OnWorkerHire(worker.type);
    MotelManager::Instance->OnChanged();
}

void WorkersUI::WorkerDismissButtonClick(WorkerType type) {
    Data().workersData.GetWorker(type).purchased = false;
    OnWorkerDismiss(type);
    MotelManager::Instance->OnChanged();
}

}  // namespace Hollwick::Motel
