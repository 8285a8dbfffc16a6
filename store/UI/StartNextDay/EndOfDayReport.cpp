#include "store/UI/StartNextDay/EndOfDayReport.h"

#include <cstdlib>
#include <utility>

#include "AdsNetwork/AdsInitializer.h"
#include "engine/core/Log.h"
#include "engine/physics/FirstPersonController.h"
#include "engine/scene/SceneObject.h"
#include "engine/scene/Tween.h"
#include "engine/services/Advertising.h"
#include "engine/text/Localisation.h"
#include "engine/text/NumberFormat.h"
#include "engine/ui/CanvasGroup.h"
#include "engine/ui/Label.h"
#include "engine/ui/Rect.h"
#include "engine/ui/Widgets.h"
#include "framework/SaveSystem/LevelManager.h"
#include "framework/UISystem/FadeScreenUI.h"
#include "framework/World/WorldManager.h"
#include "framework/_Core/Player.h"
#include "legacy/SDK/GAZumo.h"
#include "legacy/Utility/ReverseHelperZumo.h"
#include "store/Game/Input/InputManager.h"
#include "store/Game/Office/VelmoraController.h"
#include "store/Game/Office/VelmoraReports.h"
#include "store/Game/Office/Workers/WorkersManager.h"
#include "store/Game/RentInvoices/RentInvoicesManager.h"
#include "store/Managers/PlayerDatabase.h"

namespace Velmora::UI {

using Engine::Advertising;
using Engine::Label;
using Engine::Tween;
using Game::PlayerDatabase;
using Game::VelmoraController;
using Game::VelmoraReports;
using Game::Managers::WorkersManager;
using Game::RentInvoices::RentInvoicesManager;
using Inputs::InputManager;
using Inputs::PlayerActionType;
using Trekmont::LevelManager;
using Trekmont::UISystem::FadeScreenUI;
using Trekmont::WorldManagement::DayStatus;
using Trekmont::WorldManagement::WorldManager;

namespace {

constexpr int XpOfSatisfied = 5;
constexpr float PanelRise = 50, PanelTime = 0.7f, PanelEvery = 0.8f;

/// "+$12", "-$12", "$0".
std::string Signed(int value, const char* unit = "") {
    const char* sign = value < 0 ? "-" : value > 0 ? "+" : "";
    return sign + std::string(unit) + std::to_string(std::llabs(value));
}

void Fade(bool toBlack, float speed) {
    if (auto* cover = FadeScreenUI::Instance()) cover->Fade(toBlack, 0, speed, 0);
}

void StandAtStartOfDay() {
    const auto* player = Trekmont::Player::LocalPlayer();
    const auto* shop = VelmoraController::Instance.Get();
    if (!player || !player->fpController || !shop || !shop->playerStartDayPoint) return;
    const auto& start = *shop->playerStartDayPoint;
    player->fpController->Teleport(start.Position(), start.Rotation());
}

}  // namespace

void EndOfDayReport::OnWake() {
    startNextDayButton->OnClick.Add(this, &EndOfDayReport::StartNextDayButtonClick);
    x2NextDayButton->OnClick.Add(this, &EndOfDayReport::RewardedShow);
    openDailyReportUiButton->OnClick.Add(this, &EndOfDayReport::OpenDailyReportUi);
    Close();
    ShowPrompt(false);
}

void EndOfDayReport::OnEnable() {
    WhileEnabled(WorldManager::OnDayEnd, this, &EndOfDayReport::OnDayEnd);
    WhileEnabled(InputManager::Instance->OnPlayerInputBlockChanged, this, &EndOfDayReport::OnPlayerInputBlockChanged);
    // A slow load takes longer than that second.
    WhileEnabled(LevelManager::onGameLoaded, this, &EndOfDayReport::CheckAfterLoad);
    AfterReal(1, [this] { CheckAfterLoad(); });
    ListenToInterstitial();
    ListenToVideo();
}

// --- the prompt -----------------------------------------------------------------------------------------------

void EndOfDayReport::ShowPrompt(bool shown) { openDailyReportUiButton->Owner().SetActive(shown); }

void EndOfDayReport::CheckAfterLoad() {
    if (!WorldManager::Instance || reportUiOpened) return;
    dayEnd = WorldManager::Instance->CurrentDayStatus() == DayStatus::DayEnd;
    ShowPrompt(dayEnd);
}

void EndOfDayReport::OnDayEnd() {
    dayEnd = true;
    if (InputManager::Instance->CurrentPlayerActionType() == PlayerActionType::Normal) ShowPrompt(true);
}

void EndOfDayReport::OnPlayerInputBlockChanged(PlayerActionType mode) {
    if (dayEnd) ShowPrompt(mode == PlayerActionType::Normal);
}

// --- the report -----------------------------------------------------------------------------------------------

void EndOfDayReport::OpenDailyReportUi() {
    const auto* clock = WorldManager::Instance.Get();
    if (clock && clock->CurrentDayStatus() == DayStatus::DayEnd && !reportUiOpened) {
        if (InputManager::Instance->CurrentPlayerActionType() != PlayerActionType::Normal) return;
        reportUiOpened = true;
        OnDailyReportOpen();
        UpdateUI();
        InputManager::Instance->StopInput(PlayerActionType::Pause);
        Open();
        ShowPrompt(false);
    }
    if (!AdsInitializer::IsInternetAvailable() || !Advertising::Get().IsInterstitialReady()) return;
    interstitialShown = true;
    AdsInitializer::ShowInterstitial();
}

void EndOfDayReport::Open() {
    dailyReportParent->SetActive(true);
    AdsInitializer::DestroyBanner();
    After(0.2f, [this] { ShowPanels(); });
}

void EndOfDayReport::Close() {
    dailyReportParent->SetActive(false);
    for (const auto& panel : Panels()) panel->alpha = 0;
    ShowButtons(false);
}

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
    auto* profile = PlayerDatabase::Instance();
    const auto* shop = VelmoraController::Instance.Get();
    if (!profile || !shop || !shop->customerReports) return Engine::Log::Warning("Reports null", this);
    const auto& day = *shop->customerReports;

    int rent = 0, invoices = 0, lateRent = 0, lateInvoices = 0, salaries = 0;
    if (auto* bills = RentInvoicesManager::Instance()) {
        rent = bills->TotalPaidRentPrice_InDay();
        invoices = bills->TotalPaidInvoicesPrice_InDay();
        lateRent = bills->PayOverduePaymentAndRemove_Rent();
        lateInvoices = bills->PayOverduePaymentAndRemove_Invoices();
    }
    if (auto* workers = WorkersManager::Instance()) {
        salaries = std::exchange(workers->TodayTotalSalaryPrice_allworkers, 0);
        profile->UpdatePocketMoneyCount(-salaries, false);
    }

    const int satisfiedXp = day.satisfiedCustomer * XpOfSatisfied;
    WriteXp(*satisfiedCustomerXpText, satisfiedXp);
    WriteXp(*cantFindProductCustomerXpText, -day.cantFindProductCustomerCount);
    WriteXp(*findProductExpensiveCustomerXpText, -day.findsProductExpensiveCustomerCount);
    WriteXp(*totalCustomersXpText,
            satisfiedXp - day.cantFindProductCustomerCount - day.findsProductExpensiveCustomerCount);
    const auto writeCount = [this](Label& label, int count) {
        Write(label, std::to_string(count), count, greenTextColor);
    };
    writeCount(*totalCustomersTotalCountText, day.totalCustomerCount);
    writeCount(*satisfiedTotalCustomerText, day.satisfiedCustomer);
    writeCount(*cantFindProductTotalCustomerText, day.cantFindProductCustomerCount);
    writeCount(*findProductExpensiveTotalCustomerText, day.findsProductExpensiveCustomerCount);
    Write(*totalEarnedXpText, Signed(day.totalEarnedXpDay), day.totalEarnedXpDay, greenTextColor);
    shopLevelText->SetText(std::to_string(profile->level));

    WriteMoney(*totalSaledPriceText, day.totalSalesPrice);
    WriteMoney(*totalSupplyExpensesText, day.supplyExpenses);
    WriteMoney(*rentPriceText, -rent);
    WriteMoney(*invoiceText, -invoices);
    WriteCost(*lateRentPriceText, lateRent);
    WriteCost(*lateInvoicePriceText, lateInvoices);
    WriteCost(*workersSalaryText, salaries);
    WriteMoney(*totalPriceText,
               day.totalSalesPrice + day.supplyExpenses - rent - invoices - lateRent - lateInvoices - salaries);
    Write(*newBalanceText, "$" + Engine::FormatMoney(profile->money), profile->money, greenTextColor);
    if (const auto* clock = WorldManager::Instance.Get()) {
        const auto days = Engine::Localisation::Text("General", "Days");
        totalDayText->SetText(ReverseHelperZumo::RTL(days + " " + std::to_string(clock->TotalDays() + 1)));
    }
}

void EndOfDayReport::Write(Label& label, const std::string& text, double value, const Engine::Colour& good) const {
    label.SetText(text);
    label.colour = value < 0 ? redTextColor : value > 0 ? good : whiteTextColor;
}

void EndOfDayReport::WriteXp(Label& label, int value) const { Write(label, Signed(value), value, blueTextColor); }
void EndOfDayReport::WriteMoney(Label& label, int value) const {
    Write(label, Signed(value, "$"), value, greenTextColor);
}

void EndOfDayReport::WriteCost(Label& label, int cost) const {
    label.Owner().Parent()->SetActive(cost != 0);
    WriteMoney(label, -cost);
}

// --- the next day ---------------------------------------------------------------------------------------------

void EndOfDayReport::StartNextDayButtonClick() {
    if (!reportUiOpened) return;  // a second press, while the screen turns black
    dayEnd = false;
    WorldManager::Instance->StartNextDay();
    PlayerDatabase::ResetOnNExtDay();
    ShowPrompt(false);
    VelmoraReports::ResetCustomerReportDatas();
    if (auto* level = LevelManager::Instance()) level->SaveGame();
    reportUiOpened = false;
    InputManager::Instance->ResetInputs();
    Fade(true, 3);
    After(1, [this] {
        Close();
        Fade(false, 1);
        StandAtStartOfDay();
        OnDailyReportClose();
    });
}

void EndOfDayReport::RewardedShow() {
    if (!reportUiOpened || !AdsInitializer::IsInternetAvailable()) return;
    if (!Advertising::Get().IsRewardedReady()) return;
    videoShown = true;
    AdsInitializer::OpenRewarded();
}

void EndOfDayReport::OnVideoClosed() {
    videoShown = false;
    AdsInitializer::CountineForAd();
    if (!reportUiOpened) return;
    StartNextDayButtonClick();
    AdsInitializer::LoadBanner();
    // Debts aren't doubled.
    auto* profile = PlayerDatabase::Instance();
    if (profile && profile->money > 0) profile->UpdatePocketMoneyCount(profile->money, true);
}

void EndOfDayReport::ListenToVideo() {
    const auto listen = [this](auto& event, const char* name, auto effect) {
        WhileEnabled(event, [this, name, effect] {
            if (!videoShown) return;
            GAZumo::SendEvent(name);
            effect();
        });
    };
    listen(Advertising::OnRewardedOpened, "RewardedVideoOnAdOpenedEvent", AdsInitializer::PauseForAd);
    listen(Advertising::OnRewarded, "RewardedVideoOnAdRewardedEvent", [] {});
    listen(Advertising::OnRewardedClicked, "RewardedVideoOnAdClickedEvent",
           [this] { startNextDayButton->Owner().SetActive(false); });
    listen(Advertising::OnRewardedClosed, "RewardedVideoOnAdClosedEvent", [this] { OnVideoClosed(); });
    // The closing that follows a failure earns nothing.
    listen(Advertising::OnRewardedShowFailed, "RewardedVideoOnAdShowFailedEvent", [this] { videoShown = false; });
    WhileEnabled(Advertising::OnRewardedAvailable, [this](bool available) {
        if (!videoShown) return;
        GAZumo::SendEvent(available ? "RewardedVideoOnAdAvailable" : "RewardedVideoOnAdUnavailable");
    });
}

void EndOfDayReport::ListenToInterstitial() {
    const auto listen = [this](auto& event, const char* name, auto effect) {
        WhileEnabled(event, [this, name, effect] {
            if (!interstitialShown) return;
            GAZumo::SendEvent(name);
            effect();
        });
    };
    listen(Advertising::OnInterstitialReady, "Interstitial Watch", [] {});
    listen(Advertising::OnInterstitialLoadFailed, "InterstitialOnAdLoadFailed", [] {});
    listen(Advertising::OnInterstitialOpened, "InterstitialOnAdOpenedEvent", AdsInitializer::PauseForAd);
    listen(Advertising::OnInterstitialClicked, "InterstitialOnAdClickedEvent", [] {});
    listen(Advertising::OnInterstitialShowFailed, "InterstitialOnAdShowFailedEvent",
           [this] { interstitialShown = false; });
    listen(Advertising::OnInterstitialShown, "InterstitialOnAdShowSucceededEvent", [] {});
    listen(Advertising::OnInterstitialClosed, "InterstitialOnAdClosedEvent", [this] {
        AdsInitializer::CountineForAd();
        Advertising::Get().LoadInterstitial();
        interstitialShown = false;
    });
}

}  // namespace Velmora::UI
