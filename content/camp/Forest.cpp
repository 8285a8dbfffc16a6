#include "content/camp/Forest.h"

#include <array>
#include <cmath>
#include <numbers>
#include <string>
#include <tuple>
#include <vector>

#include "content/camp/CampParts.h"
#include "content/camp/CampPlan.h"
#include "content/camp/Day.h"
#include "content/camp/Regrowth.h"
#include "content/camp/Trees.h"
#include "content/camp/Undergrowth.h"
#include "content/data/Palette.h"
#include "content/furniture/Props.h"
#include "engine/physics/Collider.h"
#include "engine/physics/Layers.h"
#include "engine/render/Light.h"
#include "engine/render/MeshRenderer.h"
#include "engine/scene/Scenes.h"
#include "framework/Audio/SoundPlayer.h"
#include "framework/Interaction/Interactable.h"
#include "framework/SceneHelpers/GrassManager.h"
#include "framework/Surfaces/TerrainInfo.h"
#include "framework/UISystem/MessageDisplayerUI.h"
#include "framework/Vitals/ConsumableManager.h"
#include "framework/World/DayNightSky.h"
#include "legacy/Utility/OutlinableZumo.h"

namespace Velmora {
namespace {

using namespace CampParts;
using namespace CampPlan;
using Engine::SceneObject;
using Engine::Vec2;
using Engine::Vec3;
using Trekmont::GrassManager;

/// Evenly spread numbers, 0..1: each line has its own, and never the same twice in a row.
float Spread(int index, int line) {
    constexpr std::array Steps{0.7548777f, 0.5698403f, 0.6180340f, 0.4142136f, 0.7320508f};
    const double share = static_cast<double>(index + 1) * static_cast<double>(Steps[static_cast<std::size_t>(line)]);
    return static_cast<float>(share - std::floor(share));
}

/// The first houses of the town, which can be seen from the camp.
struct House {
    Vec2 place;
    float yaw;
};
constexpr std::array Houses{House{{-7.6f, 30}, -8}, House{{-1.9f, 32}, 0}, House{{3.4f, 30.5f}, 6},
                            House{{-12.8f, 28}, -12}};

class Forest {
public:
    Forest(SceneObject& things, SceneObject& plants, SceneObject& trees)
        : things(things), plants(plants), trees(trees) {}

    void Build() const {
        AddLand();
        AddTrees();
        AddUndergrowth();
        AddTown();
    }

private:
    void AddLand() const {
        plants.Add<GrassManager>().m_Shininess = 0.3f;
        auto& ground = things.AddChild("ground");
        ground.SetLocalEuler({0, 180, 0});
        auto& layers = ground.Add<Trekmont::Surfaces::TerrainInfo>().m_Layers;
        for (const auto& [surface, model, look] :
             {std::tuple{"Grass", "clearing/grass", GrassManager::Grass()}, {"Earth", "clearing/earth", nullptr}}) {
            auto& land = Put(ground, model, Vec3(0), 180, 1, look);
            auto& renderer = *land.Get<Engine::MeshRenderer>();
            renderer.castsShadow = false;
            land.SetLayer(Engine::Layers::Ground);
            land.Add<Engine::MeshCollider>().SetMesh(renderer.mesh);
            layers.push_back({surface, renderer.mesh});
        }
        // The meshes are thin: what falls hard enough to get through lands on this.
        auto& bedrock = things.AddChild("bedrock");
        bedrock.SetLayer(Engine::Layers::Ground);
        bedrock.SetLocalPosition({Middle.x, -1.04f, Middle.y});
        bedrock.Add<Engine::BoxCollider>().SetSize({80, 2, 80});
        auto& sky = *Put(things, "clearing/sky", Vec3(0)).Get<Engine::MeshRenderer>();
        sky.castsShadow = sky.receivesFog = false;
        AddCampSky(sky.Owner());
    }

    static bool IsOnWayToTown(Vec2 place) { return place.y > 7 && std::abs(place.x + 2) < 2.1f + 0.05f * place.y; }
    static bool IsInTown(Vec2 place) {
        constexpr float Walls = 4;
        return std::ranges::any_of(Houses,
                                   [&](const House& house) { return glm::distance(place, house.place) < Walls; });
    }
    /// Its shadow would lie on the people by the fire.
    static bool TakesTheSun(Vec2 place) {
        const auto& sun = Engine::Lighting::Current().toSun;
        for (float up = 1; up < 9; up += 0.5f) {
            const Vec2 shadow = place - Vec2(sun.x, sun.z) / sun.y * up;
            if (glm::length((shadow - Vec2(0.5f, 6)) / Vec2(6.2f, 5)) < 1) return true;
        }
        return false;
    }

    void AddTrees() const {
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
            constexpr float Branches = 4.4f;  // any nearer to the cabin's middle, they would grow into its windows
            if (glm::distance(place, Cabin) < Branches || IsInTown(place)) continue;
            if (i % 5 < 2) AddBush(place + Vec2(0.7f, -0.9f), i);
            // No log lands behind the fence, and no tree there is within an axe's reach.
            constexpr float FallenTree = 4, AxesReach = 2.8f;
            if (away > Edge - FallenTree && away < Edge + AxesReach) continue;
            const float rise = -0.05f + 0.25f * Engine::Clamp01((away - 10) / 14);
            const auto kind = static_cast<std::size_t>(Spread(i, 2) * Kinds.size());
            auto& tree =
                Put(trees, Kinds[kind], {place.x, rise, place.y}, Spread(i, 3) * 360, 0.88f + 0.42f * Spread(i, 4));
            if (away < Edge) {
                MakeTrunkSolid(tree);
                MakeFellable(tree, Kinds[kind]);
            }
        }
    }
    static void MakeTrunkSolid(SceneObject& tree) {
        tree.SetLayer(Engine::Layers::Wall);
        auto& trunk = SetSurface("Wood", tree).Add<Engine::CapsuleCollider>();
        trunk.SetRadius(0.17f);
        trunk.SetHeight(3);
        trunk.SetCentre({0, 1.3f, 0});
    }
    void AddBush(Vec2 place, int index) const {
        constexpr float Fence = Edge + 0.5f, Leaves = 1.2f;
        const float away = glm::distance(place, Middle);
        if (std::abs(away - Fence) < Leaves) return;
        const bool bears = index % 3 == 1 && away < Fence;
        auto& bush = Put(plants, index % 3 == 2 ? "woodland/bush_2" : "woodland/bush_0", {place.x, 0, place.y},
                         Spread(index, 1) * 360, 0.9f + 0.5f * Spread(index, 2));
        if (!bears) return;
        constexpr float Outside = 1.08f;  // larger than the leaves that stay
        auto& berries = MakeEdible("Eat", 12, 9, AddModel(bush, "woodland/bush_1"));
        berries.SetLocalScale(Outside);
        berries.SetLayer(Engine::Layers::Display);  // it gets in nobody's way, least of all beside the fence
        berries.Get<Engine::BoxCollider>()->SetSize({0.6f, 0.7f, 0.6f});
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
            Put(plants, kind, {place.x, 0, place.y}, Spread(i, 0) * 360, 0.75f + 0.5f * Spread(i, 4),
                GrassManager::Grass())
                .Get<Engine::MeshRenderer>()
                ->castsShadow = false;
        }
        for (const auto& [x, y, size] :
             {std::array{-6.9f, 2.4f, 1.0f}, {-7.4f, 10.4f, 1.2f}, {7.4f, 6.2f, 1.2f}, {7.4f, 8.7f, 1.0f}}) {
            Put(plants, "woodland/fern", {x, y}, x * 60, size);
        }
        Put(plants, "woodland/mushrooms", {-2.9f, 3.05f}, 0, 1.2f);
        int i = 0;
        for (const Vec2 place :
             {Vec2(-1, 2.9f), {2.2f, 4.3f}, {-2, 4.6f}, {3.5f, 5.4f}, {1.1f, 6.2f}, {-3.3f, 5.6f}, {0.9f, 3}}) {
            Put(plants, i % 2 ? "woodland/litter_1" : "woodland/litter_0", {place.x, 0.022f, place.y},
                static_cast<float>(i * 70));
            ++i;
        }
        Put(plants, "tree/sprout", {-2.7f, 1.9f});
        MakeLowLeavesSolid(Put(plants, "tree/sapling", {-7.3f, 8.1f}), 0.2f);
        auto& young = Put(things, "tree/young", {-7.9f, 6.6f});
        MakeTrunkSolid(young);
        MakeYoungCrownSolid(young);
        MakeYoungFellable(young, "tree/young");
        auto& pine = Put(things, "tree/young_pine", {7.2f, 5.2f});
        MakeTrunkSolid(pine);
        MakeLowLeavesSolid(pine, 0.5f);
        MakeYoungFellable(pine, "tree/young_pine");
    }

    void AddTown() const {
        constexpr std::array Awnings{"coral", "teal", "mustard", "navy"};
        auto& sky = *things.GetInChildren<Trekmont::WorldManagement::DayNightSky>();
        for (std::size_t i = 0; i < Houses.size(); ++i) {
            const std::string model = "house_" + std::to_string(i);
            auto& house = Put(things, "street/" + model, Houses[i].place, Houses[i].yaw, 1, Cloth(Awnings[i], "cream"));
            auto& windows = AddModel(house, "lit/" + model + "_evening");
            windows.Get<Engine::MeshRenderer>()->castsShadow = false;
            sky.m_Lamps.emplace_back(windows);
        }
    }

    SceneObject& things;
    SceneObject& plants;
    SceneObject& trees;  // each is saved by itself
};

/// Where the way to the town leaves the camp.
void MakeLocked(SceneObject& gate) {
    gate.SetLayer(Engine::Layers::Interactable);
    auto& reach = gate.Add<Engine::BoxCollider>();
    reach.SetSize({1.8f, 1.2f, 0.2f});
    reach.SetCentre({0, 0.6f, 0});
    auto& above = gate.AddChild("above");         // a player in front of it looks over it
    above.SetLayer(Engine::Layers::CounterItem);  // that still means the gate, but no arrow sticks there
    auto& air = above.Add<Engine::BoxCollider>();
    air.SetSize({1.8f, 1, 0.2f});
    air.SetCentre({0, 1.7f, 0});
    gate.Add<OutlinableZumo>();
    auto& open = gate.Add<Trekmont::Interactable>();
    open.SetInteractionText({"FurnitureNames", "Farm gate"});
    open.m_OnInteractCallback.Add(&open, [&gate](Trekmont::ICharacter&) {
        Trekmont::SoundPlayer{"place_hard"}.PlayAtPosition(gate.Position());
        Trekmont::UISystem::MessageDisplayerUI::PushMessageByStringMessage({"General1", "Way to town"}, false);
    });
}

/// Nobody gets lost in the wood: a fence goes round it, too high for spring shoes, whatever the player piles up.
void AddEdge(Engine::Scene& scene) {
    constexpr int Sides = 58, WayToTown = 57;
    constexpr float Away = Edge + 0.47f, Tall = 50, Beyond = 6;  // nobody builds there, either
    auto& edge = scene.Add("edge");
    for (int i = 0; i < Sides; ++i) {
        auto& side = edge.AddChild("side");
        const float yaw = 360.0f * static_cast<float>(i) / Sides;
        side.SetLayer(Engine::Layers::IgnoreRaycast);
        side.SetLocalEuler({0, yaw, 0});
        side.SetLocalPosition(Vec3(Middle.x, 0.05f, Middle.y) + Engine::FromEuler({0, yaw, 0}) * Vec3(0, 0, Away));
        auto& wall = side.Add<Engine::BoxCollider>();
        wall.SetSize({2.2f, Tall, 0.5f + Beyond});
        wall.SetCentre({0, Tall / 2, Beyond / 2});
        if (i == WayToTown) MakeLocked(AddModel(side, "farm/gate"));
        else AddModel(side, "farm/rail_fence");
    }
}

}  // namespace

void AddForest(Engine::Scene& scene, SceneObject& things) {
    auto& plants = scene.Add("plants");
    Forest(things, plants, scene.Add("trees")).Build();
    plants.Add<Undergrowth>();
    plants.Add<Regrowth>();
    plants.Add<Trekmont::ConsumableManager>();
    AddEdge(scene);
}

}  // namespace Velmora
