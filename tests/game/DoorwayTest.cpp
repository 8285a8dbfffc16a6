/*
 * Plays in the shop to check that its entrance stays usable. One test sets loose boxes in the
 * doorway and sends a customer through, before and after saving and continuing. The other tries to
 * place furniture around the door and compares the controller's reason for refusing each spot with
 * a table. Both also ask the navigation for paths between two points, after playing on for a
 * moment with the pieces in their new places.
 */
#include "content/furniture/Boxes.h"
#include "content/furniture/Furniture.h"
#include "engine/navigation/Navigation.h"
#include "framework/Abilities/IPlaceableController.h"
#include "store/Game/Buildable/Placeable.h"
#include "store/Game/Customer/CustomerShop.h"
#include "tests/game/ShopPlayTest.h"

namespace Velmora {
namespace {

using Engine::Template;
using Engine::Vec3;

class DoorwayTest : public ShopPlayTest {
protected:
    /// Sends somebody in who looks round and leaves.
    void ExpectVisit() {
        // Sending a customer needs a product and a count, so his list of purchases is emptied
        // right after.
        auto& customer = SendCustomer(AllGoods().front()->Product(), 1);
        customer.BuyModelList.clear();
        // He may be destroyed while the game plays on, so he is held by a Ref that can be tested
        // before each use.
        const Engine::Ref<Engine::SceneObject> visitor(customer.Owner());
        EXPECT_TRUE(PlayUntil([&] { return visitor->Position().x > -3; }, 20, 0.05f)) << "he stays outside";
        // Being gone counts as having left, and so does standing 2.5 beyond the line at x = -3
        // that he crossed on his way in.
        EXPECT_TRUE(PlayUntil([&] { return !visitor || visitor->Position().x < -5.5f; }, 60, 0.05f)) << "he is shut in";
        if (visitor) visitor->Destroy();
    }
};

TEST_F(DoorwayTest, BoxesInTheDoorwayDoNotBlockCustomers) {
    EnterQuietShop(true);
    OpenShop();
    Boxes::FurnitureBox.Make({-5.2f, 0.02f, 1.5f});
    Furniture::StorageBox.Make({-4.6f, 0.02f, 1.5f}, Engine::FromEuler({0, 90, 0}));
    auto& last = Furniture::StorageBox.Make({-4.1f, 0.02f, 1.4f}, Engine::FromEuler({0, 70, 0}));
    Play(1);
    ExpectVisit();

    Engine::NavPath path;
    // The box now stands halfway between the two ends of the path. A straight path has two
    // corners, its ends, so more than two mean a detour.
    last.SetPosition({-2.6f, 0.02f, 0.4f});
    Play(1);
    ASSERT_TRUE(Engine::Navigation::FindPath({-3.4f, 0, 0.4f}, {-1.8f, 0, 0.4f}, path));
    EXPECT_GT(path.Corners().size(), 2) << "elsewhere, people go round it";
    // Again the box is between both ends, but here it is enough that a path exists; its shape
    // isn't checked.
    last.SetPosition({4.6f, 0.02f, 6});
    Play(1);
    EXPECT_TRUE(Engine::Navigation::FindPath({3.9f, 0, 6}, {5.6f, 0, 6}, path)) << "into the storage room";

    SaveAndContinueQuietly();
    ExpectVisit();
}

TEST_F(DoorwayTest, FurnitureCannotBlockTheEntrance) {
    EnterQuietShop(true);
    // Each row gives the piece, the spot it is aimed at, where the player looks from, and the
    // expected reason, which is empty if the piece may stand there. The order matters: pieces that
    // are placed stay for the later rows, while refused ones are destroyed.
    const struct {
        const Template& piece;
        Vec3 place, from;
        std::string refusal;
    } cases[]{
        {Furniture::Stool, {-4.2f, 0, 1.5f}, {-2.7f, 0, 1.5f}, "CustomersComeIn"},
        {Furniture::StorageBox, {-4.6f, 0, 1.5f}, {-3.1f, 0, 1.5f}, "CustomersComeIn"},
        {Furniture::TallPlant, {-5.3f, 0, 1.5f}, {-6.8f, 0, 1.5f}, "CustomersComeIn"},
        {Furniture::Stool, {-3.65f, 0, 0.7f}, {-2.2f, 0, 0.4f}, "InTheWay"},  // in the open door
        {Furniture::Rug, {-3.5f, 0, 1.5f}, {-1.5f, 0, 1.5f}, ""},
        {Furniture::Stool, {-4, 0, -0.3f}, {-3.6f, 0, 1.7f}, ""},  // seen through the glass of the door
        {Furniture::ClothesShelf, {-2.9f, 0, 0.6f}, {-1.2f, 0, 0.4f}, "CustomersComeIn"},  // in front of the sign
        {Furniture::Table, {-3.1f, 0, 1.5f}, {-1.4f, 0, 1.2f}, ""},
    };
    for (const auto& [piece, place, from, refusal] : cases) {
        auto& object = piece.Make({-7, 0, -3});
        object.Get<Game::Placeable>()->StartMove(true);
        LookAt(place, from);
        Play(0.5f);
        // No reason comes back as null, which is compared as an empty string.
        const auto* reason = Me().buildableControllerNew->WhyNot();
        EXPECT_EQ(reason ? reason : "", refusal) << piece.Name();
        if (refusal.empty()) {
            Press("Place");
        } else {
            Me().buildableControllerNew->HandOver();
            object.Destroy();
        }
        Play(0.5f);
    }
    Engine::NavPath path;
    // The rug, the stool and the table placed above are all still there when this path is sought.
    EXPECT_TRUE(Engine::Navigation::FindPath({-6, 0, 1.5f}, {-2, 0, 0.2f}, path)) << "past a table before the door";
}

}  // namespace
}  // namespace Velmora
