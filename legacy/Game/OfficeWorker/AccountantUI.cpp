#include "legacy/Game/OfficeWorker/AccountantUI.h"

#include <utility>

#include "engine/scene/SceneObject.h"
#include "engine/text/NumberFormat.h"
#include "engine/ui/Label.h"
#include "engine/ui/LongList.h"
#include "engine/ui/Widgets.h"
#include "framework/UISystem/MessageDisplayerUI.h"
#include "legacy/Game/Managers/GameSettings.h"
#include "legacy/Game/OfficeWorker/AccountantTable.h"
#include "legacy/Game/OfficeWorker/OfficeBooks.h"
#include "legacy/Game/UI/FaceCard.h"

namespace Hollwick {

void AccountantUI::OnWake() {
    Instance = this;
    list->fill = [this](Engine::SceneObject& card, int entry) { Fill(*card.Get<FaceCard>(), entry); };
}

void AccountantUI::OpenUI(AccountantTable& table) {
    desk = table;
    desk->SetInteractionEnabled(false);
    Open();
    ShowStaff();
}

void AccountantUI::OnClosed() {
    if (desk) desk->SetInteractionEnabled(true);
}

void AccountantUI::ShowStaff() {
    const auto& workers = OfficeBooks::Instance->workers;
    list->SetCount(GameSettings::Instance->officeWorkersHolder.accountants.size() + workers.rentCollectorData.size() +
                   (workers.CanHireRentCollector() ? 1 : 0));
}

void AccountantUI::Fill(FaceCard& card, int entry) {
    const auto& accountants = GameSettings::Instance->officeWorkersHolder.accountants;
    const int collector = entry - static_cast<int>(accountants.size());
    if (collector < 0) ShowAccountant(card, accountants[static_cast<std::size_t>(entry)]);
    else ShowRentCollector(card, collector);
}

void AccountantUI::ShowAccountant(FaceCard& card, const OfficeWorker& worker) {
    worker.characterSprite.ShowIn(*card.portrait);
    card.name->SetText(
        {"PlayerNameTable", (worker.isMale ? "NPCMale" : "NPCFemale") + std::to_string(worker.characterNameIndex)});
    card.ShowFacts({{"Office", "Reports a day", {std::to_string(worker.dailyReportNumber)}},
                    {"Office", "Tax share", {std::to_string(worker.dailyTaxValue)}},
                    {"Office", "Salary", {Engine::FormatNumber(worker.dailySalaryPrice, "$#,##0")}}});
    const auto* hired = OfficeBooks::Instance->Accountant();
    const bool isHired = hired == &worker;
    const bool isFirst = &worker == &GameSettings::Instance->officeWorkersHolder.accountants.front();
    card.button->style = !hired && isFirst ? Engine::ControlStyle::Primary : Engine::ControlStyle::Plain;
    Bind(card, isHired, [&worker, isHired] {
        if (isHired) OfficeBooks::Instance->DismissAccountant();
        else OfficeBooks::Instance->HireAccountant(worker);
    });
}

void AccountantUI::ShowRentCollector(FaceCard& card, int index) {
    const auto& hired = OfficeBooks::Instance->workers.rentCollectorData;
    const auto& terms = GameSettings::Instance->officeWorkersHolder.rentCollectors.front();
    const bool isHired = index < static_cast<int>(hired.size());
    card.button->style = Engine::ControlStyle::Plain;
    collectorPortrait.ShowIn(*card.portrait);
    card.name->SetText({"Talk", "RentCollector role"});
    card.ShowFacts({{"Office", "Rents a day", {std::to_string(terms.collectRentCountInDay)}},
                    {"Office", "Salary", {Engine::FormatNumber(terms.dailySalary, "$#,##0")}}});
    Bind(card, isHired, [index, isHired] {
        if (isHired) OfficeBooks::Instance->DismissRentCollector(index);
        else OfficeBooks::Instance->HireRentCollector();
    });
}

void AccountantUI::Bind(FaceCard& card, bool isHired, std::function<void()> choose) {
    card.button->SetText({"Office", isHired ? "Dismiss" : "Hire"});
    card.button->OnClick.Set(this, [this, isHired, name = card.name->Text(), choose = std::move(choose)] {
        choose();
        Trekmont::UISystem::MessageDisplayerUI::PushMessageByStringMessage(
            {"Office", isHired ? "Dismissed" : "Hired", {name}}, false);
        ShowStaff();
    });
}

}  // namespace Hollwick
