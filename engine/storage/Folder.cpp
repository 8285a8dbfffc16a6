/*
 * Lists a folder for display and finds a folder to start from. Listing drops names that begin with
 * a dot, filters files by their endings and sorts what remains; an error on the way gives none,
 * not a partial list. The search for an existing folder falls back on the home folder, and that on
 * the root.
 */
#include "engine/storage/Folder.h"

#include <algorithm>
#include <cctype>
#include <cstdlib>
#include <tuple>

#include "engine/core/EqualsIgnoreCase.h"

namespace Engine {
namespace {

using Path = std::filesystem::path;

bool EndsWithOneOf(const Path& name, const std::vector<std::string>& endings) {
    // Only the last extension counts: "a.tar.gz" has ".gz".
    const auto own = name.extension().string();
    return std::ranges::any_of(endings, [&](const auto& ending) { return EqualsIgnoreCase(own, ending); });
}

std::string ToLower(std::string name) {
    // Taken as unsigned, because `tolower` isn't defined for negative letters.
    std::ranges::transform(name, name.begin(), [](unsigned char letter) { return std::tolower(letter); });
    return name;
}

}  // namespace

std::optional<std::vector<Folder::Entry>> Folder::List(const Path& folder, const Wanted& wanted) {
    std::vector<Entry> entries;
    std::error_code error;
    std::filesystem::directory_iterator next(folder, error);
    for (; !error && next != std::filesystem::directory_iterator(); next.increment(error)) {
        const auto name = next->path().filename();
        if (name.native().starts_with('.')) continue;
        // Kept apart from `error`: an entry that vanishes during the walk is skipped and doesn't
        // end it.
        std::error_code vanished;
        if (next->is_directory(vanished)) {
            entries.push_back({name.string(), true});
        } else if (next->is_regular_file(vanished) && !EndsWithOneOf(name, wanted.hiddenEndings) &&
                   (wanted.endings.empty() || EndsWithOneOf(name, wanted.endings))) {
            entries.push_back({name.string(), false});
        }
    }
    if (error) return std::nullopt;
    // False sorts before true, which puts folders first. The name itself comes last, to give "a"
    // and "A" a fixed order.
    std::ranges::sort(entries, {},
                      [](const Entry& entry) { return std::tuple(!entry.isFolder, ToLower(entry.name), entry.name); });
    return entries;
}

Path Folder::NearestExisting(Path folder) {
    std::error_code error;
    while (!std::filesystem::is_directory(folder, error) && folder.has_relative_path()) folder = folder.parent_path();
    // A relative path can run out: "a/b" becomes "a" and then empty.
    return folder.empty() ? Home() : folder;
}

Path Folder::Home() {
    const char* home = std::getenv("HOME");
    return home && Path(home).is_absolute() ? Path(home) : Path("/");
}

}  // namespace Engine
