/*
 * Restores a slider from the preferences when it is enabled and saves it when it is disabled.
 * Changes in between aren't written at once.
 */
#include "settings/SliderValueSave.h"

#include "engine/scene/SceneObject.h"
#include "engine/storage/Preferences.h"
#include "engine/ui/Widgets.h"

namespace Tunewell {

using Engine::Preferences;

void SliderValueSave::OnWake() {
    if (!slider) slider = Owner().Get<Engine::Slider>();
}

void SliderValueSave::OnEnable() {
    if (slider && Preferences::Has(key)) slider->Set(Preferences::GetFloat(key));
    else Keep();
}

void SliderValueSave::OnDisable() { Keep(); }

void SliderValueSave::Keep() const {
    if (!slider) return;
    Preferences::SetFloat(key, slider->Value());
    Preferences::Save();
}

}  // namespace Tunewell
