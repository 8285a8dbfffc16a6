/*
 * Sets up one blackjack game in two shapes: a table in the casino with solid cards and chips, and
 * a window on the office computer with flat ones. Both create a BlackJackNew, give it a view that
 * shows the cards, and then call AddControls for the same buttons, counters and outcome.
 * PlayForMore marks a game as one for regulars by adding a Kit::Game to its object. AddControls
 * looks for that component to choose chips, sounds and the rule shown, so PlayForMore has to run
 * first. The computer's game uses the regulars' form.
 */
#include "content/town/BlackjackTable.h"

#include <cmath>
#include <limits>
#include <string>

#include "casino-kits/blackjack/Card.h"
#include "casino-kits/blackjack/CardsSlot.h"
#include "casino-kits/blackjack/ChipBlackJack.h"
#include "casino-kits/blackjack/Game.h"
#include "casino-kits/blackjack/SoundManager.h"
#include "casino-kits/blackjack/UIButtonsPanel.h"
#include "casino-kits/blackjack/UIChipsPanel.h"
#include "casino-kits/blackjack/UIMain.h"
#include "content/computer/ComputerParts.h"
#include "content/screens/HudParts.h"
#include "content/town/DeviceScreen.h"
#include "content/town/Prints.h"
#include "content/town/WideView.h"
#include "engine/audio/AudioClip.h"
#include "engine/audio/AudioSource.h"
#include "engine/render/Material.h"
#include "engine/render/MeshRenderer.h"
#include "engine/scene/Template.h"
#include "engine/ui/Ui.h"
#include "framework/UISystem/MessageDisplayerUI.h"
#include "framework/UISystem/MessagePlace.h"
#include "legacy/Game/Casino/BlackJackIntreact.h"
#include "legacy/Game/Casino/BlackJackTable.h"
#include "legacy/Game/Casino/BlackJackUI.h"
#include "legacy/Game/Casino/CardBlackJack.h"
#include "legacy/Game/Casino/CasinoUIManager.h"
#include "legacy/Game/Casino/SafeBlackJack.h"
#include "legacy/Game/Computer/ComputerUISystemManager.h"

namespace Velmora {
namespace {

using namespace CasinoParts;
using Engine::ControlStyle;
using Engine::Rect;
using Engine::SceneObject;
using Engine::Stack;
using Engine::Template;
using Engine::Ui;
using Engine::Vec2;

Engine::Wording Text(const char* entry) { return {"Casino", entry}; }

/// What chips are worth; on the table they have the colours of their buttons.
constexpr auto Chips = {1, 10, 100, 500, 1000, 10000}, RegularsChips = {1, 10, 100, 1000, 10000};

// Two models back to back make one card. Both start with the back print, so a card shows no value
// from either side until show is called.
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
    // Changes the front model alone; the other one keeps the back print. The reference stays good
    // because the model is a child of the card.
    object.Add<Casino::CardBlackJack>().show = [&face](const std::string& print) {
        face.Get<Engine::MeshRenderer>()->SetSharedMaterial(Print(print));
    };
});

const Template ScreenCard("ScreenCard", [](SceneObject& object) {
    object.Require<Rect>().Sized(105, 148);
    auto& card = object.Add<Casino::Kit::Card>();
    const auto area = [](const std::string& print) {
        const auto material = Print(print);
        // A print is a part of a larger texture, and this turns its offset and size into two
        // corners. An offset of 0.25 with a scale of 0.125 gives the stretch from 0.25 to 0.375.
        return Engine::Area{material->textureOffset, material->textureOffset + material->textureScale};
    };
    // The texture is set once and show changes only the area, so the faces have to be in the same
    // texture as the back.
    card.image = Print("back")->texture;
    card.back = area("back");
    // The lambda outlives this function, so the local area is copied into it, while the card
    // belongs to the object and can be referred to.
    object.Add<Casino::CardBlackJack>().show = [&card, area](const std::string& print) { card.face = area(print); };
});

Engine::Label& AddTotal(SceneObject& page, const char* who, Vec2 place, Engine::Ref<SceneObject>& info) {
    auto& badge = AddDarkRow(page, who, {0.5f, 0.5f}, place, 52);
    // Stores the whole row through the parameter and returns the number alone, so the caller can
    // hide the badge and set its count separately.
    info = badge;
    Ui::AddLabel(badge, "who", Text(who), 18, "textOnDark");
    return Ui::AddLabel(badge, "total", "", 24, "accent");
}

/// Regulars play to music, and can turn all sounds off.
void AddRegularsSounds(const DeviceScreen& screen, const Casino::BlackJackUI& ui) {
    using Engine::AudioClip;
    auto& sounds = screen.page.Add<Casino::Kit::SoundManager>();
    sounds.click = AudioClip::Load("clink");
    sounds.button = AudioClip::Load("toggle");
    sounds.flip = AudioClip::Load("fold_1");
    sounds.win = AudioClip::Load("casino_win");
    sounds.failed = AudioClip::Load("button_back");
    // Effects and music have a source each, so that a short sound does not interrupt the tune and
    // both have their own volume.
    auto& voice = screen.page.Add<Engine::AudioSource>();
    voice.volume = 0.5f;
    sounds.uiAudio = voice;
    auto& music = screen.page.Add<Engine::AudioSource>();
    music.clip = AudioClip::Load("music_lounge");
    music.volume = 0.25f;
    music.loop = music.playOnWake = true;
    music.group = "Music";
    sounds.musicAudio = music;
    // Reads the chip buttons and the game from the ui, so both must have been set before this
    // function is called.
    for (const auto& chip : ui.chipButtons) chip.button->OnClick.Add(&sounds, &Casino::Kit::SoundManager::PlayClick);
    auto& game = *ui.blackJackManager;
    game.OnCardDealt.Add(&sounds, &Casino::Kit::SoundManager::PlayFlip);
    game.OnSettled.Add(&sounds, [&sounds, &game](int change) {
        // A returned stake counts as change too. With a bet of 100, a change of 100 is a tie and
        // stays silent, 200 sounds as a win and -100 as a loss.
        if (change > game.CurrentBed()) sounds.PlayWin();
        else if (change < 0) sounds.PlayFailed();
    });

    auto& toggle = Ui::AddButton(screen.top, "sound", ControlStyle::Dark, "", "speaker");
    toggle.Owner().Get<Rect>()->Sized(52, 52);
    auto& stroke = Ui::AddIcon(toggle.Owner(), "off", "minus", 46, "dangerOnDark").Owner();
    stroke.Add<Engine::StackItem>().ignored = true;
    stroke.Get<Rect>()->At({0.5f, 0.5f});
    // A minus sign turned by 45 degrees strikes the speaker through while the sound is off.
    stroke.SetLocalEuler({0, 0, 45});
    stroke.SetActive(false);
    toggle.OnClick.Add(&sounds, [&sounds, &stroke] {
        sounds.SetMute(!sounds.IsMute());
        stroke.SetActive(sounds.IsMute());
        // Comes after the switch, so the button's own sound already follows the new setting.
        sounds.PlayButton();
    });
}

/// Regulars bet as much as they have.
void PlayForMore(Casino::BlackJackNew& game) {
    // This component is also the mark by which AddControls knows a regulars' game, so add it
    // before the controls.
    game.Owner().Add<Casino::Kit::Game>();
    game.currentOrder = std::numeric_limits<int>::max();
}

/// The dearest chips that he can pay for.
void AddRegularsChips(Casino::BlackJackUI& ui, Casino::Kit::Game& game) {
    game.ShowRewards.Add(&ui, [&ui](int chips) {
        if (!ui.IsActiveAndEnabled()) return;  // he has got up
        Trekmont::UISystem::MessageDisplayerUI::PushMessageByStringMessage(
            {"Casino", "Reward", {std::to_string(chips)}}, false);
    });
    auto& panel = ui.Owner().Add<Casino::Kit::UIChipsPanel>();
    // Copies the buttons in their order, so they must have been made already.
    for (const auto& chip : ui.chipButtons) panel.chips.push_back(chip.button);
    // What he can pay for changes with the game, so the chips are worked out anew at each change.
    ui.blackJackManager->OnChanged.Add(&panel, &Casino::Kit::UIChipsPanel::RefreshChips);
}

/// The bet lies in the player's circle, the cheapest kind amid the others; the bank's tray is in front of the dealer.
Casino::SafeBlackJack& AddSafe(SceneObject& table, std::initializer_list<int> chips) {
    constexpr float Apart = 0.068f, Around = 0.060f, Circle = -0.305f;
    constexpr int InTheTray = 6;
    auto& safe = table.Add<Casino::SafeBlackJack>();
    safe.playerBedPosition = OnTable(0.1f, -0.75f, 0.02f);
    std::size_t kind = 0;
    for (const int value : chips) {
        // The first kind lies in the middle and the others around it in steps of 72 degrees. With
        // six kinds, the five outer ones at 72, 144, 216, 288 and 360 close the circle evenly.
        const float out = kind == 0 ? 0 : Around, turn = glm::radians(72.0f * static_cast<float>(kind));
        const auto place = OnTable(out * std::sin(turn), Circle + out * std::cos(turn));
        // Piles stand side by side, 0.068 apart. For six kinds the offsets run from -2.5 to 2.5,
        // so from -0.17 to 0.17 about the middle.
        const auto tray = OnTable((static_cast<float>(kind) - 2.5f) * Apart, 0.36f);
        safe.kinds.push_back({value, &ChipTemplate(kind), place, tray});
        // Counts up last, since the lines above still need the index of this kind.
        AddChips(table, tray, kind++, InTheTray);
    }
    PlayAt(safe, safe.OnChipMoved, "place_hard", 0.4f);
    return safe;
}

/// `ownCards` is how high his cards lie on the screen.
void AddControls(const DeviceScreen& screen, Casino::BlackJackNew& game, float ownCards) {
    auto& status = AddMoneyStatus(screen);
    // Null in a game by the bank's rule. This one pointer decides everything in which the two
    // kinds of game differ here.
    auto* regulars = game.Owner().Get<Casino::Kit::Game>();
    game.OnSettled.Add(&status, [&status, &game, regulars](int change) {
        const bool isTie = change == game.CurrentBed();
        if (!regulars || !isTie) status.ShowMoneyStatur(change);  // with regulars a tie is no gain
    });

    auto& ui = screen.page.Add<Casino::BlackJackUI>();
    // AddRegularsChips and AddRegularsSounds reach the game through this field, so it is set
    // before either is called.
    ui.blackJackManager = game;
    auto& bet = AddBubble(screen.top, "bet", "hud");
    bet.Get<Rect>()->Sized(0, 52);
    Ui::AddLabel(bet, "word", Text("Bet"), 20, "textOnDark");
    ui.totalBidText = Ui::AddLabel(bet, "sum", "0", 20, "textOnDark");
    auto& rule = AddBubble(screen.top, "rule", "hud");
    rule.Get<Rect>()->Sized(0, 52);
    Ui::AddLabel(rule, "text", Text(regulars ? "Regulars' rule" : "Bank's rule"), 16, "textOnDarkMuted", false);
    ui.playerBedTotalText = AddTotal(screen.page, "You", {-330, ownCards}, ui.playerBedInfo);
    ui.bankerBedTotalText = AddTotal(screen.page, "Bank", {-330, 134}, ui.bankerBedInfo);

    const auto addBar = [&](const char* name) -> SceneObject& {
        auto& bar = Ui::Row(screen.page, name, 14);
        // Both bars get the same place at the bottom centre, since bets and turns alternate. The
        // width of 0 grows with the buttons.
        bar.Get<Rect>()->At({0.5f, 0}, {0, 24}).Sized(0, 84);
        bar.Get<Stack>()->fits = true;
        return bar;
    };
    auto& betting = addBar("betting");
    if (regulars) {
        // Has to come before the next two calls, which go through the buttons made here. Regulars
        // have no chip of 500.
        AddChipButtons(betting, ui.chipButtons, RegularsChips);
        AddRegularsChips(ui, *regulars);
        AddRegularsSounds(screen, ui);
    } else {
        PlayAt(game, game.OnCardDealt, "fold", 0.7f);
        // The player is kept inside the lambda and lives as long as the handler; mutable lets it
        // be used there although it is a captured copy.
        game.OnSettled.Add(&game, [&game, win = Trekmont::SoundPlayer{"casino_win"}](int change) mutable {
            // More than the stake means a win; a tie gives back just the stake and makes no sound.
            if (change > game.CurrentBed()) win.Play2D(0.6f);
        });
        AddChipButtons(betting, ui.chipButtons, Chips);
    }
    ui.btnCancel = AddAction(betting, "Clear", "trash", ControlStyle::Plain, {150, 84});
    ui.btnDeal = AddAction(betting, "Deal", "play", ControlStyle::Primary, {180, 84});
    ui.gameButtons = betting;

    auto& playing = addBar("playing");
    auto& turn = playing.Add<Casino::Kit::UIButtonsPanel>();
    turn.buttonHit = AddAction(playing, "Hit", "plus", ControlStyle::Plain, {220, 84});
    turn.buttonStand = AddAction(playing, "Stand", "hand", ControlStyle::Plain, {220, 84});
    ui.bedButtons = turn;

    // Centred at the same height as the bars: 34 + 64 / 2 = 66 and 24 + 84 / 2 = 66.
    auto& outcome = AddDarkRow(screen.page, "outcome", {0.5f, 0}, {0, 34}, 64);  // where the buttons were
    ui.outcomeText = Ui::AddLabel(outcome, "text", "", 32, "textOnDark");
    ui.outcomeInfo = outcome;
}

Casino::Kit::ChipBlackJack& AddStake(SceneObject& window) {
    using Engine::Theme;
    auto& chip = Ui::AddBox(window, "stake",
                            {.fill = Theme::GetColour("accent"),
                             .radius = 44,
                             .border = Theme::GetColour("surfaceRaised"),
                             .borderWidth = 7});
    chip.Owner().Get<Rect>()->At({0.5f, 0.5f}, {330, 20}).Sized(88, 88);
    // The component sits on the window and not on the chip, so it stays active while the chip
    // itself is hidden.
    auto& marker = window.Add<Casino::Kit::ChipBlackJack>();
    marker.image = *chip.Owner().Get<Rect>();
    auto& sum = Ui::AddLabel(chip.Owner(), "sum", "", 22);
    sum.align = Engine::Align::Centre;
    sum.smallestSize = 14;
    // The border takes 7, so 9 leaves a gap of 2 and a width of 70 for the sum.
    sum.Owner().Get<Rect>()->Fill(9);
    marker.text = sum;
    chip.Owner().SetActive(false);
    return marker;
}

}  // namespace

void MakeBlackjackTable(SceneObject& table, TableFor guests) {
    const bool isForRegulars = guests == TableFor::Regulars;
    AddModel(table, "blackjack/table", {}, 0, Print(isForRegulars ? "blackjack_2" : "blackjack"));
    auto& game = AddGame<Casino::BlackJackNew>(table);
    // Before AddControls further down, which would otherwise set up the bank's rule.
    if (isForRegulars) PlayForMore(game);
    auto& view = table.Add<Casino::BlackJackTable>();
    game.view = view;
    view.cardPrefab = &PlayingCard;
    // The chips on the table have to be the same list as the buttons that AddControls makes, as
    // both are chosen by the kind of guest.
    view.safeBlackJack = AddSafe(table, isForRegulars ? RegularsChips : Chips);
    view.playerCardTransform = OnTable(-0.14f, -0.09f, 0.004f);
    view.bankerCardTransform = OnTable(-0.14f, 0.14f, 0.004f);
    view.nextCard = {-0.145f, 0, 0};
    view.deck = OnTable(0.575f, 0.268f, 0.014f);
    view.deckYaw = 55;

    auto& device =
        MakeDevice<Casino::BlackJackIntreact>(table, {2.2f, 0.95f, 1.15f}, {"General2", "BlackjackInteract"});
    device.blackJack = game;
    device.isForRegulars = isForRegulars;
    AddDeviceView(device, OnTable(0, -0.95f, 0.95f), OnTable(0, -0.12f), 62);
    // AddDeviceView creates the view that this line needs, so it cannot move further up.
    device.view->Add<WideView>().neededWidth = 16.0f / 9;  // keeps the totals beside their cards
    const auto screen = AddDeviceScreen(device, "blackjack screen");
    AddControls(screen, game, 8);
    constexpr float BelowOwnCount = 390;
    screen.page.Add<Trekmont::UISystem::MessagePlace>().AtTheSide(BelowOwnCount);
}

void AddBlackjackPage(SceneObject& office, Hollwick::ComputerUISystemManager& computer) {
    using Engine::Theme;
    // The new window becomes a sibling of the other pages, found through the mail panel, so the
    // mail page has to exist by now.
    auto& page = ComputerParts::AddWindow(*computer.mailPanel->Owner().Parent(), "blackjack");
    computer.tabsData.push_back({.nameLocalizeTableName = "Office",
                                 .nameLocalizeEntryName = "Blackjack",
                                 .icon = "card",
                                 .colour = Engine::Colour::FromHex("#1F7A5C"),
                                 .panel = page,
                                 .clickedEvent = "BlackJackPlay"});
    auto& window = page.Owner();
    auto& cloth = Ui::AddBox(window, "cloth", {.fill = Engine::Colour::FromHex("#2F6B5A")}).Owner();
    cloth.Get<Rect>()->Fill(-80, 0, -80, 0);
    auto& top = Ui::Row(window, "top", 10);
    top.Get<Rect>()->At({0, 1}, {Theme::GetSize("space.screenEdge"), -20}).Sized(900, 52);

    // The game hangs on the office and not under the window, so hiding the window does not switch
    // the game's object off.
    auto& game = AddGame<Casino::BlackJackNew>(office.AddChild("cards"));
    PlayForMore(game);
    auto& view = window.Add<Casino::Kit::UIMain>();
    game.view = view;
    view.cardPrefab = &ScreenCard;
    const auto addSlot = [&window](const char* name, float height) -> Casino::Kit::CardsSlot& {
        auto& slot = Ui::AddObject(window, name);
        // A size of 0 makes the slot a mere point in the middle of the window, at the given
        // height.
        slot.Get<Rect>()->At({0.5f, 0.5f}, {0, height}).Sized(0, 0);
        return slot.Add<Casino::Kit::CardsSlot>();
    };
    view.bankerSlot = addSlot("bank's cards", 138);
    view.playerSlot = addSlot("player's cards", -62);

    view.chip = AddStake(window);

    // The window and its top row stand in for a device's screen, so the same controls serve here.
    // The count is placed at -76, near the player's cards at -62.
    AddControls({window, top}, game, -76);
    auto& won = AddDarkRow(window, "won", {0.5f, 0.5f}, {0, 40}, 76);
    view.winMoneyBlackJack = Ui::AddLabel(won, "text", "", 38, "positiveOnDark");
    view.winPanel = won;
    // The label's object is stored, so the "21!" can be shown or hidden apart from the sum beside
    // it.
    view.winBJ = Ui::AddLabel(won, "21", "21!", 38, "accent").Owner();
    // Hidden last, once its labels have been made and handed to the view.
    won.SetActive(false);
}

}  // namespace Velmora
