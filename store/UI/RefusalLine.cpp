/*
 * Shows a refusal for a while, then fades it out. Show and Hide only set the seconds left, from
 * which OnFrame works out the opacity and whether to update the height.
 */
#include "store/UI/RefusalLine.h"

#include <algorithm>

#include "engine/scene/SceneObject.h"
#include "engine/scene/Time.h"
#include "engine/ui/CanvasGroup.h"
#include "engine/ui/Label.h"
#include "engine/ui/Rect.h"
#include "engine/ui/Theme.h"
#include "framework/Input/Focus.h"
#include "store/UI/Refusal.h"

namespace Velmora::UI {

/// When he picks something up or puts it down, the last answer is outdated.
void RefusalLine::OnEnable() {
    WhileEnabled(Trekmont::Focus::Current->OnPlayerInputBlockChanged, [](auto) { Refusal::Dismiss(); });
}

void RefusalLine::Show(const Engine::Wording& reason, bool playWarningSound) {
    text->SetText(reason);
    left = Engine::Theme::GetSize("duration.toastStay");
    if (playWarningSound) warningSound.Play2D();
}

// Taking the smaller value starts the fade at once, but doesn't bring back a line that has already
// gone.
void RefusalLine::Hide() { left = std::min(left, Fading); }

void RefusalLine::OnFrame() {
    left = std::max(0.0f, left - Engine::Time::UnscaledDelta());
    // Fully opaque until the last 0.25 seconds; with 0.1 left, the alpha is 0.4.
    group->alpha = std::min(1.0f, left / Fading);
    if (left > 0) Owner().Get<Engine::Rect>()->anchoredPosition.y = Height();
}

float RefusalLine::Height() const {
    constexpr float BelowCrosshair = -30, Gap = 8;
    float height = BelowCrosshair;
    for (const auto& other : neighbours) {
        // A neighbour at -20 with pivot 0.5 and height 40 ends at -40, which puts this line at
        // -48.
        const float foot = other->anchoredPosition.y - other->pivot.y * other->size.y;
        if (other->Owner().IsActive() && foot < 0) height = std::min(height, foot - Gap);
    }
    return height;
}

}  // namespace Velmora::UI
