/*
 * Queues callers that want the tunable numbers and answers them from a hook in the frame loop,
 * reading the file once for all that wait. GetFloat looks into whatever the last load left, so
 * before one it gives the fallback.
 */
#include "engine/services/RemoteConfiguration.h"

#include <filesystem>
#include <nlohmann/json.hpp>
#include <utility>
#include <vector>

#include "engine/core/Guard.h"
#include "engine/core/Static.h"
#include "engine/scene/Loop.h"
#include "engine/scene/Time.h"
#include "engine/storage/DataFile.h"
#include "engine/storage/Files.h"

namespace Engine {
namespace {

struct Request {
    int frame;
    std::function<void(RemoteConfiguration::Origin)> ready;
};

constexpr const char* Path = "data/remote.json";
Static<nlohmann::json> values;
Static<std::vector<Request>> requests;

RemoteConfiguration::Origin Load() {
    if (!std::filesystem::exists(Files::Assets() / Path)) return RemoteConfiguration::Origin::Default;
    *values = DataFile::Load(Path);
    return RemoteConfiguration::Origin::Remote;
}

void Answer() {
    if (requests->empty() || requests->front().frame == Time::FrameCount()) return;
    const auto origin = Load();
    // The queue is emptied before the calls, so a callback may Fetch again: its request carries
    // this frame's number and waits.
    for (const auto& request : std::exchange(*requests, {})) {
        Guarded(nullptr, "remote configuration", [&] { request.ready(origin); });
    }
}

}  // namespace

void RemoteConfiguration::Fetch(std::function<void(Origin)> ready) {
    static bool hooked = false;
    if (!std::exchange(hooked, true)) Loop::On(Stage::Frame, Answer);
    requests->push_back({Time::FrameCount(), std::move(ready)});
}

float RemoteConfiguration::GetFloat(std::string_view key, float missing) {
    const auto found = values->find(key);
    // An integer such as 3 counts too, but the text "3" gives `missing`.
    return found != values->end() && found->is_number() ? found->get<float>() : missing;
}

}  // namespace Engine
