/*
 * Checks queries, rigid bodies, triggers and a walking character against scenes made of boxes. A
 * box without a rigid body stands still, and adding one makes it move as the loop runs. Queries
 * see a changed scene immediately, while forces and most contact events need steps of 0.02
 * seconds. The character is moved directly by its tests, so bodies around it stay put unless the
 * loop is stepped as well. Events are written down as short strings, whose order and number are
 * part of what is checked.
 */
#include "engine/core/Random.h"
#include "engine/physics/CharacterController.h"
#include "engine/physics/Collider.h"
#include "engine/physics/IContactListener.h"
#include "engine/physics/Physics.h"
#include "engine/physics/Rigidbody.h"
#include "engine/scene/Loop.h"
#include "engine/scene/Time.h"
#include "tests/engine/EngineTest.h"

namespace Engine {
namespace {

class PhysicsTest : public EngineTest {
protected:
    void SetUp() override { Physics::Start(); }
    // The position is the box's middle and the angles are in degrees. Returns the collider, whose
    // Owner() leads to the object for adding a body or moving it.
    static BoxCollider& Box(Vec3 position, Vec3 size, Vec3 euler = Vec3(0)) {
        auto& object = Scenes::Add("box");
        object.SetPose(position, FromEuler(euler));
        auto& box = object.Add<BoxCollider>();
        box.SetSize(size);
        return box;
    }
};

void ExpectNear(Vec3 a, Vec3 b, float tolerance = 1e-3f) {
    EXPECT_LT(glm::distance(a, b), tolerance)
        << a.x << " " << a.y << " " << a.z << " is not " << b.x << " " << b.y << " " << b.z;
}

TEST_F(PhysicsTest, RaycastSeesChangesAtOnceAndIgnoresTheColliderItStartsIn) {
    auto& inner = Box({0, 0, 0}, {1, 1, 1});
    auto& target = Box({0, 0, 5}, {2, 2, 2});
    // The direction is not of length 1, yet the distance comes out in metres: the box's near face
    // is at 5 - 1 = 4.
    auto hit = Physics::Raycast({0, 0, 0}, {0, 0, 3});
    ASSERT_TRUE(hit);
    EXPECT_EQ(hit->collider, &target);
    EXPECT_FLOAT_EQ(hit->distance, 4);
    ExpectNear(hit->normal, -Forward);

    // No step is run between these changes. The near face goes to 8 - 1 = 7, to 8 - 2 = 6 with a
    // depth of 4, and back to 7 when that is halved.
    target.Owner().SetPosition({0, 0, 8});
    EXPECT_FLOAT_EQ(Physics::Raycast(Vec3(0), Forward)->distance, 7);
    target.SetSize({2, 2, 4});
    EXPECT_FLOAT_EQ(Physics::Raycast(Vec3(0), Forward)->distance, 6);
    target.Owner().SetLocalScale(0.5f);
    EXPECT_FLOAT_EQ(Physics::Raycast(Vec3(0), Forward)->distance, 7);
    target.Owner().SetLayer(Layers::Wall);
    EXPECT_FALSE(Physics::Raycast(Vec3(0), Forward, 100, MaskOf(Layers::Default)));
    target.SetTrigger(true);
    EXPECT_FALSE(Physics::Raycast(Vec3(0), Forward));
    EXPECT_TRUE(Physics::Raycast(Vec3(0), Forward, 100, AllLayers, Triggers::Hit));
    target.SetTrigger(false);
    target.SetEnabled(false);
    EXPECT_FALSE(Physics::Raycast(Vec3(0), Forward));
    // From outside, the box that was ignored as the ray's starting place is hit like any other.
    EXPECT_EQ(Physics::Raycast({0, 0, -3}, Forward)->collider, &inner);
}

/// Nearly parallel faces are the hardest.
TEST_F(PhysicsTest, EvenTheSlightestOverlapIsFound) {
    // Its face towards the probes is at x = 25. Turned by about 90 degrees, a probe points its
    // long half of 1.79 m at that face and reaches 1 to 29 mm into it.
    Box({27.5f, 2.975f, 9.3f}, {5, 5.95f, 6});
    constexpr Vec3 Half{0.8f, 0.6f, 1.79f};
    int missed = 0;
    for (float turn = 85; turn < 95; turn += 0.29f)
        for (float deep = 0.001f; deep < 0.03f; deep += 0.001f)
            for (const float aside : {0.0f, 1.7f})
                missed += Physics::OverlapBox({25 - Half.z + deep, 0.74f, 9.3f + aside}, Half, FromEuler({0, turn, 0}))
                              .empty();
    EXPECT_EQ(missed, 0);
}

TEST_F(PhysicsTest, OverlapsAreExactAndListedOldestFirst) {
    auto& first = Box({0, 0, 0}, {2, 1, 0.5f}, {0, 45, 0});
    auto& second = Box({0, 0, 3}, {1, 1, 1});
    const auto at = [](Vec3 centre, Vec3 half, float turn = 0) {
        return Physics::OverlapBox(centre, half, FromEuler({0, turn, 0}));
    };
    using Found = std::vector<Collider*>;
    EXPECT_EQ(at({0, 0, 1.5f}, {2, 0.1f, 1.2f}), (Found{&first, &second}));
    // The box's long side runs along +x -z. This place is 0.85 m across the thin side, whose half
    // is 0.25 m, while the next one is 0.85 m along the long side, whose half is 1 m.
    EXPECT_EQ(at({0.6f, 0, 0.6f}, Vec3(0.1f)), Found()) << "inside its bounds, but beside the turned box";
    EXPECT_EQ(at({0.6f, 0, -0.6f}, Vec3(0.1f)), Found{&first});
    EXPECT_EQ(at({1, 0, 3}, Vec3(0.5f)), Found()) << "flush side by side";
    EXPECT_EQ(at({0.999f, 0, 3}, Vec3(0.5f)), Found{&second});
    // Unturned it would end at x = 0.7, but its corner reaches 0.707 m and so gets to 0.493, just
    // inside the other box's face at 0.5.
    EXPECT_EQ(at({1.2f, 0, 3}, Vec3(0.5f), 45), Found{&second}) << "reaches over with its corner";
    // The corner at (0.5, 3.5) is 0.424 m from the sphere's centre, between the two radii.
    EXPECT_EQ(Physics::OverlapSphere({0.8f, 0, 3.8f}, 0.4f), Found()) << "past the corner";
    EXPECT_EQ(Physics::OverlapSphere({0.8f, 0, 3.8f}, 0.43f), Found{&second});
}

TEST_F(PhysicsTest, SphereCastStopsWhereTheSurfacesTouch) {
    auto& wall = Box({0, 0, 5}, {2, 2, 2});
    auto hit = Physics::SphereCast(Vec3(0), 0.5f, Forward, 10);
    ASSERT_TRUE(hit);
    EXPECT_NEAR(hit->distance, 3.5f, 1e-3f);
    ExpectNear(hit->point, {0, 0, 4});
    hit = Physics::SphereCast({1.3f, 0, 0}, 0.5f, Forward, 10);
    ASSERT_TRUE(hit) << "grazes the edge";
    // The centre passes 0.3 m beside the edge, so the sphere touches when it is sqrt(0.5² - 0.3²)
    // = 0.4 m short of the face at 4.
    EXPECT_NEAR(hit->distance, 4 - 0.4f, 1e-3f);
    EXPECT_FALSE(Physics::SphereCast({1.51f, 0, 0}, 0.5f, Forward, 10));
    EXPECT_FALSE(Physics::SphereCast(wall.Owner().Position(), 0.5f, Forward, 10)) << "starts inside";
}

/// Writes down what it hears: + enter, . stay, - exit; collisions in capitals.
class Hearer : public Component, public IContactListener {
public:
    std::string heard;
    float hardest = 0;
    Vec3 normal{0};
    void OnTriggerEnter(Collider& other) override { heard += "+" + other.Owner().name; }
    void OnTriggerStay(Collider&) override { heard += "."; }
    void OnTriggerExit(Collider& other) override { heard += "-" + other.Owner().name; }
    void OnCollisionEnter(const Contact& contact) override {
        heard += "+HIT";
        normal = contact.normal;
        // Replaced at each hit, so it holds the speed of the latest one.
        hardest = glm::length(contact.relativeVelocity);
    }
    void OnCollisionExit(Collider&) override { heard += "-HIT"; }
    // Empties the record, so that each check sees only what was heard since the last one.
    std::string Take() { return std::exchange(heard, {}); }
};

TEST_F(PhysicsTest, RestingBodyFallsAgainWhenItsSupportIsRemoved) {
    Box({0, -0.5f, 0}, {10, 1, 10});
    auto& table = Box({0, 0.5f, 0}, {1, 1, 1});
    auto& holder = Scenes::Add("holder");
    // A parent that is turned and scaled, so that the body's fall in world space has to be turned
    // back into its place under the parent.
    holder.SetPose({0, 2, 0}, FromEuler({0, 90, 0}));
    holder.SetLocalScale(2);
    auto& parcel = Box({0, 2, 0}, {0.4f, 0.2f, 0.4f});
    parcel.SetCentre({0, 0.1f, 0});  // its origin is at its bottom
    parcel.Owner().SetParent(&holder);
    auto& body = parcel.Owner().Add<Rigidbody>();
    auto& hearer = parcel.Owner().Add<Hearer>();

    Loop::Run(0.4f);
    EXPECT_NEAR(body.Velocity().y, -9.81f * 0.4f, 0.2f);
    Loop::Run(2);
    ExpectNear(parcel.Owner().Position(), {0, 1, 0}, 0.01f);
    EXPECT_EQ(body.Velocity(), Vec3(0));
    EXPECT_EQ(hearer.Take(), "+HIT");
    // It falls 1 m, from 2 to the table's top at 1, and so hits at sqrt(2 · 9.81 · 1) = 4.43 m/s.
    EXPECT_NEAR(hearer.hardest, std::sqrt(2 * 9.81f), 0.3f) << "as hard as the fall was";
    ExpectNear(hearer.normal, Up);

    table.SetEnabled(false);
    // The end of contact is reported while the table is being switched off, without a step. The
    // resting body then has to be woken, or it would hang in the air.
    EXPECT_EQ(hearer.Take(), "-HIT");
    Loop::Run(2);
    ExpectNear(parcel.Owner().Position(), {0, 0, 0}, 0.01f);
    // The holder goes up by 1 m, from 2 to 3, and so does the parcel from the floor.
    holder.SetPosition({0, 3, 0});
    Loop::Run(0.02f);
    EXPECT_NEAR(parcel.Owner().Position().y, 1, 0.01f) << "a body goes where its parent is put";
}

TEST_F(PhysicsTest, APileSettlesWhenSomethingIsTakenOutOfIt) {
    Box({0, -0.5f, 0}, {10, 1, 10});
    std::vector<BoxCollider*> pile;
    for (int i = 0; i < 4; ++i) {
        // Boxes 0.2 m high with centres at 0.1, 0.3, 0.5 and 0.7. Each one taken out below must
        // lower the top by 0.2, in whichever of the following ways it goes.
        pile.push_back(&Box({0, 0.1f + 0.2f * static_cast<float>(i), 0}, {0.4f, 0.2f, 0.4f}));
        pile.back()->Owner().Add<Rigidbody>();
    }
    const auto top = [&] { return pile.back()->Owner().Position().y; };
    Loop::Run(3);
    EXPECT_NEAR(top(), 0.7f, 0.02f);

    pile[0]->Owner().Get<Rigidbody>()->SetKinematic(true);
    pile[0]->SetEnabled(false);
    Loop::Run(1);
    EXPECT_NEAR(top(), 0.5f, 0.02f) << "into a hand";
    pile[1]->Owner().SetPosition({2, 0.1f, 0});
    Loop::Run(1);
    EXPECT_NEAR(top(), 0.3f, 0.02f) << "put elsewhere";
    pile[2]->Owner().Destroy();
    Loop::Run(1);
    EXPECT_NEAR(top(), 0.1f, 0.02f) << "gone for good";

    auto& lift = Box({0, 1, 0}, {1, 0.2f, 1});
    // Rests with its centre at 1.2, as the lift's top is at 1.1. The lift has no body of its own,
    // yet moving it must wake what lies on it.
    pile[3]->Owner().SetPosition({0, 1.2f, 0});
    Loop::Run(2);
    ASSERT_NEAR(top(), 1.2f, 0.02f);
    lift.Owner().SetPosition({3, 1, 0});
    Loop::Run(1);
    EXPECT_NEAR(top(), 0.1f, 0.02f) << "what stood still has moved";
}

TEST_F(PhysicsTest, FrozenAndKinematicBodiesIgnoreForcesAndGravity) {
    auto& shelf = Box({0, 5, 0}, {1, 1, 1});
    auto& body = shelf.Owner().Add<Rigidbody>();
    body.SetConstraints(FreezeAll);
    Loop::Run(0.2f);
    EXPECT_EQ(shelf.Owner().Position(), Vec3(0, 5, 0));
    body.SetConstraints(FreezeRotation | FreezePositionX | FreezePositionZ);
    // The push along x is held back by the frozen axis, while gravity still pulls along y, which
    // is free.
    body.AddForce({400, 0, 0});
    Loop::Run(0.2f);
    EXPECT_LT(shelf.Owner().Position().y, 4.9f);
    EXPECT_EQ(shelf.Owner().Position().x, 0);
    body.SetKinematic(true);
    const Vec3 held = shelf.Owner().Position();
    Loop::Run(0.2f);
    EXPECT_EQ(shelf.Owner().Position(), held);
    EXPECT_EQ(body.Velocity(), Vec3(0));
}

TEST_F(PhysicsTest, SpinningBodyStopsWhenItsRotationIsFrozen) {
    auto& top = Box({0, 5, 0}, {1, 1, 1}).Owner();
    auto& body = top.Add<Rigidbody>();
    body.SetGravity(false);
    body.SetAngularVelocity({0, 3, 0});
    Loop::Run(0.2f);
    const auto turned = top.Rotation();
    EXPECT_NE(turned, NoRotation);
    // Freezing has to stop a spin that is already under way, not only new torque. The rotation is
    // compared exactly, so not even a trace may be left.
    body.SetConstraints(FreezeRotation);
    Loop::Run(0.2f);
    EXPECT_EQ(top.Rotation(), turned);
    body.AddTorque({0, 50, 0});
    Loop::Run(0.2f);
    EXPECT_EQ(top.Rotation(), turned);
}

TEST_F(PhysicsTest, ForceActsOnlyDuringTheNextStep) {
    auto& body = Box({0, 5, 0}, {1, 1, 1}, {0, 90, 0}).Owner().Add<Rigidbody>();
    body.SetGravity(false);
    body.SetMass(4);
    // Turned by 90 degrees, the box's own forward is +x, so the push of 400 on a mass of 4 gives 2
    // m/s in one step of 0.02 s.
    body.AddRelativeForce({0, 0, 400});
    Loop::Run(0.02f);
    ExpectNear(body.Velocity(), {400 * 0.02f / 4, 0, 0});
    body.AddForce({0, 8, 0}, ForceMode::Impulse);
    body.AddForce({0, 0, 3}, ForceMode::VelocityChange);
    Loop::Run(0.02f);
    // x is still 2, where a force that went on would have made it 4. The impulse of 8 is divided
    // by the mass, and the change of velocity is not.
    ExpectNear(body.Velocity(), {2, 2, 3});
}

TEST_F(PhysicsTest, ThrownThingsStopAtThinWalls) {
    Box({0, 0, 2}, {4, 4, 0.05f});
    auto& shoe = Box({0, 0, 0}, {0.1f, 0.1f, 0.3f}).Owner();
    auto& body = shoe.Add<Rigidbody>();
    body.SetGravity(false);
    // That is 0.8 m in each step, sixteen times the wall's thickness, so testing only where each
    // step ends could miss the wall.
    body.SetVelocity({0, 0, 40});
    Loop::Run(0.5f);
    EXPECT_LT(shoe.Position().z, 2);
}

TEST_F(PhysicsTest, SimulationGivesTheSameResultEveryTime) {
    const auto play = [] {
        Box({0, -0.5f, 0}, {20, 1, 20});
        std::vector<SceneObject*> boxes;
        for (int i = 0; i < 30; ++i) {
            const float turn = static_cast<float>(i);
            // Each box is turned differently and a little off the one below, so that the pile
            // tumbles and small differences would grow.
            boxes.push_back(&Box({turn * 0.02f, 0.3f + turn * 0.4f, 0}, Vec3(0.3f), {turn * 7, turn * 13, 0}).Owner());
            boxes.back()->Add<Rigidbody>();
        }
        Loop::Run(3);
        std::vector<Vec3> places;
        for (const auto* box : boxes) places.push_back(box->Position());
        // Empties the scene, so that the second run starts as the first did. Places are compared
        // exactly.
        Scenes::Shutdown();
        return places;
    };
    EXPECT_EQ(play(), play());
}

TEST_F(PhysicsTest, TriggerReportsEachEnterAndExitOnce) {
    auto& zone = Box({0, 0, 0}, {2, 2, 2});
    zone.SetTrigger(true);
    auto& hearer = zone.Owner().Add<Hearer>();
    auto& wall = Box({1, 0, 0}, {1, 1, 1});
    Loop::Run(0.1f);
    EXPECT_EQ(hearer.Take(), "") << "what stands still on both sides is no news";

    auto& guest = Scenes::Add("guest");
    guest.SetPosition({0, -0.8f, 0});
    auto& walker = guest.Add<CharacterController>();
    Loop::Run(0.06f);
    // Three steps: one enter, then one stay for each step after it.
    EXPECT_EQ(hearer.Take(), "+guest..");
    walker.SetEnabled(false);
    EXPECT_EQ(hearer.Take(), "-guest");
    walker.SetEnabled(true);
    Loop::Run(0.02f);
    guest.SetPosition({0, -0.8f, 5});
    Loop::Run(0.04f);
    // Enters during one step and is gone by the next, so no stay comes between.
    EXPECT_EQ(hearer.Take(), "+guest-guest");
    guest.SetPosition({0, -0.8f, 0});
    Loop::Run(0.02f);
    guest.Destroy();
    Loop::Run(0.04f);
    // Destroying takes effect later than switching off: one more stay is heard, then the exit. The
    // listener reads the guest's name at the exit, so the guest must still exist then.
    EXPECT_EQ(hearer.Take(), "+guest.-guest");

    // With a body the zone counts as something that moves, so the wall that overlapped it all
    // along is now reported.
    zone.Owner().Add<Rigidbody>().SetKinematic(true);
    Loop::Run(0.04f);
    EXPECT_EQ(hearer.Take(), "+box.") << "a carried trigger sees walls";
    // Ignoring a pair that already overlaps ends it with an exit, just like parting.
    Physics::IgnoreCollision(zone, wall);
    Loop::Run(0.04f);
    EXPECT_EQ(hearer.Take(), "-box");
}

/// Moves its guest when it is entered, and looks around there at once.
class Usher : public Component, public IContactListener {
public:
    SceneObject* guest = nullptr;
    Vec3 seat{0};
    void OnTriggerEnter(Collider&) override {
        guest->SetPosition(seat);
        // The answer is not used. Asking makes the physics take in the move while triggers are
        // still being reported, which is the hard case.
        Physics::Raycast(seat, Up);
    }
};

TEST_F(PhysicsTest, TriggersStayCorrectWhenAListenerMovesACharacter) {
    auto& door = Box({10, 0, 0}, {2, 2, 2});
    door.SetTrigger(true);
    auto& usher = door.Owner().Add<Usher>();
    auto& room = Box({0, 0, 0}, {2, 2, 2});
    room.SetTrigger(true);
    auto& inRoom = room.Owner().Add<Hearer>();
    auto& garden = Box({-10, 0, 0}, {2, 2, 2});
    garden.SetTrigger(true);
    auto& inGarden = garden.Owner().Add<Hearer>();
    auto& guest = Scenes::Add("guest");
    guest.SetPosition({0, -0.8f, 0});
    guest.Add<CharacterController>();
    Loop::Run(0.04f);
    EXPECT_EQ(inRoom.Take(), "+guest.");

    // Brings a visitor to the door, whose usher then moves the guest to the seat. It runs three
    // steps in all, the last one after the visitor is destroyed, so a guest who stays in the room
    // is heard three times.
    const auto ring = [&](Vec3 seat) {
        usher.guest = &guest;
        usher.seat = seat;
        auto& visitor = Scenes::Add("visitor");
        visitor.SetPosition({10, -0.8f, 0});
        visitor.Add<CharacterController>();
        Loop::Run(0.04f);
        visitor.Destroy();
        Loop::Run(0.02f);
    };
    ring({0.1f, -0.8f, 0});
    EXPECT_EQ(inRoom.Take(), "...") << "a step aside is no leaving";
    ring({-10, -0.8f, 0});
    // The room hears the guest leave once and the garden hears one enter, although the move came
    // in the middle of the reporting.
    EXPECT_EQ(inRoom.Take(), ".-guest");
    EXPECT_EQ(inGarden.Take(), "+guest.");
}

class CharacterTest : public PhysicsTest {
protected:
    void SetUp() override {
        PhysicsTest::SetUp();
        Box({0, -0.5f, 0}, {40, 1, 40});
        walker = &Scenes::Add("walker").Add<CharacterController>();
    }
    /// Walks for a while as a player does: gravity pulls all the time.
    void Walk(Vec3 velocity, float seconds) {
        // Moves in steps of 0.02 s, with 2 m/s downwards added. The 0.01 taken off keeps rounding
        // from adding a step, so one second is 50 moves. The loop is not run here, so loose things
        // do not fall or slide meanwhile.
        for (float t = 0; t < seconds - 0.01f; t += 0.02f) walker->Move((velocity - Vec3(0, 2, 0)) * 0.02f);
    }
    Vec3 Foot() const { return walker->Owner().Position(); }
    CharacterController* walker = nullptr;
};

TEST_F(CharacterTest, CharacterSlidesAlongWallsAndClimbsOnlyLowSteps) {
    walker->Teleport({0, 1, 0});
    Walk(Vec3(0), 1);
    EXPECT_TRUE(walker->IsGrounded());
    ExpectNear(Foot(), Vec3(0));

    Box({0, 1, 2.5f}, {10, 2, 1});  // its face is at z = 2
    Walk({1, 0, 3}, 2);
    // Stopped 0.3 m before the face at 2, while the sideways 1 m/s goes on for two seconds.
    ExpectNear(Foot(), {2, 0, 1.7f}, 0.03f);
    EXPECT_EQ(walker->TouchedSides(), CharacterController::Around | CharacterController::Below);

    // Two steps of 0.2 m each, with tops at 0.2 and 0.4. Going up from one to the other is
    // allowed, but back on the floor the higher one is 0.4 m in one go.
    Box({-5, 0.1f, 0}, {2, 0.2f, 2});
    Box({-7, 0.2f, 0}, {2, 0.4f, 2});
    walker->Teleport({-3, 0, 0});
    Walk(Vec3(0), 0.1f);
    Walk({-2, 0, 0}, 1);
    ExpectNear(Foot(), {-5, 0.2f, 0}, 0.05f);
    Walk({-2, 0, 0}, 1);
    ExpectNear(Foot(), {-7, 0.4f, 0}, 0.05f);
    Walk({0, 0, -2}, 1);
    ExpectNear(Foot(), {-7, 0, -2}, 0.05f);
    Walk({0, 0, 2}, 1);
    EXPECT_NEAR(Foot().y, 0, 1e-4f) << "0.4 m is too high for one step";
}

TEST_F(CharacterTest, CharacterCannotClimbHigherFromALooseBox) {
    auto& parcel = Box({0, 0.125f, 2}, {1, 0.25f, 1}).Owner();
    Box({0, 0.25f, 3}, {1, 0.5f, 1});
    for (const bool isLoose : {false, true}) {
        // The same box gets its body in the second round. It is so heavy that the walker cannot
        // shove it aside.
        if (isLoose) parcel.Add<Rigidbody>().SetMass(300);
        walker->Teleport({0, 0, 0});
        Walk(Vec3(0), 0.1f);
        Walk({0, 0, 2}, 1);
        EXPECT_NEAR(Foot().y, 0.25f, 0.01f) << "it is stepped on";
        Walk({0, 0, 2}, 0.5f);
        // From the fixed box the next is a step of 0.25 m up to 0.5. From the loose one that step
        // is refused, so the walker stays at 0.25.
        EXPECT_NEAR(Foot().y, isLoose ? 0.25f : 0.5f, 0.01f);
    }
}

TEST_F(CharacterTest, CharacterClimbsOverLooseBoxesButNotFixedBoxes) {
    walker->looseHeight = 0.3f;
    for (const float height : {0.35f, 0.5f}) {
        auto& heap = Box({0, height / 2, 2}, {1, height, 1}).Owner();
        for (const bool isLoose : {false, true}) {
            if (isLoose) heap.Add<Rigidbody>().SetMass(300);
            walker->Teleport({0, 0, 0});
            Walk(Vec3(0), 0.1f);
            Walk({0, 0, 2}, 2);
            // Four metres would lead to z = 4. A fixed heap stops the walker in front of its face
            // at 1.5, and the same heap with a body lets it over.
            EXPECT_EQ(Foot().z > 3, isLoose) << height;
        }
        // The next heap stands in the same place, so this one has to go.
        heap.SetActive(false);
    }
}

TEST_F(CharacterTest, CharacterDoesNotGetStuckOnAnEdge) {
    Box({0, 0.15f, 2}, {4, 0.3f, 2});  // its face is at z = 1
    // Set into the edge: the foot is 3 cm below the top, and the walker's 0.3 m reach past the
    // face at 1.
    walker->Teleport({0, 0.27f, 0.9f});
    Walk({0, 0, 2}, 0.5f);
    EXPECT_GT(Foot().z, 1.5f);
}

TEST_F(CharacterTest, GetsOutFromUnderFurnitureAndPushesOnlyLightThings) {
    walker->Teleport({0, 0, 0});
    // Stands over the walker, from -0.3 to 0.3 in z, so the walk starts inside it.
    auto& shelf = Box({0.2f, 0.8f, 0}, {1, 1.6f, 0.6f});
    Walk({0, 0, 2}, 1);
    EXPECT_GT(Foot().z, 0.5f);
    shelf.Owner().SetActive(false);

    auto& shoes = Box({0, 0.5f, 4}, {0.5f, 1, 0.5f}).Owner();
    auto& parcel = Box({5, 0.5f, 4}, {0.5f, 1, 0.5f}).Owner();
    shoes.Add<Rigidbody>().SetMass(1);
    parcel.Add<Rigidbody>().SetMass(3);
    for (const float x : {0.0f, 5.0f}) {
        walker->Teleport({x, 0, 2});
        for (int i = 0; i < 100; ++i) {
            // Walking and stepping take turns, because a push shows only when the loop moves the
            // body.
            Walk({0, 0, 2}, 0.02f);
            Loop::Step(0.02f);
        }
    }
    EXPECT_GT(shoes.Position().z, 4.5f);
    EXPECT_NEAR(parcel.Position().z, 4, 0.01f);
}

TEST_F(CharacterTest, IsStoppedByPeopleButNeverPushed) {
    auto& person = Box({0, 0.9f, 2}, {0.4f, 1.8f, 0.4f}).Owner();
    person.SetLayer(Layers::People);
    walker->Teleport({0, 0, 0});
    Walk({0, 0, 2}, 2);
    // The person's face at 1.8 less the walker's 0.3.
    ExpectNear(Foot(), {0, 0, 1.5f}, 0.01f);

    const auto passBy = [&](float from, float to) {
        for (int i = 0; i <= 40; ++i) {
            person.SetPosition({0, 0.9f, std::lerp(from, to, static_cast<float>(i) / 40)});
            Walk(Vec3(0), 0.02f);
        }
    };
    const Vec3 place = Foot();
    // Comes to within 0.1 m of the walker's middle, so that they overlap. The walker must neither
    // be moved nor be held when it then steps aside.
    passBy(2, 1.4f);
    ExpectNear(Foot(), place);
    Walk({1, 0, 0}, 0.1f);
    ExpectNear(Foot(), place + Vec3(0.1f, 0, 0), 0.01f);
    passBy(1.4f, 0);
    ExpectNear(Foot(), place + Vec3(0.1f, 0, 0), 0.01f);
}

TEST_F(CharacterTest, CharacterIsNeverPushedThroughAWallByFurniture) {
    Box({0, 1.5f, 2}, {20, 3, 0.2f});  // its face is at z = 1.9
    Random::Seed(3);
    for (int i = 0; i < 300; ++i) {
        const Vec3 place(Random::Range(-5.0f, 5.0f), 0, Random::Range(1.3f, 1.6f));
        walker->Teleport(place);
        const Vec3 size(Random::Range(0.3f, 2.0f), 2, Random::Range(0.2f, 1.0f));
        // Its back touches the wall and its depth varies, so it often covers the walker, for whom
        // the shortest way out may then be through the wall.
        auto& furniture = Box({place.x + Random::Range(-0.3f, 0.3f), 1, 1.9f - size.z / 2}, size).Owner();
        // Every other round presses towards the wall as well, and the rest only stand. Against the
        // wall the foot can be at 1.6 at most, 0.3 before the face.
        Walk(i % 2 ? Vec3(0) : Vec3(0, 0, 3), 0.3f);
        ASSERT_LT(Foot().z, 1.61f) << i;
        const Vec3 start = Foot();
        // The way back is 1.5 m long, and at least 1 m of it must be walked, even straight out of
        // the furniture.
        Walk({0, 0, -3}, 0.5f);
        EXPECT_LT(Foot().z, start.z - 1) << i << " is free to go";
        furniture.Destroy();
        // Lets the destroyed furniture go before the next piece is placed.
        Loop::Step(0.02f);
    }
}

TEST_F(CharacterTest, CharacterNeverFallsThroughTheFloorOrGetsStuckAmongBoxes) {
    // A fixed seed gives the same boxes and walks in each run, so the number of a failing walk can
    // be looked at again.
    Random::Seed(7);
    for (int i = 0; i < 150; ++i) {
        const Vec3 place(Random::Range(-8.0f, 8.0f), Random::Range(0.0f, 1.0f), Random::Range(-8.0f, 8.0f));
        // Centres from 0 to 1 m high leave some boxes sunk into the floor and others hanging above
        // it, with gaps to get caught in. Some are tilted too, when the draw is 0.
        Box(place, {Random::Range(0.2f, 2.0f), Random::Range(0.1f, 2.0f), Random::Range(0.2f, 2.0f)},
            {Random::Range(0, 4) ? 0.0f : Random::Range(0.0f, 360.0f), Random::Range(0.0f, 360.0f), 0});
    }
    int stuck = 0;
    for (int walk = 0; walk < 300; ++walk) {
        walker->Teleport({Random::Range(-8.0f, 8.0f), 4, Random::Range(-8.0f, 8.0f)});
        // Long enough to come down: 2.5 s at 2 m/s is 5 m, and the start is 4 m up.
        Walk(Vec3(0), 2.5f);
        float farthest = 0;
        const Vec3 start = Foot();
        for (int turn = 0; turn < 12; ++turn) {
            // Turning by 150 degrees each time goes through all twelve directions that lie 30
            // degrees apart. A walker that gets no farther than 0.3 m in any of them is stuck.
            Walk(FromEuler({0, turn * 150.0f, 0}) * Vec3(0, 0, 3), 0.4f);
            farthest = std::max(farthest, glm::distance(Foot(), start));
            ASSERT_GT(Foot().y, -0.01f) << walk;
        }
        if (farthest < 0.3f) ++stuck;
    }
    EXPECT_EQ(stuck, 0);
}

}  // namespace
}  // namespace Engine
