#pragma once

#include <functional>
#include <string_view>

namespace Engine {

/// Numbers that the developers may tune after release; on a desktop, from assets/data/remote.json.
class RemoteConfiguration {
public:
    enum class Origin { Default = 0, Cached = 1, Remote = 2 };
    /// Answers in a later frame, on the main thread.
    static void Fetch(std::function<void(Origin)> ready);
    static float GetFloat(std::string_view key, float missing = 0);
};

}  // namespace Engine
