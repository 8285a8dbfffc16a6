/*
 * Keeps each slot's game in a file of its own and remembers which slot was used last. A save
 * encodes the game at once and leaves the bytes to one shared background writer; a load reads and
 * decodes on the calling thread.
 */
#include "framework/SaveSystem/SaveLoadManager.h"

#include <string>

#include "engine/core/Log.h"
#include "engine/scene/SceneObject.h"
#include "engine/scene/Template.h"
#include "engine/storage/FileHeader.h"
#include "engine/storage/Preferences.h"
#include "engine/storage/ValueCodec.h"
#include "framework/SaveSystem/BackgroundWriter.h"
#include "framework/SaveSystem/GameData.h"
#include "framework/SaveSystem/SaveableObject.h"

namespace Trekmont {
namespace {

using Engine::Files;
using Engine::ValueCodec;

const bool registered = (Engine::RecordType::Register<GameData>("Trekmont.SaveSystem.GameData"), true);

constexpr const char* LastSlotPreference = "LastGame";

// Made on first use and never deleted, so that no destructor runs at exit while a write is going
// on.
BackgroundWriter& Writer() {
    static auto* writer = new BackgroundWriter;
    return *writer;
}

}  // namespace

Files::Path SaveLoadManager::GetSavePath() { return Files::UserData() / "Saves"; }

Files::Path SaveLoadManager::GetSaveFilePath(int ofSlot) {
    return GetSavePath() /
           (std::string(SAVE_FILE_NAME) + " " + std::to_string(ofSlot) + "." + std::string(SAVE_FILE_EXTENSION));
}

bool SaveLoadManager::HasSave(int ofSlot) {
    // The game itself isn't decoded here, so LoadSave can still return null where this said true.
    const auto bytes = Files::Read(GetSaveFilePath(ofSlot));
    return bytes && !Engine::FileHeader::Problem(*bytes);
}

int SaveLoadManager::LastSlot() { return Engine::Preferences::GetInt(LastSlotPreference, ShopSlot); }
void SaveLoadManager::NoteLastSlot(int played) {
    // Spares a write of the preferences while the slot stays the same.
    if (played == LastSlot()) return;
    Engine::Preferences::SetInt(LastSlotPreference, played);
    Engine::Preferences::Save();
}

void SaveLoadManager::SaveToFile(const std::shared_ptr<GameData>& game) {
    // Comes first, so that a dropped save doesn't change the last slot either.
    if (IsSaving()) return;
    NoteLastSlot(slot);
    Writer().Write(GetSaveFilePath(), ValueCodec::Encode(std::static_pointer_cast<Engine::Record>(game)));
}

bool SaveLoadManager::IsSaving() { return Writer().IsBusy(); }
void SaveLoadManager::FinishSaving() { Writer().Finish(); }
bool SaveLoadManager::HasFailed() { return Writer().HasFailed(); }

std::shared_ptr<GameData> SaveLoadManager::LoadSave(int ofSlot) {
    const auto bytes = Files::Read(GetSaveFilePath(ofSlot));
    if (!bytes) return nullptr;
    // Remains as the reason when the file decodes well but holds another kind of record.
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
