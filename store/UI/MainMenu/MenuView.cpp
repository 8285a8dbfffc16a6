/*
 * Works out the camera's whole pose anew each frame from the shop's position, so the swaying never
 * adds up to a drift.
 */
#include "store/UI/MainMenu/MenuView.h"

#include <cmath>

#include "engine/scene/SceneObject.h"
#include "engine/scene/Time.h"
#include "legacy/Utility/ReverseHelperZumo.h"

namespace Velmora::UI {

void MenuView::OnFrame() {
    constexpr float Sway = 0.25f, Pace = 0.22f;
    // Changes sides for languages written from right to left, to keep the shop clear of the menu.
    const float side = ReverseHelperZumo::IsRightToLeft() ? -aside : aside;
    // One full swing takes 2π / 0.22, about 29 seconds, and goes 0.25 to each side.
    const float sway = Sway * std::sin(Engine::Time::Now() * Pace);
    Owner().SetPose(shop + Engine::Vec3(-distance, 0, side + sway), Engine::FromEuler({2, 90, 0}));
}

}  // namespace Velmora::UI
