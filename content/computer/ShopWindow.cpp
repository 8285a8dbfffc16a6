/*
 * Builds the shop application: four pages for products, brands, furniture and designs, and a cart
 * that opens beside them. The templates at the top describe single cards. They create the parts
 * and give references to a component on the cell, which is the one to fill them. The Add functions
 * build one page each, and AddShopWindow stacks the pages in one place, adds their tabs, and then
 * adds the cart and the button that opens it. The page windows and the cart are tied together
 * through ItemShopParentUI.
 */
#include "content/computer/ComputerWindows.h"
#include "content/screens/ScreenParts.h"
#include "content/screens/WindowParts.h"
#include "engine/scene/Template.h"
#include "engine/ui/LongList.h"
#include "engine/ui/Ui.h"
#include "store/UI/Shop/BrandsShopUI.h"
#include "store/UI/Shop/FurnitureShopContentTemplate.h"
#include "store/UI/Shop/FurnituresShopUI.h"
#include "store/UI/Shop/ItemShopCartContentItem.h"
#include "store/UI/Shop/ItemShopCartUI.h"
#include "store/UI/Shop/ItemShopParentUI.h"
#include "store/UI/Shop/ProductDesignSlotTemplate.h"
#include "store/UI/Shop/ProductDesignUI.h"
#include "store/UI/Shop/ProductFilter.h"
#include "store/UI/Shop/ProductsShopContentTemplate.h"
#include "store/UI/Shop/ProductsShopUI.h"

namespace Velmora {

using namespace Game::PC;
using ComputerParts::Text;
using Engine::ControlStyle;
using Engine::Rect;
using Engine::SceneObject;
using Engine::Stack;
using Engine::StackItem;
using Engine::Theme;
using Engine::Ui;

namespace {

// Both are used for the cart and again for the bar of the designs page, which has to go on below
// the open cart. Within its padding the cart has 376 - 2 * 20 = 336 of width, so at most five cart
// cells of 64 stand side by side.
constexpr float CartWidth = 376, Gap = 20;

// A function, so that the theme is asked while the window is built; a constant out here would be
// read during start-up.
float Edge() { return Theme::GetSize("space.screenEdge"); }

// The text starts empty and may shrink to 14 when its place is too narrow. The returned label goes
// into the component that fills it in.
Engine::Label& AddLine(SceneObject& words, const char* name, float size, const char* colour = "text") {
    auto& label = Ui::AddLabel(words, name, "", size, colour);
    label.smallestSize = 14;
    return label;
}

/// Beside a picture.
SceneObject& AddWords(SceneObject& parent, float spacing) {
    // Takes the width that the picture leaves on the card.
    auto& words = Ui::Column(parent, "words", spacing);
    words.Add<StackItem>().grow = 1;
    return words;
}

// A product in the list, with its picture at the start and name, price and stock beside it.
const Engine::Template ProductCard("ProductCard", [](SceneObject& cell) {
    auto& button = WindowParts::BuildCard(cell);
    auto& card = button.Owner();
    auto& product = cell.Add<ProductsShopContentTemplate>();
    product.button = button;
    product.dressIcon = ComputerParts::AddPicture(card, "garment", 76);
    auto& words = AddWords(card, 2);
    product.dressGenderAndTypeText = AddLine(words, "name", 18);
    product.dressGenderAndTypeText->wraps = true;
    product.priceText = AddLine(words, "price", 24);
    product.stockText = AddLine(words, "stock", 16, "textMuted");
    // The mark hangs on the cell and not on the card, so the card's row does not give it a place;
    // it stays near the upper corner, over the picture.
    auto& mark = ComputerParts::AddBrandMark(cell, "brand", 32);
    mark.Owner().Get<Rect>()->At({0, 1}, {6, -6});
    product.brandIcon = mark;
});

/// Three looks of one card: with a product, empty, and locked.
const Engine::Template DesignCard("DesignCard", [](SceneObject& cell) {
    auto& slot = cell.Add<ProductDesignSlotTemplate>();
    auto& button = WindowParts::BuildCard(cell);
    slot.button = button;
    // The card's own arrangement ignores the faces, and they fill it with the same margins, so the
    // three lie exactly over one another. Nothing here switches one off: the slot gets a reference
    // to each face's parent and has to show one at a time.
    const auto addFace = [&](const char* name) -> SceneObject& {
        auto& face = Ui::Column(button.Owner(), name, 10);
        face.Add<StackItem>().ignored = true;
        face.Get<Rect>()->Fill(18, 14, 18, 14);
        return face;
    };
    // For the two faces with little on them, whose contents gather in the middle of the card.
    const auto addMiddle = [&](const char* name) -> SceneObject& {
        auto& face = addFace(name);
        face.Get<Stack>()->along = face.Get<Stack>()->across = Stack::Place::Middle;
        return face;
    };

    auto& sold = addFace("design");
    slot.unlockedParent = sold;
    auto& picture = Ui::AddObject(sold, "picture");
    // The picture takes the height that the name and the figures below it leave over.
    picture.Add<StackItem>().grow = 1;
    // The size is given as 0 because the next line stretches the picture over its growing parent.
    slot.dressIcon = ComputerParts::AddPicture(picture, "garment", 0);
    slot.dressIcon->Owner().Get<Rect>()->Fill();
    auto& mark = ComputerParts::AddBrandMark(picture, "brand", 32);
    mark.Owner().Get<Rect>()->At({0, 1});
    slot.brandIcon = mark;
    slot.dressGenderAndTypeText = AddLine(sold, "name", 18);
    auto& figures = Ui::Row(sold, "figures");
    slot.productBuyPriceText = AddLine(figures, "price", 22);
    slot.productBuyPriceText->Owner().Add<StackItem>().grow = 1;
    slot.stockText = AddLine(figures, "stock", 16, "textMuted");

    auto& empty = addMiddle("empty");
    slot.emptyParent = empty;
    auto& disc = Ui::AddBox(empty, "disc", {.fill = Theme::GetColour("surfaceSunken"), .radius = 42}).Owner();
    disc.Get<Rect>()->Sized(84, 84);
    // The disc lies on the card's button and must not catch the press meant for it.
    disc.Get<Engine::Box>()->takesPointer = false;
    Ui::AddIcon(disc, "brush", "paint", 42, "textMuted");
    slot.emptyText = AddLine(empty, "name", 19);

    auto& locked = addMiddle("locked");
    slot.lockedParent = locked;
    Ui::AddIcon(locked, "lock", "lock", 44);
    slot.specialDesignHeaderName = AddLine(locked, "name", 19);
    slot.unlockPriceText = AddLine(locked, "price", 24);
    auto& level = Ui::AddBadge(locked, "level", "", "surfaceDark", "textOnDark");
    // The parent is the whole badge, so the level can be hidden together with its ground and not
    // just its text.
    slot.levelParent = level.Owner();
    slot.levelText = Ui::LabelOf(level);
});

// A piece of furniture. The price and the line with the level are both built, and the component
// gets a parent for each, so that one can take the other's place.
const Engine::Template FurnitureCard("FurnitureCard", [](SceneObject& cell) {
    auto& button = WindowParts::BuildCard(cell);
    auto& card = button.Owner();
    auto& piece = cell.Add<FurnitureShopContentTemplate>();
    piece.button = button;
    piece.icon = ComputerParts::AddPicture(card, "picture", 76);
    auto& words = AddWords(card, 4);
    piece.nameText = AddLine(words, "name", 19);
    piece.nameText->wraps = true;
    piece.priceText = AddLine(words, "price", 23);
    // The price label is itself the object that stands for the unlocked state; no separate parent
    // is needed around it.
    piece.unlockedParent = piece.priceText->Owner();
    auto& line = Ui::Row(words, "locked");
    auto& level = Ui::AddBadge(line, "level", "", "surfaceDark", "textOnDark", "lock");
    piece.levelText = Ui::LabelOf(level);
    // The whole row is handed over, not just the badge, so that hiding it also gives back its
    // height in the column.
    piece.lockedParent = line;
});

// A brand in the list. Its price, the badge with the level and the badge for a brand already owned
// are built side by side, and the component holds a reference to each so that it can choose among
// them.
const Engine::Template BrandCard("BrandCard", [](SceneObject& cell) {
    auto& button = WindowParts::BuildCard(cell);
    auto& card = button.Owner();
    auto& brand = cell.Add<BrandsShopContentTemplate>();
    brand.button = button;
    brand.brandIcon = ComputerParts::AddBrandMark(card, "mark", 52);
    brand.nameText = AddLine(card, "name", 21);
    brand.nameText->Owner().Add<StackItem>().grow = 1;
    brand.priceText = AddLine(card, "price", 22);
    auto& level = Ui::AddBadge(card, "locked", "", "surface", "textMuted", "lock").Owner();
    brand.levelText = Ui::LabelOf(level);
    // The field takes the whole badge, lock and level text together.
    brand.lockIcon = level;
    brand.unlockedTick = Ui::AddBadge(card, "yours", Text("Yours"), "positiveSoft", "positive", "check").Owner();
});

// This row has no component to hold its parts. Code that fills it has to find them by the names
// "line", "garment" and "name", so renaming them here changes what it must look for.
const Engine::Template BrandProduct("BrandProduct", [](SceneObject& row) {
    row.Require<Rect>();
    auto& line = Ui::Row(row, "line", 12);
    line.Get<Rect>()->Fill();
    Ui::AddIcon(line, "garment", "", 32);
    auto& name = Ui::AddLabel(line, "name", "", 18);
    name.smallestSize = 14;
    name.Owner().Add<StackItem>().grow = 1;
});

// One entry of the cart: a small card with a picture and a number of units. The name and the price
// are left out, as the cell is just 64 wide.
const Engine::Template CartLine("CartLine", [](SceneObject& cell) {
    cell.Require<Rect>();
    auto& button = WindowParts::BuildCard(cell);
    button.Owner().Get<Stack>()->left = button.Owner().Get<Stack>()->right = 8;
    auto& line = cell.Add<ItemShopCartContentItem>();
    line.button = button;
    line.icon = ComputerParts::AddPicture(button.Owner(), "picture", 52);
    auto& count = Ui::AddBadge(cell, "count", "", "surfaceDark", "textOnDark");
    // The badge hangs on the cell, 3 out from its side and 3 down from its top, so it overlaps the
    // card's corner without moving the picture.
    count.Owner().Get<Rect>()->At({1, 1}, {3, -3}).Sized(30, 28);
    line.unitText = Ui::LabelOf(count);
});

// The plain button with a click sound used below the lists, for the deals on a brand and in the
// cart. The text may be empty when the icon says enough, as for plus and minus.
Engine::Button& AddSmallButton(SceneObject& parent, const char* name, const Engine::Wording& text, const char* icon) {
    auto& button = Ui::AddButton(parent, name, ControlStyle::Plain, text, icon);
    ScreenParts::AddClickSound(button);
    return button;
}

/// Room for a row of filters above a list, and a button below it that puts the choice into the cart.
struct ShopList {
    // These refer to objects that belong to the scene; the struct owns none of them and just
    // carries them back to the page that is being built.
    SceneObject& column;
    SceneObject& filters;
    Engine::LongList& list;
    Engine::Button& add;
};
// The frame that the products and the furniture have in common. Filters, list and button are added
// in the order in which they stand in the column. The caller chooses the card and its size and
// puts its own controls into the filter row.
ShopList AddShopList(SceneObject& page, const Engine::Template& card, Engine::Vec2 cell) {
    auto& column = Ui::Column(page, "list", 12);
    column.Get<Rect>()->Fill();
    auto& filters = Ui::Row(column, "filters", 10);
    filters.Get<Rect>()->Sized(0, 52);
    auto& list = WindowParts::AddList(column, "goods", card, cell);
    auto& bottom = Ui::Column(column, "bottom");  // leaves its room to the list while there is nothing to add
    bottom.Get<Rect>()->Sized(0, 0);
    bottom.Get<Stack>()->across = Stack::Place::End;
    // The height of 0 above holds while the button is off. Once it is switched on, the column fits
    // itself around it and the list gives way.
    bottom.Get<Stack>()->fits = true;
    auto& add = AddSmallButton(bottom, "add to cart", Text("Add to cart"), "plus");
    // Starts off; the window that receives it as addToCartButton has to switch it on.
    add.Owner().SetActive(false);
    return {column, filters, list, add};
}

// The page of garments. The filter stands at the start of the row above the list, and the badge
// with the count at its end.
ComputerParts::Window& AddProducts(SceneObject& page) {
    auto& window = ComputerParts::AddWindow<ProductsShopUI>(page, "products");
    const auto parts = AddShopList(window.Owner(), ProductCard, {290, 124});
    window.filter = ComputerParts::AddFilter(parts.filters);
    // An empty object that takes the spare width, which moves the badge to the far end.
    Ui::AddObject(parts.filters, "space").Add<StackItem>().grow = 1;
    auto& count = Ui::AddBadge(parts.filters, "count", "", "surfaceDark", "textOnDark");
    window.unlockedDressCountText = Ui::LabelOf(count);
    window.list = parts.list;
    window.addToCartButton = parts.add;
    return window;
}

// The page of furniture, with the same frame and card size as the products but a dropdown for the
// kind in place of the filter.
ComputerParts::Window& AddFurniture(SceneObject& page) {
    auto& window = ComputerParts::AddWindow<FurnituresShopUI>(page, "furniture");
    const auto parts = AddShopList(window.Owner(), FurnitureCard, {290, 124});
    window.furnitureTypeDropdown = Ui::AddDropdown(parts.filters, "kind");
    window.list = parts.list;
    window.addToCartButton = parts.add;
    return window;
}

// The page of brands: a list on one side, and on the other a panel for one brand with its products
// and the ways to unlock it. BrandsShopUI holds both sides.
ComputerParts::Window& AddBrands(SceneObject& page) {
    auto& window = ComputerParts::AddWindow<BrandsShopUI>(page, "brands");
    const auto sides = WindowParts::AddListAndPanel(window.Owner());
    sides.list.Parent()->Get<Rect>()->Fill();  // the margins are the page's
    auto& above = Ui::Row(sides.list, "above");
    above.Get<Stack>()->along = Stack::Place::End;
    auto& count = Ui::AddBadge(above, "count", "", "surfaceDark", "textOnDark");
    window.unlockedBrandsCountText = Ui::LabelOf(count);
    window.list = WindowParts::AddList(sides.list, "all brands", BrandCard, {360, 80});

    auto& head = Ui::Row(sides.panel, "head", 14);
    head.Get<Rect>()->Sized(0, 72);
    window.brandIcon = ComputerParts::AddBrandMark(head, "mark", 68);
    auto& words = AddWords(head, 2);
    window.brandName = AddLine(words, "name", 26);
    Ui::AddLabel(words, "hint", Text("What you can sell"), 16, "textMuted", false);
    window.products = WindowParts::AddList(sides.panel, "brand's products", BrandProduct, {0, 40});
    auto& deals = Ui::Row(sides.panel, "deals", 10);
    deals.Get<Rect>()->Sized(0, 60);
    // "0" is a starting text for the number of gems. The button beside it takes its wording from
    // Text.
    window.gemDealButtton = AddSmallButton(deals, "unlock by gems", "0", "gem");
    window.adFreeDealButtton = AddSmallButton(deals, "unlock free", Text("Free"), "video");
    window.formerBrandText = Ui::AddLabel(deals, "former brand", "", 17, "textMuted");
    window.formerBrandText->Owner().Add<StackItem>().grow = 1;
    // The former brand's text grows as well, so whichever of the three are shown share the row.
    // Require is used because a button may already have a StackItem.
    for (const auto& deal : {window.gemDealButtton, window.adFreeDealButtton}) {
        deal->Owner().Require<StackItem>().grow = 1;
    }
    window.brandUnlockButton = WindowParts::AddMainButton(sides.panel, "unlock", Text("Unlock"));
    return window;
}

// The page of the player's own designs, with a bar below the list that carries the name and the
// buttons for the chosen place.
ComputerParts::Window& AddDesigns(SceneObject& page) {
    auto& window = ComputerParts::AddWindow<ProductDesignUI>(page, "designs");
    // Takes back exactly the margins that AddShopWindow gives to "sides". If those change, these
    // have to change with them.
    window.Owner().Get<Rect>()->Fill(-Edge(), -Gap, -Edge(), -Gap);  // the bar reaches the screen's edges
    const auto parts = WindowParts::AddListAndBar(window.Owner());
    constexpr float BelowCart = CartWidth + Gap;  // the bar also goes on below the open cart
    // With 376 + 20 = 396 for BelowCart, the bar grows by 792, and its padding by 396 at each end.
    // The room for the name and the buttons therefore stays as wide as before, and just the ground
    // gets longer.
    parts.bar.Get<Rect>()->size.x += 2 * BelowCart;
    parts.bar.Get<Stack>()->left += BelowCart;
    parts.bar.Get<Stack>()->right += BelowCart;
    window.list = WindowParts::AddList(parts.list, "places", DesignCard, {270, 226});
    window.nameText = parts.name;
    // Like AddSmallButton, but the style can be chosen, so that the main steps stand out from the
    // others. The four buttons are all built here, and ProductDesignUI holds them.
    const auto add = [&](const char* name, ControlStyle style, const char* entry, const char* icon) -> Engine::Button& {
        auto& button = Ui::AddButton(parts.bar, name, style, Text(entry), icon);
        ScreenParts::AddClickSound(button);
        return button;
    };
    window.adFreeButton = add("unlock free", ControlStyle::Plain, "Free", "video");
    window.customizeButton = add("customize", ControlStyle::Plain, "Customize", "paint");
    window.unlockButton = add("unlock", ControlStyle::Primary, "Unlock", "lock");
    window.addToCartButton = add("add to cart", ControlStyle::Primary, "Add to cart", "plus");
    return window;
}

// Builds the cart from top to bottom: title, goods, number of units, the ways to pay for a chosen
// item, and the total with its button. ItemShopCartUI goes on the shop's object and not on the
// panel, so it is not switched off when the panel is.
ItemShopCartUI& AddCart(ItemShopParentUI& shop, SceneObject& page) {
    auto& cart = shop.Owner().Add<ItemShopCartUI>();
    auto& panel = Ui::Column(page, "cart", 6);  // which leaves the list two whole lines
    panel.Get<Rect>()->Sized(CartWidth, 0);
    panel.Get<Stack>()->Padding(Gap);
    Engine::BoxStyle white{.fill = Theme::GetColour("surfaceRaised"), .radius = Theme::GetSize("radius.panel")};
    Theme::AddShadow(white, "panel");
    panel.Add<Engine::Box>().style = white;
    // The cart starts closed. Once shown, it takes 376 and a gap of 20 from the row, and the goods
    // beside it shrink by 396.
    panel.SetActive(false);
    cart.parent = panel;

    auto& head = Ui::Row(panel, "head");
    head.Get<Rect>()->Sized(0, 44);
    Ui::AddLabel(head, "title", Text("Cart"), 24).Owner().Add<StackItem>().grow = 1;
    auto& close = Ui::AddButton(head, "close cart", ControlStyle::Quiet, "", "close");
    // Closing goes through the shop and not through the cart itself, as it does from the button in
    // the tab strip.
    close.OnClick.Add(&shop, &ItemShopParentUI::CloseCartUI);
    cart.list = WindowParts::AddList(panel, "lines", CartLine, {64, 72});
    // The hint lies inside the list's object and fills it up to a margin of 8. It lets the pointer
    // through, so the list below it can still be used.
    auto& hint = Ui::AddLabel(cart.list->Owner(), "empty", Text("Empty cart"), 18, "textMuted", false);
    hint.wraps = true;
    hint.align = Engine::Align::Centre;
    hint.takesPointer = false;
    hint.Owner().Get<Rect>()->Fill(8);
    cart.emptyHint = hint.Owner();

    auto& units = Ui::Row(panel, "units");
    units.Get<Rect>()->Sized(0, 56);
    cart.removeUnitButton = AddSmallButton(units, "one less", "", "minus");
    // The number stands between minus and plus and takes the spare width, so the two buttons stay
    // at the ends of the row.
    auto& unit = Ui::AddLabel(units, "number", "", 24);
    unit.align = Engine::Align::Centre;
    unit.Owner().Add<StackItem>().grow = 1;
    cart.unitText = unit;
    cart.addUnitButton = AddSmallButton(units, "one more", "", "plus");
    cart.gemUnitPriceText = ComputerParts::AddFigure(panel, Text("Gem price"), "gem");
    auto& others = Ui::Row(panel, "others", 10);
    others.Get<Rect>()->Sized(0, 56);
    cart.gemBuyButton = AddSmallButton(others, "buy by gems", "0", "gem");
    cart.adsBuyButton = AddSmallButton(others, "buy free", Text("Free"), "video");
    // The two buttons share the row in equal parts.
    for (const auto& button : {cart.gemBuyButton, cart.adsBuyButton}) button->Owner().Require<StackItem>().grow = 1;
    // Between two ways to pay at once, a thumb needs some room.
    cart.cartTotalPriceText = ComputerParts::AddFigure(panel, Text("Goods"));
    cart.cargoPriceText = ComputerParts::AddFigure(panel, Text("Delivery"));
    // This wording names its table itself, "General", where the other texts of the cart go through
    // Text.
    cart.buyButton = WindowParts::AddMainButton(panel, "buy", {"General", "Buy"});
    return cart;
}

// The button in the tab strip that shows the number of items and the total, and that opens or
// closes the cart.
void AddCartButton(SceneObject& strip, ItemShopParentUI& shop) {
    auto& button = Ui::AddButton(strip, "open cart", ControlStyle::Dark, "0", "cart");
    ScreenParts::AddClickSound(button);
    auto& object = button.Owner();
    shop.cartButtonParent = object;
    // The icon is found by its name, so the button has to be made with one; the line above passes
    // "cart".
    shop.cartImage = *object.Find("icon")->Get<Engine::Image>();
    // Taken before "total" is added, while the button has a single label.
    shop.cartTotalItemCountText = Ui::LabelOf(object);
    // Without it, "3 150 $" would read as one number.
    Ui::AddBox(object, "line", {.fill = Engine::Theme::GetColour("textOnDarkMuted")}).Owner().Get<Rect>()->Sized(2, 22);
    shop.cartIconTotalPriceText = Ui::AddLabel(object, "total", "", 20, "textOnDark");
    // The state is read from cartUI at each press and not remembered here, so the button stays
    // right when the cart was closed by its own cross. The shop is captured by reference and is
    // also passed as the listener.
    button.OnClick.Add(&shop, [&shop] {
        if (shop.cartUI->IsOpen()) shop.CloseCartUI();
        else shop.OpenCartUI();
    });
}

}  // namespace

// Builds the shop and joins its parts. The pages have to exist before their tabs, because AddTab
// is given the window behind each reference. The order of the AddTab calls is the order in which
// the tabs are added.
ComputerParts::Window& AddShopWindow(SceneObject& windows) {
    auto& shop = ComputerParts::AddWindow<ItemShopParentUI>(windows, "shop");
    const auto tabs = ComputerParts::AddTabs(shop);
    auto& sides = Ui::Row(tabs.page, "sides", Gap);
    sides.Get<Rect>()->Fill(Edge(), Gap, Edge(), Gap);
    // Lets the goods and the cart fill the height of the row, which is why the cart's own height
    // can be given as 0.
    sides.Get<Stack>()->across = Stack::Place::Stretch;
    auto& goods = Ui::AddObject(sides, "goods");  // makes room when the cart opens
    goods.Add<StackItem>().grow = 1;
    // The four pages share one parent and so the same place; the tabs added below are there to
    // choose between them.
    shop.velmoraUI = AddProducts(goods);
    shop.brandsShopUI = AddBrands(goods);
    shop.furnituresShopUI = AddFurniture(goods);
    shop.productDesignUI = AddDesigns(goods);
    ComputerParts::AddTab(shop, "Products", *shop.velmoraUI);
    ComputerParts::AddTab(shop, "Brands", *shop.brandsShopUI);
    ComputerParts::AddTab(shop, "Furniture", *shop.furnituresShopUI);
    ComputerParts::AddTab(shop, "Designs", *shop.productDesignUI);
    // Added to the row after the goods, so the cart stands at the end side.
    shop.cartUI = AddCart(shop, sides);
    AddCartButton(tabs.strip, shop);
    return shop;
}

}  // namespace Velmora
