#pragma once

#include <string>
#include <string_view>

#include "engine/core/Math.h"
#include "engine/scene/Component.h"
#include "engine/text/Wording.h"

namespace Engine {

/// Letters to hang on a wall, in any script that the fonts have. Their back lies at the object's z = 0, the middle of
/// the baseline at its origin, and they are read from its +z side. The MeshRenderer of the same object shows them: slot
/// Main is the colour of their faces, Second that of their sides.
class SolidText : public Component {
public:
    void SetText(Wording value);
    /// In the player's language, also while it is switched off.
    const std::string& Text() const { return text; }
    /// The size of an em, in metres; a capital is 0.7 em high.
    void SetFontSize(float value);
    float FontSize() const { return fontSize; }
    /// How much room each letter takes, as a multiple of the font's own.
    void SetSpacing(float value);
    float Spacing() const { return spacing; }

    void OnWake() override;

    /// In metres: a longer text gets smaller letters.
    void SetWidest(float value);
    /// The font size that is drawn.
    float ShownSize() const;

    /// The place on the baseline, in world space, before that byte of the text.
    Vec3 CaretPlace(std::size_t before) const;

private:
    void Read();
    void Lay();
    /// The width of letters in the order in which they are drawn, in ems.
    float Width(std::string_view drawn) const;

    Wording wording;
    std::string text;
    float fontSize = 1;
    float spacing = 1;
    float widest = 0;  // 0: no limit
};

}  // namespace Engine
