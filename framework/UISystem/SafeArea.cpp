/*
 * Moves a Rect in from both sides on long screens, anew each late frame, so it follows a change of
 * screen size.
 */
#include "framework/UISystem/SafeArea.h"

#include "engine/scene/SceneObject.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/Rect.h"
#include "engine/ui/Theme.h"

namespace Trekmont::UISystem {

float SafeArea::Inset() {
    constexpr float LongerThanMonitors = 1.9f;
    const Engine::Vec2 screen = Engine::Canvas::ScreenSize();
    // 2400 x 1080 (2.22) gets the inset, 1920 x 1080 (1.78) gets none.
    if (screen.x < screen.y * LongerThanMonitors) return 0;
    return Engine::Theme::GetSize("space.phoneSideInset") - Engine::Theme::GetSize("space.screenEdge");
}

void SafeArea::OnLateFrame() { Owner().Get<Engine::Rect>()->Fill(Inset(), 0, Inset(), 0); }

}  // namespace Trekmont::UISystem
