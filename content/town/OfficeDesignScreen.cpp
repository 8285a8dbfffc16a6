/*
 * Builds, under the office, the canvas on which designs are picked, the buttons and pages for the
 * inside and the outside, and a camera view for each choice. AddOfficeDesignScreen sets up the
 * manager and the two tabs first. It then lets one Builder make a page, a button and a view for
 * each part, which are stored together in the tab. A page is either a row of designs from the
 * catalogue or the editor for the letters on the sign. The canvas, tab rows, pages and buy buttons
 * all start inactive. The office needs its controller and letters beforehand, since typing is tied
 * to them.
 */
#include "content/town/OfficeDesignScreen.h"

#include <string>

#include "content/screens/EditorParts.h"
#include "content/screens/ScreenParts.h"
#include "content/town/DeviceScreen.h"
#include "content/town/OfficeDesigns.h"
#include "content/town/WideView.h"
#include "engine/render/Camera.h"
#include "engine/render/Material.h"
#include "engine/scene/SceneObject.h"
#include "engine/ui/ColourPicker.h"
#include "engine/ui/Ui.h"
#include "legacy/Game/Office/OfficeController.h"
#include "legacy/Game/Office/OfficeCustomizeManager.h"
#include "legacy/Game/Office/OfficeDesignKind.h"
#include "legacy/Game/Office/OfficeDesignTab.h"
#include "legacy/Game/Office/OfficeDesignUI.h"
#include "legacy/Game/Office/OfficeSignTextUI.h"
#include "store/Game/Office/TextInputTutorial.h"
#include "store/UI/Paint/PaintSwatch.h"

namespace Velmora {
namespace {

using Engine::ControlStyle;
using Engine::Rect;
using Engine::SceneObject;
using Engine::Stack;
using Engine::StackItem;
using Engine::Theme;
using Engine::Ui;
using Engine::Vec3;
using Hollwick::OfficeDesignKind;

// Tabs and parts use one string both as the object's name and as the entry here, so renaming one
// calls for an entry of the new name under "OfficeDesign".
Engine::Wording Text(const char* entry) { return {"OfficeDesign", entry}; }

constexpr float ItemHeight = 96, LettersHeight = 176;

/// Where the office is looked at from, in its own axes.
struct View {
    // The front of the office lies at z = 0 and the street at positive z. Views of the inside
    // therefore have their eye at a negative z, and those of the outside at a positive one.
    Vec3 eye, at;
    float fieldOfView = 60;
};

// Holds only references to objects of the scene, besides its catalogue, and is needed just while
// the screen is being built. Its methods are const although they add objects, because the
// references themselves don't change.
struct Builder {
    SceneObject& office;
    SceneObject& pages;   // of which one is shown
    SceneObject& buying;  // room for their buttons
    // Made once and shared by the rows of designs, because each call of OfficeDesigns() creates
    // all the materials anew.
    const Hollwick::OfficeDesignSettings catalogue = OfficeDesigns();

    Engine::Ref<SceneObject> Look(const View& view) const {
        auto& object = AddView(office, view.eye, view.at, view.fieldOfView);
        object.Get<Engine::Camera>()->priority = 11;  // over the computer's
        object.Add<WideView>();
        return object;
    }

    // Each page gets its own button, and all of them stand in the one row in the head. They start
    // inactive so that they don't appear side by side.
    Engine::Button& AddBuyButton() const {
        auto& buy = Ui::AddButton(buying, "buy design", ControlStyle::Primary, "");
        buy.Owner().Get<Rect>()->Sized(200, 56);
        buy.Owner().SetActive(false);
        return buy;
    }

    // Ties a button in the tab's row to a page and a view. The page arrives finished and is
    // switched off here, and the order of the calls is the order of both the buttons and
    // tab.parts.
    void AddPart(Hollwick::OfficeDesignTab& tab, const char* name, const char* icon, SceneObject& page,
                 const View& view) const {
        auto& button = Ui::AddButton(tab.Owner(), name, ControlStyle::Card, Text(name), icon);
        ScreenParts::AddClickSound(button);
        page.SetActive(false);
        tab.parts.push_back({button, page, Look(view)});
    }

    // Makes a row with one button for each item of the kind, in the order of the catalogue. That
    // order must be kept, since a button is matched to its item by position.
    SceneObject& AddItems(const OfficeDesignKind& kind) const {
        auto& row = Ui::Row(pages, "designs", 14);
        row.Get<Rect>()->Sized(0, ItemHeight);
        auto& list = row.Add<Hollwick::OfficeDesignUI>();
        // Only the address is kept, so the kind has to outlive the list; a temporary must not be
        // passed.
        list.kind = &kind;
        list.buyButton = AddBuyButton();
        for (const auto& item : kind.In(catalogue)) AddItem(row, list, item);
        return row;
    }

    // Adds to itemSelectButtons and itemSelectButtonsBack once each, so the same index finds a
    // design's button and its tick. The number in the name is taken before the button is stored:
    // an empty list gives "design 1".
    static void AddItem(SceneObject& row, Hollwick::OfficeDesignUI& list, const Hollwick::OfficeDesignItem& item) {
        const auto number = std::to_string(list.itemSelectButtons.size() + 1);
        auto& button = Ui::AddButton(row, "design " + number, ControlStyle::Card, "");
        ScreenParts::AddClickSound(button);
        button.Owner().Get<Rect>()->Sized(0, ItemHeight);
        // Equal growth divides the row evenly, whether a kind has four designs or six.
        button.Owner().Add<StackItem>().grow = 1;
        list.itemSelectButtons.emplace_back(button);
        auto& picture = Ui::AddObject(button.Owner(), "picture");
        // Paints have a textured material and are shown as a swatch. Sets of furniture and signs
        // have no material, so the null check comes first and they get a plain image. The result
        // is a reference to the common base, which lets the lines below serve both.
        const bool isPaint = item.material && item.material->texture;
        auto& image = isPaint ? picture.Add<UI::PaintSwatch>() : picture.Add<Engine::Image>();
        image.texture = item.buttonSprite.texture;
        image.colour = item.buttonSprite.colour;
        image.cornerRadius = 14;
        // Leaves the pointer to the button underneath, which would otherwise be covered by its own
        // picture.
        image.takesPointer = false;
        picture.Get<Rect>()->Fill(6);
        // Keeps the picture out of the button's layout, so that it fills the button up to a margin
        // of 6.
        picture.Add<StackItem>().ignored = true;
        auto& tick = Ui::AddBadge(button.Owner(), "tick", "", "positive", "textOnDark", "check").Owner();
        tick.Get<Rect>()->At({1, 1}, {-8, -8}).Sized(32, 32);
        tick.Require<StackItem>().ignored = true;
        list.itemSelectButtonsBack.emplace_back(tick);
    }

    // The page for the sign's letters, with a button for typing, two sliders and a colour picker.
    // It shares the typing component with the field that AddOfficeDesignScreen adds, so both work
    // on the same text.
    SceneObject& AddLetters(Game::TextInputTutorial& typing) const {
        auto& row = Ui::Row(pages, "letters", 28);
        row.Get<Rect>()->Sized(0, LettersHeight);
        auto& letters = row.Add<Hollwick::OfficeSignTextUI>();
        letters.typing = typing;
        letters.tableBuyButton = AddBuyButton();
        auto& sliders = Ui::Column(row, "sliders", 4);
        sliders.Get<Rect>()->Sized(480, 0);
        EditorParts::AddTypeButton(sliders, typing);
        letters.textSizeSlider = EditorParts::AddSlider(sliders, "Size", "size", 0, 0.4f);
        letters.textSpaceSlider = EditorParts::AddSlider(sliders, "Spacing", "spacing", 0, 60);
        auto& picker = Ui::AddColourPicker(row, "colour");
        picker.Owner().Get<Rect>()->Sized(0, LettersHeight);
        picker.Owner().Require<StackItem>().grow = 1;
        letters.colorPicker = picker;
        return row;
    }
};

// Makes the row for a side's parts in the head and the segment that stands for that side. Both
// rows start inactive, as they would otherwise share the space between the segments and the buy
// buttons.
Hollwick::OfficeDesignTab& AddTab(SceneObject& head, SceneObject& segments, const char* name) {
    auto& row = Ui::Row(head, name, 6);
    row.Add<StackItem>().grow = 1;
    row.SetActive(false);
    auto& tab = row.Add<Hollwick::OfficeDesignTab>();
    tab.button = EditorParts::AddSegment(segments, name, Text(name));
    return tab;
}

}  // namespace

// Call this after AddOfficeRoom. The order inside matters too: the tabs must exist before parts
// are added to them, and the typing before the page of letters.
void AddOfficeDesignScreen(SceneObject& office) {
    auto& object = office.AddChild("office design");
    auto& manager = object.Add<Hollwick::OfficeCustomizeManager>();
    auto& canvas = ScreenParts::AddCanvas(object, "office design screen", 19);
    canvas.SetActive(false);
    manager.customizeCanvas = canvas;
    auto& page = ScreenParts::AddPage(canvas);
    auto& top = Ui::Row(page, "top", 12);
    top.Get<Rect>()->At({0, 1}, {24, -20}).Sized(700, 52);
    manager.leaveButton = ScreenParts::AddButton(top, ControlStyle::Dark, "Leave", "close");
    AddMoney(top);

    auto& panel = Ui::AddPanel(page, "panel", false).Owner();
    auto& place = *panel.Get<Rect>();
    place.Across(0, 96, 20);
    // The panel stretches across the page, so a negative size makes it narrower: 48 less leaves 24
    // at each side, like the margin of the row at the top.
    place.size.x = -48;
    auto& column = panel.Add<Stack>();
    column.fits = true;
    column.spacing = 16;
    column.Padding(20);
    auto& head = Ui::Row(panel, "head", 18);
    head.Get<Rect>()->Sized(0, 56);
    auto& segments = EditorParts::AddSegments(head, "sides");
    segments.Get<Rect>()->Sized(270, 56);
    auto& inside = AddTab(head, segments, "Inside");
    auto& outside = AddTab(head, segments, "Outside");
    manager.officeInsideDesign = inside;
    manager.officeOutsiceDesign = outside;
    // The row for buying is made after both tabs and so comes last in the head.
    const Builder build{office, panel, Ui::Row(head, "buying", 0)};

    auto& typing = object.Add<Game::TextInputTutorial>();
    // The controller is used without a check, and its tabelaText must be set by now; AddOfficeRoom
    // does both.
    typing.TextElement = office.GetInChildren<Hollwick::OfficeController>()->tabelaText;
    EditorParts::AddTyping(typing, page, Theme::GetColour("selected"));  // some boards are white

    // The panel hides the lower part of each view.
    inside.startCam = build.Look({{4.2f, 2.1f, -0.8f}, {-1.0f, 0.5f, -4.4f}, 75});
    build.AddPart(inside, "Walls", "curtain", build.AddItems(OfficeDesignKind::InsideWalls),
                  {{1.6f, 1.7f, -1.0f}, {-1.2f, 0.9f, -5.8f}, 65});
    build.AddPart(inside, "Floor", "drum", build.AddItems(OfficeDesignKind::InsideGround),
                  {{4.2f, 2.7f, -0.8f}, {-0.6f, -0.8f, -4.2f}, 70});
    build.AddPart(inside, "Furniture", "bed", build.AddItems(OfficeDesignKind::InsideFurniture),
                  {{2.7f, 2.3f, -2.7f}, {-2.8f, -0.3f, -2.7f}, 75});

    outside.startCam = build.Look({{-3, 3.2f, 10.5f}, {0, 2.0f, 0}, 65});
    build.AddPart(outside, "Name", "pencil", build.AddLetters(typing), {{0, 3.0f, 4.6f}, {0, 2.5f, 0}, 60});
    build.AddPart(outside, "Sign", "tag", build.AddItems(OfficeDesignKind::SignModels),
                  {{0, 3.0f, 5}, {0, 2.7f, 0}, 60});
    // The same view as outside.startCam, since the whole front has to be seen for both.
    build.AddPart(outside, "Front", "home", build.AddItems(OfficeDesignKind::OutsideWalls),
                  {{-3, 3.2f, 10.5f}, {0, 2.0f, 0}, 65});
    build.AddPart(outside, "Paving", "drum", build.AddItems(OfficeDesignKind::OutsideGround),
                  {{2.5f, 2.8f, 6}, {0, -0.4f, 0.6f}, 65});
    build.AddPart(outside, "Entrance", "sprout", build.AddItems(OfficeDesignKind::OutsideFurniture),
                  {{2.6f, 2.2f, 6.5f}, {-0.2f, 0.6f, 0}, 65});
}

}  // namespace Velmora
