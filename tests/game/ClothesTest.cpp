/*
 * Measures the models themselves to find out whether clothes fit the bodies and hair they are worn
 * with. Two tests compare vertices of certain colour slots within a box; the third sends rays
 * outwards from the figure's axis and compares how far cloth and body reach. The boxes and rays
 * expect a figure at the origin, with x across it and y upwards.
 */
#include <algorithm>
#include <glm/gtx/intersect.hpp>
#include <string>

#include "engine/render/Mesh.h"
#include "engine/render/Model.h"
#include "tests/game/GamePlayTest.h"

namespace Velmora {
namespace {

using Engine::Vec3;

/// How clothes fit a figure that stands upright.
class ClothesTest : public GamePlayTest {
protected:
    /// The vertices of one colour slot within a box.
    static std::vector<Vec3> Corners(const std::string& mesh, int slot, Vec3 min, Vec3 max) {
        std::vector<Vec3> found;
        for (const auto& vertex : Engine::Model::LoadMesh(mesh)->vertices) {
            const Vec3 at = vertex.position;
            // The comparisons are strict, so a vertex exactly on a side of the box doesn't count.
            const bool isWithin = glm::all(glm::greaterThan(at, min)) && glm::all(glm::lessThan(at, max));
            if (isWithin && Engine::RoundToInt(vertex.slot) == slot) found.push_back(at);
        }
        return found;
    }
    static float Back(const std::string& mesh, int slot) {
        // A narrow strip at the middle of the upper back. The lowest z is the rearmost point, and
        // 0 is returned if the strip has no vertex of that slot.
        const auto corners = Corners(mesh, slot, {-0.05f, 1.25f, -1}, {0.05f, 1.45f, 1});
        return corners.empty() ? 0 : std::ranges::min(corners, {}, &Vec3::z).z;
    }
    /// How far a mesh extends in that direction.
    static float Reach(const Engine::Mesh& mesh, Vec3 from, Vec3 way) {
        float reach = 0;
        // Three indices make a triangle. The furthest hit counts, so inner layers don't matter; a
        // ray that hits nothing has a reach of 0.
        for (std::size_t i = 0; i < mesh.indices.size(); i += 3) {
            const auto corner = [&](std::size_t k) { return mesh.vertices[mesh.indices[i + k]].position; };
            Engine::Vec2 at;
            float distance = 0;
            if (glm::intersectRayTriangle(from, way, corner(0), corner(1), corner(2), at, distance))
                reach = std::max(reach, distance);
        }
        return reach;
    }
    static constexpr int Cloth = 1, Skin = 3, Hair = 4;
};

TEST_F(ClothesTest, AnklesFitIntoTheirTrousers) {
    // A tube with ten sides is narrower across its flats than across its corners, by cos(18°),
    // about 0.951. The ankle has to fit through the narrower way.
    constexpr float FlatOfTenSides = 0.95f;
    const auto width = [](const std::vector<Vec3>& corners) {
        const auto [left, right] = std::ranges::minmax(corners, {}, &Vec3::x);
        return right.x - left.x;
    };
    for (const char* trousers : {"woman/bottom_leggings", "woman/bottom_trousers", "woman/bottom_jeans",
                                 "man/bottom_trousers", "man/bottom_jeans"}) {
        const Vec3 min(0, 0, -1), max(1, 0.3f, 1);  // one leg
        const auto ankle = Corners(trousers, Skin, min, max);
        auto hem = Corners(trousers, Cloth, min, max);
        // The search for the lowest vertex below needs a hem that isn't empty.
        ASSERT_FALSE(ankle.empty() || hem.empty()) << trousers;
        const float low = std::ranges::min(hem, {}, &Vec3::y).y;
        // Keeps only the bottom edge. Wider cloth further up would otherwise hide a hem that is
        // too tight.
        std::erase_if(hem, [low](Vec3 corner) { return corner.y > low + 0.001f; });
        EXPECT_LT(width(ankle), FlatOfTenSides * width(hem)) << trousers;
    }
}

TEST_F(ClothesTest, TrousersAndSkirtsHaveACleanWaistOnMannequins) {
    // Ragged is one and a half steps: neighbouring directions may find the waist one step apart
    // (0.002), but not two (0.004).
    constexpr float Step = 0.002f, Seat = 0.07f, Ragged = 0.003f;
    const auto check = [&](const std::string& figure, const std::string& garment) {
        const auto body = Engine::Model::LoadMesh(figure + "/body");
        const auto cloth = Engine::Model::LoadMesh(figure + "/worn_" + garment);
        // Cloth covers the body where it reaches further from the axis than the body does at the
        // same height.
        const auto isCovered = [&](float height, Vec3 way) {
            return Reach(*cloth, {0, height, 0}, way) > Reach(*body, {0, height, 0}, way);
        };
        for (const int side : {0, 180}) {
            float last = 0;
            for (int turn = -30; turn <= 30; turn += 6) {  // any further round are the hands
                const Vec3 way = Engine::FromEuler({0, static_cast<float>(side + turn), 0}) * Engine::Forward;
                // Searches downwards for the upper edge of the cloth. The limit of 0.8 ends the
                // search for a garment that covers nothing in this direction.
                float waist = 1.1f;
                while (waist > 0.8f && !isCovered(waist, way)) waist -= Step;
                const auto where = figure + " " + garment + " at " + std::to_string(side + turn);
                // The first direction of each side has no neighbour to compare with, as last
                // starts again at 0.
                if (last > 0) {
                    EXPECT_NEAR(waist, last, Ragged) << where;
                }
                last = waist;
                // The cloth must also stay closed below its edge: 18 heights, from 0 to 0.068
                // below the waist.
                for (float below = 0; below < Seat; below += 2 * Step)
                    EXPECT_TRUE(isCovered(waist - below, way)) << where << ", " << below << " below the waist";
            }
        }
    };
    for (const char* garment : {"trousers", "shorts", "underwear"})
        for (const char* figure : {"mannequin_man", "mannequin_woman"}) check(figure, garment);
    for (const char* garment : {"leggings", "skirt"}) check("mannequin_woman", garment);
}

TEST_F(ClothesTest, LongHairLiesOverCollarsAndHoods) {
    // A lower z is further back, so the hair has to end behind the cloth or the collar would show
    // through it.
    for (const char* top : {"tee", "shirt", "sweater", "sweatshirt", "jacket", "coat"})
        EXPECT_LT(Back("woman/hair_long", Hair), Back(std::string("woman/top_") + top, Cloth)) << top;
}

}  // namespace
}  // namespace Velmora
