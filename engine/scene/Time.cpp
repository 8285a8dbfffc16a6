/*
 * Gives access to the shared Clock, narrowing its precise times to float except in Precise.
 */
#include "engine/scene/Time.h"

#include <algorithm>

#include "engine/scene/Clock.h"
#include "engine/scene/Standstill.h"

namespace Engine {

float Time::Delta() { return Clock::Get().delta; }
float Time::UnscaledDelta() { return Clock::Get().unscaledDelta; }
float Time::Now() { return static_cast<float>(Clock::Get().now); }
float Time::UnscaledNow() { return static_cast<float>(Clock::Get().unscaledNow); }
double Time::Precise() { return Clock::Get().now; }
int Time::FrameCount() { return Clock::Get().frame; }
// A Standstill only hides the stored scale, which applies again when the last one is gone.
float Time::Scale() { return Standstill::IsHeld() ? 0 : Clock::Get().scale; }
void Time::SetScale(float scale) { Clock::Get().scale = std::max(0.0f, scale); }

}  // namespace Engine
