/*
 * Links a slider to a float field of the profile. The slider runs from 0 to 100 and the field from
 * 0 to 1, so 0.37 is shown as 37 and a choice of 50 is stored as 0.5.
 */
#include "settings/SettingsComponentSlider.h"

#include "engine/scene/SceneObject.h"
#include "engine/ui/Widgets.h"

namespace Tunewell {

void SettingsComponentSlider::Initialize(TunewellRunner& runner) {
    SettingsComponent::Initialize(runner);
    slider = Owner().Get<Engine::Slider>();
    slider->SetRange(0, 100, true);
    slider->OnChanged.Add(this, &SettingsComponentSlider::OnValueChanged);
}

void SettingsComponentSlider::UpdateComponent(const SettingsProfile&) { slider->SetQuietly(SettingsValue() * 100); }

void SettingsComponentSlider::OnValueChanged(float value) {
    SettingsValue() = value / 100;
    TakeOver();
}

}  // namespace Tunewell
