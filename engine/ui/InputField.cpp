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
#include "engine/ui/Graphic.h"
#include "engine/ui/Label.h"
#include "engine/ui/Rect.h"
#include "engine/ui/Widgets.h"

namespace Engine {
namespace {

bool BeginsLetter(char byte) { return (static_cast<unsigned char>(byte) & 0xC0) != 0x80; }

std::size_t Before(const std::string& text, std::size_t place) {
    if (place > 0) --place;
    while (place > 0 && !BeginsLetter(text[place])) --place;
    return place;
}
std::size_t Behind(const std::string& text, std::size_t place) {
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

bool IsControlHeld() { return Input::IsDown(KeyCode::LeftControl) || Input::IsDown(KeyCode::RightControl); }

/// What only catches letters for something else leaves Escape to that.
bool IsSeen(const SceneObject& field) {
    const auto* group = field.GetInParents<CanvasGroup>();
    return !group || group->alpha > 0;
}

}  // namespace

void InputField::SetText(std::string_view newText) {
    newText = Limited(newText, characterLimit);
    if (text == newText) return;
    SetTextQuietly(newText);
    OnChanged(std::string(text));  // a copy, since listeners may set the text again
}

void InputField::SetTextQuietly(std::string_view newText) {
    text = std::string(Limited(newText, characterLimit));
    caret = text.size();
    Restyle();
}

void InputField::SetPlaceholder(Wording newPlaceholder) {
    placeholder = std::move(newPlaceholder);
    Restyle();
}

bool InputField::IsTyping() { return dynamic_cast<InputField*>(Focused()) != nullptr; }

void InputField::OnPointerDown(PointerEvent& event) {
    Control::OnPointerDown(event);
    if (!IsPressed()) return;
    if (HasFocus()) beginsAnew = false;
    Focus();
    caret = text.size();
    MoveCaret();
}

void InputField::OnFocusChanged() {
    blink = 0;
    beginsAnew = HasFocus() && accepts != Accepts::Anything;
    Restyle();
    if (!HasFocus()) OnEndEdit(std::string(text));
}

void InputField::OnFrame() {
    if (!HasFocus()) return;
    blink = std::fmod(blink + Time::UnscaledDelta(), 1.0f);
    const auto place = caret;
    if (Input::WentDown(KeyCode::LeftArrow)) caret = Before(text, caret);
    if (Input::WentDown(KeyCode::RightArrow)) caret = Behind(text, caret);
    if (Input::WentDown(KeyCode::Home)) caret = 0;
    if (Input::WentDown(KeyCode::End)) caret = text.size();
    if (caret != place) {
        blink = 0;
        beginsAnew = false;
    }
    if (IsControlHeld()) {
        if (Input::WentDown(KeyCode::A)) {
            beginsAnew = true;
            caret = text.size();
        }
        const bool cuts = beginsAnew && Input::WentDown(KeyCode::X);
        if (cuts || (beginsAnew && Input::WentDown(KeyCode::C))) Clipboard::SetText(text);
        if (cuts) Replace(0, text.size(), {});
        if (Input::WentDown(KeyCode::V)) Type(Clipboard::Text());
    }
    if (Input::WentDown(KeyCode::Delete)) Replace(caret, Behind(text, caret) - caret, {});
    Type(Input::Typed());
    const bool done = Input::WentDown(KeyCode::Return) || Input::WentDown(KeyCode::KeypadEnter);
    if (HasFocus() && (done || (IsSeen(Owner()) && Input::TakePress(KeyCode::Escape)))) ClearFocus();
    MoveCaret();
}

void InputField::Type(std::string_view typed) {
    while (!typed.empty()) {
        const auto length = Behind(std::string(typed), 0);
        const auto letter = typed.substr(0, length);
        typed.remove_prefix(length);
        if (letter == "\b") {
            const auto start = Before(text, caret);
            Replace(start, caret - start, {});
            continue;
        }
        const bool digit = std::isdigit(static_cast<unsigned char>(letter[0])) != 0;
        const bool sign = letter == "-" && (caret == 0 || beginsAnew);
        const bool separator = letter == "." || letter == ",";
        if (static_cast<unsigned char>(letter[0]) < ' ') continue;
        if (accepts == Accepts::Whole && !digit && !sign) continue;
        if (accepts == Accepts::Number && !digit && !sign && !separator) continue;
        if (characterLimit > 0 && !beginsAnew && std::ranges::count_if(text, BeginsLetter) >= characterLimit) continue;
        Replace(caret, 0, letter);
    }
}

void InputField::Replace(std::size_t from, std::size_t count, std::string_view with) {
    if (std::exchange(beginsAnew, false)) {
        from = 0;
        count = text.size();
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
    const auto& label = *Owner().Find("text")->Get<Label>();
    const auto widthOf = [&](std::string_view part) { return label.Measure(TextShaping::ToVisual(part)).x; };
    const bool rightToLeft = TextShaping::IsRightToLeft(text);
    const float inText = widthOf(rightToLeft ? text.substr(caret) : text.substr(0, caret));
    const float room = label.Owner().Get<Rect>()->LaidSize().x - widthOf(text);
    return inText + (label.align == Align::Left ? 0 : label.align == Align::Right ? room : room * 0.5f);
}

void InputField::MoveCaret() {
    auto* bar = Owner().Find("text/caret");
    if (!bar) return;
    bar->SetActive(HasFocus() && blink < 0.5f);
    if (HasFocus()) bar->Get<Rect>()->anchoredPosition.x = CaretPosition() + 1;
    auto* mark = Owner().Find("text/mark");
    mark->SetActive(HasFocus() && beginsAnew);
    if (!mark->ActiveSelf()) return;
    auto& place = *mark->Get<Rect>();
    place.size.x = Owner().Find("text")->Get<Label>()->Measure(TextShaping::ToVisual(text)).x;
    place.anchoredPosition.x = CaretPosition() - (TextShaping::IsRightToLeft(text) ? 0 : place.size.x);
}

}  // namespace Engine
