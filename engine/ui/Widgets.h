#pragma once

#include <string>
#include <vector>

#include "engine/core/Event.h"
#include "engine/input/KeyCode.h"
#include "engine/scene/Component.h"
#include "engine/text/Wording.h"
#include "engine/ui/Pointing.h"
#include "engine/ui/TextSelection.h"
#include "engine/ui/Theme.h"

namespace Engine {

class Label;
class LetterPlaces;
class Image;
class Box;

/// What all controls share: being usable, and looking hovered, pressed, focused or disabled by the theme's rules.
class Control : public Component, public IPointerListener {
public:
    ControlStyle style = ControlStyle::Plain;
    /// The theme's, unless it is set.
    float cornerRadius = 0;

    /// Its own switch and every CanvasGroup's above it.
    bool IsInteractable() const;
    void SetInteractable(bool value);
    /// Chosen by the player: a tab, a card, a row.
    bool IsSelected() const { return selected; }
    void SetSelected(bool value);
    bool IsPressed() const { return pressed; }
    bool HasFocus() const;
    void Focus();
    static Control* Focused();
    static void ClearFocus();

    /// Called by the code that draws it, because the groups above it change without notice.
    void Show(bool groupsInteractable);
    /// For pictures and text on a card or row, which fade with it.
    float ContentAlpha() const;

    Event<> OnEntered, OnExited;

    void OnPointerEnter(PointerEvent&) override;
    void OnPointerExit(PointerEvent&) override;
    void OnPointerDown(PointerEvent&) override;
    void OnPointerUp(PointerEvent&) override;
    void OnEnable() override;
    void OnDisable() override;

protected:
    /// After anything visible has changed.
    virtual void Restyle();
    virtual void OnFocusChanged() { Restyle(); }
    ControlState State() const;
    void Press(bool value);

private:
    bool interactable = true;
    bool selected = false;
    bool pressed = false;
    bool hovered = false;
    bool groupsInteractable = true;
    ControlStyle shownStyle = ControlStyle::Plain;
};

class Button : public Control {
public:
    Event<> OnClick;
    /// Raised at the press, and every 0.1 s while it is held, when `repeats` is set.
    Event<> OnHeld;
    bool repeats = false;
    /// On a desktop this key presses the button while it is shown.
    KeyCode key = KeyCode::None;
    KeyCode otherKey = KeyCode::None;  // does the same

    /// As if clicked; nothing happens while it can't be used.
    void Click();
    void SetText(const Wording& text);
    void SetIcon(std::string_view icon);

    void OnPointerDown(PointerEvent&) override;
    void OnPointerClick(PointerEvent&) override;
    void OnFrame() override;
    void OnEnable() override;
    void OnDisable() override;

protected:
    void Restyle() override;

private:
    void Follow(KeyCode each);
    void LetKeyGo();
    int Finger() const;
    float heldFor = 0;
    int shownIn = -1;  // the frame
    KeyCode heldKey = KeyCode::None;
    bool sunk = false;
};

class Toggle : public Control {
public:
    Event<bool> OnChanged;
    bool IsOn() const { return on; }
    void Set(bool value);
    void SetQuietly(bool value);
    void OnPointerClick(PointerEvent&) override;

protected:
    void Restyle() override;

private:
    bool on = false;
    float slide = 0;  // of the knob: 0 off, 1 on
};

class Slider : public Control {
public:
    Event<float> OnChanged;
    float Lowest() const { return lowest; }
    float Highest() const { return highest; }
    /// The value is kept within the range.
    void SetRange(float newLowest, float newHighest, bool whole = false);
    float Value() const { return value; }
    void Set(float newValue);
    void SetQuietly(float newValue);
    void OnPointerDown(PointerEvent&) override;
    void OnDrag(PointerEvent&) override;

protected:
    void Restyle() override;

private:
    void MoveTo(const PointerEvent& event);
    float lowest = 0;
    float highest = 1;
    float value = 0;
    float grip = 0;  // how far beside its middle the knob was taken
    bool wholeNumbers = false;
};

class Dropdown : public Control {
public:
    Event<int> OnChanged;
    const std::vector<Wording>& Options() const { return options; }
    void SetOptions(std::vector<Wording> newOptions);
    /// Stays within the options.
    int Value() const { return value; }
    void Set(int index);
    void SetQuietly(int index);
    void Open();
    void Close();
    bool IsOpen() const { return bool(list); }
    void OnPointerClick(PointerEvent&) override;
    void OnDisable() override;

protected:
    void Restyle() override;

private:
    std::vector<Wording> options;
    int value = 0;
    Ref<SceneObject> list;
};

class InputField : public Control {
public:
    /// Only for a really different text.
    Event<const std::string&> OnChanged;
    /// On Enter, and on leaving the field.
    Event<const std::string&> OnEndEdit;
    int characterLimit = 0;
    enum class Accepts { Anything, Number, Whole } accepts = Accepts::Anything;
    bool keepsEscape = true;  // Escape only leaves the field; else the page around it gets the key
    const std::string& Text() const { return text; }
    void SetText(std::string_view newText);
    void SetTextQuietly(std::string_view newText);
    void SetPlaceholder(Wording placeholder);
    /// Before which byte of the text the next letter goes.
    std::size_t Caret() const { return selection.caret; }
    /// True while the player types in one: then the game's own keys don't work.
    static bool IsTyping();
    void OnPointerDown(PointerEvent&) override;
    void OnDrag(PointerEvent&) override;
    void OnFrame() override;

protected:
    void Restyle() override;
    void OnFocusChanged() override;

private:
    void FollowArrows();
    void FollowShortcuts();
    void Type(std::string_view typed);
    bool Takes(std::string_view letter) const;
    /// What is marked, else what lies between the caret and that place.
    void Erase(std::size_t upTo);
    /// Replaces what is marked.
    void Write(std::string_view letters);
    void MoveCaret();
    LetterPlaces Places() const;
    std::string text;
    Wording placeholder;
    TextSelection selection;
    std::size_t pressedAt = 0;  // in bytes of the text
    float blink = 0;
};

}  // namespace Engine
