/*
 * Builds a panel of touch keys for the field being written in and feeds what they type into Input,
 * as if it came from a real keyboard. ShowFor keeps one panel at a time, fills it with figures or
 * letters, and places it only then, because the placement needs the finished size. Each frame the
 * panel checks whether its field still has the focus, and destroys itself if not.
 */
#include "engine/ui/ScreenKeys.h"

#include <unicode/unistr.h>

#include <algorithm>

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
constexpr float Height = 48, Gap = 6, Padding = 12, Edge = 16;
constexpr float Figure = 64, WidestLetter = 76;
constexpr std::string_view Figures = "1234567890";

// The panel now shown, if there is one; ShowFor looks here before it builds another.
Static<Ref<ScreenKeys>> current;

std::vector<std::string> LettersOf(std::string_view row) {
    std::vector<std::string> letters;
    while (!row.empty()) {
        letters.emplace_back(Utf8::First(row, 1));
        // Steps on by the letter's length in bytes, so that a letter of several bytes stays whole.
        row.remove_prefix(letters.back().size());
    }
    return letters;
}

// The result is a string because a capital can be longer than its letter: ß becomes SS.
std::string CapitalOf(const std::string& letter) {
    std::string capital;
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

void AddEraser(SceneObject& row, float width) {
    auto& key = AddButton(row, "erase", "", "eraser", width);
    key.repeats = true;
    key.OnHeld.Add(nullptr, [] { Input::FeedText("\b"); });
}

/// What Enter does, by a finger.
void AddDone(SceneObject& row, float width) {
    AddButton(row, "done typing", "", "check", width).OnClick.Add(nullptr, [] {
        for (const bool down : {true, false}) Input::FeedKey(KeyCode::Return, down);
        // OnFrame removes the keys as soon as touch is no longer in use, so touch is set again
        // after the key presses.
        Input::SetTouchScreen(true);
    });
}

/// Beside the field, where there is room.
void PutBeside(Rect& panel, const Rect& field) {
    const Vec2 screen = Canvas::ScreenSize(), middle = field.ScreenPosition() / Canvas::Scale();
    const float away = field.LaidSize().x * 0.5f + Edge;
    // A panel 228 wide beside a field 200 wide on a screen of 1280: with the field's middle at
    // 400, the right side ends at 400 + 116 + 228 + 16 = 760 and fits. With the middle at 1100 it
    // would end at 1460, so the panel goes left, to x = 756.
    const bool isRight = middle.x + away + panel.size.x + Edge <= screen.x;
    const float x = isRight ? middle.x + away : std::max(Edge, middle.x - away - panel.size.x);
    const float y = std::clamp(middle.y - panel.size.y * 0.5f, Edge, screen.y - panel.size.y - Edge);
    // Here y was counted down from the top, while anchored positions grow upwards, hence the
    // minus.
    panel.At({0, 1}, {x, -y});
}

/// Along the screen's lower edge, unless one writes there.
void PutAcross(Rect& panel, const InputField& field) {
    const auto* group = field.Owner().GetInParents<CanvasGroup>();
    const float y = field.Owner().Get<Rect>()->ScreenPosition().y / Canvas::Scale();
    // With a panel 288 high on a screen of 720, a field whose middle is lower than 400 sends the
    // keys to the top edge. A field in a group with no alpha can't be seen, so it doesn't count as
    // covered.
    const bool covers = (!group || group->alpha > 0) && y > Canvas::ScreenSize().y - panel.size.y - 2 * Edge;
    panel.At({0.5f, covers ? 1.0f : 0.0f}, {0, covers ? -Edge : Edge});
}

}  // namespace

void ScreenKeys::ShowFor(InputField& field) {
    const bool isFinger = Input::UsesTouch() && Input::MainPointer().id > 0;
    if (!isFinger || Keyboard::IsOnScreen()) return;
    if (auto* shown = current->Get()) {
        // The same field keeps its panel, along with the state of its capitals.
        if (shown->field == &field) return;
        shown->Owner().Destroy();
    }
    auto& screen = Ui::AddScreen("screen keys", InFrontOfPages);
    auto& keys = screen.Add<ScreenKeys>();
    current = Ref<ScreenKeys>(keys);
    // Must be set before the keys are added: AddFigures and AddLetters read what the field accepts
    // and contains.
    keys.field = field;
    auto& panel = Ui::AddPanel(screen, "panel").Owner();
    auto& column = panel.Add<Stack>();
    column.spacing = Gap;
    column.Padding(Padding);
    const bool isNumber = field.accepts != InputField::Accepts::Anything;
    isNumber ? keys.AddFigures(panel) : keys.AddLetters(panel);
    auto& place = *panel.Get<Rect>();
    // Counts the rows, so it has to follow the filling. Five rows give 5 * 54 - 6 + 24 = 288:
    // there is one gap fewer than there are rows.
    place.size.y = static_cast<float>(panel.ChildCount()) * (Height + Gap) - Gap + 2 * Padding;
    isNumber ? PutBeside(place, *field.Owner().Get<Rect>()) : PutAcross(place, field);
}

void ScreenKeys::OnFrame() {
    if (!field || !field->HasFocus() || !Input::UsesTouch()) Owner().Destroy();
}

Button& ScreenKeys::AddKey(SceneObject& row, const std::string& letter) {
    auto& key = AddButton(row, letter.c_str(), letter, "", Figure);
    // The click handler below captures a copy, because a reference into the vector would dangle
    // once a later key makes it grow.
    const Letter made = letters.emplace_back(Letter{key, letter, CapitalOf(letter)});
    key.OnClick.Add(this, [this, made] {
        Input::FeedText(capitals ? made.capital : made.small);
        // Capitals last for one letter. On a panel of figures this does nothing, as there is no
        // shift key.
        SetCapitals(false);
    });
    return key;
}

void ScreenKeys::AddFigures(SceneObject& panel) {
    panel.Get<Rect>()->size.x = 3 * (Figure + Gap) - Gap + 2 * Padding;
    for (const std::string_view line : {"123", "456", "789"}) {
        auto& row = AddRow(panel);
        for (const auto& figure : LettersOf(line)) AddKey(row, figure);
    }
    auto& last = AddRow(panel);
    if (field->accepts == InputField::Accepts::Number) AddKey(last, Localisation::Selected().decimals);
    AddKey(last, "0");
    AddEraser(last, Figure);
    // The row below the figures holds this one key, as wide as three figures with their two gaps:
    // 228 - 24 = 204.
    AddDone(AddRow(panel), panel.Get<Rect>()->size.x - 2 * Padding);
}

void ScreenKeys::AddLetters(SceneObject& panel) {
    std::vector<std::vector<std::string>> lines{LettersOf(Figures)};
    for (const char* line : {"Upper row", "Middle row", "Lower row"})
        lines.push_back(LettersOf(Localisation::Text("ScreenKeys", line)));
    // The row of figures is among the lines, so this ends at 10 or more and the division below is
    // never by zero.
    std::size_t longest = 0;
    for (const auto& line : lines) longest = std::max(longest, line.size());
    const auto count = static_cast<float>(longest);
    // One gap is added because each key is counted with a gap, though the last has none. With 20
    // letters on a width of 1280, room is 1230 and a key gets 61.5 - 6 = 55.5; with 12 it would
    // get 96.5 and is held at 76.
    const float room = Canvas::ScreenSize().x - 2 * (Edge + Padding) + Gap;
    const float width = std::min(WidestLetter, room / count - Gap);
    panel.Get<Rect>()->size.x = count * (width + Gap) - Gap + 2 * Padding;
    for (const auto& line : lines) {
        auto& row = AddRow(panel);
        for (const auto& letter : line) AddKey(row, letter).Owner().Get<Rect>()->size.x = width;
    }
    auto& last = AddRow(panel);
    const float wide = width * 1.5f;
    // Scripts without capitals get no shift key. This reads the letters made above, so the rows
    // must come first.
    if (std::ranges::any_of(letters, [](const Letter& letter) { return letter.small != letter.capital; })) {
        shift = AddButton(last, "capitals", "", "up", wide);
        shift->OnClick.Add(this, [this] { SetCapitals(!capitals); });
    }
    AddButton(last, "space", "", "", width * 4).OnClick.Add(nullptr, [] { Input::FeedText(" "); });
    AddEraser(last, wide);
    AddDone(last, wide);
    // An empty field starts with a capital. It comes last because it relabels keys that must
    // already exist.
    SetCapitals(field->Text().empty());
}

void ScreenKeys::SetCapitals(bool value) {
    if (!shift || capitals == value) return;
    capitals = value;
    shift->SetSelected(value);
    for (const auto& letter : letters) letter.key->SetText(value ? letter.capital : letter.small);
}

}  // namespace Engine
