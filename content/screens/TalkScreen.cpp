/*
 * Builds the panel for talks with people, as one row: portrait, speech, answers and offer. TalkUI
 * gets the parts of the first three, and TalkOfferUI, which sits on the last column, gets the
 * controls for naming a sum. The texts are left blank here, and the answer buttons are made in
 * advance, to be filled as a talk goes on. The children of the row stand in the order in which
 * they are added.
 */
#include "content/screens/TalkScreen.h"

#include "content/screens/Answer.h"
#include "content/screens/ScreenParts.h"
#include "engine/scene/SceneObject.h"
#include "engine/ui/IgnoresDoubleClicks.h"
#include "engine/ui/Ui.h"
#include "framework/UISystem/MessagePlace.h"
#include "legacy/Game/Dialogue/DialogueInputFieldMoneyLimiter.h"
#include "legacy/Game/Dialogue/TalkOfferUI.h"
#include "legacy/Game/Dialogue/TalkUI.h"

namespace Velmora {
namespace {

using Engine::ControlStyle;
using Engine::Rect;
using Engine::SceneObject;
using Engine::Stack;
using Engine::StackItem;
using Engine::Theme;
using Engine::Ui;

// Used between the answers and between the parts of the offer alike, so that the two columns
// match.
constexpr float Gap = 10;

void AddPortrait(SceneObject& panel, Hollwick::TalkUI& talk) {
    constexpr float Size = 132;
    auto& frame = Ui::AddBox(panel, "portrait", {.fill = Theme::GetColour("surfaceDarkRaised"), .radius = 18}).Owner();
    frame.Get<Rect>()->Sized(Size, Size);
    auto& face = Ui::AddObject(frame, "face").Add<Engine::Image>();
    face.cornerRadius = 14;
    // Leaves a border of 6 on each side, so the picture is 120 in a frame of 132.
    face.Owner().Get<Rect>()->Fill(6);
    talk.portrait = face;
}

void AddSpeech(SceneObject& panel, Hollwick::TalkUI& talk) {
    auto& column = Ui::Column(panel, "speech", 12);
    // Portrait and offer have fixed widths, and the speech grows into the space that is free.
    column.Add<StackItem>().grow = 1;
    auto& head = Ui::Row(column, "head", 12);
    head.Get<Rect>()->Sized(0, 34);
    talk.name = Ui::AddLabel(head, "name", "", 26, "textOnDark");
    talk.role = Ui::AddLabel(head, "role", "", 18, "textOnDarkMuted", false);
    auto& stitches = Ui::AddObject(column, "stitches").Add<Engine::Stitches>();
    stitches.colour = Theme::GetColour("accent").WithAlpha(0.8f);
    stitches.Owner().Get<Rect>()->Sized(0, 2);

    auto& line = Ui::AddLabel(column, "line", "", 24, "textOnDark", false);
    line.wraps = true;
    line.lineHeight = 1.4f;
    line.alignVertical = Engine::AlignVertical::Top;
    // The line takes the height that head, stitches and hint leave over, which keeps the hint at
    // the foot even when the line is short.
    line.Owner().Add<StackItem>().grow = 1;
    talk.line = line;
    auto& hint = Ui::Row(column, "hint", 8);
    hint.Get<Rect>()->Sized(0, 40);
    Ui::AddIcon(hint, "icon", "info", 22, "textOnDarkMuted");
    talk.hint = Ui::AddLabel(hint, "text", "", 17, "textOnDarkMuted", false);
}

void AddAnswers(SceneObject& panel, Hollwick::TalkUI& talk) {
    // The most answers that can be offered at once. Each has a digit key, so more than 9 would run
    // out of digits.
    constexpr int Most = 8;
    auto& answers = Ui::AddObject(panel, "answers");
    auto& grid = answers.Add<Engine::Grid>();
    // Three rows need 3 * 60 + 2 * 10 = 200, which is just what the panel's height of 244 leaves
    // inside its padding of 22.
    grid.cell = {300, 60};
    grid.spacing = {Gap, Gap};
    grid.stretchCells = true;
    talk.answers = answers.Get<Rect>();
    for (int i = 1; i <= Most; ++i) {
        auto& button = Ui::AddButton(answers, "answer " + std::to_string(i), ControlStyle::Dark, " ", "chat");
        // Answer 1 gets Alpha1 and answer 8 gets Alpha8. This counts on the digits following one
        // another in KeyCode.
        button.key = static_cast<Engine::KeyCode>(static_cast<int>(Engine::KeyCode::Alpha1) + i - 1);
        ScreenParts::AddClickSound(button);
        auto& object = button.Owner();
        object.Add<Engine::IgnoresDoubleClicks>();  // the next line's answer takes its place
        auto& row = *object.Get<Stack>();
        row.along = Stack::Place::Start;
        row.spacing = 14;
        row.left = row.right = 18;
        auto& label = *object.Find("label");
        // A long answer may shrink to 15 before it runs out of room.
        label.Get<Engine::Label>()->smallestSize = 15;
        // The wording grows, which pushes the price, added after it, to the right end of the
        // button.
        label.Require<StackItem>().grow = 1;
        // The index in talk.buttons is one less than the number on the key.
        talk.buttons.push_back({button, Ui::AddLabel(object, "price", "", 20)});
    }
}

// Three rows, for the sum, the leaps and the answer. With their gaps they need 64 + 52 + 60 + 20 =
// 196, so they too fit into the 200 inside the panel.
void AddOffer(SceneObject& panel, Hollwick::TalkUI& talk) {
    auto& column = Ui::Column(panel, "offer", Gap);
    column.Get<Rect>()->Sized(430, 0);
    auto& offer = column.Add<Hollwick::TalkOfferUI>();
    talk.offer = offer;

    auto& sum = Ui::Row(column, "sum", Gap);
    sum.Get<Rect>()->Sized(0, 64);
    offer.less = ScreenParts::AddIconButton(sum, "less", "minus");
    auto& field = Ui::AddInputField(sum, "number");
    field.accepts = Engine::InputField::Accepts::Whole;
    // Nine digits end at 999,999,999, which still fits into a signed 32-bit number; ten might not.
    field.characterLimit = 9;
    // Escape is not kept by the field, so it can still serve the rest of the screen while somebody
    // types.
    field.keepsEscape = false;
    field.Owner().Get<Rect>()->size.y = 60;
    field.Owner().Find("text")->Get<Engine::Label>()->fontSize = 28;
    field.Owner().Require<StackItem>().grow = 1;
    field.Owner().Add<Hollwick::DialogueInputFieldMoneyLimiter>();
    offer.sum = field;
    offer.more = ScreenParts::AddIconButton(sum, "more", "plus");

    auto& steps = Ui::Row(column, "steps", Gap);
    steps.Get<Rect>()->Sized(0, 52);
    // TalkOfferUI decides how many leaps there are. Each gets one button, and they share the width
    // by growing alike.
    for (auto& leap : offer.leaps) {
        auto& button = Ui::AddButton(steps, "leap", ControlStyle::Dark, " ");
        button.Owner().Get<Stack>()->left = button.Owner().Get<Stack>()->right = 6;
        Ui::LabelOf(button).fontSize = 18;
        button.Owner().Add<StackItem>().grow = 1;
        ScreenParts::AddClickSound(button);
        leap = button;
    }

    auto& answer = Ui::Row(column, "answer", Gap);
    answer.Get<Rect>()->Sized(0, 60);
    offer.back = ScreenParts::AddIconButton(answer, "back in talk", "back");
    auto& button = AsAnswer(Ui::AddButton(answer, "make offer", ControlStyle::Primary, " ", "chat"));
    ScreenParts::AddClickSound(button);
    offer.offer = button;
}

}  // namespace

void AddTalkScreen(SceneObject& screen) {
    const float edge = Theme::GetSize("space.screenEdge");
    auto& canvas = ScreenParts::AddCanvas(screen, "talk screen", 18);
    auto& talk = canvas.Add<Hollwick::TalkUI>();
    auto& panel = Ui::AddPanel(ScreenParts::AddPage(canvas), "talk").Owner();
    // The panel is anchored to both sides, so the negative width takes one screen edge off at the
    // left and one at the right.
    panel.Get<Rect>()->Across(0, 244, edge).size.x = -2 * edge;
    auto& row = panel.Add<Stack>();
    row.axis = Stack::Axis::Row;
    row.spacing = 32;
    // Padding sets all four sides, so the wider left side has to come after it.
    row.Padding(22).left = 28;
    talk.panel = panel;
    panel.Add<Trekmont::UISystem::MessagePlace>();
    AddPortrait(panel, talk);
    AddSpeech(panel, talk);
    AddAnswers(panel, talk);
    AddOffer(panel, talk);
}

}  // namespace Velmora
