/*
 * Checks the building framework on small pieces made here, in an empty scene. A Shed stands alone
 * with its own preview, while a House gathers a Base and Walls under a StructureManager and shares
 * one StructurePreview among them. Materials go in through TryAddBuildingMaterial, and a piece
 * turns from Preview to Placed once its needs are met. Walls mark the sockets of a base as
 * occupied, and removing them must free those sockets again. Waiting previews stand in one shared
 * list, so tests let a frame pass after a destruction before they look at it.
 */
#include "content/data/BuildingData.h"
#include "engine/physics/Collider.h"
#include "engine/scene/SceneObject.h"
#include "engine/scene/Scenes.h"
#include "engine/scene/Template.h"
#include "framework/Building/Buildable.h"
#include "framework/Building/FreeBuildablePreview.h"
#include "framework/Building/PlaceableDatabase.h"
#include "framework/Building/Socket.h"
#include "framework/Building/StructureManager.h"
#include "framework/Building/StructurePreview.h"
#include "framework/SaveSystem/SaveableObject.h"
#include "tests/game/GamePlayTest.h"

namespace Trekmont::BuildingSystem {
namespace {

using Engine::SceneObject;
using Engine::Scenes;
using Engine::Template;
using Engine::Vec3;
using enum BuildableActivationState;

constexpr int Log = 7, Plank = 8;

// The bounds are a cube reaching 0.5 to each side of the origin; positions in the tests reckon
// with that. The returned reference lets a template set further fields.
Buildable& BuildPiece(SceneObject& object, int id, const char* name, std::vector<BuildRequirementInfo> needs) {
    object.Add<Engine::BoxCollider>();
    auto& piece = object.Add<Buildable>();
    piece.m_LocalBounds = {Vec3(-0.5f), Vec3(0.5f)};
    piece.m_PlaceableId = id;
    piece.m_PlaceableName = name;
    piece.m_BuildRequirements = std::move(needs);
    return piece;
}

const Template Shed("test shed", [](SceneObject& object) {
    BuildPiece(object, 1, "Shed", {{Log, 2}});
    object.Add<FreeBuildablePreview>();
});
const Template Wall("test wall", [](SceneObject& object) {
    auto& wall = BuildPiece(object, 2, "Wall", {{Log, 3}, {Plank, 1}});
    // Needing and occupying the same space is what keeps a second wall out of a socket that
    // already has one.
    wall.m_NeededSpace = wall.m_SpacesToOccupy = SocketType::Wall;
});
const Template Base("test base", [](SceneObject& object) {
    BuildPiece(object, 3, "Base", {{Log, 1}});
    // The order fixes the indices used below: Sockets()[0] is at x -1 and Sockets()[1] at x 1.
    for (const float x : {-1.0f, 1.0f}) {
        auto& side = object.AddChild("side");
        side.SetLocalPosition({x, 0, 0});
        auto& socket = side.Add<Socket>();
        socket.m_Radius = 0.6f;
        // Holds the address of the Wall template, so pieces are matched by template. A wall
        // belongs 1 above its socket, at (1, 1, 0) for the right one.
        socket.m_PieceOffsets = {{&Wall, {0, 1, 0}}};
    }
});
// Has no StructurePreview yet: tests add it once the first part is there.
const Template House("test house", [](SceneObject& object) {
    object.Add<SaveableObject>();
    object.Add<StructureManager>().m_BuildableMask = Engine::AllLayers;
});

class BuildingTest : public Velmora::GamePlayTest {
protected:
    void SetUp() override {
        GamePlayTest::SetUp();
        Scenes::Register("Yard", [](Engine::Scene&) {});
        Load("Yard");
        database = Velmora::MakeBuildingData();
        // The game's own pieces are replaced by the test's before Initialize, so that the database
        // is set up from these three.
        database->m_PlaceableCategories = {{"All", {&Shed, &Wall, &Base}}};
        database->Initialize();
    }
    static std::size_t Waiting() { return BuildablePreview::AllPreviewsInScene->size(); }
    // Returns false if the site refuses the material.
    static bool Give(BuildablePreview& site, int material) {
        BuildingMaterialInfo info;
        info.m_Id = material;
        return site.TryAddBuildingMaterial(info);
    }
    std::shared_ptr<PlaceableDatabase> database;
};

TEST_F(BuildingTest, PreviewIsListedUntilItIsCompletedOrDestroyed) {
    auto& shed = *Shed.Make().Get<Buildable>();
    auto& site = *shed.Owner().Get<FreeBuildablePreview>();
    site.EnablePreview();
    // Enabling twice must not list the site twice.
    site.EnablePreview();
    EXPECT_EQ(Waiting(), 1u);
    EXPECT_EQ(shed.Owner().Layer(), Engine::Layers::TransparentFx);

    site.CompleteBuildingNew();
    EXPECT_EQ(shed.ActivationState(), Placed);
    EXPECT_EQ(shed.Owner().Layer(), Engine::Layers::Building);
    EXPECT_EQ(Waiting(), 0u);

    site.EnablePreview();
    shed.Owner().Destroy();
    // Destruction takes effect with the next frame; the list is only checked after it.
    Frames(1);
    EXPECT_EQ(Waiting(), 0u);
}

TEST_F(BuildingTest, SiteTakesNeededMaterialUnlessSomebodyStandsInside) {
    auto& shed = *Shed.Make().Get<Buildable>();
    auto& site = *shed.Owner().Get<FreeBuildablePreview>();
    site.EnablePreview();
    EXPECT_FALSE(Give(site, Plank));

    auto& person = Scenes::Add("person");
    person.SetLayer(Engine::Layers::People);
    // Stands at the origin, in the middle of the shed. The log refused now must not count: if it
    // did, the next one would already make two and complete the shed.
    person.Add<Engine::SphereCollider>();
    EXPECT_FALSE(Give(site, Log));
    person.SetPosition({5, 0, 0});
    EXPECT_TRUE(Give(site, Log));
    EXPECT_EQ(shed.ActivationState(), Preview);
    EXPECT_TRUE(Give(site, Log));
    EXPECT_EQ(shed.ActivationState(), Placed);
    EXPECT_FALSE(Give(site, Log));
}

TEST_F(BuildingTest, PieceWithAllItsMaterialsIsFinishedWhenLoaded) {
    const auto load = [](int logs) {
        const auto& shed = *Shed.Make().Get<Buildable>();
        // Two logs required and `logs` of them delivered. With 2 the shed must be finished by
        // loading alone, since no further material would ever be accepted to trigger it.
        const auto need = std::make_shared<BuildRequirement>(Log, 2, logs);
        shed.Owner().Get<FreeBuildablePreview>()->LoadMembers({true, Engine::ValueList{need}});
        return shed.ActivationState();
    };
    EXPECT_EQ(load(1), Preview);
    EXPECT_EQ(load(2), Placed) << "older games left it waiting";
}

TEST_F(BuildingTest, HouseIsCompletedByTheGameWithoutThePlayer) {
    auto& house = *Shed.Make().Get<Buildable>();
    // The flag shuts out the player only: CompleteBuilding still finishes the house, without any
    // material, and reports it exactly once.
    house.playerCannotBuild_AccessByScript = true;
    house.SetReferances();
    EXPECT_TRUE(house.m_MaterialChanger);
    int completed = 0;
    house.Owner().Get<FreeBuildablePreview>()->onBuildCompleted.Add(nullptr, [&] { ++completed; });
    house.EnablePreviewMode();
    EXPECT_EQ(Waiting(), 1u);
    house.CompleteBuilding();
    EXPECT_EQ(house.ActivationState(), Placed);
    EXPECT_EQ(Waiting(), 0u);
    EXPECT_EQ(completed, 1);
}

TEST_F(BuildingTest, PieceCanBePlacedOnlyWhenFullySupported) {
    auto& piece = *Shed.Make({0, 0.5f, 0}).Get<Buildable>();
    piece.m_Stability.Mask = Engine::AllLayers;
    // Both boxes must touch something. With the piece at y 0.5 they reach from -0.2 to 0.05, and
    // so just into ground whose top is at 0.
    piece.m_Stability.Boxes = {{{-0.5f, -0.7f, -0.1f}, {-0.4f, -0.45f, 0.1f}},
                               {{0.4f, -0.7f, -0.1f}, {0.5f, -0.45f, 0.1f}}};
    EXPECT_FALSE(piece.CanPlace());
    auto& ground = Scenes::Add("ground");
    ground.SetLayer(Engine::Layers::Ground);
    // The ground is 2 wide, so here it spans x -2 to 0 and holds up only the left box. Centred on
    // 0 it spans -1 to 1 and holds up both.
    ground.SetPosition({-1, -0.5f, 0});
    auto& shape = ground.Add<Engine::BoxCollider>();
    shape.SetSize({2, 1, 2});
    EXPECT_FALSE(piece.CanPlace()) << "half of it hangs in the air";
    ground.SetPosition({0, -0.5f, 0});
    EXPECT_TRUE(piece.CanPlace());
    // The box reaches down to 0.5 - 0.6 = -0.1, below the top of the ground, so good support no
    // longer helps.
    piece.m_TerrainCollision = {true, {Vec3(-0.6f), Vec3(0.6f)}};
    EXPECT_FALSE(piece.CanPlace()) << "it would be in the ground";
}

TEST_F(BuildingTest, RequirementsStayWithinTheirLimits) {
    // Starts with 4 of 5. Amounts are cut to the limit and not refused: 9 becomes 5, 1500 becomes
    // 1000 and -3 becomes 0. Lowering the requirement also pulls the current amount down with it.
    BuildRequirement need(Log, 5, 4);
    need.SetCurrentAmount(9);
    EXPECT_EQ(need.CurrentAmount(), 5);
    need.SetRequiredAmount(1500);
    EXPECT_EQ(need.RequiredAmount(), 1000);
    need.SetRequiredAmount(-3);
    EXPECT_EQ(need.RequiredAmount(), 0);
    EXPECT_EQ(need.CurrentAmount(), 0);
}

TEST_F(BuildingTest, SocketAcceptsOnlyPiecesThatFit) {
    EXPECT_TRUE(Has(SocketType::Wall, SocketType::None));
    // Has asks for all flags of its second argument, so Wall alone does not hold Wall and Floor
    // together, while None is held by anything.
    EXPECT_FALSE(Has(SocketType::Wall, SetFlag(SocketType::Wall, SocketType::Floor)));

    auto& base = *Base.Make().Get<Buildable>();
    auto& wall = *Wall.Make({1, 1, 0}).Get<Buildable>();
    for (auto* piece : {&base, &wall}) piece->SetActivationState(Preview, false);
    const auto &left = base.Sockets()[0], &right = base.Sockets()[1];
    EXPECT_TRUE(right->SupportsBuildable(wall));
    EXPECT_FALSE(right->SupportsBuildable(base));
    wall.OccupySurroundingSockets();
    EXPECT_FALSE(right->SupportsBuildable(wall));
    EXPECT_TRUE(left->SupportsBuildable(wall)) << "the other side is free";
    // The wall's place less its offset: (1, 1, 0) - (0, 1, 0).
    EXPECT_EQ(wall.OccupiedSocketPosition(), Vec3(1, 0, 0));
}

TEST_F(BuildingTest, PieceCanBeSwitchedBeforeItWakes) {
    auto& base = *Template("hidden base",
                           [](SceneObject& object) {
                               BuildPiece(object, 4, "Hidden base", {});
                               object.AddChild("side").Add<Socket>();
                               // Switched off while it is still being made, so the state is set
                               // before the piece has woken. Waking must keep the collider off and
                               // still find the socket.
                               object.SetActive(false);
                           })
                      .Make()
                      .Get<Buildable>();
    base.SetActivationState(Disabled, false);
    base.Owner().SetActive(true);
    EXPECT_FALSE(base.Owner().Get<Engine::BoxCollider>()->IsActiveAndEnabled());
    EXPECT_EQ(base.Sockets().size(), 1u);
}

// A house with three unfinished parts in a fixed order: the base, the wall at x 1, then the wall
// at x -1. The preview is enabled while only the base exists, so the walls test that parts added
// later are taken in as well. `house` turns empty once its object is destroyed.
class HouseTest : public BuildingTest {
protected:
    void SetUp() override {
        BuildingTest::SetUp();
        house = House.Make();
        auto& parts = *house->Get<StructureManager>();
        parts.AddPart(Base, {0, 0, 0}, Engine::NoRotation);
        house->Add<StructurePreview>().EnablePreview();
        Frames(1);
        for (const float x : {1.0f, -1.0f}) {
            parts.AddPart(Wall, {x, 1, 0}, Engine::NoRotation).OccupySurroundingSockets();
        }
    }
    static std::vector<BuildableActivationState> States(const SceneObject& object) {
        std::vector<BuildableActivationState> states;
        for (const auto& part : object.Get<StructureManager>()->Buildables()) states.push_back(part->ActivationState());
        return states;
    }
    Engine::Ref<SceneObject> house;
};

TEST_F(HouseTest, GrowsPieceByPiece) {
    auto& site = *house->Get<StructurePreview>();
    const auto needs = site.GetAllBuildRequirements();
    ASSERT_EQ(needs.size(), 2u);
    // The sum over all parts: 1 log for the base and 3 for each wall.
    EXPECT_EQ(needs[0].RequiredAmount(), 7);
    EXPECT_TRUE(Give(site, Log));
    EXPECT_EQ(States(*house), (std::vector{Placed, Preview, Preview}));
    // Materials fill the parts in order. The first log finished the base, and these three with the
    // plank finish the wall at x 1, leaving the other waiting.
    for (int i = 0; i < 3; ++i) EXPECT_TRUE(Give(site, Log));
    EXPECT_TRUE(Give(site, Plank));
    EXPECT_EQ(States(*house), (std::vector{Placed, Placed, Preview}));

    const auto& sockets = house->Get<StructureManager>()->Buildables()[0]->Sockets();
    EXPECT_EQ(sockets[0]->OccupiedSpaces(), SocketType::Wall);
    // Takes away only what is unfinished. The wall at x -1 goes and frees socket 0, while the
    // finished wall keeps socket 1.
    site.CancelPreview();
    Frames(1);
    EXPECT_EQ(States(*house), (std::vector{Placed, Placed}));
    EXPECT_EQ(sockets[0]->OccupiedSpaces(), SocketType::None) << "there is room for another";
    EXPECT_EQ(sockets[1]->OccupiedSpaces(), SocketType::Wall);
    EXPECT_EQ(Waiting(), 0u);
}

TEST_F(HouseTest, HouseDisappearsWhenCancelledBeforeAnythingIsBuilt) {
    house->Get<StructurePreview>()->CancelPreview();
    Frames(1);
    EXPECT_FALSE(house);
}

TEST_F(HouseTest, RemovingAWallFreesTheSocketsOfBothFloors) {
    auto& parts = *house->Get<StructureManager>();
    parts.RemovePart(*parts.Buildables()[1]);
    Frames(1);
    // After the removal this base becomes part 2. Its left socket is at 2 - 1 = 1, exactly where
    // the first base has its right one, so the new wall fills both.
    parts.AddPart(Base, {2, 0, 0}, Engine::NoRotation);
    auto& wall = parts.AddPart(Wall, {1, 1, 0}, Engine::NoRotation);
    wall.OccupySurroundingSockets();
    const auto &here = parts.Buildables()[0]->Sockets()[1], &there = parts.Buildables()[2]->Sockets()[0];
    for (const auto& socket : {here, there}) EXPECT_EQ(socket->OccupiedSpaces(), SocketType::Wall);
    parts.RemovePart(wall);
    // No frame has passed since RemovePart, so the sockets must be freed at once and not when the
    // wall's object is gone.
    for (const auto& socket : {here, there}) EXPECT_EQ(socket->OccupiedSpaces(), SocketType::None);
}

TEST_F(HouseTest, HalfBuiltHouseIsUnchangedAfterLoading) {
    auto& site = *house->Get<StructurePreview>();
    // Of five logs one goes to the base, three to the first wall and one to the second. The plank
    // then completes the first wall, which leaves the second with 1 log of 3.
    for (int i = 0; i < 5; ++i) Give(site, Log);
    Give(site, Plank);
    const auto saved = house->Get<SaveableObject>()->Save();
    house->Destroy();
    Frames(1);

    auto& again = House.Make();
    again.Get<StructureManager>()->AddPart(Base, {0, 0, 0}, Engine::NoRotation);
    again.Add<StructurePreview>().EnablePreview();  // as if the scene began with an unfinished house
    Frames(1);
    // The house already holds a base. Loading must end with three parts, not four, so that base
    // may not stay beside the saved one.
    again.Get<SaveableObject>()->Load(saved);
    Frames(2);
    EXPECT_EQ(States(again), (std::vector{Placed, Placed, Preview}));
    auto& parts = *again.Get<StructureManager>();
    const auto needs = again.Get<StructurePreview>()->GetAllBuildRequirements();
    EXPECT_EQ(needs[0].CurrentAmount(), 1);
    EXPECT_EQ(needs[0].RequiredAmount(), 3) << "only the last wall still needs any";
    EXPECT_EQ(parts.Buildables()[2]->Owner().Position(), Vec3(-1, 1, 0));
    EXPECT_EQ(parts.Buildables()[1]->OccupiedSocketPosition(), Vec3(1, 0, 0)) << "each has its own";
    EXPECT_EQ(parts.Buildables()[2]->OccupiedSocketPosition(), Vec3(-1, 0, 0));
    // Shows that a loaded wall is tied to the socket of the loaded base, not merely placed beside
    // it.
    parts.RemovePart(*parts.Buildables()[2]);
    EXPECT_EQ(parts.Buildables()[0]->Sockets()[0]->OccupiedSpaces(), SocketType::None);
}

}  // namespace
}  // namespace Trekmont::BuildingSystem
