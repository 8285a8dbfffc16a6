#pragma once

namespace Engine {

/// While one exists, game time stands still. Everything that covers the game holds its own, so that a menu that closes
/// over an advertisement doesn't let the game run on behind it.
class Standstill {
public:
    enum class Sounds { GoOn, Stop };

    explicit Standstill(Sounds sounds) : silences(sounds == Sounds::Stop) {
        ++count;
        silent += silences;
    }
    ~Standstill() {
        --count;
        silent -= silences;
    }
    Standstill(const Standstill&) = delete;
    Standstill& operator=(const Standstill&) = delete;

    static bool IsHeld() { return count > 0; }
    static bool IsSilent() { return silent > 0; }

private:
    inline static int count = 0;
    inline static int silent = 0;
    const bool silences;
};

}  // namespace Engine
