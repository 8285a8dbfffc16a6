#include <filesystem>
#include <fstream>
#include <iterator>
#include <regex>

#include "engine/scene/SceneObject.h"
#include "engine/scene/Scenes.h"
#include "engine/storage/Preferences.h"
#include "engine/text/Localisation.h"
#include "engine/ui/Label.h"
#include "tests/game/GamePlayTest.h"

namespace Velmora {
namespace {

class TextsTest : public GamePlayTest {};

/// That every table is translated whole, the engine's tests see to.
TEST_F(TextsTest, EveryTextThatTheCodeNamesIsThere) {
    const std::regex call(R"re(\b(?:Text|Wording)\(([^;]*?)\))re"), literal(R"re("([^"]+)")re");
    int found = 0;
    for (const char* layer : {"AdsNetwork", "content", "framework", "legacy", "settings", "store"}) {
        for (const auto& file : std::filesystem::recursive_directory_iterator(layer)) {
            if (file.path().extension() != ".cpp") continue;
            std::ifstream stream(file.path());
            const std::string source{std::istreambuf_iterator<char>(stream), {}};
            std::string ownTable;  // of a file that has all its texts from one
            if (file.path().parent_path().filename() == "computer") ownTable = "Computer";  // ComputerParts::Text
            std::vector<std::vector<std::string>> calls;
            for (std::sregex_iterator at(source.begin(), source.end(), call), end; at != end; ++at) {
                const std::string arguments = (*at)[1];
                if (arguments.find(" + ") != arguments.npos) continue;  // put together as the game runs
                std::vector<std::string> names;
                for (std::sregex_iterator name(arguments.begin(), arguments.end(), literal); name != end; ++name) {
                    names.push_back((*name)[1]);
                }
                const bool namesTable = arguments.starts_with('"') && arguments.find(',') != arguments.npos;
                if (namesTable && names.size() == 1) ownTable = names[0];
                else if (namesTable) calls.push_back(names);
                else if (!names.empty()) calls.push_back({"", names[0]});
            }
            for (const auto& names : calls) {
                const auto& table = names[0].empty() ? ownTable : names[0];
                for (std::size_t i = 1; i < names.size(); ++i, ++found) {
                    EXPECT_TRUE(Engine::Localisation::Has(table, names[i]))
                        << file.path() << ": " << table << ", " << names[i];
                }
            }
        }
    }
    EXPECT_GT(found, 20) << "the sources aren't where the tests run";
}

/// Whatever is written in Latin letters on an Arabic screen was forgotten, but for names.
TEST_F(TextsTest, NoScreenIsLeftInEnglish) {
    const std::regex word("[A-Za-z]{3,}");
    const std::regex name(
        "Velmora|Tycoon|Version .*|SDL, .*|Quicksand, .*|English|.*Arabic.*|Mouse.|Return|interact.*");
    Engine::Preferences::SetString("PLAYER_LOCALE", "ar");
    Engine::Localisation::Select("ar");
    for (const char* scene : {"Splash", "MainMenu", "Store"}) {
        Load(scene);
        for (const auto* loaded : Engine::Scenes::All()) {
            for (const auto& root : loaded->Roots()) {
                for (auto* label : root->GetAllInChildren<Engine::Label>(Engine::Inactive::Include)) {
                    const std::string text(label->Text());
                    EXPECT_TRUE(!std::regex_search(text, word) || std::regex_match(text, name))
                        << scene << ", " << label->Owner().Parent()->name << ": " << text;
                }
            }
        }
    }
}

}  // namespace
}  // namespace Velmora
