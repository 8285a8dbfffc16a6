#include "content/people/PlayerTemplate.h"

#include "content/furniture/Movable.h"
#include "content/furniture/Shapes.h"
#include "content/screens/AdminScreen.h"
#include "content/screens/HudTemplate.h"
#include "content/screens/PauseMenu.h"
#include "content/screens/ScreenParts.h"
#include "content/screens/TutorialTemplate.h"
#include "engine/physics/CharacterController.h"
#include "engine/physics/Collider.h"
#include "engine/physics/FirstPersonController.h"
#include "engine/physics/Layers.h"
#include "engine/render/Camera.h"
#include "engine/render/MeshRenderer.h"
#include "engine/scene/SceneObject.h"
#include "engine/scene/Template.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/DesktopControls.h"
#include "engine/ui/MoveStick.h"
#include "engine/ui/Ui.h"
#include "framework/Audio/AudioPlayer.h"
#include "framework/Interaction/InteractionHandler.h"
#include "framework/Movement/CharacterControllerMotor.h"
#include "framework/Movement/PlaceAmongPeople.h"
#include "framework/SaveSystem/LevelManager.h"
#include "framework/SaveSystem/SaveableObject.h"
#include "framework/UISystem/PlayerUIBehavioursManager.h"
#include "framework/_Core/CustomActionManager.h"
#include "framework/_Core/ObjectDropHandler.h"
#include "framework/_Core/Player.h"
#include "framework/_Core/PlayerPauseHandler.h"
#include "mobile/FP_Lookpad.h"
#include "mobile/PlayerControls.h"
#include "store/Game/Buildable/BuildableController.h"
#include "store/Game/Buildable/Placeable.h"
#include "store/Game/Carryable/CarryController.h"
#include "store/Game/Carryable/Carryable.h"
#include "store/Game/MobileGame/PlayerMobileUI.h"
#include "store/Game/Office/Cashier/CashierPlayer.h"
#include "store/Game/PlaceableController/InteractProductsHandler.h"
#include "store/Game/PlaceableController/ProductsHandlerInfo.h"
#include "store/Tutorial/TutorialController.h"

namespace Velmora {
namespace {

using Engine::SceneObject;

/// What a pile of products rests on; only the player's hands make one.
const Engine::Template ProductsTray("ProductsTray", [](SceneObject& object) {
    object.SetLayer(Engine::Layers::IgnoreRaycast);
    auto& floor = object.Add<Engine::BoxCollider>();
    floor.SetSize({0.3f, 0.04f, 0.4f});
    floor.SetCentre({0, 0.02f, 0});
    auto& column = object.AddChild("column");
    column.SetLocalScale(0.5f);
    auto& renderer = column.Add<Engine::MeshRenderer>();
    renderer.mesh = Cylinder();
    renderer.castsShadow = false;
    column.SetActive(false);

    auto& info = object.Add<Game::ProductsHandlerInfo>();
    info.productsStartPoint = object.AddChild("products");
    info.productsHologram = column;
    auto& placeable = object.Add<Game::Placeable>();
    placeable.buildArea = Game::BuildArea::ShopArea | Game::BuildArea::StorageArea;
    PreparePlacing(placeable);
    renderer.SetSharedMaterial(placeable.greenMaterial);
    object.Add<Game::Carryable>().playerActionType = Inputs::PlayerActionType::ProductCarrying;
});

/// To carry things, to fill displays, and to move furniture.
void AddHands(SceneObject& object, SceneObject& head) {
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
    build.placeableMask = Engine::RaycastLayers & ~Engine::MaskOf(Player, People, Product, Display, Interactable);
    build.obstacleMask = Engine::RaycastLayers & ~Engine::MaskOf(Ground, Product, Display, Interactable);
}

void BuildPlayer(SceneObject& object) {
    constexpr float EyeHeight = 1.65f;
    object.SetLayer(Engine::Layers::Player);
    object.AddChild("feet");  // the first child's place is what is saved
    auto& head = object.AddChild("head");
    head.SetLocalPosition({0, EyeHeight, 0});
    head.Add<Engine::Camera>();

    auto& saved = object.Add<Trekmont::SaveableObject>();
    saved.m_PrefabID = "Player";
    saved.isPlayer = saved.m_SaveInWorldPosition = true;

    object.Add<Engine::CharacterController>().SetRadius(0.25f);
    auto& legs = object.Add<Engine::FirstPersonController>();
    legs.head = head;
    object.Add<Trekmont::PlaceAmongPeople>();

    auto& player = object.Add<Trekmont::Player>();
    player.m_View = head;
    player.m_Faction = Trekmont::CharacterFaction::Player;
    player.fpController = legs;
    object.Add<Trekmont::PlayerPauseHandler>();
    object.Add<Trekmont::InteractionHandler>().m_View = head;
    object.Add<Trekmont::CustomActionManager>();
    object.Add<Trekmont::AudioPlayer>().m_PlayRoot = head;
    object.Add<Trekmont::MovementSystem::CharacterControllerMotor>();
    object.Add<Trekmont::ObjectDropHandler>().m_DropTransform = head;
    object.Add<Game::Tutorial::TutorialController>().tutorialScriptableObjectList = TutorialSteps();
    AddHands(object, head);
}

void BuildScreen(SceneObject& object) {
    object.Add<Trekmont::UISystem::PlayerUIBehavioursManager>();
    auto& controls = object.AddChild("controls");
    controls.Add<Engine::Canvas>().order = -10;  // whatever else is shown lies in front
    auto& area = Engine::Ui::AddBox(controls, "look", {.fill = {0, 0, 0, 0}}).Owner();
    area.Get<Engine::Rect>()->Fill();

    auto& thumbs = controls.Add<PlayerControls>();
    thumbs.look = area.Add<FP_Lookpad>();
    thumbs.stick = Engine::MoveStick::Add(ScreenParts::AddPage(controls), "move");
    auto& desktop = controls.Add<Engine::DesktopControls>();
    desktop.stick = thumbs.stick;
    desktop.look = thumbs.look;
    thumbs.desktop = desktop;
    auto& shown = controls.Add<Mobile::PlayerMobileUI>();
    shown.joystick = thumbs.stick->Owner();
    shown.lookPad = area;
    AddHud(object);
    AddPauseMenu(object);
    if (Trekmont::LevelManager::isAdmin) AddAdminScreen(object);
    shown.pausebutton = object.FindDeep("pause");
}

}  // namespace

const Engine::Template PlayerTemplate("Player", BuildPlayer);
const Engine::Template PlayerScreenTemplate("PlayerScreen", BuildScreen);

}  // namespace Velmora
