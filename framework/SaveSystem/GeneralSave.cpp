/*
 * Loads the record of play time on waking, adds to it each frame, and writes it when the component
 * wakes without one and when it is destroyed. Encoding happens on the calling thread; only the
 * finished bytes go to the shared writer.
 */
#include "framework/SaveSystem/GeneralSave.h"

#include <string>

#include "engine/scene/Time.h"
#include "engine/storage/ValueCodec.h"
#include "framework/SaveSystem/BackgroundWriter.h"
#include "framework/SaveSystem/GameDataGeneral.h"
#include "framework/SaveSystem/SaveLoadManager.h"

namespace Trekmont {
namespace {

using Engine::Files;

// The comma expression runs Register for its effect during static initialisation, and merely
// yields true.
const bool registered = (Engine::RecordType::Register<GameDataGeneral>("Trekmont.SaveSystem.GameDataGeneral"), true);

BackgroundWriter& Writer() {
    // Never deleted, so the pointer that the writer gives to the application's stop callback stays
    // valid.
    static auto* writer = new BackgroundWriter;
    return *writer;
}

}  // namespace

Files::Path GeneralSave::GetSavePath() { return SaveLoadManager::GetSavePath(); }

Files::Path GeneralSave::GeneralGetSaveFilePath() {
    return GetSavePath() / (std::string(SAVE_FILE_NAME) + "." + std::string(SAVE_FILE_EXTENSION));
}

bool GeneralSave::SaveFileExists() {
    std::error_code ignored;
    return std::filesystem::exists(GeneralGetSaveFilePath(), ignored);
}

void GeneralSave::SaveToFile(const std::shared_ptr<GameDataGeneral>& game) {
    if (Writer().IsBusy()) return;
    // Encoded before the worker starts, so frames that add play time meanwhile can't change what
    // is written.
    const Engine::Value snapshot = std::static_pointer_cast<Engine::Record>(game);
    Writer().Write(GeneralGetSaveFilePath(), Engine::ValueCodec::Encode(snapshot));
}

std::shared_ptr<GameDataGeneral> GeneralSave::LoadFromSaveFile() {
    const auto bytes = Files::Read(GeneralGetSaveFilePath());
    const auto value = bytes ? Engine::ValueCodec::Decode(*bytes) : std::nullopt;
    return value ? value->AsRecord<GameDataGeneral>() : nullptr;
}

void GeneralSave::OnWake() {
    gameDataGeneral = LoadFromSaveFile();
    if (gameDataGeneral) return;
    gameDataGeneral = std::make_shared<GameDataGeneral>();
    // Written at once, since OnDestroy saves only where a file exists.
    SaveToFile(gameDataGeneral);
}

void GeneralSave::OnFrame() {
    if (gameDataGeneral) gameDataGeneral->AddPlayTime(Engine::Time::Delta());
}

void GeneralSave::OnDestroy() {
    // SaveToFile drops its request while a write runs, so the last total would be lost without
    // this wait. It also lets a first file appear before the check below.
    Writer().Finish();
    if (gameDataGeneral && SaveFileExists()) SaveToFile(gameDataGeneral);
}

}  // namespace Trekmont
