/*
 * Runs a text field, whose caret and selection are counted in bytes of UTF-8. While the field has
 * the focus, OnFrame polls the keys and sends letters through Type, Takes and Write, which change
 * the text, show it and then tell the listeners. Clicks and drags set the same selection by way of
 * LetterPlaces. Restyle brings box, label and caret up to date, and MoveCaret does so for the
 * caret and the marked text alone.
 */
#include <cctype>
#include <cmath>
#include <utility>

#include "engine/app/Clipboard.h"
#include "engine/app/Keyboard.h"
#include "engine/input/Input.h"
#include "engine/scene/SceneObject.h"
#include "engine/scene/Time.h"
#include "engine/scene/Tween.h"
#include "engine/text/TextShaping.h"
#include "engine/text/Utf8.h"
#include "engine/ui/CanvasGroup.h"
#include "engine/ui/Graphic.h"
#include "engine/ui/Label.h"
#include "engine/ui/LetterPlaces.h"
#include "engine/ui/OnScreenKeyboard.h"
#include "engine/ui/Rect.h"
#include "engine/ui/SelectionHighlight.h"
#include "engine/ui/Widgets.h"

namespace Engine {
namespace {

/// Held together with another key, even if both were let go again within one long frame.
bool IsHeld(KeyCode key) { return Input::IsDown(key) || Input::WentDown(key) || Input::WentUp(key); }
bool IsControlHeld() { return IsHeld(KeyCode::LeftControl) || IsHeld(KeyCode::RightControl); }
bool IsShiftHeld() { return IsHeld(KeyCode::LeftShift) || IsHeld(KeyCode::RightShift); }

/// An invisible field only catches letters for something else. It leaves Escape to that, and marks no text.
bool IsSeen(const SceneObject& field) {
    const auto* group = field.GetInParents<CanvasGroup>();
    return !group || group->alpha > 0;
}

// Bytes from 0x80 up belong to longer UTF-8 letters and count as part of a word, so none of these
// is cut in half and std::isalnum gets no negative value. In "don't stop", place 2 gives 0 to 5.
TextSelection WordAt(std::string_view text, std::size_t place) {
    const auto isInWord = [](char letter) { return (letter & 0x80) || std::isalnum(letter) || letter == '\''; };
    TextSelection word{place, place};
    while (word.anchor > 0 && isInWord(text[word.anchor - 1])) --word.anchor;
    while (word.caret < text.size() && isInWord(text[word.caret])) ++word.caret;
    return word;
}

}  // namespace

void InputField::SetText(std::string_view newText) {
    const std::string before = text;
    SetTextQuietly(newText);
    // Compared only after the limit has cut the new text, so a text that is cut back to the old
    // one tells nobody.
    if (text != before) OnChanged(std::string(text));  // a copy, since listeners may set the text again
}

void InputField::SetTextQuietly(std::string_view newText) {
    if (characterLimit > 0) newText = Utf8::First(newText, characterLimit);
    if (text != newText) {  // setting the same text leaves the caret where it is
        text = std::string(newText);
        selection.GoTo(text.size());
    }
    Restyle();
}

void InputField::SetPlaceholder(Wording newPlaceholder) {
    placeholder = std::move(newPlaceholder);
    Restyle();
}

bool InputField::IsTyping() { return dynamic_cast<InputField*>(Focused()) != nullptr; }

LetterPlaces InputField::Places() const { return {*Owner().Find("text")->Get<Label>(), text}; }

void InputField::OnPointerDown(PointerEvent& event) {
    Control::OnPointerDown(event);
    if (!IsPressed()) return;
    // Asked before Focus() changes it: the click that brings the focus to a number leaves all of
    // it marked, and only later clicks place the caret.
    const bool wasTyping = HasFocus(), isText = accepts == Accepts::Anything;
    Focus();
    OnScreenKeyboard::ShowFor(*this);  // for a player who goes on with a finger after using the mouse
    pressedAt = Places().ByteAt(event.position);
    if (event.isDoubleClick) selection = isText ? WordAt(text, pressedAt) : TextSelection{0, text.size()};
    else if (wasTyping || isText) selection.GoTo(pressedAt, wasTyping && IsShiftHeld());
    MoveCaret();
}

void InputField::OnDrag(PointerEvent& event) {
    event.passedOn = true;  // a list may be scrolled by it
    const auto places = Places();
    const auto place = places.ByteAt(event.position);
    // Only a move on to another letter counts, so a slight tremble after a double click leaves the
    // word marked.
    if (place != places.ByteAt(event.position - event.delta)) selection = {pressedAt, place};
}

/// Marks a whole number when it is clicked, so that typing replaces it.
void InputField::OnFocusChanged() {
    const bool marksAll = HasFocus() && accepts != Accepts::Anything;
    // With "250", a number field that gains the focus gets anchor 0 and caret 3; otherwise both
    // are 3 and nothing is marked.
    selection = {marksAll ? 0 : text.size(), text.size()};
    blink = 0;
    Restyle();
    if (HasFocus()) OnScreenKeyboard::ShowFor(*this);
    else OnEndEdit(std::string(text));
}

void InputField::OnFrame() {
    if (!HasFocus()) return;
    const auto before = selection;
    // Runs from 0 to 1 second, and the bar shows in the first half. Unscaled, so it goes on
    // blinking while the game's time stands still.
    blink = std::fmod(blink + Time::UnscaledDelta(), 1.0f);
    FollowArrows();
    if (IsControlHeld()) FollowShortcuts();
    if (Input::WentDown(KeyCode::Delete)) Erase(Utf8::After(text, selection.caret));
    Type(Input::Typed());
    Type(OnScreenKeyboard::TakeTyped());
    if (selection != before) blink = 0;
    const bool done = Input::WentDown(KeyCode::Return) || Input::WentDown(KeyCode::KeypadEnter);
    // The focus is asked for again, since a listener to OnChanged may have taken it away.
    // ConsumePress stands last so that Escape is used up only by a visible field that wants it.
    // Nothing here restores the earlier text.
    if (HasFocus() && (done || (keepsEscape && IsSeen(Owner()) && Input::ConsumePress(KeyCode::Escape)))) ClearFocus();
    MoveCaret();
}

void InputField::FollowArrows() {
    const bool marks = IsShiftHeld() && IsSeen(Owner());
    // With bytes 2 to 5 marked, back goes to 2 and on goes to 5, rather than one letter on from
    // the caret.
    const bool leaves = !selection.IsEmpty() && !marks;  // the caret goes to that end of the marked text
    auto back = KeyCode::LeftArrow, on = KeyCode::RightArrow;
    if (TextShaping::IsRightToLeft(text)) std::swap(back, on);
    if (Input::WentDown(back)) selection.GoTo(leaves ? selection.From() : Utf8::Before(text, selection.caret), marks);
    if (Input::WentDown(on)) selection.GoTo(leaves ? selection.To() : Utf8::After(text, selection.caret), marks);
    if (Input::WentDown(KeyCode::Home)) selection.GoTo(0, marks);
    if (Input::WentDown(KeyCode::End)) selection.GoTo(text.size(), marks);
}

void InputField::FollowShortcuts() {
    const auto wentDown = [](char letter) { return Input::WentDown(Keyboard::KeyWith(letter)); };
    if (wentDown('a')) selection = {0, text.size()};
    const bool cuts = wentDown('x');
    if (!selection.IsEmpty() && (cuts || wentDown('c'))) {
        // Copied before Write removes the marked text.
        Clipboard::SetText(std::string(selection.Of(text)));
        if (cuts) Write({});
    }
    if (wentDown('v')) Type(Clipboard::Text());
}

// Goes letter by letter, so that a pasted text is filtered too: "1a2" becomes "12" in a field for
// whole numbers. Backspace arrives among the letters as "\b".
void InputField::Type(std::string_view typed) {
    constexpr float Moment = 0.6f;
    const auto isFull = [this] {
        // Marked letters don't count, as the new one replaces them: at a limit of 5, "hello" with
        // two letters marked still takes one. A limit of 0 is none.
        return characterLimit > 0 && Utf8::Count(text) - Utf8::Count(selection.Of(text)) >= characterLimit;
    };
    while (!typed.empty()) {
        const auto letter = Utf8::First(typed, 1);
        typed.remove_prefix(letter.size());
        if (letter == "\b") Erase(Utf8::Before(text, selection.caret));
        else if (!Takes(letter)) continue;
        else if (!isFull()) Write(letter);
        else if (auto* box = Owner().Get<Box>()) {
            box->style.border = Theme::GetColour("danger");
            // Restyle sets the whole box style anew, which takes the warning border away again.
            Tween::After(*this, Moment, [this] { Restyle(); }).Unscaled();
        }
    }
}

bool InputField::Takes(std::string_view letter) const {
    const auto byte = static_cast<unsigned char>(letter.front());
    // A minus is taken only where it would become the first letter.
    const bool isInNumber = std::isdigit(byte) || (letter == "-" && selection.From() == 0);
    const bool isSeparator = letter == "." || letter == ",";
    if (byte < ' ') return false;
    if (accepts == Accepts::Whole && !isInNumber) return false;
    return accepts != Accepts::Number || isInNumber || isSeparator;
}

void InputField::Erase(std::size_t upTo) {
    // Without a selection, the stretch from the caret to upTo is marked first. If upTo is the
    // caret itself, nothing is marked and Write returns without telling anyone.
    if (selection.IsEmpty()) selection.GoTo(upTo, true);
    Write({});
}

void InputField::Write(std::string_view letters) {
    if (selection.IsEmpty() && letters.empty()) return;
    // Writing "u" over bytes 1 to 3 of "hello" gives "hulo" with the caret at 2.
    const auto from = selection.From();
    text.replace(from, selection.To() - from, letters);
    selection.GoTo(from + letters.size());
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

void InputField::MoveCaret() {
    auto* bar = Owner().Find("text/caret");
    if (!bar) return;
    auto& mark = *Owner().Find("text/mark")->Get<SelectionHighlight>();
    bar->SetActive(HasFocus() && blink < 0.5f);
    // Emptied before the focus is checked, so that no marks stay behind in a field that lost it.
    mark.runs.clear();
    if (!HasFocus()) return;
    const auto places = Places();
    // From the left, also where the field is mirrored.
    bar->Get<Rect>()->At({0, 0.5f}, {places.CaretAt(selection.caret) + 1, 0});
    mark.runs = places.Between(selection.From(), selection.To());
}

}  // namespace Engine
