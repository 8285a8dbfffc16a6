/*
 * Defines the templates from which the player and his screen are made. The shop's and the town's
 * player start from the same build of body, needs, inventory and hands, and then each adds its
 * own: a tutorial in the shop; quests, a tablet and tools in the town. Order matters, because
 * later steps look up components and children that earlier ones have made. The screen is a
 * template of its own and doesn't touch the body.
 */
#include "content/people/PlayerTemplate.h"

#include "content/camp/PlayerInventory.h"
#include "content/furniture/Movable.h"
#include "content/furniture/Shapes.h"
#include "content/people/PlayerBody.h"
#include "content/people/PlayerNeeds.h"
#include "content/screens/AdminScreen.h"
#include "content/screens/Hud.h"
#include "content/screens/PauseMenu.h"
#include "content/screens/ShopTutorial.h"
#include "content/screens/ThumbControls.h"
#include "content/town/HandTools.h"
#include "content/town/Tablet.h"
#include "engine/physics/Collider.h"
#include "engine/physics/Layers.h"
#include "engine/render/Mesh.h"
#include "engine/render/MeshRenderer.h"
#include "engine/scene/SceneObject.h"
#include "engine/scene/Template.h"
#include "framework/Interaction/InteractionHandler.h"
#include "framework/Movement/PlayerNavAgent.h"
#include "framework/SaveSystem/SaveableObject.h"
#include "framework/UISystem/PlayerUIBehavioursManager.h"
#include "legacy/Game/People/PlayerQuestManager.h"
#include "store/Game/Buildable/BuildableController.h"
#include "store/Game/Buildable/Placeable.h"
#include "store/Game/Carryable/CarryController.h"
#include "store/Game/Carryable/Carryable.h"
#include "store/Game/Office/Cashier/CashierPlayer.h"
#include "store/Game/PlaceableController/InteractProductsHandler.h"
#include "store/Game/PlaceableController/ProductsHandlerInfo.h"
#include "store/Tutorial/TutorialController.h"

namespace Velmora {
namespace {

using Engine::SceneObject;

/// Faint, and fading to nothing at the top, so that whatever stands in it can be seen well.
std::shared_ptr<const Engine::Mesh> ColumnOfLight() {
    // A copy, since the colours and corners are changed below and the cylinder may be in use for
    // other things.
    auto column = Cylinder()->Copy();
    for (auto& corner : column->vertices) {
        // Only the lower corners have some brightness, and the drawing blends from them to black
        // at the top. In a halo black adds nothing, so the column seems to dissolve.
        corner.colour = Engine::Vec4(Engine::Vec3(corner.position.y < 0 ? 0.1f : 0), 1);
        // Lifts only the lowest corners: -0.5 becomes -0.48, and anything higher stays.
        corner.position.y = std::max(corner.position.y, -0.48f);  // clear of the floor, or it would flicker
    }
    column->parts.front().shading = Engine::Shading::Halo;
    column->Finish();
    return column;
}

/// What a pile of products rests on; only the player's hands make one.
const Engine::Template ProductsTray("ProductsTray", [](SceneObject& object) {
    object.SetLayer(Engine::Layers::IgnoreRaycast);
    auto& floor = object.Add<Engine::BoxCollider>();
    floor.SetSize({0.3f, 0.04f, 0.4f});
    // Half the thickness, so the tray's underside is at the object's origin and its top at 0.04,
    // where it can rest on a surface without sinking in.
    floor.SetCentre({0, 0.02f, 0});
    auto& column = object.AddChild("column");
    column.SetLocalScale(0.42f);
    auto& renderer = column.Add<Engine::MeshRenderer>();
    renderer.mesh = ColumnOfLight();
    renderer.castsShadow = false;
    // Hidden at first; ProductsHandlerInfo gets hold of it below as the hologram to show.
    column.SetActive(false);

    auto& info = object.Add<Game::ProductsHandlerInfo>();
    info.productsStartPoint = object.AddChild("products");
    info.productsHologram = column;
    auto& placeable = object.Add<Game::Placeable>();
    placeable.buildArea = Game::BuildArea::ShopArea | Game::BuildArea::StorageArea;
    PreparePlacing(placeable);
    // Uses the placeable's own green, so it has to come after the placeable has been added and
    // prepared.
    renderer.SetSharedMaterial(placeable.greenMaterial);
    object.Add<Game::Carryable>();
});

/// To carry things, to fill displays, and to move furniture.
void AddHands(SceneObject& object, SceneObject& head) {
    // A child of the head and not of the eyes: what is carried follows the look up and down but
    // doesn't bob with each step. Looking straight ahead, it is at 1.65 - 0.5 = 1.15 metres.
    auto& hands = head.AddChild("hands");
    hands.SetLocalPosition({0, -0.5f, 1.1f});
    auto& carry = object.Add<Game::CarryController>();
    carry.carryPoint = hands;
    auto& products = object.Add<Game::InteractProductsHandler>();
    products.handler = ProductsTray;
    products.takeProductsSound = {"fold"};
    products.throwProductsSound = {"throw"};
    products.fillPlacebaleAreaSound = {"place_soft"};
    products.stack.throwForwardForceValue = 1.4f;  // clothes are light
    products.stack.throwUpForceValue = 0.7f;
    products.stack.randomRotateValue = 0.02f;
    auto& cashier = object.Add<Game::CashierPlayer>();
    cashier.scannerSound = {"scan_beep"};
    cashier.soldSound = {"cash_drawer"};

    auto& build = object.Add<Game::BuildableController>();
    using namespace Engine::Layers;
    // The two masks answer different questions. This one says what furniture may be put on, so
    // aiming passes through people, products and displays.
    build.placeableMask =
        Engine::RaycastLayers & ~Engine::MaskOf(TransparentFx, Player, People, Product, Display, Interactable);
    // This one says what is in the way. The ground is taken out, or furniture would be blocked by
    // the very floor it stands on; people are not, so nothing can be set down on top of them.
    build.obstacleMask = Engine::RaycastLayers & ~Engine::MaskOf(Ground, Product, Display);
}

// What both players have in common. The body comes first, because the hands need its head.
void BuildPlayer(SceneObject& object) {
    auto& saved = object.Add<Trekmont::SaveableObject>();
    // The id in the saves is the object's name, so renaming the player also changes what his saved
    // state is filed under.
    saved.m_PrefabID = object.name;
    saved.isPlayer = saved.m_SaveInWorldPosition = true;
    const auto body = AddBody(object);
    AddQuietNeeds(object);
    AddInventory(object);
    object.Add<Trekmont::PlayerNavAgent>();
    AddHands(object, body.head);
}

void BuildShopkeeper(SceneObject& object) {
    BuildPlayer(object);
    object.Add<Game::Tutorial::TutorialController>().tutorialScriptableObjectList = TutorialSteps();
}

// BuildPlayer() has to run first: the interaction handler and the eyes used here come from it, and
// neither is checked for null.
void BuildNeighbour(SceneObject& object) {
    BuildPlayer(object);
    object.Get<Trekmont::InteractionHandler>()->m_RaycastDistance = 3;  // a street isn't as narrow as a shop
    object.Add<Hollwick::PlayerQuestManager>();
    // Fixed to the eyes, unlike the hands, so the tablet keeps its place in the view even while
    // that sways.
    AddTablet(*object.FindDeep("eyes"));
    AddHandTools(object);
}

void BuildScreen(SceneObject& object) {
    object.Add<Trekmont::UISystem::PlayerUIBehavioursManager>();
    AddHud(object);
    AddPauseMenu(object);
    // Looks for "pause" by name at this moment, so the HUD and the pause menu must be built before
    // the thumb controls.
    AddThumbControls(object, object.FindDeep("pause"));
    AddAdminScreen(object);
}

}  // namespace

// Constants at this level would be private to their source file; the extern declarations in the
// header are what let others use them.
const Engine::Template PlayerTemplate("Player", BuildShopkeeper);
const Engine::Template TownPlayerTemplate("TownPlayer", BuildNeighbour);
const Engine::Template PlayerScreenTemplate("PlayerScreen", BuildScreen);

}  // namespace Velmora
