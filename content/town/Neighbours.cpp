#include "content/town/Neighbours.h"

#include "content/people/PersonLook.h"
#include "content/town/Talks.h"
#include "content/town/TownPlan.h"
#include "engine/scene/Scenes.h"
#include "legacy/Game/People/CityAI_PeopleTalk.h"

namespace Velmora {

void AddNeighbours(Engine::Scene& scene) {
    struct Neighbour {
        int look;
        float x, z, yaw;
    };
    constexpr Neighbour All[] = {{1, -10.5f, 4.5f, 250}, {20, 6.5f, 5.1f, 180}, {8, 3, -4.9f, 0}};
    auto& people = scene.Add("neighbours");
    for (const auto& [look, x, z, yaw] : All) {
        auto& person = people.AddChild("neighbour");
        AddTalkingPerson(person, look);
        person.SetPose({x, 0, TownPlan::MainStreet + z}, Engine::FromEuler({0, yaw, 0}));
        person.Add<Hollwick::CityAI_PeopleTalk>().isMale = !IsWomansLook(look);
    }
}

}  // namespace Velmora
