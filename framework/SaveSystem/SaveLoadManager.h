#pragma once

#include <memory>
#include <string_view>

#include "engine/core/Static.h"
#include "engine/storage/Files.h"

namespace Engine {
class Template;
}

namespace Trekmont {

class GameData;

/// The saved game, in its file.
class SaveLoadManager {
public:
    static constexpr std::string_view SAVE_FILE_NAME = "Save";
    static constexpr std::string_view SAVE_FILE_EXTENSION = "sav";
    static constexpr int ShopSlot = 0;
    /// The slot that is saved and continued now; other slots belong to scenes beside the shop.
    inline static Engine::Static<int> slot{ShopSlot};
    /// The slot that was saved or continued last on this device: the main menu leads back to it.
    static int LastSlot();
    static void NoteLastSlot(int played);

    static Engine::Files::Path GetSavePath();
    static Engine::Files::Path GetSaveFilePath(int ofSlot = slot);
    /// Whether there is a whole one: a damaged file is no saved game.
    static bool HasSave(int ofSlot = slot);

    /// Takes a snapshot at once and writes it on a worker; dropped while one is being written. The last saved game is
    /// replaced when the new one is safely on the disk, and not before.
    static void SaveToFile(const std::shared_ptr<GameData>& game);
    static bool IsSaving();
    /// Returns when the file is written.
    static void FinishSaving();
    /// Whether the last write came to nothing.
    static bool HasFailed();
    /// None when there is no saved game, or no readable one.
    static std::shared_ptr<GameData> LoadSave(int ofSlot = slot);

    /// For pages of saved games. The shop has only one, which no button deletes: the next save takes its place.
    static void DeleteSaveFile(int /*saveId*/) {}

    /// The template of that name, if its objects are saved at all.
    static const Engine::Template* GetPrefabWithID(std::string_view prefabId);
};

}  // namespace Trekmont
