/*
 * Writes the shop's name in solid letters on the front, on a wall inside and on the billboard, and
 * sets up the editor for the front sign. One helper makes all the lettering, starting from the
 * same first name; the front and the inner wall also get a loader for the name. The editor finds
 * the front sign by its object name and registers itself with the shop's controller, so both must
 * be in the scene before it is added.
 */
#include "content/scenes/ShopSign.h"

#include "content/data/Palette.h"
#include "content/furniture/Props.h"
#include "content/furniture/Slender.h"
#include "content/scenes/Building.h"
#include "content/scenes/PlayMode.h"
#include "content/screens/SignScreen.h"
#include "content/town/WideView.h"
#include "engine/physics/Layers.h"
#include "engine/render/Camera.h"
#include "engine/render/Light.h"
#include "engine/render/MeshRenderer.h"
#include "engine/render/SolidText.h"
#include "engine/render/Texture.h"
#include "engine/scene/Scenes.h"
#include "store/Game/Billboard/BillboardController.h"
#include "store/Game/Office/OfficeSignCustomizeController.h"
#include "store/Game/Office/OfficeSignLoader.h"
#include "store/Game/Office/TextInputTutorial.h"
#include "store/Game/Office/VelmoraController.h"
#include "store/ScriptableObjects/Billboard/BillboardScriptableObject.h"

namespace Velmora {

using Engine::SceneObject;
using Engine::SolidText;
using Engine::Vec3;

namespace {

constexpr const char* FirstName = "VELMORA";

// The renderer is fetched after SolidText is added and used without a check, so it has to be there
// by then. The text is FirstName for every caller, even for the two lines of the billboard's
// offer.
SolidText& AddLetters(SceneObject& parent, Vec3 middle, float yaw, float size, std::string_view colour, float widest) {
    auto& object = parent.AddChild("letters");
    object.SetLocalPosition(middle);
    object.SetLocalEuler({0, yaw, 0});
    auto& letters = object.Add<SolidText>();
    letters.SetFontSize(size);
    letters.SetWidest(widest);
    letters.SetText(FirstName);
    object.Get<Engine::MeshRenderer>()->SetSharedMaterial(Cloth(colour, colour));
    return letters;
}

}  // namespace

void AddShopSign(SceneObject& front, Vec3 middle, float yaw) {
    auto& sign = front.AddChild("shop sign");
    sign.SetLocalPosition(middle);
    sign.SetLocalEuler({0, yaw, 0});
    // The letters sit at the sign's own origin, so the night light here and the editor's camera
    // can be placed relative to them.
    AddLetters(sign, {}, 0, 0.6f, "cream", 9.6f).Owner().Add<Game::OfficeSignLoader>();
    auto& light = AddNightOnly(sign, {0, 0.1f, 1.5f}).Add<Engine::Light>();
    light.intensity = 9;
}

void AddShopName(SceneObject& room, Vec3 middle, float yaw) {
    AddLetters(room, middle, yaw, 0.4f, "accent", 4.6f).Owner().Add<Game::OfficeSignLoader>().onlyName = true;
}

void AddSignEditor(Engine::Scene& scene) {
    // Dereferenced at once: without an earlier AddShopSign in the same scene there is nothing to
    // point to.
    auto& sign = *Engine::Scenes::FindObject("shop sign");
    auto& object = AddSaved(scene, "sign editor");
    auto& editor = object.Add<Game::OfficeSignCustomizeController>();
    editor.buyPrice = 250;
    auto& typing = object.Add<Game::TextInputTutorial>();
    typing.TextElement = sign.GetInChildren<SolidText>();
    typing.maxCharacterCount = 20;  // can still be read on the billboard
    editor.textInputTutorial = typing;

    auto& eye = sign.AddChild("eye");
    // Stands 4.4 in front of the letters and is turned by 180 degrees to look back at them. It
    // starts inactive, or its priority would take the view from the start.
    eye.SetLocalPosition({0, 0.1f, 4.4f});
    eye.SetLocalEuler({6, 180, 0});
    eye.Add<Engine::Camera>().priority = 2;       // over the computer's
    eye.Add<WideView>().neededWidth = 16.0f / 9;  // further away, a tree would hide the sign
    eye.SetActive(false);
    editor.vCam = eye;
    AddSignScreen(object, editor);
    Engine::Scenes::FindFirst<Game::VelmoraController>()->officeSignCustomizeController = editor;
}

void AddBillboard(Engine::Scene& scene, Vec3 place, float yaw) {
    constexpr float Front = 0.06f, BoardWidth = 2.9f, BelowItsLamps = 3.5f;
    auto& object = AddSaved(scene, "billboard");
    object.SetPose(place, Engine::FromEuler({0, yaw, 0}));
    auto& model = AddModel(object, "billboard");
    auto& renderer = *model.Get<Engine::MeshRenderer>();
    // The picture goes into the second material slot; the first gets a plain material.
    auto pictures = std::make_shared<Engine::Material>("billboard");
    pictures->texture = Engine::Texture::Load("ui/billboard.png");
    renderer.SetSharedMaterials({std::make_shared<Engine::Material>(), pictures});
    MakeSolidAsSeen(model);  // the player can walk below the board
    // Cuts the mesh at a height of 3.5, so the lamps above don't count for aiming. The collider is
    // then 0.01 larger on each side than what is left.
    const auto seen = SliceOf(*renderer.mesh, 0, BelowItsLamps);
    AddAimCollider(object, {seen.min - Vec3(0.01f), seen.max + Vec3(0.01f)});

    auto& board = object.Add<Game::BillboardController>();
    auto& terms = object.Add<BillboardScriptableObject>();
    terms.adsPrice = 300;
    terms.adsTime_Day = 3;
    board.billboardModelMeshRenderer = renderer;
    auto& offer = AddLetters(object, {0, 2.78f, Front}, 0, 0.24f, "accent", BoardWidth);
    board.billboardAdsText = offer;
    // A child of the line above, so both lines of the offer show and hide together. Its height is
    // relative: 2.78 - 0.34 = 2.44 on the board.
    AddLetters(offer.Owner(), {0, -0.34f, 0}, 0, 0.2f, "coral", BoardWidth);
    auto& name = AddLetters(object, {0, 2.68f, Front}, 0, 0.42f, "cream", BoardWidth);
    board.storeNameText = name;
    // The name takes nearly the same spot as the offer, 2.68 against 2.78 high, so it starts
    // hidden.
    name.Owner().SetActive(false);
}

}  // namespace Velmora
