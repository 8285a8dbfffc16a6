#include "content/town/BlackjackTable.h"

#include <string>

#include "casino-kits/blackjack/Game.h"
#include "casino-kits/blackjack/UIChipsPanel.h"
#include "content/screens/HudParts.h"
#include "content/town/DeviceScreen.h"
#include "content/town/Prints.h"
#include "engine/render/MeshRenderer.h"
#include "engine/scene/Template.h"
#include "engine/ui/Ui.h"
#include "framework/SaveSystem/SaveableObject.h"
#include "framework/UISystem/MessageDisplayerUI.h"
#include "legacy/Game/Casino/BlackJackIntreact.h"
#include "legacy/Game/Casino/BlackJackUI.h"
#include "legacy/Game/Casino/CardFace.h"
#include "legacy/Game/Casino/CasinoUIManager.h"
#include "legacy/Game/Casino/ChipStack.h"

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

/// What is left of the evening's chips, and which are offered.
void AddRegularsCounter(const DeviceScreen& screen, Casino::BlackJackUI& ui, Casino::Kit::Game& game) {
    auto& bubble = AddBubble(screen.top, "chips", "hud");
    bubble.Get<Rect>()->Sized(0, 52);
    Ui::AddLabel(bubble, "word", Text("Table"), 20, "textOnDark");
    auto& count = Ui::AddLabel(bubble, "count", "", 20, "textOnDark");
    game.OnMoneyChanged.Add(&count, [&count](int money) { count.SetText(std::to_string(money)); });
    game.OnReward.Add(&count, [](int chips) {
        Trekmont::UISystem::MessageDisplayerUI::PushMessageByStringMessage(
            {"Casino", "Reward", {std::to_string(chips)}}, false);
    });
    auto& panel = ui.Owner().Add<Casino::Kit::UIChipsPanel>();
    for (const auto& chip : ui.chips) panel.chips.push_back(chip.button);
    ui.table->OnChanged.Add(&panel, &Casino::Kit::UIChipsPanel::RefreshChips);
}

void AddBlackjackScreen(Casino::BlackJackIntreact& device, Casino::BlackJackNew& game) {
    const auto screen = AddDeviceScreen(device, "blackjack screen");
    auto& status = AddMoneyStatus(screen);
    game.OnSettled.Add(&status, [&status](int change) { status.ShowMoneyStatur(change); });

    auto& ui = screen.page.Add<Casino::BlackJackUI>();
    ui.table = game;
    auto& bet = AddBubble(screen.top, "bet", "hud");
    bet.Get<Rect>()->Sized(0, 52);
    Ui::AddLabel(bet, "word", Text("Bet"), 20, "textOnDark");
    ui.totalBidText = Ui::AddLabel(bet, "sum", "0", 20, "textOnDark");
    ui.playerBedTotalText = AddTotal(screen.page, "You", {-330, -76});
    ui.bankerBedTotalText = AddTotal(screen.page, "Bank", {-330, 134});

    const auto addBar = [&](const char* name) -> SceneObject& {
        auto& bar = Ui::Row(screen.page, name, 14);
        bar.Get<Rect>()->At({0.5f, 0}, {0, 24}).Sized(0, 84);
        bar.Get<Stack>()->fits = true;
        return bar;
    };
    auto& betting = addBar("betting");
    if (auto* regulars = game.Owner().Get<Casino::Kit::Game>()) {
        AddChipButtons(betting, ui.chips, {1, 10, 100, 1000, 10000});
        AddRegularsCounter(screen, ui, *regulars);
    } else {
        AddChipButtons(betting, ui.chips, {1, 10, 100, 500, 1000, 10000});
    }
    ui.cancelButton = AddAction(betting, "Clear", "trash", ControlStyle::Plain, {150, 84});
    ui.dealButton = AddAction(betting, "Deal", "play", ControlStyle::Primary, {180, 84});
    ui.gameButtons = betting;

    auto& playing = addBar("playing");
    ui.hitButton = AddAction(playing, "Hit", "plus", ControlStyle::Plain, {220, 84});
    ui.standButton = AddAction(playing, "Stand", "hand", ControlStyle::Plain, {220, 84});
    ui.bedButtons = playing;
}

}  // namespace

void MakeBlackjackTable(SceneObject& table, TableFor guests) {
    const bool isForRegulars = guests == TableFor::Regulars;
    AddModel(table, "blackjack/table", {}, 0, Print(isForRegulars ? "blackjack_2" : "blackjack"));
    auto& saved = table.Add<Trekmont::SaveableObject>();
    saved.SetGuid(Trekmont::Guid::Of(table.name));
    saved.dontDestroy = true;
    saved.m_SavePosition = saved.m_SaveRotation = false;
    auto& game = table.Add<Casino::BlackJackNew>();
    if (isForRegulars) table.Add<Casino::Kit::Game>();
    game.card = &PlayingCard;
    game.stake = AddChipStack(table, OnTable(0.42f, -0.28f), {1, 10, 100, 500, 1000, 10000});
    game.playerCards = OnTable(-0.14f, -0.22f, 0.004f);
    game.bankerCards = OnTable(-0.14f, 0.14f, 0.004f);
    game.nextCard = {-0.145f, 0, 0};
    game.deck = OnTable(0.62f, 0.30f, 0.05f);
    PlayAt(game, game.OnCardDealt, "fold", 0.7f);

    auto& device =
        MakeDevice<Casino::BlackJackIntreact>(table, {2.2f, 0.95f, 1.15f}, {"General2", "BlackjackInteract"});
    device.blackJack = game;
    device.isForRegulars = isForRegulars;
    AddDeviceView(device, OnTable(0, -0.95f, 0.95f), OnTable(0, -0.12f), 62);
    AddBlackjackScreen(device, game);
}

}  // namespace Velmora
