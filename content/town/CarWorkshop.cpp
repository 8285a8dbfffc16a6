/*
 * Builds the place where the player's car is changed: a view with its own lamps, and a screen with
 * a page for each kind of change. AddCarWorkshop makes the view first, then AddLamps puts lights
 * in it and AddScreen lays out the controls. No price or change is worked out here; the controls
 * are handed to the CarWorkshop component's fields and lists. Position matters in those lists, so
 * the order in which controls are added must be kept.
 */
#include "content/town/CarWorkshop.h"

#include "content/data/Palette.h"
#include "content/furniture/Props.h"
#include "content/screens/ScreenParts.h"
#include "content/town/CarModels.h"
#include "content/town/DeviceScreen.h"
#include "content/town/TownPlan.h"
#include "content/town/WideView.h"
#include "engine/render/Light.h"
#include "engine/render/Material.h"
#include "engine/render/Texture.h"
#include "engine/scene/Scenes.h"
#include "engine/ui/Ui.h"
#include "legacy/Game/Car/CarSettings.h"
#include "legacy/Game/Car/CarWorkshop.h"

namespace Velmora {
namespace {

using Engine::ControlStyle;
using Engine::Rect;
using Engine::SceneObject;
using Engine::Stack;
using Engine::StackItem;
using Engine::Theme;
using Engine::Ui;
using Engine::Wording;
using Hollwick::CarWorkshop;

// The short key doubles as the control's object name in most places, so a new page needs an entry
// of the same name among the CarStore texts.
Wording Text(const char* entry) { return {"CarStore", entry}; }

// Makes a tab and its row, and records both with the flag of a car that belongs to this kind of
// change. The flag is a pointer to a member because no particular car is known while the screen is
// built. The row comes back empty for the caller to fill.
SceneObject& AddPage(SceneObject& pages, CarWorkshop& workshop, SceneObject& tabs, const char* entry,
                     bool Hollwick::Car::*refused) {
    auto& tab = Ui::AddButton(tabs, entry, ControlStyle::Plain, Text(entry));
    tab.Owner().Get<Rect>()->Sized(0, 52);
    tab.Owner().Add<StackItem>().grow = 1;
    ScreenParts::AddClickSound(tab);
    auto& content = Ui::Row(pages, entry, 14);
    content.Get<Rect>()->Fill();
    content.Get<Stack>()->across = Stack::Place::Middle;
    workshop.pages.push_back({tab, content, refused});
    return content;
}

void AddPaints(SceneObject& page, CarWorkshop& workshop) {
    auto& areas = Ui::Column(page, "areas", 10);
    // Two buttons of 56 and a gap of 10 make 122. The grid beside them has the same cell height
    // and gap, so two rows of colours fit exactly.
    areas.Get<Rect>()->Sized(130, 122);
    for (std::size_t i = 0; i < workshop.areas.size(); ++i) {
        // Written for two areas: index 0 is the body, and whatever follows is called the roof.
        const char* entry = i == 0 ? "Body" : "Roof";
        auto& area = Ui::AddButton(areas, entry, ControlStyle::Plain, Text(entry));
        area.Owner().Get<Rect>()->Sized(0, 56);
        workshop.areas.at(i) = area;
    }
    auto& colours = Ui::AddObject(page, "colours");
    colours.Get<Rect>()->Sized(0, 122);
    colours.Add<StackItem>().grow = 1;
    auto& grid = colours.Add<Engine::Grid>();
    grid.cell = {66, 56};
    grid.spacing = {10, 10};
    for (const auto name : ClothColours) {
        const auto colour = Cloth(name)->slots[Engine::Material::Main];
        auto& button = Ui::AddButton(colours, std::string(name), ControlStyle::Plain, "");
        auto& swatch = Ui::AddBox(button.Owner(), "swatch", {.fill = colour, .radius = 12});
        // The swatch lies over the button, so it must let the pointer through, and it stays out of
        // the button's layout to keep its inset of 8.
        swatch.takesPointer = false;
        swatch.Owner().Get<Rect>()->Fill(8);
        swatch.Owner().Add<StackItem>().ignored = true;
        // Both lists grow in step: paints[i] is the colour that the button colours[i] shows. The
        // empty braces mean that these buttons have no price note.
        workshop.paints.push_back(colour);
        workshop.colours.push_back({button, {}});
    }
}

// Picture and note lie over the button, so both let the pointer through and take no place in its
// layout. The note is left empty and goes back with the button, for the workshop to fill in.
CarWorkshop::Choice AddPart(SceneObject& page, const std::string& name, const Data::Picture& picture) {
    auto& button = Ui::AddButton(page, name, ControlStyle::Plain, "");
    button.Owner().Get<Rect>()->Sized(112, 122);
    auto& image = Ui::AddObject(button.Owner(), "picture").Add<Engine::Image>();
    picture.ShowIn(image);
    image.takesPointer = false;
    image.Owner().Get<Rect>()->At({0.5f, 1}, {0, -10}).Sized(76, 76);
    image.Owner().Add<StackItem>().ignored = true;
    auto& note = Ui::AddLabel(button.Owner(), "price", "", 18);
    note.align = Engine::Align::Centre;
    note.takesPointer = false;
    note.Owner().Get<Rect>()->Across(0, 24, 8);
    note.Owner().Add<StackItem>().ignored = true;
    return {button, note};
}

Engine::Slider& AddSlider(SceneObject& column, const char* entry, float lowest, float highest) {
    auto& row = Ui::Row(column, entry, 14);
    row.Get<Rect>()->Sized(0, 36);
    auto& text = Ui::AddLabel(row, "text", Text(entry), 20);
    // The smallest width of 120 makes sliders below one another start at the same x, as long as no
    // text is wider.
    text.Owner().Add<StackItem>().smallest = {120, 0};
    auto& slider = Ui::AddSlider(row, "slider", lowest, highest);
    slider.Owner().Add<StackItem>().grow = 1;
    return slider;
}

void AddScreen(CarWorkshop& workshop, const Hollwick::CarSettings& settings) {
    // Less the padding of 20 at top and bottom, 192 remain. Tabs take 52 and the gap 16, which
    // leaves 124 for pages with contents up to 122 high, so taller contents need a higher panel.
    constexpr float Height = 232;
    const auto screen = AddDeviceScreen(workshop, "car workshop");
    auto& panel = Ui::AddPanel(screen.page, "panel", false).Owner();
    auto& place = *panel.Get<Rect>();
    place.Across(0, Height, 20);
    place.size.x = -48;
    auto& row = panel.Add<Stack>();
    row.axis = Stack::Axis::Row;
    row.spacing = 24;
    row.Padding(20);

    auto& choices = Ui::Column(panel, "choices", 16);
    choices.Add<StackItem>().grow = 1;
    auto& tabs = Ui::Row(choices, "tabs", 10);
    tabs.Get<Rect>()->Sized(0, 52);
    auto& pages = Ui::AddObject(choices, "pages");
    pages.Add<StackItem>().grow = 1;
    using Hollwick::Car;
    AddPaints(AddPage(pages, workshop, tabs, "Paint", &Car::notCustomizeColor), workshop);
    auto& finish = Ui::Column(AddPage(pages, workshop, tabs, "Finish", &Car::notCustomizeColor), "finish", 7);
    finish.Add<StackItem>().grow = 1;
    workshop.smoothness = AddSlider(finish, "Shine", 0, 0.95f);
    workshop.metallic = AddSlider(finish, "Metallic", 0, 1);
    workshop.blend = AddSlider(finish, "One colour", 0, 1);

    const auto addParts = [&](const char* entry, bool Car::*refused, const Data::Picture& none, const auto& parts,
                              auto& into) {
        auto& page = AddPage(pages, workshop, tabs, entry, refused);
        // The choice of none goes in first, so a part's index here is its ID plus one: steel, with
        // ID 0, becomes "Wheels 1" at index 1.
        into.push_back(AddPart(page, std::string(entry) + " 0", none));
        for (const auto& part : parts)
            into.push_back(AddPart(page, std::string(entry) + " " + std::to_string(part.ID + 1), part.uiSprite));
    };
    addParts("Wheels", &Car::notCustomizeWheels, {"", {}, Engine::Texture::Load("ui/cars/wheel.png")}, settings.wheels,
             workshop.wheels);
    addParts("Stickers", &Car::notCustomizeSticker, {"close", Theme::GetColour("textMuted"), nullptr},
             settings.stickers, workshop.stickers);

    auto& heights =
        Ui::Column(AddPage(pages, workshop, tabs, "Suspension", &Car::notCustomizeSuspansion), "heights", 8);
    heights.Add<StackItem>().grow = 1;
    constexpr float Lowest = -0.06f, Highest = 0.16f;
    workshop.front = AddSlider(heights, "Front", Lowest, Highest);
    workshop.back = AddSlider(heights, "Back", Lowest, Highest);

    auto& plate =
        Ui::AddInputField(AddPage(pages, workshop, tabs, "Plate", &Car::notCustomizePlate), "number", Text("Plate"));
    plate.characterLimit = 8;
    plate.Owner().Get<Rect>()->Sized(320, 60);
    workshop.plate = plate;

    auto& end = Ui::Column(panel, "end", 12);
    end.Get<Rect>()->Sized(232, 0);
    auto& repair = Ui::AddButton(end, "repair", ControlStyle::Plain, Text("Repair"));
    repair.Owner().Get<Rect>()->Sized(0, 56);
    workshop.repair = repair;
    // An empty piece takes up the spare height, 192 - 56 - 76 - 2 * 12 = 36, and so pushes the buy
    // button to the bottom.
    Ui::AddObject(end, "room").Add<StackItem>().grow = 1;
    auto& buy = Ui::AddButton(end, "buy", ControlStyle::Primary, Wording("General", "Buy"));
    buy.Owner().Get<Rect>()->Sized(0, 76);
    Ui::LabelOf(buy).fontSize = 24;
    workshop.buy = buy;
}

/// Around the car, and as white as the day.
void AddLamps(CarWorkshop& workshop) {
    auto& lamps = workshop.view->AddChild("lamps");
    workshop.lamps = lamps;
    for (const Engine::Vec3 place : {Engine::Vec3(3.2f, 3.2f, 3.4f), {-2.6f, 3.4f, 3.6f}, {2.8f, 3.4f, -3}}) {
        auto& lamp = lamps.AddChild("lamp");
        // The lamps are children of the view, but their places are measured from the workshop's
        // own origin and turn with it, wherever the view itself stands.
        lamp.SetPosition(workshop.Owner().PointToWorld(place));
        auto& light = lamp.Add<Engine::Light>();
        light.colour = {1, 0.97f, 0.9f};
        light.range = 4;
    }
}

}  // namespace

void AddCarWorkshop(Engine::Scene& scene, const Hollwick::CarSettings& settings) {
    constexpr float Behind = 15;  // in front of the gardens
    const auto& yard = TownPlan::Cars;
    auto& object = scene.Add("car workshop");
    object.SetPose(yard.At(yard.from + 18.5f, Behind), Engine::FromEuler({0, 16, 0}));
    auto& workshop = object.Add<CarWorkshop>();
    // This has to come before the width and AddLamps below, which both reach for workshop.view.
    AddDeviceView(workshop, {4.1f, 2.3f, 5.9f}, {0, -0.45f, 0}, 56);
    workshop.view->Add<WideView>().neededWidth = 1.33f;
    AddLamps(workshop);
    AddScreen(workshop, settings);
}

}  // namespace Velmora
