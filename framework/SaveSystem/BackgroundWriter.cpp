/*
 * Replaces a file on a worker thread and keeps the outcome for later questions. Write starts the
 * job and stores its future in `written`; IsBusy, HasFailed and Finish only look at that future.
 * The job itself is WriteNow, which clears up around the target before it replaces it.
 */
#include "framework/SaveSystem/BackgroundWriter.h"

#include <chrono>
#include <utility>

#include "engine/app/Application.h"
#include "engine/core/Guard.h"
#include "engine/storage/FileHeader.h"

namespace Trekmont {
namespace {

using Engine::Files;

/// A program that is killed while writing leaves half a file beside the whole one.
void RemoveHalfFiles(const Files::Path& file) {
    // The added dot spares the file itself: for "GeneralSave.sav" the start is "GeneralSave.sav.",
    // which "GeneralSave.sav.x" has and "GeneralSave.sav" lacks.
    const auto start = file.filename().string() + ".";
    std::error_code ignored;
    for (const auto& neighbour : std::filesystem::directory_iterator(file.parent_path(), ignored)) {
        if (neighbour.path().filename().string().starts_with(start)) std::filesystem::remove(neighbour, ignored);
    }
}

void SetDamagedAside(const Files::Path& file) {
    const auto old = Files::Read(file);
    if (old && Engine::FileHeader::Problem(*old)) Files::SetAside(file);
}

// `done` stays false unless Replace is reached and reports success, so a step that breaks off
// earlier counts as a failed write.
bool WriteNow(const Files::Path& file, const Engine::Bytes& bytes) {
    bool done = false;
    Engine::Guarded(nullptr, "save", [&] {
        RemoveHalfFiles(file);
        SetDamagedAside(file);
        done = Files::Replace(file, bytes);
    });
    return done;
}

}  // namespace

bool BackgroundWriter::Write(Files::Path file, Engine::Bytes bytes) {
    if (IsBusy()) return false;
    // Registers the callback once, not once per write. It captures `this`, so the writer must
    // still exist when the application stops.
    if (!std::exchange(awaited, true)) {
        Engine::Application::OnStop([this] {
            Finish();
            awaited = false;
        });
    }
    return Engine::Guarded(nullptr, "save", [&] {
        // The worker owns the path and the bytes, so the caller may go on at once. The future that
        // is replaced here has already ended, as IsBusy was false, so dropping it doesn't block.
        written = std::async(std::launch::async,
                             [file = std::move(file), bytes = std::move(bytes)] { return WriteNow(file, bytes); });
    });
}

bool BackgroundWriter::IsBusy() const {
    // A wait of zero only polls. The check of valid() comes first because a future without a job
    // must not be waited for.
    return written.valid() && written.wait_for(std::chrono::seconds(0)) != std::future_status::ready;
}

bool BackgroundWriter::HasFailed() const { return written.valid() && !IsBusy() && !written.get(); }

void BackgroundWriter::Finish() {
    if (written.valid()) written.wait();
}

}  // namespace Trekmont
