/*
 * Keeps a dropdown and an integer field of the profile in step. A refresh rebuilds the options and
 * then selects the field's position; a choice goes back through the same conversion and on to
 * TakeOver.
 */
#include "settings/SettingsComponentDropdown.h"

#include <algorithm>
#include <utility>

#include "engine/scene/SceneObject.h"
#include "engine/ui/Widgets.h"

namespace Tunewell {

void SettingsComponentDropdown::Initialize(TunewellRunner& runner) {
    SettingsComponent::Initialize(runner);
    dropdown = Owner().Get<Engine::Dropdown>();
    dropdown->OnChanged.Add(this, &SettingsComponentDropdown::OnValueChanged);
}

void SettingsComponentDropdown::UpdateComponent(const SettingsProfile&) {
    // Has to come first, because ProcessValue depends on the number of options.
    Setup();
    dropdown->SetQuietly(ProcessValue(SettingsValue()));
}

void SettingsComponentDropdown::OnValueChanged(int position) {
    SettingsValue() = ProcessValue(position);
    TakeOver();
}

// With four options, 9999 becomes 3, or 0 when inverted. Inverted, 1 becomes 2 and 2 becomes 1, so
// one formula serves both directions.
int SettingsComponentDropdown::ProcessValue(int value) const {
    const int last = GetOptionsCount() - 1;
    return invertedIndex ? std::max(0, last - value) : std::min(value, last);
}

void SettingsComponentDropdown::CreateOptions(std::vector<Engine::Wording> options) {
    dropdown->SetOptions(std::move(options));
}

void SettingsComponentDropdown::AddOption(Engine::Wording text) {
    auto options = dropdown->Options();
    options.push_back(std::move(text));
    CreateOptions(std::move(options));
}

void SettingsComponentDropdown::RemoveOption(int index) {
    auto options = dropdown->Options();
    // The index must name an existing option; erase doesn't check it.
    options.erase(options.begin() + index);
    CreateOptions(std::move(options));
}

int SettingsComponentDropdown::GetOptionsCount() const { return static_cast<int>(dropdown->Options().size()); }

void SettingsComponentDropdown::SetDropdownActive(bool value) { dropdown->SetInteractable(value); }

}  // namespace Tunewell
