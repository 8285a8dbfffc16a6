#include "content/town/Traffic.h"

#include <algorithm>
#include <deque>
#include <string>

#include "content/data/Palette.h"
#include "content/furniture/Props.h"
#include "content/people/PersonLook.h"
#include "content/town/CarModels.h"
#include "content/town/Prints.h"
#include "content/town/Streets.h"
#include "content/town/Talks.h"
#include "content/town/TownPlan.h"
#include "engine/animation/Animator.h"
#include "engine/physics/Collider.h"
#include "engine/physics/Layers.h"
#include "engine/scene/Scenes.h"
#include "engine/scene/Template.h"
#include "legacy/Game/CityAI/CarWalkPath.h"
#include "legacy/Game/CityAI/CityAiManager.h"
#include "legacy/Game/CityAI/PeopleWalkPath.h"
#include "legacy/Game/People/CityAI_PeopleTalk.h"

namespace Velmora {
namespace {

using Engine::SceneObject;
using Engine::Template;
using Engine::Vec3;

struct CarKind {
    const char* model;
    const char *paint, *roof;
    const char* print = "";
};
constexpr CarKind Cars[] = {
    {"city", "sky", "cream"},   {"saloon", "coral", "coral"}, {"taxi", "mustard", "mustard", "taxi"},
    {"pickup", "sage", "sage"}, {"saloon", "navy", "navy"},   {"city", "mustard", "white"},
};

void BuildCar(SceneObject& object, const CarKind& kind) {
    const auto paint = *kind.print ? Print(kind.print, kind.paint, kind.roof) : Cloth(kind.paint, kind.roof);
    AddModel(object, std::string("car/") + kind.model + "_body", {}, 0, Lacquer(*paint));
    AddWheels(object, CarShape::Of(kind.model));
    object.SetLayer(Engine::Layers::Furniture);
    auto& body = object.Add<Engine::BoxCollider>();
    body.SetSize({1.7f, 1.4f, 4.2f});
    body.SetCentre({0, 0.8f, 0});
}

void BuildPasserBy(SceneObject& object, int look) {
    AddTalkingPerson(object, look);
    object.Get<Engine::Animator>()->states = ShopperMovements();
    object.Add<Hollwick::CityAI_PeopleTalk>().isMale = !IsWomansLook(look);
}

/// Templates stay for the whole run; those who walk refer to them.
const std::deque<Template>& CarTemplates() {
    static const auto made = [] {
        std::deque<Template> all;
        for (const auto& kind : Cars)
            all.emplace_back("Car " + std::to_string(all.size()),
                             [kind](SceneObject& object) { BuildCar(object, kind); });
        return all;
    }();
    return made;
}
const std::deque<Template>& PeopleTemplates() {
    static const auto made = [] {
        std::deque<Template> all;
        for (int look = 0; look < PersonLookCount(); ++look)
            all.emplace_back("Passer-by " + std::to_string(look),
                             [look](SceneObject& object) { BuildPasserBy(object, look); });
        return all;
    }();
    return made;
}

/// The way round the block, so far to the right of its middle.
std::vector<Vec3> Beside(float right, float height, bool backwards) {
    auto way = RoadRoundTheBlock();
    if (backwards) std::ranges::reverse(way);
    std::vector<Vec3> beside;
    for (std::size_t i = 0; i < way.size(); ++i) {
        const Vec3 ahead = way[(i + 1) % way.size()] - way[(i + way.size() - 1) % way.size()];
        beside.push_back(way[i] + Engine::LookRotation(ahead) * Vec3(right, height, 0));
    }
    return beside;
}

template <class Path>
Engine::Ref<Hollwick::WalkPath> AddPath(SceneObject& town, std::vector<Vec3> points,
                                        const std::deque<Template>& walkers, int count) {
    auto& path = town.AddChild("path").Add<Path>();
    path.points = std::move(points);
    for (const auto& walker : walkers) path.walkers.emplace_back(walker);
    std::rotate(path.walkers.begin(), path.walkers.begin() + count * 7 % static_cast<int>(walkers.size()),
                path.walkers.end());
    path.count = count;
    return path;
}

}  // namespace

void AddTraffic(Engine::Scene& scene) {
    constexpr float Lane = 1.75f, Pavement = (TownPlan::Road + TownPlan::Street) / 2 + 0.25f;
    auto& town = scene.Add("traffic");
    auto& all = town.Add<Hollwick::CityAiManager>();
    for (const bool backwards : {false, true}) {
        all.carWalkPath.push_back(AddPath<Hollwick::CarWalkPath>(town, Beside(Lane, -TownPlan::Kerb, backwards),
                                                                 CarTemplates(), backwards ? 11 : 9));
        for (const float side : {-Pavement, Pavement}) {
            all.peopleWalkPath.push_back(AddPath<Hollwick::PeopleWalkPath>(town, Beside(side, 0, backwards),
                                                                           PeopleTemplates(), side > 0 ? 24 : 26));
        }
    }
}

}  // namespace Velmora
