/*
 * Builds the news page: two tall banners at the left and a scrolling list at the right, on a card
 * that starts hidden. Banners and list entries share one builder, BuildItem, which attaches a
 * NewsUI_Template and fills in its references to icon, tags and texts. The list entries are made
 * from the NewsItem template, while the banners are created at once. AddNews hands all of it to a
 * NewsUI component on the canvas, together with the data from ReadNews and the buttons that open
 * and close the page.
 */
#include "content/screens/NewsPanel.h"

#include "content/data/Catalogue.h"
#include "content/screens/ScreenParts.h"
#include "engine/scene/SceneObject.h"
#include "engine/scene/Template.h"
#include "engine/ui/Ui.h"
#include "store/ScriptableObjects/News/NewsDataScriptableObject.h"
#include "store/UI/MainMenu/NewsUI.h"
#include "store/UI/MainMenu/NewsUI_Template.h"

namespace Velmora {
namespace {

using Engine::Rect;
using Engine::SceneObject;
using Engine::Theme;
using Engine::Ui;

// The badge brings its own label, which is switched off because the words come from a text entry
// instead. The result of Find is used unchecked, so the badge must have a child of that name.
SceneObject& AddTag(SceneObject& parent, const char* entry, const char* fill, const char* text) {
    auto& tag = Ui::AddBadge(parent, "tag", "", fill, text).Owner();
    tag.Find("label")->SetActive(false);
    ScreenParts::AddText(tag, entry, 16, text);
    return tag;
}

/// An icon, and beside it the tag, the headline and perhaps more.
void BuildItem(SceneObject& object, bool withBody) {
    object.Add<Engine::Box>().style = {.fill = Theme::GetColour("surfaceDarkRaised"),
                                       .radius = Theme::GetSize("radius.card")};
    auto& item = object.Add<UI::NewsUI_Template>();
    auto& tile =
        Ui::AddBox(object, "tile", {.fill = Theme::GetColour("surface"), .radius = Theme::GetSize("radius.small")});
    tile.Owner().Get<Rect>()->At({0, 1}, {16, -16}).Sized(52, 52);
    auto& icon = Ui::AddIcon(tile.Owner(), "icon", "news", 40);
    item.icon = icon;

    auto& tags = Ui::Row(object, "tags", 0);
    // Anchored to the upper right corner and packed towards the end, so a tag stays at the right
    // edge even when the others are hidden.
    tags.Get<Rect>()->At({1, 1}, {-16, -16}).Sized(200, 30);
    tags.Get<Engine::Stack>()->along = Engine::Stack::Place::End;
    // Each item gets all three tags; which of them show is left to whoever fills the item.
    item.newsTag = AddTag(tags, "News", "surfaceRaised", "text");
    item.upcomingTag = AddTag(tags, "Upcoming", "gem", "text");
    item.eventTag = AddTag(tags, "Event", "accent", "textOnAccent");

    auto& lines = Ui::Column(object, "lines", 6);
    // The tile reaches from 16 to 68 in both directions. With a body the lines start 84 from the
    // left, beside the tile; in a banner they start 80 from the top, below it. A bigger tile needs
    // both numbers changed.
    if (withBody) lines.Get<Rect>()->Fill(84, 16, 18, 14);
    else lines.Get<Rect>()->Fill(18, 80, 18, 14);
    const auto write = [&lines](float size, bool bold) {
        auto& label = Ui::AddLabel(lines, "text", "", size, bold ? "textOnDark" : "textOnDarkMuted", bold);
        label.wraps = true;
        return &label;
    };
    item.headerText = write(20, true);
    // A banner has no body label, so bodyText stays unset there and code that fills an item must
    // allow for that.
    if (withBody) item.bodyText = write(17, false);
}

const Engine::Template NewsItem("NewsItem", [](SceneObject& object) {
    // Only the height of 124 is fixed; the width has to come from the list.
    object.Add<Rect>().size = {0, 124};
    BuildItem(object, true);
});

UI::NewsUI_Template& AddBanner(SceneObject& column) {
    auto& banner = Ui::AddObject(column, "banner");
    // Both banners grow by the same share and so split the height of the column evenly.
    banner.Add<Engine::StackItem>().grow = 1;
    BuildItem(banner, false);
    // BuildItem has just added this component, so the lookup only works after that call.
    return *banner.Get<UI::NewsUI_Template>();
}

}  // namespace

void AddNews(SceneObject& canvas, Engine::Button& open) {
    auto& news = canvas.Add<UI::NewsUI>();
    const auto card = ScreenParts::AddCard(canvas, "news page", "News", {940, 540});
    // The NewsUI sits on the canvas and not on this card, so it stays active while the page is
    // hidden and can react to the opening button.
    card.root.SetActive(false);
    auto& sides = Ui::Row(card.content, "sides", 16);
    sides.Get<Rect>()->Fill();
    sides.Get<Engine::Stack>()->across = Engine::Stack::Place::Stretch;
    auto& banners = Ui::Column(sides, "banners", 14);
    banners.Get<Rect>()->Sized(270, 0);
    news.leftFrame1 = AddBanner(banners);
    news.leftFrame2 = AddBanner(banners);
    auto& list = Ui::AddObject(sides, "list");
    list.Add<Engine::StackItem>().grow = 1;
    auto& scroll = Ui::AddScrollArea(list, "news");
    auto& stack = *scroll.content->Get<Engine::Stack>();
    stack.spacing = 14;
    stack.right = 20;  // clear of the scroll bar

    news.mewsDataScriptableObject = ReadNews();
    news.middleNewsTemplatePrefab = NewsItem;
    news.content = scroll.content;
    news.newsParent = card.root;
    news.openButton = open;
    news.exitButton = card.close;
    card.close.key = Engine::KeyCode::Escape;
}

}  // namespace Velmora
