/*
 * Finds the folders for the game's own and the player's files, reads whole files, and replaces
 * them in one step. Both folders are looked up on first use and then held until a setter changes
 * them. A replacement is written to a temporary file beside the target, flushed to the disk and
 * renamed over it; a failure before that leaves the target alone. Reading gives none without
 * logging, while writing logs the reason.
 */
#include "engine/storage/Files.h"

#include <fcntl.h>
#include <unistd.h>

#include <cerrno>
#include <chrono>
#include <cstdio>
#include <cstdlib>
#include <cstring>
#include <fstream>
#include <iterator>
#include <utility>

#include "engine/core/Log.h"

namespace Engine {
namespace {

using Path = Files::Path;

// Climbs from the program to the root: for /opt/game/bin/play it tries /opt/game/bin, /opt/game,
// /opt and /. If the link can't be read, the path is empty and the loop is skipped.
Path FindAssets() {
    std::error_code error;
    for (Path folder = std::filesystem::read_symlink("/proc/self/exe", error); folder.has_relative_path();) {
        folder = folder.parent_path();
        if (std::filesystem::is_directory(folder / "assets", error)) return folder / "assets";
    }
    return "assets";  // in the current folder, for a program built elsewhere
}

Path FindUserData() {
    constexpr const char* Folder = "velmora";
    // The standard for these variables says to ignore relative paths.
    if (const char* data = std::getenv("XDG_DATA_HOME"); data && Path(data).is_absolute()) return Path(data) / Folder;
    if (const char* home = std::getenv("HOME"); home && Path(home).is_absolute()) {
        return Path(home) / ".local" / "share" / Folder;
    }
    return std::filesystem::temp_directory_path() / Folder;
}

// Never freed, so the path stays valid for code that still runs while statics are destroyed.
Path& AssetsFolder() {
    static auto* folder = new Path(FindAssets());
    return *folder;
}

Path& UserDataFolder() {
    static auto* folder = new Path(FindUserData());
    return *folder;
}

void MakeFolder(const Path& folder) {
    std::error_code error;
    std::filesystem::create_directories(folder, error);
    if (error) Log::Error(folder.string() + " can't be made: " + error.message());
}

template <class Content>
std::optional<Content> ReadAs(const Path& file) {
    std::error_code error;
    if (!std::filesystem::is_regular_file(file, error)) return std::nullopt;  // folders can be opened, but not read
    // Opened at its end, so that the position gives the size.
    std::ifstream stream(file, std::ios::binary | std::ios::ate);
    if (!stream) return std::nullopt;
    Content content(static_cast<std::size_t>(stream.tellg()), {});
    stream.seekg(0);
    stream.read(reinterpret_cast<char*>(content.data()), static_cast<std::streamsize>(content.size()));
    // A file that became shorter meanwhile fails here, so a part is never returned. An empty file
    // reads zero bytes and gives empty content, not none.
    if (!stream) return std::nullopt;
    return content;
}

// `write` may take only some of the bytes, or be interrupted by a signal before it takes any; both
// go on with what is left. On false, errno holds the reason for the caller.
bool WriteAll(int file, const char* bytes, std::size_t size) {
    while (size > 0) {
        const auto written = write(file, bytes, size);
        if (written < 0 && errno == EINTR) continue;
        if (written < 0) return false;
        bytes += written;
        size -= static_cast<std::size_t>(written);
    }
    return true;
}

/// A rename survives a power cut only once its folder is on the disk too.
void SyncFolder(const Path& folder) {
    const int handle = open(folder.c_str(), O_RDONLY | O_DIRECTORY | O_CLOEXEC);
    // Not reported, as the new file is already in place.
    if (handle < 0) return;
    fsync(handle);
    close(handle);
}

constexpr const char* Unfinished = ".new-";

/// Removes what a crash or a power cut left of earlier replacements. A recent file may still be in use by another
/// process.
void RemoveLeftovers(const Path& file) {
    const auto begin = file.filename().string() + Unfinished;
    const auto old = std::filesystem::file_time_type::clock::now() - std::chrono::hours(1);
    std::error_code error;
    for (std::filesystem::directory_iterator entry(file.parent_path(), error), end; !error && entry != end;
         entry.increment(error)) {
        std::error_code ignored;  // another process was quicker
        const bool its = entry->path().filename().string().starts_with(begin);
        // If the time can't be read, it comes back as the earliest possible one and the file
        // counts as old. Removing one that is already gone does nothing.
        if (its && entry->last_write_time(ignored) < old) std::filesystem::remove(entry->path(), ignored);
    }
}

bool ReplaceBytes(const Path& file, const char* bytes, std::size_t size) {
    // A bare file name has an empty parent, which can't be opened or listed as a folder.
    const Path folder = file.has_parent_path() ? file.parent_path() : Path(".");
    std::error_code ignored;  // the next step fails and reports it
    std::filesystem::create_directories(folder, ignored);

    // A name of its own for each call, so that writers of the same file can't mix their bytes.
    std::string temporary = file.string() + Unfinished + "XXXXXX";
    // Replaces the six X in place and creates the file, so `temporary` holds its real name from
    // here on.
    const int handle = mkostemp(temporary.data(), O_CLOEXEC);
    // The bytes have to be on the disk before the rename. Otherwise a power cut could leave the
    // final name with only a part of them.
    bool done = handle >= 0 && WriteAll(handle, bytes, size) && fsync(handle) == 0;
    // Kept at once, because `close` may change errno.
    int reason = errno;
    // Closing can report a late write error. An earlier failure keeps its own reason.
    if (handle >= 0 && close(handle) != 0 && done) {
        done = false;
        reason = errno;
    }
    if (done && std::rename(temporary.c_str(), file.c_str()) != 0) {
        done = false;
        reason = errno;
    }
    if (done) {
        SyncFolder(folder);
        RemoveLeftovers(folder / file.filename());
        return true;
    }
    // Without a handle no temporary file was made, so there is nothing to remove.
    if (handle >= 0) unlink(temporary.c_str());
    Log::Error(file.string() + " can't be written: " + std::generic_category().message(reason));
    return false;
}

}  // namespace

const Path& Files::Assets() { return AssetsFolder(); }
void Files::SetAssets(Path folder) { AssetsFolder() = std::move(folder); }

const Path& Files::UserData() {
    // The static's initialization makes the folder, so this happens on the first call only. A
    // folder set later is made by SetUserData.
    [[maybe_unused]] static const bool made = (MakeFolder(UserDataFolder()), true);
    return UserDataFolder();
}

void Files::SetUserData(Path folder) {
    MakeFolder(folder);
    UserDataFolder() = std::move(folder);
}

std::optional<std::vector<std::uint8_t>> Files::Read(const Path& file) {
    return ReadAs<std::vector<std::uint8_t>>(file);
}
std::optional<std::string> Files::ReadText(const Path& file) { return ReadAs<std::string>(file); }

bool Files::Replace(const Path& file, const std::vector<std::uint8_t>& bytes) {
    return ReplaceBytes(file, reinterpret_cast<const char*>(bytes.data()), bytes.size());
}
bool Files::Replace(const Path& file, const std::string& text) { return ReplaceBytes(file, text.data(), text.size()); }

void Files::SetAside(const Path& file) {
    std::error_code error;
    Path aside;
    // The first round has no name to look up yet, hence the test for 1. If "damaged 1 save.dat"
    // exists, the next try is "damaged 2 save.dat".
    for (int number = 1; number == 1 || std::filesystem::exists(aside, error); ++number) {
        aside = file.parent_path() / ("damaged " + std::to_string(number) + " " + file.filename().string());
    }
    std::filesystem::rename(file, aside, error);
    if (error) Log::Error(file.string() + " is damaged and can't be set aside: " + error.message());
    else Log::Warning(file.string() + " is damaged; it is now " + aside.string());
}

}  // namespace Engine
