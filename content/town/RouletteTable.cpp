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
#include "casino-kits/roulette/SplitBetGroup.h"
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

/// As its picture is drawn, in pixels.
namespace ClothPicture {
constexpr Vec2 Size{1480, 640}, First{150, 70}, Cell{92, 116};
constexpr float Row = 74, Wide = 1.90f, Deep = 0.822f, MiddleRight = 0.42f;
}  // namespace ClothPicture

constexpr auto CHIP_VALUES = {1, 5, 10, 25, 50, 100};

/// Of who sits at the table.
constexpr Vec3 Eye = OnTable(0.40f, -0.62f, 1.22f), LookedAt = OnTable(0.40f, -0.07f);

using Casino::BetType;

struct BetArea {
    BetType type;
    Vec2 from, size;
    std::vector<int> numbers;
};

std::vector<int> Every(int from, int to, auto condition) {
    std::vector<int> found;
    for (int number = from; number <= to; ++number)
        if (condition(number)) found.push_back(number);
    return found;
}

Vec2 CornerOf(int number) {
    const int column = (number - 1) / 3, row = 2 - (number - 1) % 3;
    return ClothPicture::First + ClothPicture::Cell * Vec2(column, row);
}

std::vector<BetArea> ClothCells(bool hasTwoZeros) {
    using namespace ClothPicture;
    const auto any = [](int) { return true; };
    const Vec2 zero{96, Cell.y * (hasTwoZeros ? 1.5f : 3)};
    std::vector<BetArea> cells{{BetType::Straight, First + Vec2(-96, Cell.y * 3 - zero.y), zero, {0}}};
    for (int number = 1; number <= 36; ++number) cells.push_back({BetType::Straight, CornerOf(number), Cell, {number}});
    if (hasTwoZeros) cells.push_back({BetType::Straight, First - Vec2(96, 0), zero, {Casino::DoubleZero}});
    for (int row = 0; row < 3; ++row) {
        cells.push_back({BetType::Row, First + Cell * Vec2(12, row), Cell,
                         Every(1, 36, [row](int n) { return n % 3 == (3 - row) % 3; })});
    }
    const float dozens = First.y + Cell.y * 3, chances = dozens + Row;
    for (int i = 0; i < 3; ++i) {
        cells.push_back({BetType::Dozen,
                         {First.x + static_cast<float>(i) * 4 * Cell.x, dozens},
                         {4 * Cell.x, Row},
                         Every(i * 12 + 1, i * 12 + 12, any)});
    }
    const std::pair<BetType, std::vector<int>> evens[] = {
        {BetType::Low, Every(1, 18, any)},
        {BetType::Even, Every(1, 36, [](int n) { return n % 2 == 0; })},
        {BetType::Red, Every(1, 36, Casino::IsRed)},
        {BetType::Black, Every(1, 36, [](int n) { return !Casino::IsRed(n); })},
        {BetType::Odd, Every(1, 36, [](int n) { return n % 2 == 1; })},
        {BetType::High, Every(19, 36, any)}};
    float x = First.x;
    for (const auto& [type, numbers] : evens) {
        cells.push_back({type, {x, chances}, {2 * Cell.x, Row}, numbers});
        x += 2 * Cell.x;
    }
    // Lines between numbers: two beside each other, two above each other, and where four meet.
    constexpr Vec2 Line{30, 30};
    const auto on = [&](Vec2 middle, std::vector<int> numbers) {
        const auto type = numbers.size() == 2   ? BetType::Split
                          : numbers.size() == 3 ? BetType::Street
                          : numbers.size() == 4 ? BetType::Corner
                                                : BetType::DoubleStreet;
        cells.push_back({type, middle - Line * 0.5f, Line, std::move(numbers)});
    };
    const auto between = [&](const std::vector<int>& numbers) {
        Vec2 middle{0};
        for (const int number : numbers)
            middle += (CornerOf(number) + Cell * 0.5f) / static_cast<float>(numbers.size());
        on(middle, numbers);
    };
    for (int first = 1; first <= 31; first += 3)
        for (const auto& numbers : Casino::SplitBetGroup{first}.Spaces()) between(numbers);
    for (const auto& numbers : {std::vector{1, 2}, {2, 3}, {1, 2, 4, 5}, {2, 3, 5, 6}}) between(numbers);
    // Along the dozens: a street, and two of them.
    for (int first = 1; first <= 34; first += 3) {
        const float left = CornerOf(first).x;
        on({left + Cell.x / 2, dozens}, Every(first, first + 2, any));
        if (first < 34) on({left + Cell.x, dozens}, Every(first, first + 5, any));
    }
    // Around the zeros.
    const auto atZero = [&](float rows, std::vector<int> numbers) {
        on({First.x, First.y + rows * Cell.y}, std::move(numbers));
    };
    const int upper = hasTwoZeros ? Casino::DoubleZero : 0;
    atZero(0.5f, {upper, 3});
    atZero(1, {upper, 2, 3});
    if (hasTwoZeros) {
        atZero(1.5f, {0, upper, 2});
        on({First.x - zero.x / 2, First.y + 1.5f * Cell.y}, {0, upper});
    } else {
        atZero(1.5f, {0, 2});
    }
    atZero(2, {0, 1, 2});
    atZero(2.5f, {0, 1});
    return cells;
}

Vec3 OnCloth(Vec2 pixels, float above) {
    using namespace ClothPicture;
    const Vec2 share = pixels / Size;
    return OnTable(MiddleRight + (share.x - 0.5f) * Wide, (0.5f - share.y) * Deep, above);
}

/// A little card over the chips that are pointed at.
Casino::ToolTipManager& AddToolTip(SceneObject& table) {
    auto& card = table.AddChild("tool tip");
    auto& canvas = card.Add<Engine::Canvas>();
    canvas.space = Engine::Canvas::Space::World;
    canvas.worldSize = {96, 44};
    canvas.worldScale = 0.0014f;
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
        event.Add(&sounds, [&sounds, sound](auto...) { sounds.SoundPlay(sound); });
    };
    play(game.OnChipLaid, AudioManager::Chip);
    auto& ball = *game.wheel->ball;
    play(ball.OnBounced, AudioManager::Bounce);
    play(ball.OnLaunched, AudioManager::Rolling);
    ball.OnDropped.Add(&sounds, &AudioManager::StopAuxiliar);
    game.OnResult.Add(&sounds, [&sounds, &game](int, int won) {
        sounds.StopAuxiliar();  // he may have left before
        if (won > game.LastStakes()) sounds.StartSequence(sounds.SoundPlayCoroutine(AudioManager::Win, AfterTheBall));
    });
}

void AddBetSpaces(SceneObject& table, Casino::SceneRoulette& game, bool hasTwoZeros) {
    using namespace ClothPicture;
    auto& toolTip = AddToolTip(table);
    static const auto glow = [] {
        auto material = std::make_shared<Engine::Material>("bet highlight");
        material->tint = {1, 0.92f, 0.6f, 0.35f};
        material->flat = 1;
        return material;
    }();
    std::vector<SceneObject*> lights;
    for (const auto& [type, from, size, numbers] : ClothCells(hasTwoZeros)) {
        const Vec3 metres{size.x / ClothPicture::Size.x * Wide, 0.01f, size.y / ClothPicture::Size.y * Deep};
        const bool isLine = size.x < 40;
        auto& object = table.AddChild("bet " + std::to_string(numbers.front()));
        object.SetLayer(Engine::Layers::Interactable);
        object.SetLocalPosition(OnCloth(from + size * 0.5f, isLine ? 0.012f : 0.004f));
        object.Add<Engine::BoxCollider>().SetSize(metres);
        auto& space = object.Add<Casino::BetSpace>();
        space.betType = type;
        space.winningNumbers = numbers;
        space.toolTip = toolTip;
        space.stack = AddChipStack(object, {0, 0.001f, 0}, CHIP_VALUES);
        if (numbers.size() == 1) {
            auto& light = AddModel(object, "money/banknote");
            const auto note = light.Get<Engine::MeshRenderer>()->mesh->bounds.Size();  // it stands upright
            light.SetLocalEuler({-90, 0, 0});
            light.SetLocalPosition({0, 0, metres.z / 2});
            light.SetLocalScale({metres.x / note.x, metres.z / note.y, 0.1f});
            light.Get<Engine::MeshRenderer>()->SetSharedMaterial(glow);
            light.Get<Engine::MeshRenderer>()->castsShadow = false;
            light.SetActive(false);
            lights.push_back(&light);
        }
        for (const int number : numbers) space.betSpaceRender.emplace_back(lights.at(static_cast<std::size_t>(number)));
        game.cloth->RegisterBetSpace(space);
    }
}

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
    ready.SetActive(false);
    card.readySprite = ready;
    auto& words = Ui::Column(row, "player", 0);
    words.Get<Rect>()->Sized(128, Size);
    card.Icon = icon;
    card.timeRim = rim;
    card.nameText = Ui::AddLabel(words, "name", "", 16, "textOnDarkMuted", false);
    card.creditsText = Ui::AddLabel(words, "credits", "0", 20, "textOnDark");
    card.creditsText->smallestSize = 14;
    return card;
}

void AddSoundControls(SceneObject& page, Casino::SceneRoulette& game) {
    auto& sounds = *game.Owner().Get<Casino::AudioManager>();
    const auto add = [&page](const char* name, const char* icon) -> Engine::Button& {
        auto& button = Ui::AddButton(page, name, ControlStyle::Tool, "", icon);
        button.Owner().Get<Rect>()->Sized(64, 64);
        return button;
    };
    sounds.soundToggle = add("sound", "speaker");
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
    game.OnLeft.Add(&sounds, &Casino::AudioManager::MusicStop);
}

void AddWheelChoice(SceneObject& page, Casino::RoomManager& rooms) {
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
    constexpr float High = 64;
    auto& game = *device.sceneRoulette;
    const auto panel = ScreenParts::AddSmallPanel(screen.page, "roulette menu", "Roulette");
    auto& heads = Ui::Row(panel.content, "tabs", 4);
    heads.Get<Rect>()->Sized(0, 48);
    auto& tabs = panel.content.Add<Casino::TabGroup>();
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
    if (Trekmont::LevelManager::isAdmin) frames.Owner().Add<Casino::FPSDisplay>().display = frames;

    auto& menu = screen.page.Add<Casino::Quit>();
    menu.scapeInput = Engine::KeyCode::Tab;  // Escape gets up
    menu.button = ScreenParts::AddIconButton(screen.top, "menu", "gear");
    menu.toggledObj = panel.root;
    panel.close.OnClick.Add(&menu, &Casino::Quit::Toggle);
    auto& quit =
        Ui::AddButton(foot, "quit game", ControlStyle::Dark, Engine::Wording("Casino", "Quit program"), "power");
    ScreenParts::AddClickSound(quit);
    quit.OnClick.Add(&menu, [&menu, &device] {
        device.Close();  // a spin that is under way is settled first
        menu.QuitGame();
    });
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
    for (auto* panel : {&row, &won}) panel->SetActive(false);
}

void AddRouletteScreen(Casino::RuletIntreact& device, Casino::SceneRoulette& game, Casino::RoomManager& rooms) {
    const auto screen = AddDeviceScreen(device, "roulette screen");
    const float edge = Theme::GetSize("space.screenEdge");

    auto& ui = screen.page.Add<Casino::RouletteUI>();
    ui.table = game;
    auto& results = screen.page.Add<Casino::WinSequence>();
    ui.winSequience = results;
    results.casinoUIManager = AddMoneyStatus(screen);
    AddResult(screen.page, results);
    auto& history = AddBubble(screen.top, "history", "hud");
    history.Get<Rect>()->Sized(0, 52);
    history.Get<Stack>()->spacing = 6;
    history.Get<Stack>()->across = Stack::Place::Middle;
    results.historyContent = history;
    results.historyPrefab = &HistoryEntry;
    history.SetActive(false);

    game.limits = AddLimits(screen.page);

    auto& bottom = Ui::Row(screen.page, "bottom", 12);
    bottom.Get<Rect>()->At({0, 0}, {edge, 20}).Sized(760, 92);
    auto& sums = AddBubble(bottom, "sums", "hud");
    ui.textBet = AddFigure(sums, "Bet");
    auto& player = AddPlayerCard(sums);
    ui.textBalance = player.creditsText;
    game.OnResult.Add(&player, [&player, &game](int, int win) {
        player.ToggleGoldRim(win > game.LastStakes());
        player.StartTimer(Casino::SceneRoulette::Collected);
    });
    game.OnChanged.Add(&player, [&player, &game] {
        if (game.TotalBet() > 0) player.ShowReady();
        else player.HideReady();
    });
    auto& chips = screen.page.Add<Casino::ChipManager>();
    AddChipButtons(bottom, chips.Chips, CHIP_VALUES);
    ui.chips = chips;
    auto& ghost = game.Owner().Add<Casino::GhostStack>();
    ghost.chips = AddChipStack(game.Owner(), {}, CHIP_VALUES, ChipLook::Ghost);
    ui.ghost = ghost;

    auto& actions = Ui::Row(screen.page, "actions", 12);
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
    wheel.numbers = hasTwoZeros ? &Casino::AmericanWheel() : &Casino::EuropeanWheel();
    wheel.rotor = AddModel(bowl, "roulette/rotor", {}, 0, Print(hasTwoZeros ? "wheel_00" : "wheel"));
    auto& ball = AddModel(bowl, "roulette/ball").Add<Casino::BallManager>();
    ball.wheel = wheel;
    wheel.ball = ball;

    auto& game = AddGame<SceneRoulette>(table);
    game.wheel = wheel;
    game.cloth = table.Add<Casino::ResultManager>();
    AddBetSpaces(table, game, hasTwoZeros);
    AddSounds(game);

    auto& device = MakeDevice<Casino::RuletIntreact>(table, {2.95f, 0.95f, 1.35f}, {"General2", "RuletInteract"});
    device.sceneRoulette = game;
    device.isForRegulars = guests == TableFor::Regulars;
    AddDeviceView(device, Eye, LookedAt, 72);
    auto& camera = device.view->Add<Casino::CameraController>();
    camera.target = AddPoint(table, "view of the wheel", WheelEye);
    camera.target->SetLocalRotation(Engine::LookRotation(WheelLookedAt - WheelEye));
    game.camCtrl = camera;

    auto& rooms = *table.GetInParents<Casino::RoomManager>();
    rooms.rooms.emplace_back(device);
    AddRouletteScreen(device, game, rooms);
}

}  // namespace Velmora
