/*
 * Plants what surrounds the town: a solid hedge along the edge of the meadow, trees and flowers
 * inside it, and wide landscape models for the view. AddCountryside hangs all of it under one
 * child of the town and takes the ground height from the top of the meadow's bounds, so hedge,
 * trees and flowers stand on the same level. The scatter uses no random numbers; turns and offsets
 * are worked out from positions and counters, so the land comes out the same each time. AddTree
 * can also be called from outside, for a single tree with a solid trunk.
 */
#include "content/town/Countryside.h"

#include <cmath>
#include <string>
#include <tuple>

#include "content/furniture/Props.h"
#include "content/furniture/Slender.h"
#include "content/town/Hours.h"
#include "content/town/TownPlan.h"
#include "engine/physics/Collider.h"
#include "engine/physics/Layers.h"
#include "engine/render/MeshRenderer.h"
#include "engine/scene/SceneObject.h"
#include "framework/SceneHelpers/GrassManager.h"

namespace Velmora {
namespace {

using Engine::SceneObject;
using Engine::Vec3;

/// The reachable land ends at a hedge, with a tree behind every other piece of it.
void AddHedge(SceneObject& land, const Engine::Bounds& meadow) {
    constexpr float High = 4, Thick = 2;  // nobody gets over it
    constexpr float Piece = 12;           // whether a car touches a longer box can't be told exactly
    constexpr float Behind = 3.2f;
    const auto half = meadow.Size() * 0.5f;
    // The hedge object stands in the middle of the meadow at ground level, so the boxes and trees
    // below are placed from that centre, with their heights counted from the ground.
    auto& hedge = land.AddChild("hedge");
    hedge.SetLayer(Engine::Layers::Wall);
    hedge.SetLocalPosition({meadow.Centre().x, meadow.max.y, meadow.Centre().z});
    for (const float turn : {0.0f, 90.0f, 180.0f, 270.0f}) {
        // Quarter turns make `out` point along one axis and `along` along the other. The boxes can
        // therefore stay unrotated and just swap length and thickness from side to side.
        const Vec3 out = Engine::FromEuler({0, turn, 0}) * Engine::Forward, along(out.z, 0, -out.x);
        // The dot products pick one half-size each: `away` is how far this side lies from the
        // centre, `end` is half of its length.
        const float away = glm::dot(half, glm::abs(out)), end = glm::dot(half, glm::abs(along));
        int number = 0;
        // `at` is the middle of a piece. On a side 192 long, `end` is 96, so the middles run from
        // -90 to 90 in sixteen pieces.
        for (float at = Piece / 2 - end; at < end; at += Piece) {
            auto& box = hedge.Add<Engine::BoxCollider>();
            // Each box is longer than its step by the thickness, 14 for a step of 12, so
            // neighbours overlap by 2. In the example above the last one reaches 97, which is 1
            // past the corner and closes it against the side that crosses there. The abs keeps the
            // sizes positive on the sides that face the negative way.
            box.SetSize(glm::abs(out) * Thick + glm::abs(along) * (Piece + Thick) + Vec3(0, High, 0));
            box.SetCentre(out * away + along * at + Vec3(0, High / 2, 0));
            // Odd pieces get no tree. The counter starts again on each side, so pieces 2 and 4 get
            // an oak, 6 a birch, and so on.
            if (++number % 2) continue;
            // Shifts the tree by up to 7.2 either way along the hedge, so that the row doesn't
            // look measured out.
            const float aside = Piece * 0.6f * std::sin(at);
            AddModel(hedge, number % 3 ? "tree/oak" : "tree/birch", out * (away + Behind) + along * (at + aside),
                     at * 40);
        }
    }
}

/// Between the town and the hedge.
void AddWildThings(SceneObject& land, float ground) {
    // The first entry spells out std::tuple because the list's type is deduced from it; the others
    // are converted to that type. The product of the two coordinates serves as the yaw: the first
    // oak gets -82 * 8 = -656 degrees, which is the same as 64.
    for (const auto& [kind, x, z] : {std::tuple{"tree/oak", -82.0f, 8.0f},
                                     {"tree/birch", -86.0f, -12.0f},
                                     {"tree/birch", -83.0f, -16.0f},
                                     {"tree/oak", -85.0f, -52.0f},
                                     {"tree/oak", -58.0f, 33.0f},
                                     {"tree/birch", -27.0f, 36.0f},
                                     {"tree/oak", -22.0f, 39.0f},
                                     {"tree/oak", 18.0f, 34.0f},
                                     {"tree/birch", 51.0f, 38.0f},
                                     {"tree/oak", 74.0f, 24.0f},
                                     {"tree/oak", 88.0f, -6.0f},
                                     {"tree/birch", 85.0f, -34.0f},
                                     {"tree/birch", 88.0f, -38.0f},
                                     {"tree/oak", 76.0f, -68.0f},
                                     {"tree/oak", 33.0f, -76.0f},
                                     {"tree/birch", 5.0f, -80.0f},
                                     {"tree/oak", -19.0f, -75.0f},
                                     {"tree/oak", -56.0f, -79.0f}})
        AddTree(land, kind, {x, ground, z}, x * z);
    constexpr int Patches = 110;
    // In degrees. The directions would repeat only after 144 steps, so the 110 patches all face
    // differently.
    constexpr float Turn = 137.5f;  // never the same way twice
    constexpr float Middle = (TownPlan::MainStreet + TownPlan::BackStreet) / 2;
    for (int i = 0; i < Patches; ++i) {
        // 7 and 110 share no factor, so `out` takes each step from 0 to 109/110 once, in mixed
        // order: 0, 7/110, 14/110, and 2/110 at i = 16. Another number of patches has to keep
        // that, or distances repeat.
        const float angle = Turn * static_cast<float>(i), out = static_cast<float>(i * 7 % Patches) / Patches;
        const Vec3 way = Engine::FromEuler({0, angle, 0}) * Engine::Forward;
        // An oval ring around the middle between the two streets: 78 to nearly 92 away in x, 50 to
        // nearly 66 in z.
        const Vec3 place(way.x * (78 + 14 * out), ground, Middle + way.z * (50 + 16 * out));
        AddModel(land, "landscape/flowers", place, angle, Trekmont::GrassManager::Grass())
            .Get<Engine::MeshRenderer>()
            ->castsShadow = false;
    }
}

}  // namespace

// Only a thin box around the trunk is made solid here, from the ground up to 2.4, and the crown is
// handed to AddCrown from that height on.
void AddTree(SceneObject& parent, std::string_view model, Vec3 place, float yaw) {
    constexpr Vec3 Trunk{0.3f, 2.4f, 0.3f};
    auto& tree = AddModel(parent, model, place, yaw);
    tree.SetLayer(Engine::Layers::Furniture);
    auto& trunk = tree.Add<Engine::BoxCollider>();
    trunk.SetSize(Trunk);
    trunk.SetCentre({0, Trunk.y / 2, 0});

    AddCrown(tree, Trunk.y);  // a car's view comes from that height, and swings past it
}

void AddCountryside(SceneObject& town, const Engine::Bounds& meadow) {
    auto& land = town.AddChild("countryside");
    AddHedge(land, meadow);
    AddWildThings(land, meadow.max.y);
    // These models get no position of their own and so sit at the origin of the land. The same
    // name chooses the model and, in AddLitWindows, its windows, so a new view has to be known
    // under one name in both places.
    for (const std::string view : {"hills", "country_0", "country_1", "country_2", "country_3"}) {
        auto& far = AddModel(land, "landscape/" + view);
        far.Get<Engine::MeshRenderer>()->castsShadow = false;
        AddLitWindows(far, view);
    }
}

}  // namespace Velmora
