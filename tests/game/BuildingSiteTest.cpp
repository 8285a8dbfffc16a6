/*
 * Follows pieces that are placed but still wait for materials, from the moment they are set down
 * until they are supplied, cancelled or loaded again. A test sets a piece down, then turns or
 * moves the player and asks IStructureDetector which site he has in view, or checks the buttons
 * and panels that go with it. What is detected depends on position and view, so each Stand matters
 * to the checks after it. Pieces joined to the cabin are found in Cabin().Buildables(), while a
 * new house has its own StructureManager at the end of the list.
 */
#include <algorithm>
#include <cmath>
#include <utility>
#include <vector>

#include "engine/input/Input.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/CanvasGroup.h"
#include "engine/ui/Rect.h"
#include "framework/Building/BuildablePreview.h"
#include "framework/Building/IStructureDetector.h"
#include "framework/Inventory/ItemInfo.h"
#include "framework/UISystem/Gameplay/Building/BuildMaterialsUI.h"
#include "framework/UISystem/PositionAtScreenPoint.h"
#include "tests/game/CabinPlayTest.h"

namespace Velmora {
namespace {

using Engine::Scenes;
using Engine::Vec2;
using Engine::Vec3;
using namespace Trekmont::BuildingSystem;

/// Pieces that wait for their materials.
class BuildingSiteTest : public CabinPlayTest {};

TEST_F(BuildingSiteTest, SitePanelShowsTheSiteThePlayerLooksAt) {
    const std::pair<const char*, float> sites[] = {{"Log bench", 130.0f}, {"Crate", 170.0f}};
    for (const auto& [piece, yaw] : sites) {
        Stand({-8, 0.1f, -1}, yaw, 25);
        Building().StartBuilding(Trekmont::PlaceableDatabase::GetPlaceableByName(piece));
        Play(0.2f);
        Press("place piece");
        Frames(2);
    }
    // Looks at the sites in the order they were placed, so the first answer has to be the bench
    // and can't simply be the newest site.
    for (const auto& [piece, yaw] : sites) {
        Stand({-8, 0.1f, -1}, yaw, 25);
        const auto* site = Me().GetModule<Trekmont::IStructureDetector>()->StructureInView();
        ASSERT_TRUE(site);
        EXPECT_EQ(site->buildable->m_PlaceableName, piece);
    }
    const auto& detector = *Me().GetModule<Trekmont::IStructureDetector>();
    // Multiplying by (1, 0, 1) drops the height of the centre. The player then stands 0.7 beyond
    // it along z and looks along positive z, so the site is at his back.
    const Vec3 beside = detector.StructureInView()->PreviewCenter() * Vec3(1, 0, 1) + Vec3(0, 0.1f, 0.7f);
    Stand(beside, 0, 50);
    EXPECT_TRUE(detector.StructureInView()) << "close by, also behind him";
    // Puts the object 1.2 ahead of him. The site behind him counts only as long as nothing else is
    // in view.
    Scenes::FindObject("Pellets")->SetPosition(beside + Vec3(0, 0, 1.2f));
    Play(0.5f);
    EXPECT_FALSE(detector.StructureInView()) << "he looks at something else";
}

TEST_F(BuildingSiteTest, NewHouseIsShownAtOnceBesideAnotherSite) {
    const auto place = [this](const char* piece, float yaw) {
        Stand({-8, 0.1f, -1}, yaw, 25);
        Building().StartBuilding(Trekmont::PlaceableDatabase::GetPlaceableByName(piece));
        Play(0.2f);
        Press("place piece");
        Frames(2);
    };
    place("Crate", 150);
    // The view stays at 187 afterwards, so the new house must be found without another movement,
    // though the crate is only 37 degrees aside.
    place("Foundation", 187);
    TakePicture("new-house-beside-crate");
    const auto* site = Me().GetModule<Trekmont::IStructureDetector>()->StructureInView();
    ASSERT_TRUE(site);
    EXPECT_EQ(site->buildable->m_PlaceableName, "Foundation");
}

TEST_F(BuildingSiteTest, DraggingAcrossTheSitePanelTurnsTheViewAndCancelsNothing) {
    Stand({-8, 0.1f, -1}, 150, 25);
    Building().StartBuilding(Trekmont::PlaceableDatabase::GetPlaceableByName("Log bench"));
    Play(0.2f);
    Press("place piece");
    Play(0.5f);
    TakePicture("site-for-thumbs");
    const auto& panel = *Scenes::FindObject("site")->Get<Engine::Rect>();
    // The layout size is in canvas units; the scale turns it into screen units, in which the
    // pointer is fed.
    const Vec2 size = panel.LayoutSize() * Engine::Canvas::Scale();
    for (const float height : {-0.4f, 0.0f, 0.4f}) {
        const auto yaw = Me().lookHandler->LookAngle().y;
        // Heights of -0.4 to 0.4 stay inside the panel, which reaches half its height either way
        // from its middle.
        Vec2 thumb = panel.ScreenPosition() + size * Vec2(0, height);
        // One frame for each step makes this a drag and not a jump. The finger is fed at 0, -8,
        // -16, -24 and -32, and is lifted at -40.
        for (int i = 0; i < 5; ++i, thumb.x -= 8) {
            Engine::Input::FeedPointer(1, thumb, true);
            Frames(1);
        }
        Engine::Input::FeedPointer(1, thumb, false);
        Frames(2);
        EXPECT_GT(std::abs(Me().lookHandler->LookAngle().y - yaw), 1) << height;
    }
    // If a drag had counted as a press on "give up", the site and its button would be gone by now.
    EXPECT_TRUE(IsShown("Build"));
    Press("give up");
    Frames(2);
    EXPECT_FALSE(IsShown("Build"));
    EXPECT_FALSE(IsShown("give up"));
}

TEST_F(BuildingSiteTest, ItemPanelDoesNotCoverTheSitePanel) {
    Stand({1.2f, 0.1f, 0.6f}, 20, 30);
    Building().StartBuilding(Trekmont::PlaceableDatabase::GetPlaceableByName("Log bench"));
    Play(0.2f);
    Press("place piece");
    Stand({1.6f, 0.1f, 1.2f}, 45, 47);
    Play(1);
    // Returns the x of a panel's right edge for side 1 and of its left edge for -1: the middle
    // plus or minus half the scaled width. The alpha is checked too, since the place of a hidden
    // panel would say nothing.
    const auto edge = [](const char* panel, float side) {
        EXPECT_GT(Scenes::FindObject(panel)->Get<Engine::CanvasGroup>()->alpha, 0.9f) << panel;
        const auto& rect = *Scenes::FindObject(panel)->Get<Engine::Rect>();
        return rect.ScreenPosition().x + side * rect.LayoutSize().x / 2 * Engine::Canvas::Scale();
    };
    EXPECT_LT(edge("item panel", 1), edge("site", -1));
}

TEST_F(BuildingSiteTest, SitePanelDoesNotCoverThePauseButton) {
    Stand({-8, 0.1f, -1}, 150, 25);
    Building().StartBuilding(Trekmont::PlaceableDatabase::GetPlaceableByName("Log bench"));
    Play(0.2f);
    Press("place piece");
    Tap(Engine::KeyCode::LeftControl);  // thumbs have other buttons there
    const auto area = [](const char* name) {
        return Trekmont::UISystem::AreaOnScreen(*Scenes::FindObject(name)->Get<Engine::Rect>());
    };
    for (const float yaw : {120.0f, 140.0f}) {
        Stand({-8, 0.1f, -1}, yaw, 50);
        ASSERT_GT(Scenes::FindObject("site")->Get<Engine::CanvasGroup>()->alpha, 0.9f);
        const auto panel = area("site"), button = area("pause");
        // The smaller far edge minus the larger near edge, for each axis. Spans of 100 to 300 and
        // 320 to 380 give 300 - 320 = -20, a gap. Two areas overlap only if both axes are
        // positive, so it is enough that the smaller value is not.
        const Vec2 overlap = glm::min(panel.max, button.max) - glm::max(panel.min, button.min);
        EXPECT_LE(std::min(overlap.x, overlap.y), 0) << yaw;
    }
}

TEST_F(BuildingSiteTest, PiecePlacedFromAfarCanBeBuiltFromTheSameSpot) {
    int placed = 0;
    for (const char* piece : {"Roof", "Foundation"}) {
        for (float away = 0.5f; away < 7; away += 0.5f) {
            SCOPED_TRACE(std::string(piece) + " from " + std::to_string(away));
            const auto before = Cabin().Buildables().size();
            // `piece` is a plain pointer, so one side is made a std::string to compare the text
            // and not the addresses. The roof is aimed at from below, the foundation from above.
            StandInCabin({1, -0.3f, 2 + away}, 180, piece == std::string("Roof") ? -20.0f : 10.0f);
            Building().StartBuilding(Trekmont::PlaceableDatabase::GetPlaceableByName(piece));
            Play(0.2f);
            Press("place piece");
            Press("cancel building");
            Frames(3);
            // Some distances are out of reach and leave nothing to check. `placed` counts the
            // others, so the test can't pass by skipping all 26 attempts.
            if (Cabin().Buildables().size() == before) continue;
            ++placed;
            EXPECT_TRUE(IsShown("Build"));
            // Cancelling through the detector also proves that the new piece is the one in view.
            // The count must return to `before`, as a leftover piece would upset the next
            // distance.
            Me().GetModule<Trekmont::IStructureDetector>()->CancelStructureInView();
            Frames(2);
            ASSERT_EQ(Cabin().Buildables().size(), before);
        }
    }
    EXPECT_GT(placed, 8);
}

TEST_F(BuildingSiteTest, EveryUnfinishedWallIsRecognisedByAPlayerInFrontOfIt) {
    const auto before = Cabin().Buildables().size();
    for (const auto& [from, yaw] :
         {std::pair{Vec3(0.3f, 0, -0.8f), 90.0f}, {Vec3(0.3f, 0, 0.8f), 90.0f}, {Vec3(1, 0, -0.2f), 180.0f}}) {
        StandInCabin(from, yaw);
        Building().StartBuilding(Trekmont::PlaceableDatabase::GetPlaceableByName("Wall"));
        Play(0.2f);
        Press("place piece");
        Press("cancel building");
    }
    ASSERT_EQ(Cabin().Buildables().size(), before + 3);
    // The walls were placed from within; now they are looked at from outside, 0.3 lower. Yaw 270
    // faces the two walls placed with 90, and yaw 0 the one placed with 180.
    for (const auto& [from, yaw] : {std::pair{Vec3(3.2f, -0.3f, -1), 270.0f},
                                    {Vec3(3.2f, -0.3f, 1), 270.0f},
                                    {Vec3(1, -0.3f, -3.2f), 0.0f},
                                    {Vec3(2.35f, -0.3f, 1.8f), 270.0f}}) {  // close to its end
        StandInCabin(from, yaw, 10);
        EXPECT_TRUE(IsShown("Build")) << from.x << ", " << from.z;
    }
}

TEST_F(BuildingSiteTest, HalfBuiltCabinIsUnchangedAfterLoading) {
    Give("Log", 1);
    Give("Plank", 1);
    StandInCabin({0.3f, 0, -0.6f}, 90);
    Choose("Wall");
    Press("place piece");
    Play(0.3f);
    Deliver();
    // Describes each part by its name, state number and position. Positions are rounded to
    // hundredths, 1.234 becoming 123, so tiny differences after loading don't count, while a
    // changed order of parts does.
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
    // Only planks are given now, so what was delivered before saving must still count for the wall
    // to be finished.
    Give("Plank", 2);
    StandInCabin({0.3f, 0, -0.6f}, 90);
    Deliver();
    EXPECT_EQ(Cabin().Buildables().back()->ActivationState(), BuildableActivationState::Placed);
}

TEST_F(BuildingSiteTest, AHouseIsLaidOutBeforeItIsBuilt) {
    Stand({-8, 0.1f, -1}, 180, 25);
    Choose("Foundation");
    Press("place piece");
    Play(0.3f);
    // Pressed again from the same spot without choosing anew. The second floor must join the first
    // one's structure, hence two parts in one house.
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
    // Stands on the first part, which is the one that would take the log. The refusal must not use
    // the log up, so one is still carried at the end.
    Stand(placeOf(0) + Vec3(0, 0.35f, 0), 0, 25);
    Press("Build");
    Frames(2);
    EXPECT_TRUE(IsTold("InTheWay")) << "he has a log, but stands where it goes";
    EXPECT_EQ(Count("Log"), 1);
}

TEST_F(BuildingSiteTest, ItemOnASiteEndsUpOnTopOfTheFinishedFloor) {
    Give("Log", 2);
    Give("Plank", 2);
    Stand({-8, 0.1f, -1}, 180, 25);
    Choose("Foundation");
    Press("place piece");
    Frames(2);
    const Vec3 site = Scenes::FindAll<StructureManager>().back()->Buildables()[0]->Owner().Position();
    const auto& axe = MakeItem("Axe")->Info().m_Pickup->Make(site + Vec3(0.2f, 0.2f, 0.1f));
    Play(1);
    // The axe has to lie lower than the finished floor's top first, or its height at the end would
    // not show that it was lifted.
    ASSERT_LT(axe.Position().y, site.y + 0.25f);
    Deliver();
    Play(1);
    EXPECT_GT(axe.Position().y, site.y + 0.3f);
}

}  // namespace
}  // namespace Velmora
