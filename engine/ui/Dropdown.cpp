/*
 * Holds the options and the index of the chosen one, and lets a DropdownList on the surrounding
 * canvas change it. Open and Close create and destroy that list, and Restyle shows the result in
 * the field. Only Set raises OnChanged.
 */
#include <algorithm>

#include "engine/scene/SceneObject.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/DropdownList.h"
#include "engine/ui/Graphic.h"
#include "engine/ui/Label.h"
#include "engine/ui/Widgets.h"

namespace Engine {

void Dropdown::SetOptions(std::vector<Wording> newOptions) {
    options = std::move(newOptions);
    // Fits the old index to the new options without raising OnChanged, even if it moves.
    SetQuietly(value);
    Close();
}

void Dropdown::Set(int index) {
    const int before = value;
    SetQuietly(index);
    // Compared after clamping: with three options and the last one chosen, Set(9) ends at 2 again
    // and raises nothing.
    if (value != before) OnChanged(value);
}

void Dropdown::SetQuietly(int index) {
    // The cast comes before the subtraction, as an unsigned size of 0 would wrap around. Without
    // options the index is 0, which is why Restyle checks for an empty list before using it.
    value = std::clamp(index, 0, std::max(0, static_cast<int>(options.size()) - 1));
    Restyle();
}

void Dropdown::Open() {
    if (IsOpen() || options.empty() || !IsInteractable()) return;
    auto* canvas = Owner().GetInParents<Canvas>();
    if (!canvas) return;
    list = &DropdownList::Add(canvas->Owner(), *this);
    Restyle();
}

void Dropdown::Close() {
    if (auto* open = list.Get()) open->Destroy();
    list = nullptr;
    Restyle();
}

void Dropdown::OnPointerClick(PointerEvent& event) {
    if (event.button == 0) IsOpen() ? Close() : Open();
}

void Dropdown::OnDisable() {
    Close();
    Control::OnDisable();
}

void Dropdown::Restyle() {
    const auto state = IsOpen() ? ControlState::Selected : State();
    const bool dark = style == ControlStyle::Dark;  // over the shop it looks like the buttons beside it
    if (auto* box = Owner().Get<Box>()) box->style = dark ? Theme::GetBox(style, state) : Theme::GetFieldBox(state);
    const Colour colour = dark ? Theme::GetTextColour(style, state)
                               : Theme::GetColour(state == ControlState::Disabled ? "textDisabled" : "text");
    if (auto* label = Owner().Find("label")) {
        label->Get<Label>()->colour = colour;
        label->Get<Label>()->SetText(options.empty() ? Wording() : options[value]);
    }
    if (auto* arrow = Owner().Find("arrow")) arrow->Get<Image>()->colour = colour;
}

}  // namespace Engine
