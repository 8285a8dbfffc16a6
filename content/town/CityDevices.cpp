/*
 * Builds four kinds of street device in code: a bank machine, a bus line with five stops, a
 * newspaper stand and two garages with cars. AddCityDevices is the way in and fixes where they
 * stand; the helpers above it create the scene objects and the screens, then hand labels, buttons
 * and panels to components such as Atm, TeleportHolder and NewsPaper. The builders share no
 * changing state, so the devices do not depend on one another. Inside a builder the order of calls
 * does matter, because it sets the order of children in a row or column.
 */
#include "content/town/CityDevices.h"

#include "content/data/Palette.h"
#include "content/furniture/Points.h"
#include "content/furniture/Props.h"
#include "content/furniture/Slender.h"
#include "content/scenes/PlayMode.h"
#include "content/screens/Hud.h"
#include "content/screens/HudParts.h"
#include "content/screens/ScreenParts.h"
#include "content/screens/WindowParts.h"
#include "content/town/CarModels.h"
#include "content/town/DeviceScreen.h"
#include "content/town/Garages.h"
#include "content/town/Houses.h"
#include "content/town/Prints.h"
#include "content/town/SolidNumber.h"
#include "content/town/TownMap.h"
#include "content/town/TownPlan.h"
#include "engine/physics/Collider.h"
#include "engine/physics/Layers.h"
#include "engine/render/Mesh.h"
#include "engine/render/MeshRenderer.h"
#include "engine/render/SolidText.h"
#include "engine/render/Texture.h"
#include "engine/scene/Scenes.h"
#include "engine/scene/Template.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/CanvasGroup.h"
#include "engine/ui/LongList.h"
#include "engine/ui/Ui.h"
#include "framework/UISystem/CardRow.h"
#include "framework/UISystem/ReadingSide.h"
#include "legacy/Game/Atm/Atm.h"
#include "legacy/Game/Atm/AtmUIManager.h"
#include "legacy/Game/Atm/CreditScreenDesign.h"
#include "legacy/Game/Atm/InstallmentLine.h"
#include "legacy/Game/Atm/InstallmentScreenDesign.h"
#include "legacy/Game/City/InteractiveButton.h"
#include "legacy/Game/City/StationUIButton.h"
#include "legacy/Game/City/TeleportHolder.h"
#include "legacy/Game/City/TeleportPlayerBehaviour.h"
#include "legacy/Game/Garage/GarageDoorController.h"
#include "legacy/Game/NewsPaper/NewsPaper.h"
#include "legacy/Game/NewsPaper/NewsPaperUIManager.h"

namespace Velmora {
namespace {

using Engine::ControlStyle;
using Engine::Rect;
using Engine::SceneObject;
using Engine::Stack;
using Engine::Theme;
using Engine::Ui;
using Engine::Vec3;
using Trekmont::UISystem::CardRow;

// --- the bank -----------------------------------------------------------------------------------------------------

Engine::Wording BankText(const char* entry) { return {"ATMTable", entry}; }

// The action is an entry of ATMTable, not the text itself. The row's height is fixed here because
// the credit page is a plain column; rows of the instalment list get theirs from the list instead.
CardRow& AddRow(SceneObject& panel, const char* action) {
    auto& row = Ui::AddObject(panel, "row");
    row.Get<Rect>()->Sized(0, 92);
    auto& card = WindowParts::BuildCardRow(row, BankText(action));
    card.tile->SetActive(false);
    card.name->fontSize = 26;
    return card;
}

// The builder for one cell of the instalment list. It sets no size, since AddBankScreen gives the
// list its cell size of {0, 76}. The InstallmentLine keeps hold of the row and of the cell's
// CanvasGroup.
const Engine::Template InstallmentRow("InstallmentRow", [](SceneObject& cell) {
    auto& line = cell.Add<Hollwick::InstallmentLine>();
    line.row = WindowParts::BuildCardRow(cell, BankText("Pay"));
    line.row->tile->SetActive(false);
    line.look = cell.Add<Engine::CanvasGroup>();
});

// A page starts hidden while the home stays active, so the machine opens on its home. The margin
// of 96 leaves room for the head row, which ends at 22 + 60 = 82.
SceneObject& AddBankPage(SceneObject& glass, const char* name) {
    auto& panel = Ui::Column(glass, name, 14);
    panel.Get<Rect>()->Fill(40, 96, 40, 24);
    panel.SetActive(false);
    return panel;
}

// The entry serves both as the object's name and as the key of its text, so changing it changes
// the two together. The text wraps within a fixed height of 160.
Engine::Label& AddMessage(SceneObject& panel, const char* entry) {
    auto& label = Ui::AddLabel(panel, entry, BankText(entry), 24, "textMuted");
    label.align = Engine::Align::Centre;
    label.wraps = true;
    label.Owner().Get<Rect>()->Sized(0, 160);
    return label;
}

// Fills the part of the glass that shows first: a welcome beside four choices. Three of the
// buttons are handed to the AtmUIManager and get no click action here apart from their sound.
void AddBankHome(SceneObject& glass, Hollwick::AtmUIManager& ui, Hollwick::Atm& atm) {
    auto& home = Ui::Row(glass, "home", 40);
    home.Get<Rect>()->Fill(48);
    home.Get<Stack>()->across = Stack::Place::Middle;
    ui.home = home;
    auto& welcome = Ui::Column(home, "welcome", 22);
    welcome.Get<Rect>()->Sized(330, 220);
    welcome.Get<Stack>()->across = Stack::Place::Middle;
    // The radius is half of the 148 the box measures, which makes it a circle. The two numbers
    // have to change together.
    auto& bankIcon = Ui::AddBox(welcome, "mark", {.fill = Theme::GetColour("surfaceDark"), .radius = 74}).Owner();
    bankIcon.Get<Rect>()->Sized(148, 148);
    Ui::AddIcon(bankIcon, "bank", "bank", 76, "accent").Owner().Get<Rect>()->At({0.5f, 0.5f});
    Ui::AddLabel(welcome, "question", BankText("What can we do for you?"), 22);

    auto& choices = Ui::AddObject(home, "choices");
    choices.Get<Rect>()->Sized(560, 320);
    auto& grid = choices.Add<Engine::Grid>();
    // Two cells and a gap take 2 * 270 + 18 = 558 of the 560 in width, and 2 * 148 + 18 = 314 of
    // the 320 in height, so the four buttons form two rows of two. Larger cells or gaps need a
    // larger box.
    grid.cell = {270, 148};
    grid.spacing = {18, 18};
    // Looks up the child named "icon" and uses it unchecked, so a choice has to be given an icon.
    // The column axis puts icon and text one above the other instead of side by side.
    const auto add = [&](const char* entry, const char* icon) -> Engine::Button& {
        auto& button = Ui::AddButton(choices, entry, ControlStyle::Plain, BankText(entry), icon);
        button.Owner().Get<Stack>()->axis = Stack::Axis::Column;
        button.Owner().Find("icon")->Get<Rect>()->Sized(44, 44);
        ScreenParts::AddClickSound(button);
        return button;
    };
    ui.walletButton = add("Wallet", "wallet");
    ui.creditScreenOpenButton = add("Credit", "coin");
    ui.installmentPayButton = add("Instalments", "bill");
    auto& quitButton = add("Quit", "leave");
    // Quit opens no page, so it is bound straight to the Atm and the AtmUIManager gets no
    // reference to it.
    quitButton.OnClick.Add(&atm, &Hollwick::Atm::Close);
}

// Puts the AtmUIManager on the glass and fills its fields page by page. The Atm gets its link to
// the manager before the pages are built, and the two pages with a design component are linked
// with it in both directions.
void AddBankScreen(Hollwick::Atm& atm) {
    const auto screen = AddDeviceScreen(atm, "bank screen");
    MoveMessagesFor(screen.page);
    auto& front = Ui::AddBox(screen.page, "front", {.fill = Theme::GetColour("wallpaper")}).Owner();
    front.Get<Rect>()->Fill(-80, 0, -80, 0);
    // Goes to the first place among the children, so that it lies beneath what the page already
    // holds. The negative margins let it reach 80 past the page on the left and right.
    front.SetSiblingIndex(0);
    auto& frame = Ui::AddBox(screen.page, "frame", {.fill = Theme::GetColour("surfaceDark"), .radius = 30}).Owner();
    frame.Get<Rect>()->At({0.5f, 0.5f}, {0, -26}).Sized(1040, 520);
    auto& glass = Ui::AddBox(frame, "glass", {.fill = Theme::GetColour("surface"), .radius = 16}).Owner();
    glass.Get<Rect>()->Fill(20);
    auto& ui = glass.Add<Hollwick::AtmUIManager>();
    atm.atmUIManager = ui;
    AddBankHome(glass, ui, atm);

    auto& head = Ui::Row(glass, "head", 16);
    head.Get<Rect>()->Across(1, 60, 22);
    head.Get<Stack>()->left = 40;
    auto& back = Ui::AddButton(head, "bank home", ControlStyle::Plain, "", "home");
    back.Owner().Get<Rect>()->Sized(56, 56);
    ui.homeButton = back;
    // Title, card holder and sum are created without text; this file only sets their look and
    // passes them on.
    ui.title = Ui::AddLabel(head, "title", "", 28);

    auto& wallet = AddBankPage(glass, "wallet page");
    ui.moneyPanel = wallet;
    ui.cardholderName = Ui::AddLabel(wallet, "card holder", "", 26, "textMuted", false);
    ui.cardholderName->align = Engine::Align::Centre;
    ui.cardholderName->Owner().Get<Rect>()->Sized(0, 60);
    ui.bankofMoney = Ui::AddLabel(wallet, "sum", "", 64);
    ui.bankofMoney->align = Engine::Align::Centre;
    ui.bankofMoney->Owner().Get<Rect>()->Sized(0, 140);

    auto& credit = AddBankPage(glass, "credit page");
    auto& offers = credit.Add<Hollwick::CreditScreenDesign>();
    offers.atmUIManager = ui;
    ui.creditPanel = offers;
    // Fills as many rows as credits has places, so the number of offers is decided by
    // CreditScreenDesign and not here. The message follows the loop and therefore stands below the
    // rows.
    for (auto& row : offers.credits) row = AddRow(credit, "Take");
    ui.userCreditInfoMessage = AddMessage(credit, "You have a credit");

    auto& install = AddBankPage(glass, "instalments page");
    auto& instalments = install.Add<Hollwick::InstallmentScreenDesign>();
    instalments.atmUIManager = ui;
    ui.installPanel = instalments;
    ui.installFinishedMessage = AddMessage(install, "Nothing to pay");
    // The list comes after the message in the column. It is given the template rather than
    // finished rows, as the number of instalments is not known here.
    instalments.installmentList = WindowParts::AddList(install, "instalments", InstallmentRow, {0, 76});
}

// The Atm has to be added before the view and the screen, since both are attached to it. The
// positions of the sign and the view are in the machine's own space, so they move and turn with
// it.
void AddBank(Engine::Scene& scene, Vec3 place, float yaw) {
    auto& machine =
        AddStreetThing(scene, "bank machine", place, yaw, "pavement/bank_machine", Print("cash", "accent", "cream"));
    AddSolidWord(machine, {"Houses", "Board bank"}, {0, 1.645f, 0.362f}, 0.24f, "accent", 0.78f);
    auto& atm = machine.Add<Hollwick::Atm>();
    atm.SetInteractionText({"General1", "ATM"});
    AddDeviceView(atm, {0, 1.42f, 0.95f}, {0, 1.30f, 0}, 50);
    AddBankScreen(atm);
}

// --- the bus ------------------------------------------------------------------------------------------------------

struct Stop {
    // An entry of the General table, used for the ticket and for the mark on the map. It also
    // names the ticket's button.
    const char* name;
    Vec3 place;
    float yaw;
};

// Shared by AddStop and AddBusLine: the thread is placed by the same numbers as the marks it runs
// through, so a change here keeps the two aligned.
constexpr float StopHeight = 84, StopMark = 30, StopPadding = 26;
constexpr int Fare = 10;  // the same there and back

/// Its ticket, and its place on the line.
void AddStop(SceneObject& panel, const char* name, Hollwick::TeleportHolder& line) {
    // The button itself is the row. Its stack is set to start at the left, and mark, name and
    // price become its children, so a press anywhere along the ticket counts for the stop.
    auto& button = Ui::AddButton(panel, name, ControlStyle::Tool, {"General", name});
    button.cornerRadius = 20;
    auto& row = button.Owner();
    row.Get<Rect>()->Sized(0, StopHeight);
    auto& stack = *row.Get<Stack>();
    stack.along = Stack::Place::Start;
    stack.spacing = 22;
    stack.left = stack.right = StopPadding;
    ScreenParts::AddClickSound(button);
    auto& entry = row.Add<Hollwick::StationUIButton>();
    entry.button = button;
    entry.mark = Ui::AddBox(row, "mark", {.fill = {}, .radius = StopMark / 2});
    // The button already has its label by now, and a new child goes to the end; this brings the
    // mark in front of the name.
    entry.mark->Owner().SetSiblingIndex(0);
    entry.mark->Owner().Get<Rect>()->Sized(StopMark, StopMark);
    entry.core = Ui::AddBox(entry.mark->Owner(), "core", {.fill = {}, .radius = 7});
    entry.core->Owner().Get<Rect>()->Sized(14, 14);
    auto& label = Ui::LabelOf(row);
    label.fontSize = 24;
    label.smallestSize = 16;
    // The name takes the width that is left, which pushes the price to the far end of the ticket.
    label.Owner().Require<Engine::StackItem>().grow = 1;
    entry.priceText = Ui::AddLabel(row, "price", "", 22);
    line.StationButtons.emplace_back(entry);
}

// Builds one screen for the whole line and one shelter for each stop. The TeleportHolder collects
// the points, fares, buttons and tickets, along with the two canvases, which both start hidden.
void AddBusLine(Engine::Scene& scene) {
    using namespace TownPlan;
    constexpr float Away = FrontAway + 0.75f;  // out of the way of those who walk
    // Stops on the plus side of a street face south and those on the minus side face north, so the
    // shelters open towards the road. The order here is also the order of the tickets.
    constexpr Stop Stops[] = {{"Casino", {-37.6f, 0, MainStreet + Away}, FacingSouth},
                              {"Main Street", {22.5f, 0, MainStreet + Away}, FacingSouth},
                              {"Motel", {14.7f, 0, MainStreet - Away}, FacingNorth},
                              {"Garden Street", {52.8f, 0, BackStreet - Away}, FacingNorth},
                              {"Back Street", {-52.8f, 0, BackStreet + Away}, FacingSouth}};
    constexpr float Knees = 0.5f;
    auto& object = scene.Add("bus line");
    auto& line = object.Add<Hollwick::TeleportHolder>();
    auto& canvas = ScreenParts::AddCanvas(object, "bus screen", 12);
    canvas.SetActive(false);
    auto card = ScreenParts::AddSmallPanel(canvas, "bus", "Where to?");
    // The header is reached through the close button's parent, so that button has to stay a direct
    // child of it.
    auto& header = *card.close.Owner().Parent();
    AddMoney(header);
    // AddMoney adds to the end of the header, behind the close button; this puts the button last
    // again. The bus icon then goes to the front, which leaves the close button at the end.
    card.close.Owner().SetSiblingIndex(header.ChildCount() - 1);
    auto& bus = Ui::AddIcon(header, "bus", "bus", 34, "accent").Owner();
    bus.SetSiblingIndex(0);
    card.root.Get<Rect>()->size.x = 620;
    auto& thread = Ui::AddObject(card.content, "thread").Add<Engine::Stitches>();
    thread.colour = Theme::GetColour("accent");
    // Without this the column would lay the thread out as one more ticket and push the stops down.
    // It is added before the tickets, so it lies beneath their marks.
    thread.Owner().Add<Engine::StackItem>().ignored = true;
    // Half a row is left free at both ends, 84 / 2 = 42, so the thread runs from the middle of the
    // first ticket to the middle of the last.
    auto& course = thread.Owner().Get<Rect>()->Fill(0, StopHeight / 2, 0, StopHeight / 2);
    // Pulls the right anchor to the left edge, so that size.x is a plain width of 3. The position
    // is then 26 + 30 / 2 = 41, the middle of the marks.
    course.anchorMax.x = 0;
    course.size.x = 3;
    course.anchoredPosition.x = StopPadding + StopMark / 2;
    // One pass adds one entry to TeleportPoints, teleportPrices, interactiveButtons and, through
    // AddStop, StationButtons. The same index therefore means the same stop in the four lists;
    // leaving one out would shift the stops after it.
    for (const auto& [name, place, yaw] : Stops) {
        auto& shelter = AddModel(object, "pavement/bus_stop", place, yaw, Print("poster"));
        MakeSolidAsSeen(shelter);  // one can step in, and aim past its posts
        // Passes on just the part of the mesh from the ground up to 0.5, so the roof does not
        // count towards the ground kept free. The model needs a MeshRenderer with a mesh, as
        // neither is checked.
        KeepFree(shelter, SliceOf(*shelter.Get<Engine::MeshRenderer>()->mesh, 0, Knees));
        KeepOutOfView(shelter);
        MakeUsable(shelter);
        auto& station = shelter.Add<Hollwick::TeleportPlayerBehaviour>();
        // Given in the shelter's own space, 1.2 in front of it, so the point turns with the
        // shelter's yaw and the rider does not arrive inside it.
        station.teleportPosition = AddPoint(shelter, "arrival", {0, 0.1f, 1.2f});
        line.TeleportPoints.emplace_back(station);
        line.teleportPrices.push_back(Fare);
        auto& stop = shelter.Add<Hollwick::InteractiveButton>();
        line.interactiveButtons.emplace_back(stop);
        stop.m_PressAudio = {"tab"};
        stop.SetInteractionText({"General", "BusStopInteract"});
        stop.SetDescriptionText({"General", "BusStopInteractDescription"});
        MarkOnMap(shelter, {"General", name}, "bus", "selected");
        // The shelters share one screen, so they are given the same close button.
        stop.closeButton = card.close;
        AddStop(card.content, name, line);
    }
    auto& ride = ScreenParts::AddCanvas(object, "ride", 14);
    ride.SetActive(false);
    // Comes first so that the icon and the words lie on top of it.
    Ui::AddBox(ride, "ground", {.fill = Theme::GetColour("surfaceDark")}).Owner().Get<Rect>()->Fill();
    auto& words = Ui::Column(ride, "words", 18);
    words.Get<Rect>()->Sized(500, 150);
    words.Get<Stack>()->across = Stack::Place::Middle;
    Ui::AddIcon(words, "bus", "bus", 84, "accent");
    Ui::AddLabel(words, "text", {"General", "Traveling"}, 26, "textOnDark");
    line.portImage = ride;
    line.stationGroup = canvas;
}

// --- the newspaper ------------------------------------------------------------------------------------------------

/// On the copies that hang above the counter, and on those that lie there.
void WriteFrontPages(SceneObject& stand) {
    constexpr float Apart = 0.44f, Leans = -4, Lies = -90;
    const auto write = [&stand](Vec3 place, float pitch) {
        auto& name = AddSolidWord(stand, {"NewspaperTable", "The City Post"}, place, 0.05f, "charcoal", 0.23f).Owner();
        name.SetLocalEuler({pitch, 0, 0});
        // Flattens the solid letters to a twentieth of their depth, so they look printed on the
        // paper.
        name.SetLocalScale({1, 1, 0.05f});
    };
    for (int i = 0; i < 3; ++i) {
        const float x = 0.66f - Apart * static_cast<float>(i);
        write({x, 2.19f, 0.647f}, Leans);
        // The remainder makes the three piles differ in height: i = 0 gives 1.109, i = 1 gives
        // 1.144 and i = 2 gives 1.074. The names have to lie at these heights to rest on the top
        // copies.
        write({x, 1.074f + 0.035f * static_cast<float>((i + 1) % 3), 0.27f}, Lies);
    }
}

// The page to read is a world canvas lying on the counter, while AddDeviceScreen supplies the
// screen that goes with it. The labels are created first and handed to NewsPaper and
// NewsPaperUIManager at the end.
void AddNewspaper(Engine::Scene& scene, Vec3 place, float yaw) {
    constexpr Vec3 OnTheCounter{-0.74f, 1.03f, 0.5f};
    auto& stand =
        AddStreetThing(scene, "news stand", place, yaw, "pavement/news_stand", Print("page", "accent", "coral"));
    AddSolidWord(stand, {"Houses", "Board news"}, {0, 2.53f, 0.886f}, 0.34f, "cream", 1.14f);
    WriteFrontPages(stand);
    auto& paper = stand.Add<Hollwick::NewsPaper>();
    const auto text = [](const char* entry) { return Engine::Wording("NewspaperTable", entry); };
    paper.SetInteractionText(text("NewsPaper"));
    AddDeviceScreen(paper, "newspaper screen");
    auto& board = stand.AddChild("paper");
    board.SetLocalPosition(OnTheCounter);
    // The pitch of 90 lays the paper flat. A yaw of 174 is six degrees short of a half turn, so it
    // lies slightly askew.
    board.SetLocalEuler({90, 174, 0});
    auto& canvas = board.Add<Engine::Canvas>();
    canvas.space = Engine::Canvas::Space::World;
    canvas.worldSize = {880, 640};
    // Turns layout units into world size: 880 * 0.0006 = 0.528 wide and 640 * 0.0006 = 0.384 deep.
    canvas.worldScale = 0.0006f;
    paper.paper = canvas;
    auto& sheet = Ui::AddBox(board, "sheet", {.fill = Engine::Colour::FromHex("#FBF6E9"), .radius = 6}).Owner();
    sheet.Get<Rect>()->Fill();
    auto& column = Ui::Column(sheet, "column", 14);
    column.Get<Rect>()->Fill(44, 26, 44, 30);
    auto& head = Ui::Row(column, "head", 10);
    head.Get<Rect>()->Sized(0, 60);
    paper.dayNameText = Ui::AddLabel(head, "day", "", 17, "textMuted", false);
    // As wide as the price at the other end, which keeps the growing name between them in the
    // middle of the sheet.
    paper.dayNameText->Owner().Get<Rect>()->Sized(150, 0);
    auto& name = Ui::AddLabel(head, "name", text("The City Post"), 44);
    name.align = Engine::Align::Centre;
    name.Owner().Add<Engine::StackItem>().grow = 1;
    Ui::AddLabel(head, "price", text("Price"), 17, "textMuted", false).Owner().Get<Rect>()->Sized(150, 0);
    // Child 2 is the price, after day and name. A label put in before it would be aligned in its
    // place.
    head.Child(2).Get<Engine::Label>()->align = Engine::Align::Right;
    for (const float thick : {4.0f, 2.0f})
        Ui::AddBox(column, "line", {.fill = Theme::GetColour("text")}).Owner().Get<Rect>()->Sized(0, thick);
    auto& title = Ui::AddLabel(column, "title", "", 42);
    title.wraps = true;
    title.smallestSize = 30;
    title.lineHeight = 1.1f;
    // Room for two lines: 2 * 42 * 1.1 is about 92.
    title.Owner().Get<Rect>()->Sized(0, 96);
    auto& page = Ui::Row(column, "page", 28);
    // Takes the height that is left: 640 - 56 for margins, 162 for head, lines and title, and four
    // gaps of 14 leave 366. The picture needs 362, so there are just 4 to spare.
    page.Add<Engine::StackItem>().grow = 1;
    page.Get<Stack>()->across = Stack::Place::Start;
    auto& picture = Ui::AddObject(page, "picture").Add<Engine::Image>();
    picture.Owner().Get<Rect>()->Sized(480, 362);
    paper.newPaperImage = picture;
    // The texture goes to the NewsPaper, not to the image, which is created without one.
    paper.newsPaperStorageWarSprite = Engine::Texture::Load("town/paper.jpg");
    auto& words = Ui::Column(page, "words", 14);
    words.Get<Rect>()->Sized(0, 362);
    // Gets the width beside the picture: 792 inside the margins, less 480 and the gap of 28,
    // leaves 284.
    words.Add<Engine::StackItem>().grow = 1;
    auto& story = Ui::AddLabel(words, "story", "", 20, "text", false);
    story.wraps = true;
    story.alignVertical = Engine::AlignVertical::Top;
    story.lineHeight = 1.4f;
    // The story gets what the stitches, the quote and two gaps leave of 362, which is 248, or
    // eight lines of 20 * 1.4 = 28.
    story.Owner().Add<Engine::StackItem>().grow = 1;
    auto& stitches = Ui::AddObject(words, "stitches").Add<Engine::Stitches>();
    stitches.colour = Theme::GetColour("accent");
    stitches.Owner().Get<Rect>()->Sized(0, 2);
    paper.sozText = Ui::AddLabel(words, "quote", "", 20);
    paper.sozText->wraps = true;
    paper.sozText->Owner().Get<Rect>()->Sized(0, 84);
    auto& print = board.Add<Hollwick::NewsPaperUIManager>();
    paper.headerText = title;
    paper.haberText = story;
    // The price is the one label of the sheet that is not in this list.
    print.newsPaperTexts = {paper.dayNameText, name, title, story, paper.sozText};
    paper.newsPaperUIManager = print;
    board.Add<Trekmont::UISystem::ReadingSide>();
}

// --- garages ------------------------------------------------------------------------------------------------------

/// With somebody's car in it. Everybody may open it.
void AddGarageHouse(Engine::Scene& scene, const char* name, Vec3 place, float yaw, HousePlan plan, const char* car) {
    // In the garage's own space, 3.2 behind its front and just above the floor.
    constexpr Vec3 Middle{0.45f, 0.02f, -3.2f};
    auto& garage = AddSaved(scene, name);
    garage.SetPose(place, Engine::FromEuler({0, yaw, 0}));
    auto& house = AddHouse(garage, plan, {}, 0);
    MakeGarageDoor(house);
    // Gives one wall to the left edge and one to the right, centred half way along the depth,
    // which runs from 0 back to -Deep.
    for (const float side : {-0.5f, 0.5f})
        AddSideWall(house, {side * HousePlan::Wide, 0, -HousePlan::Deep / 2}, 1, Cloth(plan.wall, plan.wood));
    // The name completes the model's path, so "city" loads "car/city". The car belongs to the
    // garage object and not to the house, and takes its pose from there.
    AddModel(garage, std::string("car/") + car, Middle, 0, Lacquer(*Cloth("coral", "cream")));
}

}  // namespace

void AddCityDevices(Engine::Scene& scene) {
    using namespace TownPlan;
    // 0.45 nearer to the street than FrontAway; the bus stops use the same base but stand 0.75
    // beyond it.
    constexpr float AtTheWall = FrontAway - 0.45f;
    AddBank(scene, {-5.1f, 0, MainStreet + AtTheWall}, FacingSouth);
    AddNewspaper(scene, {2, 0, MainStreet - FrontAway - 0.55f}, FacingNorth);  // before the fence of the park
    AddBusLine(scene);
    // Both garages take place and yaw from Cars, which keeps them in one row, 6 apart.
    AddGarageHouse(scene, "garage 1", Cars.At(-52), Cars.yaw, {{"garage", "hip"}, "#BCD0D6", "brick"}, "city");
    AddGarageHouse(scene, "garage 2", Cars.At(-46), Cars.yaw, {{"garage", "hip"}, "#F0DDBB", "accent"}, "pickup");
}

}  // namespace Velmora
