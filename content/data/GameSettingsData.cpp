/*
 * Fills one settings object from the JSON file, from the installed languages and from the admin
 * switch of the level manager. Each field is read on its own, so that one bad entry is logged
 * while the rest still load.
 */
#include "content/data/GameSettingsData.h"

#include <nlohmann/json.hpp>

#include "engine/storage/DataFile.h"
#include "engine/text/Localisation.h"
#include "framework/SaveSystem/LevelManager.h"
#include "store/Managers/GameSettings.h"

namespace Velmora {

std::shared_ptr<Game::Settings::GameSettings> LoadGameSettings() {
    constexpr const char* Path = "data/settings.json";
    auto settings = std::make_shared<Game::Settings::GameSettings>();
    const auto data = Engine::DataFile::Load(Path);
    // A missing field or a wrong type throws inside, ends in the log, and costs only that field.
    const auto read = [](const nlohmann::json& from, const char* field, auto& into) {
        try {
            from.at(field).get_to(into);
        } catch (const nlohmann::json::exception& error) {
            Engine::DataFile::Complain(Path, field, error.what());
        }
    };
    read(data, "gameName", settings->gameName);
    read(data, "isAdmin", settings->isAdmin);
    // Has to follow the read, which would overwrite it; either source alone is enough to turn
    // admin on.
    settings->isAdmin |= Trekmont::LevelManager::isAdmin;
    for (const auto& locale : Engine::Localisation::Available()) settings->languageList.push_back(locale.name);
    read(data, "resolutions", settings->resolutionList);
    read(data, "levelUpSkillPoints", settings->levelUpSkillPoints);

    // Without a "links" object an empty one stands in, and each link is then reported by itself.
    const auto links = data.value("links", nlohmann::json::object());
    read(links, "store", settings->steamGameUrl);
    read(links, "community", settings->discordUrl);
    read(links, "website", settings->socialUrl);
    read(links, "x", settings->twitterUrl);
    read(links, "youtube", settings->youtubeUrl);
    read(links, "tiktok", settings->tiktokUrl);
    read(links, "facebook", settings->facebookUrl);
    read(links, "instagram", settings->instagramUrl);
    return settings;
}

}  // namespace Velmora
