/*
 * Sets up a petrol station under one parent object, which is placed and turned once. Pump, roof
 * and sign are then given in the parent's own axes, so that moving TownPlan::PetrolPump moves the
 * whole station.
 */
#include "content/town/PetrolStation.h"

#include "content/data/Palette.h"
#include "content/furniture/Props.h"
#include "content/furniture/Slender.h"
#include "content/town/Hours.h"
#include "content/town/SolidNumber.h"
#include "content/town/TownPlan.h"
#include "engine/render/SolidText.h"
#include "engine/scene/Scenes.h"
#include "framework/Interaction/Interactable.h"
#include "legacy/Game/Car/FullTheTank.h"
#include "legacy/Game/City/DayNightLight.h"

namespace Velmora {
namespace {

using Engine::SceneObject;

void AddPump(SceneObject& station) {
    // The pump stands on an island 0.1 high, so its model is lifted by as much.
    constexpr float Island = 0.1f;
    auto& pump = AddModel(station, "motoring/fuel_pump", {0, Island, 0}, 0, Cloth("coral", "cream"));
    MakeSolid(pump);
    MakeUsable(pump);
    auto& hint = pump.Add<Trekmont::Interactable>();  // for players who come on foot
    // This hint is a text without a button: somebody on foot reads it but is offered nothing to
    // press. Filling up belongs to FullTheTank below.
    hint.hasFirstButton = false;
    hint.SetInteractionText({"CarStore", "Petrol pump"});
    hint.SetDescriptionText({"CarStore", "Drive up"});
    pump.Add<Hollwick::FullTheTank>();
}

void AddRoof(SceneObject& station) {
    // The pump stands at z 0 and the two pools of light lie at -1.85 and 1.85, one on each side of
    // it.
    constexpr float Lane = 1.85f;
    auto& roof = AddModel(station, "petrol/roof");
    MakeSolidAsSeen(roof, false);
    for (const float side : {-Lane, Lane}) AddLamplight(roof, "hours/lamp_pool").SetLocalPosition({0, 0, side});
    AddStreetBulb(roof, {0, 2.7f, 0}, 4);
    roof.Add<Hollwick::DayNightLight>();
}

/// Where the drive begins, for cars from Main Street.
void AddNameBoard(SceneObject& station) {
    // Measured from the station, not from the town. AddSolidTexts gives back several texts, and
    // each gets the same words, so that the board reads alike from its sides.
    constexpr float Beside = 7.6f, ToStreet = 2.1f;
    auto& sign = AddModel(station, "petrol/sign", {Beside, TownPlan::Meadow, ToStreet}, 90);
    MakeSolidAsSeen(sign);
    for (const auto& side : AddSolidTexts(sign, {0, 2.78f, 0.1f}, 0.32f, "cream", 2.1f))
        side->SetText({"TownMap", "Petrol station"});
}

}  // namespace

void AddPetrolStation(Engine::Scene& scene) {
    auto& station = scene.Add("petrol station");
    station.SetPose(TownPlan::PetrolPump, Engine::FromEuler({0, FacingWest, 0}));
    AddPump(station);
    AddRoof(station);
    AddNameBoard(station);
}

}  // namespace Velmora
