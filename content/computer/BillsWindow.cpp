/*
 * Builds the computer's window for bills, with one tab for rents and one for invoices. Both pages
 * come from AddBills, and differ in their component, their name and the notice for an empty list.
 * Their lists share the row BillRow, which takes a ready-made card and hands its labels and button
 * to RentInvoiceContentTemplate to fill in.
 */
#include "content/computer/ComputerWindows.h"
#include "content/screens/ScreenParts.h"
#include "content/screens/WindowParts.h"
#include "engine/scene/Template.h"
#include "engine/ui/IgnoresDoubleClicks.h"
#include "engine/ui/LongList.h"
#include "engine/ui/Ui.h"
#include "framework/UISystem/CardRow.h"
#include "store/UI/Computer/BillskUI.h"
#include "store/UI/Computer/InvoicesUI.h"
#include "store/UI/Computer/RentInvoiceContentTemplate.h"
#include "store/UI/Computer/RentsUI.h"

namespace Velmora {

using namespace Game::Computer::UI;
using ComputerParts::Text;
using Engine::SceneObject;
using Engine::Ui;

namespace {

const Engine::Template BillRow("BillRow", [](SceneObject& object) {
    auto& card = WindowParts::BuildCardRow(object, Text("Pay"));
    auto& bill = object.Add<RentInvoiceContentTemplate>();
    bill.numberText = Ui::AddLabel(*card.tile, "number", "", 20, "textMuted");
    // The card's name label is used for the price, which is why it is made larger below.
    bill.priceText = card.name;
    card.name->fontSize = 30;
    // Switches off the note's parent, so that whole line of the card goes and not just its text.
    card.note->Owner().Parent()->SetActive(false);
    auto& days = Ui::AddBadge(*card.end, "days", "", "surfaceDark", "textOnDark", "clock");
    // A radius of 20 is half the height of 40 set below, which makes the ends of the badge fully
    // round.
    days.style.radius = 20;
    days.Owner().Get<Engine::Rect>()->Sized(0, 40);
    days.Owner().Get<Engine::Stack>()->left = days.Owner().Get<Engine::Stack>()->right = 16;
    // The badge is only the frame; the text to be written is the label inside it.
    bill.lastDayText = Ui::LabelOf(days);
    bill.lastDayText->fontSize = 18;
    bill.payButton = card.button;
    card.button->Owner().Add<Engine::IgnoresDoubleClicks>();  // the next bill takes its place
});

// Kind must be a window with the fields list and noBillsText. The window comes back closed, as
// AddWindow leaves it.
template <class Kind>
Kind& AddBills(SceneObject& page, const char* name, const char* none) {
    auto& window = ComputerParts::AddWindow<Kind>(page, name);
    auto& rows = WindowParts::AddRows(window.Owner());
    window.list = WindowParts::AddList(rows, "bills", BillRow, {0, 100});
    window.noBillsText = ComputerParts::AddNotice(window, none);
    return window;
}

}  // namespace

ComputerParts::Window& AddBillsWindow(SceneObject& windows) {
    auto& bills = ComputerParts::AddWindow<BillskUI>(windows, "bills");
    // The tabs come first, because both pages are built inside tabs.page. The AddTab calls then
    // set the order of the entries, rents before invoices.
    const auto tabs = ComputerParts::AddTabs(bills);
    ComputerParts::AddTab(bills, "Rents", AddBills<RentsUI>(tabs.page, "rents", "No rent"));
    ComputerParts::AddTab(bills, "Invoices", AddBills<InvoicesUI>(tabs.page, "invoices", "No invoices"));
    return bills;
}

}  // namespace Velmora
