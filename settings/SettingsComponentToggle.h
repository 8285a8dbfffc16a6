#pragma once

#include "settings/SettingsComponent.h"

namespace Engine {
class Toggle;
}

namespace Tunewell {

/// Shows and edits a setting with the toggle on its object.
class SettingsComponentToggle : public SettingsComponent {
public:
    /// The field that it edits.
    virtual bool& SettingsValue() = 0;
    virtual void OnValueChanged(bool value);

    void Initialize(TunewellRunner& runner) override;
    void UpdateComponent(const SettingsProfile& settings) override;

protected:
    void SetToggleActive(bool value);

private:
    Engine::Ref<Engine::Toggle> toggle;
};

}  // namespace Tunewell
