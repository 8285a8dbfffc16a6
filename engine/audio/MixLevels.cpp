/*
 * Works out each group's loudness and treble from two layers: the player's levels, and the effects
 * of a snapshot. TransitionTo sets the goal, repeated calls of Step bring the current effects
 * there, and Gain and Treble read them at any moment between.
 */
#include "engine/audio/MixLevels.h"

#include <algorithm>
#include <cmath>

#include "engine/core/WarnOnce.h"

namespace Engine {

struct MixLevels::Snapshot {
    std::string_view name;
    Effects effects;  // in the order of Audio::Groups
};

const MixLevels::Snapshot* MixLevels::Find(std::string_view name) {
    // Muffled: the store as heard through a door, while the interface stays clear.
    static const Snapshot snapshots[] = {
        {"Default", {}},
        {"Muffled", {{{0, 1}, {-8, 0.1f}, {-5, 0.15f}, {-8, 0.1f}, {0, 1}}}},
    };
    const auto* found = std::find_if(std::begin(snapshots), std::end(snapshots),
                                     [name](auto& snapshot) { return snapshot.name == name; });
    return found == std::end(snapshots) ? nullptr : found;
}

int MixLevels::IndexOf(std::string_view group) {
    const auto* found = std::find(std::begin(Audio::Groups), std::end(Audio::Groups), group);
    if (found != std::end(Audio::Groups)) return static_cast<int>(found - Audio::Groups);
    WarnOnce("there is no sound group named " + std::string(group));
    return -1;
}

void MixLevels::TransitionTo(std::string_view snapshot, float seconds) {
    const auto* found = Find(snapshot);
    if (!found) return WarnOnce("there is no sound snapshot named " + std::string(snapshot));
    // The current effects stay as they are, so a transition that interrupts another begins at the
    // values reached so far.
    wanted = found->effects;
    secondsLeft = std::max(0.0f, seconds);
    // Step does nothing when no time is left, so the goal has to be applied here.
    if (secondsLeft == 0) now = wanted;
}

void MixLevels::Step(float seconds) {
    if (secondsLeft <= 0) return;
    // A share of the time still left makes the change even: with 1 second left and steps of 0.25,
    // the shares are 1/4, 1/3, 1/2 and 1. A longer step is cut to 1 and can't overshoot.
    const float share = std::min(1.0f, seconds / secondsLeft);
    for (std::size_t i = 0; i < Count; ++i) {
        now[i].decibels = std::lerp(now[i].decibels, wanted[i].decibels, share);
        now[i].treble = std::lerp(now[i].treble, wanted[i].treble, share);
    }
    secondsLeft -= seconds;
}

float MixLevels::Gain(int group) const {
    const auto gainOf = [this](int index) {
        const auto i = static_cast<std::size_t>(index);
        // Silence is checked before the snapshot is added, so no snapshot can make a silenced
        // group audible.
        return levels[i] <= Silence ? 0 : std::pow(10.0f, (levels[i] + now[i].decibels) / 20);
    };
    // The master is group 0 and must not count twice: at -6 dB it gives about 0.5, not 0.25.
    return group > 0 ? gainOf(0) * gainOf(group) : gainOf(0);
}

float MixLevels::Treble(int group) const { return group < 0 ? 1 : now[static_cast<std::size_t>(group)].treble; }

}  // namespace Engine
