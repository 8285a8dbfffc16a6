#pragma once

namespace Engine {

/// As long as there is one, no key is down. For moments in which nobody may interfere.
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
