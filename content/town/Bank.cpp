/*
 * Puts the bank machine into the street and builds the screen the player uses on it. AddBank
 * creates the machine and its Atm first, since the view and the screen are both attached to that
 * component. AddBankScreen then adds an AtmUIManager to the glass and gives it the home choices,
 * the head with title and home button, and a page each for wallet, credit and instalments. These
 * pages start hidden while home is left showing. Credit and instalments have a component of their
 * own that is linked with the manager in both directions.
 */
#include "content/town/Bank.h"

#include "content/furniture/Points.h"
#include "content/screens/ScreenParts.h"
#include "content/screens/WindowParts.h"
#include "content/town/DeviceScreen.h"
#include "content/town/Prints.h"
#include "content/town/SolidNumber.h"
#include "content/town/TownMap.h"
#include "content/town/TownPlan.h"
#include "engine/scene/Scenes.h"
#include "engine/scene/Template.h"
#include "engine/ui/CanvasGroup.h"
#include "engine/ui/LongList.h"
#include "engine/ui/Ui.h"
#include "framework/UISystem/CardRow.h"
#include "framework/UISystem/MessagePlace.h"
#include "legacy/Game/Atm/Atm.h"
#include "legacy/Game/Atm/AtmUIManager.h"
#include "legacy/Game/Atm/CreditScreenDesign.h"
#include "legacy/Game/Atm/InstallmentLine.h"
#include "legacy/Game/Atm/InstallmentScreenDesign.h"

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

// The entry is the key in the bank's own table and, in AddMessage and on the home buttons, also
// the object's name.
Engine::Wording BankText(const char* entry) { return {"ATMTable", entry}; }

CardRow& AddRow(SceneObject& panel, const char* action) {
    auto& row = Ui::AddObject(panel, "row");
    row.Get<Rect>()->Sized(0, 92);
    auto& card = WindowParts::BuildCardRow(row, BankText(action));
    // A card row has room for a picture tile. These offers have no picture, so the tile is
    // switched off.
    card.tile->SetActive(false);
    card.name->fontSize = 26;
    return card;
}

const Engine::Template InstallmentRow("InstallmentRow", [](SceneObject& cell) {
    auto& line = cell.Add<Hollwick::InstallmentLine>();
    line.row = WindowParts::BuildCardRow(cell, BankText("Pay"));
    line.row->tile->SetActive(false);
    // A group over the whole cell, so that the line can change the look of everything in it at
    // once.
    line.look = cell.Add<Engine::CanvasGroup>();
});

SceneObject& AddBankPage(SceneObject& glass, const char* name) {
    auto& panel = Ui::Column(glass, name, 14);
    // The head is 60 high and starts 22 below the top of the glass, so it ends at 82. A top margin
    // of 96 keeps the page 14 clear of it.
    panel.Get<Rect>()->Fill(40, 96, 40, 24);
    panel.SetActive(false);
    return panel;
}

Engine::Label& AddMessage(SceneObject& panel, const char* entry) {
    auto& label = Ui::AddLabel(panel, entry, BankText(entry), 24, "textMuted");
    label.align = Engine::Align::Centre;
    label.wraps = true;
    label.Owner().Get<Rect>()->Sized(0, 160);
    return label;
}

void AddBankHome(SceneObject& glass, Hollwick::AtmUIManager& ui, Hollwick::Atm& atm) {
    auto& home = Ui::Row(glass, "home", 40);
    home.Get<Rect>()->Fill(48);
    home.Get<Stack>()->across = Stack::Place::Middle;
    ui.home = home;
    auto& welcome = Ui::Column(home, "welcome", 22);
    welcome.Get<Rect>()->Sized(330, 220);
    welcome.Get<Stack>()->across = Stack::Place::Middle;
    // A radius of 74 on a box of 148 makes a circle.
    auto& bankIcon = Ui::AddBox(welcome, "mark", {.fill = Theme::GetColour("surfaceDark"), .radius = 74}).Owner();
    bankIcon.Get<Rect>()->Sized(148, 148);
    Ui::AddIcon(bankIcon, "bank", "bank", 76, "accent").Owner().Get<Rect>()->At({0.5f, 0.5f});
    Ui::AddLabel(welcome, "question", BankText("What can we do for you?"), 22);

    auto& choices = Ui::AddObject(home, "choices");
    choices.Get<Rect>()->Sized(560, 320);
    auto& grid = choices.Add<Engine::Grid>();
    // Two columns and two rows fit the 560 x 320 given above: 2 * 270 + 18 = 558 and 2 * 148 + 18
    // = 314. A fifth choice would need a new size.
    grid.cell = {270, 148};
    grid.spacing = {18, 18};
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
    // Quit closes the machine itself and so goes straight to the Atm. The other three buttons are
    // handed to the manager instead.
    quitButton.OnClick.Add(&atm, &Hollwick::Atm::Close);
}

void AddBankScreen(Hollwick::Atm& atm) {
    const auto screen = AddDeviceScreen(atm, "bank screen");
    screen.page.Add<Trekmont::UISystem::MessagePlace>();
    auto& front = Ui::AddBox(screen.page, "front", {.fill = Theme::GetColour("wallpaper")}).Owner();
    front.Get<Rect>()->Fill(-80, 0, -80, 0);
    // The page already has children from AddDeviceScreen. Moving the backdrop to the first place
    // puts it behind them.
    front.SetSiblingIndex(0);
    auto& frame = Ui::AddBox(screen.page, "frame", {.fill = Theme::GetColour("surfaceDark"), .radius = 30}).Owner();
    frame.Get<Rect>()->At({0.5f, 0.5f}, {0, -26}).Sized(1040, 520);
    auto& glass = Ui::AddBox(frame, "glass", {.fill = Theme::GetColour("surface"), .radius = 16}).Owner();
    // Leaves a frame of 20 all round, so the glass is 1000 x 480.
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
    // Makes as many rows as CreditScreenDesign has places for. The loop variable is a reference,
    // so each row is stored in its place.
    for (auto& row : offers.credits) row = AddRow(credit, "Take");
    ui.userCreditInfoMessage = AddMessage(credit, "You have a credit");

    auto& install = AddBankPage(glass, "instalments page");
    auto& instalments = install.Add<Hollwick::InstallmentScreenDesign>();
    instalments.atmUIManager = ui;
    ui.installPanel = instalments;
    ui.installFinishedMessage = AddMessage(install, "Nothing to pay");
    // The list builds its cells from the template, 76 high, so the number of instalments need not
    // be known here.
    instalments.installmentList = WindowParts::AddList(install, "instalments", InstallmentRow, {0, 76});
}

}  // namespace

void AddBank(Engine::Scene& scene) {
    constexpr Vec3 Place{-5.1f, 0, TownPlan::MainStreet + TownPlan::FrontAway - 0.45f};
    auto& machine = AddStreetThing(scene, "bank machine", Place, FacingSouth, "pavement/bank_machine",
                                   Print("cash", "accent", "cream"));
    AddSolidWord(machine, {"Houses", "Board bank"}, {0, 1.645f, 0.362f}, 0.24f, "accent", 0.78f);
    auto& atm = machine.Add<Hollwick::Atm>();
    // Aside, or it would hide its neighbours on the map.
    MarkOnMap(AddPoint(machine, "map place", {-0.75f, 0, -1.15f}), {"General1", "ATM"}, "bank", "surfaceDarkControl");
    // The view stands 0.95 in front of the machine at a height of 1.42 and looks at a point 0.12
    // lower, so slightly downwards.
    AddDeviceView(atm, {0, 1.42f, 0.95f}, {0, 1.30f, 0}, 50);
    AddBankScreen(atm);
}

}  // namespace Velmora
