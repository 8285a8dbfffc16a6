/*
 * Keeps one colour as hue, saturation and brightness and shows it on two pads. A moved knob goes
 * through TakeFromPads, which reads both pads and raises OnChanged; SetQuietly only updates the
 * display.
 */
#include "engine/ui/ColourPicker.h"

#include "engine/scene/SceneObject.h"
#include "engine/ui/Graphic.h"
#include "engine/ui/Pad.h"

namespace Engine {

Pad& ColourPicker::Tones() const { return *Owner().Find("tones")->Get<Pad>(); }
Pad& ColourPicker::Hues() const { return *Owner().Find("hues")->Get<Pad>(); }

void ColourPicker::OnWake() {
    for (auto* pad : {&Tones(), &Hues()}) pad->OnMoved.Add(this, &ColourPicker::TakeFromPads);
    Show();
}

void ColourPicker::SetQuietly(const Colour& colour) {
    const float hue = chosen.hue;
    chosen = Hsv::From(colour);
    if (chosen.saturation == 0) chosen.hue = hue;
    Show();
}

void ColourPicker::TakeFromPads() {
    // Only x of the hue bar counts, so Show can keep its knob at half height.
    chosen = {Hues().Value().x, Tones().Value().x, Tones().Value().y};
    Show();
    OnChanged(Value());
}

void ColourPicker::Show() {
    Hues().SetQuietly({chosen.hue, 0.5f});
    Tones().SetQuietly({chosen.saturation, chosen.brightness});
    // Stays vivid even when the chosen tone is black or grey.
    const Colour pure = Hsv{chosen.hue, 1, 1}.ToColour();
    Tones().Owner().Get<Box>()->style.fill = pure;
    Tones().Owner().Find("knob/colour")->Get<Box>()->style.fill = Value();
    Hues().Owner().Find("knob/colour")->Get<Box>()->style.fill = pure;
}

}  // namespace Engine
