/*
 * Checks how health, hitboxes, a harmful area, hunger and stamina change a character, using people
 * built in code without a game scene. Make creates a person and writes each health event into one
 * list of short texts. Heard hands that list over and empties it, so an expectation covers just
 * what happened since the previous call, in order.
 */
#include <string>
#include <vector>

#include "engine/physics/Collider.h"
#include "engine/physics/Rigidbody.h"
#include "engine/scene/Scenes.h"
#include "engine/scene/Template.h"
#include "engine/testing/PlayTest.h"
#include "framework/Vitals/CharacterVitalModule.h"
#include "framework/Vitals/DamageInfo.h"
#include "framework/Vitals/HealthManager.h"
#include "framework/Vitals/Hitbox.h"
#include "framework/Vitals/StaminaController.h"
#include "framework/_Core/Character.h"
#include "framework/_Demo/DamageCharacterBehaviour.h"

namespace Trekmont {
namespace {

using Engine::SceneObject;

class VitalsTest : public Engine::PlayTest {
protected:
    /// A person with nothing but his health, and what `add` gives him.
    SceneObject& Make(const std::function<void(SceneObject&)>& add = {}) {
        // `add` runs while the object is being built, after the character and its health are
        // there, so added parts can rely on both.
        const Engine::Template person("person", [&add](SceneObject& object) {
            object.Add<Character>();
            object.Add<HealthManager>();
            if (add) add(object);
        });
        auto& object = person.Make();
        auto& health = *object.Get<HealthManager>();
        // The listeners are attached once the object exists, so events raised while it is built
        // are not in the list.
        health.onHealthChanged.Add(nullptr, [this](float value) { Note("health " + std::to_string(ToInt(value))); });
        health.onHealthRestored.Add(nullptr, [this](float by) { Note("restored " + std::to_string(ToInt(by))); });
        health.onMaxHealthChanged.Add(nullptr, [this](float max) { Note("most " + std::to_string(ToInt(max))); });
        health.onDamageTaken.Add(nullptr,
                                 [this](const auto& hit) { Note("hit " + std::to_string(ToInt(hit.Damage))); });
        health.onDeath.Add(nullptr, [this] { Note("dead"); });
        health.onRespawn.Add(nullptr, [this] { Note("back"); });
        return object;
    }
    static int ToInt(float value) { return Engine::RoundToInt(value); }
    void Note(std::string what) { heard.push_back(std::move(what)); }
    // Leaves an empty list behind. A call whose result is dropped therefore serves to forget what
    // was heard.
    std::vector<std::string> Heard() { return std::exchange(heard, {}); }
    using Story = std::vector<std::string>;

    Story heard;
};

TEST_F(VitalsTest, HealthManagerReportsEveryHealthChange) {
    auto& health = *Make().Get<HealthManager>();
    health.RestoreHealth(20);
    // Health is full at 100, so neither restoring nor a plain negative amount has any effect.
    health.ReceiveDamage(-5);
    EXPECT_TRUE(Heard().empty()) << "nothing changed";
    // Inside a DamageInfo the sign is dropped: -30 takes 30 and is reported as a hit of 30, after
    // the health event.
    health.ReceiveDamage(DamageInfo(-30));
    EXPECT_EQ(Heard(), (Story{"health 70", "hit 30"}));
    // Leaves 0.005 of the 70, which already counts as dead. A plain number carries no DamageInfo,
    // so no "hit" is reported.
    health.ReceiveDamage(69.995f);
    EXPECT_EQ(Heard(), (Story{"health 0", "dead"}));
    health.ReceiveDamage(DamageInfo(5));
    Heard();
    // The size of the amount counts here too: 100 is given back and the dead person returns. The
    // event passes on the amount as it was given, with its sign.
    health.RestoreHealth(-100);
    EXPECT_EQ(Heard(), (Story{"health 100", "back", "restored -100"}));
    // Health above the new maximum is cut down to it, and the maximum is reported first.
    health.SetMaxHealth(50);
    EXPECT_EQ(Heard(), (Story{"most 50", "health 50"}));

    health.isImmortal = true;
    health.ReceiveDamage(DamageInfo(25));
    EXPECT_EQ(Heard(), (Story{"hit 25"})) << "felt, but harmless";
    health.isImmortal = false;

    const auto saved = health.SaveMembers();
    // A maximum of 0 leaves no health, so this kills without any hit.
    health.SetMaxHealth(0);
    EXPECT_EQ(Heard(), (Story{"most 0", "health 0", "dead"}));
    const auto savedDead = health.SaveMembers();
    // Loading a living state brings him back silently, without "back" or "health". Loading a dead
    // one does report the death.
    health.LoadMembers(saved);
    EXPECT_TRUE(health.IsAlive());
    EXPECT_TRUE(Heard().empty());
    health.LoadMembers(savedDead);
    EXPECT_EQ(Heard(), (Story{"dead"})) << "and can be brought back";
}

TEST_F(VitalsTest, HitboxesMultiplyDamage) {
    auto& person = Make([](SceneObject& object) {
        auto& head = object.AddChild("head");
        // Without gravity the velocity measured below comes from the hit alone.
        head.Add<Engine::Rigidbody>().SetGravity(false);
        auto& box = head.Add<Hitbox>();
        box.m_IsCritical = true;
        box.m_DamageMultiplier = 2.5f;
    });
    auto& head = *person.Find("head");
    auto& box = *head.Get<Hitbox>();
    // 10 times 2.5 takes 25 of the 100, which leaves 75.
    EXPECT_EQ(box.HandleDamage(DamageInfo(10)), DamageResult::Critical);
    EXPECT_EQ(person.Get<HealthManager>()->Health(), 75);
    // Damage whose source is the hitbox's own character is ignored.
    EXPECT_EQ(box.HandleDamage(DamageInfo(10, person.Get<Character>())), DamageResult::Ignored);

    // 40 times 2.5 is 100, more than the 75 left. The deadly hit still pushes the head, to a speed
    // of about 3 along z, but a dead person takes no more hits.
    const DamageInfo last(40, head.Position(), {0, 0, 1}, 3, nullptr);
    box.HandleDamage(last);
    Play(0.1f);
    EXPECT_NEAR(head.Get<Engine::Rigidbody>()->Velocity().z, 3, 0.1f);
    EXPECT_EQ(box.HandleDamage(last), DamageResult::Ignored);
}

TEST_F(VitalsTest, FireHurtsEverybodyInIt) {
    auto& fire = Engine::Scenes::Add("fire");
    fire.Add<Engine::BoxCollider>().SetTrigger(true);
    fire.Add<Demo::DamageCharacterBehaviour>();
    const auto addBody = [](SceneObject& object) {
        object.Add<Engine::SphereCollider>();
        // Both people stand in the same place as the fire. Kinematic bodies are not pushed apart,
        // so they stay inside it.
        object.Add<Engine::Rigidbody>().SetKinematic(true);
    };
    const auto &one = Make(addBody), &other = Make(addBody);
    Play(0.8f);
    // Each has lost 2 after 0.8 seconds, so being there together neither shares nor doubles the
    // damage.
    for (const auto* person : {&one, &other}) EXPECT_EQ(person->Get<HealthManager>()->Health(), 98);
}

TEST_F(VitalsTest, WellFedCharacterHealsAndStarvingCharacterDies) {
    auto& person = Make([](SceneObject& object) { object.Add<HungerManager>(); });
    auto& health = *person.Get<HealthManager>();
    auto& hunger = *person.Get<HungerManager>();
    EXPECT_TRUE(hunger.HasMaxHunger());
    health.ReceiveDamage(50);
    // In one second hunger falls by 3, from 100 to 97, and a fed character gains 3 health, from 50
    // to 53.
    Play(1);
    EXPECT_NEAR(hunger.Value(), 97, 0.1f);
    EXPECT_NEAR(health.Health(), 53, 0.1f);

    hunger.SetMaxValue(40);
    EXPECT_EQ(hunger.Value(), 40);
    // With nothing left to eat the same rate works the other way: 53 becomes 50, and 20 more
    // seconds could take 60.
    hunger.SetValue(-3);
    Play(1);
    EXPECT_NEAR(health.Health(), 50, 0.1f);
    Play(20);
    EXPECT_FALSE(health.IsAlive());
    // Hunger stays at exactly 20 afterwards, because it stops falling once the character is dead.
    hunger.SetValue(20);
    Play(1);
    EXPECT_EQ(hunger.Value(), 20) << "the dead need nothing";
}

TEST_F(VitalsTest, StaminaRecoversAfterAPause) {
    auto& stamina = *Make([](SceneObject& object) {
                         object.Add<StaminaController>().m_DefaultState.ChangeRatePerSec = 0.2f;
                     }).Get<StaminaController>();
    stamina.Spend(0.6f);
    // Still 0.4 after 2.9 seconds. At 4 seconds it is 0.6, which is one second of recovery at 0.2,
    // so the pause lasts three seconds.
    Play(2.9f);
    EXPECT_NEAR(stamina.Stamina(), 0.4f, 1e-4f);
    Play(1.1f);
    EXPECT_NEAR(stamina.Stamina(), 0.6f, 0.01f);
    stamina.Spend(2);
    EXPECT_EQ(stamina.Stamina(), 0);
    // Spending stops at 0, but a value set directly may exceed 1. It is kept at first and has come
    // down to 1 after ten seconds.
    stamina.SetStamina(1.7f);
    EXPECT_EQ(stamina.Stamina(), 1.7f);
    Play(10);
    EXPECT_EQ(stamina.Stamina(), 1);
}

}  // namespace
}  // namespace Trekmont
