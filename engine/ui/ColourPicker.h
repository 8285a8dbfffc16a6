#pragma once

#include "engine/core/Hsv.h"
#include "engine/scene/Component.h"

namespace Engine {

class Pad;

/// A field of all tones of one hue, and a bar of all hues below it. Made by Ui::AddColourPicker.
class ColourPicker : public Component {
public:
    /// While a knob moves.
    Event<const Colour&> OnChanged;

    Colour Value() const { return chosen.ToColour(); }
    /// The hue bar stays where it was for greys.
    void SetQuietly(const Colour& colour);

    void OnWake() override;

private:
    void TakeFromPads();
    void Show();
    Pad& Tones() const;
    Pad& Hues() const;
    Hsv chosen;
};

}  // namespace Engine
