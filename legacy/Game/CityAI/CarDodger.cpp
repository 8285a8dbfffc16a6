/*
 * Works out how far to the side a walker should keep, and how much of his pace is left, so that he
 * gets past cars. In StepTowards, CarAt looks for a car at his present offset: if there is one,
 * GoRound shifts him to one side, else he drifts to the wanted offset. Both offset and chosen side
 * are references into the Traveller, so they outlast this object. Nothing here moves the walker's
 * object; LetDriverOut only adjusts a pace for the car being driven.
 */
#include "legacy/Game/CityAI/CarDodger.h"

#include <algorithm>
#include <array>
#include <cmath>

#include "engine/physics/Collider.h"
#include "engine/physics/Layers.h"
#include "engine/physics/Physics.h"
#include "engine/scene/SceneObject.h"
#include "engine/scene/Time.h"
#include "legacy/Game/Car/CarController.h"
#include "legacy/Game/Car/PlayerCar.h"
#include "legacy/Game/CityAI/WalkPath.h"

namespace Hollwick {

using Engine::Vec3;

namespace {

constexpr float Careful = 0.6f;  // of his pace, beside a car

}  // namespace

float CarDodger::LetDriverOut(float pace) const {
    constexpr float Reach = 2, Near = 0.5f, Hurried = 1.5f;
    if (!PlayerCar::Driven) return pace;
    const auto& car = *PlayerCar::Driven->controller;
    const Vec3 here = walker.Position(), next = here + walker.Forward() * Near;
    if (car.throttle == 0 || !car.Covers(here, Reach + Near)) return pace;
    const auto isInHisWay = [&car](Vec3 place) {
        const Vec3 there = car.Owner().PointToLocal(place), half = car.size * 0.5f;
        // Metres beyond the bumper that leads, front or rear by the throttle's sign. For a car 4 m
        // long that drives forwards, a walker at z = 3 is 1 m ahead.
        const float ahead = (car.throttle > 0 ? there.z : -there.z) - half.z;
        return std::abs(there.x) < half.x + Apart && ahead > 0 && ahead < Reach;
    };
    if (isInHisWay(here)) {
        // If a step forward brings him nearer to the car's middle, he turns back, else he hurries
        // on.
        const Vec3 middle = car.Owner().Position();
        return glm::distance(next, middle) < glm::distance(here, middle) ? -Hurried : Hurried;
    }
    // He is still clear but would step into its way, so he waits. A pace that is already backwards
    // is kept.
    return isInHisWay(next) ? std::min(pace, 0.0f) : pace;
}

float CarDodger::StepTowards(float wanted) {
    constexpr float Sideways = 1.3f, Past = 2.5f;
    const float step = Sideways * Engine::Time::Delta();
    if (const auto* car = CarAt(aside)) return GoRound(*car, step);
    const float next = Engine::MoveTowards(aside, wanted, step);
    // The offset stays as it is until he has passed the car, or he would drift into its side.
    if (CarAt(next)) return Careful;
    aside = next;
    // The side is forgotten only with no car within 2.5 m, so that the next one gets a fresh
    // choice.
    if (!CarController::At(walker.Position(), Past)) passesOn = 0;
    return 1;
}

/// He keeps to one side: round a corner the other may soon look nearer, and he would go to and fro for ever.
float CarDodger::GoRound(const CarController& car, float step) {
    constexpr float Near = 0.5f, TooNear = 0.3f;
    if (passesOn == 0 || IsShut(car, passesOn)) passesOn = SideToPass(car);
    const Vec3 here = walker.Position(), ahead = here + walker.Forward() * Near;
    const Vec3 beside = here + walker.Right() * (passesOn * step);
    const float away = car.Away(here);
    // A sidestep that brings him nearer is still allowed down to 0.3 m. Below that he keeps his
    // offset and goes whichever way, on or back, doesn't bring him closer.
    if (car.Away(beside) < std::min(away, TooNear))  // it stands askew, or came beside him
        return car.Away(ahead) < away ? -Careful : Careful;
    aside += passesOn * step;
    // With the car right in front he only shifts sideways.
    return car.Covers(ahead, Apart) ? 0 : Careful;
}

const CarController* CarDodger::CarAt(float place) const {
    constexpr float Ahead = 1.4f, Behind = -1.8f;
    const Vec3 there = walker.Position() + walker.Right() * (place - aside);
    // The point behind him keeps him from cutting in before the car's end is well past.
    for (const float along : {Ahead, 0.0f, Behind}) {
        const Vec3 point = there + walker.Forward() * along;
        // Up to 0.85 m: his distance of 0.45 plus a walker's width of 0.4. Nearer than that,
        // something beside the car may leave him no gap.
        const auto* car = CarController::At(point, Apart + 2 * HalfWide);
        if (!car) continue;
        const float side = walker.PointToLocal(car->Owner().Position()).x > place - aside ? -1.0f : 1.0f;
        if (car->Covers(point, Apart) || IsTaken(*car, side, car->Away(point))) return car;
    }
    return nullptr;
}

/// Measured along the car's own sides: along his way, which turns at a corner, he would find now one side shut, now the
/// other.
bool CarDodger::IsTaken(const CarController& car, float side, float away) const {
    constexpr float Waist = 0.9f, HalfHigh = 0.7f, Facing = 0.5f;  // also low ones, such as a flower bed
    const auto things = Engine::MaskOf(Engine::Layers::Furniture, Engine::Layers::Interactable);
    const auto& object = car.Owner();
    const Vec3 there = object.VectorToLocal(walker.Right() * side), half = car.size * 0.5f;
    // The two sides of the car that face his way out. One turned more than 60 degrees from it is
    // skipped; with a car at 45 degrees both are tested.
    const std::array sides{Vec3(std::copysign(1.0f, there.x), 0, 0), Vec3(0, 0, std::copysign(1.0f, there.z))};
    return std::ranges::any_of(sides, [&](Vec3 out) {
        if (glm::dot(out, there) < Facing) return false;
        const Vec3 beside = object.PointToWorld(out * (half + away) + Vec3(0, Waist, 0));
        // As long as the car's side but only as wide as a walker. For a car of 1.8 by 4 m and its
        // right side, the half sizes are 0.2 and 2.
        const Vec3 gap = glm::mix(half, Vec3(HalfWide), glm::abs(out));
        const auto found = Engine::Physics::OverlapBox(beside, {gap.x, HalfHigh, gap.z}, object.Rotation(), things);
        return std::ranges::any_of(found,
                                   [](const auto* body) { return !body->Owner().template GetInParents<WalkPath>(); });
    });
}

bool CarDodger::IsShut(const CarController& car, float side) const {
    // The closest way past counts even outside left and right; those limits hold only further out.
    // With the car's middle at 0, half its width 0.9 and right = 2, he tries 1.35, 1.55, 1.75 and
    // 1.95, and 2.15 is too far.
    for (float away = Apart; IsTaken(car, side, away);) {
        away += HalfWide;
        const float place = PlaceBeside(car, side, away);
        if (place < left || place > right) return true;
    }
    return false;
}

float CarDodger::PlaceBeside(const CarController& car, float side, float away) const {
    // On the same scale as aside: at offset 0.5, a car 0.3 m to his right has its middle at 0.8.
    const float middle = aside + glm::dot(car.Owner().Position() - walker.Position(), walker.Right());
    return middle + side * (HalfAcross(car) + away);
}

float CarDodger::SideToPass(const CarController& car) const {
    if (const bool isLeftShut = IsShut(car, -1); isLeftShut != IsShut(car, 1)) return isLeftShut ? 1.0f : -1.0f;
    const float onLeft = PlaceBeside(car, -1, Apart), onRight = PlaceBeside(car, 1, Apart);
    const float tooFarLeft = std::max(left - onLeft, 0.0f), tooFarRight = std::max(onRight - right, 0.0f);
    // Neither side leaves the limits by more than the other, so the nearer one wins. Places at
    // -0.55 and 2.15 add up to 1.6; at offset 0.5 that is more than 1, so he goes left.
    if (tooFarLeft == tooFarRight) return onLeft + onRight > 2 * aside ? -1.0f : 1.0f;
    return tooFarLeft < tooFarRight ? -1.0f : 1.0f;
}

float CarDodger::HalfAcross(const CarController& car) const {
    const auto& object = car.Owner();
    // The width that a turned car takes up across his way: one of 1.8 by 4 m gives 0.9 when
    // parallel to it, 2 when square across.
    const float sideways = std::abs(glm::dot(object.Right(), walker.Right())) * car.size.x;
    const float lengthways = std::abs(glm::dot(object.Forward(), walker.Right())) * car.size.z;
    return (sideways + lengthways) / 2;
}

}  // namespace Hollwick
