/*
 * Reads JSON from the assets folder and checks its outermost value. Whatever goes wrong ends as
 * one logged line and an empty value of the wanted kind, so callers can go on without a check of
 * their own.
 */
#include "engine/storage/DataFile.h"

#include <nlohmann/json.hpp>
#include <stdexcept>

#include "engine/core/Log.h"
#include "engine/storage/Files.h"
#include "engine/storage/JsonNesting.h"

namespace Engine {

namespace {

using Json = nlohmann::json;

Json Read(const std::string& path, Json::value_t kind) {
    std::string problem = "missing or unreadable";
    if (const auto text = Files::ReadText(Files::Assets() / path)) {
        try {
            // Must come before the parser sees the text. The catch below logs it like a syntax
            // error.
            if (JsonNesting::IsTooDeep(*text)) throw std::runtime_error("too deeply nested");
            // The two flags let bad syntax throw and allow comments in the file.
            auto data = Json::parse(*text, nullptr, true, true);
            if (data.type() == kind) return data;
            problem = std::string("must be one ") + Json(kind).type_name();
        } catch (const std::exception& error) {
            problem = error.what();
        }
    }
    Log::Error(path + ": " + problem);
    // Becomes an empty object or array.
    return kind;
}

}  // namespace

Json DataFile::Load(const std::string& path) { return Read(path, Json::value_t::object); }
Json DataFile::LoadList(const std::string& path) { return Read(path, Json::value_t::array); }

void DataFile::Complain(const std::string& path, const std::string& field, const std::string& problem) {
    Log::Error(path + ": " + field + ": " + problem);
}

}  // namespace Engine
