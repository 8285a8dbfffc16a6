#pragma once

#include <array>

#include "engine/core/Colour.h"
#include "engine/scene/Component.h"
#include "framework/Input/Focus.h"
#include "store/UI/StartNextDay/DailyReportEvents.h"

namespace Engine {
class Button;
class CanvasGroup;
class Label;
class Wording;
}  // namespace Engine
namespace Velmora::Game {
class VelmoraReports;
struct DaySettlement;
}  // namespace Velmora::Game

namespace Velmora::UI {

/// Ends the day: settles its money, shows income and expenses, and starts the next day.
class EndOfDayReport : public Engine::Component, public DailyReportEvents {
public:
    /// Offers the report once the shop is closed and the player's hands are free.
    Engine::Ref<Engine::Button> openDailyReportUiButton;
    /// Shown instead while he is busy: what he has to do first.
    Engine::Ref<Engine::Label> busyText;
    Engine::Ref<Engine::SceneObject> dailyReportParent;
    Engine::Ref<Engine::Button> startNextDayButton;
    /// Also doubles the balance, for watching an advertisement.
    Engine::Ref<Engine::Button> x2NextDayButton;
    Engine::Ref<Engine::Label> bonusMoneyText;

    Engine::Colour blueTextColor, greenTextColor, redTextColor, whiteTextColor;

    Engine::Ref<Engine::Label> totalDayText;
    Engine::Ref<Engine::Label> totalCustomersXpText, totalCustomersTotalCountText;
    Engine::Ref<Engine::Label> satisfiedCustomerXpText, satisfiedTotalCustomerText;
    Engine::Ref<Engine::Label> unconvincedText, notServedText;  // with the satisfied ones, these are all customers
    Engine::Ref<Engine::Label> cantFindProductCustomerXpText, cantFindProductTotalCustomerText;
    Engine::Ref<Engine::Label> findProductExpensiveCustomerXpText, findProductExpensiveTotalCustomerText;
    /// Experience beyond the customers' total. Its row is only shown if there is any.
    Engine::Ref<Engine::Label> bonusXpText;
    Engine::Ref<Engine::Label> totalEarnedXpText, shopLevelText;
    Engine::Ref<Engine::Label> totalSaledPriceText, totalSupplyExpensesText, rentPriceText, invoiceText;
    // Their rows are only shown if there is something to pay.
    Engine::Ref<Engine::Label> lateRentPriceText, lateInvoicePriceText, workersSalaryText;
    Engine::Ref<Engine::Label> totalPriceText, newBalanceText;
    /// Other changes of the balance. Their rows are only shown if there are any.
    Engine::Ref<Engine::Label> hiringText, otherMoneyText;

    // They appear one after the other, in this order.
    Engine::Ref<Engine::CanvasGroup> customersCanvasGroup, storeImprovementCanvasGroup, cashFlowCanvasGroup,
        newMoneyCanvasGroup;

    void OpenDailyReportUi();
    void StartNextDayButtonClick();
    void RewardedShow();
    /// Settles the day and writes its figures.
    void UpdateUI();
    void Open();
    void Close();

    void OnWake() override;
    void OnEnable() override;

private:
    void OnDayEnd();
    void OnPlayerInputBlockChanged(Inputs::PlayerActionType mode);
    void CheckAfterLoad();
    void ShowPrompt(bool shown);
    void OfferReport(Inputs::PlayerActionType mode);
    void ShowButtons(bool shown);
    std::array<Engine::Ref<Engine::CanvasGroup>, 4> Panels() const;
    void ShowPanels();

    /// White for 0, red below 0, and `good` above 0.
    void Write(Engine::Label& label, const Engine::Wording& text, double value, const Engine::Colour& good) const;
    void WriteXp(Engine::Label& label, int value) const;
    void WriteCustomers(const Game::VelmoraReports& day);
    void WriteMoney(const Game::DaySettlement& day);
    static void ShowRow(const Engine::Label& label, bool shown);

    static Engine::Wording Bonus();
    void StartNextDayWithBonus();

    Trekmont::Focus::Hold focus;
    bool dayEnd = false;
    bool reportUiOpened = false;
};

}  // namespace Velmora::UI
