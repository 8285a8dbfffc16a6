#pragma once

#include <cstdint>
#include <filesystem>
#include <optional>
#include <string>
#include <vector>

namespace Engine {

/// Where the game's files are, and how to read and replace them safely.
class Files {
public:
    using Path = std::filesystem::path;

    /// What came with the game. Looked for beside the program and in the folders above.
    static const Path& Assets();
    static void SetAssets(Path folder);
    /// What the player made: saves, settings. Created when it is missing.
    static const Path& UserData();
    static void SetUserData(Path folder);

    static std::optional<std::vector<std::uint8_t>> Read(const Path& file);
    static std::optional<std::string> ReadText(const Path& file);
    /// The file holds either all of the old or all of the new bytes, whatever happens meanwhile. False, and one
    /// logged line with the reason, when it stays as it was. Safe from any thread.
    static bool Replace(const Path& file, const std::vector<std::uint8_t>& bytes);
    static bool Replace(const Path& file, const std::string& text);
    /// Renames a damaged file within its folder, so that a new one can take its place and nothing is lost. Safe from
    /// any thread.
    static void SetAside(const Path& file);
};

}  // namespace Engine
