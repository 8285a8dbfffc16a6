/*
 * Adds up letter widths from left to right to find where each letter of a one-line label stands.
 * The constructor does this once, so a new object is needed when the text, the label's settings or
 * its width change. The other methods translate between points, bytes and distances.
 */
#include "engine/ui/LetterPlaces.h"

#include <utility>

#include "engine/scene/SceneObject.h"
#include "engine/text/TextShaping.h"
#include "engine/ui/Fonts.h"
#include "engine/ui/Label.h"
#include "engine/ui/Rect.h"

namespace Engine {

LetterPlaces::LetterPlaces(const Label& label, std::string_view text) : shownIn(label) {
    const auto shown = TextShaping::Places(text);
    const auto widthOf = [&](char32_t letter) { return Fonts::Find(letter, label.bold).advance * label.fontSize; };
    float room = label.Owner().Get<Rect>()->LayoutSize().x;
    for (const auto& place : shown) room -= widthOf(place.letter);
    // Negative room lets a text that is too long stick out on the left.
    start = label.align == Align::Left ? 0 : label.align == Align::Right ? room : room * 0.5f;
    float end = start;
    for (const auto& [letter, from, to, rightToLeft] : shown) {
        const float left = std::exchange(end, end + widthOf(letter));
        letters.push_back({left, end, from, to, rightToLeft});
    }
}

std::size_t LetterPlaces::ByteAt(Vec2 screenPoint) const {
    const auto& rect = *shownIn.Owner().Get<Rect>();
    const auto point = rect.FromScreen(screenPoint);
    if (!point || letters.empty()) return 0;
    const float x = point->x - rect.LayoutArea().min.x;
    for (const auto& letter : letters) {
        // The nearer edge wins. A right-to-left letter's left edge is its end in the text.
        if (x < (letter.left + letter.right) * 0.5f) return letter.rightToLeft ? letter.to : letter.from;
    }
    return letters.back().rightToLeft ? letters.back().from : letters.back().to;
}

float LetterPlaces::CaretAt(std::size_t byte) const {
    // Where directions meet, a byte can have two places; the letter that starts there goes first.
    for (const auto& letter : letters)
        if (letter.from == byte) return letter.rightToLeft ? letter.right : letter.left;
    for (const auto& letter : letters)
        if (letter.to == byte) return letter.rightToLeft ? letter.left : letter.right;
    return start;
}

std::vector<SelectionHighlight::Run> LetterPlaces::Between(std::size_t from, std::size_t to) const {
    std::vector<SelectionHighlight::Run> runs;
    for (const auto& letter : letters) {
        if (letter.from < from || letter.to > to) continue;
        // Exact comparison works because both come from the same `end`. Mixed directions can give
        // several runs.
        if (!runs.empty() && runs.back().to == letter.left) runs.back().to = letter.right;
        else runs.push_back({letter.left, letter.right});
    }
    return runs;
}

}  // namespace Engine
