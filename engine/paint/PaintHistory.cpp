/*
 * Remembers the tiles of a picture as they were before each stroke. Begin opens a stroke, Touch
 * copies a tile the first time that stroke needs it, and Undo writes the copies back. `places`
 * belongs to the last stroke alone, so it has to be reset whenever that changes.
 */
#include "engine/paint/PaintHistory.h"

#include <algorithm>
#include <cstring>

#include "engine/render/Texture.h"

namespace Engine {
namespace {

// A tile holds 4096 bytes of pixels and 1024 of cover.
constexpr std::size_t MostTiles = 12'000;  // 60 MB; beyond that the oldest strokes are forgotten

std::uint8_t* PixelAt(Texture& picture, int x, int y) {
    return &picture.Pixels()[std::size_t{4} * (y * picture.Width() + x)];
}

}  // namespace

void PaintHistory::Begin(const Texture& picture) {
    // An empty stroke is used again, so only the last one can ever be empty.
    if (!strokes.empty() && strokes.back().tiles.empty()) return;
    places.assign((picture.Width() / TileSide) * (picture.Height() / TileSide), -1);
    strokes.emplace_back();
    // Spares the new stroke and the one before it, so that even a huge stroke can be undone.
    while (tileCount > MostTiles && strokes.size() > 2) {
        tileCount -= strokes.front().tiles.size();
        strokes.pop_front();
    }
}

PaintHistory::Tile& PaintHistory::Touch(const Texture& picture, int tile) {
    if (strokes.empty()) Begin(picture);
    auto& tiles = strokes.back().tiles;
    if (places[tile] >= 0) return tiles[places[tile]];
    places[tile] = static_cast<int>(tiles.size());
    ++tileCount;

    const int across = picture.Width() / TileSide;
    // In a picture 1024 wide, tile 33 starts at 32, 32.
    const int x = tile % across * TileSide, y = tile / across * TileSide;
    auto& touched = tiles.emplace_back(Tile{{x, y, x + TileSide, y + TileSide}, {}, {}});
    // Has to be copied before the caller paints on it.
    touched.before = picture.Copy(x, y, TileSide, TileSide)->Pixels();
    touched.cover.resize(TileSide * TileSide);
    return touched;
}

bool PaintHistory::IsEmpty() const {
    return std::all_of(strokes.begin(), strokes.end(), [](const Stroke& stroke) { return stroke.tiles.empty(); });
}

PixelArea PaintHistory::Undo(Texture& picture) {
    PixelArea changed;
    if (!strokes.empty() && strokes.back().tiles.empty()) strokes.pop_back();
    if (strokes.empty()) return changed;
    for (const auto& tile : strokes.back().tiles) {
        for (int row = 0; row < TileSide; ++row) {
            std::memcpy(PixelAt(picture, tile.area.left, tile.area.top + row), &tile.before[4 * TileSide * row],
                        4 * TileSide);
        }
        changed.Add(tile.area);
    }
    tileCount -= strokes.back().tiles.size();
    strokes.pop_back();
    // `places` still points into the stroke just removed; this resets it.
    Begin(picture);
    return changed;
}

}  // namespace Engine
