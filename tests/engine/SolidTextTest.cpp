/*
 * Checks that letter outlines become correct triangles and that the solid text built from them has
 * the right size, place and caret. The first test compares areas from Fonts and Polygon directly,
 * without a scene. The others put a SolidText into a scene and measure the mesh of the
 * MeshRenderer beside it, which changes with the text, font size, spacing and widest width.
 */
#include "engine/core/Polygon.h"
#include "engine/render/MeshRenderer.h"
#include "engine/render/SolidText.h"
#include "engine/ui/Fonts.h"
#include "tests/engine/EngineTest.h"

namespace Engine {
namespace {

/// Holes, islands in holes, separate dots, and letters that are joined.
TEST(PolygonTest, TriangulationCoversLettersOfEveryScript) {
    for (const char32_t letter : U"AB8&@%é؟ißÑ\uFEDF\uFEB6\uFED2") {
        // Looping over a string literal includes its closing zero, which is no letter.
        if (letter == 0) break;
        const auto rings = Fonts::Outline(Fonts::Find(letter, true));
        ASSERT_FALSE(rings.empty()) << std::uint32_t(letter);
        Polygon::Ring corners;
        float wanted = 0, covered = 0;
        for (const auto& ring : rings) {
            // Triangle indices count through the corners of all rings in order, so the rings are
            // joined in that same order.
            corners.insert(corners.end(), ring.begin(), ring.end());
            // Areas are signed, so a hole takes away from the sum: an outer ring of 10 with a hole
            // of -4 leaves 6 to cover.
            wanted += Polygon::Area(ring);
        }
        const auto triangles = Polygon::Triangulate(rings);
        for (std::size_t i = 0; i < triangles.size(); i += 3) {
            const float area =
                Polygon::Area({corners[triangles[i]], corners[triangles[i + 1]], corners[triangles[i + 2]]});
            // Without this check a flipped triangle could cancel out an overlap and the total
            // would still fit. The small allowance is for slivers that rounding turns over.
            EXPECT_GE(area, -1e-6f);
            covered += area;
        }
        EXPECT_GT(wanted, 0);
        EXPECT_NEAR(covered, wanted, wanted * 0.001f) << std::uint32_t(letter);
    }
}

class SolidTextTest : public EngineTest {
protected:
    static SolidText& Add(std::string_view words) {
        auto& text = Scenes::Add("sign").Add<SolidText>();
        text.SetText(words);
        return text;
    }
    // Fetches the mesh anew at each call, since a change to the text may give the renderer another
    // one.
    static const Mesh& MeshOf(const SolidText& text) { return *text.Owner().Get<MeshRenderer>()->mesh; }
};

TEST_F(SolidTextTest, TextIsCentredAndFollowsItsFontSizeAndSpacing) {
    auto& text = Add("MOOD");
    const auto& twin = Add("MOOD");
    EXPECT_EQ(&MeshOf(text), &MeshOf(twin)) << "equal texts are drawn together";
    // A copy, as the later changes are measured against the first size.
    const Bounds first = MeshOf(text).bounds;
    EXPECT_NEAR(first.Centre().x, 0, 0.05f);
    EXPECT_NEAR(first.max.y, 0.7f, 0.03f);
    text.SetFontSize(2);
    EXPECT_NEAR(MeshOf(text).bounds.Size().x, first.Size().x * 2, 0.01f);
    text.SetSpacing(1.5f);
    // The doubled font size accounts for a factor of 2, and the wider spacing has to bring the
    // rest.
    EXPECT_GT(MeshOf(text).bounds.Size().x, first.Size().x * 2.5f);
    // The twin shared its mesh with the changed text and must not have changed along with it.
    EXPECT_EQ(MeshOf(twin).bounds.Size(), first.Size());
    text.SetText("");
    EXPECT_TRUE(MeshOf(text).indices.empty());
}

TEST_F(SolidTextTest, LongTextShrinksToItsMaximumWidth) {
    auto& text = Add("HI");
    const auto size = [&text] { return MeshOf(text).bounds.Size(); };
    const auto before = size();
    text.SetWidest(2.5f);
    EXPECT_EQ(size(), before) << "it fits";
    text.SetText("MMMMMMMMMM");
    EXPECT_LE(size().x, 2.5f);
    // Ten letters are far wider than the limit. The lower bound shows that they shrink no more
    // than they need to.
    EXPECT_GT(size().x, 2.2f);
}

TEST_F(SolidTextTest, CaretFollowsTheReadingDirection) {
    const auto& latin = Add("Él");
    // Caret places count bytes: É takes two in UTF-8, so 0 is before it, 2 is between the letters
    // and 3 is the end.
    EXPECT_GT(latin.CaretPlace(0).x, latin.CaretPlace(2).x) << "the reader's left is +x";
    EXPECT_NEAR(latin.CaretPlace(0).x, -latin.CaretPlace(3).x, 1e-4f);
    const auto& arabic = Add("سوق");
    // Arabic starts at the reader's right, which is the smaller x.
    EXPECT_LT(arabic.CaretPlace(0).x, arabic.CaretPlace(arabic.Text().size()).x);
}

TEST_F(SolidTextTest, FontsHaveLettersOfManyScripts) {
    for (const char32_t letter : std::u32string_view(U"éöñçßłışğЯωשي中"))
        EXPECT_FALSE(Fonts::Outline(Fonts::Find(letter, true)).empty()) << std::uint32_t{letter};
}

TEST_F(SolidTextTest, KeepsArabicLettersJoined) {
    auto& text = Add("بيت");
    const float width = MeshOf(text).bounds.Size().x;
    text.SetSpacing(1.4f);
    // Gaps between joined letters would tear the word apart, so spacing of 1.4 stretches all of it
    // to 1.4 times its width.
    EXPECT_NEAR(MeshOf(text).bounds.Size().x, width * 1.4f, width * 0.02f) << "it grows as a whole";
}

}  // namespace
}  // namespace Engine
