#include "legacy/Game/OfficeWorker/AccountantUI.h"

#include "engine/scene/SceneObject.h"
#include "engine/text/NumberFormat.h"
#include "engine/ui/Label.h"
#include "engine/ui/LongList.h"
#include "engine/ui/Widgets.h"
#include "legacy/Game/Managers/GameSettings.h"
#include "legacy/Game/OfficeWorker/AccountantTable.h"
#include "legacy/Game/OfficeWorker/OfficeBooks.h"
#include "legacy/Game/UI/FaceCard.h"

namespace Hollwick {

using Engine::Wording;

void AccountantUI::OnWake() {
    Instance = this;
    list->fill = [this](Engine::SceneObject& card, int entry) { Fill(card, entry); };
    OnClosed.Add(this, &AccountantUI::GiveDeskBack);
}

void AccountantUI::OpenUI(AccountantTable& table) {
    desk = table;
    desk->SetInteractionEnabled(false);
    Open();
    list->SetCount(GameSettings::Instance->officeWorkersHolder.accountants.size());
}

void AccountantUI::GiveDeskBack() {
    if (desk) desk->SetInteractionEnabled(true);
}

void AccountantUI::Fill(Engine::SceneObject& object, int entry) {
    const auto& worker = GameSettings::Instance->officeWorkersHolder.accountants[static_cast<std::size_t>(entry)];
    const bool isHired = OfficeBooks::Instance->Accountant() == &worker;
    auto& card = *object.Get<FaceCard>();
    worker.characterSprite.ShowIn(*card.portrait);
    card.name->SetText(
        {"PlayerNameTable", (worker.isMale ? "NPCMale" : "NPCFemale") + std::to_string(worker.characterNameIndex)});
    card.ShowFacts({{"Office", "Tax share", {std::to_string(worker.dailyTaxValue)}},
                    {"Office", "Salary", {Engine::FormatNumber(worker.dailySalaryPrice, "$#,##0")}}});
    card.button->style = isHired || OfficeBooks::Instance->Accountant() ? Engine::ControlStyle::Plain
                         : entry == 0                                   ? Engine::ControlStyle::Primary
                                                                        : Engine::ControlStyle::Plain;
    card.button->SetText({"Office", isHired ? "Dismiss" : "Hire"});
    card.button->OnClick.Clear();
    card.button->OnClick.Add(this, [this, &worker, isHired] {
        if (isHired) OfficeBooks::Instance->DismissAccountant();
        else OfficeBooks::Instance->HireAccountant(worker);
        list->Refresh();
    });
}

}  // namespace Hollwick
