#include "content/scenes/CampScene.h"

#include <array>
#include <cmath>
#include <numbers>
#include <string>
#include <string_view>
#include <vector>

#include "content/camp/Bags.h"
#include "content/camp/Building.h"
#include "content/camp/Day.h"
#include "content/camp/Finds.h"
#include "content/camp/HeldItems.h"
#include "content/camp/HitEffects.h"
#include "content/camp/Items.h"
#include "content/camp/Pieces.h"
#include "content/camp/ShootingRange.h"
#include "content/camp/Stations.h"
#include "content/camp/StaysInCamp.h"
#include "content/camp/Trees.h"
#include "content/data/KeyBindings.h"
#include "content/data/Palette.h"
#include "content/furniture/Props.h"
#include "content/people/PersonLook.h"
#include "content/people/PlayerBody.h"
#include "content/people/PlayerNeeds.h"
#include "content/scenes/PlayMode.h"
#include "content/scenes/SavedGames.h"
#include "content/scenes/SceneServices.h"
#include "content/screens/CampScreen.h"
#include "engine/animation/Animator.h"
#include "engine/physics/Collider.h"
#include "engine/physics/Layers.h"
#include "engine/render/Light.h"
#include "engine/render/MeshRenderer.h"
#include "engine/scene/Scenes.h"
#include "engine/scene/Template.h"
#include "framework/Effects/DancingFlames.h"
#include "framework/SaveSystem/ISaveableComponent.h"
#include "framework/SaveSystem/SaveableObject.h"
#include "framework/SaveSystem/SeparateGame.h"
#include "framework/Surfaces/SurfaceIdentity.h"
#include "framework/Vitals/Consumable.h"
#include "framework/Vitals/ConsumableManager.h"
#include "framework/Vitals/DamageCharacterBehaviour.h"
#include "framework/_Core/GameMode.h"
#include "legacy/Game/ScriptableSaver.h"
#include "legacy/Utility/OutlinableZumo.h"
#include "store/Game/Input/InputManager.h"
#include "store/Game/StuckTeleport/StuckTeleportController.h"
#include "store/Game/StuckTeleport/TownSpawnPoint.h"
#include "store/Managers/PlayerDatabase.h"

namespace Velmora {
namespace {

using Engine::SceneObject;
using Engine::Vec2;
using Engine::Vec3;

constexpr Vec2 Middle = StaysInCamp::Middle;
constexpr Vec2 Fire{-0.45f, 5.4f};
constexpr Vec2 Shed{-7.5f, 12.2f};

/// As in an even shuffle: 0..1, each line its own, never the same twice in a row.
float Spread(int index, int line) {
    constexpr std::array Steps{0.7548777f, 0.5698403f, 0.6180340f, 0.4142136f, 0.7320508f};
    const double share = static_cast<double>(index + 1) * static_cast<double>(Steps[static_cast<std::size_t>(line)]);
    return static_cast<float>(share - std::floor(share));
}

/// The town's way is to the north, and the sun stands in the south-west.
class Camp {
public:
    explicit Camp(Engine::Scene& scene) : scene(scene), things(scene.Add("things")), plants(scene.Add("plants")) {}

    void Build() {
        AddLand();
        AddWood();
        AddUndergrowth();
        AddTown();
        AddFireplace();
        AddTents();
        AddStores();
        AddFood();
        AddShed();
        AddCourse();
        AddShootingRange(things);
        AddPeople();
        AddEdge();
    }

private:
    /// `turn` as in the models' own space: against the clock from above, 0 looks south.
    static SceneObject& Put(SceneObject& parent, std::string_view model, Vec3 place, float turn = 0, float scale = 1,
                            std::shared_ptr<Engine::Material> cloth = nullptr) {
        auto& object = AddModel(parent, model, place, 180 - turn, std::move(cloth));
        object.SetLocalScale(scale);
        return object;
    }
    SceneObject& Put(std::string_view model, Vec2 place, float turn = 0, float scale = 1,
                     std::shared_ptr<Engine::Material> cloth = nullptr) const {
        return Put(things, model, {place.x, 0, place.y}, turn, scale, std::move(cloth));
    }
    static SceneObject& Of(const char* surface, SceneObject& object) {
        object.Add<Trekmont::Surfaces::SurfaceIdentity>().m_Surface = surface;
        return object;
    }
    /// Solid exactly where it is seen.
    static SceneObject& Shaped(const char* surface, SceneObject& object) {
        object.SetLayer(Engine::Layers::Wall);
        object.Add<Engine::MeshCollider>().SetMesh(object.Get<Engine::MeshRenderer>()->mesh);
        return Of(surface, object);
    }
    /// Solid as a box.
    static SceneObject& Boxed(const char* surface, SceneObject& object) {
        MakeSolid(object, false);
        return Of(surface, object);
    }

    void AddLand() {
        for (const auto& [surface, model] : {std::pair{"Grass", "clearing/grass"}, {"Earth", "clearing/earth"}}) {
            auto& land = Shaped(surface, Put(model, {}));
            land.SetLayer(Engine::Layers::Ground);
            land.Get<Engine::MeshRenderer>()->castsShadow = false;
        }
        // The meshes are thin: what falls hard enough to get through lands on this.
        auto& bedrock = things.AddChild("bedrock");
        bedrock.SetLayer(Engine::Layers::Ground);
        bedrock.SetLocalPosition({Middle.x, -1.04f, Middle.y});
        bedrock.Add<Engine::BoxCollider>().SetSize({80, 2, 80});
        auto& sky = *Put("clearing/sky", {}).Get<Engine::MeshRenderer>();
        sky.castsShadow = sky.receivesFog = false;
        FollowTheHours(sky.Owner());
    }

    // --- what grows -----------------------------------------------------------------------------------------------

    static bool IsOnWayToTown(Vec2 place) { return place.y > 7 && std::abs(place.x + 2) < 2.1f + 0.05f * place.y; }
    /// Its shadow would lie on the people by the fire.
    static bool TakesTheSun(Vec2 place) {
        const auto& sun = Engine::Lighting::Current().toSun;
        for (float up = 1; up < 9; up += 0.5f) {
            const Vec2 shadow = place - Vec2(sun.x, sun.z) / sun.y * up;
            if (glm::length((shadow - Vec2(0.5f, 6)) / Vec2(6.2f, 5)) < 1) return true;
        }
        return false;
    }

    void AddWood() {
        constexpr std::array Kinds{"tree/oak",  "tree/pine", "tree/oak",  "tree/birch",
                                   "tree/pine", "tree/oak",  "tree/maple"};
        constexpr float Nearest = 9.6f, Depth = 24;
        std::vector<Vec2> grown;
        for (int i = 0; i < 900; ++i) {
            const float angle = Spread(i, 0) * 2 * std::numbers::pi_v<float>;
            const float away = Nearest + Depth * std::pow(Spread(i, 1), 0.8f);
            const Vec2 place = Middle + Vec2(std::cos(angle), std::sin(angle)) * away;
            const float apart = away < 18 ? 2.5f : 2.2f;
            const auto isNear = [&](Vec2 other) { return glm::distance(place, other) < apart; };
            if (IsOnWayToTown(place) || glm::distance(place, Shed) < 2.8f || TakesTheSun(place) ||
                std::ranges::any_of(grown, isNear))
                continue;
            grown.push_back(place);
            const float rise = -0.05f + 0.25f * Engine::Clamp01((away - 10) / 14);
            const auto kind = static_cast<std::size_t>(Spread(i, 2) * Kinds.size());
            auto& tree =
                Put(plants, Kinds[kind], {place.x, rise, place.y}, Spread(i, 3) * 360, 0.88f + 0.42f * Spread(i, 4));
            if (away < 17) {  // nobody gets beyond
                MakeTrunkSolid(tree);
                MakeFellable(tree, Kinds[kind], i);
            }
            if (i % 5 < 2) AddBush(place + Vec2(0.7f, -0.9f), i);
        }
    }
    static void MakeTrunkSolid(SceneObject& tree) {
        tree.SetLayer(Engine::Layers::Wall);
        auto& trunk = Of("Wood", tree).Add<Engine::CapsuleCollider>();
        trunk.SetRadius(0.17f);
        trunk.SetHeight(3);
        trunk.SetCentre({0, 1.3f, 0});
    }
    void AddBush(Vec2 place, int index) const {
        const std::string kind = "woodland/bush_" + std::to_string(index % 3);
        Put(plants, kind, {place.x, 0, place.y}, Spread(index, 1) * 360, 0.9f + 0.5f * Spread(index, 2));
    }

    void AddUndergrowth() const {
        for (int i = 0; i < 420; ++i) {
            const float angle = Spread(i, 2) * 2 * std::numbers::pi_v<float>;
            const Vec2 place =
                Vec2(0, 6) + Vec2(std::cos(angle), std::sin(angle)) * (3.2f + 12 * std::pow(Spread(i, 3), 0.7f));
            const bool trodden = glm::length((place - Vec2(-0.6f, 5.5f)) / Vec2(4.6f, 3.3f)) < 1 ||
                                 IsOnWayToTown(place) ||
                                 (place.x > 1.3f && place.x < 7 && place.y > 6 && place.y < 13.2f) ||
                                 (place.x > -6.8f && place.x < -2 && place.y > 3 && place.y < 10.5f);
            if (trodden) continue;
            const char* kind = i % 7 == 0 ? "woodland/tuft_1" : i % 9 == 0 ? "woodland/tuft_2" : "woodland/tuft_0";
            Put(plants, kind, {place.x, 0, place.y}, Spread(i, 0) * 360, 0.75f + 0.5f * Spread(i, 4))
                .Get<Engine::MeshRenderer>()
                ->castsShadow = false;
        }
        for (const auto& [x, y, size] :
             {std::array{-6.9f, 2.4f, 1.0f}, {-7.4f, 10.4f, 1.2f}, {7.4f, 6.2f, 1.2f}, {7.4f, 8.7f, 1.0f}}) {
            Put("woodland/fern", {x, y}, x * 60, size);
        }
        Put("woodland/mushrooms", {-2.9f, 3.05f}, 0, 1.2f);
        int i = 0;
        for (const Vec2 place :
             {Vec2(-1, 2.9f), {2.2f, 4.3f}, {-2, 4.6f}, {3.5f, 5.4f}, {1.1f, 6.2f}, {-3.3f, 5.6f}, {0.9f, 3}}) {
            Put(things, i % 2 ? "woodland/litter_1" : "woodland/litter_0", {place.x, 0.022f, place.y},
                static_cast<float>(i * 70));
            ++i;
        }
        Put("tree/sprout", {-2.7f, 1.9f});
        Put("tree/sapling", {-7.3f, 8.1f});
        MakeTrunkSolid(Put("tree/young", {-7.9f, 6.6f}));
        MakeTrunkSolid(Put("tree/young_pine", {7.2f, 5.2f}));
    }

    void AddTown() const {
        constexpr std::array Awnings{"coral", "teal", "mustard", "navy"};
        const std::vector<std::pair<Vec2, float>> places{
            {Vec2(-7.6f, 30), -8.0f}, {Vec2(-1.9f, 32), 0.0f}, {Vec2(3.4f, 30.5f), 6.0f}, {Vec2(-12.8f, 28), -12.0f}};
        for (std::size_t i = 0; i < places.size(); ++i) {
            Put("street/house_" + std::to_string(i), places[i].first, places[i].second, 1, Cloth(Awnings[i], "cream"));
        }
    }

    // --- what people brought --------------------------------------------------------------------------------------

    void AddFireplace() const {
        auto& fire = Boxed("Stone", Put("campfire/campfire", Fire));
        auto& burning = fire.AddChild("burning");
        AddModel(burning, "campfire/embers");
        auto& heat = burning.AddChild("heat");
        auto& flames = heat.Add<Engine::BoxCollider>();
        flames.SetSize({0.8f, 1.6f, 0.8f});
        flames.SetTrigger(true);
        heat.Add<Trekmont::DamageCharacterBehaviour>().m_Damage = {7, 10};
        AddModel(burning, "campfire/flames", {0, 0.03f, 0}).Add<Trekmont::DancingFlames>();
        auto& glow = fire.AddChild("glow");
        glow.SetLocalPosition({0, 0.75f, 0});
        AddFlicker(glow, 1.9f, 2.9f);
        MakeCampfire(fire, burning, AddModel(fire, "campfire/wood"), glow);
        Put("campfire/spit", Fire, 8);

        MakeTorch(Boxed("Wood", Put("torch/torch", {1.25f, 8})));

        Boxed("Wood", Put("woodland/log_bench", {-2.15f, 6.15f}, 62));
        Boxed("Wood", Put("woodland/log_bench", {1.45f, 4.3f}, -128));
    }
    void Lay(const char* item, Vec3 place, float turn, int count = 1) const {
        auto& object = things.AddChild(item);
        object.SetLocalPosition(place);
        object.SetLocalEuler({0, turn, 0});
        Items::Lay(object, item, count);
    }

    void AddTents() const {
        const auto add = [&](Vec2 place, float turn, std::string_view cloth, std::string_view hem) {
            Shaped("Soft", Put("tent/tent", place, turn, 1.12f, Cloth(cloth, hem)));
        };
        add({-4.9f, 8.9f}, 38, "coral", "cream");
        add({-5.3f, 4.7f}, 82, "teal", "cream");
        auto& bag = Put("sleeping_bag/sleeping_bag", {-3.3f, 6.6f}, 110, 1, Cloth("mustard", "cream"));
        MakeSleepingBag(Boxed("Soft", bag));
    }

    void AddStores() const {
        MakeSellTable(Boxed("Wood", Put("sell_table/sell_table", {-0.9f, 11.4f}, 8, 1, Cloth("coral", "cream"))));
        MakeWorkbench(Boxed("Wood", Put("workbench/workbench", {2.75f, 6.7f}, -28)));
        MakeRepairBench(Boxed("Wood", Put("repair_bench/repair_bench", {4.75f, 7.9f}, -34)));
        auto& crate = Boxed("Wood", Put("crate/crate", {1.55f, 5.55f}, -24));
        MakeCrate(crate, AddModel(crate, "crate/lid", {0, 0.46f, -0.25f}));
        Put("backpack/backpack", {0.95f, 5.2f}, -22, 1, Cloth("teal", "mustard"));
        Lay("Axe", {-2.3f, 0.6f, 8.4f}, 30);
        auto& spear = things.AddChild("Spear");
        spear.SetPose({2.9f, 0.12f, 4.3f}, Engine::FromEuler({90, 118, 0}));
        Items::Lay(spear, "Spear");
        Lay("Compass", {2.45f, 0.95f, 6.55f}, 20);
        Lay("Water", {1.2f, 0.3f, 4.9f}, 10);
        for (const auto& [x, z] : {std::pair{-3.0f, 8.6f}, {-1.2f, 4.5f}, {2.6f, 2.2f}, {-6.2f, 2.2f}}) {
            Lay("Log", {x, 0.2f, z}, x * 40);
        }
        for (const auto& [x, z] : {std::pair{0.6f, 2.4f}, {-2.8f, 2.6f}, {3.9f, 3.6f}, {-0.6f, 1.2f}}) {
            Lay("Stone", {x, 0.2f, z}, x * 70, 3);
        }
        Lay("Air rifle", {-1.9f, 0.95f, 11.2f}, 80);
        Lay("Scope", {-1.5f, 0.95f, 11.15f}, 40);
        Lay("Magazine", {-1.2f, 0.95f, 11.1f}, 10);
        Lay("Berries", {-3.4f, 0.2f, 3.3f}, 0, 5);
        Boxed("Wood", Put("woodland/woodpile", {-3.55f, 7.6f}, 40, 1.15f));
        Boxed("Wood", Put("tree/stump", {-2.3f, 8.4f}, 40));
        Boxed("Wood", Put("tree/log", {-1.6f, 4.0f}, 24));
    }

    void AddFood() const {
        auto& table = things.AddChild("food");
        const auto add = [&](const char* model, Vec3 place, const char* action, int food, int drink) {
            auto& object = Put(table, std::string("food/") + model, place, place.x * 50, 1.4f);
            object.SetLayer(Engine::Layers::Interactable);
            const auto& bounds = object.Get<Engine::MeshRenderer>()->mesh->bounds;
            auto& reach = object.Add<Engine::BoxCollider>();
            reach.SetSize(bounds.Size());
            reach.SetCentre(bounds.Centre());
            object.Add<OutlinableZumo>();
            auto& meal = object.Add<Trekmont::Consumable>();
            meal.SetInteractionText({"KeyboardManagement", action});
            meal.m_HungerRestoreMin = food;
            meal.m_HungerRestoreMax = food + food / 3;
            meal.m_ThirstRestoreMin = drink;
            meal.m_ThirstRestoreMax = drink + drink / 3;
            meal.m_ConsumeAudio = {drink > food ? "drink" : "eat"};
        };
        add("meat_cooked", {Fire.x - 0.12f, 0.85f, Fire.y}, "Eat", 36, 0);
        add("canteen", {2.15f, 0.02f, 4.95f}, "Drink", 0, 42);
        add("berries", {-1.5f, 0.02f, 2.6f}, "Eat", 12, 9);
        add("berries", {4.2f, 0.02f, 5.1f}, "Eat", 12, 9);
        add("berries", {6.9f, 0.02f, 6.6f}, "Eat", 12, 9);
        add("berries", {-0.6f, 0.87f, 11.3f}, "Eat", 12, 9);
        table.Add<Trekmont::ConsumableManager>();
    }

    /// A lean-to for what shouldn't get wet. Nobody gets in at night.
    void AddShed() const {
        constexpr float Floor = 0.30f, Top = Floor + 2.40f, Side = 0.94f;
        auto& shed = things.AddChild("shed");
        shed.SetLocalPosition({Shed.x, 0, Shed.y});
        shed.SetLocalEuler({0, -50, 0});
        const auto add = [&](const char* piece, Vec3 place, float turn = 0) -> SceneObject& {
            return Shaped("Wood", Put(shed, std::string("timber/") + piece, place, turn));
        };
        add("foundation", {0, 0, 0});
        add("wall_door", {0, Floor, -Side});
        add("wall", {0, Floor, Side});
        add("wall", {0, Top, Side}).SetLocalScale({1, 0.5f, 1});
        for (const float x : {-Side, Side}) {
            add("wall", {x, Floor, 0}, -90);
            add("gable", {x, Top, 0});
        }
        add("roof", {0, Top, 0});
        MakeStoreDoor(add("door", {-0.48f, Floor, -Side}));
        const Vec3 place = shed.PointToWorld({0.3f, Floor + 0.3f, 0.3f});
        Lay("Spear", place, 20);
        Lay("Bow", place + Vec3(-0.5f, 0, 0), 70);
        Lay("Gas mask", place + Vec3(-0.2f, 0, -0.4f), 130);
    }

    /// Stones to jump over, the last one high, and a trunk to crouch under.
    void AddCourse() const {
        constexpr std::array stones{Vec3{3.5f, 1.8f, 1.0f}, Vec3{6.1f, 2.4f, 1.5f}, Vec3{9.0f, 4.6f, 2.1f}};
        for (const Vec3 stone : stones) {
            Shaped("Stone", Put("woodland/rock_2", {stone.x, stone.y}, stone.x * 40, stone.z));
        }
        for (const auto& [x, y, size] : {std::array{-3.5f, 3.0f, 0.8f}, {-6.9f, 6.6f, 1.3f}, {2.4f, 4.9f, 0.5f}}) {
            Shaped("Stone", Put("woodland/rock_0", {x, y}, x * 40, size));
        }
        constexpr float Under = 1.10f;
        auto& trunk = Put(things, "tree/log", {6.2f, Under, -0.4f}, 8);
        trunk.SetLocalScale({3.4f, 1.9f, 1.9f});
        Boxed("Wood", trunk);
        for (const float side : {-1.0f, 1.0f}) {
            auto& stump = Put("tree/stump", {6.2f + side * 1.7f, -0.4f + side * 0.23f}, side * 50);
            stump.SetLocalScale({1.25f, 1.55f, 1.25f});
            Boxed("Wood", stump);
        }
    }

    void AddPeople() const {
        const auto add = [&](int look, const char* clip, Vec2 place, float turn) -> SceneObject& {
            auto& person = things.AddChild("friend");
            person.SetLocalPosition({place.x, 0, place.y});
            person.SetLocalEuler({0, 180 - turn, 0});
            AddSolidPerson(person, look);
            auto states = std::make_shared<Engine::AnimatorStates>();
            states->Add(clip, clip);
            person.Get<Engine::Animator>()->states = std::move(states);
            return person;
        };
        add(15, "Sit", {-2.02f, 6.10f}, 62);
        MakeGenerous(add(12, "Talk", {0.75f, 7.1f}, -32));
    }

    /// Nobody gets lost in the wood.
    void AddEdge() {
        constexpr int Sides = 24;
        constexpr float Away = StaysInCamp::Edge + 0.5f, Tall = 8;
        auto& edge = scene.Add("edge");
        for (int i = 0; i < Sides; ++i) {
            auto& side = edge.AddChild("side");
            const float yaw = 360.0f * static_cast<float>(i) / Sides;
            side.SetLayer(Engine::Layers::IgnoreRaycast);
            side.SetLocalEuler({0, yaw, 0});
            side.SetLocalPosition(Vec3(Middle.x, Tall / 2, Middle.y) +
                                  Engine::FromEuler({0, yaw, 0}) * Vec3(0, 0, Away));
            side.Add<Engine::BoxCollider>().SetSize({5.2f, Tall, 0.5f});
        }
    }

    Engine::Scene& scene;
    SceneObject& things;
    SceneObject& plants;
};

void LightEvening() {
    auto& light = Engine::Lighting::Current();
    light.toSun = {-0.66f, 0.50f, -0.46f};
    light.sun = {1.86f, 1.24f, 0.64f};
    light.skyUp = {0.58f, 0.54f, 0.55f};
    light.skyDown = {0.48f, 0.40f, 0.32f};
    light.window = {0.10f, 0.08f, 0.04f};
    light.occlusionTint = {0.34f, 0.24f, 0.22f};
    light.rim = 0.09f;
    light.fog = {0.97f, 0.77f, 0.54f};
    light.fogDensity = 0.0105f;
}

SceneObject& AddPlayer(Engine::Scene& scene) {
    scene.Add("input").Add<Inputs::InputManager>().inputDataHolder = KeyBindings();
    auto& player = scene.Add("Player");
    player.SetPose({0, 0.05f, 0}, Engine::NoRotation);
    AddAthleticBody(player);
    AddNeeds(player);
    AddBags(player);
    AddHeldItems(player);
    AddBuilding(player);
    scene.Add("profile").Add<Game::ScriptableSaver>().playerDatabase->BeginWith(20);
    scene.Add("game mode").Add<Trekmont::GameMode>().m_PlayerUIPrefab = CampScreenTemplate;
    scene.Add("stuck teleport").Add<Game::StuckTeleportController>();
    scene.Add("start").Add<Game::TownSpawnPoint>();
    return player;
}

/// Whatever remembers something is found again by its name. What stands here from the start stays here.
void SaveAll(const SceneObject& player) {
    for (auto* saved : Engine::Scenes::FindAll<Trekmont::ISaveableComponent>()) {
        auto& object = dynamic_cast<Engine::Component&>(*saved).Owner();
        if (!object.GetInParents<Trekmont::SaveableObject>()) object.Add<Trekmont::SaveableObject>().dontDestroy = true;
    }
    auto& place = *player.Get<Trekmont::SaveableObject>();
    place.isPlayer = place.m_SaveInWorldPosition = true;
    NameSaved("camp");
}

}  // namespace

void BuildCamp(Engine::Scene& scene) {
    AddRunServices(scene);
    scene.Add("saved game").Add<Trekmont::SeparateGame>().slot = CampGame;
    AddCover(scene);
    AddPicture(scene);
    AddSound(scene);
    AddHitEffects(AddSurfaces(scene));
    LightEvening();
    Items::AddDatabase(scene);
    Camp(scene).Build();
    AddStartedCabin(scene);
    AddHours(scene);
    auto& player = AddPlayer(scene);
    AddFinds(scene, player);
    SaveAll(player);
}

}  // namespace Velmora
