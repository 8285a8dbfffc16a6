#include <algorithm>

#include "engine/render/Mesh.h"
#include "engine/render/Model.h"
#include "tests/game/GamePlayTest.h"

namespace Velmora {
namespace {

using Engine::Vec3;

/// What people wear, as it hangs on who stands upright.
class ClothesTest : public GamePlayTest {
protected:
    /// The corners of one colour slot, within a box.
    static std::vector<Vec3> Corners(const std::string& mesh, int slot, Vec3 min, Vec3 max) {
        std::vector<Vec3> found;
        for (const auto& vertex : Engine::Model::LoadMesh(mesh)->vertices) {
            const Vec3 at = vertex.position;
            const bool isWithin = glm::all(glm::greaterThan(at, min)) && glm::all(glm::lessThan(at, max));
            if (isWithin && Engine::RoundToInt(vertex.slot) == slot) found.push_back(at);
        }
        return found;
    }
    static float Back(const std::string& mesh, int slot) {
        const auto corners = Corners(mesh, slot, {-0.05f, 1.25f, -1}, {0.05f, 1.45f, 1});
        return corners.empty() ? 0 : std::ranges::min(corners, {}, &Vec3::z).z;
    }
    static constexpr int Cloth = 1, Skin = 3, Hair = 4;
};

TEST_F(ClothesTest, AnklesFitIntoTheirTrousers) {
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
        ASSERT_FALSE(ankle.empty() || hem.empty()) << trousers;
        const float low = std::ranges::min(hem, {}, &Vec3::y).y;
        std::erase_if(hem, [low](Vec3 corner) { return corner.y > low + 0.001f; });
        EXPECT_LT(width(ankle), FlatOfTenSides * width(hem)) << trousers;
    }
}

TEST_F(ClothesTest, LongHairLiesOverCollarsAndHoods) {
    for (const char* top : {"tee", "shirt", "sweater", "sweatshirt", "jacket", "coat"})
        EXPECT_LT(Back("woman/hair_long", Hair), Back(std::string("woman/top_") + top, Cloth)) << top;
}

}  // namespace
}  // namespace Velmora
