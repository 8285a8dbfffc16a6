#include "framework/SaveSystem/SaveLoadManager.h"

#include <string>

#include "engine/core/Log.h"
#include "engine/scene/Scenes.h"
#include "engine/scene/Template.h"
#include "engine/storage/Envelope.h"
#include "engine/storage/ValueCodec.h"
#include "framework/SaveSystem/BackgroundWriter.h"
#include "framework/SaveSystem/GameData.h"
#include "framework/SaveSystem/LevelManager.h"
#include "framework/SaveSystem/SaveableObject.h"

namespace Trekmont {
namespace {

using Engine::Files;
using Engine::ValueCodec;

const bool registered = (Engine::RecordType::Register<GameData>("Trekmont.SaveSystem.GameData"), true);

BackgroundWriter& Writer() {
    static auto* writer = new BackgroundWriter;
    return *writer;
}

}  // namespace

Files::Path SaveLoadManager::GetSavePath() { return Files::UserData() / "Saves"; }

Files::Path SaveLoadManager::GetSaveFilePath(const std::string& scene) {
    const int index = Engine::Scenes::IndexOf(scene);
    const bool isShop = index < 0 || index == LevelManager::StoreScene;
    return GetSavePath() /
           (std::string(SAVE_FILE_NAME) + " " + (isShop ? "0" : scene) + "." + std::string(SAVE_FILE_EXTENSION));
}

bool SaveLoadManager::HasSave(const std::string& scene) {
    const auto bytes = Files::Read(GetSaveFilePath(scene));
    return bytes && !Engine::Envelope::Problem(*bytes);
}

void SaveLoadManager::SaveToFile(const std::shared_ptr<GameData>& game) {
    if (IsSaving()) return;
    Writer().Write(GetSaveFilePath(game->Scene().Name),
                   ValueCodec::Encode(std::static_pointer_cast<Engine::Record>(game)));
}

bool SaveLoadManager::IsSaving() { return Writer().IsBusy(); }
bool SaveLoadManager::HasFailed() { return Writer().HasFailed(); }

std::shared_ptr<GameData> SaveLoadManager::LoadSave(const std::string& scene) {
    const auto bytes = Files::Read(GetSaveFilePath(scene));
    if (!bytes) return nullptr;
    std::string problem = "not a game";
    const auto value = ValueCodec::Decode(*bytes, &problem);
    auto game = value ? value->AsRecord<GameData>() : nullptr;
    if (!game) Engine::Log::Warning("the saved game can't be read: " + problem);
    return game;
}

const Engine::Template* SaveLoadManager::GetPrefabWithID(std::string_view prefabId) {
    const auto* found = Engine::Template::Find(prefabId);
    return found && found->Prototype().Get<SaveableObject>() ? found : nullptr;
}

}  // namespace Trekmont
