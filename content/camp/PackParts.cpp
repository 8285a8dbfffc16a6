/*
 * Puts together the widgets that panels are made of, with the theme's colours and sizes. Each
 * helper but the gap hands back what it has made, so that the caller can adjust it further.
 * AddPanel comes first: its column and head are stacks, to which the caller adds texts, buttons
 * and gaps in the order in which they shall appear.
 */
#include "content/camp/PackParts.h"

#include "content/screens/ScreenParts.h"
#include "engine/scene/SceneObject.h"
#include "engine/ui/CanvasGroup.h"
#include "engine/ui/Gauge.h"
#include "engine/ui/Ui.h"
#include "framework/UISystem/Gameplay/Crafting/RequirementUI.h"
#include "framework/UISystem/Gameplay/Items/ItemDragHandler.h"
#include "framework/UISystem/PanelUI.h"

namespace Velmora::PackParts {

using Engine::Rect;
using Engine::Ui;

Engine::Label& AddText(Engine::SceneObject& parent, std::string_view entry, float size, std::string_view colour,
                       bool bold) {
    // Without an entry the label starts with an empty wording, and nothing is looked up in the
    // table.
    const auto text = entry.empty() ? Engine::Wording() : Engine::Wording("General1", std::string(entry));
    auto& label = Ui::AddLabel(parent, "text", text, size, colour, bold);
    label.smallestSize = 15;
    return label;
}

Engine::Button& AddButton(Engine::SceneObject& parent, Engine::ControlStyle style, std::string_view entry,
                          std::string_view icon) {
    auto& button =
        Ui::AddButton(parent, std::string(entry), style, Engine::Wording("General1", std::string(entry)), icon);
    Ui::LabelOf(button).smallestSize = 16;
    ScreenParts::AddClickSound(button);
    return button;
}

Panel AddPanel(Engine::SceneObject& place, std::string_view title) {
    auto& object = Ui::AddPanel(place, "panel " + std::string(title)).Owner();
    object.Get<Rect>()->Fill();
    object.Add<Engine::CanvasGroup>().alpha = 0;
    object.Add<Trekmont::UISystem::ItemDropSafeZone>();
    auto& panel = object.Add<Trekmont::UISystem::PanelUI>();
    auto& column = Ui::Column(object, "column", 14);
    column.Get<Rect>()->Fill(20, 14, 20, 20);
    auto& head = Ui::Row(column, "head", 8);
    head.Get<Rect>()->Sized(0, 42);
    // The title takes the spare width, so what a caller adds to the head later ends up at the far
    // side of the row.
    AddText(head, title, 22).Owner().Add<Engine::StackItem>().grow = 1;
    return {column, head, panel};
}

Engine::Box& AddRecipeProgress(Engine::SceneObject& recipe) {
    constexpr float Height = 6;
    auto& progress = Ui::AddBox(recipe, "progress", {.fill = Engine::Theme::GetColour("accent"), .radius = Height / 2});
    progress.takesPointer = false;
    progress.fillAmount = 0;
    progress.Owner().Add<Engine::Gauge>();
    auto& rect = progress.Owner().Get<Rect>()->Across(0, Height);
    // Relative to the recipe's width, since the bar is stretched across it: with a card radius of
    // 10 it would be 20 narrower than the recipe.
    rect.size.x = -2 * Engine::Theme::GetSize("radius.card");  // between the round corners
    return progress;
}

Trekmont::UISystem::RequirementUI& AddMaterial(Engine::SceneObject& row, float iconSize, float textSize) {
    auto& material = row.Add<Trekmont::UISystem::RequirementUI>();
    // Icon and amount start empty. The RequirementUI gets both of them and the two colours, one
    // for enough and one for too little.
    material.m_Icon = Ui::AddIcon(row, "icon", "", iconSize, "textOnDark");
    material.m_Amount = Ui::AddLabel(row, "amount", "", textSize, "textOnDark");
    material.m_HasEnoughColor = Engine::Theme::GetColour("textOnDark");
    material.m_NotEnoughColor = Engine::Theme::GetColour("dangerOnDark");
    return material;
}

void AddGap(Engine::SceneObject& place) { Ui::AddObject(place, "gap").Add<Engine::StackItem>().grow = 1; }

}  // namespace Velmora::PackParts
