/*
 * Sends forty walkers across the town at once and expects each within two metres of its goal after
 * at most 90 seconds. Ten start at each corner of the block and head for the diagonally opposite
 * one, so the groups meet on the way.
 */
#include <array>
#include <vector>

#include "content/town/TownPlan.h"
#include "engine/navigation/NavAgent.h"
#include "tests/game/TownPlayTest.h"

namespace Velmora {
namespace {

using Engine::NavAgent;
using Engine::Vec3;

class TownWalksTest : public TownPlayTest {};

/// Round the block, past oncoming people, during the busy hours of the day.
TEST_F(TownWalksTest, EverybodyCrossesTheWholeTown) {
    using namespace TownPlan;
    constexpr float Pavement = Road + 1.3f;
    constexpr std::array Corners{Vec3(West, 0, MainStreet + Pavement), Vec3(East, 0, BackStreet - Pavement),
                                 Vec3(East, 0, MainStreet + Pavement), Vec3(West, 0, BackStreet - Pavement)};
    std::vector<NavAgent*> walkers;
    std::vector<Vec3> goals;
    for (std::size_t i = 0; i < 40; ++i) {
        auto& object = Engine::Scenes::Add("walker");
        // Sets the ten of a corner in a grid of five by two, 0.7 metres apart. Walker 27 belongs
        // to corner 3 and stands 0.7 metres aside in both directions.
        const Vec3 aside(static_cast<float>(i / 4 % 5) * 0.7f, 0, static_cast<float>(i / 20) * 0.7f);
        object.SetPosition(Corners.at(i % 4) + aside);
        auto& agent = object.Add<NavAgent>();
        agent.speed = 4;
        // Flipping the lowest bit pairs the corners 0 with 1 and 2 with 3, which lie diagonally
        // opposite in the array.
        goals.push_back(Corners.at((i % 4) ^ 1) + aside);
        agent.SetDestination(goals.back());
        walkers.push_back(&agent);
    }
    const auto away = [&](std::size_t i) { return glm::distance(walkers[i]->NextPosition(), goals[i]); };
    const auto isThere = [&] {
        for (std::size_t i = 0; i < walkers.size(); ++i)
            if (away(i) > 2) return false;
        return true;
    };
    if (PlayUntil(isThere, 90)) return;
    for (std::size_t i = 0; i < walkers.size(); ++i)
        if (const Vec3 at = walkers[i]->NextPosition(); away(i) > 2)
            ADD_FAILURE() << "one from corner " << i % 4 << " stands at " << at.x << " " << at.z;
}

}  // namespace
}  // namespace Velmora
