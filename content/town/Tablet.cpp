/*
 * Builds the tablet in the player's hands: a casing, a screen with a desktop, a model of the town
 * that stands out of the screen, and a photo camera. AddTablet makes the controller first and then
 * hands it the parts, and the screen's manager gets the pages for its applications. The hands, the
 * town's model and the photo camera start switched off. The city model ties the most together: its
 * legend creates the materials that the landmarks and the pin use, so the order within it counts.
 */
#include "content/town/Tablet.h"

#include "content/computer/ComputerParts.h"
#include "content/computer/Desktop.h"
#include "content/data/Palette.h"
#include "content/furniture/Shapes.h"
#include "content/parts/HeldParts.h"
#include "content/screens/ActionKeyMaker.h"
#include "content/screens/ScreenParts.h"
#include "content/town/Houses.h"
#include "content/town/MotelBooks.h"
#include "content/town/TownDesktop.h"
#include "content/town/TownPlan.h"
#include "engine/render/Camera.h"
#include "engine/render/Light.h"
#include "engine/render/MeshRenderer.h"
#include "engine/scene/SceneObject.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/CanvasGroup.h"
#include "framework/UISystem/MessagePlace.h"
#include "legacy/Game/Computer/CameraUI.h"
#include "legacy/Game/Computer/HologramCloseObject.h"
#include "legacy/Game/Computer/ScreenShotControls.h"
#include "legacy/Game/Computer/TabletController.h"
#include "legacy/Game/Computer/TabletHologramManager.h"
#include "legacy/Game/Computer/TabletInput.h"
#include "legacy/Game/Computer/TabletMotelUI.h"
#include "legacy/Game/Computer/TabletUISystemManager.h"
#include "store/UI/KeyboardUI/KeyboardUI_Template.h"

namespace Velmora {
namespace {

using Engine::Rect;
using Engine::SceneObject;
using Engine::Theme;
using Engine::Ui;
using Engine::Vec2;
using Engine::Vec3;
using namespace HeldParts;

constexpr Vec2 Screen{928, 594};  // in units; before the eyes they are as large as those of the player's own screen
// Makes the screen 0.272 wide, and so 594 * 0.272 / 928, about 0.174, high. Both are before the
// hands are scaled.
constexpr float Unit = 0.272f / Screen.x;

Engine::Wording Text(const char* entry) { return {"Office", entry}; }

void AddCasing(SceneObject& body) {
    auto& lying = AddHeldModel(body, "office/tablet", {}, {0, 0, 90});
    // Read from the right: the model is tipped about x first and then turned about z. Swapped, the
    // two would leave it lying another way.
    lying.SetLocalRotation(Engine::FromEuler({0, 0, 90}) * Engine::FromEuler({-90, 0, 0}));
    lying.SetLocalScale({0.172f / 0.184f, 1, 0.27f / 0.256f});  // hides its own, bright screen behind the real one
    // The hands mirror each other: x and the last angle change their sign, so move them together.
    AddHand(body, Hand::Right, Forearm::Low, {0.183f, -0.07f, -0.012f}, {0, 0, 14});
    AddHand(body, Hand::Left, Forearm::Low, {-0.183f, -0.07f, -0.012f}, {0, 0, -14});
}

// --- the photo camera ------------------------------------------------------------------------------------------------

/// What lies beside a square photograph is dimmed.
void AddFrame(SceneObject& page, Hollwick::CameraUI& over) {
    // Edge 0 covers the left half of the page and edge 1 the right half. For edge 1 the anchors
    // come out as 1 and 0.5, hence the swap. The pivot is on the outer edge, so that a change of
    // width moves the inner one. CameraUI gets both strips.
    const auto side = [&](float edge) {
        auto& strip = Ui::AddBox(page, "beside the photo", {.fill = Theme::GetColour("scrim")});
        strip.takesPointer = false;
        auto& rect = *strip.Owner().Get<Rect>();
        rect.anchorMin = {edge, 0};
        rect.anchorMax = {0.5f, 1};
        if (edge > 0.5f) std::swap(rect.anchorMin.x, rect.anchorMax.x);
        rect.pivot = {edge, 0.5f};
        rect.size = {};
        over.besidePhoto.emplace_back(rect);
    };
    side(0);
    side(1);
}

/// In the corner that the thumbs leave free.
Engine::Image& AddLastPhoto(SceneObject& page) {
    auto& photo = Ui::AddObject(page, "last photo").Add<Engine::Image>();
    photo.cornerRadius = 12;
    photo.takesPointer = false;
    photo.Owner().Get<Rect>()->At({0, 1}, {24, -24}).Sized(112, 112);
    return photo;
}

Hollwick::CameraUI& AddCameraScreen(SceneObject& camera) {
    auto& canvas = camera.AddChild("camera screen");  // keys stay under the thumb in every language
    canvas.Add<Engine::Canvas>().order = 18;
    auto& over = canvas.Add<Hollwick::CameraUI>();
    AddFrame(canvas, over);
    auto& taken = Ui::AddBox(canvas, "taken", {.fill = Engine::Colour()}).Owner();
    taken.Get<Rect>()->Fill();
    auto& group = taken.Add<Engine::CanvasGroup>();
    // It fills the whole screen, and would otherwise take the clicks meant for what is below it.
    group.blocksPointer = false;
    over.takenEffect = group;

    auto& page = ScreenParts::AddPage(canvas);
    over.lastCameraPhotoImage = AddLastPhoto(page);
    auto& corner = Ui::AddObject(page, "actions");
    ActionKeyMaker make(corner);
    // Makes a key, switches it on, and wraps it in the form that CameraUI keeps.
    const auto add = [&make](const ActionKeyMaker::Look& look, Engine::KeyCode key) {
        auto& made = make.Add(look, key);
        made.Owner().SetActive(true);
        return Hollwick::CameraUI::Key(made);
    };
    over.takePhotoText = add({"TakePhoto", "camera", 1}, Engine::KeyCode::Mouse0);
    over.flashText = add({"Flash", "bolt", 0, {1, 0}}, Engine::KeyCode::F);
    over.zoomText = add({"Zoom", "search", 0, {1, 1}}, Engine::KeyCode::Z);
    over.backText = add({"Back", "back", 0, {0, 2}}, Engine::KeyCode::Mouse1);
    // Back is the one key that gets its click action here. It looks the controller up when it is
    // clicked, so the camera screen needs no reference to it.
    over.backText->button->OnClick.Add(&over, [] { Hollwick::TabletController::Instance->CloseCamera(); });
    return over;
}

Hollwick::ScreenShotControls& AddPhotoCamera(SceneObject& holder) {
    auto& object = holder.AddChild("photo camera");
    auto& controls = object.Add<Hollwick::ScreenShotControls>();
    auto& camera = object.Add<Engine::Camera>();
    camera.priority = 10;
    controls.photoCamera = camera;
    auto& flash = object.AddChild("flash");
    auto& light = flash.Add<Engine::Light>();
    light.colour = {0.9f, 0.86f, 0.8f};
    light.range = 4;
    // The object is handed over and not the light, so the flash can be switched as a whole.
    controls.flashLight = flash;
    controls.shutterSound = {"rifle_click"};
    controls.cameraUI = AddCameraScreen(object);
    // Off until a photo is to be taken; the camera, the flash and the camera screen, all on or
    // below this object, go with it.
    object.SetActive(false);
    return controls;
}

// --- the town's model ------------------------------------------------------------------------------------------------

/// Streets and everything that isn't a house to buy, so that the player finds his way.
void AddLandmarks(SceneObject& town, Hollwick::TabletHologramManager& hologram) {
    using namespace TownPlan;
    // Every landmark shares the gray material, which must be set before this is called:
    // AddCityModel gets it from the legend first.
    const auto add = [&](const char* model, Vec3 place, float yaw = 0) -> SceneObject& {
        auto& part = AddHeldModel(town, model, place, {0, yaw, 0});
        part.Get<Engine::MeshRenderer>()->SetSharedMaterial(hologram.grayMaterial);
        return part;
    };
    const auto addHouse = [&](const char* ground, const char* roof, float height, Vec3 place, float yaw) {
        add(ground, place, yaw);
        add(roof, place + Vec3(0, height, 0), yaw);
    };
    for (const float street : {MainStreet, BackStreet}) {
        auto& road = add("street/road", {(West + East) / 2, 0, street});
        // One piece of road is stretched over the whole street: the wanted length divided by the
        // length of the mesh.
        road.SetLocalScale({(East - West) / road.Get<Engine::MeshRenderer>()->mesh->bounds.Size().x, 1, 1});
    }
    for (const auto& lot : {Casino, Office, Shops}) {
        // Steps from middle to middle like the real rows of houses, but with the same simple house
        // everywhere.
        for (float x = lot.from + HousePlan::Wide / 2; x < lot.to; x += HousePlan::Wide)
            addHouse("house/office", "house/cornice", 3.2f, lot.At(x), lot.yaw);
    }
    // The rooms' middles lie one bay apart, the first a whole bay from the lot's start. Their
    // renderers are kept, so that the manager can reach the motel apart from the other landmarks.
    for (float x = Motel.from + MotelBay; x < Motel.to; x += MotelBay)
        hologram.motel.emplace_back(*add("motel/room", Motel.At(x, MotelYard), Motel.yaw).Get<Engine::MeshRenderer>());
}

/// On the frame's corner: over the screen, the screen would take the touch.
void AddClosingCross(SceneObject& town, Vec3 place, const Engine::Ref<Engine::Button>& home) {
    // In units of the town, not of the tablet: with a scale of 0.00195 the disc is about 0.021
    // across.
    constexpr float Size = 11, Bar = 6.5f, Thick = 1.5f, Flat = 0.6f;
    auto& cross = town.AddChild("closing cross");
    cross.SetLocalPosition(place);
    const auto add = [&cross](const char* colour, Vec3 place, Vec3 size, Vec3 turned) {
        auto& part = cross.AddChild("part");
        part.SetLocalPosition(place);
        part.SetLocalScale(size);
        part.SetLocalEuler(turned);
        auto& renderer = part.Add<Engine::MeshRenderer>();
        renderer.mesh = Cylinder();
        renderer.inHands = true;
        renderer.SetSharedMaterial(Hologram(Theme::GetColour(colour)));
    };
    add("dangerOnDark", {}, {Size, Flat, Size}, {});
    // The bars lie higher than the disc by its thickness, or they would vanish in it.
    for (const float turned : {-45.0f, 45.0f}) add("textOnDark", {0, Flat, 0}, {Thick, Bar, Thick}, {90, turned, 0});
    auto& reach = cross.AddChild("reach");
    reach.SetLocalEuler({90, 0, 0});
    auto& board = reach.Add<Engine::Canvas>();  // a collider could be behind a wall that the player stands close to
    board.space = Engine::Canvas::Space::World;
    // As large as the disc and in the same units, since the board is a child of the cross and its
    // own scale is 1.
    board.worldSize = Vec2(Size);
    board.worldScale = 1;
    board.inHands = true;
    reach.Add<Hollwick::HologramCloseObject>().closeButton = home;
}

Hollwick::TabletHologramManager& AddCityModel(SceneObject& windows, SceneObject& body,
                                              const Engine::Ref<Engine::Button>& home) {
    auto& model = ComputerParts::AddWindow<Hollwick::TabletHologramManager>(windows, "city model");
    auto& ground = Ui::AddBox(model.Owner(), "ground", {.fill = Theme::GetColour("surfaceDark")}).Owner();
    ground.Get<Rect>()->Fill();
    auto& legend = Ui::Row(model.Owner(), "legend", 26);
    legend.Get<Rect>()->Across(0, 52);
    legend.Get<Engine::Stack>()->along = Engine::Stack::Place::Middle;
    // Adds a row to the legend and returns a material of the same colour, so that the legend and
    // the model always agree. The label for a number is made only if the caller has somewhere to
    // keep it.
    const auto explain = [&legend](const char* colour, const Engine::Wording& meaning,
                                   Engine::Ref<Engine::Label>* count = nullptr) {
        const auto shown = Theme::GetColour(colour);
        auto& row = Ui::Row(legend, colour, 8);
        row.Get<Engine::Stack>()->fits = true;
        Ui::AddBox(row, "colour", {.fill = shown, .radius = 9}).Owner().Get<Rect>()->Sized(18, 18);
        Ui::AddLabel(row, "meaning", meaning, 17, "textOnDark");
        if (count) *count = Ui::AddLabel(row, "count", "", 17, colour);
        return Hologram(shown);
    };
    model.greenMaterial = explain("positiveOnDark", Text("Yours"), &model.greenInfoText);
    model.orangeMaterial = explain("accent", Text("For sale"), &model.orangeInfoText);
    model.grayMaterial = explain("textOnDarkMuted", Text("Others"), &model.grayInfoText);

    // From units of the town to those of the tablet. The places below divide or multiply by it, so
    // it has to be set before them.
    model.scale = 0.00195f;
    // North is at the top, and houses grow out of the screen.
    constexpr float Rise = 13;  // of the roofs at the back, which would cover the page's head
    // The rise moves the town down by 13 * 0.00195, about 0.025, from where it would be centred.
    constexpr float Middle = (TownPlan::MainStreet + TownPlan::BackStreet) / 2 + Rise;
    auto& town = body.AddChild("town");
    // At 0.016 it lies just in front of the screen, which is at 0.0128.
    town.SetLocalPosition({0, -Middle * model.scale, -0.016f});
    town.SetLocalEuler({-90, 0, 0});
    // Comes after the legend, which has set the gray material by now.
    AddLandmarks(town, model);
    auto& pin = town.AddChild("pin");
    constexpr float Long = 15;  // out of every roof
    pin.SetLocalPosition({0, Long / 2, 0});
    pin.SetLocalScale({2, Long, 2});
    auto& needle = pin.Add<Engine::MeshRenderer>();
    needle.mesh = Cylinder();
    needle.inHands = true;
    // The pin is explained in the legend too, but without a number.
    needle.SetSharedMaterial(explain("dangerOnDark", {"General", "You are here"}));
    // The corner of the screen is at about 0.136 and 0.087 from the middle, so the cross sits just
    // outside it. Dividing by the scale gives units of the town, about 71 and 46, and adding
    // Middle undoes the shift of the town.
    constexpr Vec2 Corner{0.139f, 0.0895f};
    AddClosingCross(town, {Corner.x / model.scale, 0, Corner.y / model.scale + Middle}, home);
    model.playerPlace = pin;
    model.from = {TownPlan::West, TownPlan::BackStreet - 4};
    model.to = {TownPlan::East, TownPlan::MainStreet + 9};
    town.SetActive(false);
    model.hologramTransform = town;
    model.tapletParent = body;
    return model;
}

Hollwick::TabletMotelUI& AddMotelPage(SceneObject& windows) {
    auto& motel = ComputerParts::AddWindow<Hollwick::TabletMotelUI>(windows, "motel");
    // The books and the notice are both made here and share the page; the page's component has a
    // reference to each, to show the one that fits.
    motel.books = AddMotelBooks(motel.Owner());
    auto& none = Ui::AddLabel(motel.Owner(), "no motel", {"Motel", "No motel"}, 22, "textMuted");
    none.align = Engine::Align::Centre;
    none.wraps = true;
    none.Owner().Get<Rect>()->Fill(80);
    motel.noHaveMotelText = none.Owner();
    return motel;
}

// --- the screen ------------------------------------------------------------------------------------------------------

Hollwick::TabletUISystemManager& AddScreen(SceneObject& body, Hollwick::TabletController& tablet) {
    // How far the screen lies before the middle of the casing.
    constexpr float Glass = 0.0128f;
    auto& object = ScreenParts::AddCanvas(body, "tablet screen", 18);
    object.SetLocalPosition({0, 0, -Glass});
    auto& canvas = *object.Get<Engine::Canvas>();
    canvas.space = Engine::Canvas::Space::World;
    canvas.worldSize = Screen;
    canvas.worldScale = Unit;
    canvas.inHands = true;
    auto& page = Ui::AddObject(object, "page");
    page.Get<Rect>()->Fill();
    // Cuts off whatever would reach beyond the edge of the screen.
    page.Add<Engine::Mask>();

    auto& computer = object.Add<Hollwick::TabletUISystemManager>();
    computer.isComputer = false;
    computer.tabletController = tablet;
    // The desktop comes first, because the pages of the applications are made in the windows that
    // it returns.
    auto& windows = AddTownDesktop(object, page, computer,
                                   {.leave = "Put away",
                                    .leaveIcon = "down",
                                    .addBalance = AddOwner,
                                    .showsPageIcon = true,
                                    .iconScale = 0.82f,
                                    .iconHeight = 162,
                                    .iconSpacing = {34, 23}});
    // The result refers to an entry in tabsData. Finish with it before the next application is
    // added, as that may move the entries.
    const auto add = [&computer](const char* entry, const char* icon, const char* colour) -> auto& {
        auto& application = computer.tabsData.emplace_back();
        application.nameLocalizeTableName = "Office";
        application.nameLocalizeEntryName = entry;
        application.icon = icon;
        application.colour = Engine::Colour::FromHex(colour);
        return application;
    };
    // This one has an action instead of a page; the other two open a panel.
    add("Camera", "camera", "#4C4C58").start = [&computer] { computer.OpenCamera(); };
    auto& city = add("City model", "cube", "#2080A8");
    city.panel = computer.hologramMap = AddCityModel(windows, body, computer.topUiExitButton);
    city.clickedEvent = "ComputerHologramClicked";
    add("Motel", "bed", "#55375C").panel = computer.motelUI = AddMotelPage(windows);
    return computer;
}

}  // namespace

void AddTablet(SceneObject& eyes) {
    // The screen becomes 0.544 wide at a distance of 0.575, the same proportion as 0.272 at
    // 0.2875. Change both through Size, or the tablet looks larger or smaller.
    constexpr float Size = 2, Away = 0.2875f;  // twice as large and as far looks the same, and stays out of the eyes
    auto& tablet = eyes.AddChild("tablet").Add<Hollwick::TabletController>();
    // Controller and input sit above the hands, so they stay active while the hands are switched
    // off.
    tablet.Owner().Add<Hollwick::TabletInput>().tabletController = tablet;
    auto& hands = tablet.Owner().AddChild("hands");
    hands.SetLocalPosition({0, 0, Away * Size});
    hands.SetLocalScale(Size);
    hands.SetActive(false);
    tablet.page = hands;
    hands.Add<Trekmont::UISystem::MessagePlace>();
    auto& body = hands.AddChild("body");
    tablet.body = body;
    auto& held = body.AddChild("held");  // turned for the city model, also while the body comes up or goes down
    AddCasing(held);
    tablet.computerUiSystemManager = AddScreen(held, tablet);
    auto& camera = AddPhotoCamera(hands);
    // Puts the photo camera back at the eyes: the hands are 0.575 ahead and twice as large, so
    // -0.2875 within them is -0.575 outside.
    camera.Owner().SetLocalPosition({0, 0, -Away});
    tablet.screenShotControls = camera;
}

}  // namespace Velmora
