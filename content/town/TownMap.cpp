/*
 * Builds what guides the player through the town: a map page, a round map in the corner, signs for
 * the goal and the lawyer, and the scene objects that count as places. AddTownMap makes the page
 * first, because the button of the round map opens it, and then hands the parts of the round map
 * and the signs to a NavigationSystemCanvasController. The page's parts go to a NavigationMap,
 * along with templates for the marks on the picture and in the list. Places are independent of
 * these widgets: AddMapPlaces and MarkOnMap only put a MapPlace on an object in the scene.
 */
#include "content/town/TownMap.h"

#include <utility>

#include "content/screens/HudParts.h"
#include "content/screens/ScreenParts.h"
#include "content/screens/WindowParts.h"
#include "content/town/TownPlan.h"
#include "engine/render/Texture.h"
#include "engine/scene/Scenes.h"
#include "engine/scene/Template.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/CanvasGroup.h"
#include "engine/ui/LongList.h"
#include "engine/ui/Ui.h"
#include "framework/UISystem/RightToLeftMirror.h"
#include "legacy/Game/NavigationMap/MapMark.h"
#include "legacy/Game/NavigationMap/MapPlace.h"
#include "legacy/Game/NavigationMap/NavigationMap.h"
#include "legacy/Game/NavigationMap/NavigationMapImage.h"
#include "legacy/Game/NavigationMap/NavigationSystemCanvasController.h"
#include "legacy/Game/NavigationMap/PlaceSign.h"
#include "legacy/Game/NavigationMap/RadarPicture.h"
#include "store/UI/HidesWithHud.h"
#include "store/UI/KeyboardUI/BoundKey.h"
#include "store/UI/KeyboardUI/KeyCap.h"

namespace Velmora {
namespace {

using Engine::ControlStyle;
using Engine::Rect;
using Engine::SceneObject;
using Engine::Stack;
using Engine::StackItem;
using Engine::Theme;
using Engine::Ui;
using Engine::Vec2;
using Engine::Vec3;
using Hollwick::MapMark;
using Hollwick::NavigationMap;

// The names of the known places go through this as well, so each of them is also an entry of the
// "TownMap" table.
Engine::Wording Text(const char* entry) { return {"TownMap", entry}; }
// Both the page and the round map show this picture. It has to cover the same ground as the area
// set in AddMapPage, or marks would stand beside the things they mean.
std::shared_ptr<const Engine::Texture> MapPicture() { return Engine::Texture::Load("town/map.jpg"); }

// Half the size as radius makes the box a circle, and a border of 0 leaves out the rim. The colour
// is a name in the theme, not a hex value.
Engine::Box& AddDisc(SceneObject& parent, float size, std::string_view colour, float border = 3) {
    Engine::BoxStyle style{.fill = Theme::GetColour(colour),
                           .radius = size / 2,
                           .border = Theme::GetColour("surfaceRaised"),
                           .borderWidth = border};
    auto& disc = Ui::AddBox(parent, "disc", style);
    // Lets clicks through, as discs lie on buttons in the place list and on the round map.
    disc.takesPointer = false;
    disc.Owner().Get<Rect>()->Sized(size, size);
    return disc;
}

// --- what stands on the map ---------------------------------------------------------------------------------------

const Engine::Template PictureMark("MapMark", [](SceneObject& object) {
    // The mark is a mere point, so its position is that of the place itself and the disc lies
    // around it.
    object.Add<Rect>().Sized(0, 0);
    auto& mark = object.Add<MapMark>();
    constexpr float Size = 27;  // as far as neighbouring shops are apart
    mark.disc = AddDisc(object, Size, "surfaceDark", 2);
    mark.icon = Ui::AddIcon(mark.disc->Owner(), "icon", "pin", 17, "textOnDark");
});

const Engine::Template ListMark("MapListMark", [](SceneObject& cell) {
    cell.Require<Rect>();
    // The same component as on the picture, but with a button, a name and a note. PictureMark
    // leaves those three unset, so code that handles both kinds of mark has to allow for that.
    auto& mark = cell.Add<MapMark>();
    auto& button = Ui::AddButton(cell, "place", ControlStyle::Row, "");
    button.Owner().Get<Rect>()->Fill();
    button.Owner().Get<Stack>()->left = 8;
    button.Owner().Get<Stack>()->spacing = 12;
    ScreenParts::AddClickSound(button);
    mark.button = button;
    mark.disc = AddDisc(button.Owner(), 38, "surfaceDark", 0);
    mark.icon = Ui::AddIcon(mark.disc->Owner(), "icon", "pin", 22, "textOnDark");
    auto& words = Ui::Column(button.Owner(), "words", 0);
    words.Add<StackItem>().grow = 1;
    mark.name = Ui::AddLabel(words, "name", "", 18);
    mark.note = Ui::AddLabel(words, "note", "", 15, "textMuted", false);
    // Long names and notes may shrink to 13 to fit beside the disc.
    mark.name->smallestSize = mark.note->smallestSize = 13;
});

// --- the map ------------------------------------------------------------------------------------------------------

SceneObject& AddPlayerMark(SceneObject& picture) {
    auto& mark = Ui::AddObject(picture, "you");
    mark.Get<Rect>()->Sized(0, 0);
    auto& halo = AddDisc(mark, 52, "selected", 0);
    // Replaces the solid fill from AddDisc, which takes only names of theme colours and so cannot
    // be asked for a translucent one.
    halo.style.fill = Theme::GetColour("selected").WithAlpha(0.28f);
    auto& nose = Ui::AddIcon(mark, "way", "up", 20, "selected");
    // The arrow's centre is 20 above the middle and the arrow is 20 high, so it reaches from 10 to
    // 30. The disc added next has a radius of 14 and covers the lowest 4, so that the two look
    // like one shape.
    nose.Owner().Get<Rect>()->At({0.5f, 0.5f}, {0, 20});
    AddDisc(mark, 28, "selected", 4);
    return mark;
}

// Used at 44 on the map page and at 30 on the round map. Radius and icon follow the size: 44 gives
// a radius of 22 and an icon of 26.4, and 30 gives 15 and 18.
SceneObject& AddGoalPin(SceneObject& parent, float size) {
    auto& pin = Ui::AddObject(parent, "goal");
    pin.Get<Rect>()->Sized(0, 0);
    Engine::BoxStyle style{.fill = Theme::GetColour("accent"),
                           .radius = size / 2,
                           .border = Theme::GetColour("surfaceRaised"),
                           .borderWidth = 3};
    // The shadow must be in the style before the box is made from it.
    Theme::AddShadow(style, "hud");
    auto& head = Ui::AddBox(pin, "head", style);
    head.takesPointer = false;
    head.Owner().Get<Rect>()->Sized(size, size);
    Ui::AddIcon(head.Owner(), "icon", "pin", size * 0.6f, "text");
    return pin;
}

void AddPicture(SceneObject& sheet, NavigationMap& map, Vec2 size) {
    auto& picture = Ui::AddObject(sheet, "town picture");
    picture.Get<Rect>()->Sized(size.x, size.y);
    auto& image = picture.Add<Engine::Image>();
    image.texture = MapPicture();
    // Stretched to the whole rect, so that the corners of the picture are the corners of the map's
    // area.
    image.keepAspect = false;
    image.cornerRadius = 18;
    map.imageNavigationMap = picture.Add<Hollwick::NavigationMapImage>();
    // The order of the children is the order of drawing: places lie on the picture, the player's
    // mark over them, and the goal pin on top.
    auto& marks = Ui::AddObject(picture, "places");
    marks.Get<Rect>()->Fill();
    map.locationsParent = marks;
    map.locationTemplate = PictureMark;
    map.userLocationIndicator = AddPlayerMark(picture);
    map.orangeLocationIndicator = AddGoalPin(picture, 44);
}

void AddSidePanel(SceneObject& sheet, NavigationMap& map) {
    auto& panel = Ui::Column(sheet, "side", 12);
    // Takes the width that the picture leaves in the row.
    panel.Add<StackItem>().grow = 1;
    map.places = WindowParts::AddList(panel, "place list", ListMark, {0, 52});
    auto& tip = Ui::AddLabel(panel, "tip", Text("Set a goal"), 16, "textMuted", false);
    tip.wraps = true;
    // A fixed height, so that a translation that wraps into more lines takes nothing from the list
    // above.
    tip.Owner().Get<Rect>()->Sized(0, 46);
    auto& remove = Ui::AddButton(panel, "remove goal", ControlStyle::Plain, Text("Remove goal"), "trash");
    Ui::LabelOf(remove).smallestSize = 15;
    ScreenParts::AddClickSound(remove);
    map.removeButton = remove;
}

NavigationMap& AddMapPage(SceneObject& screen) {
    constexpr Vec2 Size{1160, 656}, PictureSize{832, 548};
    constexpr float Metres = 150;  // across the picture
    // Half the height follows from the shape of the picture, so that a metre is equally long both
    // ways: 75 * 548 / 832 is about 49.4. The area then runs from -75 to 75 in x and from about
    // -69.4 to 29.4 in z, which holds both long streets and the petrol pump at x 71. Changing any
    // of these numbers calls for a picture of the new area.
    constexpr Vec2 Middle{0, -20}, Half{Metres / 2, Metres / 2 * PictureSize.y / PictureSize.x};
    auto& canvas = ScreenParts::AddCanvas(screen, "map page", 19);
    auto& map = canvas.Add<NavigationMap>();
    map.area = {Middle - Half, Middle + Half};
    map.houseColour = Theme::GetColour("surfaceDark");
    map.orangeColor = Theme::GetColour("danger");
    map.greenColor = Theme::GetColour("positive");
    map.carIndicatorSprite = "car";
    map.truckIndicatorSprite = "truck";
    const auto sheet = WindowParts::AddSheet(canvas, "map", "City map", Size, WindowParts::SheetHead::Title);
    // The page starts closed. Only the sheet is switched off; the NavigationMap sits on the canvas
    // above it and stays active.
    sheet.root.SetActive(false);
    map.page = sheet.root;
    // The button of the round map is bound to the same key, so that one key both opens and closes
    // the page.
    BoundKey::Bind(sheet.close, Inputs::InputKeyType::Map, true);
    sheet.close.OnClick.Add(&map, &Hollwick::TownPage::Close);

    auto& row = Ui::Row(sheet.page, "row", 18);
    row.Get<Stack>()->across = Stack::Place::Stretch;
    row.Get<Rect>()->Sized(0, PictureSize.y);
    AddPicture(row, map, PictureSize);
    AddSidePanel(row, map);
    return map;
}

// --- while he walks -----------------------------------------------------------------------------------------------

void AddRadar(SceneObject& page, Hollwick::NavigationSystemCanvasController& guide, NavigationMap& map) {
    constexpr float Size = 168, Rim = 5, KeysBeside = 98;
    auto& button = Ui::AddButton(page, "map", ControlStyle::Dark, "");
    BoundKey::Bind(button, Inputs::InputKeyType::Map);
    button.cornerRadius = Size / 2;
    button.OnClick.Add(&map, &Hollwick::TownPage::Open);
    ScreenParts::AddClickSound(button);
    auto& round = button.Owner();
    // Anchored to the top right corner, so negative offsets lead into the screen. The extra 98
    // leaves room beside the map.
    round.Get<Rect>()->At({1, 1}, {-Theme::GetSize("space.screenEdge") - KeysBeside, -20}).Sized(Size, Size);

    auto& dial = Ui::AddObject(round, "dial");
    // Not stacked by the button, but filled into it with a rim of 5, which leaves 168 - 10 = 158
    // across, the size that the picture gets below.
    dial.Add<StackItem>().ignored = true;
    dial.Get<Rect>()->Fill(Rim);
    auto& picture = Ui::AddObject(dial, "picture").Add<Hollwick::RadarPicture>();
    picture.texture = MapPicture();
    picture.takesPointer = false;
    picture.Owner().Get<Rect>()->Sized(Size - 2 * Rim, Size - 2 * Rim);
    guide.radar = picture;
    // The player's own mark. It is fixed in the middle of the dial, so the guide gets no reference
    // to it, unlike the picture and the goal pin.
    AddDisc(dial, 22, "selected", 4);
    guide.goalPin = AddGoalPin(dial, 30);

    auto& hint = AddBubble(dial, "hint", "hud");
    hint.Get<Rect>()->At({0, 0}, {-6, -4}).Sized(0, 34);
    hint.Get<Stack>()->left = hint.Get<Stack>()->right = 9;
    hint.Get<Stack>()->spacing = 5;
    Ui::AddIcon(hint, "icon", "map", 20, "textOnDark");
    // The key cap refers to the round button, which got its key above.
    KeyCap::Add(hint).buttons = {button};
}

Hollwick::PlaceSign& AddSign(SceneObject& canvas, const char* name, const char* icon) {
    auto& sign = Ui::AddObject(canvas, name);
    sign.Get<Rect>()->At({0, 1}).Sized(0, 0);
    auto& words = AddBubble(sign, "words", "hud");
    // Only the height is given, as the length of the name and the distance changes.
    words.Get<Rect>()->Sized(0, 46);
    Ui::AddIcon(words, "icon", icon, 22, "accent");
    auto& shown = sign.Add<Hollwick::PlaceSign>();
    shown.name = Ui::AddLabel(words, "name", "", 18, "textOnDark");
    shown.distance = Ui::AddLabel(words, "distance", "", 18, "textOnDarkMuted", false);
    sign.Add<Trekmont::UISystem::RightToLeftMirror>();
    return shown;
}

}  // namespace

void AddTownMap(SceneObject& screen) {
    auto& map = AddMapPage(screen);
    auto& canvas = screen.AddChild("navigation");
    canvas.Add<Engine::Canvas>().order = -1;  // behind the rest of the view
    canvas.Add<Engine::CanvasGroup>();
    // This concerns the signs and the round map. The map page has a canvas of its own and does not
    // hide with them.
    canvas.Add<UI::HidesWithHud>();
    auto& guide = canvas.Add<Hollwick::NavigationSystemCanvasController>();
    // Below the round map and the dirt of a house, above the messages and what the player looks at.
    constexpr float Low = 225, BelowTopBar = TopBarFoot + 35;
    guide.indicatorPanel = AddSign(canvas, "goal sign", "pin");
    guide.indicatorPanel->low = Low;
    guide.indicatorPanel->high = BelowTopBar;
    // Unlike the goal sign, this one keeps the limits that PlaceSign starts with, and its name is
    // set here once.
    guide.lawyerSign = AddSign(canvas, "lawyer sign", "scales");
    guide.lawyerSign->name->SetText(Text("Lawyer"));
    // Added after the signs, so that the round map is drawn over a sign that comes near it.
    auto& page = ScreenParts::AddPage(canvas);
    AddRadar(page, guide, map);
    page.Add<Trekmont::UISystem::RightToLeftMirror>();
}

// Puts the MapPlace on the object itself, so the place is where the object is. The colour's name
// is looked up in the theme at once, and a later change of theme does not reach it.
void MarkOnMap(SceneObject& object, Engine::Wording name, std::string icon, std::string_view colour) {
    auto& place = object.Add<Hollwick::MapPlace>();
    place.name = std::move(name);
    place.icon = std::move(icon);
    place.colour = Theme::GetColour(colour);
}

void AddMapPlaces(Engine::Scene& scene) {
    using namespace TownPlan;
    // Lot::At counts distance behind the fronts, so a negative one leads towards the street. With
    // fronts 6.3 from the middle of Main Street, the places stand 4.3 from it, on the pavement.
    constexpr float Before = -2;
    struct Known {
        Vec3 place;
        const char* name;
        const char* icon;
    };
    // The first argument of At is an x in the town, not a distance from the start of the lot. The
    // motel's rooms are set back by 7, so 7 - 2 = 5 behind the front is again 2 before its doors,
    // at x 16 + 1.6 = 17.6.
    const Known places[] = {
        {Office.At(Office.Middle(), Before), "Office", "wrench"},
        {Shops.At(-12.5f, Before), "Clothes shop", "hanger"},
        {Shops.At(-7.5f, Before), "Lawyer", "scales"},
        {Shops.At(-1.2f, Before), "Furniture store", "store"},
        {HousesForSale.At(HousesForSale.Middle(), Before), "Houses for sale", "tag"},
        {Cars.At(Cars.Middle(), Before), "Car dealer", "car"},
        {BuildingLand.At(BuildingLand.Middle(), Before), "Building land", "hammer"},
        {FarmMarket.At(FarmMarket.Middle(), Before), "Farm store", "basket"},
        {Park.At(Park.Middle(), 5), "Park", "sprout"},                      // behind the bins
        {Motel.At(Motel.from + 1.6f, MotelYard + Before), "Motel", "bed"},  // its reception
        {PetrolPump - Vec3(5, 0, 0), "Petrol station", "drop"},             // aside, or its icon would hide the pump
        {Casino.At(Casino.Middle(), Before), "Casino", "chip"},
    };
    auto& parent = scene.Add("map places");
    for (const auto& [place, name, icon] : places) {
        auto& point = parent.AddChild(name);
        point.SetPosition(place);
        MarkOnMap(point, Text(name), icon, "surfaceDarkControl");
        // Needs the component that MarkOnMap has just added. The name serves as object name,
        // wording entry and this test, so renaming the office in the table above would leave no
        // place marked as the office.
        point.Get<Hollwick::MapPlace>()->isOffice = std::string_view(name) == "Office";
    }
}

}  // namespace Velmora
