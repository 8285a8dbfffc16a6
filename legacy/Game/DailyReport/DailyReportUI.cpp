#include "legacy/Game/DailyReport/DailyReportUI.h"

#include <cstdlib>
#include <numeric>
#include <string>

#include "engine/scene/SceneObject.h"
#include "engine/text/NumberFormat.h"
#include "engine/ui/Label.h"
#include "store/Utility/EventManager.h"

namespace Hollwick {

void DailyReportUI::OnEnable() {
    WhileEnabled(Velmora::EventManager::NewDayStart_PlayerWakeUp, this, &DailyReportUI::BeginDay);
}

void DailyReportUI::BeginDay() {
    const auto sums = DayLedger::Instance->CloseDay();
    for (std::size_t i = 0; i < rows.size(); ++i) {
        const auto purpose = static_cast<MoneyPurpose>(i);
        const bool isAlwaysTold = purpose == MoneyPurpose::Income || purpose == MoneyPurpose::Expenses;
        rows.at(i).row->SetActive(isAlwaysTold || sums.at(i) != 0);
        Write(*rows.at(i).value, sums.at(i));
    }
    Write(*totalCalculate, std::accumulate(sums.begin(), sums.end(), 0));
    isWaiting = true;
}

void DailyReportUI::Write(Engine::Label& label, int sum) const {
    const std::string sign = sum < 0 ? "-" : sum > 0 ? "+" : "";
    label.SetText(sign + Engine::FormatNumber(std::abs(static_cast<double>(sum)), "$#,##0"));
    label.colour = sum < 0 ? loseColor : winColor;
}

void DailyReportUI::OnFrame() {
    if (!isWaiting || !IsViewFree()) return;
    isWaiting = false;
    Open();
}

}  // namespace Hollwick
