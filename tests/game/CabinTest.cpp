#include <algorithm>
#include <cmath>
#include <optional>
#include <string>

#include "content/scenes/Building.h"
#include "engine/input/Input.h"
#include "engine/physics/Collider.h"
#include "engine/render/MeshRenderer.h"
#include "engine/render/PostVolume.h"
#include "engine/scene/SceneObject.h"
#include "engine/scene/Scenes.h"
#include "engine/scene/Template.h"
#include "engine/text/Localisation.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/CanvasGroup.h"
#include "engine/ui/Label.h"
#include "engine/ui/Rect.h"
#include "framework/Building/Buildable.h"
#include "framework/Building/BuildablePreview.h"
#include "framework/Building/Carriable.h"
#include "framework/Building/IBuildingController.h"
#include "framework/Building/IStructureDetector.h"
#include "framework/Building/PlaceableDatabase.h"
#include "framework/Building/Placeables/Campfire.h"
#include "framework/Building/Placeables/StandingTorch.h"
#include "framework/Building/StructureManager.h"
#include "framework/Camera/ILookHandler.h"
#include "framework/Gathering/Gatherable.h"
#include "framework/Input/Focus.h"
#include "framework/Inventory/ItemInfo.h"
#include "framework/Movement/ICharacterMotor.h"
#include "framework/Sleeping/ISleepHandler.h"
#include "framework/UISystem/Gameplay/Building/BuildMaterialsUI.h"
#include "framework/UISystem/Gameplay/Items/ItemWheelUI.h"
#include "framework/UISystem/Gameplay/SurvivalBook/BuildableSlotUI.h"
#include "framework/UISystem/MessageDisplayerUI.h"
#include "framework/Vitals/DamageInfo.h"
#include "framework/Wieldables/IObjectCarryController.h"
#include "framework/Wieldables/IWieldableSurvivalBookHandler.h"
#include "framework/World/PostProcessingManager.h"
#include "framework/World/WorldEvents.h"
#include "framework/_Core/IPlayerProfile.h"
#include "framework/_Core/Player.h"
#include "tests/game/PackPlayTest.h"

namespace Velmora {
namespace {

using Engine::Scenes;
using Engine::Vec2;
using Engine::Vec3;
using Trekmont::IBuildingController;
using Trekmont::UISystem::BuildableSlotUI;
using Trekmont::UISystem::MessageDisplayerUI;
using namespace Trekmont::BuildingSystem;

/// As a player who opens the book and builds.
class CabinTest : public PackPlayTest {
protected:
    static IBuildingController& Building() { return *Me().GetModule<IBuildingController>(); }
    static StructureManager& Cabin() { return *Scenes::FindFirst<StructureManager>(); }
    void Stand(Vec3 place, float yaw, float pitch = 0) {
        Me().characterMotor->Teleport(place);
        Me().lookHandler->SetLook(yaw, pitch);
        Play(0.3f);
    }
    /// On the cabin's own floor.
    void StandInCabin(Vec3 place, float yaw, float pitch = 0) {
        const auto& cabin = Cabin().Owner();
        Stand(cabin.PointToWorld(place + Vec3(0, 0.35f, 0)), cabin.Euler().y + yaw, pitch);
    }
    void Choose(const char* piece) {
        Press("Book");
        Play(1);
        Press(std::string("build ") + piece);
        Play(1);
    }
    static bool IsTold(const char* entry) { return PackPlayTest::IsTold({"VelmoraGeneralTable", entry}); }
    void Build(const char* piece, Vec3 from, float yaw, float pitch = 0) {
        Give("Log", 2);
        Give("Plank", 4);
        StandInCabin(from, yaw, pitch);
        Building().StartBuilding(Trekmont::PlaceableDatabase::GetPlaceableByName(piece));
        Play(0.2f);
        Press("place piece");
        Frames(2);
        Deliver();
    }
    static void AddFinished(const char* piece, Vec3 place, float yaw) {
        auto& part = Cabin().AddPart(*Trekmont::PlaceableDatabase::GetPlaceableByName(piece), place,
                                     Engine::FromEuler({0, yaw, 0}), true);
        part.SetActivationState(BuildableActivationState::Placed, true);
        part.OccupySurroundingSockets();
    }
    /// The smallest house: a floor with four walls.
    static void BuildHut(Vec3 place) {
        AddFinished("Foundation", place, 0);
        for (const float yaw : {0.0f, 90.0f, 180.0f, 270.0f}) {
            AddFinished("Wall", place + Engine::FromEuler({0, yaw, 0}) * Vec3(0, 0.3f, 0.94f), yaw);
        }
    }
    /// Delivers for a while, as with the finger on the button.
    void Deliver() {
        if (Building().CurrentPlaceable()) Press("cancel building");
        Frames(2);
        for (int i = 0; i < 12 && IsShown("Build"); ++i) {
            Press("Build");
            Frames(3);
        }
    }
};

TEST_F(CabinTest, OneKeyDoesOneThingWhileTheAxeIsPutAway) {
    Me().Inventory()->AddItem(MakeItem("Axe"), Items::Holster);
    Play(1);
    ASSERT_TRUE(IsShown("Use"));
    Press("Book");
    Play(1);
    Press("build Wall");
    int both = 0;
    for (int frame = 0; frame < 60; ++frame) {
        Frames(1);
        both += IsShown("Use") && IsShown("place piece") ? 1 : 0;
    }
    EXPECT_EQ(both, 0);
    EXPECT_TRUE(IsShown("place piece"));
}

TEST_F(CabinTest, TheNextWallSnapsToTheFloorAndStandsWhenItHasItsPlanks) {
    Give("Log", 3);
    Give("Plank", 6);
    const auto parts = Cabin().Buildables().size();
    StandInCabin({0.3f, 0, -0.6f}, 90);
    Press("Book");
    Play(1);
    TakePicture("book");
    Press("build Wall");
    Play(1);
    ASSERT_TRUE(Building().CurrentPlaceable());
    TakePicture("cabin-allowed");
    const auto& cabin = Cabin().Owner();
    const Vec3 place = cabin.PointToLocal(Building().CurrentPlaceable()->Owner().Position());
    EXPECT_NEAR(place.x, 1.94f, 0.01f);
    EXPECT_NEAR(place.y, 0.30f, 0.01f);

    Press("place piece");
    Frames(2);
    ASSERT_EQ(Cabin().Buildables().size(), parts + 1);
    const auto& wall = *Cabin().Buildables().back();
    EXPECT_EQ(wall.ActivationState(), BuildableActivationState::Preview);
    Play(0.5f);
    TakePicture("cabin-waiting");
    Deliver();
    EXPECT_EQ(wall.ActivationState(), BuildableActivationState::Placed);
    EXPECT_EQ(Count("Plank"), 3);
    EXPECT_EQ(Count("Log"), 2);
    Play(1);
    TakePicture("cabin-wall");
}

TEST_F(CabinTest, FinishesTheCabinUpToTheRidge) {
    struct Step {
        const char* piece;
        Vec3 from;
        float yaw, pitch;
    };
    const auto before = Cabin().Buildables().size();
    for (const auto& [piece, from, yaw, pitch] : {
             Step{"Wall", {0.3f, 0, -0.8f}, 90, 0},
             {"Wall", {0.3f, 0, 0.8f}, 90, 0},
             {"Window wall", {1, 0, -0.2f}, 180, 0},
             {"Roof", {1, 0, 0.6f}, 180, -35},
             {"Roof", {1, 0, -0.6f}, 0, -35},
             {"Left gable", {0, 0, -0.9f}, 90, -35},
             {"Right gable", {0, 0, 0.9f}, 90, -35},
             {"Ridge", {0.6f, 0, 0}, 90, -70},
         }) {
        SCOPED_TRACE(piece);
        Build(piece, from, yaw, pitch);
        EXPECT_EQ(Cabin().Buildables().back()->ActivationState(), BuildableActivationState::Placed);
    }
    EXPECT_EQ(Cabin().Buildables().size(), before + 8);

    const auto walk = [this](Vec3 from, float yaw) {
        const auto& cabin = Cabin().Owner();
        Me().characterMotor->Teleport(cabin.PointToWorld(from));
        Me().lookHandler->SetLook(cabin.Euler().y + yaw, 10);
        Play(0.3f);
        Engine::Input::FeedKey(Engine::KeyCode::W, true);
        Play(2);
        Engine::Input::FeedKey(Engine::KeyCode::W, false);
        return cabin.PointToLocal(Me().Owner().Position());
    };
    constexpr Vec3 AtTheDoor{-1, 0.05f, -3.2f}, Middle{0, 0.35f, 0};
    EXPECT_LT(walk(AtTheDoor, 0).z, -2) << "it is closed";
    Press("interact");
    Play(1.5f);
    EXPECT_GT(walk(AtTheDoor, 0).z, 0);
    for (const float corner : {45.0f, 135.0f, 315.0f}) {
        const Vec3 reached = walk(Middle, corner);
        EXPECT_GT(std::min(std::abs(reached.x), std::abs(reached.z)), 1.5f) << "caught on the way to " << corner;
    }
    EXPECT_LT(walk({-1, 0.35f, 0}, 180).z, -3);
    Stand({10.5f, 0.1f, 8}, 305, -5);
    TakePicture("cabin-finished");
    Press("Book");
    Play(1);
    Press("chapter By hand");
    Play(0.2f);
    TakePicture("book-by-hand");
}

TEST_F(CabinTest, TheBooksChaptersAreOnThePageThatOneReadsFirst) {
    const auto& book = *Me().GetModule<Trekmont::IWieldableSurvivalBookHandler>();
    for (const std::string language : {"en", "ar"}) {
        ASSERT_TRUE(Engine::Localisation::Select(language));
        Press("Book");
        Play(1);
        const auto* first = language == "ar" ? book.RightPages() : book.LeftPages();
        EXPECT_LT(glm::distance(Scenes::FindObject("book menu")->Position(), first->Position()), 0.002f);
        Press("chapter Camp");
        const auto standsOut = [](const char* chapter) {
            return Scenes::FindObject(chapter)->Find("label")->Get<Engine::Label>()->bold;
        };
        EXPECT_TRUE(standsOut("chapter Camp"));
        EXPECT_FALSE(standsOut("chapter House"));
        TakePicture("book-" + language);
        Press("close book");
        Play(1);
    }
}

TEST_F(CabinTest, TheBookHasEachPieceOnceAndANoticeLeavesItToRead) {
    Press("Book");
    Play(1);
    std::vector<std::string> pieces;
    for (const auto* slot :
         Scenes::FindObject("book content")->GetAllInChildren<BuildableSlotUI>(Engine::Inactive::Include))
        if (slot->m_BuildableName) pieces.push_back(slot->m_BuildableName->Text());
    std::ranges::sort(pieces);
    EXPECT_GT(pieces.size(), 10U);
    EXPECT_EQ(std::ranges::adjacent_find(pieces), pieces.end());

    MessageDisplayerUI::PushMessageByStringMessage({"General1", "Hungry"}, false);
    Play(0.5f);
    TakePicture("book-notice");
    const auto& notice = *Scenes::FindFirst<MessageDisplayerUI>()->Owner().GetInChildren<Engine::Label>();
    const auto& chapter = *Scenes::FindObject("chapter House");
    EXPECT_LT(notice.Owner().Get<Engine::Rect>()->ScreenPosition().y + 80,
              chapter.Get<Engine::Rect>()->ScreenPosition().y);
}

TEST_F(CabinTest, TheBookLiesBeforeTheEyesWhereverOneLooks) {
    std::optional<Vec3> level;
    for (const float down : {0.0f, 45.0f, 85.0f, -60.0f}) {
        Stand({1.2f, 0.1f, 0.6f}, 45, down);
        const bool isTurning = level.has_value();
        Me().lookHandler->SetLookInput([isTurning] { return Vec2(0, isTurning ? 4 : 0); });
        Frames(3);
        Press("Book");
        Play(1.5f);
        const Vec3 place = Me().ViewTransform()->PointToLocal(Scenes::FindObject("book menu")->Position());
        if (!level) level = place;
        EXPECT_LT(glm::distance(place, *level), 0.004f) << down;
        Press("close book");
        Play(1);
    }
}

TEST_F(CabinTest, OtherKeysWorkWhileTheBookIsOnItsWayDown) {
    Press("Book");
    Play(1);
    Press("close book");
    Frames(2);
    Tap(Engine::KeyCode::Tab);
    EXPECT_TRUE(Scenes::FindFirst<Trekmont::UISystem::ItemWheelUI>()->IsVisible());
}

TEST_F(CabinTest, TheBookStaysSharpWhileSomethingIsMadeByIt) {
    const auto& look = Trekmont::WorldManagement::PostProcessingManager::OverlayVolume()->look;
    Give("Log", 1);
    Press("Book");
    Play(1);
    Press("chapter By hand");
    Play(0.2f);
    Tap({900, 130});  // the plank; the pack has one of the same name
    Play(0.2f);
    EXPECT_LT(look.contrast, 0) << "it is being made";
    EXPECT_TRUE(look.sparesHands);
    TakePicture("book-making");
}

TEST_F(CabinTest, ACornerHasOneRoofThoughItHasTwoWalls) {
    constexpr Vec3 Corner{0.3f, 0, 0.8f};
    Build("Wall", Corner, 90);
    Build("Roof", Corner, 30, -35);
    const auto before = Cabin().Buildables().size();
    const auto& roof = Cabin().Buildables().back()->Owner();
    Build("Roof", Corner, 90, -35);
    EXPECT_EQ(Cabin().Buildables().size(), before);
    EXPECT_TRUE(IsTold("InTheWay"));
    EXPECT_GT(roof.Get<Engine::MeshRenderer>()->outline.a, 0) << "this one is in the way";
    TakePicture("cabin-second-roof");
}

TEST_F(CabinTest, NothingTakesTheFinishedWallsPlaceThatOneLooksAt) {
    constexpr Vec3 Corner{0.3f, 0, 0.8f};
    Build("Wall", Corner, 90);
    const auto before = Cabin().Buildables().size();
    Build("Door wall", Corner, 90);
    ASSERT_EQ(Cabin().Buildables().size(), before);
    const auto& wall = *Cabin().Buildables().back();
    EXPECT_EQ(wall.m_PlaceableName, "Wall");
    EXPECT_EQ(wall.ActivationState(), BuildableActivationState::Placed);
}

TEST_F(CabinTest, NoWallStandsBeforeAnotherOnAFloorThatCameLater) {
    Build("Foundation", {1, -0.3f, 4.5f}, 180, 29);
    const auto before = Cabin().Buildables().size();
    Build("Door wall", {1, 0, 3.7f}, 180, 45);
    EXPECT_EQ(Cabin().Buildables().size(), before);
    EXPECT_TRUE(IsTold("InTheWay"));
}

TEST_F(CabinTest, UnderALoneRoofFitsOnlyWhatClosesItsSide) {
    constexpr Vec3 Hut(-8, 0, -1);
    BuildHut(Hut);
    AddFinished("Roof", Hut + Vec3(0, 2.7f, 0), 0);
    std::vector<std::pair<std::string, float>> fitting;
    for (const char* piece : {"Left gable", "Right gable", "Half wall", "Ridge"}) {
        for (const float side : {0.0f, 90.0f, 180.0f, 270.0f}) {
            Stand(Hut + Vec3(0, 0.35f, 0), side, -50);
            Building().StartBuilding(Trekmont::PlaceableDatabase::GetPlaceableByName(piece));
            Play(0.1f);
            if (!Building().CanPlace()) continue;
            fitting.emplace_back(piece, side);
            TakePicture("hut-" + fitting.back().first);
        }
    }
    EXPECT_EQ(fitting, (decltype(fitting){{"Left gable", 270}, {"Right gable", 90}, {"Half wall", 180}}));
}

TEST_F(CabinTest, ThePlaceOnTheWallThatOneLooksAtGoesBeforeThatBehindIt) {
    constexpr Vec3 Hut(-8, 0, -3), NextRoom(-8, 0, -1);
    BuildHut(Hut);
    AddFinished("Foundation", NextRoom, 0);
    AddFinished("Wall", NextRoom + Vec3(0, 0.3f, 0.94f), 0);
    AddFinished("Roof", Hut + Vec3(0, 2.7f, 0), 180);
    Stand(Hut + Vec3(0, 0.35f, 0), 0, -35);
    Building().StartBuilding(Trekmont::PlaceableDatabase::GetPlaceableByName("Half wall"));
    Play(0.1f);
    EXPECT_TRUE(Building().CanPlace()) << "there is no roof over the other";
}

TEST_F(CabinTest, EachRoomClosesItsOwnRoofWhoeverHasTheWallBetweenThem) {
    constexpr Vec3 Owner(-8, 0, -3), Other(-8, 0, -1), Top(0, 2.7f, 0);
    const auto findClosing = [](float roofToWall) {  // where a roof's low edge is, nothing is open
        const std::pair<float, const char*> all[] = {
            {90.0f, "Right gable"}, {180.0f, "Half wall"}, {270.0f, "Left gable"}};
        const auto* found = std::ranges::find(all, roofToWall, [](const auto& closing) { return closing.first; });
        return found == std::end(all) ? nullptr : found->second;
    };
    for (const Vec3 floor : {Owner, Other}) AddFinished("Foundation", floor, 0);
    AddFinished("Wall", Owner + Vec3(0, 0.3f, 0.94f), 0);
    const auto before = Cabin().Buildables().size();
    for (const float first : {0.0f, 90.0f, 180.0f, 270.0f}) {
        for (const float second : {0.0f, 90.0f, 180.0f, 270.0f}) {
            SCOPED_TRACE(std::to_string(first) + " and " + std::to_string(second));
            AddFinished("Roof", Owner + Top, first);
            AddFinished("Roof", Other + Top, second);
            const auto close = [&](Vec3 room, float side, float roof) {
                const char* piece = findClosing(std::fmod(360 + side - roof, 360.0f));
                if (!piece) return;
                Me().characterMotor->Teleport(room + Vec3(0, 0.35f, 0));
                Me().lookHandler->SetLook(side, -45);
                Building().StartBuilding(Trekmont::PlaceableDatabase::GetPlaceableByName(piece));
                Frames(2);
                EXPECT_TRUE(Building().CanPlace()) << piece << " seen towards " << side;
                const Vec3 place = Building().CurrentPlaceable()->Owner().Position();
                EXPECT_NEAR(std::abs(place.z - room.z), 0.94f, 0.01f) << "below its own roof";
                Building().PlaceObject();
                Building().EndBuilding();
            };
            close(Owner, 0, first);
            const bool isRidge = first == 180 && second == 0;  // one wall closes both
            if (!isRidge) close(Other, 180, second);
            if (first == 90 && second == 90) TakePicture("rooms-in-a-row");
            if (first == 90 && second == 270) TakePicture("rooms-crossed");
            while (Cabin().Buildables().size() > before) Cabin().RemovePart(*Cabin().Buildables().back());
            Frames(1);
        }
    }
}

TEST_F(CabinTest, ARoomWhoseWallsAllBelongToItsNeighboursGetsARoof) {
    constexpr Vec3 Room(-8, 0, -1), Top(0, 2.7f, 0);
    AddFinished("Foundation", Room, 0);
    const auto look = [this](Vec3 from, float yaw, float pitch) {
        Me().characterMotor->Teleport(from);
        Me().lookHandler->SetLook(yaw, pitch);
        Building().StartBuilding(Trekmont::PlaceableDatabase::GetPlaceableByName("Roof"));
        Frames(2);
        return Building().CurrentPlaceable()->Owner().Position();
    };
    look(Room + Vec3(0, 0.35f, 0), 150, 0);
    Building().PlaceObject();
    Frames(2);
    EXPECT_TRUE(IsTold("RestsOnWall"));
    for (const float side : {0.0f, 90.0f, 180.0f, 270.0f}) {
        const Vec3 out = Engine::FromEuler({0, side, 0}) * Engine::Forward;
        AddFinished("Wall", Room + out * 1.06f + Vec3(0, 0.3f, 0), side + 180);
    }
    EXPECT_LT(glm::distance(look(Room + Vec3(0, 0, 3), 180, -20), Room + Top), 0.01f) << "not over the meadow";
    for (const float side : {0.0f, 90.0f, 180.0f, 270.0f}) {
        SCOPED_TRACE(side);
        const Vec3 out = Engine::FromEuler({0, side, 0}) * Engine::Forward;
        AddFinished("Foundation", Room + out * 2.0f, 0);
        AddFinished("Roof", Room + out * 2.0f + Top, side + 180);
        EXPECT_LT(glm::distance(look(Room + Vec3(0, 0.35f, 0), side, -40), Room + Top), 0.01f);
        EXPECT_TRUE(Building().CanPlace());
    }
}

TEST_F(CabinTest, ARoomWithoutWallsIsToldWhatItsRoofRestsOn) {
    constexpr Vec3 Room(-8, 0, -1), Top(0, 2.7f, 0);
    AddFinished("Foundation", Room, 0);
    for (const float side : {0.0f, 90.0f, 180.0f, 270.0f}) {
        const Vec3 arm = Room + Engine::FromEuler({0, side, 0}) * Vec3(0, 0, 2);
        AddFinished("Foundation", arm, 0);
        for (const float turn : {-90.0f, 0.0f, 90.0f}) {
            const float yaw = side + turn;
            AddFinished("Wall", arm + Engine::FromEuler({0, yaw, 0}) * Vec3(0, 0.3f, 0.94f), yaw);
        }
        AddFinished("Roof", arm + Top, side);
    }
    for (const float yaw : {0.0f, 45.0f}) {
        SCOPED_TRACE(yaw);
        Stand(Room + Vec3(0, 0.35f, 0), yaw, -40);
        Building().StartBuilding(Trekmont::PlaceableDatabase::GetPlaceableByName("Roof"));
        Play(0.1f);
        Building().PlaceObject();
        Frames(2);
        EXPECT_TRUE(IsTold("RestsOnWall"));
        EXPECT_FALSE(IsTold("InTheWay"));
        Building().EndBuilding();
        Play(6);
    }
}

TEST_F(CabinTest, APieceThatCannotBeSeenIsNotOffered) {
    constexpr Vec3 Hut(-8, 0, -1);
    AddFinished("Foundation", Hut, 0);
    const auto isOffered = [&](float pitch) {
        Stand(Hut + Vec3(0, 0.35f, 0), 180, pitch);
        Building().StartBuilding(Trekmont::PlaceableDatabase::GetPlaceableByName("Foundation"));
        Play(0.1f);
        return Building().CanPlace();
    };
    EXPECT_FALSE(isOffered(-30)) << "it would lie below the picture";
    EXPECT_TRUE(isOffered(25));
    AddFinished("Wall", Hut + Vec3(0, 0.3f, -0.94f), 180);
    EXPECT_FALSE(isOffered(25)) << "it would lie behind the wall";
}

TEST_F(CabinTest, ThePanelIsAboutTheSiteThatHeLooksAt) {
    const std::pair<const char*, float> sites[] = {{"Log bench", 130.0f}, {"Crate", 170.0f}};
    for (const auto& [piece, yaw] : sites) {
        Stand({-8, 0.1f, -1}, yaw, 25);
        Building().StartBuilding(Trekmont::PlaceableDatabase::GetPlaceableByName(piece));
        Play(0.2f);
        Press("place piece");
        Frames(2);
    }
    for (const auto& [piece, yaw] : sites) {
        Stand({-8, 0.1f, -1}, yaw, 25);
        const auto* site = Me().GetModule<Trekmont::IStructureDetector>()->StructureInView();
        ASSERT_TRUE(site);
        EXPECT_EQ(site->buildable->m_PlaceableName, piece);
    }
    const auto& detector = *Me().GetModule<Trekmont::IStructureDetector>();
    const Vec3 beside = detector.StructureInView()->PreviewCenter() * Vec3(1, 0, 1) + Vec3(0, 0.1f, 0.7f);
    Stand(beside, 0, 50);
    EXPECT_TRUE(detector.StructureInView()) << "close by, also behind him";
    Scenes::FindObject("Pellets")->SetPosition(beside + Vec3(0, 0, 1.2f));
    Play(0.5f);
    EXPECT_FALSE(detector.StructureInView()) << "he looks at something else";
}

TEST_F(CabinTest, AThumbLooksAroundAcrossThePanelAndTearsNothingDown) {
    Stand({-8, 0.1f, -1}, 150, 25);
    Building().StartBuilding(Trekmont::PlaceableDatabase::GetPlaceableByName("Log bench"));
    Play(0.2f);
    Press("place piece");
    Play(0.5f);
    TakePicture("site-for-thumbs");
    const auto& panel = *Scenes::FindObject("site")->Get<Engine::Rect>();
    const Vec2 size = panel.LaidSize() * Engine::Canvas::Scale();
    for (const float height : {-0.4f, 0.0f, 0.4f}) {
        const auto yaw = Me().lookHandler->LookAngle().y;
        Vec2 thumb = panel.ScreenPosition() + size * Vec2(0, height);
        for (int i = 0; i < 5; ++i, thumb.x -= 8) {
            Engine::Input::FeedPointer(1, thumb, true);
            Frames(1);
        }
        Engine::Input::FeedPointer(1, thumb, false);
        Frames(2);
        EXPECT_GT(std::abs(Me().lookHandler->LookAngle().y - yaw), 1) << height;
    }
    EXPECT_TRUE(IsShown("Build"));
    Press("give up");
    Frames(2);
    EXPECT_FALSE(IsShown("Build"));
    EXPECT_FALSE(IsShown("give up"));
}

TEST_F(CabinTest, WhatIsToldOfALogDoesNotCoverTheSiteBesideIt) {
    Stand({1.2f, 0.1f, 0.6f}, 20, 30);
    Building().StartBuilding(Trekmont::PlaceableDatabase::GetPlaceableByName("Log bench"));
    Play(0.2f);
    Press("place piece");
    Stand({1.6f, 0.1f, 1.2f}, 45, 47);
    Play(1);
    const auto edge = [](const char* panel, float side) {
        EXPECT_GT(Scenes::FindObject(panel)->Get<Engine::CanvasGroup>()->alpha, 0.9f) << panel;
        const auto& rect = *Scenes::FindObject(panel)->Get<Engine::Rect>();
        return rect.ScreenPosition().x + side * rect.LaidSize().x / 2 * Engine::Canvas::Scale();
    };
    EXPECT_LT(edge("item panel", 1), edge("site", -1));
}

TEST_F(CabinTest, APieceIsWhereOneLooks) {
    const Vec3 cabin = Cabin().Owner().Position();
    for (const char* name : {"Foundation", "Wall"}) {
        Building().StartBuilding(Trekmont::PlaceableDatabase::GetPlaceableByName(name));
        for (float around = 0; around < 360; around += 45) {
            for (const float past : {-40.0f, 40.0f}) {
                const Vec3 from = cabin - Engine::FromEuler({0, around, 0}) * Vec3(0, 0, 7);
                Stand({from.x, 0.1f, from.z}, around + past, 10);
                const auto& eyes = *Me().ViewTransform();
                const auto& piece = dynamic_cast<Engine::Component&>(*Building().CurrentPlaceable()).Owner();
                EXPECT_NEAR(Engine::Angle(eyes.Right(), piece.Position() - eyes.Position()), 90, 32)
                    << name << " from " << around << ", looking past the cabin by " << past;
            }
        }
    }
}

TEST_F(CabinTest, WhatIsPlacedFromAfarIsBuiltFromThere) {
    int placed = 0;
    for (const char* piece : {"Roof", "Foundation"}) {
        for (float away = 0.5f; away < 7; away += 0.5f) {
            SCOPED_TRACE(std::string(piece) + " from " + std::to_string(away));
            const auto before = Cabin().Buildables().size();
            StandInCabin({1, -0.3f, 2 + away}, 180, piece == std::string("Roof") ? -20.0f : 10.0f);
            Building().StartBuilding(Trekmont::PlaceableDatabase::GetPlaceableByName(piece));
            Play(0.2f);
            Press("place piece");
            Press("cancel building");
            Frames(3);
            if (Cabin().Buildables().size() == before) continue;
            ++placed;
            EXPECT_TRUE(IsShown("Build"));
            Me().GetModule<Trekmont::IStructureDetector>()->CancelStructureInView();
            Frames(2);
            ASSERT_EQ(Cabin().Buildables().size(), before);
        }
    }
    EXPECT_GT(placed, 8);
}

TEST_F(CabinTest, ARoofSaysWhichGableClosesIt) {
    const auto isRefused = [this](const char* piece, Vec3 from, float yaw) {
        const auto before = Cabin().Buildables().size();
        Build(piece, from, yaw, -35);
        return Cabin().Buildables().size() == before && IsTold("FitsBelowSlope");
    };
    EXPECT_TRUE(isRefused("Left gable", {-1, 0, 0}, 180)) << "the roof's low edge is there";
    Play(5);

    Build("Wall", {0.3f, 0, -0.8f}, 90);
    EXPECT_TRUE(isRefused("Left gable", {0, 0, -0.9f}, 90)) << "there is no roof yet";
    TakePicture("gable-without-roof");
    Build("Window wall", {1, 0, -0.2f}, 180);
    Build("Roof", {1, 0, 0.6f}, 180, -35);
    Play(5);
    EXPECT_TRUE(isRefused("Right gable", {0, 0, -0.9f}, 90)) << "it rises the other way";
    EXPECT_FALSE(isRefused("Left gable", {0, 0, -0.9f}, 90));
}

TEST_F(CabinTest, AGableStandsAndGoesWithWhatHoldsIt) {
    struct Step {
        const char* piece;
        Vec3 from;
        float yaw, pitch;
    };
    Build("Wall", {0.3f, 0, 0.8f}, 90);
    Build("Window wall", {1, 0, -0.2f}, 180);
    Build("Roof", {1, 0, 0.6f}, 180, -35);
    for (const char* rest : {"Log", "Plank"}) Me().Inventory()->RemoveItems(rest, Count(rest), Items::Everything);
    const auto layOut = [this](const Step& step) {
        StandInCabin(step.from, step.yaw, step.pitch);
        Building().StartBuilding(Trekmont::PlaceableDatabase::GetPlaceableByName(step.piece));
        Play(0.2f);
        Press("place piece");
        Frames(2);
    };
    for (const auto& [holder, gable] : {
             std::pair{Step{"Roof", {1, 0, -0.6f}, 0, -35}, Step{"Right gable", {0, 0, 0.9f}, 90, -35}},
             {Step{"Wall", {0.3f, 0, -0.8f}, 90, 0}, Step{"Left gable", {0, 0, -0.9f}, 90, -35}},
         }) {
        SCOPED_TRACE(holder.piece);
        const auto before = Cabin().Buildables().size();
        const auto layOutBoth = [&] {
            layOut(holder);
            layOut(gable);
            ASSERT_EQ(Cabin().Buildables().size(), before + 2);
            Give("Plank", 5);
            Deliver();
            ASSERT_EQ(Count("Plank"), 0);
            EXPECT_EQ(Cabin().Buildables().back()->ActivationState(), BuildableActivationState::Preview)
                << "what holds it still needs a log";
        };
        layOutBoth();
        TakePicture("gable-waits");
        EXPECT_EQ(Scenes::FindObject("give up")->Find("label")->Get<Engine::Label>()->Text(), "Remove both");
        Press("give up");
        Frames(2);
        EXPECT_EQ(Cabin().Buildables().size(), before);

        layOutBoth();
        Give("Log", 1);
        Deliver();
        EXPECT_EQ(Cabin().Buildables().back()->ActivationState(), BuildableActivationState::Placed);
    }
}

TEST_F(CabinTest, HalfBuiltItIsTheSameCabinTomorrow) {
    Give("Log", 1);
    Give("Plank", 1);
    StandInCabin({0.3f, 0, -0.6f}, 90);
    Choose("Wall");
    Press("place piece");
    Play(0.3f);
    Deliver();
    const auto look = [] {
        std::vector<std::pair<std::string, Vec3>> parts;
        for (const auto& part : Cabin().Buildables()) {
            parts.emplace_back(part->m_PlaceableName + std::to_string(static_cast<int>(part->ActivationState())),
                               glm::round(part->Owner().Position() * 100.0f));
        }
        return parts;
    };
    const auto before = look();
    SaveAndContinue();
    if (HasFatalFailure()) return;
    EXPECT_EQ(look(), before);
    Play(1);
    EXPECT_EQ(Scenes::FindFirst<Trekmont::UISystem::BuildMaterialsUI>()->m_CanvasGroup->alpha, 1)
        << "he still looks at it, so he is told what is missing";
    Give("Plank", 2);
    StandInCabin({0.3f, 0, -0.6f}, 90);
    Deliver();
    EXPECT_EQ(Cabin().Buildables().back()->ActivationState(), BuildableActivationState::Placed);
}

TEST_F(CabinTest, ANewHouseBeginsOnFreeGround) {
    Stand({-8, 0.1f, -1}, 180, 25);
    Choose("Foundation");
    TakePicture("cabin-new");
    Press("place piece");
    Frames(2);
    EXPECT_EQ(Scenes::FindAll<StructureManager>().size(), 2u);
    EXPECT_TRUE(Building().CurrentPlaceable()) << "the next one is in hand";

    Stand({-2.2f, 0.1f, 3.4f}, 10, 25);
    TakePicture("cabin-denied");
    Press("place piece");
    Frames(2);
    EXPECT_EQ(Scenes::FindAll<StructureManager>().size(), 2u) << "the fire is in the way";
    EXPECT_TRUE(IsTold("InTheWay"));
    Press("cancel building");
    Frames(2);
    EXPECT_FALSE(Building().CurrentPlaceable());
}

TEST_F(CabinTest, NothingStandsOnAir) {
    auto& rock = Scenes::Add("rock");
    rock.SetPosition({-8, 1, -1});
    rock.Add<Engine::BoxCollider>().SetSize({1, 2, 1});
    Stand({-8, 2.1f, -1}, 150, 0);
    Choose("Foundation");
    Press("place piece");
    Frames(2);
    EXPECT_EQ(Scenes::FindAll<StructureManager>().size(), 1u);
    EXPECT_TRUE(IsTold("Unsteady"));
}

TEST_F(CabinTest, NothingIsBuiltOntoTheFireOrThroughTheBackpack) {
    const Vec3 fire = Scenes::FindFirst<Trekmont::Campfire>()->Owner().Position();
    const Vec3 backpack = Scenes::FindObject("backpack")->Position();
    for (const Vec3 thing : {fire, backpack}) {
        for (const char* piece : {"Foundation", "Crate", "Log bench", "Standing torch", "SleepingBag"}) {
            Stand(thing + Vec3(-0.3f, 0.1f, -2), 9, 38);
            Building().StartBuilding(Trekmont::PlaceableDatabase::GetPlaceableByName(piece));
            Play(0.1f);
            TakePicture(std::string(thing == fire ? "fire-" : "backpack-") + piece);
            EXPECT_FALSE(Building().CanPlace()) << piece;
        }
    }
}

TEST_F(CabinTest, NothingIsBuiltBehindWhatHidesThePlace) {
    constexpr Vec3 Here{-8, 0.1f, -1};
    const auto build = [&] {
        Stand(Here, 180, 25);
        Choose("Foundation");
        Press("place piece");
        Frames(2);
        return Scenes::FindAll<StructureManager>().size();
    };
    auto& machine = Scenes::Add("machine");
    AddSolid(machine, "side", Engine::Layers::Interactable, Here + Vec3(0, 1, -1), {0.3f, 2, 0.3f});
    const auto before = Scenes::FindAll<StructureManager>().size();
    EXPECT_EQ(build(), before);
    EXPECT_TRUE(IsTold("InTheWay"));
    Press("cancel building");
    machine.SetActive(false);
    EXPECT_EQ(build(), before + 1);
}

TEST_F(CabinTest, NothingIsBuiltBeyondTheFence) {
    Stand({15.5f, 0.1f, -1}, 117);
    Choose("Foundation");
    for (const float down : {10.0f, 30.0f}) {  // well behind it, and through it
        Me().lookHandler->SetLook(117, down);
        Play(0.3f);
        Press("place piece");
        Frames(2);
        EXPECT_EQ(Scenes::FindAll<StructureManager>().size(), 1u) << down;
    }
    EXPECT_TRUE(IsTold("InTheWay"));
}

TEST_F(CabinTest, WhatIsInTheWayIsPointedOut) {
    const auto& shoes = *Scenes::FindObject("Pickup Spring shoes")->GetInChildren<Engine::MeshRenderer>();
    Stand(shoes.Owner().Position() - Vec3(0, 0, 3), 0, 30);
    Choose("Foundation");
    Press("place piece");
    Play(0.3f);
    TakePicture("cabin-in-the-way");
    EXPECT_GT(shoes.outline.a, 0);
    Play(2);
    EXPECT_EQ(shoes.outline.a, 0);
}

TEST_F(CabinTest, NoBushGrowsThroughAFloor) {
    const auto findBush = [] { return Scenes::FindObject("bush_1")->Parent(); };  // with berries
    const Vec3 place = findBush()->Position();
    auto& floor = Cabin().AddPart(*Trekmont::PlaceableDatabase::GetPlaceableByName("Foundation"), place,
                                  Engine::FromEuler({0, 30, 0}), true);
    Stand(place + Vec3(0, 0.1f, -4), 0, 15);
    TakePicture("bush-before-floor");
    EXPECT_TRUE(findBush()->ActiveSelf()) << "the floor isn't built yet";
    floor.SetActivationState(BuildableActivationState::Placed, true);
    Play(0.3f);
    TakePicture("bush-after-floor");
    EXPECT_FALSE(findBush()->ActiveSelf());
    SaveAndContinue();
    if (HasFatalFailure()) return;
    EXPECT_FALSE(findBush()->ActiveSelf());
    Cabin().RemovePart(*Cabin().Buildables().back());
    Frames(2);
    EXPECT_TRUE(findBush()->ActiveSelf());
}

TEST_F(CabinTest, AWallNeedsAFloor) {
    Stand({-8, 0.1f, -1}, 150, 25);
    Choose("Wall");
    Press("place piece");
    Frames(2);
    EXPECT_EQ(Scenes::FindAll<StructureManager>().size(), 1u);
    EXPECT_TRUE(IsTold("JoinsOthers"));
    TakePicture("cabin-refused");
    const auto& cabin = Cabin().Owner();
    Stand(cabin.PointToWorld({0, 0.1f, -9.5f}), cabin.Euler().y, 0);
    Play(0.5f);
    Press("place piece");
    Frames(2);
    EXPECT_TRUE(IsTold("ComeCloser"));
    Press("next piece");
    EXPECT_EQ(Building().CurrentPlaceable()->m_PlaceableName, "Window wall");
    for (int i = 0; i < 2; ++i) Press("previous piece");
    EXPECT_EQ(Building().CurrentPlaceable()->m_PlaceableName, "Foundation");
}

TEST_F(CabinTest, AHouseIsLaidOutBeforeItIsBuilt) {
    Stand({-8, 0.1f, -1}, 180, 25);
    Choose("Foundation");
    Press("place piece");
    Play(0.3f);
    Press("place piece");
    Play(0.3f);
    const auto& house = *Scenes::FindAll<StructureManager>().back();
    ASSERT_EQ(house.Buildables().size(), 2u);
    const auto placeOf = [&](int part) {
        return house.Buildables()[static_cast<std::size_t>(part)]->Owner().Position();
    };
    EXPECT_NEAR(glm::distance(placeOf(0), placeOf(1)), 2, 0.01f) << "side by side";
    TakePicture("cabin-laid-out");

    Give("Log", 1);
    Press("cancel building");
    Stand(placeOf(0) + Vec3(0, 0.35f, 0), 0, 25);
    Press("Build");
    Frames(2);
    EXPECT_TRUE(IsTold("InTheWay")) << "he has a log, but stands where it goes";
    EXPECT_EQ(Count("Log"), 1);
}

TEST_F(CabinTest, ARoomIsBuiltFromTheMiddleOfItsFloor) {
    constexpr Vec3 Hut(-8, 0.1f, -4.4f);
    AddFinished("Foundation", Hut, 0);
    const auto isSeen = [] { return Building().CurrentPlaceable()->Owner().Get<Engine::MeshRenderer>()->Enabled(); };
    for (const float side : {0.0f, 90.0f, 180.0f, 270.0f}) {
        Stand(Hut + Vec3(0, 0.35f, 0), side);
        Building().StartBuilding(Trekmont::PlaceableDatabase::GetPlaceableByName("Wall"));
        Play(0.2f);
        EXPECT_TRUE(Building().CanPlace() && isSeen()) << side;
        Building().EndBuilding();
        AddFinished("Wall", Hut + Engine::FromEuler({0, side, 0}) * Vec3(0, 0.3f, 0.94f), side);
    }
    Building().StartBuilding(Trekmont::PlaceableDatabase::GetPlaceableByName("Wall"));
    Play(0.2f);
    TakePicture("hut-walls");
    EXPECT_FALSE(Building().CanPlace());
    EXPECT_FALSE(isSeen()) << "it would stand across the room";
}

TEST_F(CabinTest, WhatLiesOnASiteIsOnTheFloorAfterwards) {
    Give("Log", 2);
    Give("Plank", 2);
    Stand({-8, 0.1f, -1}, 180, 25);
    Choose("Foundation");
    Press("place piece");
    Frames(2);
    const Vec3 site = Scenes::FindAll<StructureManager>().back()->Buildables()[0]->Owner().Position();
    const auto& axe = MakeItem("Axe")->Info().m_Pickup->Make(site + Vec3(0.2f, 0.2f, 0.1f));
    Play(1);
    ASSERT_LT(axe.Position().y, site.y + 0.25f);
    Deliver();
    Play(1);
    EXPECT_GT(axe.Position().y, site.y + 0.3f);
}

TEST_F(CabinTest, EscapeGivesUpThePieceBeforeItStopsTheGame) {
    Stand({-8, 0.1f, -1}, 150, 25);
    Choose("Foundation");
    for (const bool down : {true, false}) Engine::Input::FeedKey(Engine::KeyCode::Escape, down);
    Frames(2);
    EXPECT_FALSE(Building().CurrentPlaceable());
    EXPECT_FALSE(Trekmont::Focus::IsPaused());
    for (const bool down : {true, false}) Engine::Input::FeedKey(Engine::KeyCode::Escape, down);
    Frames(2);
    EXPECT_TRUE(Trekmont::Focus::IsPaused());
}

TEST_F(CabinTest, AHouseIsAlsoFoundAmongTheThingsOfACamp) {
    Press("Book");
    Play(1);
    Press("chapter Camp");
    Play(0.3f);
    Press("build own house");
    Play(1);
    ASSERT_TRUE(Building().CurrentPlaceable());
    EXPECT_EQ(Building().CurrentPlaceable()->m_PlaceableName, "Foundation");
}

TEST_F(CabinTest, TheBookTakesAClickAsSoonAsItCanBeRead) {
    const auto& page = *Scenes::FindObject("book content");
    for (const float rate : {10.0f, 15.0f, 60.0f, 240.0f}) {
        for (const float later : {0.0f, 0.2f, 0.5f}) {
            Press("Book");
            ASSERT_TRUE(PlayUntil([&page] { return page.LocalScale().x > 0; }, 2, 1 / rate));
            if (later > 0) Play(later, 1 / rate);
            const auto entry = Scenes::FindObject("build Foundation")->Get<Engine::Rect>()->ScreenPosition();
            for (const bool down : {true, false}) Engine::Input::FeedPointer(0, entry, down);  // both in one frame
            Play(0.1f, 1 / rate);
            EXPECT_TRUE(Building().CurrentPlaceable()) << later << " s later, at " << rate << " frames a second";
            Play(1);
            EXPECT_TRUE(Building().CurrentPlaceable()) << "it stays in the hands";
            Press("cancel building");
            Play(1);
        }
    }
}

TEST_F(CabinTest, AFingerCanScrollTheBookWithoutBuilding) {
    Press("Book");
    Play(1);
    auto finger = Scenes::FindObject("build Door wall")->Get<Engine::Rect>()->ScreenPosition();
    const auto from = finger.y;
    Engine::Input::FeedPointer(1, finger, true);
    Frames(2);
    for (; finger.y > from - 200; finger.y -= 20) {
        Engine::Input::FeedPointer(1, finger, true);
        Frames(1);
    }
    Engine::Input::FeedPointer(1, finger, false);
    Play(1);
    EXPECT_FALSE(Building().CurrentPlaceable());
    const auto* door = Scenes::FindObject("build Door wall")->Get<Engine::Rect>();
    EXPECT_LT(door->ScreenPosition().y, from - 100);

    Tap(Scenes::FindObject("build Roof")->Get<Engine::Rect>()->ScreenPosition());
    Play(1);
    ASSERT_TRUE(Building().CurrentPlaceable());
    EXPECT_EQ(Building().CurrentPlaceable()->m_PlaceableName, "Roof");

    Press("Book");
    Play(1);
    EXPECT_FALSE(Building().CurrentPlaceable()) << "whoever leafs on has put it away";
    EXPECT_TRUE(IsShown("build Roof"));
}

TEST_F(CabinTest, ATorchIsPaidForAndStandsTomorrow) {
    const auto torches = [] { return Scenes::FindAll<Trekmont::StandingTorch>().size(); };
    const auto known = torches();
    const double money = Trekmont::IPlayerProfile::Current->Money();
    Stand({0, 0.05f, 1}, 180, 20);
    Press("Book");
    Play(1);
    Press("chapter Camp");
    Play(0.3f);
    TakePicture("book-camp");
    Press("build Standing torch");
    Play(1);
    Press("place piece");
    Play(0.5f);
    TakePicture("torch-waiting");
    EXPECT_EQ(Trekmont::IPlayerProfile::Current->Money(), money) << "it isn't delivered yet";
    Deliver();
    EXPECT_EQ(Trekmont::IPlayerProfile::Current->Money(), money - 12);
    Play(1);
    TakePicture("torch-bought");
    SaveAndContinue();
    EXPECT_EQ(torches(), known + 1);
    EXPECT_FALSE(IsShown("Build")) << "nothing is left to pay";
}

TEST_F(CabinTest, NothingIsBuiltIntoATreesLeaves) {
    auto trees = Scenes::FindAll<Trekmont::ResourceGathering::Gatherable>();
    auto& tree =
        **std::ranges::min_element(trees, {}, [](const auto* each) { return glm::length(each->Owner().Position()); });
    const Vec3 middle(0, 0, 6), trunk = tree.Owner().Position();
    const Vec3 in = Engine::Normalized(Vec3(middle.x - trunk.x, 0, middle.z - trunk.z));
    const auto outwards = Engine::LookRotation(-in);
    const Vec3 place = Vec3(trunk.x, 0, trunk.z) + in * 2.0f;
    const float yaw = Engine::ToEuler(outwards).y;
    Stand(place + in * 2.0f, yaw, 40);
    Choose("Foundation");
    Press("place piece");
    Play(0.3f);
    TakePicture("floor-at-tree");
    EXPECT_EQ(Scenes::FindAll<StructureManager>().size(), 1u) << "the roof wouldn't fit";
    EXPECT_TRUE(IsTold("NoRoomAbove"));
    EXPECT_GT(tree.m_BaseVisuals->outline.a, 0);
    Press("cancel building");
    Play(1.5f);

    Cabin().AddPart(*Trekmont::PlaceableDatabase::GetPlaceableByName("Foundation"), place, outwards, true);
    const auto before = Cabin().Buildables().size();
    const auto placeWall = [&] {
        Stand(place + in + Vec3(0, 0.35f, 0), yaw, 0);
        Building().StartBuilding(Trekmont::PlaceableDatabase::GetPlaceableByName("Wall"));
        Play(0.3f);
        TakePicture("wall-at-tree");
        Press("place piece");
        Play(0.3f);
    };
    placeWall();
    EXPECT_EQ(Cabin().Buildables().size(), before);
    EXPECT_GT(tree.m_BaseVisuals->outline.a, 0);
    tree.Damage(Trekmont::DamageInfo(100));
    Play(8);
    placeWall();
    EXPECT_EQ(Cabin().Buildables().size(), before + 1);
    Stand({0, 0.1f, 1}, 0);
    Trekmont::WorldManagement::WorldEvents::ShopOpens();
    EXPECT_TRUE(tree.IsSpent()) << "it doesn't grow into the wall";
}

TEST_F(CabinTest, OneSleepsInABagInTheSmallestCabin) {
    const auto isAsleep = [] { return Me().GetModule<Trekmont::ISleepHandler>()->SleepActive(); };
    constexpr Vec3 Hut(-8, 0, -1);
    BuildHut(Hut);
    Stand(Hut + Vec3(0, 0.35f, -0.5f), 0, 10);
    Press("Book");
    Play(1);
    Press("chapter Camp");
    Play(0.3f);
    Press("build SleepingBag");
    Play(1);
    TakePicture("bag-in-small-cabin");
    EXPECT_NEAR(Building().CurrentPlaceable()->Owner().Position().z, Hut.z, 0.1f) << "no end is in a wall";
    Press("place piece");
    Me().lookHandler->SetLook(0, 72);
    Play(0.5f);
    Deliver();
    Play(1);
    TakePicture("bag-in-cabin");
    Press("interact");
    EXPECT_TRUE(PlayUntil(isAsleep, 5));
}

TEST_F(CabinTest, ABagLiesOnTheBoardsWhereverOneLooks) {
    constexpr Vec3 Hut(-8, 0, -1);
    BuildHut(Hut);
    Building().StartBuilding(Trekmont::PlaceableDatabase::GetPlaceableByName("SleepingBag"));
    const auto look = [&](float aside, float down) {
        Me().characterMotor->Teleport(Hut + Vec3(aside, 0.35f, -0.4f));
        Me().lookHandler->SetLook(0, down);
        Frames(2);
        const float height = Building().CurrentPlaceable()->Owner().Position().y;
        EXPECT_NEAR(height, 0.3f, 0.003f) << aside << " m aside, " << down << " degrees down";
    };
    for (float aside = -0.15f; aside < 0.15f; aside += 0.005f) look(aside, 63);  // also into a gap between two
    for (float down = 0; down < 60; ++down) look(0, down);                       // also at the edges of the wall's
}

TEST_F(CabinTest, TwoQuickTapsPlaceOnePiece) {
    Stand({-8, 0.1f, -1}, 180, 25);
    Choose("Foundation");
    Building().PlaceObject();
    Building().PlaceObject();
    Frames(2);
    EXPECT_EQ(Scenes::FindAll<StructureManager>().size(), 2u);
}

TEST_F(CabinTest, BeamsAreCarriedToTheSite) {
    auto& arms = *Me().GetModule<Trekmont::IObjectCarryController>();
    Stand({1.8f, 0.1f, 8.8f}, 0, 55);
    TakePicture("cabin-beams");
    Press("interact");
    Frames(2);
    EXPECT_EQ(arms.CarriedObjectsCount(), 1);
    Stand({2.14f, 0.1f, 8.8f}, 0, 55);
    Press("interact");
    Play(1);
    Stand({2.14f, 0.1f, 8.8f}, 0);
    TakePicture("cabin-carried");
    Press("Drop");
    Frames(2);
    EXPECT_EQ(arms.CarriedObjectsCount(), 1);
    Press("Drop");
    Frames(2);
    EXPECT_EQ(arms.CarriedObjectsCount(), 0);
}

TEST_F(CabinTest, ADroppedLogLies) {
    auto& arms = *Me().GetModule<Trekmont::IObjectCarryController>();
    const auto* logs = Scenes::FindFirst<Carriable>()->m_Definition;
    for (const float down : {0.0f, 45.0f, 80.0f}) {
        Stand({-8, 0.1f, -1}, 180, down);
        ASSERT_TRUE(arms.TryCarryObject(logs));
        arms.DropCarriedObjects(1);
        const auto& log = Scenes::FindAll<Carriable>().back()->Owner();
        EXPECT_GT(std::abs(glm::dot(log.Right(), Me().Owner().Right())), 0.9f) << "as he carried it";
        Play(2);
        EXPECT_LT(std::abs(log.Right().y), 0.2f) << down;
    }
}

}  // namespace
}  // namespace Velmora
