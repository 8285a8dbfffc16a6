/*
 * Builds the staff window with its three tabs, one of cashiers and two of staff who need a storage
 * room. AddStaffWindow makes the window and its page, then AddList gives each tab a list, a hint
 * and a question to confirm a dismissal. One card template serves all three lists. It only builds
 * the parts and leaves pointers to them in WorkersUI_Template, with the name, salary and badges
 * still blank, so the words and the choice of what to show must come from the code that fills a
 * card.
 */
#include "content/computer/ComputerWindows.h"
#include "content/screens/ScreenParts.h"
#include "content/screens/WindowParts.h"
#include "engine/scene/Template.h"
#include "engine/ui/CanvasGroup.h"
#include "engine/ui/LongList.h"
#include "engine/ui/Ui.h"
#include "framework/UISystem/PanelUI.h"
#include "store/UI/Computer/CashierWorkersUI.h"
#include "store/UI/Computer/WorkerHireUI.h"
#include "store/UI/Computer/WorkersUI_Template.h"

namespace Velmora {

using ComputerParts::Text;
using Engine::ControlStyle;
using Engine::Rect;
using Engine::SceneObject;
using Engine::Stack;
using Engine::StackItem;
using Engine::Theme;
using Engine::Ui;
using Game::Computer::UI::ApplicantsUI;
using Game::Computer::UI::WorkersUI_Template;

namespace {

// TextHeight is the part of CardHeight under the portrait: 432 - 162 leaves 270 for the picture,
// which is made at 256.
constexpr float CardHeight = 432, TextHeight = 162;

Engine::Label& AddCornerBadge(SceneObject& card, const char* name, float side, const char* icon = "") {
    auto& badge = Ui::AddBadge(card, name, "", "surfaceDark", "textOnDark", icon).Owner();
    badge.Get<Stack>()->fits = true;
    // The offset turns round with the side, so the badge stays 14 inside either edge: side 0 gives
    // 14, side 1 gives 14 - 28 = -14.
    badge.Get<Rect>()->At({side, 1}, {14 - 28 * side, -14});
    return Ui::LabelOf(badge);
}

// The name is both the object's name and the key of its text, so renaming a button also changes
// which text is looked up.
Engine::Button& AddCardButton(SceneObject& row, const char* name, ControlStyle style, const char* icon = "") {
    auto& button = Ui::AddButton(row, name, style, Text(name), icon);
    ScreenParts::AddClickSound(button);
    Ui::LabelOf(button).smallestSize = 14;
    return button;
}

// The level and status badges share the right corner, so a card should show one of them at a time.
const Engine::Template ApplicantCard("ApplicantCard", [](SceneObject& cell) {
    cell.Require<Rect>();
    auto& card = cell.Add<WorkersUI_Template>();
    Engine::BoxStyle style{.fill = {}, .radius = Theme::GetSize("radius.card")};
    Theme::AddShadow(style, "card");
    card.ground = cell.Add<Engine::Box>();
    card.ground->style = style;

    auto& person = Ui::AddObject(cell, "person");
    person.Get<Rect>()->Fill();
    // The group sits on "person", so it covers the portrait, name and salary. Badges and buttons
    // are added to the cell itself and keep their own look when the group fades.
    card.canvasGroup = person.Add<Engine::CanvasGroup>();
    card.portrait = ComputerParts::AddPicture(person, "portrait", 256);
    // The portrait starts at 162 - 3 = 159, so its lower edge is tucked 3 behind the sheet, which
    // is added after it.
    card.portrait->Owner().Get<Rect>()->At({0.5f, 0}, {0, TextHeight - 3});
    auto& sheet = Ui::AddBox(person, "sheet", {.fill = Theme::GetColour("surfaceRaised"), .radius = style.radius});
    sheet.Owner().Get<Rect>()->Across(0, TextHeight);
    auto& words = Ui::Row(sheet.Owner(), "words", 6);
    words.Get<Rect>()->Across(1, 62);
    words.Get<Stack>()->left = words.Get<Stack>()->right = 20;
    card.nameText = Ui::AddLabel(words, "name", "", 24);
    card.nameText->smallestSize = 16;
    // The name takes the width that the salary leaves over, and a long one may shrink from 24 to
    // 16.
    card.nameText->Owner().Add<StackItem>().grow = 1;
    card.salaryText = Ui::AddLabel(words, "salary", "", 24);
    Ui::AddLabel(words, "a day", Text("a day"), 17, "text", false);

    card.numberText = AddCornerBadge(cell, "number", 0);
    card.levelText = AddCornerBadge(cell, "level", 1, "lock");
    card.statusText = AddCornerBadge(cell, "status", 1);
    // AddCornerBadge returns just the label, so the badge is reached through the label's parent.
    card.statusDot = Ui::AddBox(*card.statusText->Owner().Parent(), "dot", {.fill = {}, .radius = 5});
    card.statusDot->Owner().Get<Rect>()->Sized(10, 10);
    // Moves the dot to the front of the badge's row, ahead of the text that was added before it.
    card.statusDot->Owner().SetSiblingIndex(0);

    auto& buttons = Ui::Row(cell, "buttons", 8);
    buttons.Get<Rect>()->Across(0, 56, 16);
    buttons.Get<Stack>()->left = buttons.Get<Stack>()->right = 16;
    card.adFreeHireButton = AddCardButton(buttons, "Free", ControlStyle::Plain, "video");
    card.hireButton = AddCardButton(buttons, "Hire", ControlStyle::Plain);
    card.dismissalButton = AddCardButton(buttons, "Dismiss", ControlStyle::Plain);
    for (const auto& button : {card.hireButton, card.dismissalButton}) button->Owner().Require<StackItem>().grow = 1;
});

void AddList(ComputerParts::Window& window, const char* tab, ApplicantsUI& applicants, const char* whatTheyDo) {
    auto& column = Ui::Column(applicants.Owner(), "column");
    column.Get<Rect>()->Fill(24, 44, 24, 20);
    applicants.list = WindowParts::AddList(column, "applicants", ApplicantCard, {285, CardHeight});
    auto& hint = Ui::AddLabel(applicants.Owner(), "hint", Text(whatTheyDo), 18, "textMuted", false);
    hint.align = Engine::Align::Centre;
    hint.Owner().Get<Rect>()->Across(0, 40, 16);
    const auto question = ScreenParts::AddQuestion(applicants.Owner(), "dismiss question",
                                                   {"Dismiss?", "Dismiss text", "Keep on", "Dismiss now"});
    // The answer is bound to this one page, so each page needs a question of its own. The question
    // is built under the page that it calls.
    question.yes.OnClick.Add(&applicants, &ApplicantsUI::DismissAsked);
    applicants.dismissQuestion = question.panel;
    applicants.dismissText = question.text;
    ComputerParts::AddTab(window, tab, applicants);
}

/// For staff who can do nothing without a storage room.
void AddStorageStaff(ComputerParts::Window& window, SceneObject& page, const char* tab, Game::WorkerType type,
                     const char* whatTheyDo) {
    auto& staff = ComputerParts::AddWindow<Game::Computer::UI::WorkerHireUI>(page, "storage staff");
    // Stockers and storage workers share one class, and this type is what tells their pages apart.
    staff.workerType = type;
    staff.storageNoUnlockedMessage = ComputerParts::AddNotice(staff, "No storage room");
    AddList(window, tab, staff, whatTheyDo);
}

}  // namespace

ComputerParts::Window& AddStaffWindow(SceneObject& windows) {
    auto& window = ComputerParts::AddWindow(windows, "staff");
    auto& page = ComputerParts::AddTabs(window).page;
    AddList(window, "Cashiers", ComputerParts::AddWindow<Game::Computer::UI::CashierWorkersUI>(page, "cashiers"),
            "What cashiers do");
    AddStorageStaff(window, page, "Stockers", Game::WorkerType::AisleWorker, "What stockers do");
    AddStorageStaff(window, page, "Storage workers", Game::WorkerType::StorageWorker, "What storage workers do");
    return window;
}

}  // namespace Velmora
