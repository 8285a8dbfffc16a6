/*
 * Lays out the car dealer's page, with a list of cars on one side and a panel about one car on the
 * other. CarRow describes a list entry, and both it and the panel use the same framed picture. The
 * builder only makes the widgets and hands them to CarStoreUI, CarStoreItem and CarFeaturesCard,
 * so names, prices and pictures stay empty here.
 */
#include "content/screens/CarStoreScreen.h"

#include "content/computer/ComputerParts.h"
#include "content/screens/TownPages.h"
#include "content/screens/WindowParts.h"
#include "engine/scene/Template.h"
#include "engine/ui/LongList.h"
#include "engine/ui/Ui.h"
#include "legacy/Game/Car/CarFeaturesCard.h"
#include "legacy/Game/Car/CarStoreItem.h"
#include "legacy/Game/Car/CarStoreUI.h"

namespace Velmora {
namespace {

using Engine::Rect;
using Engine::SceneObject;
using Engine::Stack;
using Engine::StackItem;
using Engine::Theme;
using Engine::Ui;

/// A car in its own colours on a coloured ground.
Engine::Image& AddCarPicture(SceneObject& parent, float width, float height, const char* ground) {
    auto& frame = Ui::AddBox(parent, "frame", {.fill = Theme::GetColour(ground), .radius = 14}).Owner();
    frame.Get<Rect>()->Sized(width, height);
    auto& picture = Ui::AddObject(frame, "picture").Add<Engine::Image>();
    // Leaves a margin of 6 on every side, so a frame of 150 by 78 holds a picture of 138 by 66.
    picture.Owner().Get<Rect>()->Fill(6);
    // Lets clicks on the picture reach the card's button behind it.
    picture.takesPointer = false;
    return picture;
}

const Engine::Template CarRow("CarStoreItem", [](SceneObject& cell) {
    auto& item = cell.Add<Hollwick::CarStoreItem>();
    item.button = WindowParts::BuildCard(cell);
    // The button's own object already has a Stack, so it serves as the row and the whole card can
    // be clicked.
    auto& row = item.button->Owner();
    row.Get<Stack>()->spacing = 18;
    row.Get<Stack>()->left = 12;
    row.Get<Stack>()->right = 22;
    item.carIcon = AddCarPicture(row, 150, 78, "surface");
    auto& words = Ui::Column(row, "words", 2);
    // The words take the spare width, which pushes the price to the right edge of the row.
    words.Add<StackItem>().grow = 1;
    item.name = Ui::AddLabel(words, "name", "", 22);
    item.year = Ui::AddLabel(words, "year", "", 17, "textMuted", false);
    item.priceText = Ui::AddLabel(row, "price", "", 24);
});

}  // namespace

void AddCarStoreScreen(SceneObject& screen) {
    const auto made = TownPages::Add<Hollwick::CarStoreUI>(screen, "car dealer", {"CarStore", "Car dealer"});
    auto& store = made.page;
    const auto sides = WindowParts::AddListAndPanel(made.content);
    // Entries are 98 high, which leaves 20 around the 78-high picture.
    store.list = WindowParts::AddList(sides.list, "cars", CarRow, {0, 98});
    auto& panel = sides.panel;
    // The card sits on the panel itself, and the store keeps a reference to it. The features are
    // numbered in display order: the year is the first, in the head, and the other four are
    // figures below.
    auto& card = panel.Add<Hollwick::CarFeaturesCard>();
    store.card = card;
    card.carIcon = AddCarPicture(panel, 0, 196, "selectedSoft");
    auto& head = Ui::Row(panel, "head", 8);
    head.Get<Rect>()->Sized(0, 46);
    card.carName = Ui::AddLabel(head, "name", "", 28);
    card.carName->Owner().Add<StackItem>().grow = 1;
    card.feature1 = Ui::AddLabel(head, "year", "", 18, "textMuted");
    card.feature2 = ComputerParts::AddFigure(panel, {"CarStore", "Top speed"});
    card.feature3 = ComputerParts::AddFigure(panel, {"CarStore", "Engine"});
    card.feature4 = ComputerParts::AddFigure(panel, {"CarStore", "Wheels"});
    card.feature5 = ComputerParts::AddFigure(panel, {"CarStore", "Stickers"});
    // An empty object that takes up the remaining height and so keeps the buy button at the bottom
    // of the panel.
    Ui::AddObject(panel, "room").Add<StackItem>().grow = 1;
    store.buy = WindowParts::AddMainButton(panel, "buy car", {"General", "Buy"});
}

}  // namespace Velmora
