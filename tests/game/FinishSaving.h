#pragma once

#include <gtest/gtest.h>

#include <chrono>
#include <thread>

#include "engine/app/Application.h"
#include "framework/SaveSystem/LevelManager.h"
#include "framework/SaveSystem/SaveLoadManager.h"

namespace Velmora {

/// Plays on until the running save is on the disk. No game time passes while it is written, or a busy computer would
/// decide how much else happens.
inline void FinishSaving() {
    const auto& levels = *Trekmont::LevelManager::Instance();
    for (int i = 0; i < 10 && levels.IsSaving(); ++i) {
        while (Trekmont::SaveLoadManager::IsSaving()) std::this_thread::sleep_for(std::chrono::milliseconds(1));
        Engine::Application::Step(0.02f);
    }
    ASSERT_FALSE(levels.IsSaving());
}

}  // namespace Velmora
