#pragma once

#include <string>
#include <vector>

#include "legacy/Utility/ScriptableSingleton/SingletonScriptableObject.h"
#include "store/ScriptableObjects/Picture.h"

namespace Engine {
enum class KeyCode : int;
}

namespace Velmora::Game::Settings {

/// What holds for the whole game, authored in assets/data/settings.json.
class GameSettings : public SingletonScriptableObject<GameSettings> {
public:
    std::string gameName;
    bool isAdmin = false;  // developers' keys and the developer console work
    bool unlockEverythingOnGameStart = false;
    bool completeTutorialOnGameStart = false;
    std::string steamGameUrl, discordUrl, socialUrl, twitterUrl, youtubeUrl, tiktokUrl, facebookUrl, instagramUrl;
    std::vector<std::string> languageList;    // "English", in the order of the locales
    std::vector<std::string> resolutionList;  // "1280x720", for menus that offer these alone
    std::vector<int> levelUpSkillPoints;      // the first is what level 1 needs
    std::vector<Data::Picture> wallPapers;

    /// That key went down, and developers may use it. Not while somebody types.
    static bool DeveloperPressed(Engine::KeyCode key);

    /// What each level needs that the table doesn't tell.
    static constexpr int BeyondTheTable = 1000;
    /// The experience that leads from this level to the next.
    int SkillPointsFrom(int level) const;
};

}  // namespace Velmora::Game::Settings
