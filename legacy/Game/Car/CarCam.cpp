#include "legacy/Game/Car/CarCam.h"

#include <algorithm>
#include <array>
#include <cmath>
#include <limits>

#include "engine/core/SmoothingFactor.h"
#include "engine/physics/Layers.h"
#include "engine/physics/Physics.h"
#include "engine/render/Camera.h"
#include "engine/scene/SceneObject.h"
#include "engine/scene/Time.h"
#include "legacy/Game/Car/CarController.h"

namespace Hollwick {

using Engine::Vec3;
using Engine::Layers::Wall, Engine::Layers::TransparentFx;

namespace {

constexpr float High = 40, Highest = 75;  // degrees that its arm swings up

}  // namespace

void CarCam::Follow(const CarController* newCar) {
    car = newCar;
    if (newCar) {
        lastPlace = newCar->Owner().Position();
        Owner().SetPose(lastPlace, Engine::LookRotation(newCar->Owner().Forward()));
        wanted = armSpeed = {};
        round = roundSpeed = {};
        arm = wanted = FindArm();
        Look();
    }
    carCam->Owner().SetActive(newCar);
}

void CarCam::LookRound(Engine::Vec2 degrees) {
    constexpr float Lowest = -15, Steepest = 60;
    if (degrees == Engine::Vec2(0)) return;
    round = {std::clamp(round.x + degrees.x, Lowest, Steepest), std::remainder(round.y + degrees.y, 360.0f), 0};
    roundSpeed = {};
    sinceRound = 0;
}

/// A driver who reverses may keep looking back for as long as he likes.
void CarCam::LookAhead(float seconds) {
    constexpr float Patience = 1.5f, SwingSeconds = 0.5f;
    sinceRound += seconds;
    if (sinceRound > Patience && car->Speed() > rotationThreshold)
        round = Engine::SmoothDamp(round, Vec3(0), roundSpeed, SwingSeconds, seconds);
}

/// Looks ahead even while reversing, or the stick would seem to steer the wrong way. Sliding off a post doesn't change
/// the direction either.
Vec3 CarCam::WantedDirection() const {
    constexpr float Slides = 0.9f;
    const auto& object = car->Owner();
    const Vec3 ahead = object.Forward(), way = Engine::Normalized(object.Position() - lastPlace);
    return car->Speed() < rotationThreshold || glm::dot(way, ahead) < Slides ? ahead : way;
}

void CarCam::OnLateFrame() {
    constexpr float SwingSeconds = 0.3f;
    const float seconds = Engine::Time::Delta();
    if (!car || seconds <= 0) return;
    const Vec3 place = car->Owner().Position();
    // The distance it lags behind at this speed, whatever the frame rate.
    const Vec3 trail = (place - lastPlace) / (cameraStickiness * seconds);
    const Vec3 away = Owner().Position() - lastPlace + trail;
    Owner().SetPose(place - trail + away * std::exp(-cameraStickiness * seconds),
                    Engine::Slerp(Owner().Rotation(), Engine::LookRotation(WantedDirection()),
                                  Engine::SmoothingFactor(cameraRotationSpeed, seconds)));
    lastPlace = place;
    wanted = FindArm();
    for (const auto part : {&Arm::up, &Arm::aside, &Arm::length})
        arm.*part = Engine::SmoothDamp(arm.*part, wanted.*part, armSpeed.*part, SwingSeconds, seconds);
    LookAhead(seconds);
    Look();
}

Vec3 CarCam::Roof() const {
    constexpr float Above = 0.3f;  // clears the sides of a truck, however near the camera has to be
    return {0, car->size.y + Above, 0};
}

Vec3 CarCam::WayAlong(const Arm& way) const { return Engine::FromEuler({way.up, way.aside, 0}) * (behind - Roof()); }

Vec3 CarCam::Ahead(const Arm& way) {
    constexpr float EachDegree = 0.025f;
    return {0, 0, EachDegree * std::max(way.up - High, 0.0f)};
}

CarCam::Foot CarCam::FootNow() const { return {Owner().PointToWorld(Roof()), Owner().Rotation()}; }

CarCam::Foot CarCam::FootSoon() const {
    constexpr float Seconds = 0.5f;
    const auto now = FootNow();
    const Vec3 ahead = car->Owner().Forward(), way = car->Speed() < 0 ? -ahead : ahead;
    const float far = std::abs(car->Speed()) * Seconds, half = car->size.z / 2;
    const auto solid = Engine::MaskOf(Wall, Engine::Layers::Furniture, Engine::Layers::Interactable);  // includes doors
    const auto stop = Engine::Physics::Raycast(now.place, way, far + half, solid);
    const float metres = stop ? std::max(stop->distance - half, 0.0f) : far;
    const float turned = Engine::SmoothingFactor(cameraRotationSpeed, Seconds);
    return {now.place + way * metres, Engine::Slerp(now.rotation, Engine::LookRotation(ahead), turned)};
}

float CarCam::RoomAlong(const Foot& foot, const Arm& way, float around, int layer) const {
    constexpr float FromLeaves = 0.5f;  // distance from leaves and cloth, which don't stop the camera
    const Vec3 whole = foot.rotation * WayAlong(way);
    const float far = glm::length(whole);
    const bool isWall = layer == Wall;
    const float radius = isWall ? around : std::max(around, FromLeaves);
    const auto triggers = isWall ? Engine::Triggers::Ignore : Engine::Triggers::Hit;
    const Vec3 from = foot.place + foot.rotation * Ahead(way);
    const auto hit = Engine::Physics::SphereCast(from, radius, whole / far, far, Engine::MaskOf(layer), triggers);
    return hit ? hit->distance : far;
}

CarCam::Arm CarCam::FindArm() const {
    constexpr float Enough = 4.5f, DegreesAMetre = 40;  // what each metre less than that costs
    constexpr float ToStay = 0.3f;                      // or it would swing to and fro between two places
    constexpr float NoHorizon = 20;                     // what it costs not to see the horizon, in degrees
    constexpr float Wide = 0.9f;
    const auto room = [this, feet = std::array{FootNow(), FootSoon()}](const Arm& way, float around) {
        float least = std::numeric_limits<float>::max();
        for (const auto& foot : feet)
            for (const int layer : {Wall, TransparentFx}) least = std::min(least, RoomAlong(foot, way, around, layer));
        return least;
    };
    Arm best = wanted;
    float least = std::numeric_limits<float>::max();
    for (const float up : {0.0f, 20.0f, High, Highest}) {
        for (const float aside : {0.0f, -30.0f, 30.0f, -60.0f, 60.0f}) {
            const float change = std::abs(up - wanted.up) + std::abs(aside - wanted.aside);
            const float swung = up + std::abs(aside) + ToStay * change + (up > High ? NoHorizon : 0);
            if (swung >= least) continue;
            const Arm found{up, aside, room({up, aside}, Radius)};
            const float cost = swung + DegreesAMetre * std::max(Enough - found.length, 0.0f);
            if (cost >= least) continue;
            least = cost;
            best = found;
        }
    }
    // Draw the arm in before a corner is reached.
    best.length = std::min(best.length, std::max(room(best, Wide), Enough));
    return best;
}

/// The camera brushes out of an awning or leaves that it has got into, but never goes through a wall.
void CarCam::Look() {
    constexpr float OutOfLeaves = 18;  // metres a second
    const Arm seen{std::min(arm.up + round.x, Highest), arm.aside + round.y};
    const float clear = RoomAlong(FootNow(), seen, Radius, TransparentFx);
    if (clear < arm.length) arm.length = std::max(clear, arm.length - OutOfLeaves * Engine::Time::Delta());
    const float room = RoomAlong(FootNow(), seen, Radius, Wall);
    if (room < arm.length) {
        arm.length = room;
        armSpeed.length = 0;
    }
    const Vec3 way = WayAlong(seen);
    const float share = arm.length / glm::length(way);
    const Vec3 place = Owner().PointToWorld(Roof() + Ahead(seen) + way * share);
    // Close behind the car it looks farther ahead, or the roof would fill the picture.
    constexpr float Beside = 40;  // degrees
    const float swung = std::clamp((seen.up + std::abs(seen.aside)) / Beside, 0.0f, 1.0f);
    const float ahead = 1.5f + 4 * (1 - share) * (1 - swung);
    carCam->Owner().SetPose(place, Engine::LookRotation(Owner().PointToWorld({0, 0.55f, ahead}) - place));
    carCam->fieldOfView = glm::mix(closeView, usualView, share);
}

}  // namespace Hollwick
