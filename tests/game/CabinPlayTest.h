/*
 * Gives building tests a player who can be put in place, handed materials and led through
 * choosing, placing and paying for a piece. Stand takes world coordinates, StandInCabin those of
 * the cabin. Build goes the player's whole way and may be refused, while AddFinished and BuildHut
 * put finished parts straight into the structure, without player or materials, to set a scene.
 */
#pragma once

#include <string>

#include "engine/scene/SceneObject.h"
#include "engine/scene/Scenes.h"
#include "engine/scene/Template.h"
#include "framework/Building/Buildable.h"
#include "framework/Building/IBuildingController.h"
#include "framework/Building/PlaceableDatabase.h"
#include "framework/Building/StructureManager.h"
#include "framework/Camera/ILookHandler.h"
#include "framework/Movement/ICharacterMotor.h"
#include "framework/_Core/Player.h"
#include "tests/game/PackPlayTest.h"

namespace Velmora {

/// A player who opens the book and builds.
class CabinPlayTest : public PackPlayTest {
protected:
    static Trekmont::IBuildingController& Building() { return *Me().GetModule<Trekmont::IBuildingController>(); }
    static Trekmont::BuildingSystem::StructureManager& Cabin() {
        return *Engine::Scenes::FindFirst<Trekmont::BuildingSystem::StructureManager>();
    }
    void Stand(Engine::Vec3 place, float yaw, float pitch = 0) {
        Me().characterMotor->Teleport(place);
        Me().lookHandler->SetLook(yaw, pitch);
        Play(0.3f);
    }
    /// On the cabin's own floor.
    void StandInCabin(Engine::Vec3 place, float yaw, float pitch = 0) {
        // A place of {1, 0, 0} becomes {1, 0.35, 0} in the cabin's frame and the yaw is added to
        // the cabin's own, so the numbers in a test don't depend on where the cabin stands.
        const auto& cabin = Cabin().Owner();
        Stand(cabin.PointToWorld(place + Engine::Vec3(0, 0.35f, 0)), cabin.Euler().y + yaw, pitch);
    }
    void Choose(const char* piece) {
        Press("Book");
        Play(1);
        Press(std::string("build ") + piece);
        Play(1);
    }
    static bool IsTold(const char* entry) { return PackPlayTest::IsTold({"VelmoraGeneralTable", entry}); }
    // A refusal isn't reported here: callers compare the number of parts before and after.
    // Materials the piece doesn't use stay in the inventory.
    void Build(const char* piece, Engine::Vec3 from, float yaw, float pitch = 0) {
        Give("Log", 2);
        Give("Plank", 4);
        StandInCabin(from, yaw, pitch);
        Building().StartBuilding(Trekmont::PlaceableDatabase::GetPlaceableByName(piece));
        Play(0.2f);
        Press("place piece");
        Frames(2);
        Deliver();
    }
    static void AddFinished(const char* piece, Engine::Vec3 place, float yaw) {
        auto& part = Cabin().AddPart(*Trekmont::PlaceableDatabase::GetPlaceableByName(piece), place,
                                     Engine::FromEuler({0, yaw, 0}), true);
        part.SetActivationState(Trekmont::BuildingSystem::BuildableActivationState::Placed, true);
        part.OccupySurroundingSockets();
    }
    /// The smallest house: a floor with four walls.
    static void BuildHut(Engine::Vec3 place) {
        AddFinished("Foundation", place, 0);
        for (const float yaw : {0.0f, 90.0f, 180.0f, 270.0f}) {
            // A yaw of 90 turns the offset (0, 0.3, 0.94) into (0.94, 0.3, 0), so each wall stands
            // at its own edge.
            AddFinished("Wall", place + Engine::FromEuler({0, yaw, 0}) * Engine::Vec3(0, 0.3f, 0.94f), yaw);
        }
    }
    /// Delivers materials for a while, as if the button were held.
    void Deliver() {
        if (Building().CurrentPlaceable()) Press("cancel building");
        Frames(2);
        // The limit of twelve presses ends the loop when materials run out before the piece is
        // finished.
        for (int i = 0; i < 12 && IsShown("Build"); ++i) {
            Press("Build");
            Frames(3);
        }
    }
};

}  // namespace Velmora
