/*
 * Sets people along the street for the player to talk to. Three neighbours come from a small table
 * and share one parent and one kind of talk, while the casino owner and the hunter each get a
 * component and a conversation of their own through AddTalker.
 */
#include "content/town/Neighbours.h"

#include "content/people/PersonLook.h"
#include "content/town/Talks.h"
#include "content/town/TownPlan.h"
#include "engine/scene/Scenes.h"
#include "legacy/Game/Dialogue/DialogueSystemTrigger.h"
#include "legacy/Game/People/CasinoOwner.h"
#include "legacy/Game/People/CityAI_PeopleTalk.h"
#include "legacy/Game/People/HunterPeopleTalk.h"

namespace Velmora {
namespace {

// The conversation also names the object. AddStandingPerson has to come before the trigger is
// fetched, since the new object has none of its own.
template <class Talker>
void AddTalker(Engine::Scene& scene, const char* conversation, int look, Engine::Vec3 place, float yaw) {
    auto& person = scene.Add(conversation);
    AddStandingPerson(person, look);
    person.SetPose(place, Engine::FromEuler({0, yaw, 0}));
    person.Get<Hollwick::DialogueSystemTrigger>()->conversation = conversation;
    person.Add<Talker>();
}

}  // namespace

void AddNeighbours(Engine::Scene& scene) {
    struct Neighbour {
        int look;
        float x, z, yaw;
    };
    constexpr Neighbour All[] = {{1, -16.6f, 4.4f, 285}, {20, 6.5f, 5.1f, 180}, {8, 3, -4.9f, 0}};
    auto& people = scene.Add("neighbours");
    for (const auto& [look, x, z, yaw] : All) {
        auto& person = people.AddChild("neighbour");
        AddStandingPerson(person, look);
        // The table's z counts from the main street, so 4.4 and -4.9 are on opposite sides of it,
        // and the people move along if the street does.
        person.SetPose({x, 0, TownPlan::MainStreet + z}, Engine::FromEuler({0, yaw, 0}));
        person.Add<Hollwick::CityAI_PeopleTalk>().isMale = !IsWomansLook(look);
    }
    using namespace TownPlan;
    AddTalker<Hollwick::CasinoOwner>(scene, "Casino", LookOf("CasinoOwner"), Casino.At(Casino.Middle() + 3.2f, 1.4f),
                                     250);
    AddTalker<Hollwick::HunterPeopleTalk>(scene, "Hunter", LookOf("Hunter"), Park.At(Park.from + 8.2f, 6.6f), 120);
}

}  // namespace Velmora
