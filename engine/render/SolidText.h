#pragma once

#include <string>
#include <string_view>

#include "engine/core/Math.h"
#include "engine/scene/Component.h"
#include "engine/text/Wording.h"

namespace Engine {

/// Letters to hang on a wall, in any script that the fonts have. Their back is at the object, the middle of the
/// baseline at its origin, and they are read from where +z points. The MeshRenderer of the same object shows them: slot
/// Main is the colour of their faces, Second that of their sides.
class SolidText : public Component {
public:
    void SetText(Wording value);
    /// In the player's language, also while it is switched off.
    const std::string& Text() const { return text; }
    /// Of an em, in metres; a capital is 0.7 em high.
    void SetFontSize(float value);
    float FontSize() const { return fontSize; }
    /// How much room each letter takes, as a multiple of the font's own.
    void SetSpacing(float value);
    float Spacing() const { return spacing; }

    void OnWake() override;

    /// In metres: a longer text has smaller letters.
    void SetWidest(float value);
    /// Of what is drawn.
    float ShownSize() const;

    /// On the baseline in the world, before that byte of the text.
    Vec3 CaretPlace(std::size_t before) const;

private:
    void Read();
    void Lay();
    /// Of letters in the order in which they are drawn, in ems.
    float Width(std::string_view drawn) const;

    Wording wording;
    std::string text;
    float fontSize = 1;
    float spacing = 1;
    float widest = 0;  // as long as it likes
};

}  // namespace Engine
