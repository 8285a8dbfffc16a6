#pragma once

#include <filesystem>
#include <optional>
#include <string>
#include <vector>

namespace Engine {

/// A folder as the player sees it: what is hidden stays hidden.
class Folder {
public:
    struct Entry {
        std::string name;
        bool isFolder = false;
    };
    /// Which files to list. An ending is written with its dot; letter case doesn't matter.
    struct Wanted {
        std::vector<std::string> endings;  // none: all
        std::vector<std::string> hiddenEndings;
    };

    /// Folders first, then files, both in alphabetical order. None when it can't be read.
    static std::optional<std::vector<Entry>> List(const std::filesystem::path& folder, const Wanted& wanted);
    /// The folder itself, or the nearest one above it that exists.
    static std::filesystem::path NearestExisting(std::filesystem::path folder);
    static std::filesystem::path Home();
};

}  // namespace Engine
