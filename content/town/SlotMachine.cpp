/*
 * Assembles a slot machine from its model, three reels and an arm, and connects them to the
 * controller that runs the game. A device on the same object gives the player a view of it, with a
 * screen for the prices and the money status, and a hint that floats in that view. Clicking the
 * hint calls Pull() on the controller, and the controller's OnResult brings the change of money
 * back to the screen.
 */
#include "content/town/SlotMachine.h"

#include <utility>

#include "content/data/Palette.h"
#include "content/furniture/Points.h"
#include "content/screens/HudParts.h"
#include "content/town/CasinoParts.h"
#include "content/town/DeviceScreen.h"
#include "content/town/Prints.h"
#include "content/town/WideView.h"
#include "engine/physics/Layers.h"
#include "engine/scene/SceneObject.h"
#include "engine/text/NumberFormat.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/Ui.h"
#include "legacy/Game/Casino/CasinoUIManager.h"
#include "legacy/Game/Casino/MachineArm.h"
#include "legacy/Game/Casino/SlotMachineIntreact.h"
#include "legacy/Utility/OutlinableZumo.h"
#include "store/UI/KeyboardUI/BoundKey.h"
#include "store/UI/KeyboardUI/KeyCap.h"

namespace Velmora {
namespace {

using namespace CasinoParts;
using Engine::Rect;
using Engine::SceneObject;
using Engine::Stack;
using Engine::Theme;
using Engine::Ui;

Engine::Wording Text(const char* entry) { return {"Casino", entry}; }

// Only the price of a play comes from the game. The winnings are written out below, so a change to
// what the game pays has to be made here as well.
void AddPrices(SceneObject& page, int price) {
    auto& panel = Ui::Column(page, "prices", 10);
    panel.Add<Engine::Box>().style = HudBox("hud");
    // The panel is only there to be read, so its box leaves the pointer alone.
    panel.Get<Engine::Box>()->takesPointer = false;
    panel.Get<Rect>()->At({0, 0}, {Theme::GetSize("space.screenEdge"), 24}).Sized(286, 0);  // below the messages
    panel.Get<Stack>()->Padding(18).fits = true;
    Ui::AddLabel(panel, "price", {"Casino", "One play costs", {Engine::FormatDollars(price)}}, 20, "textOnDark");
    const auto row = [&]() -> SceneObject& {
        auto& line = Ui::Row(panel, "pays", 6);
        line.Get<Rect>()->Sized(0, 44);
        line.Get<Stack>()->across = Stack::Place::Middle;
        return line;
    };
    const auto addSum = [](SceneObject& line, int pays) {
        auto& sum = Ui::AddLabel(line, "sum", Engine::FormatDollars(pays), 20, "textOnDark");
        sum.align = Engine::Align::Right;
        // The sum takes the room that is left in its row and is aligned right, so the sums end at
        // the same edge, whether tiles or words stand before them.
        sum.Owner().Add<Engine::StackItem>().grow = 1;
    };
    auto& best = row();
    for (int i = 0; i < 3; ++i) {
        auto& tile = Ui::AddBox(best, "tile", {.fill = Theme::GetColour("surfaceDarkControl"), .radius = 9}).Owner();
        tile.Get<Rect>()->Sized(42, 40);
        Ui::AddIcon(tile, "icon", "hat", 30, "accent").Owner().Get<Rect>()->At({0.5f, 0.5f});
    }
    addSum(best, 2500);
    // The first entry has to name std::pair, because the type of the list is deduced from it; the
    // braces of the second have no type of their own.
    for (const auto& [pays, what] : {std::pair(1000, "Three others alike"), {25, "Two alike"}}) {
        auto& line = row();
        Ui::AddLabel(line, "what", Text(what), 18, "textOnDark");
        addSum(line, pays);
    }
    auto& rest = Ui::AddLabel(panel, "rest", Text("Anything else"), 16, "textOnDarkMuted", false);
    rest.wraps = true;
}

/// Above the arm, where narrow screens show it whole, too.
Engine::Button& AddHint(SceneObject& view) {
    // Distance and scale belong together: at twice the distance, 1.6, the scale would have to be
    // 0.0015 to look the same. The canvas of 260 by 52 is 0.195 by 0.039 in the world.
    constexpr float Away = 0.8f, Unit = 0.00075f;  // as large as on the screen
    auto& hint = view.AddChild("hint");
    hint.SetLocalPosition({0.2525f, 0.148f, Away});
    auto& canvas = hint.Add<Engine::Canvas>();
    canvas.space = Engine::Canvas::Space::World;
    canvas.worldSize = {260, 52};
    canvas.worldScale = Unit;
    auto& pull = Ui::AddButton(hint, "pull", Engine::ControlStyle::Hud, Text("Pull the arm"));
    pull.Owner().Get<Rect>()->At({1, 0.5f}).Sized(0, 44);
    auto& row = *pull.Owner().Get<Stack>();
    row.left = row.right = 14;
    row.fits = true;
    BoundKey::Bind(pull, Inputs::InputKeyType::ShelfAddItemButton);
    KeyCap::Add(pull.Owner()).buttons = {pull};
    return pull;
}

}  // namespace

void MakeSlotMachine(SceneObject& machine, const char* colour) {
    AddModel(machine, "slot_machine/machine", {}, 0, Cloth(colour, "cream"));
    auto& game = AddGame<Casino::SlotMachineController>(machine);
    // The sign is turned for the place, so spinList begins with the reel at x = 0.15 and ends with
    // the one at -0.15.
    for (const float right : {-0.15f, 0.0f, 0.15f}) {
        game.spinList.emplace_back(AddModel(machine, "slot_machine/reel", {-right, 1.10f, 0.110f}, 0, Print("reel")));
    }
    // The arm's model, its collider and the MachineArm all hang on this pivot, so they turn
    // together around its origin.
    auto& pivot = machine.AddChild("arm");
    pivot.SetLocalPosition({-0.375f, 0.92f, 0.02f});
    pivot.SetLayer(Engine::Layers::Display);  // looking at it means the machine
    AddModel(pivot, "slot_machine/arm");
    auto& grip = pivot.Add<Engine::BoxCollider>();
    grip.SetSize({0.22f, 0.62f, 0.22f});
    // Reaches from 0.07 below the pivot to 0.55 above it, which is 0.85 to 1.47 on the machine.
    grip.SetCentre({-0.05f, 0.24f, 0});
    auto& arm = pivot.Add<Casino::MachineArm>();
    game.machineArm = arm;
    PlayAt(game, game.OnSpin, "hanger_slide", 0.8f);

    auto& device =
        MakeDevice<Casino::SlotMachineIntreact>(machine, {0.74f, 1.8f, 0.72f}, {"General2", "SlotMachineInteract"});
    device.machine = game;
    device.armOutline = pivot.Add<OutlinableZumo>();
    // Has to come before the lines that use device.view, for the wide view and for the hint.
    AddDeviceView(device, {-0.02f, 1.34f, 1.55f}, {-0.02f, 1.20f, 0}, 62);
    device.view->Add<WideView>().neededWidth = 1.33f;
    const auto screen = AddDeviceScreen(device, "slot screen");
    auto& status = AddMoneyStatus(screen);
    // The lambda holds the status by reference, so the status has to last as long as the game may
    // call it.
    game.OnResult.Add(&status, [&status](int change) { status.ShowMoneyStatur(change); });
    // The price is turned into text here, once; changing pricesMachine later does not change the
    // panel.
    AddPrices(screen.page, game.pricesMachine);
    auto& pull = AddHint(*device.view);
    pull.OnClick.Add(&game, &Casino::SlotMachineController::Pull);
    device.hint = pull.Owner();
}

}  // namespace Velmora
