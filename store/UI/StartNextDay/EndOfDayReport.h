#pragma once

#include <string_view>

#include "engine/core/Colour.h"
#include "engine/scene/Component.h"
#include "store/UI/StartNextDay/DailyReportEvents.h"

namespace Engine {
class Button;
class CanvasGroup;
class Label;
}  // namespace Engine

namespace Velmora::Inputs {
enum class PlayerActionType : int;
}

namespace Velmora::UI {

/// Closes the day: settles what is owed, shows what came in and what went out, and starts the next day.
class EndOfDayReport : public Engine::Component, public DailyReportEvents {
public:
    Engine::Ref<Engine::Button> openDailyReportUiButton;
    Engine::Ref<Engine::SceneObject> dailyReportPrompt;
    Engine::Ref<Engine::SceneObject> dailyReportParent;
    Engine::Ref<Engine::Button> startNextDayButton;
    /// The same for watching an advertisement, with the balance doubled.
    Engine::Ref<Engine::Button> x2NextDayButton;

    Engine::Colour blueTextColor, greenTextColor, redTextColor, whiteTextColor;

    Engine::Ref<Engine::Label> totalDayText;
    Engine::Ref<Engine::Label> totalCustomersXpText, totalCustomersTotalCountText;
    Engine::Ref<Engine::Label> satisfiedCustomerXpText, satisfiedTotalCustomerText;
    Engine::Ref<Engine::Label> cantFindProductCustomerXpText, cantFindProductTotalCustomerText;
    Engine::Ref<Engine::Label> findProductExpensiveCustomerXpText, findProductExpensiveTotalCustomerText;
    Engine::Ref<Engine::Label> totalEarnedXpText, shopLevelText;
    Engine::Ref<Engine::Label> totalSaledPriceText, totalSupplyExpensesText, rentPriceText, invoiceText;
    // Their rows are only shown when there is something to pay.
    Engine::Ref<Engine::Label> lateRentPriceText, lateInvoicePriceText, workersSalaryText;
    Engine::Ref<Engine::Label> totalPriceText, newBalanceText;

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
    /// How a figure is written: what its sign looks like, and which colour belongs to it.
    enum class Kind { Xp, Count, Money };
    void Write(Engine::Label& label, Kind kind, int value, bool zeroIsPositive = false) const;
    void WriteIfAny(Engine::Label& label, int cost) const;

    void OnDayEnd();
    void OnInputModeChanged(Inputs::PlayerActionType mode);
    void CheckAfterLoad();
    void ShowPanels();
    void StartDoubledDay();
    void ListenToAdvertising();
    void StopListeningToVideo();

    bool dayEnd = false;
    bool reportUiOpened = false;
    bool listensToAdvertising = false;
    bool videoRunning = false;
};

}  // namespace Velmora::UI
