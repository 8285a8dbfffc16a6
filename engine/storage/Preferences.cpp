/*
 * Keeps the settings as one JSON object in memory and writes it whole from a background thread.
 * Each access goes through Get, which loads the file on first use and again when the user data
 * folder has changed. Setters only change memory and mark it as changed. Save makes the text on
 * the caller's thread and hands it over, so the worker never touches the JSON values.
 */
#include "engine/storage/Preferences.h"

#include <future>
#include <mutex>
#include <nlohmann/json.hpp>
#include <optional>

#include "engine/core/Log.h"
#include "engine/core/Static.h"
#include "engine/storage/Files.h"
#include "engine/storage/JsonNesting.h"

namespace Engine {
namespace {

using Json = nlohmann::json;

/// Writes in the background: a slider that is being dragged saves at every step, and a disk may take its time. Only the
/// newest text counts.
class Writer {
public:
    void Write(Files::Path file, std::string text) {
        {
            const std::scoped_lock lock(guard);
            waiting = {std::move(file), std::move(text)};
            // A busy worker looks for more before it ends. If texts 2 and 3 arrive while 1 is
            // being written, 3 takes the place of 2 and is written next.
            if (std::exchange(busy, true)) return;
        }
        // Replacing the earlier future waits for its thread, which has found nothing more to do
        // and is just returning.
        worker = std::async(std::launch::async, [this] { WriteAll(); });
    }
    void Finish() {
        if (worker.valid()) worker.wait();
    }

private:
    struct Job {
        Files::Path file;
        std::string text;
    };
    // Taking the job and updating `busy` share one lock. Otherwise a text could arrive between the
    // two and find a worker that no longer looks for it.
    std::optional<Job> Next() {
        const std::scoped_lock lock(guard);
        busy = waiting.has_value();
        return std::exchange(waiting, std::nullopt);
    }
    void WriteAll() {
        while (const auto job = Next()) Files::Replace(job->file, job->text);
    }

    std::mutex guard;
    std::optional<Job> waiting;
    bool busy = false;
    std::future<void> worker;  // last, so that it has ended before the rest is destroyed
};

struct State {
    State() {
        // Waits first, so that no write is under way after a reset. The cleared folder then
        // differs from the real one, and the next Get loads afresh.
        Statics::OnReset([this] {
            writer.Finish();
            folder.clear();
        });
    }
    Files::Path File() const { return folder / "preferences.json"; }

    Files::Path folder;  // where `values` come from; empty before the first use
    Json values;
    bool changed = false;
    Writer writer;
};

Json Read(const Files::Path& file) {
    const auto text = Files::ReadText(file);
    if (!text) return Json::object();
    // Too deep a text becomes null and bad syntax a discarded value, so both fail the test for an
    // object.
    auto values = JsonNesting::IsTooDeep(*text) ? Json() : Json::parse(*text, nullptr, false);
    if (values.is_object()) return values;
    // Otherwise the next save would overwrite what the broken file still holds.
    Files::SetAside(file);
    return Json::object();
}

State& Get() {
    static State state;
    const auto& folder = Files::UserData();
    if (state.folder != folder) {
        state.folder = folder;
        state.values = Read(state.File());
        state.changed = false;
    }
    return state;
}

// Points into the live values, so use the result before the key is set again or the file is
// reloaded.
const Json* Find(std::string_view key) {
    const auto& values = Get().values;
    const auto found = values.find(key);
    return found == values.end() ? nullptr : &*found;
}

void Set(std::string_view key, Json value) {
    auto& state = Get();
    auto& place = state.values[key];
    // 1 and 1.0 compare as equal, hence the look at the type. A positive whole number is unsigned
    // when parsed but signed when it comes from SetInt, so setting the same number after loading
    // still counts as a change.
    if (place == value && place.type() == value.type()) return;
    place = std::move(value);
    state.changed = true;
}

}  // namespace

bool Preferences::Has(std::string_view key) { return Find(key) != nullptr; }

std::string Preferences::GetString(std::string_view key, std::string_view missing) {
    const auto* value = Find(key);
    return value && value->is_string() ? value->get<std::string>() : std::string(missing);
}
int Preferences::GetInt(std::string_view key, int missing) {
    const auto* value = Find(key);
    // A stored 2.5 is no integer and gives `missing`, while GetFloat also takes whole numbers.
    return value && value->is_number_integer() ? value->get<int>() : missing;
}
float Preferences::GetFloat(std::string_view key, float missing) {
    const auto* value = Find(key);
    return value && value->is_number() ? value->get<float>() : missing;
}

void Preferences::SetString(std::string_view key, std::string_view value) { Set(key, value); }
void Preferences::SetInt(std::string_view key, int value) { Set(key, value); }
void Preferences::SetFloat(std::string_view key, float value) { Set(key, value); }

void Preferences::Save() {
    auto& state = Get();
    if (!std::exchange(state.changed, false)) return;
    // Text that isn't valid UTF-8 gets replacement characters; by default `dump` would throw.
    state.writer.Write(state.File(), state.values.dump(4, ' ', false, Json::error_handler_t::replace));
}

}  // namespace Engine
