/*
 * Sets up the studio where products are painted, and a separate place where portraits of the staff
 * are taken. AddStudio builds a room with a paper backdrop, a turntable and two cameras, and hands
 * them to the PaintScene component along with templates for the two mannequins. The screen and the
 * painting hand are added to the same room and joined to the turntable. Both places lie far from
 * the origin in height, the studio 40 below and the portraits 100 above.
 */
#include "content/studio/Studio.h"

#include <cmath>

#include "content/data/Palette.h"
#include "content/furniture/Props.h"
#include "content/screens/ScreenParts.h"
#include "engine/render/Camera.h"
#include "engine/render/Mesh.h"
#include "engine/render/MeshRenderer.h"
#include "engine/scene/Scenes.h"
#include "engine/scene/Template.h"
#include "engine/ui/Canvas.h"
#include "framework/UISystem/MessagePlace.h"
#include "framework/UISystem/PanelUI.h"
#include "store/Game/Office/Workers/StaffPhotographer.h"
#include "store/Game/ProductPaint/PaintScene.h"
#include "store/Game/ProductPaint/PaintSceneManken.h"
#include "store/Game/ProductPaint/PaintablePreviewModelController.h"
#include "store/Game/ProductPaint/PaintingHand.h"

namespace Velmora {
namespace {

using Engine::Colour;
using Engine::SceneObject;
using Engine::Template;
using Engine::Vec3;
using Engine::Vec4;
using Game::ProductsType;

// The model name is the folder of all the parts. Body, stand and trousers are visible from the
// start; each garment is a model of its own, hidden and filed under its product type.
void BuildMannequin(SceneObject& object, const std::string& model) {
    AddModel(object, model + "/body");
    auto& manken = object.Add<Game::ProductPaint::PaintSceneManken>();
    manken.stand = AddModel(object, model + "/stand");
    manken.trousers = AddModel(object, model + "/worn_trousers", {}, 0, Cloth("denim", "denim"));
    // Just kept here: the trousers are made in denim above.
    manken.staffTrousers = Cloth("charcoal", "charcoal");
    const auto add = [&](ProductsType type, const char* garment) {
        auto& worn = AddModel(object, model + "/worn_" + garment);
        worn.SetActive(false);
        manken.models[type] = worn.Add<Game::ProductPaint::PaintablePreviewModelController>();
    };
    add(ProductsType::Tshirt, "tee");
    add(ProductsType::Sweater, "sweater");
    add(ProductsType::Sweatshirt, "sweatshirt");
    add(ProductsType::Hat, "cap");
    // The man has no entry for dresses, so code that looks one up has to allow for that.
    if (model == "mannequin_woman") add(ProductsType::Dress, "dress");
}

const Template Man("StudioMan", [](SceneObject& object) { BuildMannequin(object, "mannequin_man"); });
const Template Woman("StudioWoman", [](SceneObject& object) { BuildMannequin(object, "mannequin_woman"); });

/// One sheet of paper: floor, a soft bend, wall.
std::shared_ptr<const Engine::Mesh> Paper() {
    // One line across the paper: how high it is, how far back, and its colour.
    struct Line {
        float height, distance;
        const char* colour;
    };
    // From the floor in front to the top of the wall. The lines are close together in the bend,
    // where height and distance both change, and the colour gets lighter on the way up.
    constexpr Line Lines[] = {{0, -4, "#CDBFD6"},       {0, 1.2f, "#CFC2D8"},    {0.03f, 1.6f, "#D1C5DA"},
                              {0.12f, 1.9f, "#D5CADD"}, {0.3f, 2.1f, "#D9CFE1"}, {0.6f, 2.2f, "#DCD2E4"},
                              {1.6f, 2.2f, "#E3DAEA"},  {5, 2.2f, "#EAE3EF"}};
    constexpr float HalfWidth = 8;
    auto paper = std::make_shared<Engine::Mesh>();
    for (const auto& [height, distance, colour] : Lines) {
        // Index of the left corner of this line; the right one is the next. Eight lines make 16
        // corners.
        const auto first = static_cast<std::uint32_t>(paper->vertices.size());
        for (const float x : {-HalfWidth, HalfWidth}) {
            Engine::Vertex vertex;
            vertex.position = {x, height, distance};
            // The hex colours are converted to linear before they go into the mesh.
            vertex.colour = Vec4(Vec3(Colour::FromHex(colour).ToLinear()), 1);
            vertex.uv = Engine::Vec2(-9);
            paper->vertices.push_back(vertex);
        }
        // The first line has none before it to join to.
        if (first == 0) continue;
        // Two triangles between the line before and this one: for first = 2 they are 0, 2, 1 and
        // 1, 2, 3. The negative steps wrap round as unsigned numbers, and the sum wraps back to
        // the right index.
        for (const std::uint32_t corner : {-2, 0, -1, -1, 0, 1}) paper->indices.push_back(first + corner);
    }
    paper->parts = {{Engine::Shading::Glow, 0, static_cast<std::uint32_t>(paper->indices.size())}};
    paper->Finish();
    return paper;
}

/// Photographs the staff high above all that casts shadows. The camera sees head and shoulders, as art/faces.py does.
void AddStaffPhotographer(Engine::Scene& scene) {
    constexpr Vec3 Sky{0, 100, 0};
    constexpr float Aside = 164, Middle = 1.535f, Distance = 3, HalfHeight = 0.35f;
    auto& stand = scene.Add("staff portraits");
    stand.SetPose(Sky, Engine::FromEuler({0, Aside, 0}));
    auto& camera = scene.Add("portrait camera").Add<Engine::Camera>();
    // In front of the stand by 3 and at the height of 1.535 that the picture is centred on, so at
    // (0, 101.535, -3).
    camera.Owner().SetPosition(Sky + Vec3(0, Middle, -Distance));
    // Half the height is widened by 16 / 9 before the angle is taken: 0.35 / 3 * 16 / 9 is about
    // 0.207, which gives some 23.4 degrees. The division runs in floats from the left, so nothing
    // is rounded to whole numbers.
    camera.fieldOfView = 2 * glm::degrees(std::atan(HalfHeight / Distance * 16 / 9));
    // Switched off, so that it does not take part in the normal view; the photographer gets a
    // reference to it.
    camera.SetEnabled(false);
    stand.Add<Game::StaffPhotographer>().camera = camera;
}

}  // namespace

void AddStudio(Engine::Scene& scene) {
    constexpr float BelowTheShop = -40;
    auto& object = scene.Add("studio");
    object.SetPosition({0, BelowTheShop, 0});
    auto& studio = object.Add<Game::ProductPaint::PaintScene>();
    auto& room = object.AddChild("room");
    studio.parent = room;
    constexpr float BelowHeader = 114;  // which is full; in the middle below it there is only the model
    room.Add<Trekmont::UISystem::MessagePlace>().fromTop = BelowHeader;
    room.AddChild("backdrop").Add<Engine::MeshRenderer>().mesh = Paper();
    auto& turntable = room.AddChild("turntable");
    // Dresses and shopping bags appear at the same spot, and turn with it.
    studio.dressSpawnPoint = studio.shoppingBagSpawnPoint = turntable;
    // Templates are handed over here; no mannequin is built yet.
    studio.malePaintableMankenPrefab = Man;
    studio.femalePaintableMankenPrefab = Woman;

    auto& eye = room.AddChild("eye").Add<Engine::Camera>();
    eye.fieldOfView = 40;  // from further away, so that things keep their shape
    eye.priority = 100;
    studio.virtualCamera = eye;
    // A child of the turntable, so it turns along and sees the same side of the model however far
    // that has been turned.
    auto& photo = turntable.AddChild("photo camera").Add<Engine::Camera>();
    // Copied, so this must stay below the line that sets the angle of the eye.
    photo.fieldOfView = eye.fieldOfView;
    photo.Owner().SetLocalEuler({0, 180, 0});
    photo.SetEnabled(false);
    studio.photoCamera = photo;

    auto& hand = AddStudioScreen(room);
    hand.turntable = turntable;
    studio.hand = hand;
    // The canvas comes from AddStudioScreen, so the search must follow that call. Inactive objects
    // are included, so that it is found while the screen is switched off.
    studio.screen = room.GetInChildren<Engine::Canvas>(Engine::Inactive::Include);
    // Goes on the studio's own canvas, so it needs the screen found just above.
    const auto question =
        ScreenParts::AddQuestion(studio.screen->Owner(), "leave painting",
                                 {"Leave the painting?", "Leave the painting text", "Throw it away", "Go on painting"});
    question.no.OnClick.Add(&studio, &Game::ProductPaint::PaintScene::DiscardPainting);
    studio.leaveQuestion = question.panel;
    AddStaffPhotographer(scene);
}

}  // namespace Velmora
