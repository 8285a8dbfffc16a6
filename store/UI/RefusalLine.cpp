#include "store/UI/RefusalLine.h"

#include <algorithm>

#include "engine/scene/Time.h"
#include "engine/ui/CanvasGroup.h"
#include "engine/ui/Label.h"
#include "engine/ui/Theme.h"

namespace Velmora::UI {

void RefusalLine::Show(const Engine::Wording& reason, bool playWarningSound) {
    text->SetText(reason);
    left = Engine::Theme::GetSize("duration.toastStay");
    if (playWarningSound) warningSound.Play2D();
}

void RefusalLine::OnFrame() {
    constexpr float Fading = 0.25f;
    left = std::max(0.0f, left - Engine::Time::UnscaledDelta());
    group->alpha = std::min(1.0f, left / Fading);
}

}  // namespace Velmora::UI
