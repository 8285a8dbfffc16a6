#pragma once

#include <gtest/gtest.h>

#include <chrono>
#include <thread>

#include "engine/app/Application.h"
#include "framework/SaveSystem/LevelManager.h"
#include "framework/SaveSystem/SaveLoadManager.h"

namespace Velmora {

/// Plays on until the running save is on the disk. That takes real time, however fast the test's own time passes.
inline void FinishSaving() {
    auto& levels = *Trekmont::LevelManager::Instance();
    for (int i = 0; i < 10'000 && levels.IsSaving(); ++i) {
        Engine::Application::Step(0.02f);
        if (Trekmont::SaveLoadManager::IsSaving()) std::this_thread::sleep_for(std::chrono::milliseconds(1));
    }
    ASSERT_FALSE(levels.IsSaving());
}

}  // namespace Velmora
