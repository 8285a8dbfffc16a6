/*
 * Gives objects what they need to be saved, carried, placed and packed. MakeLoose is the base,
 * with a body and a saved identity; MakeMovable builds on it for furniture, freezes the body and
 * adds the tools of build mode. MakePackable comes on top and makes the piece fit for its box.
 * They read the object's name and its model, so both must be in place before.
 */
#include "content/furniture/Movable.h"

#include "content/data/Palette.h"
#include "content/furniture/Boxes.h"
#include "content/furniture/GroundShade.h"
#include "engine/physics/Rigidbody.h"
#include "engine/render/MeshRenderer.h"
#include "engine/scene/SceneObject.h"
#include "engine/scene/Template.h"
#include "framework/Audio/CollisionAudioHandler.h"
#include "framework/SaveSystem/SaveableObject.h"
#include "legacy/Utility/OutlinableZumo.h"
#include "store/Game/Buildable/MaterialChangerHWK.h"
#include "store/Game/Buildable/Placeable.h"
#include "store/Game/Carryable/FurnitureCarryable.h"
#include "store/Game/Furniture/FurnitureInfo.h"
#include "store/Game/Furniture/FurnitureInteract.h"
#include "store/Game/Opener/PackFurniture.h"

namespace Velmora {

using Engine::SceneObject;

void MakeLoose(SceneObject& object, float mass) {
    auto& saved = object.Require<Trekmont::SaveableObject>();
    saved.m_PrefabID = object.name;
    saved.m_SaveInWorldPosition = true;
    object.Require<OutlinableZumo>();
    object.Require<Engine::Rigidbody>().SetMass(mass);
}

void PreparePlacing(Game::Placeable& placeable) {
    // Made once and shared by all placeables, so a change to one hologram would show on every
    // piece.
    static const auto red = Hologram({1, 0.30f, 0.24f, 0.72f});
    static const auto green = Hologram({0.30f, 0.95f, 0.50f, 0.72f});
    placeable.redMaterial = red;
    placeable.greenMaterial = green;
    placeable.placeStartSound = {"pickup"};
    placeable.placeSound = {"place_hard"};
    placeable.Owner().Require<Game::MaterialChangerHWK>();
}

void PrepareCarrying(Game::Carryable& carryable) {
    carryable.carrySound = {"pickup"};
    carryable.throwSound = {"throw"};
    // Adds a new handler on each call, so call it once for an object.
    carryable.Owner().Add<Trekmont::CollisionAudioHandler>().m_Audio = {"place_hard"};
}

void MakeMovable(Game::Placeable& placeable) {
    auto& object = placeable.Owner();
    constexpr float Heavy = 40;
    MakeLoose(object, Heavy);
    // People lean on it all day. If it gave way even a little, they would forget to walk around it.
    object.Get<Engine::Rigidbody>()->SetConstraints(Engine::FreezeAll);
    // Replaces whatever was set before. A builder that wants other areas has to set them after
    // this call, as BuildDecoration and BuildOnWall do.
    placeable.buildArea = Game::BuildArea::ShopArea | Game::BuildArea::StorageArea;
    PreparePlacing(placeable);
    if (!object.Get<Trekmont::Interactable>()) object.Add<Game::FurnitureInteract>();
    if (!placeable.requiredColliderEnter.empty()) return;  // it hangs on a wall
    const auto* model = object.GetInChildren<Engine::MeshRenderer>();
    constexpr float Flat = 0.1f;  // rugs lie on the floor themselves
    // Without a model there is no footprint to shade.
    if (!model || !model->mesh || model->mesh->bounds.Size().y < Flat) return;
    AddGroundShade(object, model->mesh->bounds.Centre(), model->mesh->bounds.Size());
}

void MakePackable(SceneObject& object) {
    PrepareCarrying(object.Add<Game::FurnitureCarryable>());
    // Keeps the same name that MakeLoose saves as the prefab's, so the name must not change after
    // the recipe.
    object.Add<Game::FurnitureInfo>().templateName = object.name;
    auto& pack = object.Add<Game::PackFurniture>();
    pack.boxPrefab = Boxes::FurnitureBox;
    pack.SetIsOpened(true);
}

}  // namespace Velmora
