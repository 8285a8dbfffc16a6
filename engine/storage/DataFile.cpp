#include "engine/storage/DataFile.h"

#include <nlohmann/json.hpp>

#include "engine/core/Log.h"
#include "engine/storage/Files.h"

namespace Engine {

nlohmann::json DataFile::Load(const std::string& path) {
    const auto text = Files::ReadText(Files::Assets() / path);
    if (!text) {
        Log::Error(path + ": missing or unreadable");
        return nlohmann::json::object();
    }
    try {
        return nlohmann::json::parse(*text, nullptr, true, true);
    } catch (const nlohmann::json::exception& error) {
        Log::Error(path + ": " + error.what());
        return nlohmann::json::object();
    }
}

void DataFile::Complain(const std::string& path, const std::string& field, const std::string& problem) {
    Log::Error(path + ": " + field + ": " + problem);
}

}  // namespace Engine
