#include "content/scenes/Street.h"

#include <array>
#include <numeric>
#include <string>

#include "content/data/Palette.h"
#include "content/furniture/Props.h"
#include "content/furniture/Slender.h"
#include "content/parts/Stars.h"
#include "content/scenes/Building.h"
#include "engine/physics/Collider.h"
#include "engine/physics/Layers.h"
#include "engine/render/MeshRenderer.h"
#include "engine/scene/Scenes.h"
#include "framework/Events/TriggerEventHandler.h"
#include "framework/Surfaces/SurfaceIdentity.h"
#include "framework/UISystem/MessageDisplayerUI.h"
#include "framework/World/Daylight.h"
#include "settings/QualityUpdater.h"
#include "store/Game/Buildable/BuildableGround.h"

namespace Velmora {
namespace {

using Engine::SceneObject;
using Engine::Vec3;

constexpr float South = -22, North = 30;  // as far as the player can walk
constexpr float Beyond = 32;              // from there to the houses that close the street, behind the truck's way
constexpr float Kerb = 0.12f, PavementDepth = 2.6f;

// Distances from the shop's street wall.
constexpr float NearPavement = 1.5f, Road = 6.3f, FarPavement = 11.1f, FarHouses = 12.4f;

constexpr std::array Widths = {5.25f, 4.95f, 5.7f, 5.25f};  // of the four kinds of houses

void AddHouses(SceneObject& street, Vec3 from, Vec3 to, float yaw, int first) {
    constexpr std::array Awnings = {"coral", "teal", "mustard", "navy"};
    const float length = glm::distance(from, to);
    const Vec3 along = (to - from) / length;
    float gone = 0;
    for (int i = first; gone < length; ++i) {
        const auto kind = static_cast<std::size_t>(i % 4);
        const auto model = "house_" + std::to_string(kind);
        auto& house = AddModel(street, "street/" + model, from + along * (gone + Widths[kind] * 0.5f), yaw,
                               Cloth(Awnings[static_cast<std::size_t>(i * 3 % 4)], "cream"));
        auto& windows = AddModel(AddNightOnly(house), "lit/" + model + "_night");
        windows.Get<Engine::MeshRenderer>()->castsShadow = false;
        gone += Widths[kind];
    }
}

/// Between a kerb and the houses, under whose walls it reaches: else light would show along their feet.
void AddPavement(SceneObject& street, float middle, float z, float yaw) {
    constexpr float Under = 0.15f;
    auto& pavement = AddModel(street, "street/pavement", {middle, 0, z}, yaw);
    pavement.SetLocalPosition(pavement.LocalPosition() - pavement.Forward() * (Under / 2));
    pavement.SetLocalScale({1, 1, (PavementDepth + Under) / PavementDepth});
}

/// A row of houses across, with a pavement in front, so that nobody sees where the world ends.
void CloseStreet(SceneObject& street, float wall, float z, float yaw) {
    constexpr float Tile = 4, Wide = FarPavement - NearPavement - PavementDepth;  // between the kerbs
    AddHouses(street, {wall - FarHouses - 1, 0, z}, {wall + 1, 0, z}, yaw, 2);
    const Vec3 before = Engine::FromEuler({0, yaw, 0}) * Engine::Forward * (PavementDepth / 2);
    for (const float side : {-0.25f, 0.25f}) {
        auto& pavement = AddModel(street, "street/pavement", Vec3(wall - Road + side * Wide, 0, z) + before, yaw);
        pavement.SetLocalScale({Wide / 2 / Tile, 1, 1});
    }
}

SceneObject& AddBlock(SceneObject& street, const char* name, int layer, Vec3 from, Vec3 to) {
    auto& block = street.AddChild(name);
    block.SetLayer(layer);
    block.SetLocalPosition((from + to) * 0.5f);
    block.Add<Engine::BoxCollider>().SetSize(to - from);
    block.Add<Trekmont::Surfaces::SurfaceIdentity>().m_Surface = "Stone";
    return block;
}

/// The street goes on, but a player who gets this far is told why he turns back.
void AddEnd(SceneObject& street, const char* name, Vec3 from, Vec3 to) {
    constexpr float Near = 0.8f;
    auto& told = AddBlock(street, name, Engine::Layers::Wall, from, to).AddChild("near");
    auto& reach = told.Add<Engine::BoxCollider>();
    reach.SetSize(to - from + Vec3(0, 0, 2 * Near));
    reach.SetTrigger(true);
    auto& who = told.Add<Trekmont::TriggerEventHandler>();
    who.onTriggerEnter.Add(&who, [](const Engine::Collider& other) {
        if (other.Owner().Layer() != Engine::Layers::Player) return;
        Trekmont::UISystem::MessageDisplayerUI::PushMessageByStringMessage({"VelmoraGeneralTable", "NeededInShop"},
                                                                           false);
    });
}

void AddSky(SceneObject& street) {
    auto& sky = *AddModel(street, "street/sky", {-10, 0, 4}).Get<Engine::MeshRenderer>();
    sky.castsShadow = false;
    sky.receivesFog = false;
    sky.Owner().Add<Trekmont::WorldManagement::Daylight>().m_Stars = AddStars(sky.Owner(), -12);
}

/// Its two boards lean against each other, and deliveries can be reached past them.
void AddPavementSign(SceneObject& street, Vec3 place, float yaw) {
    constexpr float Height = 0.92f, Foot = 0.18f, Lean = 12;
    auto& sign = AddModel(street, "street/pavement_sign", place, yaw);
    for (const float side : {1.0f, -1.0f}) {
        auto& board = AddSolid(sign, "board", Engine::Layers::Furniture, {0, Height / 2, side * Foot / 2},
                               {0.54f, Height, 0.03f});
        board.SetLocalEuler({-side * Lean, 0, 0});
    }
}

/// From one end to the other, with a row of houses on each side.
void AddHousesAndRoad(SceneObject& street, float wall, float shopSouth, float shopNorth) {
    for (float z = South - Beyond; z < North + Beyond; z += 4) {
        AddPavement(street, wall - NearPavement, z, FacingWest);
        AddModel(street, z == -2 ? "street/crossing" : "street/road", {wall - Road, -Kerb, z}, FacingWest);
        AddPavement(street, wall - FarPavement, z, FacingEast);
    }
    const float across = wall - FarHouses, beside = wall - WallThickness;
    AddHouses(street, {across, 0, South - Beyond}, {across, 0, North + Beyond}, FacingEast, 0);
    AddHouses(street, {beside, 0, shopNorth + 0.25f}, {beside, 0, North + Beyond}, FacingWest, 1);
    const float row = 3 * std::accumulate(Widths.begin(), Widths.end(), 0.0f);  // the last one ends at the shop
    AddHouses(street, {beside, 0, shopSouth - 0.25f - row}, {beside, 0, shopSouth - 1}, FacingWest, 0);
    CloseStreet(street, wall, South - Beyond, FacingNorth);
    CloseStreet(street, wall, North + Beyond, FacingSouth);
}

void AddPlanters(SceneObject& street, float wall) {
    constexpr float InFront = 0.45f;  // of the shop's wall, under its windows
    for (const float z : {-0.85f, 3.9f, 7.0f}) {
        auto& planter = AddModel(street, "street/planter", {wall - InFront, 0, z}, FacingWest);
        MakeSolid(planter);
        auto& box = *planter.Get<Engine::BoxCollider>();
        const float gap = InFront - WallThickness - box.Size().z / 2;  // filled, or what falls there is lost
        box.SetSize(box.Size() + Vec3(0, 0, gap));
        box.SetCentre(box.Centre() - Vec3(0, 0, gap / 2));
    }
}

/// Trees, lamps, and what stands in front of the shop.
void FurnishPavements(SceneObject& street, float wall) {
    for (const float z : {-12.0f, -3.0f, 4.2f, 10.5f, 18.0f}) {
        constexpr float Trunk = 0.3f, Crown = 2;  // people walk below it
        const auto& tree = AddModel(street, "street/tree", {wall - FarPavement + 0.6f, 0, z}, z * 40);
        AddSolid(street, "trunk", Engine::Layers::Furniture, tree.LocalPosition() + Vec3(0, Crown / 2, 0),
                 {Trunk, Crown, Trunk});
    }
    for (const float z : {-7.0f, 10.0f}) {
        auto& lamp = AddModel(street, "street/street_lamp", {wall - 2.4f, 0, z}, FacingWest);
        MakeSolidAsSeen(lamp);
        AddEveningLight(lamp, {0, 3.2f, 0});
    }
    constexpr float BenchsBack = 0.34f;  // at the wall, so that nothing falls behind it
    MakeSolid(AddModel(street, "street/bench", {wall - WallThickness - BenchsBack, 0, -4.2f}, FacingWest));
    AddPlanters(street, wall);
    AddPavementSign(street, {wall - 2.35f, 0, 3.1f}, 15);
}

void AddTrimmings(SceneObject& street, float wall) {
    auto& trimmings = street.AddChild("trimmings");
    for (const float z : {-5.0f, 1.0f, 7.0f, 13.0f})
        AddModel(trimmings, "street/bunting", {wall - WallThickness - 0.05f, 3.5f, z}, FacingWest);
    auto& quality = street.Add<Tunewell::QualityUpdater>();
    quality.closeOnLow = true;
    quality.objects = {trimmings};
}

/// The ground to walk on, and what people bump into.
void MakeStreetSolid(SceneObject& street, float wall, float shopSouth, float shopNorth) {
    const float edge = wall - 2.8f, far = wall - 9.8f, houses = wall - FarHouses;
    // The ground goes on under the walls, and the road under the kerbs, or things would slip into the joints.
    constexpr float Under = WallThickness, from = South - Under, to = North + Under;
    AddBlock(street, "pavement", Engine::Layers::Ground, {edge, -1, from}, {wall, 0, to})
        .Add<Game::BuildableGround>()
        .buildArea = Game::BuildArea::StoreFront;
    AddBlock(street, "road", Engine::Layers::Ground, {far - Under, -1, from}, {edge + Under, -Kerb, to});
    AddBlock(street, "far pavement", Engine::Layers::Ground, {houses - Under, -1, from}, {far, 0, to});
    AddBlock(street, "houses across", Engine::Layers::Wall, {houses - 1, -1, South}, {houses, 8, North});
    AddEnd(street, "north end", {houses, -1, North}, {wall, 8, North + 1});
    AddEnd(street, "south end", {houses, -1, South - 1}, {wall, 8, South});
    AddBlock(street, "houses north", Engine::Layers::Wall, {wall - WallThickness, -1, shopNorth}, {wall + 1, 8, North});
    AddBlock(street, "houses south", Engine::Layers::Wall, {wall - WallThickness, -1, South}, {wall + 1, 8, shopSouth});
}

}  // namespace

void BuildStreet(Engine::Scene& scene, float wall, float shopSouth, float shopNorth) {
    auto& street = scene.Add("street");
    AddHousesAndRoad(street, wall, shopSouth, shopNorth);
    FurnishPavements(street, wall);
    AddTrimmings(street, wall);
    AddSky(street);
    MakeStreetSolid(street, wall, shopSouth, shopNorth);
}

}  // namespace Velmora
