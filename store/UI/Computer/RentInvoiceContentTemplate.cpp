/*
 * Fills the row of one bill with its number, its price and the days left, counted from the world's
 * current day.
 */
#include "store/UI/Computer/RentInvoiceContentTemplate.h"

#include "engine/text/NumberFormat.h"
#include "engine/text/Wording.h"
#include "engine/ui/Label.h"
#include "engine/ui/Theme.h"
#include "framework/World/WorldManager.h"
#include "store/Game/RentInvoices/PaymentsData.h"

namespace Velmora::Game::Computer::UI {

void RentInvoiceContentTemplate::Show(int number, const RentInvoices::PaymentsData& bill) {
    using Trekmont::WorldManagement::WorldManager;
    // With a last day of 12, day 10 leaves 2, day 11 leaves 1 and brings the danger colour, and
    // day 13 gives -1.
    const int daysLeft = bill.lastPaymentDay - WorldManager::Instance->TotalDays();
    numberText->SetText("#" + std::to_string(number));
    priceText->SetText(Engine::FormatDollars(bill.paymentPrice));
    lastDayText->SetText(Engine::Wording("General2", "DaysLeft", {std::to_string(daysLeft)}));
    lastDayText->colour = Engine::Theme::GetColour(daysLeft <= 1 ? "dangerOnDark" : "textOnDark");
}

}  // namespace Velmora::Game::Computer::UI
