/*
 * Checks how numbers, translated texts and Arabic script are turned into what the player reads.
 * The number tests need no engine and compare patterns with their results. The other tests share a
 * fixture that requires an empty log at the end, so falling back to another text or shaping broken
 * text must stay silent. The selected language is shared state: it decides the wording, the number
 * signs and the direction of mixed lines, and a test that selects one affects its own later
 * checks.
 */
#include <filesystem>
#include <nlohmann/json.hpp>

#include "engine/storage/DataFile.h"
#include "engine/storage/Files.h"
#include "engine/text/Localisation.h"
#include "engine/text/NumberFormat.h"
#include "engine/text/TextShaping.h"
#include "engine/text/Wording.h"
#include "tests/engine/EngineTest.h"

namespace Engine {
namespace {

TEST(NumberTest, FormatsByPattern) {
    struct Case {
        double value;
        const char* pattern;
        const char* text;
    };
    // Halves go away from zero, judged by the decimal digits: 2.675 is stored as slightly less,
    // yet gives 2.68, and -250.5 gives -251. A result that rounds to zero loses its minus, as with
    // -0.4. Other characters such as K and $ are kept in place, with the minus before a leading $.
    // 1e21 is too large for a 64-bit integer and must still be grouped correctly.
    constexpr Case cases[] = {
        {1234567, "#,##0", "1,234,567"},
        {999.5, "#,##0", "1,000"},
        {-250.5, "#,##0", "-251"},
        {-0.4, "#,##0", "0"},
        {0, "0", "0"},
        {0.5, "0", "1"},
        {2.5, "F0", "3"},
        {2.675, "F2", "2.68"},
        {1.005, "0.00", "1.01"},
        {0.995, "0.00", "1.00"},
        {12, "F2", "12.00"},
        {12.345, "0.0#K", "12.35K"},
        {12.3, "0.0#K", "12.3K"},
        {12, "0.0#K", "12.0K"},
        {4.5, "0.", "5"},
        {7, "#,#0", "7"},
        {12345, "#,#0", "12,345"},
        {1500, "#,##0$", "1,500$"},
        {1500, "$#,##0", "$1,500"},
        {-1500, "$#,##0", "-$1,500"},
        {7, "00", "07"},
        {1e21, "#,##0", "1,000,000,000,000,000,000,000"},
        {1e-30, "0.00", "0.00"},
    };
    for (const auto& [value, pattern, text] : cases) EXPECT_EQ(FormatNumber(value, pattern), text) << pattern;
}

TEST(NumberTest, FloatsAreFormattedWithoutBinaryRoundingErrors) {
    // As a float this is a different binary number from the double above, and widening it would
    // bring stray digits. The result must still follow the short decimal form.
    EXPECT_EQ(FormatNumber(2.675f, "0.00"), "2.68");
    EXPECT_EQ(FormatNumber(0.1f), "0.1");
    EXPECT_EQ(FormatNumber(1000000.0f), "1000000");
    EXPECT_EQ(FormatNumber(-0.0f), "0");
    EXPECT_EQ(FormatMoney(4861), "4,861");
    EXPECT_EQ(PadNumber(7, 2), "07");
    // The width is a minimum, so longer numbers are not cut.
    EXPECT_EQ(PadNumber(123, 2), "123");
}

TEST(NumberTest, TextIsParsedOnlyIfAllOfItIsANumber) {
    double value = 8;
    EXPECT_TRUE(ParseNumber("-12.5", value));
    EXPECT_EQ(value, -12.5);
    // Spaces, a comma, words for infinity or no number, and a number beyond the range of double
    // are all refused.
    for (const char* bad : {"", " 1", "1 ", "1,5", "abc", "inf", "nan", "1e999"}) EXPECT_FALSE(ParseNumber(bad, value));
    // A failed attempt leaves the earlier result alone, so callers can put a default in first.
    EXPECT_EQ(value, -12.5);
}

class TextTest : public EngineTest {
protected:
    // Runs after every test of this fixture, so none of them may log anything, not even when
    // asking for a table or language that does not exist.
    void TearDown() override { EXPECT_EQ(logged, std::vector<std::string>()); }
};

TEST_F(TextTest, ChoosesTheNearestLanguage) {
    int heard = 0;
    Localisation::OnSelected.Add(nullptr, [&](const Locale&) { ++heard; });
    EXPECT_EQ(Localisation::Selected().code, "en");
    EXPECT_EQ(Localisation::Text("General", "Price"), "Price");
    // There is no Canadian variant to choose, so French is selected. Asking for "fr" next succeeds
    // without a change, which is why one event is heard in the end.
    EXPECT_TRUE(Localisation::Select("fr-CA"));
    EXPECT_TRUE(Localisation::Select("fr"));
    EXPECT_EQ(Localisation::Text("General", "Price"), "Prix");
    EXPECT_FALSE(Localisation::Select("ja"));
    EXPECT_FALSE(Localisation::Select(""));
    // The two refused requests leave the selection as it was.
    EXPECT_EQ(Localisation::Selected().code, "fr");
    EXPECT_EQ(heard, 1);
    EXPECT_EQ(Localisation::Text("General", "The file is too big."), "The file is too big.");
    // An unknown table gives back the entry itself, so the player sees readable English rather
    // than nothing.
    EXPECT_EQ(Localisation::Text("No such table", "entry"), "entry");
    EXPECT_FALSE(Localisation::Has("General", "No such entry"));
    // An underscore is accepted as well as a hyphen between language and region.
    EXPECT_TRUE(Localisation::Select("ar_EG"));
    EXPECT_TRUE(Localisation::Selected().rightToLeft);
}

TEST_F(TextTest, MoneyAndPercentagesFollowTheSelectedLanguage) {
    // Keeps the amount rather than finished text, and Read writes it out in the language selected
    // at that moment.
    const Wording price = FormatDollars(-51117);
    EXPECT_EQ(price.Read(), "-$51,117");
    EXPECT_EQ(FormatPercent(7.5, "0.0"), "7.5%");
    Localisation::Select("fr");
    EXPECT_EQ(price.Read(), "-51\u00A0117\u00A0$") << "also what has been written before";
    // The language decides where the currency sign goes: the pattern has it in front, but French
    // puts it behind a no-break space.
    EXPECT_EQ(FormatNumber(9.5, "$#,##0.00"), "9,50\u00A0$");
    EXPECT_EQ(FormatPercent(7.5, "0.0"), "7,5\u00A0%");
}

/// A table that is translated at all is translated completely.
TEST_F(TextTest, TranslationsAreComplete) {
    const auto folder = Files::Assets() / "text";
    const auto read = [](const std::filesystem::path& file) { return DataFile::Load(file.string()); };
    for (const auto& file : std::filesystem::directory_iterator(folder / "en")) {
        const auto english = read(file.path());
        for (const auto& locale : Localisation::Available()) {
            const auto table = read(folder / locale.code / file.path().filename());
            // Equal sizes rule out entries that English no longer has, and the loop below names
            // those that are missing.
            EXPECT_EQ(table.size(), english.size()) << locale.code << "/" << file.path().filename();
            for (const auto& [entry, text] : english.items()) {
                EXPECT_TRUE(table.contains(entry)) << locale.code << ": " << entry;
            }
        }
    }
}

TEST_F(TextTest, ShapesArabicForPlainLabels) {
    struct Case {
        const char* what;
        const char* text;
        const char* visual;
    };
    // Written in escapes, since editors would reorder them.
    constexpr Case cases[] = {
        {"joined and reversed", "\u0645\u0631\u062D\u0628\u0627", "\uFE8E\uFE92\uFEA3\uFEAE\uFEE3"},
        {"vowel marks go", "\u0628\u064E\u0627\u0628", "\uFE8F\uFE8E\uFE91"},
        {"lam and alef are one", "\u0633\u0644\u0627\u0645", "\uFEE1\uFEFC\uFEB3"},
        {"Latin and numbers run on", "\u0628\u0627\u0628 Velmora 12.5K", "Velmora 12.5K \uFE8F\uFE8E\uFE91"},
        {"prices stay whole", "\u0628\u0627\u0628: $-1,250 (20%)", "(20%) $-1,250 :\uFE8F\uFE8E\uFE91"},
        {"lines stay in order", "\u0628\u0627\n\u0627\u0628<br>x", "\uFE8E\uFE91\n\uFE8F\uFE8D<br>x"},
        {"tags keep their letters", "\u0628\u0627\u0628 <color=#FF0000FF>12</color> <b>\u0628<i>\u0627</i></b>",
         "<b><i>\uFE8E</i>\uFE91</b> <color=#FF0000FF>12</color> \uFE8F\uFE8E\uFE91"},
        {"icons move along", "<sprite=cart> \u0628\u0627\u0628 1 < 2", "2 > 1 \uFE8F\uFE8E\uFE91 <sprite=cart>"},
        {"no Arabic", "<b>Caf\u00E9</b> (1 < 2)", "<b>Caf\u00E9</b> (1 < 2)"},
    };
    for (const auto& [what, text, visual] : cases) {
        EXPECT_EQ(TextShaping::ToVisual(text), visual) << what;
        // Shaping a second time must change nothing, since a finished text may pass through here
        // again.
        EXPECT_EQ(TextShaping::ToVisual(visual), visual) << what << ", again";
    }
}

TEST_F(TextTest, TheLanguageSetsTheDirectionOfMixedLines) {
    const char* text = "Velmora \u0628\u0627\u0628";
    EXPECT_EQ(TextShaping::ToVisual(text), "Velmora \uFE8F\uFE8E\uFE91");
    Localisation::Select("ar");
    // The same text in another order: with Arabic selected the line starts at the right, so the
    // Latin word ends up there.
    EXPECT_EQ(TextShaping::ToVisual(text), "\uFE8F\uFE8E\uFE91 Velmora");
    // A part that was shaped before it was put into a sentence stays as it is.
    EXPECT_EQ(TextShaping::ToVisual("\u0628\u0627: \uFE8F\uFE8E\uFE91"), "\uFE8F\uFE8E\uFE91 :\uFE8E\uFE91");
}

TEST_F(TextTest, ShapingSurvivesBrokenText) {
    // The byte FF can't occur in UTF-8, and the tags close what was never opened. Some text must
    // still come back.
    EXPECT_FALSE(TextShaping::ToVisual("\xFF\u0628</b></<<b").empty());
    EXPECT_EQ(TextShaping::ToVisual(""), "");
}

}  // namespace
}  // namespace Engine
