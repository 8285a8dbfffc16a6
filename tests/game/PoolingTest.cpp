/*
 * Checks pools that hand out copies of a template: how many they make, which copy comes next and
 * when copies go back by themselves. A pool prefers released copies, then makes new ones up to its
 * limit, and after that takes back the one that has been in use longest. The furniture pool adds
 * rules for saving, and the last test compares how two kinds of singleton treat a duplicate. SetUp
 * provides one PoolingManager for each test, and releases on a timer need frames to pass.
 */
#include <algorithm>
#include <set>

#include "engine/scene/SceneObject.h"
#include "engine/scene/Template.h"
#include "engine/scene/Time.h"
#include "engine/testing/PlayTest.h"
#include "framework/Pooling/IPoolObjectReset.h"
#include "framework/Pooling/ObjectPoolManager.h"
#include "framework/Pooling/PoolingManager.h"
#include "framework/SaveSystem/GameData.h"
#include "framework/SaveSystem/LevelManager.h"
#include "framework/SaveSystem/SaveableObject.h"
#include "legacy/Utility/SingletonZumo.h"
#include "tests/game/FinishSaving.h"

namespace Trekmont {
namespace {

using Engine::SceneObject;
using Engine::Scenes;
using Engine::Template;

class PoolingTest : public Engine::PlayTest {
protected:
    void SetUp() override {
        PlayTest::SetUp();
        manager = Scenes::Add("pools").Add<PoolingManager>();
    }
    Engine::Ref<PoolingManager> manager;
    // An empty object is enough here. Pools are given the address of the template, so it is a
    // member and lasts as long as the test.
    const Template spark{"spark", [](SceneObject&) {}};
};

TEST_F(PoolingTest, PoolSizesStayWithinLimits) {
    struct Case {
        int least, most, copies;
    };
    int number = 0;
    // A maximum below the minimum is raised to it (5 and 3 give 5), a large one is cut to 100, and
    // 2 and 4 are taken as they are.
    for (const auto& [least, most, copies] : {Case{5, 3, 5}, Case{1, 500, 100}, Case{2, 4, 4}}) {
        auto& pool = manager->CreatePool(&spark, least, most, std::to_string(++number));
        std::set<PoolableObject*> different;
        // 120 requests are more than the largest pool can serve with separate copies, so the set
        // ends up with exactly as many as the pool makes.
        for (int i = 0; i < 120; ++i) different.insert(pool.GetObject());
        EXPECT_EQ(std::ssize(different), copies);
    }
    ExpectError("object that is null");
    ExpectError("not initialized properly");
    EXPECT_EQ(manager->CreatePool(&spark, 0, 5, "refused").GetObject(), nullptr);
    // The name alone decides: pool "1" exists already, so it is returned and the other arguments,
    // even a null template, don't matter.
    EXPECT_EQ(&manager->CreatePool(&spark, 9, 9, "1"), &manager->CreatePool(nullptr, 0, 0, "1"));
}

TEST_F(PoolingTest, PoolReusesReleasedObjectsFirstThenTheOldest) {
    auto& pool = manager->CreatePool(&spark, 1, 3, "sparks");
    auto* first = pool.GetObject();
    auto* second = pool.GetObject();
    EXPECT_TRUE(manager->ReleaseObject(first));
    // The copy is back in the pool already, and a second release must not enter it twice, or two
    // callers could get the same object.
    EXPECT_FALSE(manager->ReleaseObject(first));
    EXPECT_FALSE(first->Owner().IsActive());
    EXPECT_EQ(pool.GetObject(), first);
    // The order of use is now second, first, third, since first counts as newly used after its
    // return. This makes second the oldest.
    auto* third = pool.GetObject();
    EXPECT_NE(third, first);

    // All are in use: the oldest is reused. One that was destroyed with its parent is replaced by a new one.
    EXPECT_EQ(pool.GetObject(), second);
    auto& cart = Scenes::Add("cart");
    // As a child of the cart, the copy is destroyed without the pool being asked. That leaves room
    // below the limit of 3, so a new copy is made instead of taking first away from its user.
    third->Owner().SetParent(&cart);
    cart.Destroy();
    Frames(1);
    auto* fourth = pool.GetObject();
    ASSERT_NE(fourth, nullptr);
    EXPECT_TRUE(fourth != first && fourth != second && fourth->Owner().IsActive());
}

TEST_F(PoolingTest, EffectsEndingTogetherAreReleasedInSeparateFrames) {
    auto& pool = manager->CreatePool(&spark, 3, 3, "sparks", 0.5f);
    std::vector<PoolableObject*> shown;
    for (int i = 0; i < 3; ++i) shown.push_back(pool.GetObject());
    const auto count = [&] {
        return std::ranges::count_if(shown, [](auto* copy) { return copy->Owner().IsActive(); });
    };
    // With time stopped, the 0.5 seconds of the effects don't pass, however long the test plays.
    Engine::Time::SetScale(0);
    Play(2);
    EXPECT_EQ(count(), 3);
    Engine::Time::SetScale(1);
    // All three are due at the same moment, but each frame may release one at most, so the count
    // goes down in steps such as 3, 2, 1, 0.
    for (int before = 3; before > 0; before = static_cast<int>(count())) {
        Frames(1);
        EXPECT_GE(count(), before - 1);
    }
    EXPECT_EQ(count(), 0);
}

TEST_F(PoolingTest, ReusedEffectLastsItsFullTimeAgain) {
    auto& pool = manager->CreatePool(&spark, 1, 1, "sparks", 1);
    auto* copy = pool.GetObject();
    Play(0.7f);
    // The only copy is in use, so it is taken again after 0.7 seconds and its full second starts
    // anew. It is still on at 1.4, which is 0.7 after the reuse, and off at 2.1.
    EXPECT_EQ(pool.GetObject(), copy);
    Play(0.7f);
    EXPECT_TRUE(copy->Owner().IsActive());
    Play(0.7f);
    EXPECT_FALSE(copy->Owner().IsActive());
}

/// Goes out by itself.
class Flame : public PoolableObject {
public:
    // Runs each time the copy is switched on, so every use queues a release of its own.
    void OnEnable() override { PoolingManager::Instance()->QueueObjectRelease(this, 0.5f); }
};

TEST_F(PoolingTest, PooledObjectCanQueueItsOwnRelease) {
    const Template flame("flame", [](SceneObject& object) { object.Add<Flame>(); });
    auto& pool = manager->CreatePool(&flame, 1, 2, "flames");
    // One copy may be made in advance and wait here. A release timed from then would come 0.2
    // seconds after the copy is handed out, but both must still burn at 0.4.
    Play(0.3f);
    const PoolableObject* copies[] = {pool.GetObject(), pool.GetObject()};
    Play(0.4f);
    for (const auto* copy : copies) EXPECT_TRUE(copy->Owner().IsActive());
    Play(0.3f);
    for (const auto* copy : copies) EXPECT_FALSE(copy->Owner().IsActive());
}

class Box : public Engine::Component, public IPoolObjectReset {
public:
    int resets = 0;
    void ResetWhenSendingPool() override { ++resets; }
};

TEST_F(PoolingTest, PooledFurnitureIsNotSavedAndIsReused) {
    auto& levels = Scenes::Add("levels").Add<LevelManager>();
    auto& furniture = Scenes::Add("furniture").Add<ObjectPoolManager>();
    const Template box("pooled box", [](SceneObject& object) {
        object.Add<SaveableObject>();
        object.Add<Box>();
    });
    Frames(1);
    // An ordinary object that is saved every time, so the counts below are one more than the
    // furniture saved.
    Scenes::Add("till").Add<SaveableObject>();
    const auto saved = [&] {
        levels.SaveGame();
        // The saved game is counted only once the saving is finished.
        Velmora::FinishSaving();
        return levels.CurrentGame()->Scene().Objects().size();
    };

    auto& first = furniture.GetItem(box, 1, 2, true);
    EXPECT_FALSE(first.IsActive());
    first.SetActive(true);
    auto& second = furniture.GetItem(box, 1, 2, false);
    EXPECT_NE(&second, &first);
    // The till and first. The copy fetched with false isn't saved.
    EXPECT_EQ(saved(), 2u);

    furniture.SendPool(first);
    // Sending the same object again has no effect, so it is reset once.
    furniture.SendPool(first);
    EXPECT_FALSE(first.IsActive());
    EXPECT_EQ(first.Get<Box>()->resets, 1);
    EXPECT_EQ(saved(), 1u);
    EXPECT_EQ(&furniture.GetItem(box, 1, 2, true), &first);
    EXPECT_NE(&furniture.GetItem(box, 1, 2, true), &first);

    // Made from the same template but not by the pool. It is destroyed instead of being taken in.
    auto& stranger = box.Make();
    furniture.SendPool(stranger);
    EXPECT_TRUE(stranger.IsBeingDestroyed());
}

class Spawner : public Hollwick::SingletonZumo<Spawner> {};

TEST_F(PoolingTest, DuplicateSingletonsAreRemoved) {
    Scenes::Add("hidden").SetActive(false);
    // A spawner on an inactive object doesn't count as the instance.
    Scenes::FindObject("hidden")->Add<Spawner>();
    EXPECT_EQ(Spawner::Instance(), nullptr);
    auto& first = Scenes::Add("first").Add<Spawner>();
    EXPECT_EQ(Spawner::Instance(), &first);
    first.Owner().Destroy();
    // Lets the first one disappear, so that only the next two compete.
    Frames(1);
    Scenes::Add("second").Add<Spawner>();
    Scenes::Add("third").Add<Spawner>();
    ExpectError("You have more than one Spawner in the scene");
    // With two present neither is chosen, and a frame later there is still no instance.
    EXPECT_EQ(Spawner::Instance(), nullptr);
    Frames(1);
    EXPECT_EQ(Spawner::Instance(), nullptr);

    // For this kind, the first instance stays.
    auto& copy = Scenes::Add("more pools");
    copy.Add<PoolingManager>();
    // The newcomer's whole object is given up already during Add, not just the component.
    EXPECT_TRUE(copy.IsBeingDestroyed());
    EXPECT_EQ(PoolingManager::Instance(), manager.Get());
}

}  // namespace
}  // namespace Trekmont
