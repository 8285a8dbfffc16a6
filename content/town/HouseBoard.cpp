/*
 * Puts a board in the street whose screen has two windows: houses for sale, and the houses that
 * the player owns. AddHouseBoard makes the stand and its device, lays both windows over each other
 * on the page and lets one button swap them. AddHouseAdverts and AddOwnHouses fill any window they
 * are given. They build the labels, photos and lists, and hand them to components on that window,
 * which hold them from then on. The two templates describe one cell of each list.
 */
#include "content/town/HouseBoard.h"

#include "content/computer/ComputerParts.h"
#include "content/furniture/Props.h"
#include "content/furniture/Slender.h"
#include "content/screens/ScreenParts.h"
#include "content/screens/WindowParts.h"
#include "content/town/DeviceScreen.h"
#include "content/town/Prints.h"
#include "content/town/TownPlan.h"
#include "engine/physics/Layers.h"
#include "engine/scene/Scenes.h"
#include "engine/scene/Template.h"
#include "engine/ui/LongList.h"
#include "framework/UISystem/MessagePlace.h"
#include "legacy/Game/Devices/Device.h"
#include "legacy/Game/House/AIHouseSellHouseInfoUI.h"
#include "legacy/Game/House/HomeAdsEmptySlot.h"
#include "legacy/Game/House/HouseAdvertPhotosUI.h"
#include "legacy/Game/House/HouseAdvertsUI.h"
#include "legacy/Game/House/RentedHouseListUI.h"
#include "legacy/Game/House/RentedHouseListUiContentTemplate.h"

namespace Velmora {
namespace {

using Engine::Label;
using Engine::Rect;
using Engine::SceneObject;
using Engine::Stack;
using Engine::StackItem;
using Engine::Ui;

// Width and gap of the figure columns. The headings and the cells of OwnHouse both use them, which
// keeps each heading above its figures.
constexpr float Figure = 118, Between = 16;

// Makes a wording from the "Houses" table; `entry` is the key in it.
Engine::Wording Text(const char* entry) { return {"Houses", entry}; }

// An empty size is for callers that stretch the photo or let it grow afterwards.
Engine::Image& AddPhoto(SceneObject& parent, Engine::Vec2 size) {
    auto& photo = Ui::AddObject(parent, "photo").Add<Engine::Image>();
    // Photos lie on buttons, and would otherwise catch the clicks meant for them.
    photo.takesPointer = false;
    photo.cornerRadius = 12;
    photo.Owner().Get<Rect>()->Sized(size.x, size.y);
    return photo;
}

// A cell of the adverts list. Its labels are made empty and stored in HomeAdsEmptySlot.
const Engine::Template Advert("HouseAdvert", [](SceneObject& cell) {
    auto& button = WindowParts::BuildCard(cell);
    auto& slot = cell.Add<Hollwick::HomeAdsEmptySlot>();
    slot.button = button;
    auto& row = Ui::Row(button.Owner(), "row", 14);
    // Takes the row out of the card's own stacking, so that the Fill below decides its place. With
    // 8 above and below, a card 92 high leaves 76 for the photo's 74.
    row.Add<StackItem>().ignored = true;
    row.Get<Rect>()->Fill(10, 8, 20, 8);
    slot.houseImage = AddPhoto(row, {118, 74});
    auto& words = Ui::Column(row, "words", 1);
    // The words take the spare width, which pushes the price to the right end.
    words.Add<StackItem>().grow = 1;
    slot.advertTitleText = Ui::AddLabel(words, "title", "", 21);
    slot.advertTitleText->smallestSize = 15;
    auto& facts = Ui::Row(words, "facts", 14);
    slot.houseNoText = Ui::AddLabel(facts, "number", "", 17, "textMuted");
    slot.roomNumberText = Ui::AddLabel(facts, "rooms", "", 17, "textMuted", false);
    slot.grossText = Ui::AddLabel(facts, "gross", "", 17, "textMuted", false);
    slot.statusText = Ui::AddLabel(words, "status", "", 17);
    slot.priceText = Ui::AddLabel(row, "price", "", 24);
});

Label& AddFigure(SceneObject& row, const char* name, const Engine::Wording& text, float size) {
    auto& label = Ui::AddLabel(row, name, text, size);
    label.align = Engine::Align::Centre;
    label.Owner().Get<Rect>()->Sized(Figure, 0);
    return label;
}

// A cell of the own houses list. The cell itself is the row, so its children stand in the order
// they are added. The four figures at the end must keep the order of the headings in AddOwnHouses:
// next rent, tenant leaves, back to owner, unpaid rents.
const Engine::Template OwnHouse("OwnHouse", [](SceneObject& cell) {
    cell.Require<Rect>();
    cell.Add<Engine::Box>().style = {.fill = Engine::Theme::GetColour("surfaceRaised"), .radius = 18};
    auto& row = cell.Add<Stack>();
    row.axis = Stack::Axis::Row;
    row.across = Stack::Place::Middle;
    row.spacing = Between;
    row.left = 12;
    row.right = 22;
    row.bottom = 28;  // for the line about money
    auto& house = cell.Add<Hollwick::RentedHouseListUiContentTemplate>();
    auto& photos = Ui::AddButton(cell, "house photos", Engine::ControlStyle::Card, "");
    ScreenParts::AddClickSound(photos);
    photos.Owner().Get<Rect>()->Sized(115, 72);
    photos.cornerRadius = 12;
    house.photosButton = photos;
    house.houseImage = AddPhoto(photos.Owner(), {});
    // Both steps are needed for the photo to cover the button: the stack must leave it alone, and
    // Fill then stretches it from its empty size.
    house.houseImage->Owner().Add<StackItem>().ignored = true;
    house.houseImage->Owner().Get<Rect>()->Fill();
    auto& words = Ui::Column(cell, "words", 3);
    words.Add<StackItem>().grow = 1;
    house.houseNoText = Ui::AddLabel(words, "number", "", 21);
    house.districtText = Ui::AddLabel(words, "district", "", 17, "textMuted", false);
    house.isOnRentedOrNoText = Ui::AddLabel(words, "status", "", 17, "positive");
    house.moneyText = Ui::AddLabel(cell, "money", "", 15, "textMuted", false);
    house.moneyText->smallestSize = 12;
    house.moneyText->Owner().Add<StackItem>().ignored = true;
    house.moneyText->Owner().Get<Rect>()->Across(0, 22, 6).size.x = -32;
    house.daysLeftToRentText = AddFigure(cell, "rent", "", 21);
    house.daysLeftToContractEndTimeText = AddFigure(cell, "lease", "", 21);
    house.daysLeftToComissionContractEndTimeText = AddFigure(cell, "contract", "", 21);
    house.numberOfUnpaidRentText = AddFigure(cell, "unpaid", "", 21);
});

/// Over everything else in its window.
Hollwick::HouseAdvertPhotosUI& AddHousePhotos(SceneObject& window) {
    constexpr float Size = 236;
    // Sits on the window and not on the panel, which starts hidden, so the component isn't
    // switched off along with it.
    auto& photos = window.Add<Hollwick::HouseAdvertPhotosUI>();
    auto& panel = Ui::AddButton(window, "house photo page", Engine::ControlStyle::Card, "");
    panel.Owner().Get<Rect>()->Fill(24, 16, 24, 16);
    panel.Owner().SetActive(false);
    photos.photoPanel = panel;
    auto& column = Ui::Column(panel.Owner(), "column", 12);
    column.Add<StackItem>().ignored = true;
    column.Get<Rect>()->Sized(0, 0);
    // The column starts at size zero and grows with its contents.
    column.Get<Stack>()->fits = true;
    column.Get<Stack>()->across = Stack::Place::Middle;
    photos.houseNoText = Ui::AddLabel(column, "number", "", 24);
    for (int line = 0; line < 2; ++line) {
        auto& row = Ui::Row(column, "row", 12);
        row.Get<Stack>()->fits = true;
        // Stored row by row, so the index is line * 2 + i: the first photo of the second row is
        // number 2. Two photos and the gap make a row 484 wide.
        for (int i = 0; i < 2; ++i) photos.photos.emplace_back(AddPhoto(row, {Size, Size}));
    }
    return photos;
}

// Both windows of the board get this same place, so one of them has to be inactive at any time.
SceneObject& AddWindow(SceneObject& page, const char* name) {
    auto& window = Ui::AddBox(page, name, {.fill = Engine::Theme::GetColour("surface"), .radius = 24}).Owner();
    window.Get<Rect>()->Fill(24, 88, 24, 20);
    return window;
}

}  // namespace

// Fills a window with the list of adverts on one side and the chosen house on the other.
// HouseAdvertsUI holds the list, the map button and the notice for when nobody sells; the details
// of the house are with AIHouseSellHouseInfoUI.
void AddHouseAdverts(SceneObject& window) {
    const auto sides = WindowParts::AddListAndPanel(window);
    auto& adverts = window.Add<Hollwick::HouseAdvertsUI>();
    adverts.list = WindowParts::AddList(sides.list, "adverts", Advert, {0, 92});

    auto& card = Ui::Column(sides.panel, "house", 2);
    card.Add<StackItem>().grow = 1;
    auto& info = card.Add<Hollwick::AIHouseSellHouseInfoUI>();
    adverts.info = info;
    info.mainPhoto = AddPhoto(card, {});
    // The photo has no height of its own and takes what the rest of the card leaves.
    info.mainPhoto->Owner().Add<StackItem>().grow = 1;
    auto& head = Ui::Row(card, "head", 12);
    auto& words = Ui::Column(head, "words", 2);
    words.Add<StackItem>().grow = 1;
    info.titleText = Ui::AddLabel(words, "number", "", 17, "textMuted");
    info.priceText = Ui::AddLabel(words, "price", "", 30);
    auto& dirt = Ui::AddObject(head, "dirt");
    dirt.Get<Rect>()->Sized(76, 76);
    auto& ring = dirt.Add<Engine::Ring>();
    ring.colour = Engine::Theme::GetColour("textMuted");
    // Derived from the ring's colour, so that must be set first.
    ring.track = ring.colour.WithAlpha(0.2f);
    info.cleanCircleFill = ring;
    // Places a label inside the ring by its distance from top and bottom. Of the 76, "percent"
    // with 16 and 34 keeps a strip 26 high, and the word below it, with 38 and 18, one of 20. The
    // width is 52 for both, hence the small smallestSize.
    const auto addWithin = [&dirt](const char* name, const Engine::Wording& text, float size, float top, float bottom) {
        auto& label = Ui::AddLabel(dirt, name, text, size);
        label.align = Engine::Align::Centre;
        label.smallestSize = 9;
        label.Owner().Get<Rect>()->Fill(12, top, 12, bottom);
        return Engine::Ref(label);
    };
    info.cleanCirclePercentText = addWithin("percent", "", 17, 16, 34);
    addWithin("word", Text("Dirt"), 13, 38, 18);

    // Adds a line with a heading to the card and returns the label for its value. The height is
    // set on the label's parent, which is the whole line.
    const auto add = [&card](const char* entry) {
        auto& figure = ComputerParts::AddFigure(card, Text(entry));
        figure.Owner().Parent()->Get<Rect>()->Sized(0, 26);  // leaves the photo more room
        return Engine::Ref(figure);
    };
    // A braced list is evaluated from left to right, so the lines appear on the card in this
    // order. To move a line, the fields of the struct have to move too. Note that havePoolText is
    // the value beside "Garage".
    info.texts = {.distritText = add("District"),
                  .grossText = add("Floor area"),
                  .roomNumberText = add("Inside"),
                  .houseTypeText = add("Building"),
                  .furnishedText = add("Furnished"),
                  .havePoolText = add("Garage"),
                  .distanceToSchoolText = add("To the school"),
                  .distanceToCityText = add("To the city")};
    Ui::AddObject(card, "gap").Get<Rect>()->Sized(0, 8);
    adverts.showOnMap = WindowParts::AddMainButton(card, "show on the map", Text("Show on the map"));
    auto& hint = Ui::Row(sides.list, "hint", 8);
    hint.Get<Rect>()->Sized(0, 26);
    Ui::AddIcon(hint, "icon", "info", 22, "selected");
    auto& where = Ui::AddLabel(hint, "text", Text("Where to buy"), 17, "textMuted", false);
    where.smallestSize = 12;
    where.Owner().Add<StackItem>().grow = 1;

    // Shares the panel with the house card, and both grow. With both active they would split the
    // height, so HouseAdvertsUI gets the object to switch.
    auto& nobody = Ui::AddLabel(sides.panel, "nobody sells", Text("Nobody sells"), 20, "textMuted", false);
    nobody.align = Engine::Align::Centre;
    nobody.wraps = true;
    nobody.Owner().Add<StackItem>().grow = 1;
    adverts.nobodySells = nobody.Owner();
}

// Fills a window with a row of headings, the list of own houses below it, and a notice for when
// there are none.
void AddOwnHouses(SceneObject& window) {
    auto& column = Ui::Column(window, "column", 10);
    column.Get<Rect>()->Fill(24, 16, 24, 0);
    auto& heads = Ui::Row(column, "heads", Between);
    heads.Get<Rect>()->Sized(0, 40);
    // Cells keep 22 free on their right; the other 20 are for the scroll bar.
    heads.Get<Stack>()->right = 42;  // where the cards end, beside the bar
    // Takes the spare width, as the photo and words do in a cell, so the headings are pushed to
    // the right like the figures.
    Ui::AddObject(heads, "room").Add<StackItem>().grow = 1;
    for (const char* entry : {"Next rent", "Tenant leaves", "Back to owner", "Unpaid rents"}) {
        auto& head = AddFigure(heads, entry, Text(entry), 17);
        head.wraps = true;
        head.smallestSize = 12;
    }
    auto& houses = window.Add<Hollwick::RentedHouseListUI>();
    houses.list = WindowParts::AddList(column, "own houses", OwnHouse, {0, 116});
    auto& none = Ui::AddLabel(window, "no houses", Text("No houses"), 22, "textMuted");
    none.align = Engine::Align::Centre;
    // The notice covers most of the window and must let clicks through to the list.
    none.takesPointer = false;
    none.wraps = true;
    none.Owner().Get<Rect>()->Fill(60);
    houses.noHaveHouseInRenText = none.Owner();
    // Added last, so that the photo page lies over the list and the notice.
    houses.photos = AddHousePhotos(window);
}

void AddHouseBoard(Engine::Scene& scene) {
    auto& stand = scene.Add("house board");
    constexpr float AtTheKerb = TownPlan::Road + 0.45f, Beside = 0.55f;  // so that it hides no house
    stand.SetPose({TownPlan::HousesForSale.from - Beside, 0, TownPlan::MainStreet + AtTheKerb},
                  Engine::FromEuler({0, FacingNorth, 0}));
    AddModel(stand, "plot/board", {}, 0, Print("plan"));
    MakeSolid(stand);
    BlockCarCamera(stand);
    MakeUsable(stand);
    auto& board = stand.Add<Hollwick::Device>();
    board.SetInteractionText(Text("Houses for sale"));

    const auto screen = AddDeviceScreen(board, "house screen");
    screen.page.Add<Trekmont::UISystem::MessagePlace>();
    auto& adverts = AddWindow(screen.page, "for sale");
    auto& own = AddWindow(screen.page, "own");
    AddHouseAdverts(adverts);
    AddOwnHouses(own);
    // Hidden to match the button's first wording, "My houses".
    own.SetActive(false);
    auto& other = Ui::AddButton(screen.top, "other houses", Engine::ControlStyle::Dark, Text("My houses"), "home");
    ScreenParts::AddClickSound(other);
    // The captured names are references to objects of the scene, so they stay valid after this
    // function has returned, as long as the screen exists.
    other.OnClick.Add(&board, [&adverts, &own, &other] {
        // The window's own state serves as the switch, so no flag can get out of step. On the
        // first press `own` is inactive: showsOwn becomes true, the adverts go, and the button
        // offers "Houses for sale", which is where the next press leads.
        const bool showsOwn = !own.ActiveSelf();
        adverts.SetActive(!showsOwn);
        own.SetActive(showsOwn);
        other.SetText(Text(showsOwn ? "Houses for sale" : "My houses"));
    });
}

}  // namespace Velmora
