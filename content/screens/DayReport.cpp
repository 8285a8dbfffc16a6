/*
 * Builds the report at the end of a day and the button that offers it, and gives their labels,
 * buttons and groups to one EndOfDayReport. AddReport makes that component first, then the button,
 * then a page that starts inactive. AddPages fills the page with three columns: customers above
 * store improvement, the cash flow, and the new balance. The labels for figures are created empty
 * and the component gets references to them. A Card is a helper for building, and what it built
 * stays in the scene after the Card is gone.
 */
#include "content/screens/DayReport.h"

#include <initializer_list>

#include "content/screens/HudParts.h"
#include "content/screens/ScreenParts.h"
#include "engine/scene/SceneObject.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/CanvasGroup.h"
#include "engine/ui/Ui.h"
#include "framework/UISystem/ReservedScreenArea.h"
#include "framework/UISystem/RightToLeftMirror.h"
#include "framework/UISystem/StitchedEdge.h"
#include "store/UI/KeyboardUI/KeyCap.h"
#include "store/UI/StartNextDay/EndOfDayReport.h"

namespace Velmora {
namespace {

using Engine::Label;
using Engine::Rect;
using Engine::Ref;
using Engine::SceneObject;
using Engine::Stack;
using Engine::Theme;
using Engine::Ui;
using UI::EndOfDayReport;

// A panel, a gap and a button make 504 + 16 + 84 = 604. With the 92 above and 24 below that
// AddReport leaves, this fills a page 720 high exactly, so a change to one of these numbers has to
// be made up for in another.
constexpr float Gap = 16, ButtonHeight = 84, PanelHeight = 504;

// Names of rows pass through here too, so a new row needs an entry in this table.
Engine::Wording Text(std::string_view entry) { return Engine::Wording("DayReport", std::string(entry)); }

struct Figure {
    Ref<Label>& label;
    std::string_view colour = "textOnDark";
};

/// Rows of names and figures on a dark card.
class Card {
public:
    // `top` is the distance from the upper edge of the column. The head and the padding above it
    // use 42 + 14 = 56 of `height`, and the rows have to fit into the rest.
    Card(SceneObject& column, const char* name, float top, float height, const char* icon, std::string_view title,
         float rowHeight = 51)
        : card(Ui::AddObject(column, name)), rowHeight(rowHeight) {
        card.Get<Rect>()->Across(1, height, top);
        card.Add<Engine::Box>().style = {.fill = Theme::GetColour("surfaceDarkRaised"), .radius = 24};
        card.Add<Engine::CanvasGroup>();
        auto& stack = card.Add<Stack>();
        stack.spacing = 0;
        stack.left = stack.right = 24;
        stack.top = 14;

        auto& head = Ui::Row(card, "head", 10);
        head.Get<Rect>()->Sized(0, 42);
        Ui::AddIcon(head, "icon", icon, 28, "accent");
        // The title takes the spare width, which pushes whatever is added to the head later to the
        // right end.
        Ui::AddLabel(head, "title", Text(title), 24, "textOnDark").Owner().Add<Engine::StackItem>().grow = 1;
    }

    Engine::CanvasGroup& Group() const { return *card.Get<Engine::CanvasGroup>(); }
    /// Beside the title.
    void AddCount(Ref<Label>& count) {
        // The count takes over the spare width from the title, so it stands right beside it and a
        // heading still ends up at the right. Call this before AddHeading, since the row keeps its
        // parts in the order in which they were added.
        auto& head = *card.Find("head");
        head.Find("title")->Get<Engine::StackItem>()->grow = 0;
        count = Ui::AddLabel(head, "count", "", 24, "textOnDark");
        count->Owner().Add<Engine::StackItem>().grow = 1;
    }
    // It gets the width of a figure in a row of two, so it stands above the last column of such
    // rows.
    void AddHeading(std::string_view text) { AddEnd(*card.Find("head"), Text(text), 17, "textOnDarkMuted"); }
    // Each figure is a slot that receives its new label, from left to right. The name is both the
    // name of the row's object and its entry in the table.
    void AddRow(std::string_view name, std::initializer_list<Ref<Label>*> figures, bool sum = false) {
        // The seam is added before its row because the card stacks its parts in order. A sum
        // therefore takes 16 + 56 = 72 of the height, whatever `rowHeight` is.
        if (sum) {
            auto& seam = Ui::AddObject(card, "seam");
            seam.Get<Rect>()->Sized(0, 16);
            auto& stitches = Ui::AddObject(seam, "stitches").Add<Engine::Stitches>();
            // Of the seam's 16 this leaves a strip 2 high in the middle.
            stitches.Owner().Get<Rect>()->Fill(0, 7, 0, 7);
            stitches.colour = Theme::GetColour("textOnDarkMuted").WithAlpha(0.5f);
            stitches.takesPointer = false;
        }
        auto& row = Ui::Row(card, std::string(name), 6);
        row.Get<Rect>()->Sized(0, sum ? 56 : rowHeight);
        const float size = sum ? 24 : 21;
        auto& label = Ui::AddLabel(row, "name", Text(name), size, "textOnDark", sum);
        label.smallestSize = 16;
        label.Owner().Add<Engine::StackItem>().grow = 1;
        const float width = figures.size() == 1 ? 122 : FigureWidth;  // sums of money are long
        for (auto* figure : figures) *figure = AddEnd(row, "", size, "textOnDark", width);
    }

private:
    static constexpr float FigureWidth = 86;
    // Aligned to the right in a fixed width, so that figures of different length end at the same
    // place from row to row.
    static Label& AddEnd(SceneObject& row, const Engine::Wording& text, float size, std::string_view colour,
                         float width = FigureWidth) {
        auto& label = Ui::AddLabel(row, "figure", text, size, colour);
        label.align = Engine::Align::Right;
        label.smallestSize = 16;
        label.Owner().Get<Rect>()->Sized(width, 0);
        return label;
    }
    SceneObject& card;
    float rowHeight;
};

/// The new balance, on a price tag.
Engine::CanvasGroup& AddTag(SceneObject& column, Ref<Label>& balance) {
    auto& tag = Ui::AddObject(column, "tag");
    tag.Get<Rect>()->Across(1, PanelHeight);
    auto& group = tag.Add<Engine::CanvasGroup>();

    const auto white = Theme::GetColour("surfaceRaised");
    // Its ends are rounder above than below. They meet without a seam, also while the tag fades in.
    constexpr float HeadHeight = 120, Hidden = 60;
    // Returns the place of the paper inside the mask, so that the caller can let it stick out
    // where the two ends meet.
    const auto addEnd = [&](const char* name, float radius, float top, float bottom) -> Rect& {
        auto& end = Ui::AddObject(tag, name);
        end.Get<Rect>()->Fill(0, top, 0, bottom);
        end.Add<Engine::Mask>();
        return *Ui::AddBox(end, "paper", {.fill = white, .radius = radius}).Owner().Get<Rect>();
    };
    // The head shows the upper 120 of the tag and the foot the other 384. Each paper runs 60 past
    // the line where they meet, and the mask cuts that off along with the rounded corners there.
    // The overhang must not be less than the larger radius, 60, or the corners would show as
    // notches.
    addEnd("head", 60, 0, PanelHeight - HeadHeight).Fill(0, 0, 0, -Hidden);
    addEnd("foot", 24, HeadHeight, 0).Fill(0, -Hidden, 0, 0);
    auto& seam = Ui::AddObject(tag, "seam").Add<Trekmont::UISystem::StitchedEdge>();
    seam.Owner().Get<Rect>()->Fill(12);
    seam.colour = Theme::GetColour("lineStrong").WithAlpha(0.55f);
    auto& hole = Ui::AddBox(tag, "hole",
                            {.fill = Theme::GetColour("surfaceDark"),
                             .radius = 22,
                             .border = Theme::GetColour("accent"),
                             .borderWidth = 7});
    hole.Owner().Get<Rect>()->At({0.5f, 1}, {0, -34}).Sized(44, 44);

    auto& title = Ui::AddLabel(tag, "title", Text("New balance"), 26);
    title.align = Engine::Align::Centre;
    title.Owner().Get<Rect>()->At({0.5f, 1}, {0, -200}).Sized(312, 40);
    auto& frame = Ui::AddBox(tag, "frame", {.fill = Theme::GetColour("surfaceDark"), .radius = 22});
    constexpr float FrameTop = 250, FrameHeight = 106, Side = 34;  // a tablet's tag is narrower
    // The distance from the bottom follows from the other numbers: 504 - 250 - 106 = 148.
    frame.Owner().Get<Rect>()->Fill(Side, FrameTop, Side, PanelHeight - FrameTop - FrameHeight);
    auto& label = Ui::AddLabel(frame.Owner(), "balance", "", 62);
    label.align = Engine::Align::Centre;
    // A long balance may shrink from 62 down to this before it runs out of room.
    label.smallestSize = 20;
    label.Owner().Get<Rect>()->Fill(16, 0, 16, 0);
    balance = label;
    return group;
}

// The style also decides on the icon: a dark button gets "video".
Engine::Button& AddLargeButton(SceneObject& column, const char* name, Engine::ControlStyle style, const char* text,
                               float size) {
    auto& button = Ui::AddButton(column, name, style, Text(text), style == Engine::ControlStyle::Dark ? "video" : "");
    // It sits at the foot of the column, while the panels are measured from the top. The gap
    // between them is thus whatever the height of the row leaves over.
    button.Owner().Get<Rect>()->Across(0, ButtonHeight);
    button.Owner().Find("icon")->Get<Rect>()->Sized(30, 30);
    auto& label = Ui::LabelOf(button);
    label.fontSize = size;
    label.smallestSize = 16;
    return button;
}

// The columns start from 436, 384 and 380, which with two gaps of 16 makes 1232. They have the
// same weight, so 90 to spare would give each of them 30.
SceneObject& AddColumn(SceneObject& row, const char* name, float width) {
    auto& column = Ui::AddObject(row, name);
    column.Get<Rect>()->Sized(width, 0);
    column.Add<Engine::StackItem>().grow = 1;  // of what a wider screen has to spare
    return column;
}

void AddPages(SceneObject& row, EndOfDayReport& report) {
    auto& people = AddColumn(row, "people", 436);
    constexpr float CustomersHeight = 298;
    // The height fits its contents exactly: 14 of padding, 42 for the head, five rows of 34, 16
    // for the seam and 56 for the total make 298. One more row needs a taller card, and the card
    // below then gets less.
    Card customers(people, "customers", 0, CustomersHeight, "people", "Customers", 34);
    customers.AddCount(report.totalCustomersTotalCountText);
    customers.AddHeading("XP");
    customers.AddRow("Satisfied", {&report.satisfiedTotalCustomerText, &report.satisfiedCustomerXpText});
    // Both rows write to this reference and it is dropped at the end, but their labels remain in
    // the scene, empty. With a single figure the count would move to the right end, under the
    // heading for XP.
    Ref<Label> noXp;  // keeps the count in its column
    customers.AddRow("Found nothing to buy", {&report.unconvincedText, &noXp});
    customers.AddRow("Not served in time", {&report.notServedText, &noXp});
    customers.AddRow("Complaints: stock",
                     {&report.cantFindProductTotalCustomerText, &report.cantFindProductCustomerXpText});
    customers.AddRow("Complaints: prices",
                     {&report.findProductExpensiveTotalCustomerText, &report.findProductExpensiveCustomerXpText});
    customers.AddRow("Total", {&report.totalCustomersXpText}, true);
    // It gets what the customers leave: 504 - 298 - 16 = 190. Padding, head and three rows of 43
    // use 185 of that.
    Card store(people, "improvement", CustomersHeight + Gap, PanelHeight - CustomersHeight - Gap, "star",
               "Store improvement", 43);
    store.AddRow("Bonus XP", {&report.bonusXpText});
    store.AddRow("Earned XP", {&report.totalEarnedXpText});
    store.AddRow("Store level", {&report.shopLevelText});

    auto& middle = AddColumn(row, "cash", 384);
    // Nine rows of 41, with the padding, the head, the seam and the total, make 497 of the 504, so
    // another row needs a smaller row height.
    Card cash(middle, "cash flow", 0, PanelHeight, "bill", "Cash flow", 41);
    cash.AddRow("Sales", {&report.totalSaledPriceText});
    cash.AddRow("Supplies", {&report.totalSupplyExpensesText});
    cash.AddRow("Rent", {&report.rentPriceText});
    cash.AddRow("Late rent", {&report.lateRentPriceText});
    cash.AddRow("Bills", {&report.invoiceText});
    cash.AddRow("Late bills", {&report.lateInvoicePriceText});
    cash.AddRow("Salaries", {&report.workersSalaryText});
    cash.AddRow("Day total", {&report.totalPriceText}, true);
    cash.AddRow("Wages on hiring", {&report.hiringText});
    cash.AddRow("Everything else", {&report.otherMoneyText});
    auto& twice = AddLargeButton(middle, "double balance", Engine::ControlStyle::Dark, "Double balance", 22);
    auto& offer = Ui::LabelOf(twice);  // shrinks beside a long sum
    offer.Owner().Require<Engine::StackItem>().grow = 1;
    offer.align = Engine::Align::Centre;
    // The badge is empty here. The report gets its label to write the sum into.
    auto& bonus = Ui::AddBadge(twice.Owner(), "badge", "", "surfaceRaised", "text").Owner();
    report.bonusMoneyText = Ui::LabelOf(bonus);
    report.x2NextDayButton = twice;

    auto& end = AddColumn(row, "end", 380);
    report.newMoneyCanvasGroup = AddTag(end, report.newBalanceText);
    auto& next = AddLargeButton(end, "start next day", Engine::ControlStyle::Primary, "Start next day", 26);
    Ui::AddIcon(next.Owner(), "arrow", "next", 30, "textOnAccent");
    next.key = Engine::KeyCode::Return;
    KeyCap::Add(next.Owner()).buttons = {next};
    report.startNextDayButton = next;

    // Every card has a group of its own, as has the tag, so the report can fade them separately.
    // The groups belong to the scene and outlast the local cards.
    report.customersCanvasGroup = customers.Group();
    report.storeImprovementCanvasGroup = store.Group();
    report.cashFlowCanvasGroup = cash.Group();
}

}  // namespace

void AddReport(SceneObject& hud) {
    // This object stays active and carries the component. Just the page below it is switched off,
    // so the button can be seen while the report is closed.
    auto& object = Ui::AddObject(hud, "report");
    object.Get<Rect>()->Fill();
    auto& report = object.Add<EndOfDayReport>();
    report.blueTextColor = Theme::GetColour("selectedOnDark");
    report.greenTextColor = Theme::GetColour("positiveOnDark");
    report.redTextColor = Theme::GetColour("dangerOnDark");
    report.whiteTextColor = Theme::GetColour("textOnDark");

    auto& prompt = Ui::AddButton(object, "day report", Engine::ControlStyle::Plain, Text("Close the day"), "bill");
    prompt.key = Engine::KeyCode::Return;
    KeyCap::Add(prompt.Owner()).buttons = {prompt};
    // It hangs 12 below the foot of the top bar. The width is 0 because the button fits its
    // contents.
    prompt.Owner().Get<Rect>()->At({0.5f, 1}, {0, -TopBarFoot - 12}).Sized(0, 56);
    prompt.Owner().Add<Trekmont::UISystem::ReservedScreenArea>();
    prompt.Owner().Get<Stack>()->fits = true;
    report.openDailyReportUiButton = prompt;
    // Mirrors just the button. The page has a mirror of its own.
    object.Add<Trekmont::UISystem::RightToLeftMirror>().parts = {prompt.Owner()};

    report.busyText = AddDayLine(object, "busy");

    auto& page = Ui::AddObject(object, "page");
    page.Get<Rect>()->Fill();
    page.Add<Engine::Canvas>().order = 20;  // over the rest of the player's screen
    page.Add<Trekmont::UISystem::RightToLeftMirror>();
    page.Add<Engine::Box>().style.fill = Theme::GetColour("surfaceDark");
    // The parts below are still built while the page is inactive. The report holds the page and
    // can switch it on when the figures are in place.
    page.SetActive(false);
    report.dailyReportParent = page;
    const float edge = Theme::GetSize("space.screenEdge");
    auto& inner = ScreenParts::AddPage(page);
    auto& title = Ui::AddLabel(inner, "day", "", 44, "textOnDark");
    title.Owner().Get<Rect>()->At({0, 1}, {edge, -16}).Sized(700, 60);
    report.totalDayText = title;
    auto& row = Ui::Row(inner, "pages", Gap);
    row.Get<Stack>()->across = Stack::Place::Stretch;
    // The title reaches from 16 to 76 below the top, so 92 leaves 16 between it and the columns.
    row.Get<Rect>()->Fill(edge, 92, edge, 24);
    AddPages(row, report);
}

}  // namespace Velmora
