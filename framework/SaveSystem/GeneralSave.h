#pragma once

#include <memory>
#include <string_view>

#include "engine/scene/Component.h"
#include "engine/storage/Files.h"

namespace Trekmont {

class GameDataGeneral;

/// Counts the time that is played, in a small file of its own beside the saved game.
class GeneralSave : public Engine::Component {
public:
    static constexpr std::string_view SAVE_FILE_NAME = "GeneralSave";
    static constexpr std::string_view SAVE_FILE_EXTENSION = "sav";

    static Engine::Files::Path GetSavePath();
    static Engine::Files::Path GeneralGetSaveFilePath();
    static bool SaveFileExists();
    /// On a worker; dropped while one is being written.
    static void SaveToFile(const std::shared_ptr<GameDataGeneral>& game);
    /// None when the file is missing or can't be read.
    static std::shared_ptr<GameDataGeneral> LoadFromSaveFile();

    /// None only before it wakes.
    GameDataGeneral* Data() const { return gameDataGeneral.get(); }

    void OnWake() override;
    void OnFrame() override;
    void OnDestroy() override;

private:
    std::shared_ptr<GameDataGeneral> gameDataGeneral;
};

}  // namespace Trekmont
