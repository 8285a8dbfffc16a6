/*
 * Builds the panel that describes an item, with icon, name, stack and weight in the head and a
 * wrapped description below. AddItemPanel makes the panel and its ItemPickupInteractionUI, and
 * AddHead fills the upper part. The texts and the icon are empty here, and the component holds
 * references to them.
 */
#include "content/screens/ItemPanel.h"

#include "content/screens/HudParts.h"
#include "engine/scene/SceneObject.h"
#include "engine/ui/CanvasGroup.h"
#include "engine/ui/Ui.h"
#include "framework/UISystem/ItemPickupInteractionUI.h"

namespace Velmora {

using Engine::Rect;
using Engine::SceneObject;
using Engine::Stack;
using Engine::StackItem;
using Engine::Theme;
using Engine::Ui;

namespace {

constexpr float Width = 316, Tile = 74;

// Of the panel's 316, padding takes 28, the tile 74 and the gap 14, which leaves 200 for the
// lines. They are 30 and 24 high with 2 between, so 56 of the 74 are used and Middle puts 9 above
// and below.
void AddHead(SceneObject& panel, Trekmont::UISystem::ItemPickupInteractionUI& ui) {
    auto& head = Ui::Row(panel, "head", 14);
    head.Get<Rect>()->Sized(0, Tile);
    auto& tile = Ui::AddBox(
        head, "tile", {.fill = Theme::GetColour("surfaceDarkRaised"), .radius = Theme::GetSize("radius.control")});
    tile.Owner().Get<Rect>()->Sized(Tile, Tile);
    tile.takesPointer = false;
    ui.m_ItemIcon = Ui::AddIcon(tile.Owner(), "icon", "", 58, "textOnDark");

    auto& lines = Ui::Column(head, "lines", 2);
    lines.Add<StackItem>().grow = 1;
    lines.Get<Stack>()->along = Stack::Place::Middle;
    auto& first = Ui::Row(lines, "first", 8);
    first.Get<Rect>()->Sized(0, 30);
    auto& name = Ui::AddLabel(first, "name", "", 20, "textOnDark");
    // A long name may shrink from 20 to 15 before it runs out of room. It also grows to fill the
    // row, which keeps the stack count at the right end.
    name.smallestSize = 15;
    name.Owner().Add<StackItem>().grow = 1;
    ui.m_NameText = name;
    ui.m_StackText = Ui::AddLabel(first, "stack", "", 19, "accent");
    auto& second = Ui::Row(lines, "second", 7);
    second.Get<Rect>()->Sized(0, 24);
    Ui::AddIcon(second, "weight icon", "weight", 18, "textOnDarkMuted");
    ui.m_WeightText = Ui::AddLabel(second, "weight", "", 16, "textOnDarkMuted");
}

}  // namespace

void AddItemPanel(SceneObject& prompts) {
    auto& ui = prompts.Add<Trekmont::UISystem::ItemPickupInteractionUI>();
    constexpr float Keys = 168;
    // Both values derive from half the width, 158: the offset is 204 to the side and 30 down, and
    // the free space is 326. A change of Width carries over to both.
    ui.m_CustomItemOffset = {Width / 2 + 46, -30};
    ui.m_FreeAtTheSides = Width / 2 + Keys;

    auto& panel = Ui::Column(prompts, "item panel", 10);
    panel.Get<Rect>()->Sized(Width, 0);
    // The panel starts with no height and takes that of its contents, so a longer description
    // makes it taller.
    panel.Get<Stack>()->Padding(14).fits = true;
    panel.Add<Engine::Box>().style = HudBox("hud");
    panel.Get<Engine::Box>()->takesPointer = false;
    auto& group = panel.Add<Engine::CanvasGroup>();
    // Starts invisible but active.
    group.alpha = 0;
    group.blocksPointer = false;
    ui.m_RectTransform = panel.Get<Rect>();
    ui.m_CanvasGroup = group;

    AddHead(panel, ui);
    auto& description = Ui::AddLabel(panel, "description", "", 17, "textOnDarkMuted", false);
    description.wraps = true;
    ui.m_DescriptionText = description;
}

}  // namespace Velmora
