#pragma once

#include <string>
#include <string_view>

namespace Engine {

/// Small settings of this device, read from memory and written as a whole, so that a crash leaves the old or the new
/// file. A broken file is set aside and logged.
class Preferences {
public:
    static bool Has(std::string_view key);
    static std::string GetString(std::string_view key, std::string_view missing = "");
    static int GetInt(std::string_view key, int missing = 0);
    static float GetFloat(std::string_view key, float missing = 0);
    static void SetString(std::string_view key, std::string_view value);
    static void SetInt(std::string_view key, int value);
    static void SetFloat(std::string_view key, float value);
    /// Cheap enough for each step of a slider: written in the background, and finished before the process ends or the
    /// statics are reset. Also done when the game ends.
    static void Save();
};

}  // namespace Engine
