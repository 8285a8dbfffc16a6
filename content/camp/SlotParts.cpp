/*
 * Builds the squares in which items are shown, and the grids that hold them. BuildSlot makes the
 * plain square and calls FillSlot for icon, wear bar and count; the templates start from BuildSlot
 * and then change what differs. AddSlots hands one of these templates to the view of a container.
 */
#include "content/camp/SlotParts.h"

#include "content/camp/Items.h"
#include "content/screens/ScreenParts.h"
#include "engine/scene/SceneObject.h"
#include "engine/scene/Template.h"
#include "engine/ui/Ui.h"
#include "framework/UISystem/Gameplay/Items/ItemContainerUI.h"
#include "framework/UISystem/Gameplay/Items/ItemSlotUI.h"

namespace Velmora {

using Engine::Rect;
using Engine::SceneObject;
using Engine::Theme;
using Engine::Ui;
using Trekmont::UISystem::ItemContainerUI;
using Trekmont::UISystem::ItemSlotUI;

namespace {

void AddCount(SceneObject& object, ItemSlotUI& slot) {
    auto& badge = Ui::Row(object, "count", 0);
    badge.Add<Engine::Box>().style = {.fill = Theme::GetColour("surfaceDarkEdge").WithAlpha(0.8f), .radius = 8};
    // Or the badge would catch the pointer in its corner, and the slot beneath wouldn't notice it.
    badge.Get<Engine::Box>()->takesPointer = false;
    badge.Get<Rect>()->At({1, 0}, {-3, 4}).Sized(0, 22);
    auto& stack = *badge.Get<Engine::Stack>();
    stack.left = stack.right = 5;
    stack.fits = true;
    slot.m_Stack = Ui::AddLabel(badge, "text", "", 16, "textOnDark");
    // Read back from the label, so that the colour without highlight is the one it was made with.
    slot.m_NormalStackColor = slot.m_Stack->colour;
    slot.m_HighlightStackColor = Theme::GetColour("accent");
}

}  // namespace

void FillSlot(ItemSlotUI& slot) {
    auto& object = slot.Owner();
    auto& icon = Ui::AddIcon(object, "icon", "", 60, "textOnDark");
    icon.Owner().Get<Rect>()->Fill(11);
    slot.m_Icon = icon;
    slot.m_DurabilityBar = AddWearBar(object);
    AddCount(object, slot);
    // Only a default: CookingSlotTemplate sets another property after this has run.
    slot.m_DurabilityProperty = Items::Durability;
}

namespace {

ItemSlotUI& BuildSlot(SceneObject& object) {
    object.Require<Rect>().Sized(84, 84);
    object.Add<Engine::Box>();
    auto& slot = object.Add<ItemSlotUI>();
    slot.style = Engine::ControlStyle::Slot;
    slot.m_PointerEnterAudio = ScreenParts::HoverSound();
    slot.m_PointerDownAudio = {"tab"};
    slot.m_PointerDownAudio.m_Volume = 0.3f;
    FillSlot(slot);
    return slot;
}

}  // namespace

Trekmont::UISystem::FillBarUI AddWearBar(SceneObject& slot) {
    auto& fill = Ui::AddProgress(slot, "wear", 1, "accent");
    // AddProgress returns the part that fills up. The track behind it is its parent, and that is
    // what has to be placed.
    auto& track = *fill.Owner().Parent();
    // Stretched across the slot, its width is a difference: -18 in a slot of 84 leaves a bar of
    // 66.
    track.Get<Rect>()->Across(0, 5, 7).size.x = -18;
    track.Get<Engine::Box>()->style.fill = Theme::GetColour("surfaceDarkEdge");
    Trekmont::UISystem::FillBarUI bar;
    bar.m_Background = track;
    bar.m_FillBar = fill;
    // Two keys of one colour hold it up to a quarter, and the third follows so closely that the
    // colour switches instead of blending: 0.2 shows danger, 0.3 positive.
    bar.m_ColorGradient.keys = {{0, Theme::GetColour("dangerOnDark")},
                                {0.25f, Theme::GetColour("dangerOnDark")},
                                {0.26f, Theme::GetColour("positiveOnDark")}};
    return bar;
}

const Engine::Template ItemSlotTemplate("ItemSlot", [](SceneObject& object) { BuildSlot(object); });
const Engine::Template CookingSlotTemplate("CookingSlot", [](SceneObject& object) {
    auto& slot = BuildSlot(object);
    // These lines have to follow BuildSlot, which has already set Durability and put the bar on
    // the lower edge. A cooked amount of 1 fills the bar.
    slot.m_DurabilityProperty = Items::CookedAmount;
    slot.m_FullDurability = 1;
    slot.m_DurabilityBar.m_Background->Get<Rect>()->Across(1, 5, 7).size.x =
        -18;  // below, it would hide under the count
});

namespace {

auto WithHint(const char* icon) {
    // Only the pointer is kept, so the icon's name must live as long as the template; the literals
    // below do.
    return [icon](SceneObject& object) {
        auto& slot = BuildSlot(object);
        auto& hint = Ui::AddIcon(object, "hint", icon, 44, "lineStrong");
        // First among its siblings, the hint is drawn behind the icon, bar and count that
        // BuildSlot has already added.
        hint.Owner().SetSiblingIndex(0);
        slot.m_BackgroundIcon = hint;
    };
}

}  // namespace

const Engine::Template HeadSlotTemplate("HeadSlot", WithHint("hat"));
const Engine::Template TorsoSlotTemplate("TorsoSlot", WithHint("shirt"));
const Engine::Template LegsSlotTemplate("LegsSlot", WithHint("man"));
const Engine::Template FeetSlotTemplate("FeetSlot", WithHint("shoe"));
const Engine::Template SightSlotTemplate("SightSlot", WithHint("search"));
const Engine::Template MagazineSlotTemplate("MagazineSlot", WithHint("ammo"));

ItemContainerUI& AddSlots(SceneObject& parent, std::string container, float cell, Engine::Vec2 size,
                          const Engine::Template& slot) {
    // The object gets a name in any case, but the view below keeps an empty one empty.
    auto& object = Ui::AddObject(parent, container.empty() ? "slots" : container);
    object.Get<Rect>()->Sized(size.x, size.y);
    auto& grid = object.Add<Engine::Grid>();
    grid.cell = Engine::Vec2(cell);
    // The gaps count towards the size a caller passes: two cells of 84 need 178.
    grid.spacing = Engine::Vec2(10);
    auto& view = object.Add<ItemContainerUI>();
    // Moved only here, since the name is still read above.
    view.m_ContainerName = std::move(container);
    view.m_SlotTemplate = slot;
    return view;
}

}  // namespace Velmora
