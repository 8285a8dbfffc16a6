/*
 * Supplies the pieces that the computer's windows are built from, such as tabs, balance rows,
 * filters, notices and pictures. Tabs are described rather than built: AddTabHeads gives the
 * window a place and a template for the heads, and AddTab appends an entry that names a page. The
 * balance rows and the filter put a component on the given row and fill its fields with new
 * labels, icons or dropdowns. Things laid over a row, such as the dark ground and the news dot,
 * are marked as ignored so that the row's layout leaves no room for them.
 */
#include "content/computer/ComputerParts.h"

#include "content/screens/ScreenParts.h"
#include "engine/scene/Template.h"
#include "engine/ui/Ui.h"
#include "store/UI/Computer/PageTabButtonTemplate.h"
#include "store/UI/Shop/BrandMark.h"
#include "store/UI/Shop/ProductFilter.h"
#include "store/UI/Shop/TabsButton.h"
#include "store/UI/TopInfo/TopInfoUI.h"

namespace Velmora::ComputerParts {

using Engine::Rect;
using Engine::SceneObject;
using Engine::Stack;
using Engine::StackItem;
using Engine::Theme;
using Engine::Ui;
using Game::Computer::UI::PageTabButtonTemplate;

namespace {

// The template for one head. Its texts and picture start out empty, and PageTabButtonTemplate
// holds the links through which they are filled.
const Engine::Template TabHead("ComputerTab", [](SceneObject& object) {
    auto& row = *object.Require<Rect>().Sized(0, 50).Owner().Require<Stack>().Owner().Get<Stack>();
    row.axis = Stack::Axis::Row;
    row.fits = true;
    auto& head = object.Add<PageTabButtonTemplate>();
    head.button = Ui::AddButton(object, "tab", Engine::ControlStyle::Tab, "tab");
    auto& button = head.button->Owner();
    head.buttonIcon = Ui::AddIcon(button, "picture", "");
    // The button already has its label, so the icon is moved to the front to stand before it.
    head.buttonIcon->Owner().SetSiblingIndex(0);
    auto& movement = button.Add<Game::PC::TabsButton>();
    // Found by name among the button's children, so these names must match what AddButton makes
    // for the Tab style.
    movement.nameText = button.Find("label");
    movement.tabFocusImage = button.Find("underline");
    movement.m_PointerDownAudio = {"tab"};
    movement.m_PointerEnterAudio = ScreenParts::HoverSound();
    head.movement = movement;
    auto& badge = Ui::AddBadge(button, "level", "level", "surfaceDarkRaised", "textOnDark", "lock");
    // The whole badge is kept as well as its label, so the lock and the number can be shown or
    // hidden as one.
    head.levelParent = badge.Owner();
    head.levelText = Ui::LabelOf(badge);
    head.notifiyImage = AddNewsDot(button, {1, 1}, {-2, -8}, 16);
});

}  // namespace

void AddTabHeads(Window& window, SceneObject& parent) {
    auto& heads = Ui::Row(parent, "tabs", 4);
    // Takes up the spare width, which pushes whatever is added to the row later to its far end.
    heads.Add<StackItem>().grow = 1;
    window.tabSpawnParent = heads;
    window.tabButtonPrefab = TabHead;
}

Tabs AddTabs(Window& window) {
    // Used for the strip's height and for the top of the page, so the page starts exactly where
    // the strip stops.
    constexpr float Height = 54;
    const float edge = Theme::GetSize("space.screenEdge");
    auto& strip = Ui::Row(window.Owner(), "strip", 10);
    strip.Get<Rect>()->Across(1, Height);
    strip.Get<Stack>()->left = strip.Get<Stack>()->right = edge;
    strip.Get<Stack>()->bottom = 4;
    // Before the heads, so that the ground is the first child and lies behind them.
    AddDarkGround(strip);
    AddTabHeads(window, strip);
    auto& page = Ui::AddObject(window.Owner(), "page");
    page.Get<Rect>()->Fill(0, Height, 0, 0);
    return {strip, page};
}

// Entries keep the order of the calls. The entry is a key in the table "Computer", not the text
// itself.
void AddTab(Window& window, const char* entry, Window& page, int unlockLevel) {
    window.pageTabsSettings.push_back({.nameLocalizeTableName = "Computer",
                                       .nameLocalizeEntryName = entry,
                                       .panel = page,
                                       .unlockLevel = unlockLevel,
                                       .icon = ""});
}

void AddBalance(SceneObject& row) {
    auto& info = row.Add<Velmora::UI::TopUI::BaseTopInfoUI>();
    info.levelText = Ui::AddLabel(row, "level", "", 19, "textOnDark");
    info.levelFillImage = Ui::AddProgress(row, "progress", 0, "accent");
    // AddProgress returns the moving fill, so the size goes to its parent, the track, which is 72
    // by 10.
    info.levelFillImage->Owner().Parent()->Get<Rect>()->Sized(72, 10);
    Ui::AddIcon(row, "coin", "coin", 24, "accent");
    info.priceText = Ui::AddLabel(row, "money", "", 20, "positiveOnDark");
    Ui::AddIcon(row, "gem", "gem", 24, "gem");
    info.totalGemText = Ui::AddLabel(row, "gems", "", 20, "textOnDark");
}

void AddTownBalance(SceneObject& row) {
    auto& info = row.Add<Velmora::UI::TopUI::PlayerInfoUI>();
    // Swaps in another way of writing money for this row; AddBalance leaves its component's own.
    info.writeMoney = Velmora::UI::TopUI::TopInfoUI::Dollars;
    Ui::AddIcon(row, "clock", "clock", 24, "textOnDarkMuted");
    info.timeText = Ui::AddLabel(row, "time", "", 20, "textOnDarkMuted");
    Ui::AddIcon(row, "coin", "coin", 26, "accent");
    info.priceText = Ui::AddLabel(row, "money", "", 20, "positiveOnDark");
}

void AddDarkGround(SceneObject& row) {
    const float bleed = Theme::GetSize("space.phoneSideInset");
    auto& ground = Ui::AddBox(row, "ground", {.fill = Theme::GetColour("surfaceDark")}).Owner();
    // Negative insets reach past the row: an inset of 44 would carry the ground 44 beyond each
    // side, while top and bottom stay with the row.
    ground.Get<Rect>()->Fill(-bleed, 0, -bleed, 0);
    ground.Add<StackItem>().ignored = true;
}

Game::PC::ProductFilter& AddFilter(SceneObject& row) {
    auto& filter = row.Add<Game::PC::ProductFilter>();
    filter.genderDropDown = Ui::AddDropdown(row, "for whom");
    filter.clothTypeDropDown = Ui::AddDropdown(row, "category");
    return filter;
}

Engine::Label& AddFigure(SceneObject& column, const Engine::Wording& word, const char* icon) {
    auto& row = Ui::Row(column, "figure", 6);
    row.Get<Rect>()->Sized(0, 30);
    // The word grows to fill the row, so the icon and the value end up on the right.
    Ui::AddLabel(row, "word", word, 18, "textMuted", false).Owner().Add<StackItem>().grow = 1;
    // An empty string means no icon. The first character is read, so null must not be passed.
    if (*icon) Ui::AddIcon(row, "icon", icon, 20, "gemOnLight");
    return Ui::AddLabel(row, "value", "", 19);
}

// Radius and border follow from the size: 16 gives a radius of 8, which makes a circle, and a
// border of about 2.3.
SceneObject& AddNewsDot(SceneObject& parent, Engine::Vec2 corner, Engine::Vec2 offset, float size) {
    auto& dot = Ui::AddBox(parent, "unpaid",
                           {.fill = Theme::GetColour("danger"),
                            .radius = size / 2,
                            .border = Theme::GetColour("surfaceRaised"),
                            .borderWidth = size / 7});
    // Presses go through to the button the dot sits on.
    dot.takesPointer = false;
    dot.Owner().Get<Rect>()->At(corner, offset).Sized(size, size);
    dot.Owner().Add<StackItem>().ignored = true;
    return dot.Owner();
}

// The entry is both the object's name and the key of its text. The object is returned rather than
// the label, so a window can keep it and show it only when its list is empty.
SceneObject& AddNotice(Window& page, const char* entry) {
    auto& notice = Ui::AddLabel(page.Owner(), entry, Text(entry), 22, "textMuted");
    notice.align = Engine::Align::Centre;
    notice.wraps = true;
    notice.takesPointer = false;
    // Fills the page but for 40 at each side, which is the width at which a long text wraps.
    notice.Owner().Get<Rect>()->Fill(40, 0, 40, 0);
    return notice.Owner();
}

Engine::Image& AddPicture(SceneObject& parent, const char* name, float size) {
    auto& image = Ui::AddIcon(parent, name, "", size);
    image.takesPointer = false;
    return image;
}

// BrandMark is itself an image, so it can be returned as one. It is sized here by hand, whereas
// AddPicture passes its size to AddIcon.
Engine::Image& AddBrandMark(SceneObject& parent, const char* name, float size) {
    auto& mark = Ui::AddObject(parent, name).Add<Game::PC::BrandMark>();
    mark.Owner().Get<Rect>()->Sized(size, size);
    mark.takesPointer = false;
    return mark;
}

}  // namespace Velmora::ComputerParts
