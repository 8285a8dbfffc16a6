/*
 * Builds the coin trading window and sets the coins the town starts with. AddCoinPage stacks a
 * price chart and a line of column heads, then gives CoinMarket the column and the CoinRow
 * template for the coins themselves. AddCoinMarket separately hands four starting coins to a
 * CoinsController in the scene. The heads and the rows are built apart but have to agree on widths
 * and order, which is why they share their sizes and AddFigure.
 */
#include "content/town/CoinPage.h"

#include "content/screens/ScreenParts.h"
#include "engine/scene/Scenes.h"
#include "engine/scene/Template.h"
#include "engine/ui/LineGraph.h"
#include "engine/ui/Ui.h"
#include "legacy/Game/Coins/CoinMarket.h"
#include "legacy/Game/Coins/CoinUIParent.h"
#include "legacy/Game/Coins/CoinsController.h"

namespace Velmora {
namespace {

using Engine::ControlStyle;
using Engine::Rect;
using Engine::SceneObject;
using Engine::Stack;
using Engine::Theme;
using Engine::Ui;
using Engine::Wording;

// Used by the rows and by the heads above them, so the columns stay in line when a width changes.
constexpr float RowHeight = 72, Figure = 90, Action = 94;

Wording Text(const char* entry) { return {"Coins", entry}; }

// The fixed width and right alignment put the figures of different rows under one another, and
// under their head.
Engine::Label& AddFigure(SceneObject& row, const char* name, const Wording& text, float size, const char* colour) {
    auto& label = Ui::AddLabel(row, name, text, size, colour);
    label.align = Engine::Align::Right;
    label.Owner().Get<Rect>()->Sized(Figure, 30);
    return label;
}

// The whole row is one button, and the figures and the two trade buttons are its children. The
// figures start empty and are reached later through the fields of CoinUIParent.
const Engine::Template CoinRow("CoinRow", [](SceneObject& object) {
    object.Add<Rect>().Sized(0, RowHeight);
    auto& coin = object.Add<Hollwick::CoinUIParent>();
    coin.coinName = Ui::AddButton(object, "coin", ControlStyle::Card, " ");
    ScreenParts::AddClickSound(*coin.coinName);
    auto& row = coin.coinName->Owner();
    row.Get<Rect>()->Fill();
    // The name takes the free width, which pushes the figures and buttons to the right. The button
    // must have a child called "label", as the result is not checked.
    row.Find("label")->Require<Engine::StackItem>().grow = 1;
    const auto button = [&](const char* name, ControlStyle style, const Wording& text) -> Engine::Button& {
        auto& made = Ui::AddButton(row, name, style, text);
        made.Owner().Get<Rect>()->Sized(Action, 50);
        ScreenParts::AddClickSound(made);
        return made;
    };
    coin.walletCount = AddFigure(row, "yours", "", 20, "text");
    coin.oneDayavarege = AddFigure(row, "day 1", "", 19, "textMuted");
    coin.twoDayavarege = AddFigure(row, "day 2", "", 19, "textMuted");
    coin.thereDayavarege = AddFigure(row, "day 3", "", 19, "textMuted");
    coin.coinValue = AddFigure(row, "price", "", 24, "text");
    coin.sellButton = button("sell coin", ControlStyle::Plain, Text("Sell"));
    coin.buyButton = button("buy coin", ControlStyle::Plain, Text("Buy"));
});

/// The days of the course, and the mean price of each.
void AddDays(SceneObject& ground, Hollwick::CoinMarket& market) {
    constexpr float LabelHeight = 28, Below = 14;
    const auto across = [](SceneObject& object, int day) -> Rect& {
        auto& rect = *object.Get<Rect>();
        // Turns the index of a price into a share of the width. Prices points have Prices - 1 gaps
        // between them, so index 0 gives 0 and the last index gives 1. Prices must be more than 1.
        const auto share = [](int price) { return static_cast<float>(price) / (Hollwick::CoinMarket::Prices - 1); };
        // Has to come before the anchors, because it stretches the rectangle over its whole parent
        // and would undo them.
        rect.Fill();
        rect.anchorMin.x = share(Hollwick::CoinMarket::DayBreak(day));
        // For the last day this asks for DayBreak(Days), so DayBreak has to answer for one past
        // the last day too.
        rect.anchorMax.x = share(Hollwick::CoinMarket::DayBreak(day + 1));
        return rect;
    };
    // Day 1 counted from 0, hence the second. It is added first, so the labels and the course lie
    // over it.
    auto& band = Ui::AddBox(ground, "second day", {.fill = Theme::GetColour("surface")}).Owner();
    across(band, 1);
    auto& prices = Ui::AddObject(ground, "prices");
    // Leaves 28 + 14 = 42 free for the names of the days. There is no margin at the sides, so a
    // share of the width means the same here as in the ground.
    prices.Get<Rect>()->Fill(0, LabelHeight + Below, 0, Below);
    for (int day = 0; day < Hollwick::CoinMarket::Days; ++day) {
        const auto name = "Day " + std::to_string(day + 1);
        auto& label = across(Ui::AddObject(ground, name), day);
        Ui::AddLabel(label.Owner(), "name", Text(name.c_str()), 17, "textMuted")
            .Owner()
            .Get<Rect>()
            ->Across(1, LabelHeight, 4)
            .size.x = -28;
        auto& mean = Ui::AddObject(prices, "mean").Add<Engine::Stitches>();
        mean.colour = Theme::GetColour("lineStrong");
        auto& place = across(mean.Owner(), day);
        place.size = {-12, 3};
        // The market keeps the rectangle of the line. at() throws if averages has fewer places
        // than there are days.
        market.averages.at(static_cast<std::size_t>(day)) = place;
    }
    auto& priceChart = Ui::AddObject(prices, "course").Add<Engine::LineGraph>();
    priceChart.Owner().Get<Rect>()->Fill();
    priceChart.colour = Theme::GetColour("selected");
    market.priceChart = priceChart;
}

void AddPriceChart(SceneObject& column, Hollwick::CoinMarket& market) {
    // Head is the end of the title strip, 12 + 32 = 44, so the days begin right below it. Name and
    // note share that strip, one at the left and one at the right, each 24 from the edge.
    constexpr float Edge = 24, Side = 64, Head = 44, Below = 12;
    auto& card = Ui::AddBox(column, "course", {.fill = Theme::GetColour("surfaceRaised"), .radius = 20}).Owner();
    card.Add<Engine::StackItem>().grow = 1;
    auto& name = Ui::AddLabel(card, "name", "", 22);
    name.Owner().Get<Rect>()->Across(1, 32, 12).size.x = -2 * Edge;
    market.chartTitle = name;
    auto& note = Ui::AddLabel(card, "note", Text("The last 24 prices"), 17, "textMuted", false);
    note.align = Engine::Align::Right;
    note.Owner().Get<Rect>()->Across(1, 32, 12).size.x = -2 * Edge;
    auto& ground = Ui::AddObject(card, "days");
    ground.Get<Rect>()->Fill(Side, Head, Side, Below);
    AddDays(ground, market);
}

void AddHeads(SceneObject& column) {
    constexpr float CardSide = 16;
    auto& heads = Ui::Row(column, "heads", 10);
    heads.Get<Rect>()->Sized(0, 26);
    auto& stack = *heads.Get<Stack>();
    stack.across = Stack::Place::Middle;
    stack.left = stack.right = CardSide;
    auto& coin = Ui::AddLabel(heads, "coin", Text("Coin"), 17, "textMuted");
    coin.Owner().Add<Engine::StackItem>().grow = 1;
    // The order has to match the AddFigure calls in CoinRow, or the heads stand over the wrong
    // figures.
    for (const char* head : {"Yours", "Day 1", "Day 2", "Day 3", "Price now"}) {
        AddFigure(heads, head, Text(head), 17, "textMuted");
    }
    // Holds the place of the two trade buttons and the gap between them, 2 * 94 + 10 = 198, so the
    // heads end where the figures do.
    Ui::AddObject(heads, "actions").Get<Rect>()->Sized(2 * Action + 10, 1);
}

// Current and target price start out equal. The day values are fixed shares of the price and end
// on the price itself: 39.4 gives about 36.25, 41.37, 38.22 and 39.4.
Game::Coin Made(const char* name, float price) {
    Game::Coin coin;
    coin.coinName = name;
    coin.nowValue = coin.targetValue = price;
    coin.coinDayDatas = {price * 0.92f, price * 1.05f, price * 0.97f, price};
    return coin;
}

}  // namespace

void AddCoinMarket(Engine::Scene& scene) {
    scene.Add("coin market").Add<Hollwick::CoinsController>().firstCoins = {
        Made("Thread", 39.4f), Made("Button", 3.75f), Made("Zipper", 101.2f), Made("Ribbon", 1.26f)};
}

ComputerParts::Window& AddCoinPage(SceneObject& windows) {
    auto& market = ComputerParts::AddWindow<Hollwick::CoinMarket>(windows, "coin market");
    auto& column = Ui::Column(market.Owner(), "column", 8);
    column.Get<Rect>()->Fill(24, 16, 24, 16);
    AddPriceChart(column, market);
    AddHeads(column);
    // The chart and the heads are in the column by now, so coin rows added to its end come below
    // them.
    market.parentCoins = column;
    market.coinPrefab = CoinRow;
    return market;
}

}  // namespace Velmora
