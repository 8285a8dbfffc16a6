/*
 * Assembles a playable roulette table: the wheel and ball, the game, a collider for each bet on
 * the cloth, the sounds, and the device with its camera and screen. MakeRouletteTable runs the
 * steps in an order that the helpers depend on. The wheel has its ball before AddSounds listens to
 * it, the ResultManager exists before bets register with it, and the AudioManager exists before
 * the screen looks it up. The kind of guests decides once whether there are two zeros, and print,
 * wheel and betting areas all follow from that.
 */
#include "content/town/RouletteTable.h"

#include <string>
#include <utility>
#include <vector>

#include "casino-kits/roulette/AudioManager.h"
#include "casino-kits/roulette/AvatarInfo.h"
#include "casino-kits/roulette/BallManager.h"
#include "casino-kits/roulette/BetSpace.h"
#include "casino-kits/roulette/CameraController.h"
#include "casino-kits/roulette/ChipManager.h"
#include "casino-kits/roulette/FPSDisplay.h"
#include "casino-kits/roulette/GhostStack.h"
#include "casino-kits/roulette/LimitBetPlate.h"
#include "casino-kits/roulette/ResultManager.h"
#include "casino-kits/roulette/RoomButton.h"
#include "casino-kits/roulette/RoomManager.h"
#include "casino-kits/roulette/RouletteUI.h"
#include "casino-kits/roulette/TabGroup.h"
#include "casino-kits/roulette/TabsButton.h"
#include "casino-kits/roulette/ToolTipManager.h"
#include "casino-kits/roulette/Wheel.h"
#include "casino-kits/roulette/WheelNumbers.h"
#include "casino-kits/roulette/WinSequence.h"
#include "content/furniture/Points.h"
#include "content/screens/HudParts.h"
#include "content/screens/ScreenParts.h"
#include "content/town/DeviceScreen.h"
#include "content/town/Prints.h"
#include "content/town/RouletteCloth.h"
#include "content/town/WideView.h"
#include "engine/audio/AudioClip.h"
#include "engine/audio/AudioSource.h"
#include "engine/physics/Layers.h"
#include "engine/render/Material.h"
#include "engine/render/MeshRenderer.h"
#include "engine/scene/Template.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/CanvasGroup.h"
#include "engine/ui/Ui.h"
#include "framework/SaveSystem/LevelManager.h"
#include "legacy/Game/Casino/CasinoUIManager.h"
#include "legacy/Game/Casino/ChipStack.h"
#include "legacy/Game/Casino/RuletIntreact.h"

namespace Velmora {
namespace {

using namespace CasinoParts;
using Engine::ControlStyle;
using Engine::Rect;
using Engine::SceneObject;
using Engine::Stack;
using Engine::Template;
using Engine::Theme;
using Engine::Ui;
using Engine::Vec2;
using Engine::Vec3;

// Shared by the stacks on the cloth, the chip buttons and the ghost stack, so that they agree on
// which chips exist.
constexpr auto CHIP_VALUES = {1, 5, 10, 25, 50, 100};

/// Of a player who sits at the table.
constexpr Vec3 Eye = OnTable(0.40f, -0.62f, 1.22f), LookedAt = OnTable(0.40f, -0.07f);

// Keeps the proportions of RouletteCloth::Size: 1.90 * 640 / 1480 is about 0.822. One pixel is
// then about 1.3 mm both ways, and areas are not stretched.
constexpr Vec2 ClothSize{1.90f, 0.822f};  // metres

/// By its place in the cloth's picture.
Vec3 OnCloth(Vec2 pixels, float above) {
    // The cloth lies to the right of the table's middle. Pixels count downwards and the table
    // counts away from the player, so the second share is turned round: pixel 740, 320 lands at
    // 0.42, 0 and the picture's top edge at 0.411.
    constexpr float MiddleRight = 0.42f;
    const Vec2 share = pixels / RouletteCloth::Size;
    return OnTable(MiddleRight + (share.x - 0.5f) * ClothSize.x, (0.5f - share.y) * ClothSize.y, above);
}

/// A little card over the chips that are pointed at.
Casino::ToolTipManager& AddToolTip(SceneObject& table) {
    auto& card = table.AddChild("tool tip");
    auto& canvas = card.Add<Engine::Canvas>();
    canvas.space = Engine::Canvas::Space::World;
    // In the world this comes to about 13 by 6 cm.
    canvas.worldSize = {96, 44};
    canvas.worldScale = 0.0014f;
    // Eye and LookedAt are in the table's own axes, so this is a local rotation. The card lies
    // square to the seated player's line of sight.
    card.SetLocalRotation(Engine::LookRotation(LookedAt - Eye));
    Ui::AddBox(card, "card", {.fill = Theme::GetColour("hud"), .radius = 14}).Owner().Get<Rect>()->Fill();
    auto& text = Ui::AddLabel(card, "value", "", 28, "textOnDark");
    text.align = Engine::Align::Centre;
    text.Owner().Get<Rect>()->Fill();
    auto& manager = table.Add<Casino::ToolTipManager>();
    manager.toolTip = card;
    manager.toolTipText = text;
    return manager;
}

void AddSounds(Casino::SceneRoulette& game) {
    using Casino::AudioManager;
    using Engine::AudioClip;
    constexpr float AfterTheBall = 0.25f;
    auto& sounds = game.Owner().Add<AudioManager>();
    sounds.audioEvent = {{{AudioClip::Load("casino_win"), 0.6f},
                          {AudioClip::Load("toggle"), 0.6f, 0.9f},
                          {AudioClip::Load("roulette_ball"), 0.5f, 1, true},
                          {AudioClip::Load("place_hard"), 0.6f}}};
    const auto play = [&sounds](auto& event, AudioManager::Sound sound) {
        // The handler ignores whatever the event passes, so one helper serves events with
        // different arguments. The sounds are named as the listener, as in the other subscriptions
        // here.
        event.Add(&sounds, [&sounds, sound](auto...) { sounds.SoundPlay(sound); });
    };
    play(game.OnChipLaid, AudioManager::Chip);
    // Needs the wheel and its ball to be linked already.
    auto& ball = *game.wheel->ball;
    play(ball.OnBounced, AudioManager::Bounce);
    play(ball.OnLaunched, AudioManager::Rolling);
    ball.OnDropped.Add(&sounds, &AudioManager::StopAuxiliar);
    game.OnResult.Add(&sounds, [&sounds, &game](int, int won) {
        sounds.StopAuxiliar();  // he may have left before
        // A win counts when it brings more than was staked. Getting 20 back on stakes of 20 stays
        // silent. The wait lets the ball's own sound come first.
        if (won > game.LastStakes()) sounds.StartSequence(sounds.SoundPlayCoroutine(AudioManager::Win, AfterTheBall));
    });
}

void AddBetSpaces(SceneObject& table, Casino::SceneRoulette& game, bool hasTwoZeros) {
    auto& toolTip = AddToolTip(table);
    // Made once and shared by every table, so changing its tint changes the glow on them all.
    static const auto glow = [] {
        auto material = std::make_shared<Engine::Material>("bet highlight");
        material->tint = {1, 0.92f, 0.6f, 0.35f};
        material->flat = 1;
        return material;
    }();
    // The index is the number itself, which holds because RouletteCloth lists its single numbers
    // first and in order: 0, then 1 to 36, then the double zero.
    std::vector<SceneObject*> lights;
    const RouletteCloth cloth(hasTwoZeros);
    for (const auto& area : cloth.Areas()) {
        const auto& numbers = area.numbers;
        // From pixels to metres: a number's cell of 92 by 116 becomes about 0.118 by 0.149.
        const Vec2 metres = area.size / RouletteCloth::Size * ClothSize;
        auto& object = table.AddChild("bet " + std::to_string(numbers.front()));
        object.SetLayer(Engine::Layers::Interactable);
        // The squares on the lines overlap the fields below them. Their boxes are 1 cm thick with
        // the top at 0.017, against 0.009 for a field, so a ray from above meets the line bet
        // first.
        object.SetLocalPosition(OnCloth(area.from + area.size * 0.5f, area.IsLine() ? 0.012f : 0.004f));
        object.Add<Engine::BoxCollider>().SetSize({metres.x, 0.01f, metres.y});
        auto& space = object.Add<Casino::BetSpace>();
        space.betType = area.type;
        space.winningNumbers = numbers;
        space.toolTip = toolTip;
        space.stack = AddChipStack(object, {0, 0.001f, 0}, CHIP_VALUES);
        // A bet on one number brings the light for that number. The wider bets have none of their
        // own and borrow these.
        if (numbers.size() == 1) {
            auto& light = AddModel(object, "money/banknote");
            const auto note = light.Get<Engine::MeshRenderer>()->mesh->bounds.Size();  // it stands upright
            light.SetLocalEuler({-90, 0, 0});
            light.SetLocalPosition({0, 0, metres.y / 2});
            // Dividing by the note's own size makes it cover the field exactly, whatever the mesh
            // measures.
            light.SetLocalScale({metres.x / note.x, metres.y / note.y, 0.1f});
            light.Get<Engine::MeshRenderer>()->SetSharedMaterial(glow);
            light.Get<Engine::MeshRenderer>()->castsShadow = false;
            light.SetActive(false);
            lights.push_back(&light);
        }
        // A split of 1 and 2 gets lights 1 and 2. A number without a light would throw here, so
        // the double zero has to have the value 37 to find its own.
        for (const int number : numbers) space.betSpaceRender.emplace_back(lights.at(static_cast<std::size_t>(number)));
        // Last, when the space has its type, numbers, stack and lights.
        game.cloth->RegisterBetSpace(space);
    }
}

// One past number in the history bar. Fill and text are left empty, as they depend on the result.
const Template HistoryEntry("RouletteHistory", [](SceneObject& cell) {
    cell.Require<Rect>().Sized(32, 32);
    cell.Add<Engine::Box>().style = {.fill = {}, .radius = 9};
    auto& label = Ui::AddLabel(cell, "number", "", 16, "textOnDark");
    label.align = Engine::Align::Centre;
    label.Owner().Get<Rect>()->Fill();
});

Casino::LimitBetPlate& AddLimits(SceneObject& page) {
    auto& row = AddDarkRow(page, "limits", {0.5f, 0}, {0, 132}, 56);
    auto& plate = page.Add<Casino::LimitBetPlate>();
    plate.plate = row.Add<Engine::CanvasGroup>();
    Ui::AddLabel(row, "not all", {"Casino", "Not all laid"}, 20, "textOnDark");
    // Adds the caption and gives back just the value beside it, which is the part that changes
    // with the limits.
    const auto add = [&row](const char* word) -> Engine::Label& {
        Ui::AddLabel(row, word, {"Casino", word}, 20, "textOnDarkMuted");
        return Ui::AddLabel(row, "value", "", 22, "dangerOnDark");
    };
    plate.minT = add("Least");
    plate.maxT = add("Most");
    return plate;
}

Casino::AvatarInfo& AddPlayerCard(SceneObject& row) {
    constexpr float Size = 60;
    // A radius of half the size makes the face round. The picture lies 4 inside it, which leaves
    // room for the rim of the same width.
    auto& face = Ui::AddBox(row, "face", {.fill = Theme::GetColour("surfaceDarkControl"), .radius = Size / 2}).Owner();
    face.Get<Rect>()->Sized(Size, Size);
    auto& card = face.Add<Casino::AvatarInfo>();
    auto& icon = Ui::AddIcon(face, "picture", "man", Size, "textOnDark");
    icon.cornerRadius = Size / 2;
    icon.Owner().Get<Rect>()->Fill(4);
    auto& rim = Ui::AddObject(face, "rim").Add<Engine::Ring>();
    rim.colour = Theme::GetColour("accent");
    rim.track = {0, 0, 0, 0};
    rim.width = 4;
    rim.Owner().Get<Rect>()->Fill();
    auto& ready = Ui::AddBadge(face, "ready", "", "positive", "textOnDark", "check").Owner();
    ready.Get<Rect>()->At({1, 0}, {4, -4}).Sized(24, 24);
    // Hidden until there is a bet: the screen shows and hides it when the game changes.
    ready.SetActive(false);
    card.readySprite = ready;
    auto& words = Ui::Column(row, "player", 0);
    words.Get<Rect>()->Sized(128, Size);
    card.Icon = icon;
    card.timeRim = rim;
    card.nameText = Ui::AddLabel(words, "name", "", 16, "textOnDarkMuted", false);
    card.creditsText = Ui::AddLabel(words, "credits", "0", 20, "textOnDark");
    // A large sum may shrink to this size, because the column is fixed at 128 wide.
    card.creditsText->smallestSize = 14;
    return card;
}

void AddSoundControls(SceneObject& page, Casino::SceneRoulette& game) {
    // AddSounds must have run, since the manager is taken for granted here.
    auto& sounds = *game.Owner().Get<Casino::AudioManager>();
    const auto add = [&page](const char* name, const char* icon) -> Engine::Button& {
        auto& button = Ui::AddButton(page, name, ControlStyle::Tool, "", icon);
        button.Owner().Get<Rect>()->Sized(64, 64);
        return button;
    };
    sounds.soundToggle = add("sound", "speaker");
    // The sound button starts as switched on. The music button is left as it was made.
    sounds.soundToggle->SetSelected(true);
    sounds.musicToggle = add("music", "music");
    auto& volume = Ui::AddSlider(page, "music volume");
    volume.Owner().Get<Rect>()->Sized(220, 52);
    sounds.volumeSlider = volume;
    auto& lounge = game.Owner().Add<Engine::AudioSource>();
    lounge.clip = Engine::AudioClip::Load("music_lounge");
    lounge.loop = true;
    lounge.volume = 0.4f;
    lounge.group = "Music";
    sounds.AudioSourceBGM = lounge;
    // The music belongs to the game's object and not to this page, so leaving the game has to stop
    // it expressly.
    game.OnLeft.Add(&sounds, &Casino::AudioManager::MusicStop);
}

void AddWheelChoice(SceneObject& page, Casino::RoomManager& rooms) {
    // Gives 0 to the European wheel and 1 to the American. MakeRouletteTable appends tables to the
    // rooms in the order they are made, so the two agree when the European table is made first.
    std::size_t room = 0;
    for (const char* entry : {"European wheel", "American wheel"}) {
        auto& choice = Ui::AddButton(page, entry, ControlStyle::Dark, Engine::Wording("Casino", entry), "wheel");
        choice.Owner().Add<Engine::StackItem>().grow = 1;
        ScreenParts::AddClickSound(choice);
        auto& button = choice.Owner().Add<Casino::RoomButton>();
        button.button = choice;
        button.manager = rooms;
        button.SceneID = room++;
    }
}

/// Another wheel, sounds, and the way out of the game.
void AddMenu(const DeviceScreen& screen, Casino::RuletIntreact& device, Casino::RoomManager& rooms) {
    // The pages of both tabs have this height, so the panel keeps its size when one replaces the
    // other.
    constexpr float High = 64;
    auto& game = *device.sceneRoulette;
    const auto panel = ScreenParts::AddSmallPanel(screen.page, "roulette menu", "Roulette");
    auto& heads = Ui::Row(panel.content, "tabs", 4);
    heads.Get<Rect>()->Sized(0, 48);
    auto& tabs = panel.content.Add<Casino::TabGroup>();
    // Makes a page and its button in one go and ties them together through the TabsButton. The
    // page is returned empty for the caller to fill.
    const auto addTab = [&](const char* entry, const char* icon) -> SceneObject& {
        auto& page = Ui::Row(panel.content, entry, 12);
        page.Get<Rect>()->Sized(0, High);
        page.Get<Stack>()->across = Stack::Place::Middle;
        auto& button = ScreenParts::AddButton(heads, ControlStyle::Tab, entry, icon);
        auto& tab = button.Owner().Add<Casino::TabsButton>();
        tab.tabGroup = tabs;
        tab.button = button;
        tab.window = page;
        return page;
    };
    AddWheelChoice(addTab("Wheels", "wheel"), rooms);
    AddSoundControls(addTab("Sound", "speaker"), game);

    auto& foot = Ui::Row(panel.content, "foot", 12);
    foot.Get<Rect>()->Sized(0, 52);
    foot.Get<Stack>()->across = Stack::Place::Middle;
    auto& frames = Ui::AddLabel(foot, "frames", "", 16, "textOnDarkMuted", false);
    frames.Owner().Add<Engine::StackItem>().grow = 1;
    // Decided while the screen is being built. For other players the label stays empty, but it
    // still takes up the free width and so keeps the quit button at the far end.
    if (Trekmont::LevelManager::isAdmin) frames.Owner().Add<Casino::FPSDisplay>().display = frames;

    auto& menu = screen.page.Add<Casino::Quit>();
    menu.scapeInput = Engine::KeyCode::Tab;  // Escape gets up
    menu.button = ScreenParts::AddIconButton(screen.top, "menu", "gear");
    menu.toggledObj = panel.root;
    // The cross and the menu's own button share one Toggle, so OnToggled fires for either and the
    // bets are released again.
    panel.close.OnClick.Add(&menu, &Casino::Quit::Toggle);
    auto& quit =
        Ui::AddButton(foot, "quit game", ControlStyle::Dark, Engine::Wording("Casino", "Quit program"), "power");
    ScreenParts::AddClickSound(quit);
    quit.OnClick.Add(&menu, [&menu, &device] {
        device.Close();  // a spin that is under way is settled first
        menu.QuitGame();
    });
    // No bet can be laid behind the open panel, where a click might be meant for the menu.
    menu.OnToggled.Add(&game, [&game](bool isShown) {
        if (isShown) game.BlockBets();
        else game.ReleaseBets();
    });
    device.menu = menu;
}

/// The number in its colour, and what it brought.
void AddResult(SceneObject& page, Casino::WinSequence& results) {
    auto& row = AddDarkRow(page, "result", {1, 1}, {-Theme::GetSize("space.screenEdge"), -92}, 64);
    row.Get<Stack>()->left = 8;
    results.resultPanel = row;
    // The fill stays empty here, because the colour depends on the number that wins.
    auto& cell = Ui::AddBox(row, "number", {.fill = {}, .radius = 12}).Owner();
    cell.Get<Rect>()->Sized(56, 48);
    results.resultText = Ui::AddLabel(cell, "text", "", 30, "textOnDark");
    results.resultText->align = Engine::Align::Centre;
    results.resultText->Owner().Get<Rect>()->Fill();
    auto& won = Ui::Row(row, "won", 10);
    won.Get<Stack>()->fits = true;
    won.Get<Stack>()->across = Stack::Place::Middle;
    Ui::AddIcon(won, "icon", "chip", 24, "accent");
    results.winText = Ui::AddLabel(won, "text", "", 22, "positiveOnDark");
    results.winPanel = won;
    // Both start hidden, and separately: the number can be shown without a gain beside it.
    for (auto* panel : {&row, &won}) panel->SetActive(false);
}

void AddRouletteScreen(Casino::RuletIntreact& device, Casino::SceneRoulette& game, Casino::RoomManager& rooms) {
    const auto screen = AddDeviceScreen(device, "roulette screen");
    const float edge = Theme::GetSize("space.screenEdge");

    auto& ui = screen.page.Add<Casino::RouletteUI>();
    ui.table = game;
    auto& results = screen.page.Add<Casino::WinSequence>();
    ui.winSequience = results;
    // The results need the money display, so it is made before they are used.
    results.casinoUIManager = AddMoneyStatus(screen);
    AddResult(screen.page, results);
    auto& history = AddBubble(screen.top, "history", "hud");
    history.Get<Rect>()->Sized(0, 52);
    history.Get<Stack>()->spacing = 6;
    history.Get<Stack>()->across = Stack::Place::Middle;
    results.historyContent = history;
    // The template lives as long as the program, so handing out its address is sound.
    results.historyPrefab = &HistoryEntry;
    history.SetActive(false);

    game.limits = AddLimits(screen.page);

    auto& bottom = Ui::Row(screen.page, "bottom", 12);
    bottom.Get<Rect>()->At({0, 0}, {edge, 20}).Sized(760, 92);
    auto& sums = AddBubble(bottom, "sums", "hud");
    ui.textBet = AddFigure(sums, "Bet");
    auto& player = AddPlayerCard(sums);
    // The balance is shown inside the player's card and not in a figure of its own.
    ui.textBalance = player.creditsText;
    // The gold rim follows the same rule as the winning sound: more must come back than was
    // staked. The timer runs after every result, won or lost.
    game.OnResult.Add(&player, [&player, &game](int, int win) {
        player.ToggleGoldRim(win > game.LastStakes());
        player.StartTimer(Casino::SceneRoulette::Collected);
    });
    game.OnChanged.Add(&player, [&player, &game] {
        if (game.TotalBet() > 0) player.ShowReady();
        else player.HideReady();
    });
    auto& chips = screen.page.Add<Casino::ChipManager>();
    // Fills chips.Chips, which the loop below goes through, so it has to come first.
    AddChipButtons(bottom, chips.Chips, CHIP_VALUES);
    auto& sounds = *game.Owner().Get<Casino::AudioManager>();
    for (const auto& chip : chips.Chips)
        chip.button->OnClick.Add(&sounds, [&sounds] { sounds.SoundPlay(Casino::AudioManager::Chip); });
    ui.chips = chips;
    // Sits on the game's object and not on the page, because its chips are things in the room,
    // built from the same values as the real stacks.
    auto& ghost = game.Owner().Add<Casino::GhostStack>();
    ghost.chips = AddChipStack(game.Owner(), {}, CHIP_VALUES, ChipLook::Ghost);
    ui.ghost = ghost;

    auto& actions = Ui::Row(screen.page, "actions", 12);
    // Held at the lower right and as wide as its buttons. They are lined up at their ends because
    // Spin is 100 high and the others are 92.
    actions.Get<Rect>()->At({1, 0}, {-edge, 20}).Sized(0, 100);
    actions.Get<Stack>()->fits = true;
    actions.Get<Stack>()->across = Stack::Place::End;
    ui.clearButton = AddAction(actions, "Clear", "trash", ControlStyle::Action, {92, 92});
    ui.undoButton = AddAction(actions, "Undo", "undo", ControlStyle::Action, {92, 92});
    ui.rebetButton = AddAction(actions, "Bet again", "chip", ControlStyle::Action, {196, 92});
    ui.rollButton = AddAction(actions, "Spin", "wheel", ControlStyle::ActionLead, {124, 100});

    AddMenu(screen, device, rooms);
}

}  // namespace

void MakeRouletteTable(SceneObject& table, TableFor guests) {
    using Casino::SceneRoulette;
    constexpr float WheelRight = -1.02f, WheelAway = 0.08f;
    // The whole wheel, between what lies along the top of the screen and along its bottom.
    constexpr Vec3 WheelEye = OnTable(-0.95f, -0.68f, 1.08f), WheelLookedAt = OnTable(-1.01f, 0.01f);
    const bool hasTwoZeros = guests == TableFor::Regulars;
    AddModel(table, "roulette/table", {}, 0, Print(hasTwoZeros ? "roulette_00" : "roulette"));
    auto& bowl = AddModel(table, "roulette/wheel", OnTable(WheelRight, WheelAway, -0.003f));
    auto& wheel = bowl.Add<Casino::Wheel>();
    // The addresses are kept, so these functions have to return lists that outlive the wheel.
    wheel.numbers = hasTwoZeros ? &Casino::AmericanWheel() : &Casino::EuropeanWheel();
    wheel.rotor = AddModel(bowl, "roulette/rotor", {}, 0, Print(hasTwoZeros ? "wheel_00" : "wheel"));
    auto& ball = AddModel(bowl, "roulette/ball").Add<Casino::BallManager>();
    // Ball and wheel know each other, and both links are needed: the sounds reach the ball through
    // the wheel.
    ball.wheel = wheel;
    wheel.ball = ball;

    auto& game = AddGame<SceneRoulette>(table);
    game.wheel = wheel;
    // AddBetSpaces registers every area with this, so it is set before that call.
    game.cloth = table.Add<Casino::ResultManager>();
    AddBetSpaces(table, game, hasTwoZeros);
    AddSounds(game);

    auto& device = MakeDevice<Casino::RuletIntreact>(table, {2.95f, 0.95f, 1.35f}, {"General2", "RuletInteract"});
    device.sceneRoulette = game;
    device.isForRegulars = guests == TableFor::Regulars;
    AddDeviceView(device, Eye, LookedAt, 72);
    // The view exists once AddDeviceView has made it, so these additions cannot move above that
    // line.
    device.view->Add<WideView>();  // shows the cloth from the zero to its other end
    auto& camera = device.view->Add<Casino::CameraController>();
    // A point in the table's own axes, turned to look down into the wheel. It moves along with the
    // table.
    camera.target = AddPoint(table, "view of the wheel", WheelEye);
    camera.target->SetLocalRotation(Engine::LookRotation(WheelLookedAt - WheelEye));
    game.camCtrl = camera;

    // The table must already stand below an object with a RoomManager, since the result is used
    // without asking whether there is one.
    auto& rooms = *table.GetInParents<Casino::RoomManager>();
    rooms.rooms.emplace_back(device);
    // Comes at the end because it reads what was set above: the sounds on the game, the game on
    // the device, and the rooms.
    AddRouletteScreen(device, game, rooms);
}

}  // namespace Velmora
