/*
 * Builds a checkout counter and a door's open sign out of child objects, colliders and components
 * on an object that the caller hands in. BuildCheckout adds the cashier controller early; the
 * helpers for bag and queue then write their points into it, while the register's sign reads it to
 * tell whether the player is needed. The counter's parts are placed in its own space, with
 * negative z on the cashier's side. Text on the register and the open sign goes through AddBoard,
 * which turns metres into canvas units.
 */
#include "content/furniture/Checkout.h"

#include <algorithm>

#include "content/data/Palette.h"
#include "content/furniture/Boxes.h"
#include "content/furniture/Movable.h"
#include "content/furniture/Points.h"
#include "content/furniture/Props.h"
#include "content/furniture/Shapes.h"
#include "content/screens/ShopTutorial.h"
#include "engine/audio/AudioClip.h"
#include "engine/audio/AudioSource.h"
#include "engine/navigation/NavObstacle.h"
#include "engine/physics/Collider.h"
#include "engine/render/Material.h"
#include "engine/render/MeshRenderer.h"
#include "engine/scene/SceneObject.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/Theme.h"
#include "engine/ui/Ui.h"
#include "framework/UISystem/ReservedScreenArea.h"
#include "framework/UISystem/RightToLeftMirror.h"
#include "store/Game/Office/Cashier/CashierController.h"
#include "store/Game/Office/Cashier/CashierInteract.h"
#include "store/Game/Office/Cashier/MetalBasket.h"
#include "store/Game/Office/Cashier/PlaceableCashier.h"
#include "store/Game/Office/Cashier/SeatView.h"
#include "store/Game/Office/MarketOpenSign.h"
#include "store/Game/Office/VelmoraController.h"
#include "store/Tutorial/TutorialHUD.h"
#include "store/UI/CashRegister/CashRegisterScreenContentTemplate.h"
#include "store/UI/CashRegister/CashRegisterScreenUI.h"

namespace Velmora {
namespace {

using Engine::SceneObject;
using Engine::Ui;
using Engine::Vec3;

constexpr float Top = 0.98f;

/// Keeps people from walking between the cashier and the counter.
void KeepLaneFree(SceneObject& object, Vec3 seat) {
    // The lane runs from the counter's origin to 0.3 behind the seat: with the seat at z = -1.32
    // it is 1.62 long and centred at -0.81. The seat has to lie on the negative side for this.
    constexpr float Width = 0.2f, BehindSeat = 0.3f;
    auto& lane = object.Add<Engine::NavObstacle>();
    lane.size = {Width, 1, BehindSeat - seat.z};
    lane.centre = {seat.x, lane.size.y / 2, -lane.size.z / 2};
}

Engine::BoxCollider& AddFreeRoom(SceneObject& object, const char* name, Vec3 size, Vec3 centre) {
    auto& room = object.AddChild(name);
    room.SetLayer(Engine::Layers::TransparentFx);
    auto& box = room.Add<Engine::BoxCollider>();
    box.SetTrigger(true);
    box.SetSize(size);
    box.SetCentre(centre);
    return box;
}

/// Neither a wall nor other furniture may stand between the cashier and the counter, and nothing where customers lay
/// their goods.
Engine::BoxCollider& AddServingSpace(SceneObject& object, Vec3 seat, Vec3 worker) {
    // Body widens the space around both standing points, but towards the counter CounterEnd is the
    // limit. With the seat at (0.12, -1.32) and the worker at (0, -0.75) the box covers x from
    // -0.25 to 0.37 and z from -1.57 to -0.42. The depth uses the seat's z alone, so the seat must
    // be the one farther back.
    constexpr float Body = 0.25f, CounterEnd = -0.42f, OverRugs = 0.02f, Head = 1.6f;
    // std::minmax gives references, here into the two parameters, which live until the function
    // returns; temporaries as arguments would leave them dangling.
    const auto [left, right] = std::minmax(seat.x, worker.x);
    auto& space =
        AddFreeRoom(object, "room to serve", {right - left + Body * 2, Head - OverRugs, CounterEnd - seat.z + Body},
                    {(left + right) / 2, (Head + OverRugs) / 2, (CounterEnd + seat.z - Body) / 2});
    constexpr float High = 0.4f;
    // A second box on the same child, from the counter's top at 0.98 up to 1.38. The function
    // returns the first box alone.
    auto& goods = space.Owner().Add<Engine::BoxCollider>();  // for both piles, and for the bag beside them
    goods.SetTrigger(true);
    goods.SetSize({0.96f, High, 0.4f});
    goods.SetCentre({0.42f, Top + High / 2, 0.08f});
    return space;
}

/// Customers wait in a line that leaves the counter free for the next one. Other people go round its end.
void AddQueue(SceneObject& object, Game::CashierController& cashier) {
    constexpr int Places = 5;
    constexpr Vec3 First{0.1f, 0, 0.85f}, Step{0.62f, 0, 0.23f};
    // Made at the first call and then shared by the dots of every queue, so a change to it shows
    // at all counters.
    static const auto paint = [] {
        auto material = std::make_shared<Engine::Material>("queue");
        material->tint = {1, 0.93f, 0.8f, 0.45f};
        return material;
    }();
    auto& queue = object.AddChild("queue");
    for (int i = 0; i < Places; ++i) {
        auto& point = queue.AddChild("place");
        point.SetLocalPosition(First + Step * static_cast<float>(i));
        point.SetLocalRotation(Engine::LookRotation(i == 0 ? -Engine::Forward : -Step));
        auto& marker = point.AddChild("marker");
        auto& dot = marker.AddChild("dot");
        dot.SetLocalPosition({0, 0.017f, 0});  // over rugs
        dot.SetLocalScale({0.34f, 0.004f, 0.34f});
        auto& renderer = dot.Add<Engine::MeshRenderer>();
        renderer.mesh = Cylinder();
        renderer.SetSharedMaterial(paint);
        renderer.castsShadow = false;
        renderer.takesOutline = false;
        // The capsule sits on the marker and not on the dot, whose scale would flatten it. Places
        // are about 0.66 apart and capsules 0.4 wide, which leaves gaps of 0.26.
        auto& body = marker.Add<Engine::CapsuleCollider>();
        body.SetRadius(0.2f);
        body.SetHeight(1.6f);
        body.SetCentre({0, 0.8f, 0});
    }
    // Half of the four steps leads to the middle of the queue, x = 1.34 and z = 1.31. The turn
    // lays the obstacle's z axis along the queue, so its length of about 2.65 reaches from the
    // first place to the last.
    auto& line = AddPoint(object, "line", First + Step * ((Places - 1) / 2.0f));
    line.SetLocalRotation(Engine::LookRotation(Step));
    auto& obstacle = line.Add<Engine::NavObstacle>();
    obstacle.size = {0.1f, 1, glm::length(Step) * (Places - 1)};
    obstacle.isPassable = true;
    // The controller gets the parent once all places hang under it, and before SetupPoints runs;
    // keep this order.
    cashier.customerStopPointsParent = queue;
    cashier.SetupPoints();
}

// Content is laid out in units of 1/1250 m and scaled back, so 0.17 m gives 212.5 units. The board
// looks against the normal, into the surface, and so reads from the side to which the normal
// points. Callers get the face that fills the canvas, not the board, and add their content there.
SceneObject& AddBoard(SceneObject& parent, Vec3 place, Vec3 normal, Engine::Vec2 size) {
    constexpr float Units = 1250;  // a metre
    auto& board = parent.AddChild("board");
    board.SetLocalPosition(place);
    board.SetLocalRotation(Engine::LookRotation(-normal));
    auto& canvas = board.Add<Engine::Canvas>();
    canvas.space = Engine::Canvas::Space::World;
    canvas.worldSize = size * Units;
    canvas.worldScale = 1 / Units;
    board.Add<Trekmont::UISystem::RightToLeftMirror>();
    auto& face = Ui::AddBox(board, "face", {.fill = Engine::Theme::GetColour("surfaceDark"), .radius = 12}).Owner();
    face.Get<Engine::Rect>()->Fill();
    return face;
}

Engine::Label& AddAmount(SceneObject& parent, Vec3 place, Vec3 normal) {
    auto& board = AddBoard(parent, place, normal, {0.17f, 0.052f});
    auto& text = Ui::AddLabel(board, "amount", "", 46, "accent");
    text.smallestSize = 30;
    text.align = Engine::Align::Centre;
    text.Owner().Get<Engine::Rect>()->Fill();
    return text;
}

/// On both sides.
void WriteOn(SceneObject& sign, const char* entry) {
    constexpr float Middle = -0.165f, Face = 0.0095f;
    for (const float side : {-1.0f, 1.0f}) {
        auto& board = AddBoard(sign, {0, Middle, Face * side}, {0, 0, side}, {0.38f, 0.13f});
        auto& room = board.Add<Trekmont::UISystem::ReservedScreenArea>();
        room.rank = Trekmont::UISystem::ReservedScreenArea::Rank::Floating;
        room.legibleFrom = 2.5f;
        board.Get<Engine::Box>()->style.fill = {0, 0, 0, 0};
        board.Get<Engine::Box>()->takesPointer = false;
        auto& text = Ui::AddLabel(board, "text", {"General", entry}, 110, "textOnDark");
        text.smallestSize = 40;
        text.align = Engine::Align::Centre;
        text.Owner().Get<Engine::Rect>()->Fill();
    }
}

// The row stays hidden until somebody activates it. The name takes the width that is left over,
// while count and price keep a smallest width and align right, so that their columns line up from
// row to row.
UI::CashRegisterScreenContentTemplate& AddLine(SceneObject& column) {
    auto& row = Ui::Row(column, "line", 6);
    auto& line = row.Add<UI::CashRegisterScreenContentTemplate>();
    auto& name = Ui::AddLabel(row, "name", "", 21, "textOnDark");
    name.smallestSize = 11;  // a maker, a kind and a wearer in Spanish
    name.Owner().Add<Engine::StackItem>().grow = 1;
    auto& count = Ui::AddLabel(row, "count", "", 21, "textOnDark");
    auto& price = Ui::AddLabel(row, "price", "", 21, "textOnDark");
    count.align = price.align = Engine::Align::Right;
    count.Owner().Add<Engine::StackItem>().smallest = {30, 0};
    price.Owner().Add<Engine::StackItem>().smallest = {88, 0};
    line.modelNameText = name;
    line.modelCountText = count;
    line.modelPriceText = price;
    row.SetActive(false);
    return line;
}

/// True where a customer waits for the player; while none does, at every register without a cashier.
bool IsPlayersTurn(const Game::CashierController& cashier) {
    const auto waitsForHim = [](const auto& one) { return !one->HasWorker() && one->HasCustomer(); };
    if (waitsForHim(&cashier)) return true;
    // With two registers that have no cashier, a customer at the first makes this true there and
    // false at the second; once he has gone, it is true at both. The list is read only if this
    // register has no worker, and VelmoraController must exist by then.
    return !cashier.HasWorker() && std::ranges::none_of(Game::VelmoraController::Instance->cashierList, waitsForHim);
}

void AddRegister(SceneObject& object, const Game::CashierController& cashier) {
    auto& machine = AddModel(object, "register", {-0.46f, Top, 0.02f}, 194);  // turned to the seat
    constexpr float Scale = 1.1f;
    machine.SetLocalScale(Scale);
    // Looking at its screen means the register; over its drawer, the player looks past it.
    const auto addReach = [&](Vec3 size, Vec3 centre) {
        // The boxes go on the counter itself and not on the model, so they are neither turned by
        // 194 degrees nor scaled by 1.1.
        auto& reach = object.Add<Engine::BoxCollider>();
        reach.SetSize(size);
        reach.SetCentre(machine.LocalPosition() + centre);
    };
    // Three steps follow the machine upwards, from 0 to 0.12, 0.11 to 0.3 and 0.3 to 0.51 over the
    // counter, each shallower than the one below.
    addReach({0.55f, 0.12f, 0.48f}, {-0.08f, 0.06f, 0});
    addReach({0.52f, 0.19f, 0.19f}, {-0.075f, 0.205f, 0.05f});
    addReach({0.39f, 0.21f, 0.16f}, {0.02f, 0.405f, 0.07f});
    auto& sign = AddTutorialSign(object, "sit", machine.LocalPosition() + Vec3(0, 0.65f, 0));
    sign.isMeant = [&cashier] { return IsPlayersTurn(cashier); };
    auto& display = machine.AddChild("display").Add<UI::CashRegisterScreenUI>();

    // Towards is the screen's normal, tilted up by about 22 degrees. Its length is 1, so the
    // factor 0.006 is the real gap to the screen, before the machine's scale.
    constexpr Vec3 Screen{0, 0.279f, -0.0275f}, Towards{0, 0.3714f, 0.9285f};  // as the model leans
    auto& bill = AddBoard(display.Owner(), Screen + Towards * 0.006f, Towards, {0.325f, 0.205f});
    auto& column = Ui::Column(bill, "bill", 2);
    column.Get<Engine::Rect>()->Fill(10, 12, 10, 56);
    constexpr int Lines = 6;
    for (int i = 0; i < Lines; ++i) display.cashierUiTemplates.emplace_back(AddLine(column));
    // The total needs 10 + 42 = 52 units, which fit in the 56 that the column leaves free. Change
    // both together, or the lines run into it.
    auto& total = Ui::AddLabel(bill, "total", "", 32, "accent");
    total.Owner().Get<Engine::Rect>()->At({0, 0}, {10, 10}).Sized(378, 42);
    display.totalPriceText = total;

    constexpr Vec3 Above{0, 0.43f, -0.075f};
    display.digitalScreenBackText = AddAmount(display.Owner(), Above + Engine::Forward * 0.004f, Engine::Forward);
    display.digitalScreenFrontText = AddAmount(display.Owner(), Above - Engine::Forward * 0.004f, -Engine::Forward);
}

// The sphere starts switched off and is handed to SeatView. Its x repeats that of Seat in
// BuildCheckout, so the two must move together.
void AddSeatView(SceneObject& object) {
    auto& reach = object.AddChild("reach");
    reach.SetLayer(Engine::Layers::Display);
    reach.SetLocalPosition({0.12f, 1.5f, -0.2f});
    reach.Add<Engine::SphereCollider>().SetRadius(0.6f);
    reach.SetActive(false);
    object.Add<Game::SeatView>().reach = reach;
}

// The mouth is a child of the place and shares its turn and active state. The place is off before
// the basket goes in, so no bag shows at first.
void AddBag(SceneObject& object, Game::CashierController& cashier) {
    auto& place = object.AddChild("bag");
    place.SetLocalPosition({0.73f, Top, 0.11f});  // clear of the keys for thumbs
    place.SetLocalEuler({0, 168, 0});
    auto& mouth = place.AddChild("mouth");
    mouth.SetLocalPosition({0, 0.4f, 0});
    mouth.SetLocalEuler({90, 0, 0});  // goods go in upright
    place.SetActive(false);
    cashier.metalBasket = Boxes::AddMetalBasket(place);
    cashier.shoppingBagParent = place;
    cashier.shoppingBagProductEnterPoint = mouth;
}

}  // namespace

// The controller comes before the helpers that need it. Seat and Worker are named once, since
// points, lane and serving space must agree on them.
void BuildCheckout(SceneObject& object) {
    AddModel(object, "counter");
    MakeSolid(object);
    auto& cashier = object.Add<Game::CashierController>();
    constexpr Vec3 Seat{0.12f, 0, -1.32f}, Worker{0, 0, -0.75f};
    cashier.playerPoint = AddPoint(object, "player", Seat, 0);
    KeepLaneFree(object, Seat);
    cashier.workerPoint = AddPoint(object, "worker", Worker, 0);
    // Clear of a banner, and with room for a second pile to the right.
    cashier.itemDropStartPoint = AddPoint(object, "goods", {0.13f, Top, 0.08f}, 90);
    auto& goods = AddPoint(object, "over the goods", {0.13f, Top + 0.42f, 0.08f}, 0);
    AddTutorialSign(goods, "sell", Vec3(0)).isMeant = [&cashier] { return IsPlayersTurn(cashier); };
    AddRegister(object, cashier);
    AddBag(object, cashier);
    AddQueue(object, cashier);
    object.Add<Game::CashierInteract>();
    AddSeatView(object);
    auto& placeable = object.Add<Game::PlaceableCashier>();
    using namespace Engine::Layers;
    placeable.checkLayerMask = Engine::MaskOf(Default, Wall, Furniture, Building);
    placeable.spaceBehind = AddServingSpace(object, Seat, Worker);
    MakeMovable(placeable);
    MakePackable(object);
}

void AddOpenSign(SceneObject& leaf) {
    auto& object = leaf.AddChild("open sign");
    object.SetLocalPosition({-0.53f, 1.75f, 0});
    MakeUsable(object);
    auto& reach = object.Add<Engine::BoxCollider>();
    constexpr Vec3 BehindGlass{0, 0, 0.06f};  // printed on both sides
    reach.SetSize({0.42f, 0.4f, 0.42f});      // as wide from its edge, for when the door is open
    reach.SetCentre(BehindGlass + Vec3(0, -0.18f, 0));
    auto& sign = object.Add<Game::MarketOpenSign>();
    constexpr Vec3 BeforeEdge{-0.9f, -0.15f, 0};  // for a player who comes from inside; he looks over anything lower
    sign.spaceToTurn = AddFreeRoom(object, "room to turn it", {0.8f, 0.4f, 1}, BeforeEdge);
    // Both models hang in the same spot, so one of them has to be off. Each word is a child of its
    // model and goes on and off with it; the sign starts as closed.
    sign.openLed = AddModel(object, "open_sign/open", BehindGlass);
    sign.closeLed = AddModel(object, "open_sign/closed", BehindGlass);
    WriteOn(*sign.openLed, "Open");
    WriteOn(*sign.closeLed, "Closed");
    sign.openLed->SetActive(false);
    constexpr Vec3 LowerEdge{0, -0.3f, 0};  // seen from a little above, it would otherwise be pushed over the word
    AddTutorialSign(object, "open", BehindGlass + LowerEdge);
    // The sound sits on the parent, so switching one of the two models off does not cut the chime.
    auto& sound = object.Add<Engine::AudioSource>();
    sound.clip = Engine::AudioClip::Load("door_chime");
    sound.spatialBlend = 0.7f;
}

}  // namespace Velmora
