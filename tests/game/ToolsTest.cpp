/*
 * Plays through the use of an axe and a spear: felling trees, the ring that marks a tree within
 * reach, and throwing the spear and getting it back. Take makes the tool, puts it into the holster
 * and keeps hold of it, and StandBefore then places the player and aims his view. Strokes and
 * throws come from fed mouse buttons or named presses, and nothing happens until Play or PlayUntil
 * lets time pass. Results are read from the tree's health share, the inventory counts and the
 * projectiles in the scene.
 */
#include "engine/input/Input.h"
#include "engine/scene/SceneObject.h"
#include "engine/scene/Scenes.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/CanvasGroup.h"
#include "engine/ui/Rect.h"
#include "framework/Camera/ILookHandler.h"
#include "framework/Gathering/Gatherable.h"
#include "framework/Inventory/IInventory.h"
#include "framework/Inventory/ItemDatabase.h"
#include "framework/Inventory/ItemPickups/ItemPickup.h"
#include "framework/Inventory/Items/Item.h"
#include "framework/Inventory/Items/ItemProperty.h"
#include "framework/Movement/ICharacterMotor.h"
#include "framework/Wieldables/IWieldablesController.h"
#include "framework/Wieldables/ShaftedProjectile.h"
#include "framework/Wieldables/Wieldable.h"
#include "framework/_Core/Player.h"
#include "tests/game/CampPlayTest.h"

namespace Velmora {
namespace {

using Engine::Input;
using Engine::KeyCode;
using Engine::Scenes;
using Engine::Vec3;
using Trekmont::Player;
using Trekmont::WieldableSystem::ShaftedProjectile;

class ToolsTest : public CampPlayTest {
protected:
    // Shared with the inventory, so its wear can still be read after the spear has been thrown and
    // is no longer counted there. It is null until Take has run, and Durability needs it.
    std::shared_ptr<Trekmont::InventorySystem::Item> tool;

    void Take(const std::string& item) {
        tool = MakeItem(item);
        Me().Inventory()->AddItem(tool, Items::Holster);
        Play(1);
    }
    float Durability() const { return tool->GetProperty("Durability")->Float(); }
    /// Stands `away` metres in front of that place, on the side of the clearing's middle.
    void StandBefore(Vec3 place, float away, float height) {
        const Vec3 middle{0, 0, 7}, way = glm::normalize(Vec3(place.x, 0, place.z) - middle);
        const Vec3 from = Vec3(place.x, 0.15f, place.z) - way * away;
        Me().characterMotor->Teleport(from);
        LookAlong(way, glm::degrees(std::atan2(1.75f - height, away)));
        Play(0.4f);
    }
};

TEST_F(ToolsTest, FellsATreeAndCarriesItsLogsAway) {
    Take("Axe");
    const auto trees = Scenes::FindAll<Trekmont::ResourceGathering::Gatherable>();
    // Picks the tree with the most health, which takes several strokes and so leaves time to see
    // it half cut.
    auto& tree = **std::ranges::max_element(trees, {}, [](const auto* grown) { return grown->m_MaxHealth; });
    StandBefore(tree.Owner().Position(), 1.3f, 0.9f);
    TakePicture("axe-tree");
    const int before = Count("Log");
    // The button stays down until the tree has no health left, so the strokes have to repeat
    // without another click.
    Input::FeedKey(KeyCode::Mouse0, true);
    for (int i = 0; i < 12; ++i) {
        Play(0.08f);
        TakePicture("axe-swing-" + std::to_string(i));
    }
    ASSERT_TRUE(PlayUntil([&] { return tree.HealthShare() < 0.5f; }, 10));
    TakePicture("axe-half");
    ASSERT_TRUE(PlayUntil([&] { return tree.HealthShare() == 0; }, 10));
    Input::FeedKey(KeyCode::Mouse0, false);
    // An exact count: seven strokes at one point each leave 93. Changing the axe's damage or this
    // tree's health changes the number.
    EXPECT_EQ(Durability(), 100 - 7) << "each stroke wears it";
    Me().lookHandler->SetLook(Me().lookHandler->LookAngle().y, -8);
    for (int i = 0; i < 8; ++i) {
        Play(0.45f);
        TakePicture("axe-falls-" + std::to_string(i));
    }
    Me().lookHandler->SetLook(Me().lookHandler->LookAngle().y, 25);
    Play(1);
    TakePicture("axe-logs");
    // The logs must not count as the player's before he has picked them up; the four come from the
    // OnInteract calls below.
    EXPECT_EQ(Count("Log"), before);
    const auto lying = Scenes::FindAll<Trekmont::ItemPickup>();
    for (auto* log : lying) {
        if (log->Owner().name == "Pickup Log") log->OnInteract(Me());
    }
    EXPECT_EQ(Count("Log"), before + 4);
}

/// Looking straight ahead, the player sees the trunk well above the place where it is cut.
TEST_F(ToolsTest, ChopsASmallTreeWithoutLookingDown) {
    Take("Axe");
    const auto trees = Scenes::FindAll<Trekmont::ResourceGathering::Gatherable>();
    const auto& tree =
        **std::ranges::min_element(trees, {}, [](const auto* grown) { return grown->Owner().LocalScale().x; });
    // The height equals that of the eyes, so the pitch is 0 and the view is level.
    StandBefore(tree.Owner().Position(), 1.9f, 1.75f);
    Press("Use");
    EXPECT_TRUE(PlayUntil([&] { return tree.HealthShare() < 1; }, 1));
}

TEST_F(ToolsTest, RingAppearsOnlyWhenTheAxeCanHitTheTree) {
    Take("Axe");
    const auto& tree = *Scenes::FindFirst<Trekmont::ResourceGathering::Gatherable>();
    int marked = 0;
    for (const float away : {1.2f, 2.4f, 3.0f}) {
        for (const float aside : {0.0f, 45.0f}) {
            SCOPED_TRACE(std::to_string(aside) + " degrees beside it, from " + std::to_string(away));
            StandBefore(tree.Owner().Position(), away, 0.8f);
            // SetLook takes yaw and then pitch, while LookAngle holds the pitch in x and the yaw
            // in y, hence the crossed order.
            Me().lookHandler->SetLook(Me().lookHandler->LookAngle().y + aside, Me().lookHandler->LookAngle().x);
            Play(1);
            // Read before the stroke, so it is what the player was promised. The health is read
            // afresh for each case too, because the same tree keeps the damage of earlier ones.
            const bool isMarked = Scenes::FindObject("tree ring")->Get<Engine::CanvasGroup>()->alpha > 0.5f;
            marked += isMarked;
            const float before = tree.HealthShare();
            Press("Use");
            Play(1);
            EXPECT_EQ(tree.HealthShare() < before, isMarked);
        }
    }
    // Without this, a ring that never showed and an axe that never hit would agree in all six
    // cases and pass.
    EXPECT_EQ(marked, 2);
}

/// Seen from close by, the place to hit is below the edge of the screen.
TEST_F(ToolsTest, TreeHealthRingStaysAboveTheTouchControls) {
    Take("Axe");
    Input::SetTouchScreen(true);
    StandBefore(Scenes::FindFirst<Trekmont::ResourceGathering::Gatherable>()->Owner().Position(), 1.3f, 1.75f);
    TakePicture("axe-thumbs");
    // Side 1 gives the bottom edge and -1 the top one, as y grows downwards on the screen. Half
    // the layout height has to be scaled by the canvas before it can be added to a screen
    // position.
    const auto edge = [](const Engine::SceneObject* object, float side) {
        const auto& rect = *object->Get<Engine::Rect>();
        return rect.ScreenPosition().y + side * rect.LayoutSize().y / 2 * Engine::Canvas::Scale();
    };
    const float lowest = edge(Scenes::FindObject("tree ring"), 1);
    EXPECT_LT(lowest, edge(Scenes::FindObject("move"), -1));
    EXPECT_LT(lowest, edge(Scenes::FindObject("actions")->Find("Drop"), -1));
    // The setting is static and would carry over to later tests. The checks above are EXPECTs,
    // which let the test run on after a failure, so this line is still reached.
    Input::SetTouchScreen(false);
}

TEST_F(ToolsTest, ThrowsTheSpearAndPullsItOutAgain) {
    Take("Spear");
    TakePicture("spear");
    StandBefore({-4.9f, 0, 8.9f}, 4, 1);
    // The same button does two things: alone it stabs and the spear stays in hand, while with the
    // right button held down it throws.
    Input::FeedKey(KeyCode::Mouse0, true);
    Play(0.14f);
    TakePicture("spear-stab");
    Input::FeedKey(KeyCode::Mouse0, false);
    Play(1);
    Input::FeedKey(KeyCode::Mouse1, true);
    Play(0.7f);
    TakePicture("spear-aim");
    EXPECT_EQ(Count("Spear"), 1);
    Input::FeedKey(KeyCode::Mouse0, true);
    Play(0.2f);
    TakePicture("spear-throw");
    Input::FeedKey(KeyCode::Mouse0, false);
    Play(1.5f);
    Input::FeedKey(KeyCode::Mouse1, false);
    TakePicture("spear-stuck");
    EXPECT_EQ(Count("Spear"), 0);
    const auto thrown = Scenes::FindAll<ShaftedProjectile>();
    // Has to stop the test on failure, because the next line takes the first element.
    ASSERT_EQ(thrown.size(), 1) << "there is one, not one for each click";
    EXPECT_TRUE(thrown[0]->IsStuck());
    EXPECT_LT(Durability(), 100);

    Press("interact");
    Play(1);
    ASSERT_EQ(Count("Spear"), 1);
    // Compares addresses, so a new spear with the same values would not pass.
    EXPECT_EQ(Me().GetModule<Trekmont::IWieldablesController>()->ActiveWieldable()->AttachedItem(), tool.get())
        << "the same spear, as worn as it was";
}

/// If it is thrown into the wood, it can be found at the edge of the clearing.
TEST_F(ToolsTest, SpearThrownIntoTheWoodLandsWithinReach) {
    Take("Spear");
    for (const float yaw : {0.0f, 100.0f, 200.0f, 300.0f}) {
        Me().characterMotor->Teleport({0, 0.1f, 7});
        Me().lookHandler->SetLook(yaw, -35);
        Play(0.5f);
        Hold("Aim", 0.7f);
        Input::FeedKey(KeyCode::Mouse1, true);
        Play(0.7f);
        Press("Use");
        Play(0.5f);
        Input::FeedKey(KeyCode::Mouse1, false);
        Play(6);
        const auto thrown = Scenes::FindAll<ShaftedProjectile>();
        ASSERT_EQ(thrown.size(), 1) << yaw;
        const Vec3 place = thrown[0]->Owner().Position();
        // Using the spear's own y for the middle takes the height out, so this is the distance
        // over the ground.
        EXPECT_LT(glm::distance(place, {0, place.y, 7}), 18.5f) << yaw;
        EXPECT_LT(place.y, 5) << yaw;
        // Gives the spear back for the next direction and clears it from the scene; otherwise the
        // next round would find none to throw, or more than one lying about.
        thrown[0]->Owner().Get<Trekmont::ItemPickup>()->OnInteract(Me());
        Play(1);
        EXPECT_EQ(Count("Spear"), 1);
    }
}

}  // namespace
}  // namespace Velmora
