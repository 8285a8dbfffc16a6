/*
 * Finds the glyph for a letter among a few FreeType faces, and gives it as a picture or as an
 * outline. Find searches once for each letter and weight and remembers the result; Draw and
 * Outline take that Glyph and load it again by face number and index. The faces are opened at
 * first use and shared by all calls. A face holds one loaded glyph at a time, so results are
 * copied out before the next load, and nothing here locks: calls must not overlap.
 */
#include "engine/ui/Fonts.h"

#include <ft2build.h>
#include FT_FREETYPE_H
#include FT_OUTLINE_H
#include <unicode/uchar.h>
#include <unicode/utf8.h>

#include <algorithm>
#include <array>
#include <cmath>
#include <filesystem>
#include <string>
#include <unordered_map>

#include "engine/core/Log.h"
#include "engine/storage/Files.h"

namespace Engine {
namespace {

namespace fs = std::filesystem;

struct FaceSource {
    const char* file;
    const char* package;
};
// Regular and bold stand in pairs, the regular one at an even number. Look adds 1 for bold and
// Faces flips the last bit to find the partner, so new faces must come in pairs too, with Sources
// in the same order.
enum FaceNumber { Medium, Bold, ArabicRegular, ArabicBold, OtherRegular, OtherBold, FaceCount };
constexpr std::array<FaceSource, FaceCount> Sources{{{"Quicksand-Medium.ttf", "fonts-quicksand"},
                                                     {"Quicksand-Bold.ttf", "fonts-quicksand"},
                                                     {"NotoSansArabicUI-Regular.ttf", "fonts-noto-ui-core"},
                                                     {"NotoSansArabicUI-Bold.ttf", "fonts-noto-ui-core"},
                                                     {"DejaVuSans.ttf", "fonts-dejavu-core"},
                                                     {"DejaVuSans.ttf", "fonts-dejavu-core"}}};  // bold enough

/// The fonts folder of the game comes first, then the system's. `fallback` is any font at all.
fs::path FindFont(const std::string& name, fs::path* fallback = nullptr) {
    for (const fs::path& folder : {Files::Assets() / "fonts", fs::path("/usr/share/fonts")}) {
        std::error_code error;
        const auto options = fs::directory_options::skip_permission_denied;
        // A folder that is missing or fails midway sets the error and ends this loop instead of
        // throwing, and the search goes on with the next folder.
        for (fs::recursive_directory_iterator file(folder, options, error), end; !error && file != end;
             file.increment(error)) {
            if (file->path().filename() == name) return file->path();
            // Only the first .ttf is kept, and the walk goes on, since the wanted name may still
            // turn up.
            if (fallback && fallback->empty() && file->path().extension() == ".ttf") *fallback = file->path();
        }
    }
    return {};
}

// One FT_Face may stand under several numbers after the constructor has filled the gaps, so
// closing them number by number would free some twice.
class Faces {
public:
    static Faces& Get() {
        // Never deleted, so that faces stay usable while other statics are being destroyed at
        // exit.
        static auto* faces = new Faces;
        return *faces;
    }
    FT_Face operator[](int number) const { return faces[number]; }

private:
    Faces() {
        FT_Init_FreeType(&library);
        for (int i = 0; i < FaceCount; ++i) faces[i] = Open(Sources[i]);
        // One weight is better than none.
        for (int i = 0; i < FaceCount; ++i) {
            // Flipping the last bit swaps 0 with 1, 2 with 3 and 4 with 5: a missing ArabicBold
            // takes ArabicRegular.
            if (!faces[i]) faces[i] = faces[i ^ 1];
        }
        // An Arabic face alone does not count, because ordinary text would have no letters.
        if (faces[Medium] || faces[OtherRegular]) return;
        fs::path any;
        // Called for its second result, the first .ttf found anywhere. If that does not open
        // either, the faces stay null and Look passes over them.
        FindFont({}, &any);
        if (!any.empty()) FT_New_Face(library, any.c_str(), 0, &faces[Medium]);
        faces[Bold] = faces[Medium];
    }
    FT_Face Open(const FaceSource& source) {
        FT_Face face = nullptr;
        const auto path = FindFont(source.file);
        if (path.empty() || FT_New_Face(library, path.c_str(), 0, &face) != 0) {
            Log::Warning(std::string("The font ") + source.file + " is missing; Debian has it in " + source.package);
            return nullptr;
        }
        return face;
    }

    FT_Library library = nullptr;
    std::array<FT_Face, FaceCount> faces{};
};

/// Collects an outline that FreeType describes step by step.
class OutlineReader {
public:
    std::vector<Polygon::Ring> rings;

    OutlineReader(float em, float inset) : em(em), inset(inset) {}
    void Read(FT_Outline& outline) {
        FT_Outline_Funcs calls{};
        // FreeType takes plain C functions, so these lambdas capture nothing and get the reader
        // back as a pointer. A result other than 0 would stop the reading.
        calls.move_to = [](const FT_Vector* to, void* reader) { return Of(reader).Begin(*to); };
        calls.line_to = [](const FT_Vector* to, void* reader) { return Of(reader).Add(Of(reader).Place(*to)); };
        calls.conic_to = [](const FT_Vector* by, const FT_Vector* to, void* reader) {
            auto& self = Of(reader);
            // Turns a curve with one control point into the same curve with two, each two thirds
            // of the way from an end to it: for 0, 3, 3 they are 2 and 3. Thus Curve needs to know
            // one kind only.
            const Vec2 a = self.rings.back().back(), b = self.Place(*by), c = self.Place(*to);
            return self.Curve(a, (a + b * 2.0f) / 3.0f, (c + b * 2.0f) / 3.0f, c);
        };
        calls.cubic_to = [](const FT_Vector* by, const FT_Vector* past, const FT_Vector* to, void* reader) {
            auto& self = Of(reader);
            return self.Curve(self.rings.back().back(), self.Place(*by), self.Place(*past), self.Place(*to));
        };
        FT_Outline_Decompose(&outline, &calls, this);
        for (auto& ring : rings) {
            // The rings are closed without repeating their first point.
            if (ring.size() > 1 && ring.front() == ring.back()) ring.pop_back();
            // TrueType runs its outer rings clockwise and PostScript outlines the other way.
            // Reversing the first kind gives callers one direction, with holes opposite.
            if (FT_Outline_Get_Orientation(&outline) == FT_ORIENTATION_TRUETYPE) std::ranges::reverse(ring);
        }
    }

private:
    static OutlineReader& Of(void* reader) { return *static_cast<OutlineReader*>(reader); }
    Vec2 Place(const FT_Vector& point) const { return Vec2(point.x, point.y) / em + Vec2(inset, 0); }
    int Begin(const FT_Vector& to) {
        rings.emplace_back().push_back(Place(to));
        return 0;
    }
    int Add(Vec2 place) {
        // Points that coincide would make edges without length.
        if (rings.back().back() != place) rings.back().push_back(place);
        return 0;
    }
    int Curve(Vec2 a, Vec2 b, Vec2 c, Vec2 d) {
        constexpr float Bend = 0.01f;  // ems; letters on a wall are seen from up close
        // How far the control points lie from the thirds of the straight line, where they would be
        // if there were no bend.
        const float bend = glm::distance(b, (a * 2.0f + d) / 3.0f) + glm::distance(c, (a + d * 2.0f) / 3.0f);
        // The error of a cut curve falls with the square of the steps, hence the root: a bend of
        // 0.06 gives 2.45, so 3 steps, and a straight piece gets 1.
        const int steps = std::clamp(static_cast<int>(std::ceil(std::sqrt(bend / Bend))), 1, 8);
        for (int i = 1; i <= steps; ++i) {
            const float t = static_cast<float>(i) / static_cast<float>(steps), s = 1 - t;
            // The last point is the given one, not a computed one, so that rounding cannot keep
            // Read from seeing that the ring closes.
            Add(i == steps ? d : a * (s * s * s) + b * (3 * s * s * t) + c * (3 * s * t * t) + d * (t * t * t));
        }
        return 0;
    }
    float em;
    float inset;
};

/// Names may be written in any letters: what the game's own fonts lack comes from one that has nearly all.
Fonts::Glyph Look(char32_t letter, bool bold) {
    for (const int regular : {Medium, ArabicRegular, OtherRegular}) {
        const int number = regular + (bold ? 1 : 0);
        const FT_Face face = Faces::Get()[number];
        const unsigned index = face ? FT_Get_Char_Index(face, letter) : 0;
        // Index 0 means that the face lacks the letter. Unscaled metrics are in font units, so an
        // advance of 600 in an em of 1000 becomes 0.6.
        if (index == 0 || FT_Load_Glyph(face, index, FT_LOAD_NO_SCALE) != 0) continue;
        const auto advance = static_cast<float>(face->glyph->metrics.horiAdvance);
        return {number, index, advance / static_cast<float>(face->units_per_EM)};
    }
    constexpr char32_t Box = 0x25a1;  // shows that something was typed
    constexpr auto Seen = U_GC_L_MASK | U_GC_N_MASK | U_GC_P_MASK | U_GC_S_MASK;
    const bool isSeen = U_GET_GC_MASK(static_cast<UChar32>(letter)) & Seen;
    // Control characters and lone marks get no box but an empty Glyph. The check for Box ends the
    // recursion when no face has the box either.
    return isSeen && letter != Box ? Look(Box, bold) : Fonts::Glyph{};
}

Fonts::Glyph LookForDigit(char32_t digit, bool bold) {
    auto glyph = Look(digit, bold);
    const float room = Look('0', bold).advance;
    // Centres the digit in the room of a zero: a 1 that is 0.4 wide in a room of 0.6 moves right
    // by 0.1.
    glyph.inset = (room - glyph.advance) * 0.5f;
    glyph.advance = room;
    return glyph;
}

}  // namespace

Fonts::Glyph Fonts::Find(char32_t letter, bool bold) {
    static auto* known = new std::unordered_map<std::uint64_t, Glyph>;
    // The lowest bit holds the weight: "A" is 130, and 131 in bold. Letters that no face has are
    // remembered as well.
    const std::uint64_t key = std::uint64_t{letter} << 1 | (bold ? 1 : 0);
    const auto found = known->find(key);
    if (found != known->end()) return found->second;
    const bool isDigit = letter >= '0' && letter <= '9';
    return known->emplace(key, isDigit ? LookForDigit(letter, bold) : Look(letter, bold)).first->second;
}

Fonts::Picture Fonts::Draw(const Glyph& glyph, float pixelSize, bool italic, float shift) {
    const FT_Face face = glyph.face < 0 ? nullptr : Faces::Get()[glyph.face];
    if (!face) return {};
    // Sizes are in 64ths of a point, and at 72 dots per inch a point is a pixel.
    FT_Set_Char_Size(face, 0, std::lround(pixelSize * 64), 72, 72);
    // Hinting would pull the outline to whole pixels and undo the shift by fractions.
    if (FT_Load_Glyph(face, glyph.index, FT_LOAD_NO_BITMAP | FT_LOAD_NO_HINTING) != 0) return {};
    auto& outline = face->glyph->outline;
    if (italic) {
        // In 16.16 fixed point 0x3900 is about 0.22, so a point 10 pixels above the baseline moves
        // 2.2 to the right.
        FT_Matrix shear{0x10000, 0x3900, 0, 0x10000};
        FT_Outline_Transform(&outline, &shear);
    }
    // An inset of 0.1 at 20 pixels with a shift of 0.25 makes 2.25 pixels, or 144 in 64ths.
    FT_Outline_Translate(&outline, std::lround((shift + glyph.inset * pixelSize) * 64), 0);
    if (FT_Render_Glyph(face->glyph, FT_RENDER_MODE_NORMAL) != 0) return {};
    const auto& bitmap = face->glyph->bitmap;
    Picture picture;
    picture.width = static_cast<int>(bitmap.width);
    picture.height = static_cast<int>(bitmap.rows);
    picture.left = face->glyph->bitmap_left;
    picture.top = face->glyph->bitmap_top;
    picture.coverage.reserve(static_cast<std::size_t>(picture.width) * picture.height);
    for (int row = 0; row < picture.height; ++row) {
        // Rows of the bitmap may be padded, so they are copied one by one by its pitch.
        const auto* line = bitmap.buffer + row * bitmap.pitch;
        picture.coverage.insert(picture.coverage.end(), line, line + picture.width);
    }
    return picture;
}

std::vector<Polygon::Ring> Fonts::Outline(const Glyph& glyph) {
    const FT_Face face = glyph.face < 0 ? nullptr : Faces::Get()[glyph.face];
    if (!face || FT_Load_Glyph(face, glyph.index, FT_LOAD_NO_SCALE) != 0) return {};
    OutlineReader reader(static_cast<float>(face->units_per_EM), glyph.inset);
    reader.Read(face->glyph->outline);
    // A member is not moved by itself on return, and would be copied.
    return std::move(reader.rings);
}

// The text must not be empty, because the macro reads the first byte without checking the length.
// Broken input still uses up at least one byte, so a loop over a text ends.
char32_t Fonts::TakeLetter(std::string_view& text) {
    int read = 0, letter = 0;
    U8_NEXT_OR_FFFD(text.data(), read, static_cast<int>(text.size()), letter);
    text.remove_prefix(static_cast<std::size_t>(read));
    return static_cast<char32_t>(letter);
}

}  // namespace Engine
