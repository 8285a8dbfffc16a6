/*
 * Checks the game's texts from two sides: that names written in the source files exist in the text
 * tables, and that the labels on screen follow the chosen language. The first reads the sources
 * with regular expressions and needs no scene. The second collects the text of each label through
 * AllTexts, either to compare two languages or to let ExpectArabic look for Latin words. Paths are
 * relative, so the tests must run from the folder that holds the sources and assets.
 */
#include <filesystem>
#include <fstream>
#include <iterator>
#include <nlohmann/json.hpp>
#include <regex>

#include "engine/scene/SceneObject.h"
#include "engine/scene/Scenes.h"
#include "engine/storage/DataFile.h"
#include "engine/storage/Preferences.h"
#include "engine/text/Localisation.h"
#include "engine/ui/Label.h"
#include "framework/UISystem/MessageDisplayerUI.h"
#include "tests/game/ShopPlayTest.h"

namespace Velmora {
namespace {

class TextsTest : public ShopPlayTest {};

/// Other tests check that every table is fully translated.
TEST_F(TextsTest, EveryTextUsedInTheCodeExists) {
    // The first group takes the arguments of Text(...) or Wording(...), the second a braced list
    // that begins with a quoted word and a comma, such as {"General1", "Hungry"}. The other
    // expression then picks the quoted strings out of either.
    const std::regex call(R"re(\b(?:Text|Wording)\(([^;]*?)\)|\{("\w+", [^;{}]*)\})re"), literal(R"re("([^"]+)")re");
    int found = 0;
    for (const char* layer : {"AdsNetwork", "content", "framework", "legacy", "settings", "store"}) {
        for (const auto& file : std::filesystem::recursive_directory_iterator(layer)) {
            if (file.path().extension() != ".cpp") continue;
            std::ifstream stream(file.path());
            const std::string source{std::istreambuf_iterator<char>(stream), {}};
            std::string ownTable;  // for files that take all their texts from one table
            if (file.path().parent_path().filename() == "computer") ownTable = "Computer";  // ComputerParts::Text
            // The calls are collected first and checked after the whole file is read, because the
            // call that sets the file's own table may come after others that rely on it.
            std::vector<std::vector<std::string>> calls;
            for (std::sregex_iterator at(source.begin(), source.end(), call), end; at != end; ++at) {
                // One of the two groups is empty in each match, so joining them gives the one that
                // was found.
                const std::string arguments = (*at)[1].str() + (*at)[2].str();
                if (arguments.find(" + ") != arguments.npos) continue;  // put together at run time
                std::vector<std::string> names;
                for (std::sregex_iterator name(arguments.begin(), arguments.end(), literal); name != end; ++name) {
                    names.push_back((*name)[1]);
                }
                const bool namesTable = arguments.starts_with('"') && arguments.find(',') != arguments.npos;
                // Braced lists are common in code. One counts as a text only if its first string
                // is the name of an English table; {"fr", "ar"} is skipped unless there is a table
                // called fr.
                if ((*at)[2].matched && !std::filesystem::exists("assets/text/en/" + names[0] + ".json")) continue;
                // A table followed by something other than a string sets the table for the file. A
                // table with names is checked as it stands, and a name alone gets an empty table,
                // which is replaced by the file's own one below.
                if (namesTable && names.size() == 1) ownTable = names[0];
                else if (namesTable) calls.push_back(names);
                else if (!names.empty()) calls.push_back({"", names[0]});
            }
            for (const auto& names : calls) {
                const auto& table = names[0].empty() ? ownTable : names[0];
                // Entry 0 is the table, so the names start at 1. The count goes on over all files.
                for (std::size_t i = 1; i < names.size(); ++i, ++found) {
                    EXPECT_TRUE(Engine::Localisation::Has(table, names[i]))
                        << file.path() << ": " << table << ", " << names[i];
                }
            }
        }
    }
    EXPECT_GT(found, 20) << "the sources aren't where the tests run";
}

/// Each label's path and text.
using Texts = std::vector<std::pair<std::string, std::string>>;

// Covers hidden labels as well, in all loaded scenes. The order follows the scene tree, so two
// results can be compared only while no label is added, removed or moved.
Texts AllTexts() {
    Texts texts;
    for (const auto* scene : Engine::Scenes::All()) {
        for (const auto& root : scene->Roots()) {
            for (auto* label : root->GetAllInChildren<Engine::Label>(Engine::Inactive::Include)) {
                texts.emplace_back(label->Owner().Parent()->Describe(), label->Text());
            }
        }
    }
    return texts;
}

/// Latin letters on an Arabic screen are forgotten translations, except in names.
void ExpectArabic() {
    // Three letters in a row make a word: "OK" passes, "Shop" doesn't.
    const std::regex word("[A-Za-z]{3,}");
    const std::regex name(
        "VELMORA|Velmora|Tycoon|Version .*|SDL, .*|Quicksand, .*|English|.*Arabic.*|Mouse.|Return|Space|interact.*");
    std::string brands;
    const auto data = Engine::DataFile::Load("data/brands.json");
    for (const auto& brand : data.at("brands")) {
        brands += (brands.empty() ? "" : "|") + brand.at("name").get<std::string>();
    }
    // Tags and brand names are cut out first, as both may be Latin in an Arabic text. What is left
    // must have no Latin word, or match one of the exceptions as a whole, so "Version" in the
    // middle of another sentence doesn't excuse it.
    const std::regex hidden("<[^>]*>|" + brands);
    for (const auto& [place, text] : AllTexts()) {
        const auto said = std::regex_replace(text, hidden, "");
        EXPECT_TRUE(!std::regex_search(said, word) || std::regex_match(said, name)) << place << ": " << text;
    }
}

TEST_F(TextsTest, NoScreenIsLeftInEnglish) {
    // Both the stored and the current language are Arabic, whichever a scene goes by when it
    // loads.
    Engine::Preferences::SetString("PLAYER_LOCALE", "ar");
    Engine::Localisation::Select("ar");
    for (const char* scene : {"Splash", "MainMenu", "Store"}) {
        Load(scene);
        ExpectArabic();
    }
}

/// In the middle of a day, with every text filled in.
TEST_F(TextsTest, TheWholeShopFollowsTheChosenLanguage) {
    Load("Store");
    PassWelcome();
    OpenShop();
    ASSERT_TRUE(PlayUntil([] { return Register().ItemCountInCasiher() > 0; }, 300, 0.05f));
    SitDown();
    ScanAll();
    // A notice pushed before the change has to be translated too.
    Trekmont::UISystem::MessageDisplayerUI::PushMessageByLocalizationIndex(12, false);
    const auto english = AllTexts();
    for (const char* language : {"fr", "ar"}) {
        Engine::Localisation::Select(language);
        // This shows only that something changed. The check for Latin words after the loop needs
        // Arabic to be the last language here.
        EXPECT_NE(AllTexts(), english);
    }
    ExpectArabic();
    Engine::Localisation::Select("en");
    // No game time has passed since the first reading, so going back must restore each text
    // exactly, with the values filled into it.
    EXPECT_EQ(AllTexts(), english);
}

/// Arabic has special words for one and two days, which can't express that they have passed.
TEST_F(TextsTest, LateBillsShowTheNumberOfDaysInEveryLanguage) {
    for (const char* language : {"en", "fr", "es", "it", "ar"}) {
        Engine::Localisation::Select(language);
        for (const char* days : {"-1", "-2", "-3"}) {
            // The whole string is searched for, so the sign has to appear as well: "1" alone isn't
            // enough for "-1".
            const auto text = Engine::Wording("General2", "DaysLeft", {days}).Read();
            EXPECT_NE(text.find(days), text.npos) << language << ": " << text;
        }
    }
}

}  // namespace
}  // namespace Velmora
