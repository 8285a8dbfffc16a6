/*
 * Holds the display switches of a pause and merges two sets so that a switch is on if either side
 * wants it. A default value has them off and changes nothing when added, so a sum can start from
 * it.
 */
#pragma once

namespace Trekmont {

/// How the screen should look while play is stopped.
struct PlayerPauseParams {
    bool UnlockCursor = false;
    bool BlurBackground = false;
    bool BlurForeground = false;
    bool EnableColorTweaks = false;

    bool operator==(const PlayerPauseParams&) const = default;
    friend PlayerPauseParams operator+(const PlayerPauseParams& a, const PlayerPauseParams& b) {
        return {a.UnlockCursor || b.UnlockCursor, a.BlurBackground || b.BlurBackground,
                a.BlurForeground || b.BlurForeground, a.EnableColorTweaks || b.EnableColorTweaks};
    }
};

}  // namespace Trekmont
