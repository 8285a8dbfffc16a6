/*
 * Builds two stores on one screen, for furniture and for the farm, from the same parts. Each page
 * gets a strip of tabs, a list of cards and a bar that tells of a purchase. Fill does this for
 * both, because a FarmStoreUI can be passed as a FurnitureStoreUI. They differ in their tabs and
 * in the words for where a bought thing stands. Cards are filled through the component on the
 * cell, the bar through the store.
 */
#include "content/screens/FurnitureStoreScreen.h"

#include "content/screens/TownPages.h"
#include "content/screens/WindowParts.h"
#include "engine/scene/Template.h"
#include "engine/ui/IgnoresDoubleClicks.h"
#include "engine/ui/LongList.h"
#include "engine/ui/Ui.h"
#include "legacy/Game/FurnitureStore/FarmStoreUI.h"
#include "legacy/Game/FurnitureStore/FurnitureStoreUI_ContentTemplate.h"

namespace Velmora {
namespace {

using Engine::ControlStyle;
using Engine::Rect;
using Engine::SceneObject;
using Engine::Stack;
using Engine::StackItem;
using Engine::Theme;
using Engine::Ui;

Engine::Wording Text(const char* entry) { return {"FurnitureStore", entry}; }

// From the top of the 256, the picture takes 10 to 152 and the name 154 to 182. The button begins
// at 188, since it is 56 high and 12 above the foot. A larger picture would need a taller cell in
// Fill.
const Engine::Template FurnitureCard("HouseFurnitureCard", [](SceneObject& cell) {
    cell.Require<Rect>();
    auto& card = cell.Add<Hollwick::FurnitureStoreUI_ContentTemplate>();
    Engine::BoxStyle style{.fill = Theme::GetColour("surfaceRaised"), .radius = 22};
    Theme::AddShadow(style, "card");
    cell.Add<Engine::Box>().style = style;
    auto& picture = Ui::AddObject(cell, "picture").Add<Engine::Image>();
    picture.Owner().Get<Rect>()->At({0.5f, 1}, {0, -10}).Sized(142, 142);
    picture.takesPointer = false;
    card.furnitureImage = picture;
    auto& name = Ui::AddLabel(cell, "name", "", 18);
    name.Owner().Get<Rect>()->At({0.5f, 1}, {0, -154}).Sized(257, 28);
    name.align = Engine::Align::Centre;
    name.smallestSize = 13;
    card.nameText = name;
    card.buyButton = Ui::AddButton(cell, "buy", ControlStyle::Plain, " ");
    // A hasty second click should not buy the thing twice.
    card.buyButton->Owner().Add<Engine::IgnoresDoubleClicks>();
    auto& place = card.buyButton->Owner().Get<Rect>()->Across(0, 56, 12);
    place.size.x = -24;
    ScreenParts::AddClickSound(*card.buyButton);
});

// The bar lies over the foot of the content and is not part of the column. An empty object of the
// same height in the column keeps the list above it, so the two have to be shown and hidden
// together.
void AddNotice(SceneObject& content, SceneObject& column, Hollwick::FurnitureStoreUI& store) {
    constexpr float Height = 88;
    const float bleed = Theme::GetSize("space.phoneSideInset");
    store.roomForNotice = Ui::AddObject(column, "room for the notice");
    store.roomForNotice->Get<Rect>()->Sized(0, Height);
    auto& bar = Ui::Row(content, "notice", 18);
    // The bar is wider than the content by the inset on both sides, so that it reaches across it
    // on a phone. The padding below adds the inset again, which keeps the words in line with the
    // rest of the page.
    bar.Get<Rect>()->Across(0, Height).size.x = 2 * bleed;
    bar.Get<Stack>()->left = bar.Get<Stack>()->right = Theme::GetSize("space.screenEdge") + bleed;
    Engine::BoxStyle style{.fill = Theme::GetColour("surfaceRaised")};
    Theme::AddShadow(style, "card");
    bar.Add<Engine::Box>().style = style;
    auto& picture = Ui::AddObject(bar, "picture").Add<Engine::Image>();
    picture.Owner().Get<Rect>()->Sized(72, 72);
    store.purchasedInfoImage = picture;
    auto& words = Ui::Column(bar, "words", 2);
    words.Add<StackItem>().grow = 1;
    // The words take the spare width and so push the button to the right end.
    store.noticeTitle = Ui::AddLabel(words, "title", "", 22);
    store.noticeText = Ui::AddLabel(words, "text", "", 18, "textMuted", false);
    auto& seen = Ui::AddButton(bar, "seen", ControlStyle::Primary, {"General", "OK"}, "check");
    seen.Owner().Get<Rect>()->Sized(160, 56);
    seen.OnClick.Add(&store, &Hollwick::FurnitureStoreUI::ClosePurhasedInfoUI);
    ScreenParts::AddClickSound(seen);
    store.purchasedInfoUI = bar;
}

void Fill(Hollwick::FurnitureStoreUI& store, SceneObject& content, std::initializer_list<const char*> kinds) {
    auto& strip = TownPages::AddStrip(content);
    // The tabs are stored in the order of `kinds`, so "All" has index 0 and the next kind 1. Each
    // kind is also an entry in the table.
    for (const auto* kind : kinds) {
        auto& tab = Ui::AddButton(strip, kind, ControlStyle::Tab, Text(kind));
        ScreenParts::AddClickSound(tab);
        store.listItemButtons.emplace_back(tab);
    }
    const float edge = Theme::GetSize("space.screenEdge");
    auto& column = Ui::Column(content, "column");
    column.Get<Rect>()->Fill(edge, TownPages::TabsHeight + 18, edge, 0);
    store.list = WindowParts::AddList(column, "furniture", FurnitureCard, {285, 256});
    // This has to come after the list, because the room for the notice belongs below it in the
    // column.
    AddNotice(content, column, store);
}

}  // namespace

void AddFurnitureStoreScreen(SceneObject& screen) {
    const auto homes = TownPages::Add<Hollwick::FurnitureStoreUI>(screen, "furniture store", Text("Furniture store"));
    Fill(homes.page, homes.content, {"All", "Tables", "Chairs", "Decoration", "Plants", "Armchairs", "Beds", "Others"});
    // The store keeps this text for its notice, as the place differs between the two stores.
    homes.page.whereItStands = Text("It stands outside");

    const auto farms = TownPages::Add<Hollwick::FarmStoreUI>(screen, "farm store", Text("Farm store"));
    Fill(farms.page, farms.content,
         {"All", "Fences", "Crops", "Trees", "Flowers", "Animal homes", "Feed", "Water", "Tools", "Ornaments"});
    farms.page.whereItStands = Text("It stands by the stall");
}

}  // namespace Velmora
