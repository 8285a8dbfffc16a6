/*
 * Builds the painting screen as a tree of scene objects and hands references to the components
 * that run it. AddStudioScreen makes the painting hand first, because the screen component, the
 * undo input, the turning bar and the pages that paint are all given that same hand. Tool buttons
 * go on a rail at the left, each with a page of options in the panel at the right and the tool it
 * stands for, and this triple is stored in the screen's tool table. The pages start hidden and lie
 * on top of each other. The templates build the cells that the choosing pages later fill their
 * grids and lists with.
 */
#include "content/screens/ScreenParts.h"
#include "content/screens/WindowParts.h"
#include "content/studio/Studio.h"
#include "engine/scene/SceneObject.h"
#include "engine/scene/Template.h"
#include "engine/ui/CanvasGroup.h"
#include "engine/ui/ColourPicker.h"
#include "engine/ui/IgnoresDoubleClicks.h"
#include "engine/ui/LongList.h"
#include "engine/ui/Ui.h"
#include "store/UI/ProductPaint/BrushOptions.h"
#include "store/UI/ProductPaint/ClothTemplate.h"
#include "store/UI/ProductPaint/ClothTextureTemplate.h"
#include "store/UI/ProductPaint/ClothTypeSelectUI.h"
#include "store/UI/ProductPaint/ImportExportCustomizedTexture.h"
#include "store/UI/ProductPaint/PaintUI_UndoInput.h"
#include "store/UI/ProductPaint/ProductPaintUIManager.h"
#include "store/UI/ProductPaint/RotateSlider.h"
#include "store/UI/ProductPaint/ShoppingBagModelSelectUI.h"
#include "store/UI/ProductPaint/ShoppingBagTemplate.h"
#include "store/UI/ProductPaint/SpecialStickersUI.h"
#include "store/UI/ProductPaint/StickerTemplate.h"
#include "store/UI/ProductPaint/StickersUI.h"
#include "store/UI/TopInfo/BaseTopInfoUI.h"

namespace Velmora {
namespace {

using Engine::Button;
using Engine::Colour;
using Engine::ControlStyle;
using Engine::Label;
using Engine::Rect;
using Engine::SceneObject;
using Engine::Stack;
using Engine::StackItem;
using Engine::Template;
using Engine::Theme;
using Engine::Ui;
using Game::ProductPaint::PaintingHand;
using namespace Game::ProductPaint::UI;

// The rail, the panel and the turning bar are all placed from these sizes. Rail and panel start
// HeaderHeight + Gap = 96 below the top, and the bar works out its free width from Edge, RailWidth
// and PanelWidth.
constexpr float HeaderHeight = 76, Edge = 24, Gap = 20;
constexpr float PanelWidth = 364, RailWidth = 108;
// Garment cells are 100 x 96 and bag cells 100 x 116, both derived from this.
constexpr float TileHeight = 96;

// The entry is a key in the "Studio" table. Many callers use the same string as the object's name,
// so changing a word there changes both.
Engine::Wording Text(const char* entry) { return {"Studio", entry}; }

/// Icon above its word.
Button& AddTool(SceneObject& rail, const char* entry, const char* icon) {
    auto& button = Ui::AddButton(rail, entry, ControlStyle::Tool, Text(entry), icon);
    auto& object = button.Owner();
    object.Get<Rect>()->Sized(0, 80);
    // A button lays out icon and label in a row; switching its stack to a column puts the icon on
    // top.
    auto& stack = *object.Get<Stack>();
    stack.axis = Stack::Axis::Column;
    stack.spacing = 4;
    stack.left = stack.right = 4;
    auto& label = Ui::LabelOf(object);
    label.fontSize = 17;
    label.smallestSize = 11;
    label.align = Engine::Align::Centre;
    // The rail is 108 wide with a padding of 8 on both sides, which leaves 92 for the label.
    // Longer words shrink from 17 down to 11.
    label.Owner().Get<Rect>()->Sized(92, 22);
    // Relies on the button naming its icon child "icon", so a tool has to come with an icon.
    object.Find("icon")->Get<Rect>()->Sized(30, 30);
    ScreenParts::AddClickSound(button);
    return button;
}

// --- cards to choose from -----------------------------------------------------------------------------------------

Engine::Image& AddPicture(Button& card, float size) {
    auto& image = Ui::AddIcon(card.Owner(), "picture", "", size);
    // The picture covers part of the card, so it must let the pointer through for the card to be
    // clicked.
    image.takesPointer = false;
    image.Owner().Get<Rect>()->At({0.5f, 0.5f});
    // The card's stack would otherwise line the picture up as an item and override the centred
    // place set above.
    image.Owner().Add<StackItem>().ignored = true;
    return image;
}

/// What is painted on: in one colour, as if cut out.
Engine::Image& AddMotif(Button& card) {
    auto& motif = AddPicture(card, 64);
    motif.colour = Colour::FromHex("#9A86A5");
    return motif;
}

Engine::Box& AddSwatch(Button& card, const Colour& colour) {
    auto& swatch = Ui::AddBox(card.Owner(), "colour", {.fill = colour, .radius = 10});
    swatch.takesPointer = false;
    // Leaves 5 of the card showing on each side, so a cell of 48 carries a swatch of 38 and the
    // card's own edge stays visible.
    swatch.Owner().Get<Rect>()->Fill(5);
    swatch.Owner().Add<StackItem>().ignored = true;
    return swatch;
}

// Runs once for each cell. It builds the looks and stores the parts in the row component, which is
// what the page's code works with afterwards.
const Template Garment("StudioGarment", [](SceneObject& cell) {
    auto& row = cell.Add<ClothTemplate>();
    row.button = WindowParts::BuildCard(cell);
    row.image = AddMotif(*row.button);
    auto& badge = Ui::AddBadge(row.button->Owner(), "level", "", "surfaceDark", "textOnDark", "lock");
    badge.Owner().Get<Rect>()->At({0.5f, 0}, {0, 6}).Sized(98, 26);
    // Get instead of Add, since the badge comes with a StackItem. Ignoring it keeps the badge at
    // the bottom of the card, over the motif.
    badge.Owner().Get<StackItem>()->ignored = true;
    auto& parts = *badge.Owner().Get<Stack>();
    parts.spacing = 3;
    parts.left = parts.right = 4;
    // This is the whole badge, not just the lock icon, so hiding it hides the level text as well.
    row.lockImage = badge.Owner();
    row.levelText = Ui::LabelOf(badge);
    row.levelText->fontSize = 14;
    row.levelText->smallestSize = 11;
    row.levelText->align = Engine::Align::Centre;
    row.levelText->Owner().Get<Rect>()->Sized(68, 24);
});

const Template ClothColour("StudioColour", [](SceneObject& cell) {
    auto& row = cell.Add<ClothTextureTemplate>();
    row.button = WindowParts::BuildCard(cell);
    row.button->cornerRadius = 14;
    // The colour here is a placeholder; the row keeps the swatch as its image so that it can be
    // coloured per cell.
    row.iconImage = AddSwatch(*row.button, {});
});

const Template Bag("StudioBag", [](SceneObject& cell) {
    auto& row = cell.Add<ShoppingBagTemplate>();
    row.button = WindowParts::BuildCard(cell);
    row.image = AddMotif(*row.button);
});

const Template Sticker("StudioSticker", [](SceneObject& cell) {
    auto& row = cell.Add<StickerTemplate>();
    row.button = WindowParts::BuildCard(cell);
    row.image = AddPicture(*row.button, 76);
    // Stickers have colours of their own, so the picture gets the plain default colour instead of
    // one tint as the motifs have.
    row.image->colour = {};
    row.image->cornerRadius = 12;
    // A child of the cell and not of the card, so that it is a button beside the card's and not
    // part of its content. It sits 3 inside the top right corner, and a radius of 18 on a size of
    // 36 makes it round.
    auto& remove = Ui::AddButton(cell, "remove", ControlStyle::Danger, "", "close");
    remove.Owner().Get<Rect>()->At({1, 1}, {-3, -3}).Sized(36, 36);
    remove.cornerRadius = 18;
    remove.Owner().Add<Engine::IgnoresDoubleClicks>();  // the next sticker takes its place
    row.removeButton = remove;
});

// The same spacing is used across and down. The cell sizes passed in are chosen for the inner
// width of a page, which is 364 - 2 * 22 = 320.
SceneObject& AddGrid(SceneObject& page, const char* name, Engine::Vec2 cell, float spacing) {
    auto& object = Ui::AddObject(page, name);
    auto& grid = object.Add<Engine::Grid>();
    grid.cell = cell;
    grid.spacing = Engine::Vec2(spacing);
    grid.fits = true;
    return object;
}

// --- pages of options ---------------------------------------------------------------------------------------------

SceneObject& AddOptions(SceneObject& panel, const char* entry) {
    // The entry becomes the page's name as well as its title, so two pages with the same title
    // need renaming afterwards.
    auto& page = Ui::Column(panel, entry, 12);
    page.Get<Rect>()->Fill(22, 18, 22, 22);
    auto& title = Ui::AddLabel(page, "title", Text(entry), 24);
    title.smallestSize = 16;
    title.Owner().Get<Rect>()->Sized(0, 34);
    // All pages fill the same panel, so they start hidden and one is to be shown at a time.
    page.SetActive(false);
    return page;
}

// The word above and the slider are separate items of the page's column. The slider carries the
// entry as its name, while the word is named "word" on every call.
Engine::Slider& AddSlider(SceneObject& page, const char* entry, float lowest, float highest) {
    Ui::AddLabel(page, "word", Text(entry), 17).Owner().Get<Rect>()->Sized(0, 24);
    auto& slider = Ui::AddSlider(page, entry, lowest, highest);
    slider.Owner().Get<Rect>()->Sized(0, 40);
    return slider;
}

/// Two that exclude each other.
std::pair<Button&, Button&> AddPair(SceneObject& page, const char* first, const char* second,
                                    const char* firstIcon = "", const char* secondIcon = "") {
    auto& row = Ui::Row(page, "choice", 4);
    row.Get<Rect>()->Sized(0, 56);
    row.Get<Stack>()->Padding(4);
    row.Add<Engine::Box>().style = {.fill = Theme::GetColour("surfaceSunken"), .radius = 16};
    const auto add = [&row](const char* entry, const char* icon) -> Button& {
        auto& button = Ui::AddButton(row, entry, ControlStyle::Quiet, Text(entry), icon);
        // Both buttons grow alike and so share the width: a page of 320, less padding of 4 on each
        // side and the spacing of 4, gives 154 each.
        button.Owner().Add<StackItem>().grow = 1;
        button.Owner().Get<Rect>()->Sized(0, 48);
        Ui::LabelOf(button).smallestSize = 13;
        button.cornerRadius = 12;
        ScreenParts::AddClickSound(button);
        return button;
    };
    // The row shows its children in the order they are added, so the left button has to be made
    // before the right one.
    auto& left = add(first, firstIcon);
    return {left, add(second, secondIcon)};
}

/// At the bottom of a page that chooses what is painted on.
Button& AddStart(SceneObject& page) {
    // An empty item that takes up the free height and so pushes the note and the button to the
    // bottom of the page.
    Ui::AddObject(page, "room").Add<StackItem>().grow = 1;
    auto& note = Ui::Row(page, "note", 8);
    note.Get<Rect>()->Sized(0, 28);
    Ui::AddIcon(note, "icon", "info", 22, "textMuted");
    auto& text = Ui::AddLabel(note, "text", Text("What you have painted is wiped."), 16, "textMuted", false);
    text.smallestSize = 12;
    text.Owner().Add<StackItem>().grow = 1;
    auto& start = Ui::AddButton(page, "start", ControlStyle::Plain, Text("Start new design"), "check");
    Ui::LabelOf(start).smallestSize = 14;
    ScreenParts::AddClickSound(start);
    return start;
}

SceneObject& AddGarmentPage(SceneObject& panel) {
    auto& page = AddOptions(panel, "Start with");
    auto& choice = page.Add<ClothTypeSelectUI>();
    // The brand lies inside the title and fills it, aligned to the right, so that both share one
    // line without a row of their own. It depends on AddOptions naming the label "title".
    auto& brand = Ui::AddLabel(*page.Find("title"), "brand", "", 15, "textMuted", false);
    brand.Owner().Get<Rect>()->Fill();
    brand.align = Engine::Align::Right;
    choice.brandText = brand;
    auto [men, women] = AddPair(page, "Men", "Women", "man", "woman");
    choice.maleButton = men;
    choice.femaleButton = women;
    choice.clothTemplate = Garment;
    // Three garments fit side by side exactly: 3 * 100 + 2 * 10 = 320. A wider cell or spacing
    // would drop a column.
    choice.content = AddGrid(page, "garments", {TileHeight + 4, TileHeight}, 10);
    choice.clothTextureTemplate = ClothColour;
    // Six colours to a line: 6 * 48 + 5 * 6 = 318 of 320.
    choice.clothTextureContent = AddGrid(page, "colours", {48, 48}, 6);
    choice.approveButton = AddStart(page);
    return page;
}

SceneObject& AddBagPage(SceneObject& panel) {
    auto& page = AddOptions(panel, "Start with");
    // The garment page has the same title and therefore the same name. Renaming after AddOptions
    // keeps the title's wording and tells the two pages apart.
    page.name = "bag";
    auto& choice = page.Add<ShoppingBagModelSelectUI>();
    choice.bagTemplatePrefab = Bag;
    choice.content = AddGrid(page, "bags", {TileHeight + 4, TileHeight + 20}, 10);
    auto [white, black] = AddPair(page, "White", "Black");
    choice.whiteColorButton = white;
    choice.blackColorButton = black;
    choice.approveButton = AddStart(page);
    return page;
}

SceneObject& AddBrushPage(SceneObject& panel, PaintingHand& hand) {
    auto& page = AddOptions(panel, "Brush");
    auto& options = page.Add<BrushOptions>();
    options.hand = hand;
    options.picker = Ui::AddColourPicker(page, "colour");
    // Twelve colours at six to a line make two full lines.
    auto& swatches = AddGrid(page, "swatches", {48, 48}, 6);
    for (const char* colour : {"#F8F3E9", "#E8705A", "#EDB344", "#EFA7A3", "#3E9C95", "#86B9DB", "#55759F", "#36466F",
                               "#9DB98A", "#82507A", "#B7A3D3", "#33323C"}) {
        auto& cell = Ui::AddObject(swatches, colour);
        auto& button = WindowParts::BuildCard(cell);
        button.cornerRadius = 14;
        AddSwatch(button, Colour::FromHex(colour));
        // Swatches and colours run in parallel: the button at an index stands for the colour at
        // the same index, so both must be extended together.
        options.swatches.emplace_back(button);
        options.colours.push_back(Colour::FromHex(colour));
    }
    options.size = AddSlider(page, "Size", 2, 60);
    Ui::AddObject(page, "room").Add<StackItem>().grow = 1;
    auto& fill = Ui::AddButton(page, "paint all over", ControlStyle::Plain, Text("Paint all over"), "bucket");
    Ui::LabelOf(fill).smallestSize = 14;
    ScreenParts::AddClickSound(fill);
    options.fill = fill;
    return page;
}

SceneObject& AddEraserPage(SceneObject& panel, PaintingHand& hand) {
    auto& page = AddOptions(panel, "Eraser");
    // The same component as on the brush page, but with hand and size alone. Picker, swatches,
    // colours and fill stay unset here, so BrushOptions has to allow for that.
    auto& options = page.Add<BrushOptions>();
    options.hand = hand;
    options.size = AddSlider(page, "Size", 2, 60);
    return page;
}

SceneObject& AddStickersPage(SceneObject& panel, PaintingHand& hand) {
    auto& page = AddOptions(panel, "Stickers");
    auto& stickers = page.Add<StickersUI>();
    stickers.hand = hand;
    auto [ready, own] = AddPair(page, "Ready made", "My own");
    stickers.readyMadeButton = ready;
    stickers.ownButton = own;
    stickers.list = Ui::AddLongList(page, "stickers", Sticker, {90, 92}, 8);
    // The list takes the height that the other items leave, which keeps the import button and the
    // sliders at the bottom without an empty item between.
    stickers.list->Owner().Add<StackItem>().grow = 1;
    auto& add = Ui::AddButton(page, "import sticker", ControlStyle::Plain, Text("Add"), "plus");
    ScreenParts::AddClickSound(add);
    stickers.importButton = add;
    // Works on the StickersUI of the same page, which therefore has to be added first.
    page.Add<SpecialStickersUI>().stickers = stickers;
    stickers.rotationSlider = AddSlider(page, "Turn", -180, 180);
    stickers.sizeSlider = AddSlider(page, "Size", 20, 400);
    return page;
}

// --- around the model ---------------------------------------------------------------------------------------------

SceneObject& AddHeader(SceneObject& page, ProductPaintUIManager& screen) {
    // The page can be inset at the sides on phones. The dark ground reaches that far beyond the
    // header, left, right and upwards, so that no strip of the room shows beside it.
    const float bleed = Theme::GetSize("space.phoneSideInset");
    auto& header = Ui::Row(page, "header", 12);
    header.Get<Rect>()->Across(1, HeaderHeight);
    header.Get<Stack>()->left = header.Get<Stack>()->right = Edge;
    Engine::BoxStyle dark{.fill = Theme::GetColour("surfaceDark")};
    Theme::AddShadow(dark, "panel");
    auto& ground = Ui::AddBox(header, "ground", dark).Owner();
    ground.Get<Rect>()->Fill(-bleed, -bleed, -bleed, 0);
    // Added first, so it lies behind the other parts of the header, and ignored, so the row leaves
    // no space for it.
    ground.Add<StackItem>().ignored = true;
    screen.leaveButton = ScreenParts::AddIconButton(header, "leave", "back");
    auto& title = Ui::AddLabel(header, "title", "", 26, "textOnDark");
    title.smallestSize = 16;
    // The title takes the free width and so pushes files, balance and the buy button to the right.
    title.Owner().Add<StackItem>().grow = 1;
    screen.title = title;

    auto& files = Ui::Row(header, "files", 10);
    files.Get<Stack>()->fits = true;
    const auto add = [&files](const char* entry, const char* icon) -> Button& {
        auto& button = Ui::AddButton(files, entry, ControlStyle::Dark, Text(entry), icon);
        button.Owner().Get<Stack>()->left = button.Owner().Get<Stack>()->right = 16;
        ScreenParts::AddClickSound(button);
        return button;
    };
    auto& exchange = files.Add<ImportExportCustomizedTexture>();
    exchange.importButton = add("Import", "import");
    exchange.exportButton = add("Export", "export");
    // Handed over as one object, so import and export can be shown or hidden together.
    screen.exportImportUIParent = files;

    auto& balance = Ui::Row(header, "balance", 8);
    balance.Get<Stack>()->fits = true;
    balance.Get<Stack>()->left = 12;
    auto& info = balance.Add<UI::TopUI::BaseTopInfoUI>();
    Ui::AddIcon(balance, "coin", "coin", 24, "accent");
    info.priceText = Ui::AddLabel(balance, "money", "", 20, "positiveOnDark");

    auto& buy = Ui::AddButton(header, "buy", ControlStyle::Primary, {"General", "Buy"});
    // A least size, not a fixed one, so a longer translation can widen the button.
    buy.Owner().Add<StackItem>().smallest = {160, 56};
    ScreenParts::AddClickSound(buy);
    screen.buyButton = buy;
    return header;
}

void AddTurning(SceneObject& page, PaintingHand& hand) {
    auto& bar = Ui::Row(page, "turn", 12);
    auto& rect = *bar.Get<Rect>();
    // Stretched along the bottom edge, so size.x below is added to the page's width instead of
    // being the width itself.
    rect.anchorMin = {0, 0};
    rect.anchorMax = {1, 0};
    rect.pivot = {0.5f, 0};
    // Left = 24 + 108 + 52 = 184 and Right = 24 + 364 + 56 = 444: rail and panel with their
    // margins, plus some air.
    constexpr float Left = Edge + RailWidth + 52, Right = Edge + PanelWidth + 56;
    rect.size = {-Left - Right, 56};
    // The bar is centred between unequal margins, so it moves by half their difference, (184 -
    // 444) / 2 = -130. On a page 1600 wide it is 972 wide and reaches from 184 to 1156, which is
    // 444 short of the right edge.
    rect.anchoredPosition = {(Left - Right) / 2, Gap};
    bar.Get<Stack>()->left = 12;
    bar.Get<Stack>()->right = 26;
    bar.Add<Engine::Box>().style = {.fill = Theme::GetColour("surfaceDark"), .radius = 28};
    auto& turning = bar.Add<RotateSlider>();
    turning.hand = hand;
    auto& front = Ui::AddButton(bar, "front", ControlStyle::Dark, "", "rotate");
    front.Owner().Get<Rect>()->Sized(44, 44);
    front.cornerRadius = 22;
    ScreenParts::AddClickSound(front);
    turning.front = front;
    // Covers one full turn, with the front in the middle at 0.
    auto& slider = Ui::AddSlider(bar, "turned", -180, 180);
    slider.style = ControlStyle::Dark;
    slider.Owner().Add<StackItem>().grow = 1;
    slider.Owner().Get<Rect>()->Sized(0, 44);
    turning.slider = slider;
}

}  // namespace

// The order in which children are added to the canvas matters: model, ring, page. Later ones lie
// above earlier ones, so the tools get the pointer before the model does.
PaintingHand& AddStudioScreen(SceneObject& parent) {
    constexpr int Order = 22;  // over all pages, below the messages that answer them
    auto& canvas = ScreenParts::AddCanvas(parent, "studio screen", Order);
    // An invisible box over the whole canvas, there to give the hand a surface to paint on.
    auto& model = Ui::AddBox(canvas, "model", {.fill = {0, 0, 0, 0}}).Owner();
    model.Get<Rect>()->Fill();
    auto& hand = model.Add<PaintingHand>();
    // The same colour as the second swatch on the brush page.
    hand.brush = {.colour = Colour::FromHex("#E8705A"), .radius = 0.016f};
    // No sticker is chosen yet, hence the null picture; size and turn already have their starting
    // values.
    hand.SetSticker({nullptr, 0.14f, 0});
    auto& ring = Ui::AddBox(canvas, "ring", {.fill = {}, .border = {1, 1, 1}, .borderWidth = 3});
    // The ring lies above the model and would otherwise catch the strokes meant for it.
    ring.takesPointer = false;
    hand.ring = ring;

    auto& page = ScreenParts::AddPage(canvas);
    auto& screen = page.Add<ProductPaintUIManager>();
    screen.hand = hand;
    page.Add<Engine::CanvasGroup>();
    page.Add<PaintUI_UndoInput>().hand = hand;
    AddHeader(page, screen);
    AddTurning(page, hand);

    auto& rail = Ui::Column(page, "tools", 4);
    rail.Get<Rect>()->At({0, 1}, {Edge, -HeaderHeight - Gap}).Sized(RailWidth, 0);
    rail.Get<Stack>()->Padding(8);
    // The height of 0 above is filled by the tools. With all seven shown that is 7 * 80 + 6 * 4 +
    // 2 * 8 = 600, growing down from the top left corner.
    rail.Get<Stack>()->fits = true;
    Engine::BoxStyle dark{.fill = Theme::GetColour("surfaceDark"), .radius = 24};
    Theme::AddShadow(dark, "panel");
    rail.Add<Engine::Box>().style = dark;
    screen.rail = rail;

    auto& panel = Ui::AddPanel(page, "options", false).Owner();
    // Fill sets the top and bottom margins and stretches the panel sideways. The next lines then
    // pin both side anchors to the right edge and give a fixed width, so they have to come after
    // it.
    auto& place = panel.Get<Rect>()->Fill(0, HeaderHeight + Gap, 0, Gap);
    place.anchorMin.x = place.pivot.x = 1;
    place.anchoredPosition.x = -Edge;
    place.size.x = PanelWidth;
    screen.panel = panel;

    using Hand = PaintingHand::Tool;
    // The default tool None is for entries that choose what is painted on and paint nothing
    // themselves. Entries are stored in the order of the rail.
    const auto add = [&](const char* entry, const char* icon, SceneObject& options, Hand tool = Hand::None) -> Button& {
        auto& button = AddTool(rail, entry, icon);
        screen.tools.push_back({button, options, tool});
        return button;
    };
    screen.clothTypeSelectUI_OpenButton = add("Garment", "shirt", AddGarmentPage(panel));
    screen.shoppingBagSelectUI_OpenButton = add("Bag", "bag", AddBagPage(panel));
    add("Brush", "paint", AddBrushPage(panel, hand), Hand::Brush);
    add("Eraser", "eraser", AddEraserPage(panel, hand), Hand::Eraser);
    add("Stickers", "sticker", AddStickersPage(panel, hand), Hand::Sticker);
    // Undo and undo all act at once and have no page or tool, so they skip the lambda and stay out
    // of screen.tools.
    screen.undoButton = AddTool(rail, "Undo", "undo");
    screen.undoAllButton = AddTool(rail, "Undo all", "broom");
    return hand;
}

}  // namespace Velmora
