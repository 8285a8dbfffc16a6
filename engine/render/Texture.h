#pragma once

#include <array>
#include <cstdint>
#include <memory>
#include <string>
#include <string_view>
#include <vector>

#include "engine/core/Object.h"
#include "engine/core/PixelArea.h"

namespace Engine {

/// A picture of 8-bit RGBA, rows from the top. To show changes to its pixels, call Changed. A loaded texture keeps its
/// pixels only while they are needed.
class Texture : public Object {
public:
    Texture(int width, int height);
    Texture(int width, int height, std::vector<std::uint8_t> rgba);

    std::string name;
    int Width() const { return width; }
    int Height() const { return height; }
    std::vector<std::uint8_t>& Pixels() { return pixels; }
    /// Read from the file again, if they were let go.
    const std::vector<std::uint8_t>& Pixels() const;
    /// After they were sent to the graphics chip. Pixels that can't be read from a file again stay.
    void ReleasePixels() const;
    bool IsFromFile() const { return !file.empty(); }
    void Changed() { Changed({0, 0, width, height}); }
    void Changed(const PixelArea& area);
    unsigned Version() const { return version; }
    PixelArea ChangedSince(unsigned earlierVersion) const;

    /// PNG or JPEG, recognised by the content. None, and one logged line that names the source, for anything broken.
    static std::shared_ptr<Texture> Decode(const std::vector<std::uint8_t>& file, std::string_view source,
                                           std::uint64_t mostPixels = 8192 * 8192);
    /// From the assets folder, shared; a missing one gives a visible chequered stand-in. Its pixels are read when they
    /// are first needed.
    static std::shared_ptr<const Texture> Load(const std::string& path);
    std::vector<std::uint8_t> EncodePng() const;
    std::vector<std::uint8_t> EncodeJpeg(int quality = 75) const;
    std::shared_ptr<Texture> Copy(int x, int y, int copyWidth, int copyHeight) const;
    /// Half as wide and high. Transparent pixels don't colour their neighbours.
    std::shared_ptr<Texture> Half() const;

private:
    int width;
    int height;
    mutable std::vector<std::uint8_t> pixels;
    std::string file;  // in the assets folder; empty for any other texture
    unsigned version = 1;
    std::array<PixelArea, 8> lastChanges;  // by version
};

}  // namespace Engine
