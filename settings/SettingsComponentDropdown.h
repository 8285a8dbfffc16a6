#pragma once

#include <vector>

#include "engine/text/Wording.h"
#include "settings/SettingsComponent.h"

namespace Engine {
class Dropdown;
}

namespace Tunewell {

/// Shows and edits a setting with the dropdown on its object.
class SettingsComponentDropdown : public SettingsComponent {
public:
    /// The profile counts from the end of the list.
    bool invertedIndex = false;

    /// The field that it edits.
    virtual int& SettingsValue() = 0;
    /// Fills in the options.
    virtual void Setup() = 0;
    virtual void OnValueChanged(int position);

    void Initialize(TunewellRunner& runner) override;
    void UpdateComponent(const SettingsProfile& settings) override;

protected:
    /// From the profile's value to the position in the list, and back.
    int ProcessValue(int value) const;
    void CreateOptions(std::vector<Engine::Wording> options);
    void AddOption(Engine::Wording text);
    void RemoveOption(int index);
    int GetOptionsCount() const;
    void SetDropdownActive(bool value);

private:
    Engine::Ref<Engine::Dropdown> dropdown;
};

}  // namespace Tunewell
