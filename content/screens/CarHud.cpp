/*
 * Puts a bubble with speed and fuel at the top of the page, plus two action keys for leaving and
 * filling up. CarHudUI gets references to these parts, and nothing here sets their values. The
 * page must already contain "actions".
 */
#include "content/screens/CarHud.h"

#include "content/screens/ActionKeyMaker.h"
#include "content/screens/HudParts.h"
#include "engine/scene/SceneObject.h"
#include "engine/ui/Ui.h"
#include "legacy/Game/Car/CarHudUI.h"
#include "store/UI/KeyboardUI/KeyboardUI_Template.h"

namespace Velmora {

using Engine::Rect;
using Engine::Ui;

void AddCarHud(Engine::SceneObject& page) {
    constexpr int LeadsAnInteraction = 4;
    auto& hud = page.Add<Hollwick::CarHudUI>();
    auto& panel = AddBubble(page, "driving", "hud");
    panel.Get<Rect>()->At({0.5f, 0}, {0, 28}).Sized(0, 60);
    hud.panel = panel;
    Ui::AddIcon(panel, "icon", "car", 28, "accent");
    hud.speed = Ui::AddLabel(panel, "speed", "", 26, "textOnDark");
    hud.speed->align = Engine::Align::Right;
    hud.speed->Owner().Get<Rect>()->Sized(120, 40);
    hud.fuelIcon = Ui::AddIcon(panel, "fuel icon", "drop", 24, "textOnDarkMuted");
    hud.fuel = Ui::AddProgress(panel, "fuel", 1, "accent");
    // AddProgress returns the inner bar, so the size goes to its parent, the track around it.
    hud.fuel->Owner().Parent()->Get<Rect>()->Sized(110, 10);
    ActionKeyMaker make(*page.FindDeep("actions"));
    // This key has a lead of 4, whereas "Fill up" keeps the default, NeverLeads.
    hud.leave = make.Add({"Get out", "leave", LeadsAnInteraction}, Inputs::InputKeyType::ShelfAddItemButton);
    hud.fill = make.Add({"Fill up", "drop"}, Inputs::InputKeyType::StartPlaceModeAndCarryButton);
}

}  // namespace Velmora
