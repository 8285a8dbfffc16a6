#pragma once

#include <gtest/gtest.h>

#include <string>
#include <vector>

#include "engine/core/Log.h"
#include "engine/core/Static.h"
#include "engine/scene/Scenes.h"

namespace Engine {

/// For tests that don't need the whole game. Keeps what is logged, and leaves nothing behind for the next test.
class EngineTest : public testing::Test {
protected:
    EngineTest() {
        Log::SetSink([this](LogLevel, const std::string& line) { logged.push_back(line); });
    }
    ~EngineTest() override {
        Scenes::Shutdown();
        Statics::ResetAll();
        Log::SetSink(nullptr);
    }
    std::vector<std::string> logged;
};

}  // namespace Engine
