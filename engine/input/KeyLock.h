#pragma once

namespace Engine {

/// While one exists, no key counts as pressed. For moments in which the player mustn't interfere.
class KeyLock {
public:
    KeyLock() { ++count; }
    ~KeyLock() { --count; }
    KeyLock(const KeyLock&) = delete;
    KeyLock& operator=(const KeyLock&) = delete;

    static bool IsHeld() { return count > 0; }

private:
    inline static int count = 0;
};

}  // namespace Engine
