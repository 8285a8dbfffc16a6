/*
 * Builds the wheel in which the belt's items are chosen: slots around a circle, the chosen item's
 * texts in the middle, and a key on the hud to open it. WheelParts supplies the frame, the item
 * behaviours are added on top, and ItemWheelUI gets references to all the parts. Most of the work
 * is this wiring, so a part that is replaced has to be handed to the wheel again.
 */
#include "content/camp/WheelScreen.h"

#include "content/camp/PlayerInventory.h"
#include "content/camp/SlotParts.h"
#include "content/screens/ActionKeyMaker.h"
#include "content/screens/WheelParts.h"
#include "engine/scene/SceneObject.h"
#include "engine/ui/Ui.h"
#include "framework/UISystem/Gameplay/Items/ItemContainerUI.h"
#include "framework/UISystem/Gameplay/Items/ItemDragHandler.h"
#include "framework/UISystem/Gameplay/Items/ItemInspectorUI.h"
#include "framework/UISystem/Gameplay/Items/ItemWheelUI.h"
#include "framework/UISystem/Gameplay/Items/WheelSlotUI.h"
#include "store/UI/KeyboardUI/KeyboardUI_Template.h"

namespace Velmora {
namespace {

using Engine::Rect;
using Engine::SceneObject;
using Engine::Ui;
using namespace Trekmont::UISystem;

WheelSlotUI& AddSlot(SceneObject& circle, int index) {
    const auto made = WheelParts::AddSlot(circle, index, BeltSize);
    auto& slot = made.object.Add<WheelSlotUI>();
    FillSlot(slot);
    made.object.Add<DisableItemDragAndDrop>().m_DisableDragging = true;  // things can only be put in here
    slot.m_Ground = made.ground;
    slot.m_SelectionGraphicColor = Engine::Theme::GetColour("surfaceDark");
    slot.m_SelectionGraphicHighlightedColor = Engine::Theme::GetColour("surfaceRaised");
    slot.m_SelectionGraphic = made.held;
    return slot;
}

// Fills in the wheel's arrow and empty text on the way, and returns the inspector for the caller
// to store.
ItemInspectorUI& AddMiddle(ItemWheelUI& wheel, SceneObject& circle) {
    auto& disc = WheelParts::AddMiddle(circle);
    wheel.m_DirectionArrow = WheelParts::AddArrow(disc, 26);
    auto& lines = Ui::Column(disc, "lines", 6);
    lines.Get<Rect>()->Sized(190, 150);
    lines.Get<Engine::Stack>()->along = Engine::Stack::Place::Middle;
    // The three texts differ only in size, colour and weight; they stack in the order of these
    // calls.
    const auto add = [&lines](float size, const char* colour, bool bold) -> Engine::Label& {
        auto& label = Ui::AddLabel(lines, "text", "", size, colour, bold);
        label.align = Engine::Align::Centre;
        return label;
    };
    auto& texts = disc.Add<ItemInspectorUI>();
    texts.m_InspectorPanel = lines;
    texts.m_NameText = add(25, "textOnDark", true);
    // A long name may shrink from 25 to 17, while the description keeps its size and wraps.
    texts.m_NameText->smallestSize = 17;
    texts.m_DescriptionText = add(16, "textOnDarkMuted", false);
    texts.m_DescriptionText->wraps = true;
    texts.m_WeightText = add(16, "textOnDarkMuted", true);
    // Lies on the same disc as the lines and not among them, since it takes their place when there
    // is nothing to describe.
    auto& empty = Ui::AddLabel(disc, "empty", {"General1", "Empty belt"}, 17, "textOnDarkMuted", false);
    empty.align = Engine::Align::Centre;
    empty.wraps = true;
    empty.Owner().Get<Rect>()->Sized(170, 90);
    wheel.m_EmptyText = empty.Owner();
    return texts;
}

}  // namespace

void AddWheelScreen(SceneObject& screen, SceneObject& hud) {
    const auto [view, circle] = WheelParts::Add<ItemWheelUI>(screen, hud);
    view.m_ContainerName = "Belt";
    // Corners rounded by half the size make the square a disc.
    const Engine::BoxStyle disc{.fill = Engine::Theme::GetColour("surfaceDark"), .radius = WheelParts::Size / 2};
    auto& ground = Ui::AddBox(circle, "ground", disc).Owner();
    ground.Get<Rect>()->Fill();
    ground.SetActive(false);
    view.m_GroundWhenAssigning = ground;
    // The position in m_WheelSlots equals the index that places the slot on the circle, so both
    // have to run in the same order.
    for (int i = 0; i < BeltSize; ++i) view.m_WheelSlots.emplace_back(AddSlot(circle, i));
    // Goes on the circle because it links child slots, and the slots are children of the circle.
    auto& belt = circle.Add<ItemContainerUI>();
    belt.m_SlotLinkMethod = ItemContainerUI::SlotLinkMethod::LinkChildSlots;
    view.m_Container = belt;
    view.m_Texts = AddMiddle(view, circle);
    view.m_Circle = circle;
    // Holds `view` by reference: the wheel has to live as long as the drop zone does.
    circle.Add<ItemDropSafeZone>().m_SlotAt = [&view](Engine::Vec2 point) { return view.SlotAt(point); };
    // The shade lies beside the circle, not in it, hence the step up to the parent.
    view.m_Shade = circle.Parent()->Find("shade");
    view.m_OffsetWhenAssigning = {420, 0};  // over the description of the chosen item
    // Inactive objects are searched too, as the screen may still be closed while it is built.
    view.m_Drag = screen.GetInChildren<ItemDragHandler>(Engine::Inactive::Include);

    auto& key = ActionKeyMaker::AddAtSide(hud, {"Tools", "wheel"}, Inputs::InputKeyType::Tools, 276);
    WheelParts::OpenWith(key, view);
}

}  // namespace Velmora
