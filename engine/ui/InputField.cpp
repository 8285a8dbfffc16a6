#include <algorithm>
#include <cctype>
#include <cmath>
#include <utility>

#include "engine/app/Clipboard.h"
#include "engine/input/Input.h"
#include "engine/scene/SceneObject.h"
#include "engine/scene/Time.h"
#include "engine/text/TextShaping.h"
#include "engine/ui/CanvasGroup.h"
#include "engine/ui/Fonts.h"
#include "engine/ui/Graphic.h"
#include "engine/ui/Label.h"
#include "engine/ui/Rect.h"
#include "engine/ui/ScreenKeys.h"
#include "engine/ui/TextMark.h"
#include "engine/ui/Widgets.h"

namespace Engine {
namespace {

bool BeginsLetter(char byte) { return (static_cast<unsigned char>(byte) & 0xC0) != 0x80; }

std::size_t Before(std::string_view text, std::size_t place) {
    if (place > 0) --place;
    while (place > 0 && !BeginsLetter(text[place])) --place;
    return place;
}
std::size_t Behind(std::string_view text, std::size_t place) {
    if (place < text.size()) ++place;
    while (place < text.size() && !BeginsLetter(text[place])) ++place;
    return place;
}

/// The text up to that many letters; 0 is no limit.
std::string_view Limited(std::string_view text, int letters) {
    if (letters <= 0) return text;
    for (std::size_t i = 0; i < text.size(); ++i) {
        if (BeginsLetter(text[i]) && letters-- == 0) return text.substr(0, i);
    }
    return text;
}

bool IsInWord(char byte) { return !BeginsLetter(byte) || (byte & 0x80) || std::isalnum(byte) || byte == '\''; }

bool IsControlHeld() { return Input::IsDown(KeyCode::LeftControl) || Input::IsDown(KeyCode::RightControl); }
bool IsShiftHeld() { return Input::IsDown(KeyCode::LeftShift) || Input::IsDown(KeyCode::RightShift); }

/// What only catches letters for something else leaves Escape to that, and marks nothing that nobody sees.
bool IsSeen(const SceneObject& field) {
    const auto* group = field.GetInParents<CanvasGroup>();
    return !group || group->alpha > 0;
}

TextMark& MarkOf(const SceneObject& field) { return *field.Find("text/mark")->Get<TextMark>(); }

/// One letter on the screen, from the label's left end, and the bytes that it stands for.
struct LetterPlace {
    float left, right;
    std::size_t from, to;
    bool rightToLeft;
};

std::vector<LetterPlace> PlacesOf(const InputField& field) {
    const auto& label = *field.Owner().Find("text")->Get<Label>();
    std::vector<LetterPlace> places;
    float end = 0;
    for (const auto& [letter, from, to, rightToLeft] : TextShaping::Places(field.Text())) {
        const float left = std::exchange(end, end + Fonts::Find(letter, label.bold).advance * label.fontSize);
        places.push_back({left, end, from, to, rightToLeft});
    }
    const float room = label.Owner().Get<Rect>()->LaidSize().x - end;
    const float shift = label.align == Align::Left ? 0 : label.align == Align::Right ? room : room * 0.5f;
    for (auto& place : places) {
        place.left += shift;
        place.right += shift;
    }
    return places;
}

std::size_t PlaceAt(const InputField& field, Vec2 screenPoint) {
    const auto& rect = *field.Owner().Find("text")->Get<Rect>();
    const auto point = rect.FromScreen(screenPoint);
    const auto places = PlacesOf(field);
    if (!point || places.empty()) return field.Text().size();
    const float x = point->x - rect.Laid().min.x;
    for (const auto& place : places) {
        if (x < (place.left + place.right) * 0.5f) return place.rightToLeft ? place.to : place.from;
    }
    return places.back().rightToLeft ? places.back().from : places.back().to;
}

}  // namespace

void InputField::SetText(std::string_view newText) {
    newText = Limited(newText, characterLimit);
    if (text == newText) return;
    SetTextQuietly(newText);
    OnChanged(std::string(text));  // a copy, since listeners may set the text again
}

void InputField::SetTextQuietly(std::string_view newText) {
    newText = Limited(newText, characterLimit);
    if (text != newText) {  // who only looks it over leaves the caret where it is
        text = std::string(newText);
        caret = text.size();
        beginsAnew = false;
    }
    Restyle();
}

void InputField::SetPlaceholder(Wording newPlaceholder) {
    placeholder = std::move(newPlaceholder);
    Restyle();
}

bool InputField::IsTyping() { return dynamic_cast<InputField*>(Focused()) != nullptr; }

void InputField::OnPointerDown(PointerEvent& event) {
    constexpr float DoubleClick = 0.35f;
    Control::OnPointerDown(event);
    if (!IsPressed()) return;
    const bool wasTyping = HasFocus(), isText = accepts == Accepts::Anything;
    Focus();
    ScreenKeys::ShowFor(*this);
    auto& mark = MarkOf(Owner());
    const auto place = PlaceAt(*this, event.position);
    const float before = std::exchange(mark.pressedAt, Time::UnscaledNow());
    const bool again = before >= 0 && mark.pressedAt - before < DoubleClick && mark.pressed == place;
    mark.pressed = place;
    mark.isDragged = false;
    if (again) {
        mark.anchor = caret = place;
        while (mark.anchor > 0 && (!isText || IsInWord(text[mark.anchor - 1]))) --mark.anchor;
        while (caret < text.size() && (!isText || IsInWord(text[caret]))) ++caret;
        beginsAnew = true;
    } else if (wasTyping || isText) {
        if (!beginsAnew) mark.anchor = caret;
        caret = place;
        beginsAnew = wasTyping && IsShiftHeld();
    }
    MoveCaret();
}

void InputField::OnFocusChanged() {
    blink = 0;
    caret = text.size();
    MarkOf(Owner()).anchor = 0;
    beginsAnew = HasFocus() && accepts != Accepts::Anything;
    Restyle();
    if (HasFocus()) ScreenKeys::ShowFor(*this);
    else OnEndEdit(std::string(text));
}

void InputField::OnFrame() {
    if (!HasFocus()) return;
    blink = std::fmod(blink + Time::UnscaledDelta(), 1.0f);
    auto& mark = MarkOf(Owner());
    const auto go = [&](std::size_t place, bool marks) {
        if (marks && !beginsAnew) mark.anchor = caret;
        caret = place;
        beginsAnew = marks;
        blink = 0;
    };
    if (IsPressed()) {
        const auto place = PlaceAt(*this, Input::MainPointer().position);
        mark.isDragged |= place != mark.pressed;
        if (mark.isDragged) {
            mark.anchor = mark.pressed;
            caret = place;
            beginsAnew = true;
        }
    }

    const bool marks = IsShiftHeld() && IsSeen(Owner());
    const auto [from, to] = std::minmax({caret, beginsAnew ? mark.anchor : caret});
    const bool leaves = from != to && !marks;  // for the end on that side
    const bool isFromRight = TextShaping::IsRightToLeft(text);
    if (Input::WentDown(isFromRight ? KeyCode::RightArrow : KeyCode::LeftArrow))
        go(leaves ? from : Before(text, caret), marks);
    if (Input::WentDown(isFromRight ? KeyCode::LeftArrow : KeyCode::RightArrow))
        go(leaves ? to : Behind(text, caret), marks);
    if (Input::WentDown(KeyCode::Home)) go(0, marks);
    if (Input::WentDown(KeyCode::End)) go(text.size(), marks);
    if (IsControlHeld()) {
        if (Input::WentDown(KeyCode::A)) {
            go(0, false);
            go(text.size(), true);
        }
        const auto [first, last] = std::minmax({caret, beginsAnew ? mark.anchor : caret});
        const bool cuts = first != last && Input::WentDown(KeyCode::X);
        if (cuts || (first != last && Input::WentDown(KeyCode::C)))
            Clipboard::SetText(text.substr(first, last - first));
        if (cuts) Replace(first, last - first, {});
        if (Input::WentDown(KeyCode::V)) Type(Clipboard::Text());
    }
    if (Input::WentDown(KeyCode::Delete)) Replace(caret, Behind(text, caret) - caret, {});
    Type(Input::Typed());
    Type(ScreenKeys::TakeTyped());
    const bool done = Input::WentDown(KeyCode::Return) || Input::WentDown(KeyCode::KeypadEnter);
    if (HasFocus() && (done || (IsSeen(Owner()) && Input::TakePress(KeyCode::Escape)))) ClearFocus();
    MoveCaret();
}

void InputField::Type(std::string_view typed) {
    while (!typed.empty()) {
        const auto letter = typed.substr(0, Behind(typed, 0));
        typed.remove_prefix(letter.size());
        if (letter == "\b") {
            const auto start = Before(text, caret);
            Replace(start, caret - start, {});
            continue;
        }
        const auto [from, to] = std::minmax({caret, beginsAnew ? MarkOf(Owner()).anchor : caret});
        const bool digit = std::isdigit(static_cast<unsigned char>(letter[0])) != 0;
        const bool sign = letter == "-" && from == 0;
        const bool separator = letter == "." || letter == ",";
        if (static_cast<unsigned char>(letter[0]) < ' ') continue;
        if (accepts == Accepts::Whole && !digit && !sign) continue;
        if (accepts == Accepts::Number && !digit && !sign && !separator) continue;
        const auto count = [](std::string_view letters) { return std::ranges::count_if(letters, BeginsLetter); };
        const auto staying = count(text) - count(std::string_view(text).substr(from, to - from));
        if (characterLimit > 0 && staying >= characterLimit) continue;
        Replace(caret, 0, letter);
    }
}

/// What is marked goes instead, if anything is.
void InputField::Replace(std::size_t from, std::size_t count, std::string_view with) {
    if (const auto anchor = MarkOf(Owner()).anchor; std::exchange(beginsAnew, false) && anchor != caret) {
        from = std::min(anchor, caret);
        count = std::max(anchor, caret) - from;
    }
    if (count == 0 && with.empty()) return;
    text.replace(from, count, with);
    caret = from + with.size();
    blink = 0;
    Restyle();
    OnChanged(std::string(text));
}

void InputField::Restyle() {
    const auto state = State();
    if (auto* box = Owner().Get<Box>()) box->style = Theme::GetFieldBox(state);
    if (auto* label = Owner().Find("text")) {
        const bool showsHint = text.empty() && !HasFocus();
        label->Get<Label>()->SetText(showsHint ? placeholder : TextShaping::ToVisual(text));
        label->Get<Label>()->colour = Theme::GetColour(state == ControlState::Disabled ? "textDisabled"
                                                       : showsHint                     ? "textMuted"
                                                                                       : "text");
    }
    MoveCaret();
}

float InputField::CaretPosition() const {
    const auto places = PlacesOf(*this);
    for (const auto& place : places)
        if (place.from == caret) return place.rightToLeft ? place.right : place.left;
    for (const auto& place : places)
        if (place.to == caret) return place.rightToLeft ? place.left : place.right;
    const auto& label = *Owner().Find("text")->Get<Label>();
    const float width = label.Owner().Get<Rect>()->LaidSize().x;
    return label.align == Align::Left ? 0 : label.align == Align::Right ? width : width * 0.5f;
}

void InputField::MoveCaret() {
    auto* bar = Owner().Find("text/caret");
    if (!bar) return;
    bar->SetActive(HasFocus() && blink < 0.5f);
    // From the left, also where the field was turned round.
    if (HasFocus()) bar->Get<Rect>()->At({0, 0.5f}, {CaretPosition() + 1, 0});
    auto& mark = MarkOf(Owner());
    mark.runs.clear();
    if (!HasFocus() || !beginsAnew) return;
    const auto [from, to] = std::minmax({caret, mark.anchor});
    for (const auto& place : PlacesOf(*this)) {
        if (place.from < from || place.to > to) continue;
        if (!mark.runs.empty() && mark.runs.back().to == place.left) mark.runs.back().to = place.right;
        else mark.runs.push_back({place.left, place.right});
    }
}

}  // namespace Engine
