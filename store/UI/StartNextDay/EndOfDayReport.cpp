/*
 * Takes the shop from the end of one day to the start of the next. The day's end, a loaded game or
 * a change of input mode leads to OfferReport, which shows the prompt or the reason it has to
 * wait. OpenDailyReportUi settles the money, writes the figures and lets the panels appear, with
 * the buttons after the last one. Both buttons end in StartNextDayButtonClick, which resets, saves
 * and closes the page behind a fade. dayEnd says that a report is due, reportUiOpened that the
 * page still takes a press.
 */
#include "store/UI/StartNextDay/EndOfDayReport.h"

#include <algorithm>
#include <cmath>

#include "AdsNetwork/AdsInitializer.h"
#include "engine/core/Log.h"
#include "engine/scene/SceneObject.h"
#include "engine/scene/Tween.h"
#include "engine/text/NumberFormat.h"
#include "engine/ui/CanvasGroup.h"
#include "engine/ui/Label.h"
#include "engine/ui/Rect.h"
#include "engine/ui/Widgets.h"
#include "framework/SaveSystem/LevelManager.h"
#include "framework/UISystem/FadeScreenUI.h"
#include "framework/World/WorldManager.h"
#include "store/Game/Office/VelmoraController.h"
#include "store/Game/Office/VelmoraReports.h"
#include "store/Managers/PlayerDatabase.h"
#include "store/UI/RewardedOffer.h"
#include "store/Utility/EventManager.h"

namespace Velmora::UI {

using Engine::Label;
using Engine::Tween;
using Game::PlayerDatabase;
using Game::VelmoraController;
using Game::VelmoraReports;
using Inputs::PlayerActionType;
using Trekmont::Focus;
using Trekmont::LevelManager;
using Trekmont::UISystem::FadeScreenUI;
using Trekmont::WorldManagement::DayStatus;
using Trekmont::WorldManagement::WorldManager;

namespace {

// The report works out this experience itself. If the game awarded another amount per customer,
// the difference would turn up in the bonus row.
constexpr int XpOfSatisfied = 5;
constexpr float PanelRise = 50, PanelTime = 0.7f, PanelEvery = 0.8f;

/// "+12", "-12", "0".
std::string Signed(int value) { return (value > 0 ? "+" : "") + std::to_string(value); }
/// "+$1,200", "-$12", "$0".
Engine::Wording SignedDollars(int value) { return (value > 0 ? "+" : "") + Engine::FormatDollars(value); }

// Without a FadeScreenUI nothing happens here, and the change of day goes on without the black
// screen.
void Fade(bool toBlack, float speed) {
    if (auto* cover = FadeScreenUI::Instance()) cover->Fade(toBlack, 0, speed, 0);
}

}  // namespace

void EndOfDayReport::OnWake() {
    startNextDayButton->OnClick.Add(this, &EndOfDayReport::StartNextDayButtonClick);
    x2NextDayButton->OnClick.Add(this, &EndOfDayReport::RewardedShow);
    openDailyReportUiButton->OnClick.Add(this, &EndOfDayReport::OpenDailyReportUi);
    Close();
    ShowPrompt(false);
    busyText->Owner().Parent()->SetActive(false);
}

void EndOfDayReport::OnEnable() {
    WhileEnabled(WorldManager::OnDayEnd, this, &EndOfDayReport::OnDayEnd);
    WhileEnabled(Focus::Current->OnPlayerInputBlockChanged, this, &EndOfDayReport::OnPlayerInputBlockChanged);
    WhileEnabled(LevelManager::onGameLoaded, this, &EndOfDayReport::CheckAfterLoad);
    // A hired cashier may still sell something until the customers are gone.
    WhileEnabled(PlayerDatabase::Instance()->UpdatedPocketMoneyEvent, [this](bool, int) {
        // Both conditions matter: the parent is still inactive while OpenDailyReportUi makes its
        // own UpdateUI call, and dayEnd is already false while the old page fades out.
        if (dayEnd && dailyReportParent->ActiveSelf()) UpdateUI();
    });
}

// --- the prompt -----------------------------------------------------------------------------------------------

void EndOfDayReport::ShowPrompt(bool shown) { openDailyReportUiButton->Owner().SetActive(shown); }

// A game can be loaded with its day already over. The clock's status then stands in for the event,
// unless the report is open.
void EndOfDayReport::CheckAfterLoad() {
    const auto* clock = WorldManager::Instance.Get();
    if (clock && clock->CurrentDayStatus() == DayStatus::DayEnd && !reportUiOpened) OnDayEnd();
}

void EndOfDayReport::OnDayEnd() {
    dayEnd = true;
    OfferReport(Focus::Current->CurrentPlayerActionType());
}

void EndOfDayReport::OnPlayerInputBlockChanged(PlayerActionType mode) {
    if (dayEnd) OfferReport(mode);
}

/// The clock has stopped and no customers come: tells a busy player why.
void EndOfDayReport::OfferReport(PlayerActionType mode) {
    using enum PlayerActionType;
    // Normal shows the prompt and any other mode hides it. Pause hides the busy row as well, since
    // the report itself takes that mode. At the register, for example, the row appears with "Leave
    // the register".
    ShowPrompt(mode == Normal);
    ShowRow(*busyText, mode != Normal && mode != Pause);
    busyText->SetText({"DayReport", mode == ManageCashRegister ? "Leave the register" : "Free your hands"});
}

// --- the report -----------------------------------------------------------------------------------------------

void EndOfDayReport::OpenDailyReportUi() {
    const auto* clock = WorldManager::Instance.Get();
    if (clock && clock->CurrentDayStatus() == DayStatus::DayEnd && !reportUiOpened) {
        if (Focus::Current->CurrentPlayerActionType() != PlayerActionType::Normal) return;
        // Set before anything else is done, so that a second call while the page is open can't run
        // the opening steps again.
        reportUiOpened = true;
        // Listeners stop work and shopping first, so the figures are written after that.
        OnDailyReportOpen();
        UpdateUI();
        // The hold stays in the member for as long as the page is up. StartNextDayButtonClick
        // gives it back by assigning an empty one.
        focus = Focus::Take(PlayerActionType::Pause);
        Open();
        ShowPrompt(false);
    }
    AdsInitializer::ShowInterstitial();
}

void EndOfDayReport::Open() {
    dailyReportParent->SetActive(true);
    AdsInitializer::DestroyBanner();
    // Close has left the panels at alpha 0, so the page stands empty for this moment before they
    // come in.
    After(0.2f, [this] { ShowPanels(); });
}

// Also restores what ShowPanels starts from: invisible panels and hidden buttons. Otherwise the
// next report would open with everything already there.
void EndOfDayReport::Close() {
    dailyReportParent->SetActive(false);
    for (const auto& panel : Panels()) panel->alpha = 0;
    ShowButtons(false);
}

// The order sets the delays in ShowPanels. The new balance has to stay last, because the end of
// its fade brings up the buttons.
std::array<Engine::Ref<Engine::CanvasGroup>, 4> EndOfDayReport::Panels() const {
    return {customersCanvasGroup, storeImprovementCanvasGroup, cashFlowCanvasGroup, newMoneyCanvasGroup};
}

void EndOfDayReport::ShowButtons(bool shown) {
    startNextDayButton->Owner().SetActive(shown);
    x2NextDayButton->Owner().SetActive(shown);
}

void EndOfDayReport::ShowPanels() {
    float delay = 0;
    for (const auto& panel : Panels()) {
        auto& place = *panel->Owner().Get<Engine::Rect>();
        // Read before the shift, as the place to return to: a panel at 120 starts from 70 and
        // moves back to 120. The panels must be at rest when this is called, or a shifted position
        // would become the new home.
        const float home = place.anchoredPosition.y;
        place.anchoredPosition.y -= PanelRise;
        Tween::Value(
            place, [&place] { return place.anchoredPosition.y; }, [&place](float y) { place.anchoredPosition.y = y; },
            home, PanelTime)
            .SetDelay(delay);
        auto fade =
            Tween::Value(
                *panel, [panel] { return panel->alpha; }, [panel](float alpha) { panel->alpha = alpha; }, 1, PanelTime)
                .SetDelay(delay);
        if (panel == newMoneyCanvasGroup) fade.OnComplete([this] { ShowButtons(true); });
        delay += PanelEvery;
    }
}

void EndOfDayReport::UpdateUI() {
    const auto* profile = PlayerDatabase::Instance();
    const auto* shop = VelmoraController::Instance.Get();
    if (!profile || !shop || !shop->customerReports) return Engine::Log::Warning("Reports null", this);
    WriteCustomers(*shop->customerReports);
    shopLevelText->SetText(std::to_string(profile->level));
    // Comes before the balance is read below, so that the new balance reflects the settlement.
    WriteMoney(shop->customerReports->Settle());
    // The text shows the whole amount, but the colour follows the sign of the balance itself.
    Write(*newBalanceText, Engine::FormatDollars(profile->money.Whole()), profile->money, greenTextColor);
    bonusMoneyText->SetText(Bonus());
    // With nothing to double, the button still appears beside the other one but can't be pressed.
    x2NextDayButton->SetInteractable(profile->DoublingBonus() > 0);
    if (const auto* clock = WorldManager::Instance.Get()) {
        // The counter starts one lower than the number shown: 0 is written as day 1.
        totalDayText->SetText(Engine::Wording("General", "Days") + " " + std::to_string(clock->TotalDays() + 1));
    }
}

// Each satisfied customer counts 5, each of the two kinds of complaint takes 1 away. With 10
// satisfied, 2 who found no product and 3 who found it too expensive, the total is 50 - 2 - 3 =
// 45. If the day earned 52, the remaining 7 go to the bonus row.
void EndOfDayReport::WriteCustomers(const VelmoraReports& day) {
    const int satisfied = day.satisfiedCustomer * XpOfSatisfied;
    const int total = satisfied - day.cantFindProductCustomerCount - day.findsProductExpensiveCustomerCount;
    WriteXp(*satisfiedCustomerXpText, satisfied);
    WriteXp(*cantFindProductCustomerXpText, -day.cantFindProductCustomerCount);
    WriteXp(*findProductExpensiveCustomerXpText, -day.findsProductExpensiveCustomerCount);
    WriteXp(*totalCustomersXpText, total);
    const auto writeCount = [this](Label& label, int count) {
        Write(label, std::to_string(count), count, greenTextColor);
    };
    writeCount(*totalCustomersTotalCountText, day.totalCustomerCount);
    writeCount(*satisfiedTotalCustomerText, day.satisfiedCustomer);
    unconvincedText->SetText(std::to_string(day.leftUnconvincedCustomerCount));
    notServedText->SetText(std::to_string(day.NotServed()));
    writeCount(*cantFindProductTotalCustomerText, day.cantFindProductCustomerCount);
    writeCount(*findProductExpensiveTotalCustomerText, day.findsProductExpensiveCustomerCount);
    const int bonus = day.totalEarnedXpDay - total;
    ShowRow(*bonusXpText, bonus != 0);
    WriteXp(*bonusXpText, bonus);
    Write(*totalEarnedXpText, Signed(day.totalEarnedXpDay), day.totalEarnedXpDay, greenTextColor);
}

void EndOfDayReport::WriteMoney(const Game::DaySettlement& day) {
    const auto write = [this](Label& label, int value) { Write(label, SignedDollars(value), value, greenTextColor); };
    // Switches the row both ways, because a late sale writes the page again and a row hidden
    // before may now have a value.
    const auto writeIfAny = [&](Label& label, int value) {
        ShowRow(label, value != 0);
        write(label, value);
    };
    write(*totalSaledPriceText, day.sales);
    write(*totalSupplyExpensesText, day.supplies);
    write(*rentPriceText, day.rent);
    write(*invoiceText, day.invoices);
    writeIfAny(*lateRentPriceText, day.lateRent);
    writeIfAny(*lateInvoicePriceText, day.lateInvoices);
    writeIfAny(*workersSalaryText, day.salaries);
    write(*totalPriceText, day.Total());
    writeIfAny(*hiringText, day.hiring);
    writeIfAny(*otherMoneyText, day.others);
}

void EndOfDayReport::Write(Label& label, const Engine::Wording& text, double value, const Engine::Colour& good) const {
    label.SetText(text);
    label.colour = value < 0 ? redTextColor : value > 0 ? good : whiteTextColor;
}

void EndOfDayReport::WriteXp(Label& label, int value) const { Write(label, Signed(value), value, blueTextColor); }
// Hides the label's parent, and with it whatever else is in the row. Such a label therefore needs
// a parent of its own.
void EndOfDayReport::ShowRow(const Label& label, bool shown) { label.Owner().Parent()->SetActive(shown); }

// --- the next day ---------------------------------------------------------------------------------------------

void EndOfDayReport::StartNextDayButtonClick() {
    if (!reportUiOpened) return;  // ignores a second press while the screen turns black
    // Cleared before the focus is given back, or the return to Normal would offer the report
    // again. It also keeps the money changes that follow from rewriting the page with the reset
    // figures.
    dayEnd = false;
    WorldManager::Instance->StartNextDay();
    PlayerDatabase::ResetOnNExtDay();
    ShowPrompt(false);
    VelmoraReports::ResetCustomerReportDatas();
    if (auto* level = LevelManager::Instance()) {
        // Raised after the resets and before the save, so that what listeners change for the new
        // day can still be saved.
        EventManager::AutoSaveOnStart();
        level->SaveGame();
    }
    reportUiOpened = false;
    Fade(true, 3);
    // The wait gives the screen time to darken, so that the page doesn't vanish in plain view.
    After(1, [this] {
        Close();
        focus = {};  // not earlier, or screens that wait for it would open behind the page
        Fade(false, 1);
        OnDailyReportClose();
    });
}

/// Without the cents, as the balance is written.
Engine::Wording EndOfDayReport::Bonus() {
    // Rounds down: a bonus of 12.75 is announced as 12 dollars.
    return "+" + Engine::FormatDollars(std::floor(PlayerDatabase::Instance()->DoublingBonus()));
}

// Hides the ordinary button once the offer is accepted, so that the day isn't started from there
// while the video runs.
void EndOfDayReport::RewardedShow() {
    if (!reportUiOpened) return;
    // The player asked for the next day, so he gets it and the reward even if he stops the video early.
    RewardedOffer::Start(*this, {.reward = Bonus().Read(),
                                 .give = [this] { StartNextDayWithBonus(); },
                                 .alsoWhenLeftEarly = true,
                                 .whenClicked = [this] { startNextDayButton->Owner().SetActive(false); }});
}

void EndOfDayReport::StartNextDayWithBonus() {
    // Checked again because time has passed since the click. If the day had already been started,
    // the call below would do nothing, but the bonus would still be paid.
    if (!reportUiOpened) return;
    StartNextDayButtonClick();
    AdsInitializer::LoadBanner();
    auto* profile = PlayerDatabase::Instance();
    profile->Change(profile->DoublingBonus(), Game::MoneyPurpose::Savings);
}

}  // namespace Velmora::UI
