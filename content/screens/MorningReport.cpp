/*
 * Builds the daily balance sheet: a dimmed canvas holding a panel with rows of sums, a total and
 * one button. The code only lays out objects and hands them to a DailyReportUI component on the
 * canvas, which receives the value labels, two colours and the shade as its page. The value labels
 * start empty, so the figures have to come from that component. Everything visible hangs under the
 * shade, which starts inactive, so switching that one object shows or hides the whole report.
 */
#include "content/screens/MorningReport.h"

#include "content/screens/ScreenParts.h"
#include "engine/scene/SceneObject.h"
#include "engine/ui/Ui.h"
#include "legacy/Game/DailyReport/DailyReportUI.h"

namespace Velmora {

using Engine::Label;
using Engine::Rect;
using Engine::SceneObject;
using Engine::StackItem;
using Engine::Theme;
using Engine::Ui;
using Hollwick::DailyReportUI;

namespace {

Engine::Wording Text(const char* entry) { return {"DayReport", entry}; }

// Returns the value label, not the row, because the report has to write into it later. The entry
// serves twice, as the name of the row object and as the key into the DayReport table, so renaming
// one changes the other.
Label& AddRow(SceneObject& panel, const char* entry, const char* icon) {
    auto& row = Ui::Row(panel, entry, 14);
    row.Get<Rect>()->Sized(0, 44);
    Ui::AddIcon(row, "icon", icon, 26, "textOnDarkMuted");
    // The name takes the spare width, which pushes the value to the right end of the row however
    // long the words are.
    Ui::AddLabel(row, "name", Text(entry), 20, "textOnDark", false).Owner().Add<StackItem>().grow = 1;
    return Ui::AddLabel(row, "value", "", 20, "textOnDark");
}

Label& AddTotal(SceneObject& panel) {
    auto& seam = Ui::AddObject(panel, "seam").Add<Engine::Stitches>();
    seam.colour = Theme::GetColour("accent").WithAlpha(0.8f);
    seam.Owner().Get<Rect>()->Sized(0, 3);
    auto& row = Ui::Row(panel, "total");
    row.Get<Rect>()->Sized(0, 60);
    Ui::AddLabel(row, "name", Text("Total"), 26, "textOnDark").Owner().Add<StackItem>().grow = 1;
    return Ui::AddLabel(row, "value", "", 34, "textOnDark");
}

}  // namespace

void AddMorningReport(SceneObject& screen) {
    auto& canvas = ScreenParts::AddCanvas(screen, "morning report", 21);
    auto& report = canvas.Add<DailyReportUI>();
    report.winColor = Theme::GetColour("positiveOnDark");
    report.loseColor = Theme::GetColour("dangerOnDark");
    auto& shade = Ui::AddBox(canvas, "shade", {.fill = Theme::GetColour("scrim")}).Owner();
    shade.Get<Rect>()->Fill();
    shade.SetActive(false);
    report.page = shade;

    auto& panel = Ui::AddPanel(shade, "report").Owner();
    // The height stays 0 here because the stack below has fits set and takes it from the rows.
    panel.Get<Rect>()->Sized(560, 0);
    auto& column = panel.Add<Engine::Stack>();
    column.fits = true;
    column.spacing = 10;
    column.Padding(30).top = 24;
    Ui::AddLabel(panel, "title", Text("Yesterday"), 30, "textOnDark").Owner().Get<Rect>()->Sized(0, 44);
    report.incomeValueText = AddRow(panel, "Income", "coin");
    report.expensiveValueText = AddRow(panel, "Expenses", "cart");
    report.taxValueText = AddRow(panel, "Tax", "bill");
    report.creditValueText = AddRow(panel, "Credit", "bank");
    report.itemPircesValueText = AddRow(panel, "Furniture", "import");
    report.wageValueText = AddRow(panel, "Wages", "staff");
    report.totalCalculate = AddTotal(panel);

    auto& done = Ui::AddButton(panel, "good morning", Engine::ControlStyle::Primary, Text("Good morning"));
    ScreenParts::AddClickSound(done);
    done.key = Engine::KeyCode::Return;
    done.Owner().Get<Rect>()->Sized(0, 72);
    Ui::LabelOf(done).fontSize = 24;
    // Close is inherited from TownPage; Return goes the same way as a click, through this button.
    done.OnClick.Add(&report, &Hollwick::TownPage::Close);
}

}  // namespace Velmora
