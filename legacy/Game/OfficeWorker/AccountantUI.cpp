/*
 * Lists the office's staff and those who can be hired, in one row of numbered entries: first the
 * accountants from the settings, then the employed rent collectors, and last a candidate if there
 * is room for one more. Fill works out from the number who belongs on a card, and the card's
 * buttons use the same number to hire or dismiss through OfficeBooks. As positions shift with each
 * change of staff, ShowStaff then sets the count anew.
 */
#include "legacy/Game/OfficeWorker/AccountantUI.h"

#include <string>
#include <vector>

#include "engine/scene/SceneObject.h"
#include "engine/scene/Template.h"
#include "engine/text/NumberFormat.h"
#include "engine/ui/Graphic.h"
#include "engine/ui/Label.h"
#include "engine/ui/LongList.h"
#include "engine/ui/Widgets.h"
#include "framework/UISystem/MessageDisplayerUI.h"
#include "legacy/Game/Dialogue/TalkPortrait.h"
#include "legacy/Game/Managers/GameSettings.h"
#include "legacy/Game/OfficeWorker/AccountantTable.h"
#include "legacy/Game/OfficeWorker/OfficeBooks.h"
#include "legacy/Game/OfficeWorker/OfficeRentCollectorSpawner.h"
#include "legacy/Game/OfficeWorker/RentCollector.h"
#include "legacy/Game/UI/FaceCard.h"

namespace Hollwick {

void AccountantUI::OnWake() {
    Instance = this;
    list->fill = [this](Engine::SceneObject& card, int entry) { Fill(*card.Get<FaceCard>(), entry); };
}

void AccountantUI::OpenUI(AccountantTable& table) {
    desk = table;
    // Keeps the desk from being used again while its screen is open; OnClosed undoes it.
    desk->SetInteractionEnabled(false);
    Open();
    ShowStaff();
}

void AccountantUI::OnClosed() {
    if (desk) desk->SetInteractionEnabled(true);
}

void AccountantUI::ShowStaff() {
    const auto& workers = OfficeBooks::Instance->workers;
    // With three accountants, two collectors and room for another, this gives six entries: 0 to 2,
    // 3 and 4, and the candidate at 5.
    list->SetCount(GameSettings::Instance->officeWorkersHolder.accountants.size() + workers.rentCollectorData.size() +
                   (workers.CanHireRentCollector() ? 1 : 0));
}

namespace {

const std::vector<OfficeWorker>& Accountants() { return GameSettings::Instance->officeWorkersHolder.accountants; }

/// Negative for accountants.
int CollectorOf(int entry) { return entry - static_cast<int>(Accountants().size()); }

}  // namespace

void AccountantUI::Fill(FaceCard& card, int entry) {
    // With three accountants, entry 1 gives -2 and so is an accountant, while entry 4 gives 1, the
    // second collector.
    const bool isHired = CollectorOf(entry) < 0 ? ShowAccountant(card, Accountants()[static_cast<std::size_t>(entry)])
                                                : ShowRentCollector(card, CollectorOf(entry));
    card.ShowHired(isHired);
    // Takes the name while the card is being filled, so the message names the person whom the card
    // showed. Both handlers below keep a copy of this function, which is itself local.
    const auto tell = [this, name = card.name->Text()](const char* news) {
        Trekmont::UISystem::MessageDisplayerUI::PushMessageByStringMessage({"Office", news, {name}}, false);
        ShowStaff();
    };
    // The handler is tied to this entry. One left over from an earlier filling would act on the
    // wrong person, hence Set and not Add.
    card.button->OnClick.Set(this, [this, entry, tell] {
        HireButtonClick(entry);
        tell("Hired");
    });
    card.dismissButton->OnClick.Set(this, [this, entry, tell] {
        DismissalButtonClick(entry);
        tell("Dismissed");
    });
}

bool AccountantUI::ShowAccountant(FaceCard& card, const OfficeWorker& worker) {
    worker.characterSprite.ShowIn(*card.portrait);
    // The key joins a prefix and a number: a man with index 4 is looked up as NPCMale4.
    card.name->SetText(
        {"PlayerNameTable", (worker.isMale ? "NPCMale" : "NPCFemale") + std::to_string(worker.characterNameIndex)});
    // With no reports, the third fact is an empty wording instead of a zero.
    const int reports = worker.dailyReportNumber;
    card.ShowFacts(
        {{"Office", "Tax share", {Engine::FormatPercent(worker.dailyTaxValue)}},
         {"Office", "Salary", {Engine::FormatDollars(worker.dailySalaryPrice)}},
         reports > 0 ? Engine::Wording("Office", "Reports a day", {std::to_string(reports)}) : Engine::Wording()});
    const auto* hired = OfficeBooks::Instance->Accountant();
    const bool isFirst = &worker == &Accountants().front();
    // While no accountant is employed, the first one stands out as the suggestion; after that all
    // cards look alike.
    card.button->style = !hired && isFirst ? Engine::ControlStyle::Primary : Engine::ControlStyle::Plain;
    // Compares addresses, so both the books and Fill must refer to the list in the settings. A
    // copy of the worker would count as not hired.
    return hired == &worker;
}

bool AccountantUI::ShowRentCollector(FaceCard& card, int index) {
    const auto& workers = OfficeBooks::Instance->workers;
    // The index just past the employed collectors is the candidate: with two employed, 0 and 1 are
    // hired and 2 takes its terms from NextRentCollector. This relies on rentCollectorCount
    // agreeing with the size of rentCollectorData.
    const bool isHired = index < workers.rentCollectorCount();
    const auto terms =
        isHired ? workers.rentCollectorData[static_cast<std::size_t>(index)] : workers.NextRentCollector();
    // Face and name are read from the prefab itself, so nobody has to be spawned to fill a card.
    const auto& person = OfficeRentCollectorSpawner::Instance->GetPrefab(terms.rentCollectorID).Prototype();
    // Set here too, as the card may have shown the suggested accountant before.
    card.button->style = Engine::ControlStyle::Plain;
    card.portrait->texture = person.Get<TalkPortrait>()->texture;
    card.name->SetText(person.Get<RentCollector>()->NameOf(terms.rentCollectorNameIndex));
    card.ShowFacts({{"Talk", "RentCollector role"},
                    {"Office", "Rents a day", {std::to_string(terms.collectRentCountInDay)}},
                    {"Office", "Salary", {Engine::FormatDollars(terms.dailySalary)}}});
    return isHired;
}

void AccountantUI::HireButtonClick(int contentIndex) {
    // Hiring a collector needs no index, because the list offers at most one candidate.
    if (CollectorOf(contentIndex) >= 0) OfficeBooks::Instance->HireRentCollector();
    else OfficeBooks::Instance->HireAccountant(Accountants()[static_cast<std::size_t>(contentIndex)]);
}

void AccountantUI::DismissalButtonClick(int contentIndex) {
    // A collector is dismissed by his place among the employed. For the accountant no index is
    // needed, as the books hold a single one.
    if (CollectorOf(contentIndex) >= 0) OfficeBooks::Instance->DismissRentCollector(CollectorOf(contentIndex));
    else OfficeBooks::Instance->DismissAccountant();
}

}  // namespace Hollwick
