/*
 * Styles one room of the plan by its state: a wooden floor with a border if unlocked, a light
 * floor with the seam if for sale, and a sunken surface otherwise.
 */
#include "store/UI/Computer/FloorPlanRoom.h"

#include "engine/scene/SceneObject.h"
#include "engine/ui/Graphic.h"
#include "engine/ui/Label.h"
#include "engine/ui/Theme.h"

namespace Velmora::Game::Computer::UI {

void FloorPlanRoom::Show(const FloorPlan::Room& room) {
    using enum OfficeUpgradeContentItem::State;
    constexpr Engine::Colour Wood{0.89f, 0.73f, 0.54f}, Inviting{1, 0.95f, 0.85f};
    const auto colour = [](const char* name) { return Engine::Theme::GetColour(name); };
    auto& style = floor->style;
    style.fill = room.state == Unlocked ? Wood : room.state == ForSale ? Inviting : colour("surfaceSunken");
    style.border = colour("surfaceDarkControl");
    style.borderWidth = room.state == Unlocked ? 5 : 0;
    seam->SetActive(room.state == ForSale);
    // Rooms that aren't in the list have number 0 and show no badge, so the text set below remains
    // unseen.
    badge->Owner().SetActive(room.number > 0);
    badge->style.fill = colour(room.state == Unlocked ? "positive" : room.state == ForSale ? "text" : "lineStrong");
    numberText->SetText(std::to_string(room.number));
}

}  // namespace Velmora::Game::Computer::UI
