/*
 * Builds the applications of the town's computer: it makes their windows, fills them with lists,
 * labels and buttons, and hands references to these to the legacy components that run the windows.
 * Rows of the lists come from templates, which wire a fresh cell to its own component in the same
 * way. AddTownDesktop sets up the desktop first, since its return value is the parent of the
 * windows, and then enters the applications in the computer's tabsData, those with a window also
 * as a named panel. AddOwner is separate and depends on a ComputerUISystemManager above the row it
 * gets.
 */
#include "content/town/TownDesktop.h"

#include "content/computer/ComputerParts.h"
#include "content/computer/ComputerWindows.h"
#include "content/computer/Desktop.h"
#include "content/screens/WindowParts.h"
#include "content/town/CleaningCompany.h"
#include "content/town/CoinPage.h"
#include "content/town/HouseBoard.h"
#include "engine/scene/Template.h"
#include "engine/ui/IgnoresDoubleClicks.h"
#include "engine/ui/LongList.h"
#include "legacy/Game/Computer/ComputerUISystemManager.h"
#include "legacy/Game/Computer/ItemPercentSlot.h"
#include "legacy/Game/Computer/ItemsUIParent.h"
#include "legacy/Game/Computer/MailRow.h"
#include "legacy/Game/Computer/MailUI.h"
#include "legacy/Game/Computer/PhotoEmptySlot.h"
#include "legacy/Game/Computer/PhotosPanelUI.h"
#include "legacy/Game/Computer/UserIconText.h"

namespace Velmora {
namespace {

using ComputerParts::Window;
using Engine::Rect;
using Engine::SceneObject;
using Engine::Stack;
using Engine::StackItem;
using Engine::Template;
using Engine::Theme;
using Engine::Ui;

// The photo window uses this too, so its "Delete" and "No photos" are looked up in the "Mail"
// table.
Engine::Wording Text(const char* entry) { return {"Mail", entry}; }

// --- mail -----------------------------------------------------------------------------------------------------------

const Template LetterRow("LetterRow", [](SceneObject& cell) {
    auto& button = WindowParts::BuildCard(cell);
    auto& letter = cell.Add<Hollwick::MailRow>();
    letter.button = button;
    auto& row = Ui::Row(button.Owner(), "row", 14);
    // Taken out of the button's own stacking, because the Fill on the next line gives the row its
    // place: the whole card less margins of 20 and 8.
    row.Add<StackItem>().ignored = true;
    row.Get<Rect>()->Fill(20, 8, 20, 8);
    Ui::AddIcon(row, "icon", "mail", 32, "textMuted");
    auto& words = Ui::Column(row, "words", 3);
    // The words take what width the icon and the dot leave, which pushes the dot to the far end of
    // the row.
    words.Add<StackItem>().grow = 1;
    letter.subjectText = Ui::AddLabel(words, "subject", "", 20);
    letter.subjectText->smallestSize = 15;
    letter.dayText = Ui::AddLabel(words, "day", "", 16, "textMuted", false);
    // The radius of 7 is half of the 14 that the box is sized to, which makes it a round dot.
    auto& dot = Ui::AddBox(row, "unread", {.fill = Theme::GetColour("selected"), .radius = 7});
    dot.Owner().Get<Rect>()->Sized(14, 14);
    letter.unread = dot.Owner();
});

Window& AddMail(SceneObject& windows) {
    auto& mail = ComputerParts::AddWindow<Hollwick::MailUI>(windows, "mail");
    const auto sides = WindowParts::AddListAndPanel(mail.Owner());
    mail.list = WindowParts::AddList(sides.list, "letters", LetterRow, {0, 76});
    // The labels start empty and MailUI gets references to them, since what they say depends on
    // the letter.
    mail.dayText = Ui::AddLabel(sides.panel, "day", "", 17, "textMuted");
    mail.subjectText = Ui::AddLabel(sides.panel, "subject", "", 25);
    mail.subjectText->wraps = true;
    auto& text = Ui::AddLabel(sides.panel, "letter", "", 19, "text", false);
    text.wraps = true;
    text.lineHeight = 1.45f;
    text.alignVertical = Engine::AlignVertical::Top;
    // The letter takes the height that is left, so the button after it stays at the foot of the
    // panel however short the text is. The top alignment keeps such a text right beneath its
    // subject.
    text.Owner().Add<StackItem>().grow = 1;
    mail.letterText = text;
    mail.followButton = WindowParts::AddMainButton(sides.panel, "follow letter", "");
    return mail;
}

// --- photos ---------------------------------------------------------------------------------------------------------

const Template PhotoCell("PhotoCell", [](SceneObject& cell) {
    const auto picture = WindowParts::BuildPicture(cell);
    auto& slot = cell.Add<Hollwick::PhotoEmptySlot>();
    slot.button = picture.button;
    slot.image = picture.image;
});

Window& AddPhotos(SceneObject& windows) {
    constexpr float Cell = 145, Large = 336;
    auto& photos = ComputerParts::AddWindow<Hollwick::PhotosPanelUI>(windows, "photos");
    const auto sides = WindowParts::AddListAndPanel(photos.Owner());
    photos.list = WindowParts::AddList(sides.list, "pictures", PhotoCell, {Cell, Cell});
    auto& photo = Ui::AddObject(sides.panel, "photo").Add<Engine::Image>();
    photo.Owner().Get<Rect>()->Sized(Large, Large);
    photo.cornerRadius = 12;
    photos.photo = photo;
    // An empty object that takes up the spare height, so that the delete button sits at the foot
    // of the panel and not right under the photo.
    Ui::AddObject(sides.panel, "room").Add<StackItem>().grow = 1;
    auto& remove = Ui::AddButton(sides.panel, "delete photo", Engine::ControlStyle::Plain, Text("Delete"), "trash");
    remove.Owner().Get<Rect>()->Sized(0, 56);
    remove.Owner().Add<Engine::IgnoresDoubleClicks>();
    photos.deleteButton = remove;
    // The panel holds both the large photo and the delete button, so this one reference is enough
    // to show or hide them together.
    photos.photoPanel = sides.panel;
    // The message belongs to the window and not to the panel, so it does not vanish when the panel
    // is hidden.
    photos.noPhotosText = WindowParts::AddEmptyMessage(photos.Owner(), Text("No photos")).Owner();
    return photos;
}

// --- items ----------------------------------------------------------------------------------------------------------

const Template ItemRow("ItemRow", [](SceneObject& object) {
    constexpr float Picture = 64;
    object.Require<Rect>();
    object.Add<Engine::Box>().style = {.fill = Theme::GetColour("surfaceRaised"), .radius = 18};
    auto& row = object.Add<Stack>();
    row.axis = Stack::Axis::Row;
    row.across = Stack::Place::Middle;
    row.spacing = 18;
    row.left = row.right = 20;
    auto& item = object.Add<Hollwick::ItemPercentSlot>();
    item.icon = ComputerParts::AddPicture(object, "picture", Picture);
    auto& words = Ui::Column(object, "words", 3);
    words.Add<StackItem>().grow = 1;
    item.itemName = Ui::AddLabel(words, "name", "", 21);
    item.itemDescription = Ui::AddLabel(words, "description", "", 17, "textMuted", false);
    auto& yield = Ui::Row(object, "yield", 6);
    // As wide as its contents, which keeps the number and the words after it close together while
    // the column before it takes the rest.
    yield.Get<Stack>()->fits = true;
    item.itemPercent = Ui::AddLabel(yield, "percent", "", 21, "positive");
    Ui::AddLabel(yield, "a day", {"Computer", "a day"}, 17, "textMuted", false);
    item.itemPricesText = Ui::AddLabel(object, "price", "", 24);
    item.itemPricesText->align = Engine::Align::Right;
    // A fixed width and alignment to the right make the prices of all rows end on one line,
    // whatever their number of digits.
    item.itemPricesText->Owner().Get<Rect>()->Sized(90, 32);
});

Window& AddItems(SceneObject& windows) {
    auto& items = ComputerParts::AddWindow<Hollwick::ItemsUIParent>(windows, "items");
    // Rows are 88 high, and the picture in ItemRow is 64 and centred across the row, which leaves
    // 12 above and below it.
    items.list = WindowParts::AddList(WindowParts::AddRows(items.Owner()), "things", ItemRow, {0, 88});
    return items;
}

// For windows that need no component type of their own: a plain Window is made and the function
// passed in fills its object. That function is called at once, so it must not be null.
Window& AddHouses(SceneObject& windows, const char* name, void (*fill)(SceneObject&)) {
    auto& window = ComputerParts::AddWindow(windows, name);
    fill(window.Owner());
    return window;
}

}  // namespace

void AddOwner(SceneObject& row) {
    auto& letters = Ui::Row(row, "new letters", 6);
    letters.Get<Stack>()->fits = true;
    Ui::AddIcon(letters, "icon", "mail", 24, "accent");
    auto& count = Ui::AddLabel(letters, "count", "", 18, "textOnDark");
    // The label is appended to a list, so a call for a second row adds its label beside this one
    // and does not replace it. The row must already hang below the manager, which is looked up
    // through its parents.
    row.GetInParents<Hollwick::ComputerUISystemManager>()->unreadedMailCountText.emplace_back(count);
    ComputerParts::AddTownBalance(row);
    auto& badge = Ui::AddBox(row, "owner", {.fill = Theme::GetColour("surfaceRaised"), .radius = 20}).Owner();
    badge.Get<Rect>()->Sized(40, 40);
    auto& letter = Ui::AddLabel(badge, "letter", "", 20);
    letter.align = Engine::Align::Centre;
    letter.Owner().Get<Rect>()->Fill();
    badge.Add<Hollwick::UserIconText>().userIconText = letter;
}

SceneObject& AddTownDesktop(SceneObject& canvas, SceneObject& page, Hollwick::ComputerUISystemManager& computer,
                            const DesktopLook& look) {
    auto& windows = AddDesktop(canvas, page, computer, look);
    // Records a window in two places that have to agree: the member of the computer passed as the
    // first argument, and the panel of a new entry in tabsData. The parameter named page is that
    // member and hides the outer page, which is no longer needed here. The table and entry name
    // the wording of the title, which need not be the table that the window's own texts use: mail
    // takes its title from "Office".
    const auto add = [&](Engine::Ref<Window>& page, Window& window, const char* table, const char* entry,
                         const char* icon, const char* colour, const char* clicked) {
        page = window;
        computer.tabsData.push_back({.nameLocalizeTableName = table,
                                     .nameLocalizeEntryName = entry,
                                     .icon = icon,
                                     .colour = Engine::Colour::FromHex(colour),
                                     .panel = window,
                                     .clickedEvent = clicked});
    };
    // The entries of tabsData keep the order of these calls, so moving a call moves its
    // application in that list.
    add(computer.webSitePanel, AddHouses(windows, "for sale", AddHouseAdverts), "Office", "Web", "globe", "#2F6C88",
        "ComputerWebSiteClicked");
    add(computer.rentedHouseListPanel, AddHouses(windows, "own houses", AddOwnHouses), "Office", "MyRentedHouses",
        "home", "#16946A", "ComputerRentedHouseListClicked");
    add(computer.mailPanel, AddMail(windows), "Office", "Mail", "mail", "#3F5FE0", "ComputerMailClicked");
    add(computer.coinMarket, AddCoinPage(windows), "Office", "CoinMarketButton", "chart", "#7C4480",
        "ComputerCoinMarketClicked");
    add(computer.cleanersPanel, AddCleanersPage(windows), "Office", "CleaningCompany", "broom", "#B5432E",
        "ComputerCleanersClicked");
    add(computer.photosPanel, AddPhotos(windows), "Office", "Photos", "picture", "#4D5BA0", "ComputerPhotosClicked");
    add(computer.itemsPanel, AddItems(windows), "Office", "Items", "import", "#8A5B12", "ComputerItemsClicked");
    add(computer.leadeBoardUI, AddLeaderboardWindow(windows), "General2", "LEADERBOARD", "trophy", "#2B1A30",
        "ComputerLeaderboardClicked");
    // Means the leaderboard, as the entry added last. It has to stay directly after that call:
    // with another one in between, the wrong icon would be coloured.
    computer.tabsData.back().iconColour = Theme::GetColour("accent");
    add(computer.wallPapersPanel, AddWallpapersWindow(windows), "Computer", "Wallpapers", "swatches", "#A83668",
        "ComputerWallpapersClicked");
    // The one entry that opens no window here: its panel is empty and start runs instead, so it
    // cannot go through add. The captured reference points to the computer that holds the entry
    // itself.
    computer.tabsData.push_back({.nameLocalizeTableName = "Office",
                                 .nameLocalizeEntryName = "Office design",
                                 .icon = "paint",
                                 .colour = Theme::GetColour("accent"),
                                 .panel = {},
                                 .iconColour = Theme::GetColour("text"),
                                 .start = [&computer] { computer.OpenOfficeCustomizePanel(); },
                                 .clickedEvent = "ComputerOfficeDesignClicked"});
    return windows;
}

}  // namespace Velmora
