/*
 * Builds a panel of keys for the text field that a finger is using and gathers what they type.
 * ShowFor picks digits or letters, builds the rows, then places the panel where it leaves the
 * field visible if it can. Key presses append to a string, with '\b' for erasing, and TakeTyped
 * hands that over and empties it; only Enter is fed to Input as a key. One keyboard exists at a
 * time, and OnFrame destroys it once its field has lost the focus or touch is no longer used.
 */
#include "engine/ui/OnScreenKeyboard.h"

#include <unicode/unistr.h>

#include <algorithm>
#include <utility>

#include "engine/app/Keyboard.h"
#include "engine/core/Static.h"
#include "engine/input/Input.h"
#include "engine/scene/SceneObject.h"
#include "engine/text/Localisation.h"
#include "engine/text/Utf8.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/CanvasGroup.h"
#include "engine/ui/Ui.h"

namespace Engine {
namespace {

constexpr int InFrontOfPages = 50;
constexpr float Height = 62, Gap = 6, Padding = 12, Edge = 16;
constexpr float Figure = 64, WidestLetter = 76;
constexpr std::string_view Figures = "1234567890";
constexpr std::string_view Latin[] = {Figures, "QWERTYUIOP", "ASDFGHJKL", "ZXCVBNM&-"};

Static<Ref<OnScreenKeyboard>> current;

std::vector<std::string> LettersOf(std::string_view row) {
    std::vector<std::string> letters;
    while (!row.empty()) {
        letters.emplace_back(Utf8::First(row, 1));
        // Advances by the letter's bytes, not by one: "é" takes two.
        row.remove_prefix(letters.back().size());
    }
    return letters;
}

std::string CapitalOf(const std::string& letter) {
    std::string capital;
    // Works on the whole string, since a capital may be longer than its letter: "ß" becomes "SS".
    return icu::UnicodeString::fromUTF8(letter).toUpper().toUTF8String(capital);
}

SceneObject& AddRow(SceneObject& panel) {
    auto& row = Ui::Row(panel, "row", Gap);
    row.Get<Rect>()->Sized(0, Height);
    row.Get<Stack>()->along = Stack::Place::Middle;
    return row;
}

Button& AddButton(SceneObject& row, const char* name, const Wording& text, const char* icon, float width) {
    auto& key = Ui::AddButton(row, name, ControlStyle::Dark, text, icon);
    key.cornerRadius = 10;
    auto& stack = *key.Owner().Get<Stack>();
    stack.left = stack.right = 0;
    key.Owner().Get<Rect>()->Sized(width, Height);
    return key;
}

/// Does for a finger what Enter does.
void AddDone(SceneObject& row, float width) {
    AddButton(row, "done typing", "", "check", width).OnClick.Add(nullptr, [] {
        for (const bool down : {true, false}) Input::FeedKey(KeyCode::Return, down);
        // OnFrame removes the keys as soon as touch counts as unused, so touch is set again after
        // the fed key.
        Input::SetTouchScreen(true);
    });
}

/// The field's rectangle, with what stands beside it: "$", or buttons for more and less.
const Rect& LineOf(const InputField& field) {
    const auto& line = *field.Owner().Parent();
    const auto* row = line.Get<Stack>();
    return *(row && row->axis == Stack::Axis::Row ? line : field.Owner()).Get<Rect>();
}

/// Beside the field's line, where there is room.
void PutBeside(Rect& panel, const Rect& line) {
    const Vec2 screen = Canvas::ScreenSize(), middle = line.ScreenPosition() / Canvas::Scale();
    const float away = line.LayoutSize().x * 0.5f + Edge;
    const bool isRight = middle.x + away + panel.size.x + Edge <= screen.x;
    const float x = isRight ? middle.x + away : std::max(Edge, middle.x - away - panel.size.x);
    const float y = std::clamp(middle.y - panel.size.y * 0.5f, Edge, screen.y - panel.size.y - Edge);
    panel.At({0, 1}, {x, -y});
}

/// Along the screen's lower edge, unless the field is there. With a field in the middle of a phone it is a close fit.
void PutAcross(Rect& panel, const InputField& field) {
    const auto* group = field.Owner().GetInParents<CanvasGroup>();
    const bool isHidden = group && group->alpha == 0;
    const auto& rect = *field.Owner().Get<Rect>();
    // On a screen 800 high, a panel of 358 and a field of 60 take 388. With the field's middle at
    // 300, 112 remain below, so the panel sits at the bottom with the full Edge. At 400 only 12
    // remain, and the gap shrinks to 6. At 500 nothing remains below, so it goes to the top.
    const float middle = rect.ScreenPosition().y / Canvas::Scale(), taken = rect.LayoutSize().y * 0.5f + panel.size.y;
    const float roomAbove = middle - taken, roomBelow = Canvas::ScreenSize().y - middle - taken;
    const bool isBelow = isHidden || roomBelow > 0;
    const float edge = isHidden ? Edge : std::clamp((isBelow ? roomBelow : roomAbove) / 2, 0.0f, Edge);
    panel.At({0.5f, isBelow ? 0.0f : 1.0f}, {0, isBelow ? edge : -edge});
}

}  // namespace

void OnScreenKeyboard::ShowFor(InputField& field) {
    // Pointer 0 is the mouse; fingers have ids above it.
    const bool isFinger = Input::UsesTouch() && Input::MainPointer().id > 0;
    if (!isFinger || Keyboard::IsOnScreen()) return;
    if (auto* shown = current->Get()) {
        if (shown->field == &field) return;
        shown->Owner().Destroy();
    }
    auto& screen = Ui::AddScreen("screen keys", InFrontOfPages);
    auto& keys = screen.Add<OnScreenKeyboard>();
    current = Ref<OnScreenKeyboard>(keys);
    // Set before the keys are added, because AddFigures and AddLetters read it.
    keys.field = field;
    auto& panel = Ui::AddPanel(screen, "panel").Owner();
    auto& column = panel.Add<Stack>();
    column.spacing = Gap;
    column.Padding(Padding);
    const bool isNumber = field.accepts != InputField::Accepts::Anything;
    isNumber ? keys.AddFigures(panel) : keys.AddLetters(panel);
    auto& place = *panel.Get<Rect>();
    // Both layouts have five rows: 5 * 68 - 6 + 24 = 358. The placing below reads this size, and
    // the width that the layout has set.
    place.size.y = static_cast<float>(panel.ChildCount()) * (Height + Gap) - Gap + 2 * Padding;
    isNumber ? PutBeside(place, LineOf(field)) : PutAcross(place, field);
}

std::string OnScreenKeyboard::TakeTyped() {
    auto* shown = current->Get();
    return shown ? std::exchange(shown->typed, {}) : std::string();
}

void OnScreenKeyboard::OnFrame() {
    if (!eraser->IsPressed()) erased = 0;
    if (!field || !field->HasFocus() || !Input::UsesTouch()) Owner().Destroy();
}

Button& OnScreenKeyboard::AddKey(SceneObject& row, const std::string& letter, const std::string& capital) {
    auto& key = AddButton(row, letter.c_str(), letter, "", Figure);
    // The handler keeps a copy, since a reference into the vector would dangle once more letters
    // make it grow.
    const Letter made = letters.emplace_back(Letter{key, letter, capital});
    key.OnClick.Add(this, [this, made] {
        typed += capitals ? made.capital : made.small;
        // Capitals last for one letter. Without capitals in the language, the Latin letters stay
        // until the key is pressed again.
        if (hasCapitals) SetCapitals(false);
    });
    return key;
}

/// A tap takes one letter away; holding it takes more.
void OnScreenKeyboard::AddEraser(SceneObject& row, float width) {
    constexpr int InATap = 4;
    eraser = AddButton(row, "erase", "", "eraser", width);
    eraser->repeats = true;
    eraser->OnHeld.Add(this, [this] {
        // The first call erases, the next three do nothing, and from the fifth on each call
        // erases. So a tap that lasts a little too long still takes one letter. OnFrame starts the
        // count again when the key is let go.
        if (erased == 0 || erased >= InATap) typed += '\b';
        ++erased;
    });
}

void OnScreenKeyboard::AddFigures(SceneObject& panel) {
    panel.Get<Rect>()->size.x = 3 * (Figure + Gap) - Gap + 2 * Padding;
    for (const std::string_view line : {"123", "456", "789"}) {
        auto& row = AddRow(panel);
        for (const auto& figure : LettersOf(line)) AddKey(row, figure, figure);
    }
    auto& last = AddRow(panel);
    const auto& point = Localisation::Selected().decimals;
    // The language's own decimal sign; fields for whole numbers get none.
    if (field->accepts == InputField::Accepts::Number) AddKey(last, point, point);
    AddKey(last, "0", "0");
    AddEraser(last, Figure);
    AddDone(AddRow(panel), panel.Get<Rect>()->size.x - 2 * Padding);
}

void OnScreenKeyboard::AddLetters(SceneObject& panel) {
    std::vector<std::vector<std::string>> lines{LettersOf(Figures)};
    for (const char* line : {"Upper row", "Middle row", "Lower row"})
        lines.push_back(LettersOf(Localisation::Text("ScreenKeys", line)));
    std::size_t longest = 0;
    for (const auto& line : lines) longest = std::max(longest, line.size());
    const auto count = static_cast<float>(longest);
    // Each key takes its width and one gap, but the last needs no gap, hence the added one. With
    // ten letters on a screen 800 wide, room is 750 and a key 69, which makes the panel 768: the
    // screen less Edge on both sides.
    const float room = Canvas::ScreenSize().x - 2 * (Edge + Padding) + Gap;
    const float width = std::min(WidestLetter, room / count - Gap);
    panel.Get<Rect>()->size.x = count * (width + Gap) - Gap + 2 * Padding;
    // The first letter of the upper row decides for the whole language.
    hasCapitals = CapitalOf(lines[1].front()) != lines[1].front();
    for (std::size_t i = 0; i < lines.size(); ++i) {
        auto& row = AddRow(panel);
        auto latin = LettersOf(Latin[i]);
        // Made as long as the language's row: extra Latin letters are dropped, and missing ones
        // are empty, which hides their keys while Latin is shown.
        latin.resize(lines[i].size());
        for (std::size_t k = 0; k < lines[i].size(); ++k) {
            const auto& letter = lines[i][k];
            AddKey(row, letter, hasCapitals ? CapitalOf(letter) : latin[k]).Owner().Get<Rect>()->size.x = width;
        }
    }
    auto& last = AddRow(panel);
    const float wide = width * 1.5f;
    shift = AddButton(last, "capitals", hasCapitals ? "" : "ABC", hasCapitals ? "up" : "", wide);
    shift->OnClick.Add(this, [this] { SetCapitals(!capitals); });
    AddButton(last, "space", "", "", width * 4).OnClick.Add(this, [this] { typed += ' '; });
    AddEraser(last, wide);
    AddDone(last, wide);
    // Comes last, as SetCapitals needs the shift key and goes through the letters made so far.
    SetCapitals(hasCapitals && field->Text().empty());
}

void OnScreenKeyboard::SetCapitals(bool value) {
    if (!shift || capitals == value) return;
    capitals = value;
    shift->SetSelected(value);
    for (const auto& letter : letters) {
        const auto& text = value ? letter.capital : letter.small;
        letter.key->SetText(text);
        letter.key->Owner().SetActive(!text.empty());
    }
}

}  // namespace Engine
