/*
 * Throws goods and boxes about the shop, slides clothes down to the street and drops a paint
 * roller and a box, then checks where physics leaves them. In the throwing test TakeUp puts a
 * thing into the player's hands, the throw event sends it off, and the player's viewpoint and
 * angles go into a list. After a few places the list is worked off: time runs on, CanBeFound
 * judges each resting place, and the things are destroyed. The other tests pose their objects
 * directly and look at height or tilt.
 */
#include "content/furniture/Boxes.h"
#include "content/furniture/Furniture.h"
#include "engine/physics/Collider.h"
#include "engine/physics/Physics.h"
#include "engine/physics/Rigidbody.h"
#include "engine/scene/Scenes.h"
#include "engine/scene/Template.h"
#include "engine/scene/Tween.h"
#include "framework/Abilities/IProductsHandler.h"
#include "framework/Camera/ILookHandler.h"
#include "framework/Input/KeyboardEvents.h"
#include "framework/Movement/ICharacterMotor.h"
#include "store/Game/Buildable/Placeable.h"
#include "store/Game/Carryable/Carryable.h"
#include "store/Game/PaintingSystem/PaintRollerCarryable.h"
#include "store/Game/Products/ProductsInfo.h"
#include "tests/game/ShopFloor.h"
#include "tests/game/ShopPlayTest.h"

namespace Velmora::Game {
namespace {

using Engine::MaskOf;
using Engine::Physics;
using Engine::SceneObject;
using Engine::Vec3;
namespace Layers = Engine::Layers;

class ThrowingTest : public ShopPlayTest {
protected:
    static constexpr Engine::LayerMask solid =
        MaskOf(Layers::Default, Layers::Ground, Layers::Wall, Layers::Furniture, Layers::Building);

    // Calls GamePlayTest's set-up by name, so any set-up of ShopPlayTest's own is bypassed and the
    // scene has to be loaded here.
    void SetUp() override {
        GamePlayTest::SetUp();
        Load("Store");
        PassWelcome();
    }

    /// Furniture can be moved out of the way; walls and closed doors can't.
    static bool IsFree(const Engine::Collider& there) { return there.Owner().GetInParents<Placeable>(); }
    // The ray stops 0.2 m short of `to`, so that the surface the thing rests on or against doesn't
    // count as an obstacle. With no hits at all, all_of is true and the way is free.
    static bool IsFree(Vec3 from, Vec3 to) {
        const auto between =
            Physics::RaycastAll(from, glm::normalize(to - from), glm::distance(from, to) - 0.2f, solid);
        return std::ranges::all_of(between, [](const Engine::RayHit& hit) { return IsFree(*hit.collider); });
    }
    static bool CanStand(Vec3 eyes) {
        const auto there =
            Physics::OverlapBox(eyes - Vec3(0, 0.7f, 0), {0.25f, 0.85f, 0.25f}, Engine::NoRotation, solid);
        return std::ranges::all_of(there, [](const Engine::Collider* one) { return IsFree(*one); });
    }
    /// Whether the thrower needs only a few steps to see it.
    static bool CanBeFound(const SceneObject& thing, Vec3 thrower) {
        const Vec3 middle = thing.PointToWorld(thing.Get<Engine::BoxCollider>()->Centre());
        if (IsFree(thrower, middle)) return true;
        // Tries 36 directions at each of four distances around the thing, nearest first, with the
        // eyes at the thrower's height. A spot counts if the player fits there, can get to it in a
        // straight line from where he threw, and sees the thing from it.
        for (const float distance : {0.7f, 1.0f, 1.4f, 1.8f}) {
            for (float turn = 0; turn < 360; turn += 10) {
                const Vec3 way = Engine::FromEuler({0, turn, 0}) * Engine::Forward * distance;
                const Vec3 eyes = Vec3(middle.x, thrower.y, middle.z) + way;
                if (CanStand(eyes) && IsFree(thrower, eyes) && IsFree(eyes, middle)) return true;
            }
        }
        return false;
    }

    // Of eight consecutive numbers, one gives a storage box, one a furniture box and six a
    // product; 11, for example, leaves 3 after division by 8 and so takes product 11 of 12.
    static SceneObject& TakeUp(int number) {
        const Vec3 place = Me().Owner().Position();
        if (number % 8 < 2) {
            auto& box = (number % 8 == 0 ? Furniture::StorageBox : Boxes::FurnitureBox).Make(place);
            box.Get<Carryable>()->Carry(Me());
            return box;
        }
        auto& product =
            ShopFloor::Product(static_cast<std::size_t>(number) % 12).productData.productPrefab->Make(place);
        Hands().StartFillable();
        Hands().GetProducts(*product.Get<ProductsInfo>());
        // A tween still running under this id could go on moving the product after its position is
        // set, so it is stopped first.
        Engine::Tween::Kill(product.Get<ProductsInfo>()->InstanceId());
        product.SetLocalPosition({0, 0, 0});
        return product;
    }
};

/// From every free place in the shop and on the pavement, half a metre apart, in all directions, up and down.
TEST_F(ThrowingTest, ThrownObjectsCanAlwaysBeFoundAgain) {
    struct Throw {
        Engine::Ref<SceneObject> thing;
        Vec3 from;
        int yaw, pitch;
    };
    std::vector<Throw> thrown;
    int number = 0;
    const auto look = [&] {
        Play(3, 0.05f);
        for (const auto& [thing, from, yaw, pitch] : thrown) {
            const Vec3 place = thing->Position();
            // The height is tested first: a thing that has sunk through the floor fails without a
            // search for a viewpoint.
            EXPECT_TRUE(place.y > -0.2f && CanBeFound(*thing, from))
                << thing->name << ", thrown from " << from.x << ", " << from.z << " at " << yaw << " degrees, " << pitch
                << " down, is at " << place.x << ", " << place.y << ", " << place.z;
            thing->Destroy();
        }
        thrown.clear();
        Frames(1);
    };
    for (float x = -6.5f; x < 4.5f; x += 0.5f) {
        for (float z = -1.3f; z < 8.4f; z += 0.5f) {
            // Stricter than CanStand: here furniture in the way rules a place out too.
            if (!Physics::OverlapBox({x, 1, z}, {0.25f, 0.9f, 0.25f}, Engine::NoRotation, solid).empty()) continue;
            for (int yaw = 0; yaw < 360; yaw += 45) {
                // Numbers 1 to 5 give pitches of -25, 0, 25, 50 and -50 degrees. As 5 and 8 have
                // no common factor, each yaw meets each pitch once in 40 throws.
                const int pitch = (++number % 5 - 2) * 25;
                Me().characterMotor->Teleport({x, 0.02f, z}, Engine::NoRotation);
                Me().lookHandler->SetLook(static_cast<float>(yaw), static_cast<float>(pitch));
                auto& thing = TakeUp(number);
                Play(0.4f, 0.04f);
                Trekmont::KeyboardEvents::CarryThrowButtonClickEvent();
                thrown.push_back({thing, Me().ViewTransform()->Position(), yaw, pitch});
                Frames(2);
            }
            // Each free place adds eight throws, so this happens at 24, after every third one. The
            // call behind the loops deals with the remainder.
            if (thrown.size() > 20) look();
        }
    }
    look();
    // Guards against a sweep that finds hardly any free place: at least 188 are needed, as 188 * 8
    // = 1504.
    EXPECT_GT(number, 1500);
}

/// They slide down the houses across, an end of the street, or a kerb.
TEST_F(ThrowingTest, ClothesDoNotSlipIntoTheGround) {
    constexpr float Across = -16.9f, Kerb = -7.3f, South = -22, North = 30;
    std::vector<Engine::Ref<SceneObject>> clothes;
    const auto slide = [&](float x, float z, float yaw) {
        // The lean of 70 degrees is applied first and then turned by the yaw, so the piece leans
        // the same way relative to whatever it slides along.
        const auto leaning = Engine::FromEuler({0, yaw, 0}) * Engine::FromEuler({70, 0, 0});
        const auto& kind = ShopFloor::Product(clothes.size() % 6).productData;
        auto& piece = kind.productPrefab->Make({x, 0.7f, z}, leaning);
        piece.Get<ProductsInfo>()->MoveTo(ProductPlace::Floor);
        piece.Get<Engine::Rigidbody>()->SetVelocity({0, -6, 0});
        clothes.emplace_back(piece);
    };
    for (float z = South + 1; z < North; ++z) {
        slide(Across + 0.02f, z, 90);
        slide(Kerb, z, 90);
    }
    for (float x = Across + 1; x < Kerb; ++x) {
        slide(x, South + 0.02f, 0);
        slide(x, North - 0.02f, 0);
    }
    Play(3);
    for (const auto& piece : clothes) {
        const Vec3 place = piece->Position();
        EXPECT_GT(place.y, -0.13f) << piece->name << " at " << place.x << ", " << place.z;
    }
}

/// Also if it lands on its handle, on its sleeve or on the sleeve's end.
TEST_F(ThrowingTest, PaintRollerAlwaysLandsLyingFlat) {
    auto& roller = Engine::Scenes::FindFirst<PaintRollerCarryable>()->Owner();
    for (const Vec3 turn : {Vec3(88, 0, 0), {-88, 0, 0}, {0, 0, 88}, {0, 0, -88}}) {
        roller.SetPose({-1, 1, 1}, Engine::FromEuler(turn));
        roller.Get<Engine::Rigidbody>()->SetVelocity({0, -30, 0});
        Play(4);
        // The absolute value accepts either side up; 0.9 allows a tilt of about 26 degrees.
        EXPECT_GT(std::abs((roller.Rotation() * Engine::Up).y), 0.9f) << turn.x << ", " << turn.z;
    }
}

TEST_F(ThrowingTest, BoxThatFallsOutOfTheWorldComesBack) {
    // It starts below the shop and gravity can only take it further down, so it passes only if the
    // game itself brings it back up.
    const auto& box = Furniture::StorageBox.Make({0, -20, 0});
    Play(3);
    EXPECT_GT(box.Position().y, -0.1f);
}

}  // namespace
}  // namespace Velmora::Game
