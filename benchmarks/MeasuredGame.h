#pragma once

#include <unistd.h>

#include <filesystem>
#include <string>

#include "engine/app/Application.h"
#include "engine/core/Log.h"
#include "engine/core/Static.h"

namespace Velmora {

/// The engine without a window, in a folder of its own. Nothing is left of it afterwards.
class MeasuredGame {
public:
    explicit MeasuredGame(bool picture = false, int width = 1280, int height = 720) {
        Engine::Log::SetSink([](Engine::LogLevel, const std::string&) {});
        Engine::Application::Start(
            {.width = width, .height = height, .window = false, .picture = picture, .userData = folder});
    }
    MeasuredGame(const MeasuredGame&) = delete;
    MeasuredGame& operator=(const MeasuredGame&) = delete;
    ~MeasuredGame() {
        Engine::Application::Stop();
        Engine::Statics::ResetAll();  // waits for what is still being written there
        std::filesystem::remove_all(folder);
        Engine::Log::SetSink(nullptr);
    }

private:
    const std::filesystem::path folder =
        std::filesystem::temp_directory_path() / ("velmora-measured-" + std::to_string(getpid()));
};

}  // namespace Velmora
