/*
 * Fills a two-step page: first pick or unlock a cleaner, then pick the house to send him to.
 * `chosen` decides which step is visible, and Choose is the one place that changes it, followed by
 * Refresh, which sets the counts of the lists. The fill callbacks then build each card or row from
 * WorkersManager and HouseMarket. Clicks go to WorkersManager, which may refuse, and the page
 * changes only if it accepts.
 */
#include "legacy/Game/Cleaners/CleanerUI.h"

#include <algorithm>
#include <string>

#include "engine/scene/SceneObject.h"
#include "engine/text/NumberFormat.h"
#include "engine/ui/Graphic.h"
#include "engine/ui/Label.h"
#include "engine/ui/LongList.h"
#include "engine/ui/Widgets.h"
#include "framework/UISystem/CardRow.h"
#include "legacy/Game/Cleaners/CleanerData.h"
#include "legacy/Game/Cleaners/WorkersManager.h"
#include "legacy/Game/House/HouseMarket.h"
#include "legacy/Game/House/PlayerHouses.h"
#include "legacy/Game/UI/FaceCard.h"
#include "store/Managers/PlayerDatabase.h"
#include "store/UI/Caption.h"

namespace Hollwick::PlayerWorkers {

using Engine::ControlStyle;
using Engine::Wording;
using Trekmont::UISystem::CardRow;

namespace {

Wording Text(const char* entry) { return {"Cleaners", entry}; }

Wording Clock(float normalizedTime) {
    // An end time may lie past midnight, hence the remainder: 0.75 gives 1080 minutes, or 18:00,
    // while 1.02 gives 1469, which wraps to 29, or 0:29.
    constexpr int MinutesADay = 24 * 60;
    const int minutes = Engine::RoundToInt(normalizedTime * MinutesADay) % MinutesADay;
    return Velmora::UI::Caption::TimeOfDay(minutes / 60, minutes % 60);
}

/// In whole hours if it takes an hour or more.
Wording CleaningTime(const CleanerSetting& cleaner) {
    // Whole division picks the wording: 120 minutes give 2 hours, while 45 give 0 and are
    // therefore shown as minutes.
    const int hours = cleaner.cleanTimeMinutes / 60;
    return hours ? Wording("Cleaners", "Cleans in hours", {std::to_string(hours)})
                 : Wording("Cleaners", "Cleans in", {std::to_string(cleaner.cleanTimeMinutes)});
}

}  // namespace

void CleanerUI::OnWake() {
    cleaners->fill = [this](Engine::SceneObject& card, int entry) { FillCleaner(*card.Get<FaceCard>(), entry); };
    houses->fill = [this](Engine::SceneObject& row, int entry) { FillHouse(*row.Get<CardRow>(), entry); };
    backButton->OnClick.Add(this, [this] { Choose(nullptr); });
}

// WorkersManager raises this event when a cleaner finishes and when saved data is loaded, so an
// open page follows changes that no click here has caused.
void CleanerUI::OnEnable() { WhileEnabled(WorkersManager::RefreshCleanerUiEvent, this, &CleanerUI::Refresh); }

void CleanerUI::OpenUI() {
    ComputerWindowTab::OpenUI();
    Choose(nullptr);
}

// True means that the step back was used up here, by returning to the cleaners. With no cleaner
// chosen there is nothing to undo, and the caller is told so.
bool CleanerUI::TryGoBack() {
    if (!chosen) return false;
    Choose(nullptr);
    return true;
}

void CleanerUI::Choose(const CleanerSetting* cleaner) {
    // This points into the company's list of settings, as do the references held by the card
    // buttons, so that list must not be rebuilt or resized while they are in use.
    chosen = cleaner;
    Refresh();
}

void CleanerUI::Refresh() {
    const auto& company = *WorkersManager::Instance;
    globalXpText->SetText(std::to_string(Velmora::Game::PlayerDatabase::Instance()->skillPoint) + " XP");
    cleanersPage->SetActive(!chosen);
    housesPage->SetActive(chosen != nullptr);
    if (!chosen) return cleaners->SetCount(company.cleanerSettingSO.size());

    std::vector<HouseMarket::House> own;
    for (const auto& house : HouseMarket::Instance->Houses()) {
        // A house that is already being cleaned is left out, since SendToHouse would refuse it.
        if (house->houseInfo.Dirt() > 0 && !company.IsHouseCleaning(house->houseInfo.houseNo)) own.push_back(house);
    }
    // The sort is stable, so equally dirty houses keep the market's order and don't swap places
    // between refreshes.
    std::ranges::stable_sort(own, std::greater(), [](const auto& house) { return house->houseInfo.Dirt(); });
    houseNumbers.clear();
    for (const auto& house : own) houseNumbers.push_back(house->houseInfo.houseNo);
    chosenText->SetText(own.empty() ? Text("All clean") : Wording("Cleaners", "Which house", {chosen->Name()}));
    // The count comes last because FillHouse looks up its house in `houseNumbers` by row.
    houses->SetCount(houseNumbers.size());
}

void CleanerUI::FillCleaner(FaceCard& card, int entry) {
    auto& company = *WorkersManager::Instance;
    const auto& all = company.cleanerSettingSO;
    const auto& cleaner = all.at(static_cast<std::size_t>(entry));
    const auto* hired = company.GetCleanerData(cleaner.ID);
    const auto* before = entry ? &all.at(static_cast<std::size_t>(entry) - 1) : nullptr;
    // Cleaners are unlocked in list order: the first is open from the start, and each later one
    // once the one before is hired. With only entry 0 hired, entry 1 can be unlocked and entry 2
    // is dimmed.
    const bool isNext = !hired && (!before || company.GetCleanerData(before->ID));
    const bool isFree = hired && hired->IsIdle();

    cleaner.avatar.ShowIn(*card.portrait);
    card.portrait->colour.a = hired || isNext ? 1 : 0.45f;
    card.Owner().Get<Engine::Box>()->style.fill = cleaner.avatar.colour;
    card.name->SetText(cleaner.Name());
    // `before` can't be null where its name is read: the first entry is either hired or next, so
    // it never gets that far.
    card.ShowFacts(
        {CleaningTime(cleaner), hired || isNext ? Wording() : Wording("Cleaners", "After", {before->Name()})});

    auto& button = *card.button;
    button.style = isNext ? ControlStyle::Primary : ControlStyle::Plain;
    // This leaves two kinds of card that can't be clicked: a cleaner who is at work, and one whose
    // turn to be unlocked hasn't come.
    button.SetInteractable(isNext || isFree);
    if (isFree) button.SetText(Text("Send"));
    else if (hired)
        button.SetText({"Cleaners",
                        "Busy",
                        {std::to_string(hired->cleaningHouseNo), Clock(hired->cleaningHouseEndNormalizedTime)}});
    else button.SetText(Text("Unlock") + "  " + std::to_string(cleaner.unlockXP) + " XP");
    button.OnClick.Set(this, [this, &cleaner, isFree] {
        if (isFree) return Choose(&cleaner);
        UnlockButtonClick(cleaner);
    });
}

void CleanerUI::UnlockButtonClick(const CleanerSetting& cleaner) {
    // Unlock raises no refresh event, so the page has to update itself, which also opens up the
    // next card.
    if (WorkersManager::Instance->Unlock(cleaner)) Refresh();
}

void CleanerUI::FillHouse(CardRow& row, int entry) {
    const int houseNo = houseNumbers.at(static_cast<std::size_t>(entry));
    // Needs `chosen` to be set, and a house that the market knows: Refresh ensures both before it
    // sets the row count. Dirt is a fraction, so 0.35 is shown as 35 percent.
    const float dirt = HouseMarket::Instance->Find(houseNo)->houseInfo.Dirt();
    const int price = WorkersManager::GetHouseCleanPrice(*chosen, houseNo);
    row.Show(entry == 0 ? CardRow::Use::First : CardRow::Use::Later);
    row.name->SetText({"Houses", "House number", {std::to_string(houseNo)}});
    row.note->SetText(Wording("Houses", "Dirt") + " " + Engine::FormatPercent(dirt * 100));
    row.button->SetText(Text("Clean") + "  " + Engine::FormatDollars(price));
    row.button->OnClick.Set(this, [this, houseNo] { CleanHouseBuyButtonClicked(houseNo); });
}

void CleanerUI::CleanHouseBuyButtonClicked(int houseNo) {
    // Going back to the cleaners also redraws them, and the one just sent now shows as busy. If
    // the order is refused, the houses stay open for another try.
    if (WorkersManager::Instance->SendToHouse(*chosen, houseNo)) Choose(nullptr);
}

}  // namespace Hollwick::PlayerWorkers
