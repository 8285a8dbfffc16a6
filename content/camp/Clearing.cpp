/*
 * Furnishes the clearing by hanging props, pickups and two people under one parent object.
 * FillClearing makes a short-lived builder around that object and calls Fill; what remains
 * afterwards is the scene objects and the callbacks bound to them. Most steps put a model down,
 * give it a collider with a surface and hand it to a Make function for its behaviour. Lay and
 * Stick place pickups, loose or fixed, and the shed and the outhouse are built by the same hut
 * method. Things that rest on each other are joined by their coordinates alone, so they have to be
 * moved together.
 */
#include "content/camp/Clearing.h"

#include <array>
#include <string>

#include "content/camp/CampParts.h"
#include "content/camp/CampPlan.h"
#include "content/camp/CampfireSpit.h"
#include "content/camp/Finds.h"
#include "content/camp/HitReaction.h"
#include "content/camp/Items.h"
#include "content/camp/RespawnsAtDawn.h"
#include "content/camp/ShootingRange.h"
#include "content/camp/Stations.h"
#include "content/camp/Woodpile.h"
#include "content/data/Palette.h"
#include "content/furniture/Props.h"
#include "content/parts/Doors.h"
#include "content/people/PersonLook.h"
#include "engine/animation/Animator.h"
#include "engine/physics/Collider.h"
#include "engine/physics/Layers.h"
#include "engine/physics/Rigidbody.h"
#include "engine/render/MeshRenderer.h"
#include "engine/scene/SceneObject.h"
#include "framework/Building/Placeables/Campfire.h"
#include "framework/Building/Placeables/Door.h"
#include "framework/Effects/DancingFlames.h"
#include "framework/Inventory/IInventoryInspectManager.h"
#include "framework/Inventory/ItemPickups/GasMaskPickup.h"
#include "framework/Inventory/ItemPickups/GasMaskSaveLoad.h"
#include "framework/Inventory/ItemPickups/ItemPickup.h"
#include "framework/Motion/AnimationOverrideClips.h"
#include "framework/SaveSystem/SaveableObject.h"
#include "framework/UISystem/MessageDisplayerUI.h"
#include "framework/Vitals/ConsumableManager.h"
#include "framework/Vitals/HealthManager.h"
#include "framework/Vitals/Hitbox.h"
#include "framework/Wieldables/IWieldableSurvivalBookHandler.h"
#include "framework/_Core/Character.h"
#include "framework/_Demo/DamageCharacterBehaviour.h"
#include "legacy/Utility/OutlinableZumo.h"

namespace Velmora {
namespace {

using namespace CampParts;
using namespace CampPlan;
using Engine::SceneObject;
using Engine::Vec2;
using Engine::Vec3;

/// Leaves out the tent's ropes, so that nobody stumbles over them or climbs them.
std::shared_ptr<Engine::Mesh> ClothOf(const Engine::Mesh& tent) {
    // The copy uses the identity matrix, so the cloth keeps the tent's own coordinates and fits
    // the drawn tent when both share one object.
    auto cloth = std::make_shared<Engine::Mesh>();
    cloth->parts.emplace_back();
    cloth->Append(tent, Engine::Mat4(1), [](const auto& /*part*/, const Engine::Vertex& vertex) {
        return vertex.slot > 0;  // all else has its own colours
    });
    cloth->Finish();
    return cloth;
}

// Holds a reference to the parent and nothing else, so it must not outlive that object. The
// methods are const because they change the scene and not the builder.
class Clearing {
public:
    explicit Clearing(SceneObject& things) : things(things) {}

    void Fill() const {
        AddFireplace();
        AddTents();
        AddStores();
        AddFood();
        AddShed();
        AddOuthouse();
        AddCourse();
        AddShootingRange(things);
        AddPeople();
    }

private:
    // What burns hangs under a child of its own, while the light and the wood are its siblings, so
    // that MakeCampfire can be given each of them separately.
    void AddFireplace() const {
        auto& fire = AddBoxCollider("Stone", Put(things, "campfire/campfire", Fire));
        // As high as the player can step.
        auto& solid = *fire.Get<Engine::BoxCollider>();
        // The height of 0.28 goes with a centre at half of it, 0.14, so the box reaches from the
        // ground to 0.28. Change both together; width and depth stay as AddBoxCollider set them.
        solid.SetSize({solid.Size().x, 0.28f, solid.Size().z});
        solid.SetCentre({0, 0.14f, 0});
        auto& burning = fire.AddChild("burning");
        AddModel(burning, "campfire/embers");
        auto& heat = burning.AddChild("heat");
        auto& flames = heat.Add<Engine::BoxCollider>();
        flames.SetSize({0.8f, 1.6f, 0.8f});
        // A trigger doesn't hold the player back, so he can get into the heat after stepping onto
        // the low stones.
        flames.SetTrigger(true);
        auto& burns = heat.Add<Trekmont::Demo::DamageCharacterBehaviour>();
        burns.m_Damage = {7, 10};
        burns.onHurt.Add(&burns, [](Trekmont::ICharacter& character) {
            // A character who has just died gets no message, and his windows are left as they are.
            if (!character.HealthManager()->IsAlive()) return;
            // The fire's own window lies over his health, as does the book.
            auto* bags = character.GetModule<Trekmont::IInventoryInspectManager>();
            if (bags) bags->TryStopInspecting(true);
            auto* book = character.GetModule<Trekmont::IWieldableSurvivalBookHandler>();
            // The call toggles, so without the test for an active inspection it would open a
            // closed book.
            if (book && book->InspectionActive()) book->ToggleInspection();
            Trekmont::UISystem::MessageDisplayerUI::PushMessageByStringMessage({"General1", "Burning"}, false);
        });
        AddModel(burning, "campfire/flames", {0, 0.03f, 0}).Add<Trekmont::DancingFlames>();
        auto& glow = fire.AddChild("glow");
        glow.SetLocalPosition({0, 0.75f, 0});
        AddFlicker(glow, 1.9f, 2.9f);
        auto& wood = AddModel(fire, "campfire/wood");
        wood.SetLayer(Engine::Layers::Display);  // looking at it offers the fire, but nobody gets caught in it
        // Takes the drawn mesh itself, so the player's aim meets the wood exactly where he sees
        // it.
        wood.Add<Engine::MeshCollider>().SetMesh(wood.Get<Engine::MeshRenderer>()->mesh);
        // Has to come before the Campfire component is fetched below, as this call sets it up.
        MakeCampfire(fire, burning, wood, glow);
        // The flames take a moment to die down, but hurt nobody meanwhile.
        auto& campfire = *fire.Get<Trekmont::Campfire>();
        // The capture refers to the scene object itself and not to the local name, so it stays
        // valid after this method has returned, for as long as the heat exists.
        campfire.onFireStarted.Add(&burns, [&heat] { heat.SetActive(true); });
        campfire.onFireStopped.Add(&burns, [&heat] { heat.SetActive(false); });
        // A child of the fire, so the place of zero means the middle of the fire and not that of
        // the clearing.
        auto& spit = Put(fire, "campfire/spit", Engine::Vec2(0), 188);
        spit.Get<Engine::MeshRenderer>()->takesOutline = false;
        spit.Add<CampfireSpit>().m_Fire = campfire;

        MakeTorch(AddFurnitureCollider("Wood", Put(things, "torch/torch", {1.25f, 8})));

        AddFurnitureCollider("Wood", Put(things, "woodland/log_bench", {-2.15f, 6.15f}, 62));
        AddFurnitureCollider("Wood", Put(things, "woodland/log_bench", {1.45f, 4.3f}, -128));
    }
    // Puts down a pickup that can still move. Callers give a height a little above what lies
    // below, such as 0.2 for logs on the ground, so that it doesn't start inside it.
    SceneObject& Lay(const char* item, Vec3 place, float turn, int count = 1) const {
        auto& object = things.AddChild(item);
        object.SetLocalPosition(place);
        object.SetLocalEuler({0, turn, 0});
        Items::Lay(object, item, count);
        return object;
    }

    /// Stays exactly like this until somebody takes it.
    void Stick(const char* item, Vec3 place, Vec3 turn) const {
        auto& object = things.AddChild(item);
        object.SetPose(place, Engine::FromEuler(turn));
        Items::Lay(object, item);
        // A kinematic body ignores gravity and pushes, so a spear can lean on nothing. This must
        // follow Items::Lay, which provides the body.
        object.Get<Engine::Rigidbody>()->SetKinematic(true);
    }

    // Both tents are gathered first, and the beds are then placed from their finished poses.
    void AddTents() const {
        std::vector<SceneObject*> tents;
        const auto add = [&](Vec2 place, float turn, std::string_view cloth, std::string_view hem) {
            auto& tent = Put(things, "tent/tent", place, turn, 1.12f, Cloth(cloth, hem));
            tent.SetLayer(Engine::Layers::Wall);
            // The collider gets the reduced mesh, while the renderer goes on drawing the tent with
            // its ropes.
            tent.Add<Engine::MeshCollider>().SetMesh(ClothOf(*tent.Get<Engine::MeshRenderer>()->mesh));
            SetSurface("Soft", tent);
            tents.push_back(&tent);
        };
        add({-4.9f, 8.9f}, 38, "coral", "cream");
        add({-5.3f, 4.7f}, 82, "teal", "cream");
        auto& bag = Put(things, "sleeping_bag/sleeping_bag", {-3.5f, 6.95f}, 115, 1, Cloth("mustard", "cream"));
        MakeSleepingBag(AddBoxCollider("Soft", bag));
        for (const auto* tent : tents) AddBed(*tent);
    }

    /// A player who crawls into the tent can sleep there as well.
    void AddBed(const SceneObject& tent) const {
        auto& bed = things.AddChild("bed");
        constexpr float HeadToTheBack = 90;
        // The spot is given in the tent's own axes, so the bed goes along when the tent is moved
        // or turned. Its turn adds to the tent's: 38 and 90 make 128 degrees for the first one.
        bed.SetPose(tent.PointToWorld({0.42f, 0.04f, 0.2f}),
                    tent.Rotation() * Engine::FromEuler({0, HeadToTheBack, 0}));
        bed.SetLayer(Engine::Layers::Interactable);
        // The bed gets no model here; this flat box is what the player's aim can find.
        bed.Add<Engine::BoxCollider>().SetSize({2, 0.14f, 0.7f});
        MakeSleepingBag(bed);
    }

    // Items on furniture have fixed places in the clearing. The compass and the magazine lie at
    // the height of the workbench, and the rifle and the scope at that of the sell table, so
    // moving either piece means moving them too.
    void AddStores() const {
        MakeSellTable(AddFurnitureCollider(
            "Wood", Put(things, "sell_table/sell_table", {-0.9f, 11.4f}, 8, 1, Cloth("coral", "cream"))));
        MakeWorkbench(AddFurnitureCollider("Wood", Put(things, "workbench/workbench", {2.75f, 6.7f}, -28)));
        MakeRepairBench(AddFurnitureCollider("Wood", Put(things, "repair_bench/repair_bench", {4.75f, 7.9f}, -34)));
        auto& crate = AddBoxCollider("Wood", Put(things, "crate/crate", {1.55f, 5.55f}, -24));
        // The lid is a child with its own origin, 0.46 up and 0.25 off the middle, so whatever
        // turns it turns it about that point while the crate stays still.
        MakeCrate(crate, AddModel(crate, "crate/lid", {0, 0.46f, -0.25f}));
        AddFurnitureCollider("Soft", Put(things, "backpack/backpack", {0.95f, 5.2f}, -22, 1, Cloth("teal", "mustard")));
        Stick("Axe", {-2.12f, 0.99f, 7.71f}, {115, 30, 0});  // into the stump
        Stick("Spear", {2.9f, 0.82f, 4.3f}, {172, 118, 0});
        Lay("Compass", {2.45f, 0.95f, 6.55f}, 20);
        // The values are x, z and the turn in degrees. The first entry names the type, and the
        // others in the list take it from there.
        for (const auto& [x, z, turn] :
             {std::array{-3.0f, 8.6f, -120.0f}, {-1.2f, 4.5f, 20.0f}, {2.6f, 2.2f, 104.0f}, {-6.2f, 2.2f, 112.0f}}) {
            Lay("Log", {x, 0.2f, z}, turn);
        }
        for (const auto& [x, z] :
             {std::pair{0.6f, 2.4f}, {-2.8f, 2.6f}, {3.9f, 3.6f}, {-0.6f, 1.2f}, {3.5f, 5.4f}, {0.2f, 8.6f}}) {
            constexpr int Heap = 5;
            // The turn is derived from the place, so the heaps look different but come out the
            // same each time: x = 0.6 gives 42 degrees and x = -2.8 gives -196.
            Lay("Stone", {x, 0.2f, z}, x * 70, Heap);
            // The renewal sits on a marker of its own and not on the pickup, so it is still there
            // when the heap has been taken. It uses the same count, so a new heap is as large as
            // the first.
            auto& place = things.AddChild("stones");
            place.SetLocalPosition({x, 0.1f, z});
            auto& next = place.Add<RespawnsAtDawn>();
            next.m_Item = "Stone";
            next.m_Count = Heap;
        }
        Stick("Air rifle", {-1.441f, 0.887f, 11.153f}, {0, 90, 90});  // on its side, close to the coins and the fruit
        Lay("Scope", {-0.30f, 0.95f, 11.20f}, 98);                    // in front of the scales, where it can be seen
        Stick("Magazine", {2.90f, 0.903f, 6.66f}, {0, 10, 90});
        Lay("Berries", {-3.4f, 0.2f, 3.3f}, 0, 5);
        AddWoodpile();
        // The axe above is stuck about 0.34 from the middle of this stump, so the two belong
        // together.
        AddFurnitureCollider("Wood", Put(things, "tree/stump", {-1.95f, 8}, 40));
        AddBoxCollider("Wood", Put(things, "tree/log", {-1.6f, 4.0f}, 24));
    }

    /// Logs for the player to take. Nobody has to climb over them into his tent.
    void AddWoodpile() const {
        auto& pile = SetSurface("Wood", things.AddChild("woodpile"));
        pile.SetPose({-2.6f, 0, 9.6f}, Engine::FromEuler({0, 140, 0}));
        pile.SetLocalScale(1.15f);
        pile.SetLayer(Engine::Layers::Furniture);
        // Renderer and box are added bare, with neither mesh nor size, ahead of the Woodpile
        // component further down.
        pile.Add<Engine::MeshRenderer>();
        pile.Add<Engine::BoxCollider>();
        pile.Add<OutlinableZumo>();
        auto& logs = pile.Add<Trekmont::ItemPickup>();
        // The whole pile is one pickup worth nine logs, unlike the loose logs, which are an object
        // each.
        logs.m_Item = Items::IdOf("Log");
        logs.m_ItemCount = 9;
        logs.m_PickUpSound = {"pickup"};
        pile.Add<Woodpile>();
        pile.Add<Trekmont::SaveableObject>();
    }

    void AddFood() const {
        // Stays at the origin of its parent, so the places below read as places in the clearing
        // although the food hangs one level deeper.
        auto& table = things.AddChild("food");
        const auto add = [&](const char* model, Vec3 place, const char* action, int food, int drink) {
            // The turn again follows from x, so the berries don't all face the same way: 4.2 gives
            // 210 degrees and -0.6 gives -30.
            MakeEdible(action, food, drink, Put(table, std::string("food/") + model, place, place.x * 50, 1.4f));
        };
        add("canteen", {1.70f, 0.48f, 4.62f}, "Drink", 0, 42);
        add("berries", {-1.5f, 0.02f, 2.6f}, "Eat", 12, 9);
        add("berries", {4.2f, 0.02f, 5.1f}, "Eat", 12, 9);
        add("berries", {6.9f, 0.02f, 6.6f}, "Eat", 12, 9);
        add("berries", {-0.6f, 0.87f, 11.3f}, "Eat", 12, 9);
        // Added last, when the five edibles already hang below it.
        table.Add<Trekmont::ConsumableManager>();
    }

    // Shared by AddHut, which builds on this floor, and AddShed, which measures the height of its
    // contents from it.
    static constexpr float HutFloor = 0.30f;

    /// Four walls under a lean-to, with an open side for a door; returns its leaf.
    SceneObject& AddHut(const char* name, Vec2 place, float turn, Vec3 size) const {
        // Walls stand on the floor at 0.30 and end at 2.70, where gables and roof begin; Side is
        // their distance from the middle. These are sizes before the hut is scaled: the outhouse,
        // at 0.92 of the height, has its top at about 2.48.
        constexpr float Floor = HutFloor, Top = Floor + 2.40f, Side = 0.94f;
        auto& shed = things.AddChild(name);
        shed.SetLocalPosition({place.x, 0, place.y});
        shed.SetLocalEuler({0, turn, 0});
        shed.SetLocalScale(size);
        // Place and turn hide the hut's own parameters here and are relative to the hut.
        const auto add = [&](const char* piece, Vec3 place, float turn = 0) -> SceneObject& {
            return AddMeshCollider("Wood", Put(shed, std::string("timber/") + piece, place, turn));
        };
        add("foundation", {0, 0, 0});
        add("wall_door", {0, Floor, -Side});
        add("wall", {0, Floor, Side});
        // A lean-to is higher at the back, so a second wall of half the height goes on top of the
        // first, opposite the door.
        add("wall", {0, Top, Side}).SetLocalScale({1, 0.5f, 1});
        for (const float x : {-Side, Side}) {
            add("wall", {x, Floor, 0}, -90);
            // Unlike the walls below them, the gables aren't turned, since both have to slope the
            // same way.
            add("gable", {x, Top, 0});
        }
        add("roof", {0, Top, 0});
        // The leaf's origin lies to one side of the opening, so the door swings about that side
        // instead of its middle. It is a child of the hut, and AddShed relies on that to get back
        // to the hut.
        return add("door", {-0.48f, Floor, -Side});
    }

    /// For what shouldn't get wet. Nobody gets in at night.
    void AddShed() const {
        auto& leaf = AddHut("shed", Shed, -50, Vec3(1));
        MakeStoreDoor(leaf);
        // Turns a place inside the shed into one in the world, because the items hang under the
        // clearing and not under the shed. Height counts from the floor: 0.98 for the spear
        // becomes 1.28 above the ground.
        const auto in = [&shed = *leaf.Parent()](float x, float height, float z) {
            return shed.PointToWorld({x, HutFloor + height, z});
        };
        Stick("Spear", in(0.7f, 0.98f, 0.7f), {174, 40, 0});  // both lean in their corners
        Stick("Bow", in(-0.55f, 0.66f, 0.78f), {8, -140, 0});
        auto& mask = Lay("Gas mask", in(0.2f, 0.3f, 0.1f), 130);
        // An object apart from the mask, so it doesn't go when the mask is taken. Each is given a
        // reference to the other, so both must exist before they are joined.
        auto& note = things.AddChild("note of the gas mask").Add<Trekmont::GasMaskSaveLoad>();
        note.gasMask = mask;
        mask.Add<Trekmont::GasMaskPickup>().m_SaveLoad = note;
    }

    /// Always occupied.
    void AddOuthouse() const {
        auto& leaf = AddHut("outhouse", {-8.6f, 8.7f}, -100, {0.62f, 0.92f, 0.62f});
        // Sets up the Door component that is then locked and relabelled, so it has to come first.
        MakeDoor(leaf);
        auto& door = *leaf.Get<Trekmont::Door>();
        door.SetIsLocked(true);
        door.SetDescriptionText({"General1", "Occupied"});
    }

    /// Stones to jump over, the last one high, and a trunk to crouch under.
    void AddCourse() const {
        // Each entry holds the place on the ground in x and y and the size in z, which is no
        // height here. The turn follows from x: 3.5 gives 140 degrees.
        constexpr std::array stones{Vec3{3.5f, 1.8f, 1.0f}, Vec3{6.1f, 2.4f, 1.5f}, Vec3{9.0f, 4.6f, 2.1f}};
        for (const Vec3 stone : stones) {
            AddMeshCollider("Stone", Put(things, "woodland/rock_2", {stone.x, stone.y}, stone.x * 40, stone.z));
        }
        // None as small as the stones that can be picked up.
        for (const auto& [x, y, size] : {std::array{-4.4f, 1.6f, 0.8f}, {-7.7f, 4.8f, 1.3f}}) {
            AddMeshCollider("Stone", Put(things, "woodland/rock_0", {x, y}, x * 40, size));
        }
        constexpr float Under = 1.10f;
        // The offset slants by about 20 degrees, since 0.58 / 1.6 is about 0.36, and so matches
        // the trunk's turn in size. It is added and subtracted, which puts the stumps at {7.2,
        // 0.68} and {4.0, -0.48}. Change offset and turn together.
        constexpr Vec2 middle{5.6f, 0.1f}, toStump{1.6f, 0.58f};
        auto& trunk = Put(things, "tree/log", {middle.x, Under, middle.y}, 20);
        trunk.SetLocalScale({3.4f, 1.9f, 1.9f});
        AddBoxCollider("Wood", trunk);
        for (const float side : {-1.0f, 1.0f}) {
            auto& stump = Put(things, "tree/stump", middle + side * toStump, side * 50);
            stump.SetLocalScale({1.25f, 1.55f, 1.25f});
            AddFurnitureCollider("Wood", stump);
        }
    }

    void AddPeople() const {
        const auto add = [&](int look, const char* clip, Vec2 place, float turn) -> SceneObject& {
            auto& person = things.AddChild("friend");
            person.SetLocalPosition({place.x, 0, place.y});
            // The given turn is mirrored before use: 62 becomes 118 degrees and -32 becomes 212.
            person.SetLocalEuler({0, 180 - turn, 0});
            AddSolidPerson(person, look);
            // Replaces just the idle clip in the shoppers' set of movements, so sitting and
            // talking need no set of their own.
            const Trekmont::AnimationOverrideClips stays{ShopperMovements(), {{"Idle", clip}}};
            person.Get<Engine::Animator>()->states = stays.Applied();
            person.Add<Trekmont::Character>();
            // They have a hitbox and react when struck, but must not die, because the player
            // trades with one and gets food from the other.
            person.Add<Trekmont::HealthManager>().isImmortal = true;
            person.Add<Trekmont::Hitbox>();
            auto& startled = person.Add<HitReaction>();
            startled.m_Cry = {"yelp"};
            // One recorded cry serves for both voices, raised to 1.15 or lowered to 0.8.
            startled.m_Cry.m_Pitch = IsWomansLook(look) ? 1.15f : 0.8f;
            return person;
        };
        auto& resting = add(15, "Sit", {-2.02f, 6.10f}, 62);
        // With no step she stays on the bench when she is startled.
        resting.Get<HitReaction>()->m_Step = 0;
        auto& seated = *resting.Get<Engine::CapsuleCollider>();
        // Lowered to her sitting height: with the centre at 0.63 the capsule reaches from about
        // the ground to 1.25.
        seated.SetHeight(1.25f);
        seated.SetCentre({0, 0.63f, 0});
        auto& above = resting.AddChild("above her head");  // shots pass, but nobody jumps onto it from the bench
        above.SetLayer(Engine::Layers::IgnoreRaycast);
        auto& room = above.Add<Engine::CapsuleCollider>();
        room.SetRadius(0.2f);
        // With its centre at 1.7 this reaches from 1.0 to 2.4 and overlaps the seated capsule, so
        // there is no gap between the two to land in.
        room.SetHeight(1.4f);
        room.SetCentre({0, 1.7f, 0});
        MakeBuyer(resting);
        // MakeGenerous remembers the rotation that the person has at this moment, so she must have
        // been turned before the call.
        MakeGenerous(add(12, "Talk", {0.75f, 7.1f}, -32));
    }

    SceneObject& things;
};

}  // namespace

void FillClearing(SceneObject& things) { Clearing(things).Fill(); }

}  // namespace Velmora
