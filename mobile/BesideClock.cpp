/*
 * Moves its object next to the clock in every late frame, and leaves it where it is while the bar
 * or its clock isn't showing.
 */
#include "mobile/BesideClock.h"

#include "engine/scene/SceneObject.h"
#include "engine/ui/Label.h"
#include "engine/ui/Rect.h"
#include "store/UI/TopInfo/PlayerTopInfoUI.h"

namespace Velmora {

void BesideClock::OnLateFrame() {
    constexpr float Gap = 10;
    const auto* bar = UI::TopUI::PlayerTopInfoUI::Instance.Get();
    if (!bar || !bar->timeText->Owner().IsActive()) return;
    const auto& clock = *bar->timeText->Owner().Parent()->Get<Engine::Rect>();
    const float further = clock.LayoutSize().x + Gap;
    const bool isLeft = clock.anchorMin.x < 0.5f;
    // Beside a clock 120 wide it sits 130 to the right if anchored left of the middle, otherwise
    // 130 to the left.
    Owner().Get<Engine::Rect>()->At(clock.anchorMin,
                                    clock.anchoredPosition + Engine::Vec2(isLeft ? further : -further, 0));
}

}  // namespace Velmora
