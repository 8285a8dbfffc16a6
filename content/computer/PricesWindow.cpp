/*
 * Builds the window in which the player sets prices: a filtered and sorted list of products, and
 * beside it a large price tag with an input field. The two halves do not know each other.
 * ProductsSettingsUI receives the list, the filter, the order and the tag, and so is the place
 * where a choice in the list can reach the tag.
 */
#include "content/computer/ComputerWindows.h"
#include "content/screens/ScreenParts.h"
#include "content/screens/WindowParts.h"
#include "engine/scene/Template.h"
#include "engine/text/Localisation.h"
#include "engine/ui/LongList.h"
#include "framework/UISystem/RightToLeftMirror.h"
#include "store/UI/Shop/ProductFilter.h"
#include "store/UI/Shop/ProductsSettingsUI.h"
#include "store/UI/Shop/ProductsSettingsUIContentTemplate.h"
#include "store/UI/Shop/ProductsSettingsUI_LeftPanel.h"

namespace Velmora {

using ComputerParts::Text;
using Engine::Rect;
using Engine::SceneObject;
using Engine::StackItem;
using Engine::Theme;
using Engine::Ui;

namespace {

// A line of the product list. The component sits on the cell and the visible parts on the card
// inside it. Marks, stock and price have fixed widths, 34 + 52 + 150 + 110 = 346 without the gaps,
// and the name takes the rest, so the columns line up from row to row.
const Engine::Template PriceRow("PriceRow", [](SceneObject& cell) {
    auto& button = WindowParts::BuildCard(cell);
    auto& card = button.Owner();
    auto& row = cell.Add<Game::PC::ProductsSettingsUIContentTemplate>();
    row.button = button;
    row.brandIcon = ComputerParts::AddBrandMark(card, "brand", 34);
    row.dressIcon = ComputerParts::AddPicture(card, "garment", 52);
    auto& name = Ui::AddLabel(card, "name", "", 20);
    name.smallestSize = 16;
    name.Owner().Add<StackItem>().grow = 1;
    row.dressNameText = name;
    row.countValueText = Ui::AddLabel(card, "stock", "", 17);
    // The width is fixed, so a long text has to shrink, here from 17 down to 12.
    row.countValueText->smallestSize = 12;
    row.countValueText->Owner().Get<Rect>()->Sized(150, 0);
    row.priceText = Ui::AddLabel(card, "price", "", 21);
    row.priceText->align = Engine::Align::Right;
    row.priceText->smallestSize = 11;  // for prices in the millions
    row.priceText->Owner().Get<Rect>()->Sized(110, 0);
});

// Fills the panel from top to bottom: picture, name, the two figures to compare with, and then the
// player's own price. The texts that depend on the product start empty, and the returned component
// holds references to them.
Game::PC::ProductsSettingsUI_LeftPanel& BuildPriceTag(SceneObject& panel) {
    auto& tag = panel.Add<Game::PC::ProductsSettingsUI_LeftPanel>();
    tag.priceChangedSound = {"scan_beep"};
    auto& ground = Ui::AddBox(panel, "picture", {.fill = Theme::GetColour("surface"), .radius = 18}).Owner();
    ground.Get<Rect>()->Sized(0, 150);
    tag.iconImage = ComputerParts::AddPicture(ground, "garment", 120);
    auto& name = Ui::AddLabel(panel, "name", "", 26);
    name.align = Engine::Align::Centre;
    name.smallestSize = 18;
    tag.modelNameText = name;
    tag.productCostValueText = ComputerParts::AddFigure(panel, Text("Product cost"));
    tag.suggestedMarketPriceText = ComputerParts::AddFigure(panel, Text("Suggested price"));
    // An empty object that takes the spare height and so pushes the player's price and the button
    // to the bottom of the panel.
    Ui::AddObject(panel, "space").Add<StackItem>().grow = 1;

    auto& above = Ui::Row(panel, "above", 6);
    above.Get<Rect>()->Sized(0, 32);
    Ui::AddLabel(above, "yours", Text("Your price"), 18).Owner().Add<StackItem>().grow = 1;
    tag.priceUpdatedText =
        Ui::AddBadge(above, "updated", Text("Price updated"), "positiveSoft", "positive", "check").Owner();
    // Mirrored twice for languages read from the right: figures are written from the left in every language.
    auto& price = Ui::AddObject(panel, "price");
    price.Get<Rect>()->Sized(0, 60);
    price.Add<Trekmont::UISystem::RightToLeftMirror>();
    auto& line = Ui::Row(price, "line", 8);
    line.Get<Rect>()->Fill();
    // Both signs are built, one before the field and one after it, and the selected language
    // decides which of them shows. Where dollarLast is true, the first yields an empty text and
    // the second "$"; where it is false, the other way round. isLast is captured by value because
    // the text may be asked for after this call has ended.
    const auto addDollar = [&line](bool isLast) {
        const auto sign = [isLast] { return Engine::Localisation::Selected().dollarLast == isLast ? "$" : ""; };
        Ui::AddLabel(line, "dollar", Engine::Wording(sign), 26);
    };
    addDollar(false);
    auto& field = Ui::AddInputField(line, "your price");
    field.accepts = Engine::InputField::Accepts::Number;
    field.Owner().Find("text")->Get<Engine::Label>()->fontSize = 26;
    field.Owner().Add<StackItem>().grow = 1;
    tag.inputField = field;
    addDollar(true);
    tag.enterPriceButton = WindowParts::AddMainButton(panel, "set price", Text("Set price"));
    // Both Enter keys are bound to the button, so a typed price can be set from the keyboard.
    tag.enterPriceButton->key = Engine::KeyCode::Return;
    tag.enterPriceButton->otherKey = Engine::KeyCode::KeypadEnter;
    return tag;
}

}  // namespace

ComputerParts::Window& AddPricesWindow(SceneObject& windows) {
    auto& window = ComputerParts::AddWindow<Game::PC::ProductsSettingsUI>(windows, "prices");
    // Puts the price tag at the start side, with the list after it.
    const auto sides = WindowParts::AddListAndPanel(window.Owner(), WindowParts::PanelSide::Start);
    window.modelPricingUI = BuildPriceTag(sides.panel);
    auto& filters = Ui::Row(sides.list, "filters", 10);
    filters.Get<Rect>()->Sized(0, 52);
    window.filter = ComputerParts::AddFilter(filters);
    auto& order = Ui::AddDropdown(filters, "order");
    // The dropdown takes whatever width the filter leaves in the row.
    order.Owner().Add<StackItem>().grow = 1;
    window.unitOrderDropdown = order;
    window.list = WindowParts::AddList(sides.list, "products", PriceRow, {0, 76});
    return window;
}

}  // namespace Velmora
