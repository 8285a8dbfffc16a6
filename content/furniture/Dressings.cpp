/*
 * Small recipes that add props to a piece of furniture or change the piece itself. Those with
 * boxes or a plant put models into the object they are given, at places measured from its origin.
 * MustardCurtain and OwnersChair work on the object's parent instead, so the object must already
 * hang below the finished piece when they run.
 */
#include "content/furniture/Dressings.h"

#include "content/data/Palette.h"
#include "content/furniture/Props.h"
#include "engine/render/MeshRenderer.h"
#include "engine/scene/SceneObject.h"
#include "store/Game/Office/Workers/WorkerChairController.h"

namespace Velmora::Dressings {
namespace {

using Engine::SceneObject;
using Engine::Template;
using Engine::Vec3;

constexpr float Top = 1.9f;  // of a shelf

// The lid is a child of the box, so its height counts from the box: on a shelf top at 1.9 it sits
// at 2.15, and it moves along with the box.
void PutBox(SceneObject& object, Vec3 place, std::string_view colour, std::string_view lid) {
    const auto colours = Cloth(colour, lid);
    auto& box = AddModel(object, "storage_box/storage_box", place, 0, colours);
    AddModel(box, "storage_box/lid", {0, 0.25f, 0}, 0, colours);
}

}  // namespace

const Template CreamAndTealBoxes("CreamAndTealBoxes", [](SceneObject& object) {
    PutBox(object, {0.25f, Top, 0}, "cream", "coral");
    PutBox(object, {-0.3f, Top, 0}, "accent_light", "accent");
});
const Template TealAndRoseBoxes("TealAndRoseBoxes", [](SceneObject& object) {
    PutBox(object, {0.25f, Top, 0}, "accent_light", "cream");
    PutBox(object, {-0.3f, Top, 0}, "rose", "brick");
});
const Template ShoeBoxes("ShoeBoxes", [](SceneObject& object) {
    constexpr const char* Box = "goods_shoe_box/single";
    AddModel(object, Box, {0.25f, Top, 0}, 0, Cloth("coral", "cream"));
    AddModel(object, Box, {-0.02f, Top, 0}, 0, Cloth("sky", "cream"));
    AddModel(object, Box, {-0.3f, Top, 0}, 0, Cloth("mustard", "cream"));
});
const Template BoxAndPlant("BoxAndPlant", [](SceneObject& object) {
    PutBox(object, {0.3f, Top, 0}, "mustard", "cream");
    AddModel(object, "plant/plant_2", {-0.3f, Top, 0});
});
const Template BoxesBelow("BoxesBelow", [](SceneObject& object) {
    constexpr float Board = 0.245f;
    PutBox(object, {0.38f, Board, 0}, "accent_light", "accent");
    PutBox(object, {-0.22f, Board, 0}, "cream", "mustard");
});
const Template MustardCurtain("MustardCurtain", [](SceneObject& object) {
    // Needs a parent with a child called "curtain". BuildFittingRoom makes one, while
    // BuildCabinWithDoor makes a "door" instead.
    auto& curtain = *object.Parent()->Find("curtain");
    curtain.GetInChildren<Engine::MeshRenderer>()->SetSharedMaterial(Cloth("mustard", "mustard"));
});
const Template OwnersChair("OwnersChair", [](SceneObject& object) {
    // BuildChair adds this controller, so the chair has to be built before it is dressed.
    object.Parent()->Get<Game::WorkerChairController>()->SetEnabled(false);
});

}  // namespace Velmora::Dressings
