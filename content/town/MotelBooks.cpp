/*
 * Builds the window in which the player looks after the motel. AddMotelBooks makes the window with
 * its tab strip, and one helper per tab then fills the page that they share. Each helper creates a
 * legacy UI component, hands it the labels, lists and buttons it has to work with, and appends an
 * entry to pageTabsSettings, so the entries stand in the order of the calls. Invoice rows and room
 * cards are only described as templates here and passed to the lists.
 */
#include "content/town/MotelBooks.h"

#include "content/people/PersonLook.h"
#include "content/screens/FaceCards.h"
#include "content/screens/WindowParts.h"
#include "engine/render/Texture.h"
#include "engine/scene/Template.h"
#include "engine/ui/LongList.h"
#include "framework/UISystem/CardRow.h"
#include "legacy/Game/Hotel/AdvertsUI.h"
#include "legacy/Game/Hotel/ReportsUI.h"
#include "legacy/Game/Hotel/RoomUI.h"
#include "legacy/Game/Hotel/RoomsUI.h"
#include "legacy/Game/Hotel/WorkersUI.h"
#include "store/ScriptableObjects/Billboard/BillboardScriptableObject.h"

namespace Velmora {
namespace {

using namespace Hollwick::Motel;
using Engine::Rect;
using Engine::SceneObject;
using Engine::Template;
using Engine::Theme;
using Engine::Ui;
using Trekmont::UISystem::CardRow;

Engine::Wording Text(const char* entry) { return {"Motel", entry}; }

// An invoice row is a plain card row with a "Pay" action. Its tile is where AddRow puts an icon;
// invoices have none, so the tile is switched off instead of staying as an empty square.
const Template MotelRow("MotelRow", [](SceneObject& object) {
    auto& card = WindowParts::BuildCardRow(object, Text("Pay"));
    card.tile->SetActive(false);
});
const Template RoomCard("MotelRoom", [](SceneObject& cell) {
    constexpr float Edge = 20;
    cell.Require<Rect>();
    Engine::BoxStyle card{.fill = Theme::GetColour("surfaceRaised"), .radius = Theme::GetSize("radius.card")};
    Theme::AddShadow(card, "card");
    cell.Add<Engine::Box>().style = card;
    auto& room = cell.Add<RoomUI>();
    auto& bed = Ui::AddObject(cell, "bed").Add<Engine::Image>();
    bed.texture = Engine::Texture::Load("ui/home/doublebed.png");
    bed.Owner().Get<Rect>()->At({1, 1}, {-Edge, -44}).Sized(120, 96);
    room.bed = bed;
    room.roomNoText = Ui::AddLabel(cell, "name", "", 24);
    // The label stretches across the card, so its width is given as what to take off: 20 on each
    // side, which leaves 250 of the 290 that AddRoomsTab sets.
    room.roomNoText->Owner().Get<Rect>()->Across(1, 34, 14).size.x = -2 * Edge;
    // Both badges go to the same spot in the upper left corner, so showing the two together would
    // lay one over the other.
    const auto addBadge = [&cell](const char* text, const char* fill, const char* colour, const char* icon) {
        auto& badge = Ui::AddBadge(cell, text, Text(text), fill, colour, icon).Owner();
        badge.Get<Rect>()->At({0, 1}, {Edge, -54});
        badge.Get<Engine::Stack>()->fits = true;
        return Engine::Ref<SceneObject>(badge);
    };
    room.full = addBadge("RoomIsFull", "surfaceDark", "textOnDark", "staff");
    room.empty = addBadge("RoomIsEmpty", "positiveSoft", "positive", "check");
    auto& dirt = Ui::Row(cell, "dirt");
    dirt.Get<Rect>()->Across(0, 26, 34).size.x = -2 * Edge;
    // The word takes up all spare width, which pushes the value to the right end of the row.
    Ui::AddLabel(dirt, "word", Text("Dirt"), 17, "textMuted", false).Owner().Add<Engine::StackItem>().grow = 1;
    room.dirtvalueText = Ui::AddLabel(dirt, "value", "", 17);
    room.dirt = Ui::AddProgress(cell, "bar", 0, "lineStrong");
    // What AddProgress returns sits inside another object, and it is that parent which has to be
    // laid across the foot of the card.
    room.dirt->Owner().Parent()->Get<Rect>()->Across(0, 10, 18).size.x = -2 * Edge;
});

// The action serves three times: as the object's name, as the entry for its words and so as the
// key that must exist in the Motel texts.
CardRow& AddRow(SceneObject& rows, const char* icon, const char* action) {
    auto& object = Ui::AddObject(rows, action);
    object.Get<Rect>()->Sized(0, 92);
    auto& card = WindowParts::BuildCardRow(object, Text(action));
    Ui::AddIcon(*card.tile, "icon", icon, 40, "text").Owner().Get<Rect>()->At({0.5f, 0.5f});
    return card;
}

void AddRoomsTab(ComputerParts::Window& window, SceneObject& page) {
    auto& tab = ComputerParts::AddWindow<RoomsUI>(page, "rooms");
    auto& column = Ui::Column(tab.Owner(), "column");
    column.Get<Rect>()->Fill(Theme::GetSize("space.screenEdge"));
    tab.roomUiList = WindowParts::AddList(column, "rooms", RoomCard, {290, 196});
    tab.noHaveRoomText = WindowParts::AddEmptyMessage(tab.Owner());
    window.pageTabsSettings.push_back({"Motel", "Rooms", tab, 0, ""});
}

void AddIncomeTab(ComputerParts::Window& window, SceneObject& page) {
    auto& tab = ComputerParts::AddWindow<ReportsUI>(page, "income");
    const auto sides = WindowParts::AddListAndPanel(tab.Owner(), WindowParts::PanelSide::Start);
    Ui::AddLabel(sides.panel, "earned", Text("Earned by the rooms"), 22).align = Engine::Align::Centre;
    auto& display = Ui::AddBox(sides.panel, "display", {.fill = Theme::GetColour("surfaceDark"), .radius = 18}).Owner();
    display.Get<Rect>()->Sized(0, 108);
    auto& sum = Ui::AddLabel(display, "sum", "", 52, "positiveOnDark");
    sum.align = Engine::Align::Centre;
    sum.Owner().Get<Rect>()->Fill();
    // An empty object that takes the spare height, so that the button added after it ends up at
    // the bottom of the panel.
    Ui::AddObject(sides.panel, "room").Add<Engine::StackItem>().grow = 1;
    tab.totalIncomeValueText = sum;
    tab.takeMoneyButton = WindowParts::AddMainButton(sides.panel, "take money", Text("Take money"));
    tab.invoicesText = Ui::AddLabel(sides.list, "open", Text("Open invoices"), 22);
    tab.noInvoicesText = WindowParts::AddEmptyMessage(sides.list, {"ATMTable", "Nothing to pay"});
    tab.invoiceTemplates = WindowParts::AddList(sides.list, "invoices", MotelRow, {0, 88});
    window.pageTabsSettings.push_back({"Motel", "Income", tab, 0, ""});
}

void AddStaffTab(ComputerParts::Window& window, SceneObject& page) {
    auto& tab = ComputerParts::AddWindow<WorkersUI>(page, "staff");
    tab.list = AddFaceCards(tab.Owner(), "motel staff");
    // The name is an entry for the title, and with " text" behind it the entry for the
    // description: "Cleaner" also needs "Cleaner text". The look picks the portrait by number, so
    // 9 loads ui/people/9.png, and ground is the colour behind it.
    const auto add = [&tab](WorkerType type, int price, const char* name, int look, const char* ground) {
        Data::Picture portrait;
        portrait.colour = Engine::Colour::FromHex(ground);
        portrait.texture = Engine::Texture::Load("ui/people/" + std::to_string(look) + ".png");
        tab.workers.push_back({type, price, name, std::string(name) + " text", portrait});
    };
    constexpr int securityBuyPrice = 750, receptionBuyPrice = 600, cleanerBuyPrice = 900;
    add(WorkerType::Reception, receptionBuyPrice, "Receptionist", MotelLooks::Receptionist, "#F7D9A8");
    add(WorkerType::Cleaner, cleanerBuyPrice, "Cleaner", MotelLooks::Cleaner, "#F2C9C2");
    add(WorkerType::Security, securityBuyPrice, "Guard", LookOf("Guard"), "#CFE0EE");
    window.pageTabsSettings.push_back({"Motel", "Staff", tab, 0, ""});
}

void AddAdvertsTab(ComputerParts::Window& window, SceneObject& page) {
    auto& tab = ComputerParts::AddWindow<AdvertsUI>(page, "adverts");
    // The terms sit on the tab's own object, beside the AdvertsUI: a price of 400 and a duration
    // of 3 days.
    auto& terms = tab.Owner().Add<BillboardScriptableObject>();
    terms.adsPrice = 400;
    terms.adsTime_Day = 3;
    auto& rows = WindowParts::AddRows(tab.Owner());
    // Goes by reference, so each slot of the component receives a row of its own. How many rows
    // there are is decided by the size of templates in AdvertsUI, not here.
    for (auto& row : tab.templates) row = AddRow(rows, "megaphone", "Advertise");
    window.pageTabsSettings.push_back({"Motel", "Adverts", tab, 0, ""});
}

}  // namespace

ComputerParts::Window& AddMotelBooks(SceneObject& parent) {
    auto& window = ComputerParts::AddWindow(parent, "motel books");
    const auto tabs = ComputerParts::AddTabs(window);
    AddRoomsTab(window, tabs.page);
    AddIncomeTab(window, tabs.page);
    AddStaffTab(window, tabs.page);
    AddAdvertsTab(window, tabs.page);
    return window;
}

}  // namespace Velmora
