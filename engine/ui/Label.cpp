/*
 * Breaks a text into lines and paints them. Text() reads the wording again when another language
 * has been selected, and SetFor turns the text into lines for a given space, shrinking the letters
 * where that is allowed. PreferredWithin and Paint both go through SetFor, which keeps its last
 * two results, since breaking lines anew at each call would be wasteful.
 */
#include "engine/ui/Label.h"

#include <algorithm>

#include "engine/text/Localisation.h"
#include "engine/text/TextShaping.h"
#include "engine/ui/Fonts.h"
#include "engine/ui/Painter.h"
#include "engine/ui/TextLines.h"

namespace Engine {

// Text, format, smallest size and space are what a result was asked for and decide whether it can
// be used again; size and lines are what came of it.
struct Label::Set {
    std::string text;
    TextLines::Format format;  // as asked for
    float smallestSize = 0;
    Vec2 space{0};
    float size = 0;  // as it came out
    TextLines lines;
};

void Label::SetText(Wording value) {
    wording = std::move(value);
    Read();
}

void Label::Read() const {
    language = wording.FollowsLanguage() ? Localisation::Selections() : 0;
    text = wording.Shaped();
    joinsLetters = TextShaping::IsRightToLeft(text);
}

const std::string& Label::Text() const {
    if (wording.FollowsLanguage() && language != Localisation::Selections()) Read();
    return text;
}

Vec2 Label::Measure(std::string_view content, float width) const {
    return TextLines::Break(content, {fontSize, bold, italic, lineHeight, width}).size;
}

Vec2 Label::PreferredWithin(float width) const { return SetFor({wraps ? width : 0, 0}).lines.size; }

const Label::Set& Label::SetFor(Vec2 space) const {
    constexpr float MoreAir = 1.16f;  // between lines, on top of what TextLines gives such letters
    const std::string& shown = Text();
    const float height = wraps && joinsLetters ? lineHeight * MoreAir : lineHeight;
    const TextLines::Format format{fontSize, bold, italic, height, wraps ? space.x : 0};
    const auto fits = [&](const Set& set) {
        return set.space == space && set.format == format && set.smallestSize == smallestSize && set.text == shown;
    };
    // Two are kept because measuring and painting may ask for different spaces in turn. After the
    // swap, the set used last is in older, so a new one replaces the one unused for longer.
    auto& [newer, older] = sets;
    if (newer && fits(*newer)) return *newer;
    std::swap(newer, older);
    if (newer && fits(*newer)) return *newer;

    auto set = std::make_shared<Set>();
    set->text = shown;
    set->format = format;
    set->smallestSize = smallestSize;
    set->space = space;
    set->size = fontSize;
    set->lines = TextLines::Break(set->text, set->format);
    const auto tooLarge = [&] {
        const Vec2 size = set->lines.size;
        // Half a unit of tolerance, so that rounding doesn't shrink a text that fits.
        return (space.x > 0 && size.x > space.x + 0.5f) || (space.y > 0 && size.y > space.y + 0.5f);
    };
    auto smaller = format;
    while (smallestSize > 0 && set->size > smallestSize && tooLarge()) {
        // From 20 with a smallest size of 17.5, it tries 19, 18 and 17.5. At the smallest size the
        // text stays, even if it is still too large.
        set->size = smaller.size = std::max(smallestSize, set->size - 1);
        set->lines = TextLines::Break(set->text, smaller);
    }
    newer = std::move(set);
    return *newer;
}

void Label::Paint(Painter& painter, const Area& area) const {
    if (Text().empty()) return;
    const Vec2 room = area.Size();
    // A side that doesn't matter is passed as 0, so that a change of it leaves the kept lines
    // valid.
    const auto& lines = SetFor({wraps || smallestSize > 0 ? room.x : 0, smallestSize > 0 ? room.y : 0}).lines;
    // Negative if the text is too tall; centred text then reaches out equally at top and bottom.
    const float left = room.y - lines.size.y;
    float y = area.min.y + (alignVertical == AlignVertical::Top      ? 0
                            : alignVertical == AlignVertical::Bottom ? left
                                                                     : left * 0.5f);
    for (const auto& line : lines.lines) {
        const float free = room.x - line.width;
        float x = area.min.x + (align == Align::Left ? 0 : align == Align::Right ? free : free * 0.5f);
        // Puts the middle between ascent and descent on the middle of the line.
        const float baseline = y + (line.height + (Fonts::Ascent - Fonts::Descent) * line.size) * 0.5f;
        for (const auto& run : line.runs) {
            Colour shade = run.colour.value_or(colour);
            // A run's own colour replaces the label's but still fades with it.
            if (run.colour) shade.a *= colour.a;
            if (run.sprite.empty()) {
                painter.DrawText({x, baseline}, run.text, {run.size, run.bold, run.italic, shade});
            } else {
                // A sprite stands in the middle of the small letters.
                const Vec2 corner(x, baseline - run.size * 0.35f - run.width * 0.5f);
                painter.DrawIcon({corner, corner + Vec2(run.width)}, run.sprite, shade);
            }
            x += run.width;
        }
        y += line.height;
    }
}

}  // namespace Engine
