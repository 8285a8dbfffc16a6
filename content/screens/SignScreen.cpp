/*
 * Builds the screen for changing the office sign and hands its controls to the controller. A page
 * gets the leave button and the balance at the top, and a row near its foot holds the letter
 * settings, the colour picker and a column for typing and buying. The controller must already have
 * its textInputTutorial and its buyPrice, because both are read while the screen is built. The
 * screen ends up inactive with a transparent group, so it has to be both activated and faded in
 * before anybody sees it.
 */
#include "content/screens/SignScreen.h"

#include "content/computer/ComputerParts.h"
#include "content/screens/EditorParts.h"
#include "content/screens/HudParts.h"
#include "content/screens/ScreenParts.h"
#include "engine/scene/SceneObject.h"
#include "engine/text/NumberFormat.h"
#include "engine/ui/CanvasGroup.h"
#include "engine/ui/ColourPicker.h"
#include "engine/ui/Ui.h"
#include "store/Game/Office/OfficeSignCustomizeController.h"
#include "store/Game/Office/TextInputTutorial.h"
#include "store/UI/KeyboardUI/KeyCap.h"

namespace Velmora {
namespace {

using Engine::ControlStyle;
using Engine::Rect;
using Engine::SceneObject;
using Engine::Stack;
using Engine::StackItem;
using Engine::Ui;

void AddLetterLook(SceneObject& panel, Game::OfficeSignCustomizeController& editor) {
    // The column's height of 0 is left to the row, which stretches its children across.
    auto& column = Ui::Column(panel, "letters", 34);
    column.Get<Rect>()->Sized(520, 0);
    auto& which = EditorParts::AddSegments(column, "which colour");
    editor.faceColorToggle = EditorParts::AddSegment(which, "front colour", {"Menu", "Front colour"});
    editor.sideColorToggle = EditorParts::AddSegment(which, "side colour", {"Menu", "Side colour"});
    editor.fontSizeSlider = EditorParts::AddSlider(column, "Size", "size", 0.35f, 0.8f);
    editor.spaceSlider = EditorParts::AddSlider(column, "Spacing", "spacing", 0.85f, 1.6f);
}

}  // namespace

void AddSignScreen(SceneObject& parent, Game::OfficeSignCustomizeController& editor) {
    auto& canvas = ScreenParts::AddCanvas(parent, "sign screen", 19);
    auto& group = canvas.Add<Engine::CanvasGroup>();
    group.alpha = 0;
    editor.customizePanelCanvasGroup = group;
    auto& page = ScreenParts::AddPage(canvas);
    auto& leave = ScreenParts::AddButton(page, ControlStyle::Dark, "Leave", "close");
    leave.Owner().Get<Rect>()->At({0, 1}, {24, -20});
    editor.leaveButton = leave;
    KeyCap::Add(leave.Owner()).keys = {Engine::KeyCode::Escape};
    auto& balance = AddBubble(page, "balance", "hud");
    balance.Get<Rect>()->At({1, 1}, {-24, -20}).Sized(0, 52);
    ComputerParts::AddBalance(balance);

    auto& panel = Ui::AddPanel(page, "panel", false).Owner();
    auto& place = *panel.Get<Rect>();
    // The panel is anchored to both sides of the page, so the width of -48 below means 48 less
    // than the page and not a size of its own.
    place.Across(0, 284);
    place.size.x = -48;
    place.anchoredPosition.y = 20;
    auto& row = panel.Add<Stack>();
    row.axis = Stack::Axis::Row;
    row.across = Stack::Place::Stretch;
    row.spacing = 28;
    row.Padding(24);
    AddLetterLook(panel, editor);
    auto& picker = Ui::AddColourPicker(panel, "colour");
    // The letters take 520, the end column 216, the two gaps 56 and the padding 48. The picker
    // grows into the rest, which is 360 in a panel 1200 wide.
    picker.Owner().Require<StackItem>().grow = 1;
    editor.colorPicker = picker;

    auto& end = Ui::Column(panel, "end", 12);
    end.Get<Rect>()->Sized(216, 0);
    auto& typing = *editor.textInputTutorial;
    EditorParts::AddTyping(typing, page);
    EditorParts::AddTypeButton(end, typing);
    // An empty object that grows takes the spare height and so keeps the buy button at the foot of
    // the column.
    Ui::AddObject(end, "room").Add<StackItem>().grow = 1;
    // The price goes into the text once, so buyPrice has to be final before this runs.
    const auto price = Engine::Wording("General", "Buy") + " " + Engine::FormatDollars(editor.buyPrice);
    auto& buy = Ui::AddButton(end, "buy", ControlStyle::Primary, price);
    buy.Owner().Get<Rect>()->Sized(0, 72);
    Ui::LabelOf(buy).fontSize = 24;
    ScreenParts::AddClickSound(buy);
    editor.buyButton = buy;
    canvas.SetActive(false);
}

}  // namespace Velmora
