#include "engine/scene/SceneObject.h"
#include "engine/scene/Template.h"
#include "engine/testing/PlayTest.h"
#include "framework/Sleeping/ISleepHandler.h"
#include "framework/_Core/Character.h"
#include "framework/_Core/CharacterBehaviour.h"

namespace Trekmont {
namespace {

// The virtual base lets a class combine several module interfaces that inherit it this way and
// still have one ICharacterModule.
class IBag : public virtual ICharacterModule {};

/// Provides two module interfaces, and looks for another module during set-up.
class Bag : public CharacterBehaviour, public IBag, public ISleepHandler {
public:
    bool foundBag = false;
    void OnInitialized() override { foundBag = GetModule<IBag>() != nullptr; }
    Engine::Vec3 LastSleepPosition() const override { return {}; }
    Engine::Quat LastSleepRotation() const override { return Engine::NoRotation; }
    bool SleepActive() const override { return false; }
    void Sleep(ISleepingPlace&) override {}
    void StopSleeping() override {}
};

class CharacterTest : public Engine::PlayTest {};

TEST_F(CharacterTest, GetModuleReturnsTheFirstModuleWithTheInterface) {
    const Engine::Template person("person", [](Engine::SceneObject& object) {
        object.Add<Character>();
        auto& first = object.AddChild("hidden");
        first.SetActive(false);
        first.Add<Bag>();
        object.AddChild("second").Add<Bag>();
    });
    auto& object = person.Make();
    auto& character = *object.Get<Character>();
    auto* bag = object.Find("hidden")->Get<Bag>();
    EXPECT_EQ(character.GetModule<IBag>(), bag) << "also one that is switched off";
    EXPECT_EQ(character.GetModule<ISleepHandler>(), bag);
    EXPECT_EQ(character.AudioPlayer(), nullptr);
    // Checked before a single frame has run: modules are set up while the person is made, but the
    // character itself reports completion later.
    EXPECT_TRUE(bag->foundBag);

    int raised = 0;
    character.onInitialized.Add(nullptr, [&] { ++raised; });
    // Added between creation and the character's own initialization, to show that a latecomer is
    // set up too and the event is still raised once.
    object.Find("second")->AddChild("late").Add<Bag>();
    EXPECT_FALSE(character.IsInitialized());
    Frames(3);
    EXPECT_EQ(raised, 1);
    EXPECT_TRUE(object.Find("second/late")->Get<Bag>()->IsInitialized());
}

}  // namespace
}  // namespace Trekmont
