#include "legacy/Game/Hotel/WorkersUI.h"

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
    for (const auto& worker : workers) worker.row->button->OnClick.Add(this, [&worker] { HireOrDismiss(worker); });
}

void WorkersUI::Refresh() {
    bool isFirst = true;  // of those who can be hired
    for (const auto& worker : workers) {
        const bool isHired = Data().IsHired(worker.type);
        worker.row->Show(isFirst && !isHired ? CardRow::Use::First : CardRow::Use::Later);
        isFirst = isFirst && isHired;
        worker.row->button->SetText(Wording("Motel", isHired ? "Dismiss" : "Hire"));
        worker.priceText->SetText(isHired ? Wording("Motel", "Hired") : Wording(Price(worker.price)));
    }
}

void WorkersUI::HireOrDismiss(const Worker& worker) {
    const bool isHired = Data().IsHired(worker.type);
    if (!isHired && !PlayerDatabase::Instance()->TryBuy(worker.price, true, MoneyPurpose::Wages)) return;
    Data().SetHired(worker.type, !isHired);
    if (!isHired && worker.type == WorkerType::Cleaner)
        for (auto& room : Data().motelRooms) room.dirtyValue = 0;
    MotelManager::Instance->OnChanged();
}

}  // namespace Hollwick::Motel
