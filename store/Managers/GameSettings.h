#pragma once

#include <string>
#include <vector>

#include "legacy/Utility/ScriptableSingleton/SingletonScriptableObject.h"
#include "store/ScriptableObjects/Picture.h"

namespace Engine {
enum class KeyCode : int;
}

namespace Velmora::Game::Settings {

/// Settings for the whole game, from assets/data/settings.json.
class GameSettings : public SingletonScriptableObject<GameSettings> {
public:
    std::string gameName;
    bool isAdmin = false;  // enables developers' keys and the developer console
    bool unlockEverythingOnGameStart = false;
    bool completeTutorialOnGameStart = false;
    std::string steamGameUrl, discordUrl, socialUrl, twitterUrl, youtubeUrl, tiktokUrl, facebookUrl, instagramUrl;
    std::vector<std::string> languageList;    // "English", in the order of the locales
    std::vector<std::string> resolutionList;  // "1280x720", for menus that offer only these
    std::vector<int> levelUpSkillPoints;      // the first is for level 1
    std::vector<Data::Picture> wallPapers;

    /// Whether a developer pressed that key, while not typing.
    static bool DeveloperPressed(Engine::KeyCode key);

    /// The experience for each level beyond the table.
    static constexpr int BeyondTheTable = 1000;
    /// The experience needed to get from this level to the next.
    int SkillPointsFrom(int level) const;
};

}  // namespace Velmora::Game::Settings
