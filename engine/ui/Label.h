#pragma once

#include <array>
#include <memory>
#include <string>
#include <string_view>

#include "engine/text/Wording.h"
#include "engine/ui/Graphic.h"

namespace Engine {

enum class Align { Left, Centre, Right };
enum class AlignVertical { Top, Middle, Bottom };

/// Text in the player's language, even after he chooses another one. The letters of a plain string are drawn in the
/// order given. Knows <b>, <i>, <br>, <size=20>, <color=orange>, <color=#RRGGBBAA>, <#RRGGBB> and <sprite=name>; other
/// tags are swallowed.
class Label : public Graphic {
public:
    float fontSize = 18;
    bool bold = false;
    bool italic = false;
    Align align = Align::Left;
    AlignVertical alignVertical = AlignVertical::Middle;
    bool wraps = false;
    /// Shrinks down to this size to fit its rectangle; 0 keeps the size.
    float smallestSize = 0;
    /// Of the letters' size; lines of joined letters stand further apart.
    float lineHeight = 1.25f;

    /// As it is drawn.
    const std::string& Text() const;
    void SetText(Wording value);

    /// The size of that text at this label's settings, within a width; 0 is any width.
    Vec2 Measure(std::string_view content, float width = 0) const;
    Vec2 PreferredSize() const override { return PreferredWithin(0); }
    Vec2 PreferredWithin(float width) const override;
    void Paint(Painter& painter, const Area& area) const override;

private:
    /// The text broken into lines for some space, shrunk if need be.
    struct Set;
    const Set& SetFor(Vec2 space) const;
    void Read() const;

    Wording wording;
    mutable std::string text;
    mutable bool joinsLetters = false;
    mutable int language = 0;  // Localisation::Selections when the text was read
    // Two, because a stack measures without a width what is then drawn within one.
    mutable std::array<std::shared_ptr<const Set>, 2> sets;
};

}  // namespace Engine
