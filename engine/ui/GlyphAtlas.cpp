/*
 * Packs drawn letters into one square picture, in rows from the top. Find returns a remembered
 * place or has Draw make one. Once a letter finds no room it is remembered as blank, until Tidy
 * empties everything; TakeChanges then reports the whole picture.
 */
#include "engine/ui/GlyphAtlas.h"

#include <algorithm>
#include <utility>

namespace Engine {

const GlyphAtlas::Place& GlyphAtlas::Find(char32_t letter, float pixelSize, bool bold, bool italic, int quarter) {
    // Sizes closer together than a quarter of a pixel share their letters.
    const auto size = static_cast<std::uint64_t>(std::clamp(pixelSize, 1.0f, 1000.0f) * 4 + 0.5f);
    // The letter takes the low 24 bits, the size in quarters of a pixel the next 16 (at most
    // 4000), then bold, italic and the shift.
    const std::uint64_t key = std::uint64_t{letter} | size << 24 | std::uint64_t(bold) << 40 |
                              std::uint64_t(italic) << 41 | std::uint64_t(quarter) << 42;
    const auto found = places.find(key);
    if (found != places.end()) return found->second;
    const float drawnSize = static_cast<float>(size) * 0.25f;
    return places.emplace(key, Draw(Fonts::Find(letter, bold), drawnSize, italic, quarter)).first->second;
}

GlyphAtlas::Place GlyphAtlas::Draw(const Fonts::Glyph& glyph, float pixelSize, bool italic, int quarter) {
    const auto picture = Fonts::Draw(glyph, pixelSize, italic, static_cast<float>(quarter) * 0.25f);
    if (picture.width == 0 || picture.width + 2 > Size) return {};
    // One empty pixel stays between neighbours, so that smooth sampling does not pick up the next
    // letter.
    if (x + picture.width + 1 > Size) {
        x = 1;
        y += std::exchange(rowHeight, 0) + 1;
    }
    if (y + picture.height + 1 > Size) {
        full = true;
        return {};
    }
    for (int row = 0; row < picture.height; ++row) {
        std::copy_n(picture.coverage.begin() + row * picture.width, picture.width,
                    pixels.begin() + (y + row) * Size + x);
    }
    changedFirst = std::min(changedFirst, y);
    changedEnd = std::max(changedEnd, y + picture.height);

    const Vec2 corner(x, y), size(picture.width, picture.height);
    x += picture.width + 1;
    rowHeight = std::max(rowHeight, picture.height);
    return {{corner / float(Size), (corner + size) / float(Size)}, Vec2(picture.left, -picture.top), size};
}

void GlyphAtlas::Tidy() {
    if (!std::exchange(full, false)) return;
    places.clear();
    std::ranges::fill(pixels, 0);
    x = y = 1;
    rowHeight = 0;
    changedFirst = 0;
    changedEnd = Size;
}

std::pair<int, int> GlyphAtlas::TakeChanges() {
    // Leaves an empty range, first beyond end, which the next min and max in Draw replace.
    return {std::exchange(changedFirst, Size), std::exchange(changedEnd, 0)};
}

}  // namespace Engine
