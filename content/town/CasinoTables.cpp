/*
 * Builds the three things to play at: a roulette table, a blackjack table and a slot machine. Each
 * Make function first adds the models and the game component, then the device that lets the player
 * use it, and last the screen. The screen is linked to the game both ways: its UI component holds
 * the game and its widgets, and listeners on the game's events show wins and losses. The roulette
 * cloth is worked out in pixels of its picture and then turned into places on the table, so the
 * bet spaces follow the print.
 */
#include "content/town/CasinoTables.h"

#include <array>
#include <string>

#include "casino-kits/roulette/BetSpace.h"
#include "casino-kits/roulette/RouletteUI.h"
#include "casino-kits/roulette/Wheel.h"
#include "casino-kits/roulette/WheelNumbers.h"
#include "content/data/Palette.h"
#include "content/furniture/Props.h"
#include "content/screens/HudParts.h"
#include "content/screens/ScreenParts.h"
#include "content/town/DeviceScreen.h"
#include "content/town/Prints.h"
#include "engine/physics/Collider.h"
#include "engine/physics/Layers.h"
#include "engine/render/Material.h"
#include "engine/render/MeshRenderer.h"
#include "engine/scene/SceneObject.h"
#include "engine/scene/Template.h"
#include "engine/ui/Ui.h"
#include "framework/Audio/SoundPlayer.h"
#include "legacy/Game/Casino/BlackJackIntreact.h"
#include "legacy/Game/Casino/BlackJackUI.h"
#include "legacy/Game/Casino/CardFace.h"
#include "legacy/Game/Casino/CasinoUIManager.h"
#include "legacy/Game/Casino/ChipStack.h"
#include "legacy/Game/Casino/MachineArm.h"
#include "legacy/Game/Casino/RuletIntreact.h"
#include "legacy/Game/Casino/SlotMachineIntreact.h"
#include "legacy/Utility/OutlinableZumo.h"

namespace Velmora {
namespace {

using Engine::ControlStyle;
using Engine::Rect;
using Engine::SceneObject;
using Engine::Stack;
using Engine::Template;
using Engine::Theme;
using Engine::Ui;
using Engine::Vec2;
using Engine::Vec3;

// OnTable adds this, so its `above` counts from the table top, and it negates the other two:
// OnTable(0.40f, -0.62f, 1.22f) gives {-0.40, 2.023, 0.62}.
constexpr float TableHeight = 0.803f;

/// A place on a table, as its model has it: to the right and away from who sits there.
Vec3 OnTable(float right, float away, float above = 0) { return {-right, TableHeight + above, -away}; }

Engine::Wording Text(const char* entry) { return {"Casino", entry}; }

// --- chips --------------------------------------------------------------------------------------------------------

struct ChipColour {
    // A colour name for Cloth, used on the model.
    const char* main;
    // A hex colour, because the button's discs are filled through FromHex.
    const char* onScreen;
};
constexpr std::array<ChipColour, 6> ChipColours{{{"white", "#F8F3E9"},
                                                 {"sky", "#86B9DB"},
                                                 {"mustard", "#EDB344"},
                                                 {"coral", "#E8705A"},
                                                 {"plum", "#82507A"},
                                                 {"charcoal", "#4C4C58"}}};

const Template& ChipTemplate(std::size_t kind) {
    // The index is captured by value, since the template keeps the inner function after this call
    // has returned.
    static const auto make = [](std::size_t index) {
        return Template("Chip " + std::to_string(index), [index](SceneObject& object) {
            const char* colour = ChipColours[index].main;
            AddModel(object, "blackjack/chip", {}, 0, Cloth(colour, index == 0 ? "sand" : "cream"))
                .SetLocalScale(1.25f);
        });
    };
    // Made on the first call and kept, so all stacks share these six and may hold pointers to
    // them. A new entry in ChipColours needs another make() here.
    static const std::array<Template, ChipColours.size()> chips{make(0), make(1), make(2), make(3), make(4), make(5)};
    return chips[kind];
}

// Values and colours are paired by position: in {1, 5, 10} the 5 gets kind 1, sky. Count must not
// exceed the six colours.
template <std::size_t Count>
Casino::ChipStack& AddChipStack(SceneObject& parent, Vec3 place, const std::array<int, Count>& values) {
    auto& object = parent.AddChild("chips");
    object.SetLocalPosition(place);
    auto& stack = object.Add<Casino::ChipStack>();
    stack.chipHeight = 0.0125f;
    for (std::size_t i = 0; i < Count; ++i) stack.kinds.push_back({values[i], &ChipTemplate(i)});
    return stack;
}

/// A round button that looks like the chip it stands for.
Engine::Button& AddChipButton(SceneObject& row, std::size_t kind, int value) {
    constexpr float Size = 60, Rim = 7;
    // Whole division, so 10000 reads "10K", but 1500 would read "1K". Values from 1000 up should
    // be full thousands.
    const std::string worth = value >= 1000 ? std::to_string(value / 1000) + "K" : std::to_string(value);
    auto& button = Ui::AddButton(row, "chip " + std::to_string(value), ControlStyle::Tool, "");
    button.Owner().Get<Rect>()->Sized(Size, Size);
    button.cornerRadius = Size / 2;
    const auto fill = Engine::Colour::FromHex(ChipColours[kind].onScreen);
    // A smaller radius for a larger margin keeps the discs concentric: 26, 19 and 17. They don't
    // take the pointer, so a click on them reaches the button, and the button's stack ignores
    // them, so they can lie on top of each other.
    const auto disc = [&](const char* name, Engine::Colour colour, float margin) {
        auto& box = Ui::AddBox(button.Owner(), name, {.fill = colour, .radius = Size / 2 - margin});
        box.takesPointer = false;
        box.Owner().Get<Rect>()->Fill(margin);
        box.Owner().Add<Engine::StackItem>().ignored = true;
    };
    disc("rim", fill, 4);
    disc("ring", {1, 1, 1, 0.85f}, 4 + Rim);
    disc("middle", fill, 4 + Rim + 2);
    // The first three colours are light and need dark text; the others need light text.
    auto& label = Ui::AddLabel(button.Owner(), "value", worth, 17, kind < 3 ? "text" : "textOnDark");
    label.takesPointer = false;
    label.align = Engine::Align::Centre;
    label.Owner().Get<Rect>()->Fill();
    label.Owner().Add<Engine::StackItem>().ignored = true;
    return button;
}

void AddChipButtons(SceneObject& parent, auto& chips, std::initializer_list<int> values) {
    auto& row = AddBubble(parent, "selector", "hud");
    row.Get<Stack>()->across = Stack::Place::Middle;
    std::size_t kind = 0;
    // Buttons are appended in the order of `values`, and that order also picks the colour. To
    // match the chips on the table, the list has to be the one given to AddChipStack there.
    for (const int value : values) chips.push_back({AddChipButton(row, kind++, value), value});
}

// --- what all their screens have ----------------------------------------------------------------------------------

Casino::CasinoUIManager& AddMoneyStatus(const DeviceScreen& screen) {
    // The component sits on the page and not on the bubble, so hiding the bubble doesn't switch
    // off the object that has to show it again.
    auto& status = screen.page.Add<Casino::CasinoUIManager>();
    status.winColor = Theme::GetColour("positiveOnDark");
    status.loseColor = Theme::GetColour("dangerOnDark");
    auto& bubble = AddBubble(screen.page, "change", "hud");
    bubble.Get<Rect>()->At({0, 1}, {Theme::GetSize("space.screenEdge"), -82}).Sized(0, 52);
    bubble.SetActive(false);
    status.uiGroup = bubble;
    status.changeImage = Ui::AddIcon(bubble, "arrow", "up", 22);
    status.moneyText = Ui::AddLabel(bubble, "text", "", 20, "textOnDark");
    return status;
}

/// "Bet 45" beside the money, or in a panel of its own.
Engine::Label& AddFigure(SceneObject& parent, const char* word) {
    // `word` is both the column's name and the entry of the text table. The caller gets the figure
    // below it, to keep up to date.
    auto& column = Ui::Column(parent, word, 0);
    column.Get<Rect>()->Sized(86, 60);
    Ui::AddLabel(column, "word", Text(word), 16, "textOnDarkMuted", false);
    return Ui::AddLabel(column, "figure", "0", 22, "textOnDark");
}

SceneObject& AddDarkRow(SceneObject& page, const char* name, Vec2 corner, Vec2 offset, float height) {
    auto& row = AddBubble(page, name, "hud");
    row.Get<Rect>()->At(corner, offset).Sized(0, height);
    row.Get<Stack>()->across = Stack::Place::Middle;
    return row;
}

Engine::Button& AddAction(SceneObject& row, const char* entry, const char* icon, ControlStyle style, Vec2 size) {
    auto& button = Ui::AddButton(row, entry, style, Text(entry), icon);
    button.Owner().Get<Rect>()->Sized(size.x, size.y);
    ScreenParts::AddClickSound(button);
    return button;
}

/// As large as it can be walked round.
template <class Device>
Device& MakeDevice(SceneObject& table, Vec3 size, Engine::Wording prompt) {
    auto& reach = table.Add<Engine::BoxCollider>();
    reach.SetSize(size);
    // Lifted by half its height so that the box stands on the floor: at a height of 0.95 the
    // centre is at 0.475 and the box reaches from 0 to 0.95.
    reach.SetCentre({0, size.y / 2, 0});
    table.SetLayer(Engine::Layers::Interactable);
    table.Add<OutlinableZumo>();
    auto& device = table.Add<Device>();
    device.SetInteractionText(std::move(prompt));
    return device;
}

void PlayAt(Engine::Component& owner, auto& event, const char* clip, float volume) {
    // The generic parameters take and drop whatever the event passes, so one helper fits events of
    // different kinds. The player is held by a shared pointer, so copies of the listener use the
    // same one.
    event.Add(&owner, [sound = std::make_shared<Trekmont::SoundPlayer>(Trekmont::SoundPlayer{clip}), volume](auto...) {
        sound->Play2D(volume);
    });
}

// --- the roulette cloth -------------------------------------------------------------------------------------------

/// As its picture is drawn, in pixels.
namespace ClothPicture {
// First is the top left corner of the number grid, and Cell is the size of one number's field.
// These must follow the picture; if it is redrawn, the bet spaces shift against the print.
constexpr Vec2 Size{1480, 640}, First{150, 70}, Cell{92, 116};
// Row is the height of the strips below the grid. Wide and Deep are the cloth's size on the table,
// in nearly the same ratio as the picture (2.311 and 2.3125), so it isn't stretched. MiddleRight
// is how far right its middle lies.
constexpr float Row = 74, Wide = 1.90f, Deep = 0.822f, MiddleRight = 0.42f;
}  // namespace ClothPicture

// A rectangle in picture pixels, from its top left corner, and the numbers that win for a bet laid
// there.
struct BetArea {
    Vec2 from, size;
    std::vector<int> numbers;
};

// Both ends are included.
std::vector<int> Every(int from, int to, auto condition) {
    std::vector<int> found;
    for (int number = from; number <= to; ++number)
        if (condition(number)) found.push_back(number);
    return found;
}

// Numbers run upwards in columns of three: 1 is at the bottom left, {150, 302}, and 36 at the top
// right, {1162, 70}. Only for 1 to 36; zero has a rectangle of its own.
Vec2 CornerOf(int number) {
    const int column = (number - 1) / 3, row = 2 - (number - 1) % 3;
    return ClothPicture::First + ClothPicture::Cell * Vec2(column, row);
}

// The order matters: zero comes first, then 1 to 36, so the index of these cells is their number.
// AddBetSpaces relies on that when it looks up lights. Wider bets and lines may only follow after
// them.
std::vector<BetArea> ClothCells() {
    using namespace ClothPicture;
    const auto any = [](int) { return true; };
    std::vector<BetArea> cells{{First - Vec2(96, 0), {96, Cell.y * 3}, {0}}};
    for (int number = 1; number <= 36; ++number) cells.push_back({CornerOf(number), Cell, {number}});
    for (int row = 0; row < 3; ++row) {
        // A thirteenth column, to the right of the grid, bets on a whole row. Row 0 is the top
        // one, with 3, 6 and so on to 36; row 1 has remainder 2 and row 2 remainder 1, as in
        // CornerOf.
        cells.push_back(
            {First + Cell * Vec2(12, row), Cell, Every(1, 36, [row](int n) { return n % 3 == (3 - row) % 3; })});
    }
    const float dozens = First.y + Cell.y * 3, chances = dozens + Row;
    for (int i = 0; i < 3; ++i) {
        // Each dozen is four columns wide: for i = 1 it starts at x = 150 + 368 = 518 and holds 13
        // to 24.
        cells.push_back({{First.x + static_cast<float>(i) * 4 * Cell.x, dozens},
                         {4 * Cell.x, Row},
                         Every(i * 12 + 1, i * 12 + 12, any)});
    }
    // From left to right as they lie on the cloth, two columns each, so the six fill the twelve
    // columns. No list holds zero, so all of these bets lose on it. That also matters for the
    // fourth, which takes whatever isn't red.
    const std::vector<int> evens[] = {Every(1, 18, any),
                                      Every(1, 36, [](int n) { return n % 2 == 0; }),
                                      Every(1, 36, Casino::IsRed),
                                      Every(1, 36, [](int n) { return !Casino::IsRed(n); }),
                                      Every(1, 36, [](int n) { return n % 2 == 1; }),
                                      Every(19, 36, any)};
    float x = First.x;
    for (const auto& numbers : evens) {
        cells.push_back({{x, chances}, {2 * Cell.x, Row}, numbers});
        x += 2 * Cell.x;
    }
    // Lines between numbers: two beside each other, two above each other, and where four meet.
    constexpr Vec2 Line{30, 30};
    // The spot is centred on the mean of the fields' middles. For 1, 2, 4 and 5 these are at x 196
    // and 288 and y 360 and 244, so the middle is {242, 302}, the corner where they meet.
    const auto between = [&](std::initializer_list<int> numbers) {
        Vec2 middle{0};
        for (const int number : numbers)
            middle += (CornerOf(number) + Cell * 0.5f) / static_cast<float>(numbers.size());
        cells.push_back({middle - Line * 0.5f, Line, numbers});
    };
    for (int number = 1; number <= 36; ++number) {
        // 34 to 36 are in the last column and have no number to their right.
        if (number <= 33) between({number, number + 3});
        // Multiples of three are in the top row: 3 and 4 follow each other but don't touch.
        if (number % 3) between({number, number + 1});
        if (number % 3 && number <= 33) between({number, number + 1, number + 3, number + 4});
    }
    return cells;
}

Vec3 OnCloth(Vec2 pixels, float above) {
    using namespace ClothPicture;
    // Picture y grows towards the player, so it is subtracted. The picture's middle, {740, 320},
    // lands at 0.42 right and 0 away; its top left corner lands at -0.53 right and 0.411 away.
    const Vec2 share = pixels / Size;
    return OnTable(MiddleRight + (share.x - 0.5f) * Wide, (0.5f - share.y) * Deep, above);
}

void AddBetSpaces(SceneObject& table, Casino::SceneRoulette& game) {
    using namespace ClothPicture;
    // One material for the lights of all roulette tables; changing it at run time would change
    // them together.
    static const auto glow = [] {
        auto material = std::make_shared<Engine::Material>("bet highlight");
        material->tint = {1, 0.92f, 0.6f, 0.35f};
        material->flat = 1;
        return material;
    }();
    // Indexed by number. It fills up during the loop, because the first 37 cells hold one number
    // each, from 0 to 36.
    std::vector<SceneObject*> lights;
    for (const auto& [from, size, numbers] : ClothCells()) {
        // From pixels to the cloth's size on the table: a number's field of 92 by 116 becomes
        // about 0.118 by 0.149.
        const Vec3 metres{size.x / ClothPicture::Size.x * Wide, 0.01f, size.y / ClothPicture::Size.y * Deep};
        // Lines are 30 pixels wide and other areas at least 92. Lines overlap the fields, so they
        // lie higher: their boxes end at 0.017 above the table and the fields' at 0.009, so from
        // above the line is met first.
        const bool isLine = size.x < 40;
        // Named after the first number only, so names repeat: the field of 1, its lines and the
        // first dozen are all "bet 1". Don't look spaces up by name.
        auto& object = table.AddChild("bet " + std::to_string(numbers.front()));
        object.SetLayer(Engine::Layers::Interactable);
        object.SetLocalPosition(OnCloth(from + size * 0.5f, isLine ? 0.012f : 0.004f));
        object.Add<Engine::BoxCollider>().SetSize(metres);
        auto& space = object.Add<Casino::BetSpace>();
        space.winningNumbers = numbers;
        // The same values in the same order as the chip buttons on the screen, so that the colours
        // agree.
        space.stack = AddChipStack(object, {0, 0.001f, 0}, std::array{1, 5, 10, 25, 50, 100});
        if (numbers.size() == 1) {
            auto& light = AddModel(object, "money/banknote");
            // The banknote only serves as a flat shape. Dividing the wanted size by the size of
            // its mesh gives the scale that makes it cover the field.
            const auto note = light.Get<Engine::MeshRenderer>()->mesh->bounds.Size();
            light.SetLocalScale({metres.x / note.x, 1, metres.z / note.z});
            light.Get<Engine::MeshRenderer>()->SetSharedMaterial(glow);
            light.Get<Engine::MeshRenderer>()->castsShadow = false;
            light.SetActive(false);
            lights.push_back(&light);
        }
        // A bet on several numbers has no light of its own but refers to the lights of its
        // numbers, four of them for a corner. `at` throws if a cell comes before the numbers it
        // names.
        for (const int number : numbers) space.betSpaceRender.emplace_back(lights.at(static_cast<std::size_t>(number)));
        game.betSpaces.emplace_back(space);
    }
}

const Template HistoryEntry("RouletteHistory", [](SceneObject& cell) {
    cell.Require<Rect>().Sized(32, 32);
    cell.Add<Engine::Box>().style = {.fill = {}, .radius = 9};
    auto& label = Ui::AddLabel(cell, "number", "", 16, "textOnDark");
    label.align = Engine::Align::Centre;
    label.Owner().Get<Rect>()->Fill();
});

void AddRouletteScreen(Casino::RuletIntreact& device, Casino::SceneRoulette& game) {
    const auto screen = AddDeviceScreen(device, "roulette screen");
    const float edge = Theme::GetSize("space.screenEdge");
    auto& status = AddMoneyStatus(screen);
    // The event gives only the win, so a loss is taken from the stakes: with 45 laid and nothing
    // won, it shows -45. The listener keeps references to both the status and the game.
    game.OnResult.Add(&status,
                      [&status, &game](int, int win) { status.ShowMoneyStatur(win > 0 ? win : -game.LastStakes()); });

    auto& ui = screen.page.Add<Casino::RouletteUI>();
    ui.table = game;
    auto& history = AddBubble(screen.top, "history", "hud");
    history.Get<Rect>()->Sized(0, 52);
    history.Get<Stack>()->spacing = 6;
    history.Get<Stack>()->across = Stack::Place::Middle;
    ui.historyContent = history;
    ui.historyPrefab = &HistoryEntry;
    history.SetActive(false);  // until there is one

    auto& bottom = Ui::Row(screen.page, "bottom", 12);
    bottom.Get<Rect>()->At({0, 0}, {edge, 20}).Sized(760, 92);
    auto& sums = AddBubble(bottom, "sums", "hud");
    ui.textBet = AddFigure(sums, "Bet");
    ui.textBalance = AddFigure(sums, "Table");
    AddChipButtons(bottom, ui.chips, {1, 5, 10, 25, 50, 100});

    auto& actions = Ui::Row(screen.page, "actions", 12);
    actions.Get<Rect>()->At({1, 0}, {-edge, 20}).Sized(0, 100);
    actions.Get<Stack>()->fits = true;
    // Spin is 100 high and the others 92, so the row lines them up at one edge.
    actions.Get<Stack>()->across = Stack::Place::End;
    ui.clearButton = AddAction(actions, "Clear", "trash", ControlStyle::Action, {92, 92});
    ui.undoButton = AddAction(actions, "Undo", "undo", ControlStyle::Action, {92, 92});
    ui.rebetButton = AddAction(actions, "Bet again", "chip", ControlStyle::Action, {196, 92});
    ui.rollButton = AddAction(actions, "Spin", "wheel", ControlStyle::ActionLead, {124, 100});

    auto& won = AddDarkRow(screen.page, "won", {0.5f, 1}, {0, -92}, 56);
    Ui::AddIcon(won, "icon", "chip", 24, "accent");
    ui.winText = Ui::AddLabel(won, "text", "", 22, "positiveOnDark");
    ui.winPanel = won;
    won.SetActive(false);
}

}  // namespace

void MakeRouletteTable(SceneObject& table) {
    using Casino::SceneRoulette;
    constexpr float WheelRight = -1.02f, WheelAway = 0.08f;
    AddModel(table, "roulette/table", {}, 0, Print("roulette"));
    // Set 0.003 into the table top. Rotor and ball are children of the bowl, so their places are
    // relative to it and they move along with it.
    auto& bowl = AddModel(table, "roulette/wheel", OnTable(WheelRight, WheelAway, -0.003f));
    auto& wheel = bowl.Add<Casino::Wheel>();
    wheel.numbers = &Casino::EuropeanWheel();
    wheel.rotor = AddModel(bowl, "roulette/rotor", {}, 0, Print("wheel"));
    wheel.ball = AddModel(bowl, "roulette/ball");

    auto& game = table.Add<SceneRoulette>();
    game.wheel = wheel;
    game.wheelView = AddView(table, OnTable(-0.75f, -0.75f, 0.75f), OnTable(WheelRight + 0.05f, WheelAway), 50);
    // Fills game.betSpaces, with the number fields first.
    AddBetSpaces(table, game);
    PlayAt(game, game.OnChipLaid, "place_hard", 0.5f);
    PlayAt(game, wheel.OnDropped, "toggle", 0.6f);

    auto& device = MakeDevice<Casino::RuletIntreact>(table, {2.95f, 0.95f, 1.35f}, {"General2", "RuletInteract"});
    device.sceneRoulette = game;
    AddDeviceView(device, OnTable(0.40f, -0.62f, 1.22f), OnTable(0.40f, -0.07f), 72);
    AddRouletteScreen(device, game);
}

// --- blackjack ----------------------------------------------------------------------------------------------------

namespace {

// Two models back to back, the second turned over. Both start with the back's print, so a card
// gives nothing away until `show` changes the upper one. That function refers to the model of its
// own card.
const Template PlayingCard("PlayingCard", [](SceneObject& object) {
    constexpr float Large = 1.7f;
    const auto side = [&](float turn) -> SceneObject& {
        auto& model = AddModel(object, "blackjack/card", {}, 0, Print("back"));
        model.SetLocalEuler({0, 0, turn});
        model.SetLocalScale(Large);
        return model;
    };
    auto& face = side(0);
    side(180);
    object.Add<Casino::CardFace>().show = [&face](const std::string& print) {
        face.Get<Engine::MeshRenderer>()->SetSharedMaterial(Print(print));
    };
});

Engine::Label& AddTotal(SceneObject& page, const char* who, Vec2 place) {
    auto& badge = AddDarkRow(page, who, {0.5f, 0.5f}, place, 52);
    Ui::AddLabel(badge, "who", Text(who), 18, "textOnDark");
    return Ui::AddLabel(badge, "total", "", 24, "accent");
}

void AddBlackjackScreen(Casino::BlackJackIntreact& device, Casino::BlackJackNew& game) {
    const auto screen = AddDeviceScreen(device, "blackjack screen");
    auto& status = AddMoneyStatus(screen);
    // The change already has its sign here, so unlike roulette nothing has to be worked out from
    // the stakes.
    game.OnSettled.Add(&status, [&status](int change) { status.ShowMoneyStatur(change); });

    auto& ui = screen.page.Add<Casino::BlackJackUI>();
    ui.table = game;
    auto& bet = AddBubble(screen.top, "bet", "hud");
    bet.Get<Rect>()->Sized(0, 52);
    Ui::AddLabel(bet, "word", Text("Bet"), 20, "textOnDark");
    ui.totalBidText = Ui::AddLabel(bet, "sum", "0", 20, "textOnDark");
    ui.playerBedTotalText = AddTotal(screen.page, "You", {-330, -76});
    ui.bankerBedTotalText = AddTotal(screen.page, "Bank", {-330, 134});

    // Both bars are put at the same place on the screen, so only one of them should be visible at
    // a time.
    const auto addBar = [&](const char* name) -> SceneObject& {
        auto& bar = Ui::Row(screen.page, name, 14);
        bar.Get<Rect>()->At({0.5f, 0}, {0, 24}).Sized(0, 84);
        bar.Get<Stack>()->fits = true;
        return bar;
    };
    auto& betting = addBar("betting");
    AddChipButtons(betting, ui.chips, {1, 10, 100, 500, 1000, 10000});
    ui.cancelButton = AddAction(betting, "Clear", "trash", ControlStyle::Plain, {150, 84});
    ui.dealButton = AddAction(betting, "Deal", "play", ControlStyle::Primary, {180, 84});
    // Mind the names: gameButtons is the bar for laying bets, and bedButtons below is the one with
    // Hit and Stand.
    ui.gameButtons = betting;

    auto& playing = addBar("playing");
    ui.hitButton = AddAction(playing, "Hit", "plus", ControlStyle::Plain, {220, 84});
    ui.standButton = AddAction(playing, "Stand", "hand", ControlStyle::Plain, {220, 84});
    ui.bedButtons = playing;
}

}  // namespace

void MakeBlackjackTable(SceneObject& table) {
    AddModel(table, "blackjack/table", {}, 0, Print("blackjack"));
    auto& game = table.Add<Casino::BlackJackNew>();
    // The game keeps a pointer. PlayingCard is a constant at namespace level, so it outlives the
    // table.
    game.card = &PlayingCard;
    game.stake = AddChipStack(table, OnTable(0.42f, -0.28f), std::array{1, 10, 100, 500, 1000, 10000});
    game.playerCards = OnTable(-0.14f, -0.22f, 0.004f);
    game.bankerCards = OnTable(-0.14f, 0.14f, 0.004f);
    // A step and not a place, so it doesn't go through OnTable, which would add the table's
    // height. Negative x is the player's right.
    game.nextCard = {-0.145f, 0, 0};
    game.deck = OnTable(0.62f, 0.30f, 0.05f);
    PlayAt(game, game.OnCardDealt, "fold", 0.7f);

    auto& device =
        MakeDevice<Casino::BlackJackIntreact>(table, {2.2f, 0.95f, 1.15f}, {"General2", "BlackjackInteract"});
    device.blackJack = game;
    AddDeviceView(device, OnTable(0, -0.95f, 0.95f), OnTable(0, -0.12f), 62);
    AddBlackjackScreen(device, game);
}

// --- slot machine -------------------------------------------------------------------------------------------------

namespace {

// The prices are only texts and aren't read from the game. Whoever changes what the machine costs
// or pays has to change them here too.
void AddPrices(SceneObject& page) {
    auto& panel = Ui::Column(page, "prices", 10);
    panel.Add<Engine::Box>().style = HudBox("hud");
    panel.Get<Engine::Box>()->takesPointer = false;
    panel.Get<Rect>()->At({0, 1}, {Theme::GetSize("space.screenEdge"), -148}).Sized(258, 0);
    panel.Get<Stack>()->Padding(18).fits = true;
    Ui::AddLabel(panel, "price", Text("One play costs 50"), 20, "textOnDark");
    // `pays` is the line's name as well as the sum shown, and it is shown as it stands, without
    // the text table.
    const auto row = [&](std::initializer_list<const char*> icons, const char* pays, const char* tint) {
        auto& line = Ui::Row(panel, pays, 6);
        line.Get<Rect>()->Sized(0, 44);
        line.Get<Stack>()->across = Stack::Place::Middle;
        for (const char* icon : icons) {
            auto& tile =
                Ui::AddBox(line, "tile", {.fill = Theme::GetColour("surfaceDarkControl"), .radius = 9}).Owner();
            tile.Get<Rect>()->Sized(42, 40);
            Ui::AddIcon(tile, "icon", icon, 30, tint).Owner().Get<Rect>()->At({0.5f, 0.5f});
        }
        auto& sum = Ui::AddLabel(line, "sum", pays, 20, "textOnDark");
        sum.align = Engine::Align::Right;
        // The sum takes the width that the icons leave, so sums line up on the right whether there
        // are two icons or three.
        sum.Owner().Add<Engine::StackItem>().grow = 1;
    };
    row({"hat", "hat", "hat"}, "2500", "accent");
    row({"shirt", "shirt", "shirt"}, "1000", "textOnDark");
    row({"shirt", "shirt"}, "25", "textOnDark");
    auto& rest = Ui::AddLabel(panel, "rest", Text("Anything else"), 16, "textOnDarkMuted", false);
    rest.wraps = true;
}

}  // namespace

void MakeSlotMachine(SceneObject& machine, const char* colour) {
    AddModel(machine, "slot_machine/machine", {}, 0, Cloth(colour, "cream"));
    auto& game = machine.Add<Casino::SlotMachineController>();
    // From left to right as the player sees them; x is negated below because the player's right is
    // negative x. The reels join spinList in this order.
    for (const float right : {-0.15f, 0.0f, 0.15f}) {
        game.spinList.emplace_back(AddModel(machine, "slot_machine/reel", {-right, 1.10f, 0.110f}, 0, Print("reel")));
    }
    // The arm's joint. Model, collider and MachineArm belong to this object, so turning it swings
    // them together about this point.
    auto& pivot = machine.AddChild("arm");
    pivot.SetLocalPosition({-0.375f, 0.92f, 0.02f});
    pivot.SetLayer(Engine::Layers::Interactable);
    AddModel(pivot, "slot_machine/arm");
    auto& grip = pivot.Add<Engine::BoxCollider>();
    grip.SetSize({0.22f, 0.62f, 0.22f});
    // Relative to the joint: the box reaches from 0.07 below it to 0.55 above.
    grip.SetCentre({-0.05f, 0.24f, 0});
    auto& arm = pivot.Add<Casino::MachineArm>();
    game.machineArm = arm;
    PlayAt(game, game.OnSpin, "hanger_slide", 0.8f);

    // This box ends at x = -0.37, while the arm's box reaches from -0.535 to -0.315. Most of the
    // arm's box thus sticks out at the side and can be reached apart from the machine. Keep that
    // in mind when changing either size.
    auto& device =
        MakeDevice<Casino::SlotMachineIntreact>(machine, {0.74f, 1.8f, 0.72f}, {"General2", "SlotMachineInteract"});
    device.machine = game;
    AddDeviceView(device, {-0.02f, 1.34f, 1.55f}, {-0.02f, 1.20f, 0}, 62);
    const auto screen = AddDeviceScreen(device, "slot screen");
    auto& status = AddMoneyStatus(screen);
    game.OnResult.Add(&status, [&status](int change) { status.ShowMoneyStatur(change); });
    AddPrices(screen.page);
    auto& hint = AddDarkRow(screen.page, "hint", {1, 0.5f}, {-110, 130}, 44);
    Ui::AddLabel(hint, "text", Text("Pull the arm"), 18, "textOnDark");
}

}  // namespace Velmora
