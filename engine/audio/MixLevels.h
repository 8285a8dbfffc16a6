#pragma once

#include <array>
#include <string_view>

#include "engine/audio/Audio.h"

namespace Engine {

/// How loud each group is: the player's own levels, with the game's current snapshot on top.
class MixLevels {
public:
    static constexpr std::size_t Count = std::size(Audio::Groups);
    static constexpr float Silence = -80;

    /// -1, and one warning, when there is none.
    static int IndexOf(std::string_view group);
    float& Level(int group) { return levels[static_cast<std::size_t>(group)]; }

    void TransitionTo(std::string_view snapshot, float seconds);
    void Step(float seconds);
    /// Factors, the master's included. An unknown group counts as the master alone.
    float Gain(int group) const;
    float Treble(int group) const;

private:
    struct Effect {
        float decibels = 0;
        float treble = 1;
    };
    using Effects = std::array<Effect, Count>;
    struct Snapshot;
    static const Snapshot* Find(std::string_view name);

    std::array<float, Count> levels{};
    Effects now{};
    Effects wanted{};
    float secondsLeft = 0;
};

}  // namespace Engine
