#pragma once

#include <memory>
#include <string>
#include <string_view>

#include "engine/storage/Files.h"

namespace Engine {
class Template;
}

namespace Trekmont {

class GameData;

/// The saved games, one for each scene that is played: what happens elsewhere never replaces the shop.
class SaveLoadManager {
public:
    static constexpr std::string_view SAVE_FILE_NAME = "Save";
    static constexpr std::string_view SAVE_FILE_EXTENSION = "sav";

    static Engine::Files::Path GetSavePath();
    /// The shop's, unless another scene of the game is named.
    static Engine::Files::Path GetSaveFilePath(const std::string& scene = "");
    /// Whether there is a whole one: a damaged file is no saved game.
    static bool HasSave(const std::string& scene = "");

    /// Takes a snapshot at once and writes it on a worker; dropped while one is being written. The last saved game is
    /// replaced when the new one is safely on the disk, and not before.
    static void SaveToFile(const std::shared_ptr<GameData>& game);
    static bool IsSaving();
    /// Whether the last write came to nothing.
    static bool HasFailed();
    /// None when there is no saved game, or no readable one.
    static std::shared_ptr<GameData> LoadSave(const std::string& scene = "");
    /// A store is only ever replaced by the next one that is saved.
    static void DeleteSaveFile(int) {}

    /// The template of that name, if its objects are saved at all.
    static const Engine::Template* GetPrefabWithID(std::string_view prefabId);
};

}  // namespace Trekmont
