/*
 * Shows a running average of the frame time, because single frames vary too much to be read.
 */
#include "casino-kits/roulette/FPSDisplay.h"

#include "engine/scene/Time.h"
#include "engine/text/NumberFormat.h"
#include "engine/ui/Label.h"

namespace Casino {

void FPSDisplay::OnLateFrame() {
    constexpr float OfTheNewOne = 0.1f;
    const float now = Engine::Time::UnscaledDelta();
    // The first frame counts in full, later ones a tenth: 16 ms and then 26 ms give 17 ms.
    deltaTime = deltaTime > 0 ? std::lerp(deltaTime, now, OfTheNewOne) : now;
    if (deltaTime <= 0) return;
    display->SetText(Engine::FormatNumber(deltaTime * 1000, "0.0") + " ms (" +
                     Engine::FormatNumber(1 / deltaTime, "0") + " fps)");
}

}  // namespace Casino
