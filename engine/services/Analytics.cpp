#include "engine/services/Analytics.h"

#include <chrono>
#include <filesystem>
#include <fstream>
#include <nlohmann/json.hpp>

#include "engine/core/Static.h"
#include "engine/storage/Files.h"

namespace Engine {
namespace {

constexpr std::uintmax_t LargestFile = 1 << 20;

Static<std::vector<std::string>> sent;

/// A full file replaces the old one, and a new one begins.
void RotateFile(const Files::Path& file) {
    std::error_code error;
    const auto size = std::filesystem::file_size(file, error);
    if (error || size < LargestFile) return;
    auto old = file;
    old.replace_extension(".old.jsonl");
    std::filesystem::rename(file, old, error);
}

}  // namespace

void Analytics::Send(std::string_view event, const Fields& fields) {
    sent->emplace_back(event);
    const auto file = Files::UserData() / "analytics.jsonl";
    RotateFile(file);
    const auto now = std::chrono::system_clock::now().time_since_epoch();
    nlohmann::ordered_json line{{"time", std::chrono::duration_cast<std::chrono::seconds>(now).count()},
                                {"event", event}};
    if (!fields.empty()) line["fields"] = fields;
    // A record that can't be written isn't worth a warning.
    std::ofstream(file, std::ios::app) << line.dump(-1, ' ', false, nlohmann::json::error_handler_t::replace) + '\n';
}

const std::vector<std::string>& Analytics::Sent() { return sent; }

}  // namespace Engine
