/*
 * Fills the roads and pavements round the block with cars and strollers. AddTraffic derives six
 * closed paths from one centre line, two for cars and four for people, and hands them all to a
 * single manager. Each path gets references to templates, whose functions put together a car or a
 * passer-by. The templates are made once, on first use, and shared by the paths, so they have to
 * stay at the same addresses.
 */
#include "content/town/Traffic.h"

#include <algorithm>
#include <deque>
#include <string>

#include "content/data/Palette.h"
#include "content/furniture/Points.h"
#include "content/furniture/Props.h"
#include "content/people/PersonLook.h"
#include "content/town/CarModels.h"
#include "content/town/SolidNumber.h"
#include "content/town/Streets.h"
#include "content/town/Talks.h"
#include "content/town/TownPlan.h"
#include "engine/animation/Animator.h"
#include "engine/audio/AudioSource.h"
#include "engine/physics/Collider.h"
#include "engine/physics/Layers.h"
#include "engine/render/MeshRenderer.h"
#include "engine/render/Model.h"
#include "engine/render/SolidText.h"
#include "engine/scene/Scenes.h"
#include "engine/scene/Template.h"
#include "legacy/Game/Car/CarPlateController.h"
#include "legacy/Game/Car/ChooseHumanCar.h"
#include "legacy/Game/CityAI/CarWalkPath.h"
#include "legacy/Game/CityAI/CityAiManager.h"
#include "legacy/Game/CityAI/PeopleWalkPath.h"
#include "legacy/Game/People/CityAI_PeopleTalk.h"

namespace Velmora {
namespace {

using Engine::SceneObject;
using Engine::Template;
using Engine::Vec3;
using Walkers = std::vector<Engine::Ref<const Template>>;

// The model name picks both the body ("taxi" gives car/taxi_body) and the shape from CarShape, so
// a new kind needs both.
struct CarKind {
    const char* model;
    const char *paint, *roof;
};
constexpr CarKind Cars[] = {
    {"city", "sky", "cream"},   {"saloon", "coral", "coral"}, {"taxi", "mustard", "mustard"},
    {"pickup", "sage", "sage"}, {"saloon", "navy", "navy"},   {"city", "mustard", "white"},
};

// Seats the first of six drivers and hands its renderer over together with all six meshes,
// car/driver_0 to car/driver_5, so that another can take the seat without a second model.
void AddDriver(SceneObject& car, Vec3 seat) {
    constexpr int Drivers = 6;
    const auto model = [](int which) { return "car/driver_" + std::to_string(which); };
    auto& choice = car.Add<Hollwick::ChooseHumanCar>();
    choice.humanTransform = AddModel(car, model(0), seat).Get<Engine::MeshRenderer>();
    for (int i = 0; i < Drivers; ++i) choice.humans.push_back(Engine::Model::LoadMesh(model(i)));
}

/// On the white plates of its body.
void AddPlates(SceneObject& car, const Engine::Mesh& body) {
    constexpr float Height = 0.325f, Size = 0.088f;
    auto& plates = car.Add<Hollwick::CarPlateController>();
    for (const float end : {body.bounds.max.z, body.bounds.min.z}) {  // nothing reaches farther than they do
        auto& number = AddSolidNumber(car, {0, Height, end}, Size);
        // The back plate is turned round to be read from behind. The sign of z tells the ends
        // apart, so the body must reach to both sides of the car's origin.
        number.Owner().SetLocalEuler({0, end > 0 ? 0.0f : 180.0f, 0});
        number.Owner().SetLocalScale({1, 1, 0.2f});
        number.SetWidest(0.41f);
        plates.numberPlateTextObject.emplace_back(number);
    }
}

/// On both sides of the lamp on its roof.
void AddTaxiSign(SceneObject& car) {
    auto& lamp = AddPoint(car, "lamp", {0, 1.59f, -0.3f});
    for (const auto& side : AddSolidTexts(lamp, {0, 0, 0.09f}, 0.17f, "charcoal", 0.46f)) {
        side->Owner().SetLocalScale({1, 1, 0.3f});
        side->SetText({"Houses", "Board taxi"});
    }
}

void BuildCar(SceneObject& object, const CarKind& kind) {
    // The body comes first because its mesh gives the measurements: the plates sit at its two
    // ends, and the collider takes size and centre from the same bounds.
    const auto& body =
        AddModel(object, std::string("car/") + kind.model + "_body", {}, 0, CarPaint(*Cloth(kind.paint, kind.roof)));
    // With a string_view the letters are compared; two plain pointers would compare addresses.
    if (kind.model == std::string_view("taxi")) AddTaxiSign(object);
    const auto& shape = CarShape::Of(kind.model);
    AddWheels(object, shape);
    AddDriver(object, shape.seat);
    const auto& renderer = *body.Get<Engine::MeshRenderer>();
    AddLamps(object, shape, renderer);
    const auto& mesh = *renderer.mesh;
    AddPlates(object, mesh);
    auto& engine = AddEngine(object);
    engine.playOnWake = true;
    engine.volume = 0.4f;
    engine.spatialBlend = 1;
    engine.minDistance = 2.5f;
    engine.maxDistance = 16;
    object.SetLayer(Engine::Layers::Furniture);
    auto& solid = object.Add<Engine::BoxCollider>();
    solid.SetSize(mesh.bounds.Size());
    solid.SetCentre(mesh.bounds.Centre());
}

void BuildPasserBy(SceneObject& object, int look) {
    AddTalkingPerson(object, look);
    // AddTalkingPerson has to come first, as it supplies the animator.
    object.Get<Engine::Animator>()->states = ShopperMovements();
    object.Add<Hollwick::CityAI_PeopleTalk>().isMale = !IsWomansLook(look);
}

/// Templates stay for the whole run; walkers refer to them.
const std::deque<Template>& CarTemplates() {
    // A deque does not move its elements as it grows, so each template is built in place and stays
    // there.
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
        for (const int look : StrollerLooks())
            all.emplace_back("Passer-by " + std::to_string(look),
                             [look](SceneObject& object) { BuildPasserBy(object, look); });
        return all;
    }();
    return made;
}

/// The way round the block, that far to the right of its middle.
std::vector<Vec3> Beside(float right, float height, bool backwards) {
    auto way = RoadRoundTheBlock();
    // Reversing also swaps the sides: the same distance to the right now lies across the road.
    if (backwards) std::ranges::reverse(way);
    std::vector<Vec3> beside;
    for (std::size_t i = 0; i < way.size(); ++i) {
        // The direction at a point runs from its predecessor to its successor. The way is closed:
        // with 8 points, point 0 looks from 7 to 1. Adding the size before subtracting 1 keeps the
        // unsigned index from wrapping.
        const Vec3 ahead = way[(i + 1) % way.size()] - way[(i + way.size() - 1) % way.size()];
        beside.push_back(way[i] + Engine::LookRotation(ahead) * Vec3(right, height, 0));
    }
    return beside;
}

/// Every other one of them, alternating men and women, so that nobody meets himself coming the other way.
Walkers PeopleGoing(bool backwards, std::size_t first) {
    constexpr std::size_t Step = 4;
    const auto& people = PeopleTemplates();
    const auto looks = people.size() / 2;
    Walkers all;
    // Those going forward take the even places, the others the odd ones. With 9 looks and `first`
    // 0 the order is 0, 4, 8, 3, 7, 2, 6, 1, 5. A step of 4 reaches each look once only while
    // their number is odd; with 8 it would repeat 0 and 4.
    for (std::size_t i = 0; i < looks; ++i)
        all.emplace_back(people[2 * ((first + i * Step) % looks) + (backwards ? 1 : 0)]);
    return all;
}

template <class Path>
Engine::Ref<Path> AddPath(SceneObject& town, std::vector<Vec3> points, Walkers walkers, int count) {
    auto& path = town.AddChild("path").Add<Path>();
    path.points = std::move(points);
    path.walkers = std::move(walkers);
    path.count = count;
    return path;
}

}  // namespace

void AddTraffic(Engine::Scene& scene) {
    constexpr float Pavement = (TownPlan::Road + TownPlan::Street) / 2 + 0.25f;
    constexpr float ToTheWalls = 0.95f, ToTheRoad = 2.1f;  // from the middle of the pavement, for people who step aside
    auto& town = scene.Add("traffic");
    auto& all = town.Add<Hollwick::CityAiManager>();
    for (const bool backwards : {false, true}) {
        const auto& cars = CarTemplates();
        all.carWalkPath.push_back(
            AddPath<Hollwick::CarWalkPath>(town, Beside(Hollwick::CarWalkPath::FromMiddle, -TownPlan::Kerb, backwards),
                                           {cars.begin(), cars.end()}, backwards ? 11 : 9));
        for (const float side : {-Pavement, Pavement}) {
            const auto path = AddPath<Hollwick::PeopleWalkPath>(
                town, Beside(side, 0, backwards), PeopleGoing(backwards, side > 0 ? 0 : 6), side > 0 ? 24 : 26);
            // On the right-hand pavement the road is to the walkers' left, so they may step 2.1
            // that way and 0.95 towards the walls. On the left-hand one the two are swapped.
            path->left = side > 0 ? -ToTheRoad : -ToTheWalls;
            path->right = side > 0 ? ToTheWalls : ToTheRoad;
            all.peopleWalkPath.push_back(path);
        }
    }
}

}  // namespace Velmora
