#pragma once

namespace Engine {

/// The game's clocks. Game time is scaled and stops at scale 0; unscaled time goes on.
class Time {
public:
    static constexpr float FixedDelta = 0.02f;

    /// Seconds of game time since the last frame; inside OnFixedStep, FixedDelta.
    static float Delta();
    static float UnscaledDelta();
    /// Seconds since the run began.
    static float Now();
    static float UnscaledNow();
    /// Like Now, but exact to the frame even after many hours.
    static double Precise();
    static int FrameCount();

    /// 0 stops the game: no fixed steps, no game time. So does a Standstill, whatever the scale.
    static float Scale();
    static void SetScale(float scale);
};

}  // namespace Engine
