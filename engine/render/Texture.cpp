/*
 * Reads PNG and JPEG into RGBA pixels, writes them back, and cuts, halves and tracks changes to
 * such pictures. Read picks the decoder by the first bytes; both decoders check the size before
 * they take memory for pixels, and a failure ends as a logged line and an empty result. Load asks
 * for the size alone and leaves the pixels empty; the const Pixels reads them when they are asked
 * for, and ReleasePixels empties them again. Empty pixels thus mean not read yet, so methods that
 * need them go through Pixels.
 */
#include "engine/render/Texture.h"

#include <png.h>

#include <csetjmp>
#include <cstdio>
#include <cstring>
#include <optional>

#include <jpeglib.h>

#include "engine/core/Log.h"
#include "engine/scene/AssetCache.h"
#include "engine/storage/Files.h"

namespace Engine {
namespace {

constexpr int LargestSide = 8192;  // a broken header must not ask for gigabytes

enum class Wanted { Size, Everything };

struct Picture {
    int width = 0;
    int height = 0;
    std::vector<std::uint8_t> pixels;
};

std::optional<Picture> Broken(std::string_view source, std::string_view reason) {
    Log::Error(std::string(source) + ": " + std::string(reason));
    return {};
}

// The sides are tested first, so the product is at most 2 to the power of 26, and later casts to
// int lose nothing.
bool FitsMemory(std::uint64_t width, std::uint64_t height, std::uint64_t mostPixels) {
    return width > 0 && height > 0 && width <= LargestSide && height <= LargestSide && width * height <= mostPixels;
}

std::optional<Picture> DecodePng(const std::vector<std::uint8_t>& file, std::string_view source, Wanted wanted,
                                 std::uint64_t mostPixels) {
    png_image image{};
    image.version = PNG_IMAGE_VERSION;
    if (!png_image_begin_read_from_memory(&image, file.data(), file.size())) return Broken(source, image.message);
    const bool fits = FitsMemory(image.width, image.height, mostPixels);
    // Finishing a read frees libpng's state by itself; these two ways out end before it and have
    // to do so here.
    if (!fits || wanted == Wanted::Size) png_image_free(&image);
    if (!fits) return Broken(source, "its size makes no sense");
    image.format = PNG_FORMAT_RGBA;
    Picture picture{static_cast<int>(image.width), static_cast<int>(image.height), {}};
    if (wanted == Wanted::Size) return picture;
    picture.pixels.resize(std::size_t{4} * image.width * image.height);
    if (!png_image_finish_read(&image, nullptr, picture.pixels.data(), 0, nullptr)) {
        return Broken(source, image.message);
    }
    return picture;
}

/// libjpeg ends the program on an error unless the error handler jumps elsewhere.
struct JpegErrors {
    // Has to stay first: libjpeg only knows this part, and the callbacks turn its address back
    // into that of the whole struct.
    jpeg_error_mgr manager;
    std::jmp_buf back;
    char message[JMSG_LENGTH_MAX];

    static void Leave(j_common_ptr jpeg) {
        auto* errors = reinterpret_cast<JpegErrors*>(jpeg->err);
        errors->manager.format_message(jpeg, errors->message);
        std::longjmp(errors->back, 1);
    }
    /// Real pictures come in ten layers or so; each one costs as much as a whole picture.
    static void Watch(j_common_ptr jpeg) {
        // libjpeg calls this as it works, so a small file with thousands of scans is given up at
        // the hundredth.
        if (reinterpret_cast<j_decompress_ptr>(jpeg)->input_scan_number < 100) return;
        auto* errors = reinterpret_cast<JpegErrors*>(jpeg->err);
        std::strcpy(errors->message, "it has too many layers");
        std::longjmp(errors->back, 1);
    }
    jpeg_error_mgr* Prepare() {
        jpeg_std_error(&manager);
        manager.error_exit = Leave;
        // libjpeg would print its warnings to stderr. It still counts them, and ReadJpeg looks at
        // the count.
        manager.output_message = [](j_common_ptr) {};
        return &manager;
    }
};

constexpr int ExifMarker = JPEG_APP0 + 1;

/// How the camera was held, as its EXIF data say: 1 for upright, up to 8.
int OrientationOf(const jpeg_decompress_struct& jpeg) {
    constexpr std::string_view Mark("Exif\0\0", 6);
    constexpr std::uint32_t Orientation = 0x112, EntrySize = 12;
    for (const auto* marker = jpeg.marker_list; marker; marker = marker->next) {
        auto exif = std::string_view(reinterpret_cast<const char*>(marker->data), marker->data_length);
        if (!exif.starts_with(Mark)) continue;
        exif.remove_prefix(Mark.size());
        const bool lowestFirst = exif.starts_with("II");
        const auto read = [&](std::uint64_t place, std::uint32_t bytes) {
            // Takes the highest byte first, wherever it stands: 06 00 with the lowest first is
            // read from its end as 0 and 6, which gives 6. Bytes beyond the end count as 0, so a
            // false offset doesn't read outside the data.
            std::uint32_t number = 0;
            for (std::uint32_t i = 0; i < bytes; ++i) {
                const auto at = place + (lowestFirst ? bytes - 1 - i : i);
                number = number << 8 | (at < exif.size() ? static_cast<std::uint8_t>(exif[at]) : 0);
            }
            return number;
        };
        const std::uint64_t directory = read(4, 4);
        // Two bytes give the number of entries, then come 12 bytes for each: the tag in front, its
        // value at 8. The sum is taken in 64 bits, where an offset near the top of 32 bits can't
        // wrap round to a small one.
        auto entry = directory + 2;
        for (auto left = read(directory, 2); left > 0 && entry < exif.size(); --left, entry += EntrySize) {
            if (read(entry, 2) == Orientation) return static_cast<int>(read(entry + 8, 2));
        }
    }
    return 1;
}

/// The picture as it was seen by a camera held like that.
Picture Upright(Picture taken, int orientation) {
    if (orientation < 2 || orientation > 8) return taken;
    // On its side is 5 to 8, from the right 2, 3, 6 and 7, from below 3, 4, 7 and 8. With 6, a 4 x
    // 3 picture becomes 3 x 4, and its first pixel lands at x = 3 - 1 - 0 = 2, in the top right
    // corner.
    const bool onItsSide = orientation > 4, fromRight = orientation % 4 >= 2, fromBelow = (orientation - 1) % 4 >= 2;
    Picture upright{taken.width, taken.height, std::vector<std::uint8_t>(taken.pixels.size())};
    // This also happens when there are no pixels, so that a size read alone is already the upright
    // one.
    if (onItsSide) std::swap(upright.width, upright.height);
    const auto* pixel = taken.pixels.data();
    for (int i = 0; i < static_cast<int>(taken.pixels.size() / 4); ++i, pixel += 4) {
        int x = i % taken.width, y = i / taken.width;
        if (onItsSide) std::swap(x, y);
        if (fromRight) x = upright.width - 1 - x;
        if (fromBelow) y = upright.height - 1 - y;
        std::memcpy(&upright.pixels[std::size_t{4} * (y * upright.width + x)], pixel, 4);
    }
    return upright;
}

/// Nothing with a destructor may live between the jump's two ends, so the pixels belong to the caller.
bool ReadJpeg(const std::vector<std::uint8_t>& file, JpegErrors& errors, Wanted wanted, std::uint64_t mostPixels,
              Picture& picture, int& orientation) {
    jpeg_decompress_struct jpeg;
    jpeg_progress_mgr progress{};
    progress.progress_monitor = JpegErrors::Watch;
    jpeg.err = errors.Prepare();
    if (setjmp(errors.back)) {
        jpeg_destroy_decompress(&jpeg);
        return false;
    }
    jpeg_create_decompress(&jpeg);
    // Creating clears the struct except for the error handler, so the handler is set before it and
    // the progress monitor after.
    jpeg.progress = &progress;
    jpeg_mem_src(&jpeg, file.data(), file.size());
    // Markers like this one are skipped unless they are asked for before the header is read.
    jpeg_save_markers(&jpeg, ExifMarker, 0xffff);
    jpeg_read_header(&jpeg, TRUE);
    orientation = OrientationOf(jpeg);
    // Reading the header sets a default colour space, so this has to follow it. The fourth byte
    // comes out as 255.
    jpeg.out_color_space = JCS_EXT_RGBA;
    if (!FitsMemory(jpeg.image_width, jpeg.image_height, mostPixels)) {
        std::strcpy(errors.message, "its size makes no sense");
        jpeg_destroy_decompress(&jpeg);
        return false;
    }
    picture.width = static_cast<int>(jpeg.image_width);
    picture.height = static_cast<int>(jpeg.image_height);
    if (wanted == Wanted::Size) {
        jpeg_destroy_decompress(&jpeg);
        return true;
    }
    jpeg_start_decompress(&jpeg);
    picture.pixels.resize(std::size_t{4} * jpeg.output_width * jpeg.output_height);
    while (jpeg.output_scanline < jpeg.output_height) {
        JSAMPROW row = picture.pixels.data() + std::size_t{4} * jpeg.output_scanline * jpeg.output_width;
        jpeg_read_scanlines(&jpeg, &row, 1);
    }
    // libjpeg fills up a truncated file with grey and only warns.
    const bool whole = errors.manager.num_warnings == 0;
    // Damaged data in a file of full length raise a warning too, so such a picture is refused as
    // well.
    if (!whole) std::strcpy(errors.message, "it is incomplete");
    jpeg_finish_decompress(&jpeg);
    jpeg_destroy_decompress(&jpeg);
    return whole;
}

std::optional<Picture> DecodeJpeg(const std::vector<std::uint8_t>& file, std::string_view source, Wanted wanted,
                                  std::uint64_t mostPixels) {
    JpegErrors errors{};
    Picture picture;
    int orientation = 1;
    if (!ReadJpeg(file, errors, wanted, mostPixels, picture, orientation)) return Broken(source, errors.message);
    return Upright(std::move(picture), orientation);
}

std::optional<Picture> Read(const std::vector<std::uint8_t>& file, std::string_view source, Wanted wanted,
                            std::uint64_t mostPixels = LargestSide * LargestSide) {
    const auto startsWith = [&](std::initializer_list<std::uint8_t> mark) {
        return file.size() > mark.size() && std::equal(mark.begin(), mark.end(), file.begin());
    };
    return startsWith({0x89, 'P', 'N', 'G'}) ? DecodePng(file, source, wanted, mostPixels)
           : startsWith({0xff, 0xd8})        ? DecodeJpeg(file, source, wanted, mostPixels)
                                             : Broken(source, "it is neither PNG nor JPEG");
}

std::optional<Picture> ReadAsset(const std::string& path, Wanted wanted) {
    const auto file = Files::Read(Files::Assets() / path);
    return file ? Read(*file, path, wanted) : Broken(path, "there is no such file");
}

/// Stands in for whatever can't be read.
std::vector<std::uint8_t> Chequered(int width, int height) {
    std::vector<std::uint8_t> pixels(std::size_t{4} * width * height, 255);
    for (int i = 0; i < width * height; ++i) {
        const bool bright = (i / width / 2 + i % width / 2) % 2;
        const std::uint8_t colour[3] = {bright ? std::uint8_t{255} : std::uint8_t{60}, 0,
                                        bright ? std::uint8_t{255} : std::uint8_t{60}};
        std::memcpy(&pixels[std::size_t{4} * i], colour, 3);
    }
    return pixels;
}

}  // namespace

Texture::Texture(int width, int height) : Texture(width, height, {}) {}

Texture::Texture(int width, int height, std::vector<std::uint8_t> rgba)
    : width(std::max(width, 1)), height(std::max(height, 1)), pixels(std::move(rgba)) {
    // Fills up with clear black or cuts off, so the buffer fits the size whatever was passed, and
    // isn't empty.
    pixels.resize(std::size_t{4} * this->width * this->height);
}

void Texture::Changed(const PixelArea& area) {
    if (area.IsEmpty()) return;
    // A ring of the last eight areas: the change that leads to version 10 lies at 10 % 8 = 2 and
    // replaces that of version 2.
    lastChanges[++version % lastChanges.size()] = area;
}

PixelArea Texture::ChangedSince(unsigned earlierVersion) const {
    // Older areas have been overwritten, so the whole picture counts as changed. From version 3 to
    // 5 the areas of 4 and 5 are joined; the same version gives an empty area. The unsigned
    // difference also holds when the counter wraps.
    if (version - earlierVersion > lastChanges.size()) return {0, 0, width, height};
    PixelArea all;
    for (unsigned i = earlierVersion; i != version;) all.Add(lastChanges[++i % lastChanges.size()]);
    return all;
}

std::shared_ptr<Texture> Texture::Decode(const std::vector<std::uint8_t>& file, std::string_view source,
                                         std::uint64_t mostPixels) {
    auto picture = Read(file, source, Wanted::Everything, mostPixels);
    if (!picture) return nullptr;
    auto texture = std::make_shared<Texture>(picture->width, picture->height, std::move(picture->pixels));
    texture->name = source;
    return texture;
}

std::shared_ptr<const Texture> Texture::Load(const std::string& path) {
    static auto* loaded = new AssetCache<Texture>;
    return loaded->Get(path, [&path] {
        constexpr int StandIn = 8;
        const auto picture = ReadAsset(path, Wanted::Size);
        auto texture = std::make_shared<Texture>(1, 1);
        texture->name = path;
        texture->width = picture ? picture->width : StandIn;
        texture->height = picture ? picture->height : StandIn;
        texture->pixels = picture ? std::vector<std::uint8_t>() : Chequered(StandIn, StandIn);
        if (picture) texture->file = path;
        return texture;
    });
}

const std::vector<std::uint8_t>& Texture::Pixels() const {
    if (!pixels.empty()) return pixels;
    auto picture = ReadAsset(file, Wanted::Everything);
    const bool isSame = picture && picture->width == width && picture->height == height;
    pixels = isSame ? std::move(picture->pixels) : Chequered(width, height);
    return pixels;
}

void Texture::ReleasePixels() const {
    if (IsFromFile()) std::vector<std::uint8_t>().swap(pixels);  // frees the memory too
}

std::vector<std::uint8_t> Texture::EncodePng() const {
    png_image image{};
    image.version = PNG_IMAGE_VERSION;
    image.width = static_cast<png_uint_32>(width);
    image.height = static_cast<png_uint_32>(height);
    image.format = PNG_FORMAT_RGBA;
    png_alloc_size_t size = PNG_IMAGE_PNG_SIZE_MAX(image);
    std::vector<std::uint8_t> file(size);
    if (!png_image_write_to_memory(&image, file.data(), &size, 0, Pixels().data(), 0, nullptr)) size = 0;
    file.resize(size);
    return file;
}

std::vector<std::uint8_t> Texture::EncodeJpeg(int quality) const {
    jpeg_compress_struct jpeg;
    jpeg_error_mgr errors;
    jpeg.err = jpeg_std_error(&errors);
    jpeg_create_compress(&jpeg);
    // With no buffer given, libjpeg allocates one and lets it grow, and the caller has to free it.
    // Pointer and size hold only after compression is finished.
    unsigned char* memory = nullptr;
    unsigned long size = 0;
    jpeg_mem_dest(&jpeg, &memory, &size);
    jpeg.image_width = static_cast<JDIMENSION>(width);
    jpeg.image_height = static_cast<JDIMENSION>(height);
    jpeg.input_components = 4;
    jpeg.in_color_space = JCS_EXT_RGBA;
    jpeg_set_defaults(&jpeg);
    jpeg_set_quality(&jpeg, quality, TRUE);
    jpeg_start_compress(&jpeg, TRUE);
    while (jpeg.next_scanline < jpeg.image_height) {
        auto* row = const_cast<JSAMPROW>(Pixels().data() + std::size_t{4} * jpeg.next_scanline * jpeg.image_width);
        jpeg_write_scanlines(&jpeg, &row, 1);
    }
    jpeg_finish_compress(&jpeg);
    jpeg_destroy_compress(&jpeg);
    std::vector<std::uint8_t> file(memory, memory + size);
    std::free(memory);
    return file;
}

std::shared_ptr<Texture> Texture::Copy(int x, int y, int copyWidth, int copyHeight) const {
    auto copy = std::make_shared<Texture>(copyWidth, copyHeight);
    const auto& from = Pixels();
    // What lies outside stays clear.
    const int left = std::max(0, -x);
    // Columns left to right of the copy are covered by the picture. With a width of 10, x = -2 and
    // a copy 5 wide, they are 2 and 5, so the picture's columns 0 to 2 are taken. Without the test
    // for left < right, an area beside the picture would give a negative length, huge as
    // std::size_t.
    const int right = std::min(copy->width, width - x);
    for (int row = std::max(0, -y); row < std::min(copy->height, height - y) && left < right; ++row) {
        std::memcpy(&copy->pixels[std::size_t{4} * (row * copy->width + left)],
                    &from[std::size_t{4} * ((y + row) * width + x + left)], std::size_t{4} * (right - left));
    }
    return copy;
}

std::shared_ptr<Texture> Texture::Half() const {
    auto half = std::make_shared<Texture>(width / 2, height / 2);
    const auto& from = Pixels();
    // A side of 1 has no second pixel, so the same one is taken twice. Of a longer odd side the
    // last row or column is dropped.
    const std::size_t right = width > 1 ? 4 : 0, below = height > 1 ? std::size_t{4} * width : 0;
    auto* to = half->pixels.data();
    for (int y = 0; y < half->height; ++y) {
        const auto* corner = &from[std::size_t{4} * (2 * y) * width];
        for (int x = 0; x < half->width; ++x, corner += 8, to += 4) {
            const std::uint8_t* four[] = {corner, corner + right, corner + below, corner + right + below};
            unsigned opacity = 0;
            for (const auto* one : four) opacity += one[3];
            const bool isClear = opacity == 0;
            // Colours are weighted by opacity: one opaque red pixel among three clear ones stays
            // pure red, with opacity (255 + 2) / 4 = 64. If all four are clear, the plain mean
            // keeps their colour, and nothing is divided by zero. Half of the divisor is added to
            // round.
            const unsigned whole = isClear ? 4 : opacity;
            for (int channel = 0; channel < 3; ++channel) {
                unsigned sum = whole / 2;
                for (const auto* one : four) sum += one[channel] * (isClear ? 1 : one[3]);
                to[channel] = static_cast<std::uint8_t>(sum / whole);
            }
            to[3] = static_cast<std::uint8_t>((opacity + 2) / 4);
        }
    }
    return half;
}

}  // namespace Engine
