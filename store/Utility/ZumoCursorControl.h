#pragma once

#include "engine/core/Static.h"

namespace Velmora::Utility {

/// The pointer belongs to the platform, so screens may ask for it as they like and nothing visible changes.
class ZumoCursorControl {
public:
    enum class LockMode { None, Locked };

    inline static Engine::Static<LockMode> previousLockMode{LockMode::Locked};

    static bool isCursorActive() { return isCursorVisible() && !isCursorLocked(); }
    static bool isCursorVisible();
    static bool isCursorLocked();

    static void SetCursorActive(bool /*value*/) {}
    static void ShowCursor(bool /*value*/) {}
    static void SetCursorActiveNew(bool value) { LockCursor(!value); }
    static void LockCursor(bool value);
};

}  // namespace Velmora::Utility
