#pragma once

#include "settings/SettingsComponent.h"

namespace Engine {
class Slider;
}

namespace Tunewell {

/// Shows and edits a setting with the slider on its object, in hundredths from 0 to 1.
class SettingsComponentSlider : public SettingsComponent {
public:
    /// The field that it edits.
    virtual float& SettingsValue() = 0;
    virtual void OnValueChanged(float value);

    void Initialize(TunewellRunner& runner) override;
    void UpdateComponent(const SettingsProfile& settings) override;

private:
    Engine::Ref<Engine::Slider> slider;
};

}  // namespace Tunewell
