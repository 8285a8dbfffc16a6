/*
 * Builds the layouts of light windows and the cells that their lists are made of. The Add methods
 * divide a window or a canvas into parts and return references to them, for the caller to fill and
 * connect. The Build methods are recipes for one cell of a list, and Choose later marks such a
 * cell by finding its parts by name. Spacing comes from the theme and a few shared constants, so
 * that the layouts line up.
 */
#include "content/screens/WindowParts.h"

#include "content/screens/ScreenParts.h"
#include "engine/scene/SceneObject.h"
#include "engine/ui/LongList.h"
#include "engine/ui/Ui.h"
#include "framework/UISystem/CardRow.h"

namespace Velmora {

using Engine::BoxStyle;
using Engine::ControlStyle;
using Engine::Rect;
using Engine::SceneObject;
using Engine::Stack;
using Engine::StackItem;
using Engine::Theme;
using Engine::Ui;
using Trekmont::UISystem::CardRow;

namespace {

constexpr float Gap = 20, PanelWidth = 376, BarHeight = 88, RowsWidth = 820;

float Edge() { return Theme::GetSize("space.screenEdge"); }

BoxStyle White(const char* shadow, float radius) {
    BoxStyle style{.fill = Theme::GetColour("surfaceRaised"), .radius = radius};
    Theme::AddShadow(style, shadow);
    return style;
}

}  // namespace

// The list takes the width that the fixed panel leaves: in a window of 1280 with edges of 24 that
// is 1280 - 48 - 20 - 376 = 836.
WindowParts::ListAndPanel WindowParts::AddListAndPanel(SceneObject& window, PanelSide side) {
    auto& sides = Ui::Row(window, "sides", Gap);
    sides.Get<Rect>()->Fill(Edge(), Gap, Edge(), Gap);
    sides.Get<Stack>()->across = Stack::Place::Stretch;
    auto& list = Ui::Column(sides, "list", 12);
    list.Add<StackItem>().grow = 1;
    auto& panel = Ui::Column(sides, "panel", 10);
    // The height of 0 does not last: the row stretches its children across.
    panel.Get<Rect>()->Sized(PanelWidth, 0);
    panel.Get<Stack>()->Padding(Gap);
    panel.Add<Engine::Box>().style = White("panel", Theme::GetSize("radius.panel"));
    // A row places its children in order, so the first index puts the panel before the list. The
    // returned pair stays the same.
    if (side == PanelSide::Start) panel.SetSiblingIndex(0);
    return {list, panel};
}

WindowParts::ListAndBar WindowParts::AddListAndBar(SceneObject& window) {
    auto& list = Ui::Column(window, "list", 12);
    // Ends where the bar begins, so no entry is hidden behind it.
    list.Get<Rect>()->Fill(Edge(), Gap, Edge(), BarHeight);
    const float bleed = Theme::GetSize("space.phoneSideInset");  // the bar goes on beside the notch
    auto& bar = Ui::Row(window, "bar", 12);
    bar.Get<Rect>()->Across(0, BarHeight);
    // Makes the bar wider than the window by one bleed on each side. Has to follow Across, which
    // sets the rect up.
    bar.Get<Rect>()->size.x = 2 * bleed;
    // Takes the bleed back for the contents: with an edge of 24 and a bleed of 40 the padding is
    // 64, and the name still starts 24 inside the window.
    bar.Get<Stack>()->left = bar.Get<Stack>()->right = Edge() + bleed;
    bar.Add<Engine::Box>().style = White("card", 0);
    auto& name = Ui::AddLabel(bar, "name", "", 22);
    name.smallestSize = 16;
    // Fills the spare width, so buttons added later stand at the far end.
    name.Owner().Add<StackItem>().grow = 1;
    return {list, bar, name};
}

SceneObject& WindowParts::AddRows(SceneObject& window) {
    auto& rows = Ui::Column(window, "rows", 12);
    auto& rect = *rows.Get<Rect>();
    rect.anchorMin = {0.5f, 0};
    rect.anchorMax = {0.5f, 1};
    // The anchors meet in x, so 820 is the width itself; in y they span the window, so the value
    // is what is taken off. A window 600 high gets rows 560 high.
    rect.size = {RowsWidth, -Gap * 2};
    return rows;
}

Engine::LongList& WindowParts::AddList(SceneObject& column, std::string_view name, const Engine::Template& row,
                                       Engine::Vec2 cell) {
    auto& list = Ui::AddLongList(column, std::string(name), row, cell, 12);
    // Takes the height that is left, which needs a parent that is a stack.
    list.Owner().Add<StackItem>().grow = 1;
    return list;
}

// The label comes back visible, and the caller shows or hides it as the list fills and empties.
Engine::Label& WindowParts::AddEmptyMessage(SceneObject& parent, const Engine::Wording& text) {
    constexpr float Margin = 40;
    auto& none = Ui::AddLabel(parent, "none", text, 22, "textMuted");
    none.align = Engine::Align::Centre;
    none.wraps = true;
    none.takesPointer = false;
    none.Owner().Get<Rect>()->Fill(Margin);
    // Keeps a stack on the parent from placing it as one more entry, so the Fill above holds.
    none.Owner().Add<StackItem>().ignored = true;
    return none;
}

Engine::Button& WindowParts::AddMainButton(SceneObject& panel, std::string_view name, const Engine::Wording& text) {
    auto& button = Ui::AddButton(panel, std::string(name), ControlStyle::Primary, text);
    // The width of 0 is left to the column of the panel; just the height is fixed.
    button.Owner().Get<Rect>()->Sized(0, 72);
    auto& label = Ui::LabelOf(button);
    label.fontSize = 24;
    label.smallestSize = 16;
    ScreenParts::AddClickSound(button);
    return button;
}

// The root covers the whole canvas and dims it; the sheet with head and page lies on it. The strip
// is made for both kinds, so that its reference is valid, but with SheetHead::Title it has no
// height. The caller connects the close button.
WindowParts::Sheet WindowParts::AddSheet(SceneObject& canvas, const char* name, std::string_view title,
                                         Engine::Vec2 size, SheetHead kind) {
    constexpr float Padding = 24;
    const float titleHeight = kind == SheetHead::Tabs ? 78 : 68;
    const float stripHeight = kind == SheetHead::Tabs ? 54 : 0;
    // With tabs 78 + 54 = 132, without them 68.
    const float headHeight = titleHeight + stripHeight;
    const float radius = Theme::GetSize("radius.panel");
    auto& root = Ui::AddBox(canvas, name, {.fill = Theme::GetColour("scrim")}).Owner();
    root.Get<Rect>()->Fill();
    BoxStyle style{.fill = Theme::GetColour("surface"), .radius = radius};
    Theme::AddShadow(style, "panel");
    auto& sheet = Ui::AddBox(root, "sheet", style).Owner();
    sheet.Get<Rect>()->Sized(size.x, size.y);
    auto& top = Ui::AddObject(sheet, "head");
    top.Get<Rect>()->Across(1, headHeight);
    top.Add<Engine::Mask>();  // leaves it round above and square below, also while it fades in
    auto& fill = Ui::AddBox(top, "fill", {.fill = Theme::GetColour("surfaceDark"), .radius = radius}).Owner();
    // Taller than the head by the radius, so that the lower round corners fall outside the mask.
    // With a radius of 16 and tabs it is 148 high, and the last 16 are cut off.
    fill.Get<Rect>()->Across(1, headHeight + radius);

    auto& header = Ui::Row(top, "header", 12);
    header.Get<Rect>()->Across(1, titleHeight);
    header.Get<Stack>()->left = Padding + 4;
    header.Get<Stack>()->right = 12;
    auto& text = ScreenParts::AddText(header, title, 24);
    text.Owner().Add<StackItem>().grow = 1;
    auto& close = ScreenParts::AddIconButton(header, "close " + std::string(name), "close");
    auto& strip = Ui::Row(top, "strip", 10);
    strip.Get<Rect>()->Across(0, stripHeight);
    strip.Get<Stack>()->left = strip.Get<Stack>()->right = Padding;
    strip.Get<Stack>()->bottom = 4;
    auto& page = Ui::Column(sheet, "page", 12);
    // Begins one padding below the head, at 156 with tabs, and runs down to the lower edge of the
    // sheet.
    page.Get<Rect>()->Fill(Padding, headHeight + Padding, Padding, 0);
    return {root, text, strip, page, close};
}

// Turns a bare object into a row and stores its parts in the CardRow. The words grow, which keeps
// "end" and the button at the far side; "end" is left empty for callers.
CardRow& WindowParts::BuildCardRow(SceneObject& object, const Engine::Wording& action) {
    object.Require<Rect>();
    object.Add<Engine::Box>();
    auto& stack = object.Add<Stack>();
    stack.axis = Stack::Axis::Row;
    stack.across = Stack::Place::Middle;
    stack.spacing = 14;
    stack.left = stack.right = 18;
    auto& row = object.Add<CardRow>();

    row.tile = Ui::AddObject(object, "tile");
    row.tile->Get<Rect>()->Sized(56, 56);
    auto& words = Ui::Column(object, "words", 2);
    words.Add<StackItem>().grow = 1;
    row.name = Ui::AddLabel(words, "name", "", 21);
    auto& note = Ui::Row(words, "note", 6);
    row.lock = Ui::AddIcon(note, "lock", "lock", 18, "textMuted").Owner();
    row.note = Ui::AddLabel(note, "text", "", 17, "textMuted", false);
    for (auto* label : {row.name.Get(), row.note.Get()}) label->smallestSize = 14;

    row.end = Ui::Row(object, "end", 10);
    auto& button = Ui::AddButton(object, "use", ControlStyle::Plain, action);
    button.Owner().Add<StackItem>().smallest = {112, 56};
    ScreenParts::AddClickSound(button);
    row.button = button;
    // Comes last, when all parts of the row have been assigned.
    row.Show(CardRow::Use::Later);
    return row;
}

// The button is a child of the cell and not the cell itself. Choose looks for it as "card", so the
// name must stay.
Engine::Button& WindowParts::BuildCard(SceneObject& cell) {
    cell.Require<Rect>();
    auto& card = Ui::AddButton(cell, "card", ControlStyle::Card, "");
    card.Owner().Get<Rect>()->Fill();
    ScreenParts::AddClickSound(card);
    return card;
}

WindowParts::Picture WindowParts::BuildPicture(SceneObject& cell) {
    auto& button = BuildCard(cell);
    auto& image = Ui::AddObject(button.Owner(), "picture").Add<Engine::Image>();
    image.Owner().Get<Rect>()->Fill();
    // The picture and the tick lie on top of each other, so both are kept out of the card's own
    // layout.
    image.Owner().Add<StackItem>().ignored = true;
    image.keepAspect = false;
    image.cornerRadius = Theme::GetSize("radius.card");
    image.takesPointer = false;
    auto& tick = Ui::AddBox(button.Owner(), "tick",
                            {.fill = Theme::GetColour("selected"),
                             .radius = 22,
                             .border = Theme::GetColour("surfaceRaised"),
                             .borderWidth = 3});
    tick.takesPointer = false;
    tick.Owner().Get<Rect>()->At({1, 1}, {-14, -14}).Sized(44, 44);
    tick.Owner().Add<StackItem>().ignored = true;
    // Hidden until Choose marks the cell.
    tick.Owner().SetActive(false);
    Ui::AddIcon(tick.Owner(), "icon", "check", 26, "textOnDark");
    return {button, image};
}

// Expects a cell from BuildCard or BuildPicture: "card" must be there, while tick and picture are
// optional. A call with false undoes all that a call with true has done.
void WindowParts::Choose(SceneObject& cell, bool isChosen) {
    cell.Find("card")->Get<Engine::Button>()->SetSelected(isChosen);
    if (auto* tick = cell.Find("card/tick")) tick->SetActive(isChosen);
    // Draws the picture in by 7 on each side when chosen, so that the card shows around it, and
    // lets it fill the card again otherwise.
    if (auto* picture = cell.Find("card/picture")) picture->Get<Rect>()->Fill(isChosen ? 7.0f : 0.0f);
}

}  // namespace Velmora
