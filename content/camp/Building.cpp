/*
 * Gives the player what he needs for building and lays out the matching part of the screen.
 * AddBuilding adds and tunes the components on the player. AddBuildingHud adds the row for
 * choosing a piece, the action keys, the panel with what a site still needs, and the display of
 * what is carried. The buttons for building and giving up are made once among the action keys and
 * then passed to AddNeeds, so the key hints on the panel and the buttons under the thumb stand for
 * the same action.
 */
#include "content/camp/Building.h"

#include "content/camp/held/Held.h"
#include "content/parts/HeldParts.h"
#include "content/screens/ActionKeyMaker.h"
#include "content/screens/HudParts.h"
#include "engine/physics/CharacterController.h"
#include "engine/scene/SceneObject.h"
#include "engine/ui/CanvasGroup.h"
#include "engine/ui/Ui.h"
#include "framework/Building/CharacterBuildController.h"
#include "framework/Building/CharacterStructureDetector.h"
#include "framework/Building/InventoryMaterialsHandler.h"
#include "framework/Building/ObjectCarryController.h"
#include "framework/Building/PlayerBuildingInput.h"
#include "framework/UISystem/Gameplay/Building/BuildMaterialsUI.h"
#include "framework/UISystem/Gameplay/Building/CustomBuildablesSelectionUI.h"
#include "framework/UISystem/Gameplay/Building/ObjectCarryInfoUI.h"
#include "framework/UISystem/ReservedScreenArea.h"
#include "framework/Wieldables/WieldableObjectCarryHandler.h"
#include "framework/Wieldables/WieldableSurvivalBookHandler.h"
#include "mobile/BuildingKeys.h"
#include "store/UI/KeyboardUI/KeyCap.h"
#include "store/UI/KeyboardUI/KeyboardUI_Template.h"
#include "store/UI/KeyboardUI/PartsForDevice.h"

namespace Velmora {
namespace {

using Engine::KeyCode;
using Engine::Rect;
using Engine::SceneObject;
using Engine::Stack;
using Engine::Theme;
using Engine::Ui;
using namespace Trekmont::BuildingSystem;
using namespace Trekmont::UISystem;

}  // namespace

// The player must already have a CharacterController, which is dereferenced below, and a child
// called "head", which becomes the place where carried things are dropped.
void AddBuilding(SceneObject& player) {
    using namespace Engine::Layers;
    auto& building = player.Add<CharacterBuildController>();
    building.m_BuildRange = 6;
    building.m_ViewAngleThreshold = 62;  // enough even when he looks straight ahead in the middle of a lone floor
    building.m_AsideThreshold = 25;
    building.m_BuildableMask = Engine::MaskOf(Building, TransparentFx);  // also what waits for its materials
    building.m_FreePlacementMask = Engine::MaskOf(Ground, Wall, Furniture, Building);
    // Wider than the mask for placing: a spot that can carry a piece is still taken if, say, a
    // person or a product stands there. Ground is left out on purpose, because whatever rests on
    // the ground touches it.
    building.m_OverlapCheckMask = Engine::MaskOf(Default, TransparentFx, IgnoreRaycast, Player, Interactable, Wall,
                                                 Product, People, Furniture, Building);
    building.m_PlaceSound = HeldParts::Sound("place_hard", 0.6f);
    // Mostly a nod: the position moves along one axis, and the first rotation is the strongest.
    // Designated initialisers have to follow the order in which the struct declares its fields, so
    // they can't be rearranged freely.
    building.m_CameraShake = {
        .PositionAmplitude = {0, 0.012f, 0}, .RotationAmplitude = {0.5f, 0.15f, 0.3f}, .Duration = 0.3f, .Speed = 28};
    // Lasts a little longer than the shake, 0.4 against 0.3.
    building.m_CameraEffect = {.Duration = 0.4f,
                               .ExposureEffect = {true, 0.7f},
                               .SaturationEffect = {},
                               .VignetteEffect = {true, 0.6f},
                               .ChromaticAberationEffect = {true, 1.5f}};
    building.m_InvalidPlaceSound = HeldParts::Sound("warning", 0.6f);
    constexpr float PieceEnds = 1;  // how far its middle lies beyond what it is joined to
    auto& sites = player.Add<CharacterStructureDetector>();
    // 6 + 1 = 7. A piece set down at the very end of the build range can have its middle up to 1
    // farther away, and with a distance of 6 it would be out of the detector's reach at once.
    sites.m_MaxDetectionDistance = building.m_BuildRange + PieceEnds;
    sites.m_MaxDetectionAngle = 40;  // nobody builds, or takes away, what he doesn't see
    player.Add<InventoryMaterialsHandler>();
    player.Add<ObjectCarryController>().m_DropTransform = player.Find("head");
    player.Add<Trekmont::InputSystem::PlayerBuildingInput>();
    auto& body = *player.Get<Engine::CharacterController>();
    body.stepHeight = 0.4f;   // onto a cabin's floor where the ground falls away
    body.looseHeight = 0.3f;  // over the beams in front of it

    player.Add<Trekmont::WieldableSystem::WieldableObjectCarryHandler>();
    auto& book = player.Add<Trekmont::WieldableSystem::WieldableSurvivalBookHandler>();
    book.m_SurvivalBookTemplate = &Held::SurvivalBook;
    book.m_ToggleCooldown = 0.3f;  // until its pages can be read
}

// --- on the screen -------------------------------------------------------------------------------------------

namespace {

// A square picture, empty until its owner gives it something to show. The pointer passes through
// it, so it doesn't get in the way of what lies below.
Engine::Image& AddPicture(SceneObject& parent, const char* name, float size) {
    auto& image = Ui::AddObject(parent, name).Add<Engine::Image>();
    image.takesPointer = false;
    image.Owner().Get<Rect>()->Sized(size, size);
    return image;
}

// The order of the calls is the order on the screen: arrow, piece before, current piece, piece
// after, arrow.
void AddSelection(SceneObject& page) {
    auto& row = Ui::Row(page, "pieces", 10);
    // The middle of the lower edge, 84 up. The bubble made by AddArms has the same anchor and
    // offset, so moving one of them calls for a look at the other.
    row.Get<Rect>()->At({0.5f, 0}, {0, 84}).Sized(0, 116);
    // The width above is 0 because it comes from the contents: the row is fitted to what it holds.
    row.Get<Stack>()->fits = true;
    row.Get<Stack>()->across = Stack::Place::Middle;
    // The component sits on the page and has the row as its panel, so it doesn't depend on the row
    // being active.
    auto& selection = page.Add<CustomBuildablesSelectionUI>();
    selection.m_Panel = row;
    auto& dress = row.Add<PartsForDevice>();
    dress.asideForThumbs = -72;  // clear of both
    // Also enters the arrow's icon and box in the lists of PartsForDevice, so that a new arrow is
    // dressed like the others. The icon is looked up by name and dereferenced: the button must
    // have a child called "icon".
    const auto addArrow = [&](const char* name, const char* icon, KeyCode key) -> Engine::Button& {
        auto& arrow = Ui::AddButton(row, name, Engine::ControlStyle::Action, "", icon);
        arrow.Owner().Get<Rect>()->Sized(56, 84);
        arrow.key = key;
        KeyCap::Add(arrow.Owner()).buttons = {arrow};
        dress.forThumbs.emplace_back(*arrow.Owner().Find("icon"));
        dress.grounds.emplace_back(*arrow.Owner().Get<Engine::Box>());
        return arrow;
    };
    selection.m_Previous = addArrow("previous piece", "back", KeyCode::Q);
    auto& shown = Ui::Row(row, "shown", 6);
    shown.Add<Engine::Box>().style = HudBox("hud");
    shown.Get<Rect>()->Sized(0, 116);
    shown.Get<Stack>()->fits = true;
    shown.Get<Stack>()->left = shown.Get<Stack>()->right = 8;
    selection.m_PreviousImg = AddPicture(shown, "before", 68);
    auto& middle = Ui::Column(shown, "middle", 0);
    middle.Add<Engine::Box>().style = {.fill = Theme::GetColour("surfaceRaised"), .radius = 14};
    middle.Get<Rect>()->Sized(116, 100);
    middle.Get<Stack>()->across = Stack::Place::Middle;
    middle.Get<Stack>()->Padding(4);
    // Slightly larger than its neighbours, 72 against 68, and on a raised ground, so that the
    // current piece stands out.
    selection.m_CurrentImg = AddPicture(middle, "piece", 72);
    selection.m_Name = Ui::AddLabel(middle, "name", "", 15);
    // The box is 116 wide with a padding of 4, which leaves 108 for the name. A long one may
    // shrink from 15 to 11.
    selection.m_Name->smallestSize = 11;
    selection.m_NextImg = AddPicture(shown, "after", 68);
    selection.m_Next = addArrow("next piece", "forward", KeyCode::T);
}

// One line of the panel, returned as a bundle of row, icon and amount. The icon may be empty, as
// it is for the materials, or fixed, as for the coin.
BuildMaterialsUI::BuildMaterialUI AddNeed(SceneObject& panel, const char* icon) {
    auto& row = Ui::Row(panel, "need", 12);
    row.Get<Rect>()->Sized(0, 34);
    // Braces evaluate their parts from left to right, so the icon is added before the amount and
    // stands in front of it. In a call with round brackets that order would not be certain.
    return {row, Ui::AddIcon(row, "icon", icon, 32, "textOnDark"), Ui::AddLabel(row, "amount", "", 20, "textOnDark")};
}

/// The buttons for these keys are among the action keys: a thumb that turns the view often rests here.
void AddNeeds(SceneObject& page, Engine::Button& add, Engine::Button& remove) {
    // Ten rows are made in advance for materials. The money has a row of its own below them and
    // doesn't use up one of the ten.
    constexpr int MostMaterials = 10;
    auto& panel = Ui::Column(page, "site", 8);
    panel.Add<Engine::Box>().style = HudBox("hud");
    panel.Get<Rect>()->Sized(236, 0);
    panel.Get<Stack>()->Padding(18);
    // The width is fixed at 236, while the height follows from the rows.
    panel.Get<Stack>()->fits = true;
    panel.Add<ReservedScreenArea>().rank = ReservedScreenArea::Rank::Floating;
    auto& needs = panel.Add<BuildMaterialsUI>();
    needs.m_CanvasGroup = panel.Add<Engine::CanvasGroup>();
    // Invisible at first. The pointer has to be let through as well, or the unseen panel would
    // swallow clicks and touches meant for what is behind it.
    needs.m_CanvasGroup->alpha = 0;
    needs.m_CanvasGroup->blocksPointer = false;
    needs.pieceName = Ui::AddLabel(panel, "piece", "", 20, "textOnDark");
    needs.pieceName->smallestSize = 14;
    for (int i = 0; i < MostMaterials; ++i) needs.m_MaterialDisplayers.push_back(AddNeed(panel, ""));
    needs.m_BuildMoney = AddNeed(panel, "coin");

    auto& dress = panel.Add<PartsForDevice>();
    auto& seam = Ui::AddBox(panel, "seam", {.fill = Theme::GetColour("lineDark")}).Owner();
    seam.Get<Rect>()->Sized(0, 2);
    // This assignment starts the list and addKey appends to it. It has to stay ahead of the addKey
    // calls, or it would throw their rows away. The seam belongs with those rows, since it divides
    // them from the needs.
    dress.forKeys = {seam};
    // Makes a row that shows a key and what it does. The button itself is among the action keys
    // and is just referred to. The cap is returned so that the caller can add the text.
    const auto addKey = [&](const char* name, Engine::Button& button) -> KeyCap& {
        auto& row = Ui::Row(panel, name, 12);
        row.Get<Rect>()->Sized(0, 40);
        dress.forKeys.emplace_back(row);
        auto& cap = KeyCap::Add(row);
        cap.buttons = {button};
        return cap;
    };
    auto& build = addKey("build", add);
    build.leads = true;
    Ui::AddLabel(build.Owner(), "text", {"KeyboardManagement", "Build"}, 20, "textOnDark");
    needs.cancelButton = remove;
    // Starts empty and is handed to BuildMaterialsUI, whereas the text for building is fixed.
    needs.cancelText = Ui::AddLabel(addKey("remove", remove).Owner(), "text", "", 17, "textOnDark");
    needs.cancelText->smallestSize = 12;
    needs.cancelText->Owner().Add<Engine::StackItem>().grow = 1;
}

// The component goes on the page, and the bubble is what it fades. Like the panel in AddNeeds, the
// bubble starts invisible and lets the pointer through.
void AddArms(SceneObject& page) {
    auto& bubble = AddBubble(page, "carried", "hud");
    bubble.Get<Rect>()->At({0.5f, 0}, {0, 84}).Sized(0, 52);
    auto& arms = page.Add<ObjectCarryInfoUI>();
    arms.m_CanvasGroup = bubble.Add<Engine::CanvasGroup>();
    arms.m_CanvasGroup->alpha = 0;
    arms.m_CanvasGroup->blocksPointer = false;
    arms.m_Icon = Ui::AddIcon(bubble, "icon", "", 34, "textOnDark");
    arms.m_Count = Ui::AddLabel(bubble, "count", "", 20, "textOnDark");
}

}  // namespace

// The page must already contain "actions" and, with a Button on it, "pause": both are looked up at
// any depth and dereferenced.
void AddBuildingHud(SceneObject& page) {
    AddSelection(page);
    auto& corner = *page.FindDeep("actions");
    ActionKeyMaker make(corner);
    auto& keys = corner.Add<BuildingKeys>();
    keys.place = make.Add({"Place", "place", 1}, KeyCode::Mouse0);
    keys.rotate = make.Add({"Rotate", "rotate", ActionKeys::NeverLeads, {2, 1}}, Inputs::InputKeyType::Turn);
    keys.cancel = make.Add({"Cancel", "close"}, KeyCode::Escape);
    // A second key for the same button, so either of them cancels.
    keys.cancel->button->otherKey = KeyCode::X;
    keys.pause = page.FindDeep("pause")->Get<Engine::Button>();
    keys.add = make.Add({"Build", "hammer", 9, {1, 1}, ActionKeys::Hint::Beside}, Inputs::InputKeyType::Build);
    // Not kept in BuildingKeys like the other four keys made here: it goes straight to the panel
    // as its cancelButton.
    auto& remove =
        make.Add({"give up", "trash", ActionKeys::NeverLeads, {1, 2}, ActionKeys::Hint::Beside}, KeyCode::Delete);
    // Has to wait until both buttons exist, because it takes references to them.
    AddNeeds(page, *keys.add->button, *remove.button);
    AddArms(page);
    keys.place->Owner().name = "place piece";
    keys.rotate->Owner().name = "turn piece";
    keys.cancel->Owner().name = "cancel building";
}

}  // namespace Velmora
