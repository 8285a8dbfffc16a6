/*
 * Fills a window with one of six sample layouts, chosen by number. The four layouts with a list
 * work alike: a template builds a blank row, a `fill` function writes one entry into it, and
 * SetCount() is called once that function is in place. Pictures, names and prices are worked out
 * from the entry's number whenever they are needed, so the only thing remembered is the chosen
 * product.
 */
#include "content/scenes/LayoutGallery.h"

#include <array>

#include "content/scenes/MenuGallery.h"
#include "content/screens/ScreenParts.h"
#include "content/screens/WindowParts.h"
#include "engine/render/Texture.h"
#include "engine/scene/SceneObject.h"
#include "engine/scene/Template.h"
#include "engine/ui/LongList.h"
#include "engine/ui/Ui.h"
#include "framework/UISystem/CardRow.h"
#include "store/UI/Caption.h"

namespace Velmora {

using Engine::Colour;
using Engine::Rect;
using Engine::SceneObject;
using Engine::Ui;
using Engine::Wording;
using Trekmont::UISystem::CardRow;
using Velmora::UI::Caption;

namespace {

constexpr int Entries = 1000;

struct Sample {
    const char* icon;
    const char* type;
    const char* colour;
};
constexpr std::array Samples = {
    Sample{"garment-tshirt", "Tshirt", "#E8A93A"}, Sample{"garment-dress", "Dress", "#D4614A"},
    Sample{"garment-skirt", "Skirt", "#34435E"},   Sample{"garment-sweater", "Sweater", "#55759F"},
    Sample{"garment-coat", "Coat", "#5F7D55"},     Sample{"garment-boots", "Boots", "#8A6543"},
    Sample{"garment-hat", "Hat", "#EDB344"}};

// The samples repeat: entry 9 is 9 % 7 = 2, the skirt.
const Sample& SampleOf(int entry) { return Samples[static_cast<std::size_t>(entry) % Samples.size()]; }
Wording NameOf(int entry) { return {"ProductsTypeNameTable", SampleOf(entry).type}; }
// `*` and `%` are worked out from left to right before the `+`. Entry 20 gives 140 % 90 = 50 and
// so "$55". Prices run from $5 to $94 and repeat after 90 entries.
std::string PriceOf(int entry) { return "$" + std::to_string(5 + entry * 7 % 90); }

// Serves both ProductCard and BillRow because both call their icon "garment". A template without
// that name cannot be used with it.
void ShowPicture(SceneObject& row, int entry) {
    auto& picture = *row.FindDeep("garment")->Get<Engine::Image>();
    picture.icon = SampleOf(entry).icon;
    picture.colour = Colour::FromHex(SampleOf(entry).colour);
}
void Write(SceneObject& row, const char* name, const Wording& text) {
    row.FindDeep(name)->Get<Engine::Label>()->SetText(text);
}

// Built blank; the `fill` functions find the parts by the names given here. The name grows, which
// keeps the price at the end of the card.
const Engine::Template ProductCard("GalleryProductCard", [](SceneObject& cell) {
    auto& card = WindowParts::BuildCard(cell).Owner();
    Ui::AddIcon(card, "garment", "", 60);
    Ui::AddLabel(card, "name", "", 20).Owner().Add<Engine::StackItem>().grow = 1;
    Ui::AddLabel(card, "price", "", 22);
});

// Adds only the picture and the price. Name and note belong to the CardRow, which is why
// AddBills() writes those two through it.
const Engine::Template BillRow("GalleryBillRow", [](SceneObject& object) {
    auto& row = WindowParts::BuildCardRow(object, {"General", "Buy"});
    Ui::AddIcon(*row.tile, "garment", "", 56);
    Ui::AddLabel(*row.end, "price", "", 22);
});

const Engine::Template PictureCell("GalleryPicture", [](SceneObject& cell) { WindowParts::BuildPicture(cell); });

}  // namespace

void LayoutGallery::Build(SceneObject& window, int layout) {
    // The order must match the tab names in GalleryScene.cpp. The static_assert catches a wrong
    // number of layouts but not a wrong order, and at() throws for a number outside 0 to 5.
    constexpr std::array Layouts = {&LayoutGallery::AddProducts, &LayoutGallery::AddDesigns, &LayoutGallery::AddBills,
                                    &LayoutGallery::AddPictures, &LayoutGallery::AddMusic,   &LayoutGallery::AddMenus};
    static_assert(Layouts.size() == Count);
    (this->*Layouts.at(static_cast<std::size_t>(layout)))(window);
}

void LayoutGallery::AddProducts(SceneObject& window) {
    const auto sides = WindowParts::AddListAndPanel(window);
    auto& list = WindowParts::AddList(sides.list, "products", ProductCard, {380, 92});
    auto& name = Ui::AddLabel(sides.panel, "name", "", 28);
    sides.panel.Get<Engine::Stack>()->along = Engine::Stack::Place::End;
    WindowParts::AddMainButton(sides.panel, "buy", {"General", "Buy"});
    // `list` and `name` refer to objects in the window, not to locals, so the captures still hold
    // after this method has returned.
    list.fill = [this, &list, &name](SceneObject& row, int entry) {
        ShowPicture(row, entry);
        Write(row, "name", NameOf(entry) + " " + std::to_string(entry));
        Write(row, "price", PriceOf(entry));
        WindowParts::Choose(row, entry == chosen);
        auto& card = *row.Find("card")->Get<Engine::Button>();
        // Set() and not Add(), for a card is filled more than once: a handler from an earlier
        // filling would choose the wrong entry as well.
        card.OnClick.Set(this, [this, &list, &name, entry] {
            chosen = entry;
            name.SetText(NameOf(entry));
            // Fills the rows again, so that Choose() marks the new entry and clears the old one.
            list.Refresh();
        });
    };
    list.SetCount(Entries);
    // `chosen` may come from an earlier visit to this layout, so the panel does not simply start
    // with entry 0.
    name.SetText(NameOf(chosen));
}

void LayoutGallery::AddDesigns(SceneObject& window) {
    const auto parts = WindowParts::AddListAndBar(window);
    auto& list = WindowParts::AddList(parts.list, "designs", ProductCard, {280, 226});
    list.fill = [](SceneObject& row, int entry) {
        ShowPicture(row, entry);
        Write(row, "name", NameOf(entry));
        Write(row, "price", PriceOf(entry));
        // Entries 0 to 5 can be used. The value is set for the others too, so that a row filled
        // again does not keep its former state.
        row.Find("card")->Get<Engine::Button>()->SetInteractable(entry < 6);
    };
    list.SetCount(Entries);
    parts.name.SetText(NameOf(0));
    Ui::AddButton(parts.bar, "sell", Engine::ControlStyle::Plain, {"General", "Sell"}, "tag");
    Ui::AddButton(parts.bar, "buy", Engine::ControlStyle::Primary, {"General", "Buy"}, "plus");
}

void LayoutGallery::AddBills(SceneObject& window) {
    auto& list = WindowParts::AddList(WindowParts::AddRows(window), "bills", BillRow, {0, 100});
    list.fill = [](SceneObject& row, int entry) {
        auto& bill = *row.Get<CardRow>();
        ShowPicture(row, entry);
        bill.name->SetText(NameOf(entry));
        bill.note->SetText(Caption::Level(entry));
        Write(row, "price", PriceOf(entry));
        // Entry 0 is First, 1 and 2 are Later, and from 3 on the rows are Locked.
        bill.Show(entry == 0 ? CardRow::Use::First : entry < 3 ? CardRow::Use::Later : CardRow::Use::Locked);
    };
    list.SetCount(Entries);
}

void LayoutGallery::AddPictures(SceneObject& window) {
    auto& column = Ui::Column(window, "list");
    column.Get<Rect>()->Fill(24, 20, 24, 0);
    auto& list = WindowParts::AddList(column, "pictures", PictureCell, {360, 184});
    // A single white pixel, four bytes of 255, tinted by each picture's colour. The rows share it,
    // and the copy of the pointer in `fill` keeps it alive.
    const auto white = std::make_shared<Engine::Texture>(1, 1, std::vector<std::uint8_t>(4, 255));
    list.fill = [white](SceneObject& row, int entry) {
        auto& picture = *row.Find("card/picture")->Get<Engine::Image>();
        picture.texture = white;
        picture.colour = Colour::FromHex(SampleOf(entry).colour);
        WindowParts::Choose(row, entry == 0);
    };
    list.SetCount(Entries);
}

void LayoutGallery::AddMusic(SceneObject& window) {
    const auto panel = ScreenParts::AddSmallPanel(window, "music", "Music");
    for (const auto* name : {"Effects", "Buttons", "Surroundings"}) {
        ScreenParts::AddButton(panel.content, Engine::ControlStyle::Dark, name, "music");
    }
}

void LayoutGallery::AddMenus(SceneObject& window) { AddMenuParts(window); }

}  // namespace Velmora
