#pragma once

#include "engine/core/Static.h"

namespace Velmora::Utility {

/// The mouse pointer. Most calls have no effect: screens get the pointer automatically while they are open.
class ZumoCursorControl {
public:
    enum class LockMode { None, Locked };

    inline static Engine::Static<LockMode> previousLockMode{LockMode::Locked};

    static bool isCursorActive() { return isCursorVisible() && !isCursorLocked(); }
    static bool isCursorVisible();
    static bool isCursorLocked();

    static void SetCursorActive(bool /*value*/) {}
    static void ShowCursor(bool /*value*/) {}
    // Only these two free the mouse, or let it turn the view. Touch screens aren't affected.
    static void SetCursorActiveNew(bool value) { LockCursor(!value); }
    static void LockCursor(bool value);
};

}  // namespace Velmora::Utility
