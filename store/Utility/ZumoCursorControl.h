#pragma once

#include "engine/core/Static.h"

namespace Velmora::Utility {

/// The pointer. Screens may ask for it as they like: it is theirs by itself while they are open.
class ZumoCursorControl {
public:
    enum class LockMode { None, Locked };

    inline static Engine::Static<LockMode> previousLockMode{LockMode::Locked};

    static bool isCursorActive() { return isCursorVisible() && !isCursorLocked(); }
    static bool isCursorVisible();
    static bool isCursorLocked();

    static void SetCursorActive(bool /*value*/) {}
    static void ShowCursor(bool /*value*/) {}
    // These two really free a mouse, or give it to the view; a finger is always free.
    static void SetCursorActiveNew(bool value) { LockCursor(!value); }
    static void LockCursor(bool value);
};

}  // namespace Velmora::Utility
