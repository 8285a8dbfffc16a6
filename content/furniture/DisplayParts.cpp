/*
 * Turns a piece of furniture into a display that people can walk up to and take goods from.
 * MakeDisplay comes first, as it adds the standing points; AddSlot then looks these up by name,
 * builds the places for goods and enters the slot in the display's list. AddSign and AddShoePoints
 * extend a slot that AddSlot has returned.
 */
#include "content/furniture/DisplayParts.h"

#include "content/data/Palette.h"
#include "content/furniture/Props.h"
#include "engine/physics/Collider.h"
#include "engine/physics/Layers.h"
#include "engine/render/MeshRenderer.h"
#include "engine/scene/SceneObject.h"
#include "legacy/Utility/OutlinableZumo.h"
#include "store/Game/PlaceableController/PlaceableAreaController.h"
#include "store/Game/PlaceableController/PlaceableInteract.h"
#include "store/Game/PlaceableController/PlaceableInteractInfo.h"
#include "store/Game/PlaceableController/PlaceableSignInfo.h"
#include "store/Game/PlaceableController/SignController.h"

namespace Velmora {

using Engine::SceneObject;
using Engine::Vec3;
using Game::TakeItemType;

namespace {

constexpr const char* Stands = "stands";

// A height on a limit belongs to the band above it. Shelf boards at 0.130, 0.478, 0.826, 1.174 and
// 1.522 give Down, Mid, Mid, Up and High.
TakeItemType ReachFor(float height) {
    return height < 0.4f   ? TakeItemType::Down
           : height < 1    ? TakeItemType::Mid
           : height < 1.5f ? TakeItemType::Up
                           : TakeItemType::High;
}

}  // namespace

std::vector<Engine::Ref<SceneObject>> AddStandingPoints(SceneObject& object, const std::vector<Vec3>& places) {
    auto& stands = object.AddChild(Stands);
    for (const Vec3 place : places) {
        auto& stand = stands.AddChild("stand");
        stand.SetLocalPosition(place);
        // Faces the furniture's origin, so a place must not be the origin itself, which has no
        // direction to look in.
        stand.SetLocalRotation(Engine::LookRotation(-place));
    }
    return StandingPointsOf(object);
}

std::vector<Engine::Ref<SceneObject>> StandingPointsOf(const SceneObject& object) {
    std::vector<Engine::Ref<SceneObject>> found;
    // Find has to succeed here: the furniture needs AddStandingPoints, or MakeDisplay, before this
    // or AddSlot is called.
    const auto& stands = *object.Find(Stands);
    for (std::size_t i = 0; i < stands.ChildCount(); ++i) found.emplace_back(stands.Child(i));
    return found;
}

Game::PlaceableAreaController& MakeDisplay(SceneObject& object, Game::PlaceableAreaPropertyData properties,
                                           const std::vector<Vec3>& stands) {
    AddStandingPoints(object, stands);
    auto& display = object.Add<Game::PlaceableAreaController>();
    display.placeableAreaPropertyData = properties;
    return display;
}

Game::PlaceableInteractInfo& AddSlot(Game::PlaceableAreaController& display, const SlotRecipe& recipe) {
    auto& furniture = display.Owner();
    auto& object = furniture.AddChild("slot " + std::to_string(display.placeableInteractInfoList.size()));
    object.SetLayer(Engine::Layers::Display);
    object.SetLocalPosition(recipe.place);
    auto& reach = object.Add<Engine::BoxCollider>();
    reach.SetSize(recipe.reachSize);
    reach.SetCentre(recipe.reachCentre);
    object.Add<OutlinableZumo>();

    auto& slot = object.Add<Game::PlaceableInteractInfo>();
    for (int i = 0; i < recipe.capacity; ++i) {
        auto& point = object.AddChild("place");
        point.SetLocalPosition(recipe.step * static_cast<float>(i));
        slot.placePointList.push_back(point);
    }
    slot.productsLocation = recipe.location;
    slot.hasPose = recipe.hasPose;
    // Posed goods may hang or sit far from the slot's origin, so the middle of the reach box
    // counts. A rail's slot at 1.514 with its box 0.5 lower gives 1.014, which is Up; the place
    // alone would give High.
    slot.takeItemAnimType = ReachFor(recipe.place.y + (recipe.hasPose ? recipe.reachCentre.y : 0));
    slot.itemTakePoints = StandingPointsOf(furniture);
    object.Add<Game::PlaceableInteract>();
    display.placeableInteractInfoList.push_back(slot);
    return slot;
}

void AddSign(Game::PlaceableInteractInfo& slot, Vec3 place, float yaw) {
    auto& sign = AddModel(slot.Owner(), "sign/row", place, yaw);
    sign.Get<Engine::MeshRenderer>()->SetSharedMaterials({Cloth("cream"), Cloth("cream")});
    auto& info = sign.Add<Game::PlaceableSignInfo>();
    info.signProducts = sign;
    auto& controller = sign.Add<Game::SignController>();
    controller.placeableSignController.push_back(info);
    slot.signController = controller;
    slot.signInfoOutlinableInfo = sign.Add<OutlinableZumo>();
}

void AddShoePoints(Game::PlaceableInteractInfo& slot, Vec3 left, float leftYaw, Vec3 right, float rightYaw) {
    // Both points hang under the slot's first place, so the slot needs a capacity of at least 1,
    // and they move along if that place is shifted.
    for (const auto& [place, yaw] : {std::pair{left, leftYaw}, {right, rightYaw}}) {
        auto& point = slot.placePointList.front()->AddChild("shoe");
        point.SetLocalPosition(place);
        point.SetLocalEuler({0, yaw, 0});
    }
}

}  // namespace Velmora
