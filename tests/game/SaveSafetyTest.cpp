/*
 * Checks that a save on disk survives a killed writer, a refused write and changed bytes. Each
 * object carries the number of its store, so reading a save back shows whether it is whole and
 * which store it is. Work that has to die or lose rights runs in a forked child, and the parent
 * waits for that child before it reads the folder they share.
 */
#include <gtest/gtest.h>
#include <sys/mman.h>
#include <sys/resource.h>
#include <sys/wait.h>
#include <unistd.h>

#include <atomic>
#include <chrono>
#include <csignal>
#include <filesystem>
#include <fstream>
#include <functional>
#include <new>
#include <random>
#include <thread>

#include "engine/core/Log.h"
#include "engine/storage/FileHeader.h"
#include "framework/SaveSystem/GameData.h"
#include "framework/SaveSystem/SaveLoadManager.h"

namespace Trekmont {
namespace {

using Engine::Files;

/// A store in which every part contains its number, to detect a mixture of two.
std::shared_ptr<GameData> MakeStore(int number, int objects = 200) {
    auto game = std::make_shared<GameData>(number, "Store " + std::to_string(number), nullptr);
    for (int i = 0; i < objects; ++i) {
        ObjectData object;
        object.SceneID = Guid::Of(std::to_string(i));
        object.Name = game->Scene().Name;
        // Three places hold the number: the save's id, the scene's name and this first member.
        // SavedStore compares them, so a file mixed from stores 4 and 5 would disagree with
        // itself.
        object.Components.emplace_back().Members = {number, Engine::ValueList{number, "text", 1.5f}};
        game->Scene().Add(object);
    }
    return game;
}

/// The number of the saved store; -1 if there is none. Fails for an incomplete store.
int SavedStore(int objects = 200) {
    const auto game = SaveLoadManager::LoadSave();
    EXPECT_EQ(game != nullptr, SaveLoadManager::HasSave());
    if (!game) return -1;
    EXPECT_EQ(std::ssize(game->Scene().Objects()), objects);
    for (const auto& object : game->Scene().Objects()) {
        EXPECT_EQ(object.Name, game->Scene().Name);
        EXPECT_EQ(object.Components.at(0).Members.at(0).As<int>(), game->SaveId());
    }
    return game->SaveId();
}

bool WriteStore(int number) {
    SaveLoadManager::SaveToFile(MakeStore(number));
    while (SaveLoadManager::IsSaving()) std::this_thread::yield();
    return !SaveLoadManager::HasFailed();
}

/// In a separate process, which may be killed or lose its permissions.
pid_t Fork(const std::function<bool()>& work) {
    const pid_t child = fork();
    // _exit skips the exit handlers and buffers copied from the parent, so the child can't report
    // test results a second time.
    if (child == 0) _exit(work() ? 0 : 1);
    return child;
}
int ExitCode(pid_t child) {
    int status = 0;
    waitpid(child, &status, 0);
    // A signal comes back negative, SIGKILL as -9, so it can't be mistaken for an exit code, which
    // lies between 0 and 255.
    return WIFEXITED(status) ? WEXITSTATUS(status) : -WTERMSIG(status);
}

class SaveSafetyTest : public testing::Test {
protected:
    void SetUp() override {
        std::filesystem::remove_all(folder);
        Files::SetUserData(folder);
        Engine::Log::SetSink([](Engine::LogLevel, const std::string&) {});
    }
    void TearDown() override {
        std::filesystem::remove_all(folder);
        Engine::Log::SetSink(nullptr);
    }
    const Files::Path folder = std::filesystem::temp_directory_path() / ("save-safety-" + std::to_string(getpid()));
};

TEST_F(SaveSafetyTest, KilledWriterNeverLeavesADamagedSave) {
    using Clock = std::chrono::steady_clock;
    // Ordinary memory is copied at a fork; a shared mapping lets the parent read the child's
    // counter, even after the child is dead.
    void* shared = mmap(nullptr, sizeof(int), PROT_READ | PROT_WRITE, MAP_SHARED | MAP_ANONYMOUS, -1, 0);
    ASSERT_NE(shared, MAP_FAILED);
    auto& written = *new (shared) std::atomic<int>(0);  // the last store that the writer reported as saved
    std::mt19937 chance(7);
    for (int round = 0; round < 20; ++round) {
        const int before = written;
        // The time until the first finished write sets the scale for the sleep below: after 8 ms
        // and a draw of 25 the kill comes 2 ms later. The product comes before the division, as 25
        // / 100 alone would be 0.
        const auto start = Clock::now();
        const pid_t child = Fork([&] {
            for (int number = before + 1;; ++number) {
                WriteStore(number);
                written = number;
            }
            return true;
        });
        while (written == before) std::this_thread::yield();
        // At a random point of one of the next writes, however long they take on this machine.
        std::this_thread::sleep_for((Clock::now() - start) * static_cast<int>(chance() % 100) / 100);
        kill(child, SIGKILL);
        ASSERT_EQ(ExitCode(child), -SIGKILL);
        const int found = SavedStore();
        // The kill may fall between the finished file and the counter, so found can be written +
        // 1. The next round goes on from there.
        ASSERT_GE(found, written) << "an older store came back";
        written = found;
    }
    ASSERT_TRUE(WriteStore(written + 1));
    const std::filesystem::directory_iterator files(SaveLoadManager::GetSavePath());
    EXPECT_EQ(std::distance(begin(files), end(files)), 1) << "half files are cleared away";
    munmap(shared, sizeof(int));
}

TEST_F(SaveSafetyTest, FailedWriteKeepsThePreviousSave) {
    ASSERT_TRUE(WriteStore(1));
    const auto full = [] {
        // Going over the size limit sends SIGXFSZ, which would end the child. When it is ignored,
        // the write fails with an error instead and WriteStore can return false.
        signal(SIGXFSZ, SIG_IGN);
        const rlimit limit{4096, 4096};
        setrlimit(RLIMIT_FSIZE, &limit);
        return WriteStore(2);
    };
    EXPECT_EQ(ExitCode(Fork(full)), 1);
    EXPECT_EQ(SavedStore(), 1);

    constexpr auto ReadOnly = std::filesystem::perms::owner_read | std::filesystem::perms::owner_exec |
                              std::filesystem::perms::others_read | std::filesystem::perms::others_exec;
    std::filesystem::permissions(SaveLoadManager::GetSavePath(), ReadOnly);
    constexpr uid_t Nobody = 65534;
    // Root may write to a read-only folder, so a test run as root first gives up its rights in the
    // child.
    EXPECT_EQ(ExitCode(Fork([] { return (getuid() != 0 || setuid(Nobody) == 0) && WriteStore(2); })), 1);
    std::filesystem::permissions(SaveLoadManager::GetSavePath(), std::filesystem::perms::owner_all);
    EXPECT_EQ(SavedStore(), 1);
    EXPECT_TRUE(WriteStore(3));
    EXPECT_EQ(SavedStore(), 3);
}

TEST_F(SaveSafetyTest, DamagedSaveFilesAreRejectedButKept) {
    constexpr int Objects = 3;
    SaveLoadManager::SaveToFile(MakeStore(1, Objects));
    while (SaveLoadManager::IsSaving()) std::this_thread::yield();
    const auto file = SaveLoadManager::GetSaveFilePath();
    const auto whole = *Files::Read(file);
    const auto write = [&](const Engine::Bytes& bytes) {
        std::ofstream(file, std::ios::binary).write(reinterpret_cast<const char*>(bytes.data()), std::ssize(bytes));
    };
    std::mt19937 chance(11);
    for (std::size_t size = 0; size < whole.size(); size += 1 + chance() % 40) {
        write({whole.begin(), whole.begin() + static_cast<std::ptrdiff_t>(size)});
        ASSERT_EQ(SavedStore(Objects), -1) << size;
    }
    for (int round = 0; round < 500; ++round) {
        auto bytes = whole;
        // Flips exactly one bit: a draw of 3 gives 1 << 3 = 8. An XOR with a single bit is bound
        // to change the byte, so no round tests the whole file by accident.
        bytes[chance() % bytes.size()] ^= static_cast<std::uint8_t>(1 << chance() % 8);
        write(bytes);
        ASSERT_EQ(SavedStore(Objects), -1);
    }
    write(whole);
    EXPECT_EQ(SavedStore(Objects), 1);

    // Damaged files are kept, as an expert may still be able to rescue something.
    for (int store = 2; store < 4; ++store) {
        // Cuts off 2 and then 3 bytes, which makes two different damaged files. With the save of
        // store 3 that gives the three files counted below; the refused reads above must have left
        // no copies.
        write({whole.begin(), whole.end() - store});
        EXPECT_TRUE(WriteStore(store));
        EXPECT_EQ(SavedStore(), store);
    }
    const std::filesystem::directory_iterator files(SaveLoadManager::GetSavePath());
    EXPECT_EQ(std::distance(begin(files), end(files)), 3) << "the damaged ones are kept";
}

}  // namespace
}  // namespace Trekmont
