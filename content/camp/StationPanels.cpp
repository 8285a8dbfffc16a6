/*
 * Builds the screens of crate, campfire, repair bench and sell table from shared panel parts. Each
 * builder makes a panel, adds the screen's component to the place and hands it the labels, slots
 * and buttons it is to drive; what a button does is left to that component. The first three share
 * one place, while sales get a child of their own.
 */
#include "content/camp/StationPanels.h"

#include <string>

#include "content/camp/Items.h"
#include "content/camp/PackParts.h"
#include "content/camp/SlotParts.h"
#include "engine/render/Texture.h"
#include "engine/scene/Scenes.h"
#include "engine/ui/Ui.h"
#include "framework/Building/Placeables/SellStation.h"
#include "framework/UISystem/Gameplay/Crafting/RequirementUI.h"
#include "framework/UISystem/Gameplay/Inspectables/CampfireUI.h"
#include "framework/UISystem/Gameplay/Inspectables/FuelSelectorUI.h"
#include "framework/UISystem/Gameplay/Inspectables/ObjectInspectControllerUI.h"
#include "framework/UISystem/Gameplay/Inspectables/RepairStationUI.h"
#include "framework/UISystem/Gameplay/Inspectables/SellStationUI.h"
#include "framework/UISystem/Gameplay/Inspectables/StorageCrateUI.h"
#include "framework/UISystem/Gameplay/Items/ItemContainerUI.h"
#include "framework/UISystem/PanelUI.h"
#include "store/Utility/EventManager.h"

namespace Velmora {
namespace {

using Engine::ControlStyle;
using Engine::Rect;
using Engine::SceneObject;
using Engine::Stack;
using Engine::StackItem;
using Engine::Ui;
using namespace PackParts;
using namespace Trekmont::UISystem;

SceneObject& AddPicture(SceneObject& place, const std::string& piece, float size) {
    auto& image = Ui::AddObject(place, piece).Add<Engine::Image>();
    image.texture = Engine::Texture::Load("ui/pieces/" + piece + ".png");
    // It is only to look at, so the pointer goes through to what lies behind.
    image.takesPointer = false;
    image.Owner().Get<Rect>()->Sized(size, size);
    return image.Owner();
}

void AddCrate(SceneObject& place) {
    const auto parts = AddPanel(place, "Crate");
    auto& screen = place.Add<StorageCrateUI>();
    screen.m_Panel = parts.panel;
    // This relies on AddPanel having put the title into a child named text, which here becomes the
    // label for the station's name.
    screen.m_StationNameText = *parts.head.Find("text")->Get<Engine::Label>();
    // 460 is the height of five rows of 84 with four gaps of 10.
    screen.m_ItemContainer = AddSlots(parts.column, "", 84, {0, 460});
}

// The figure starts empty; it is returned so that the screen can write into it.
Engine::Label& AddFigure(SceneObject& row, const char* icon, const char* colour) {
    Ui::AddIcon(row, "icon", icon, 22, colour);
    return Ui::AddLabel(row, "figure", "", 19, "textOnDark");
}

FuelSelectorUI& AddFuelChoice(SceneObject& column) {
    auto& row = Ui::Row(column, "fuel", 10);
    row.Get<Rect>()->Sized(0, 56);
    auto& fuel = row.Add<FuelSelectorUI>();
    fuel.m_FuelProperty = Items::Fuel;
    fuel.m_PreviousBtn = Ui::AddButton(row, "previous fuel", ControlStyle::Dark, "", "previous");
    auto& chosen = Ui::Row(row, "chosen", 10);
    chosen.Get<Stack>()->along = Stack::Place::Middle;
    // Takes the width that the two buttons leave, so they stay at the edges whatever is shown
    // between them.
    chosen.Add<StackItem>().grow = 1;
    fuel.m_IconImg = Ui::AddIcon(chosen, "icon", "", 46, "textOnDark");
    fuel.m_CountText = Ui::AddLabel(chosen, "count", "", 20, "textOnDark");
    fuel.m_NextBtn = Ui::AddButton(row, "next fuel", ControlStyle::Dark, "", "next");
    return fuel;
}

/// For things that take a while. Its room is kept, or the buttons would move under the mouse.
Engine::Box& AddProgress(SceneObject& column) {
    // This object stays active and keeps its height of 14; only the track inside it is hidden.
    auto& room = Ui::AddObject(column, "room for progress");
    room.Get<Rect>()->Sized(0, 14);
    auto& progress = Ui::AddProgress(room, "progress", 0, "accent");
    auto& track = *progress.Owner().Parent();
    // The track is the parent of the part that fills up, so hiding it hides both. The inner part
    // is returned, because that is what the screen has to fill.
    track.Get<Rect>()->Fill();
    track.SetActive(false);
    return progress;
}

void AddCampfire(SceneObject& place) {
    const auto parts = AddPanel(place, "Campfire");
    auto& screen = place.Add<CampfireUI>();
    screen.m_Panel = parts.panel;
    auto& pictures = Ui::AddObject(parts.column, "pictures");
    pictures.Get<Rect>()->Sized(0, 122);
    // Both pictures lie in the same spot, one for a burning fire and one for a cold one, so the
    // screen can swap them without moving anything else. At 220 they are larger than the 122 kept
    // for them and reach beyond it.
    screen.m_Burning = AddPicture(pictures, "campfire_lit", 220);
    screen.m_Cold = AddPicture(pictures, "campfire", 220);
    for (auto* picture : {screen.m_Burning.Get(), screen.m_Cold.Get()}) picture->Get<Rect>()->anchoredPosition.y = 12;
    auto& figures = Ui::Row(parts.column, "figures", 8);
    figures.Get<Rect>()->Sized(0, 30);
    figures.Get<Stack>()->along = Stack::Place::Middle;
    screen.m_DurationText = AddFigure(figures, "clock", "textOnDarkMuted");
    screen.m_HeatText = AddFigure(figures, "fire", "accent");
    // Room for a single row of 84. The cooking template makes the bars show the cooked amount and
    // not the wear.
    screen.m_ItemContainer = AddSlots(parts.column, "", 84, {0, 90}, CookingSlotTemplate);
    screen.m_Progress = AddProgress(parts.column);
    AddGap(parts.column);
    // This has to come before the label below, which looks for the row named chosen that is made
    // in here.
    screen.m_FuelSelector = AddFuelChoice(parts.column);
    // It shares the row of the chosen fuel, so the words stand where icon and count are otherwise
    // seen.
    auto& missing =
        Ui::AddLabel(*screen.m_FuelSelector->Owner().Find("chosen"), "missing",
                     {"General1", "Missing", {Engine::Wording("General1", "Log")}}, 18, "textOnDark", false);
    missing.smallestSize = 13;
    screen.m_NoFuelText = missing;
    screen.m_StartFireBtn = AddButton(parts.column, ControlStyle::Primary, "Light fire", "fire");
    screen.m_AddFuelBtn = AddButton(parts.column, ControlStyle::Primary, "Add fuel", "plus");
    screen.m_ExtinguishBtn = AddButton(parts.column, ControlStyle::Dark, "Put out");
    // Lighting and putting out both take a while, the first twice as long, and the bar above is
    // there to show it.
    screen.m_StartFireDuration = 2;
    screen.m_StopFireDuration = 1;
    screen.m_FireStartAudio = {"clink"};
    screen.m_FireStartAudio.m_Volume = 0.45f;
}

void AddRepairBench(SceneObject& place) {
    // The rows are made in advance, so this is the most that can be listed: a fifth material would
    // have no row.
    constexpr int MostMaterials = 4;
    const auto parts = AddPanel(place, "Repair bench");
    auto& screen = place.Add<RepairStationUI>();
    screen.m_Panel = parts.panel;
    screen.m_StationNameText = *parts.head.Find("text")->Get<Engine::Label>();
    auto& bench = Ui::AddBox(parts.column, "bench",
                             {.fill = Engine::Theme::GetColour("surfaceDarkEdge"),
                              .radius = Engine::Theme::GetSize("radius.card")})
                      .Owner();
    bench.Get<Rect>()->Sized(0, 150);
    // Picture and slot stand side by side about the middle of the box: the picture, 150 wide at
    // -62, ends at 13, and the slot, 104 wide at 70, begins at 18.
    AddPicture(bench, "repair_bench", 150).Get<Rect>()->anchoredPosition.x = -62;
    // Cell and area are equally large, so there is room for just one item.
    screen.m_ContainerUI = AddSlots(bench, "", 104, {104, 104});
    screen.m_ContainerUI->Owner().Get<Rect>()->anchoredPosition.x = 70;
    screen.m_PlaceItemText = {"General1", "Place item"};
    screen.m_CanNotRepairItemText = {"General1", "Cannot repair"};
    auto& hint = AddText(parts.column, "Place item", 18, "textOnDarkMuted", false);
    hint.wraps = true;
    // The label starts with the first of the two texts set above; the screen holds both and can
    // exchange them.
    screen.m_PlaceItemMsg = hint;
    // Heading and rows have this one parent, so the screen can show or hide them together. It fits
    // its height to what it holds.
    auto& needed = Ui::Column(parts.column, "needed", 8);
    needed.Get<Stack>()->fits = true;
    AddText(needed, "Needed", 17, "textOnDarkMuted");
    for (int i = 0; i < MostMaterials; ++i) {
        auto& row = Ui::Row(needed, "material", 12);
        row.Get<Rect>()->Sized(0, 38);
        auto& material = AddMaterial(row, 34, 18);
        material.m_WithName = true;
        AddGap(row);
        // The mark stands at the end of the row, outside what AddMaterial made, so it has to be
        // handed over separately.
        material.m_EnoughMark = Ui::AddIcon(row, "enough", "check", 22, "positiveOnDark");
        screen.m_RequiredItemUIs.emplace_back(material);
    }
    screen.m_RequiredItemsRoot = needed;
    AddGap(parts.column);
    screen.m_Progress = AddProgress(parts.column);
    screen.m_RepairButton = AddButton(parts.column, ControlStyle::Primary, "Repair", "wrench");
}

/// In a place of its own, which unfolds.
SceneObject& AddSellTable(SceneObject& left) {
    // The panel gets a parent of its own, which is returned: whoever unfolds it moves the whole
    // panel and nothing of the other stations.
    auto& place = Ui::AddObject(left, "sales");
    place.Get<Rect>()->Fill();
    const auto parts = AddPanel(place, "Sell area");
    auto& screen = place.Add<SellStationUI>();
    screen.m_Panel = parts.panel;
    AddText(parts.column, "Sell hint", 17, "textOnDarkMuted", false).smallestSize = 11;  // there is room for one line
    // Four rows of 84 and three gaps of 10.
    screen.m_ItemContainerUI = AddSlots(parts.column, "", 84, {0, 366});
    AddGap(parts.column);
    auto& total = Ui::Row(parts.column, "total", 8);
    total.Get<Rect>()->Sized(0, 30);
    // The word grows to fill the row, which pushes the sum to its far end.
    AddText(total, "Total", 18, "textOnDarkMuted").Owner().Add<StackItem>().grow = 1;
    screen.m_TotalSellPriceext = Ui::AddLabel(total, "sum", "", 24, "positiveOnDark");
    screen.m_SellButton = AddButton(parts.column, ControlStyle::Primary, "Sell", "coin");
    // Controller and station are looked up only when the event comes, so neither has to exist
    // while the panels are being built. With several sell tables in the scenes, the first one
    // found is opened.
    EventManager::OpenSellStationUI_Action.Add(&screen, [&screen] {
        screen.Owner().GetInParents<ObjectInspectControllerUI>()->OnInteract(
            Engine::Scenes::FindFirst<Trekmont::SellStation>());
    });
    return place;
}

}  // namespace

SceneObject& AddStationPanels(SceneObject& place) {
    AddCrate(place);
    AddCampfire(place);
    AddRepairBench(place);
    return AddSellTable(place);
}

}  // namespace Velmora
