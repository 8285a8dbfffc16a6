/*
 * Turns pedals and steering into motion once a frame: first a speed and a wheel angle, then
 * braking for people, then the move itself, and last height and tilt from the ground under the
 * wheels. The move is split into short steps, and a step changes the pose after IsFree has
 * accepted the new spot. Roll must record what touches the car before its first step, because
 * IsFree compares new spots with that record. A static list of cars answers which one covers a
 * place.
 */
#include "legacy/Game/Car/CarController.h"

#include <algorithm>
#include <cmath>
#include <optional>

#include "engine/core/Bounds.h"
#include "engine/core/SmoothingFactor.h"
#include "engine/physics/Collider.h"
#include "engine/physics/Layers.h"
#include "engine/physics/Physics.h"
#include "engine/scene/SceneObject.h"
#include "engine/scene/Time.h"

namespace Hollwick {

using Engine::Vec3;

namespace {

constexpr auto Ground = Engine::MaskOf(Engine::Layers::Ground);
constexpr auto Solid = Engine::RaycastLayers & ~Ground;
constexpr float Brakes = 13;      // metres a second, squared
constexpr float Scratch = 0.03f;  // metres of overlap that still count as touching

Engine::Quat Turned(float heading) { return Engine::FromEuler({0, heading, 0}); }

// Finds ground between 0.7 m above the place and 1.5 m below it, and gives nothing beyond that.
// For a place at height 2, ground from 2.7 down to 0.5 counts.
std::optional<float> GroundHeight(Vec3 place) {
    constexpr float Above = 0.7f, Below = 1.5f;
    const auto hit = Engine::Physics::Raycast(place + Vec3(0, Above, 0), -Engine::Up, Above + Below, Ground);
    return hit ? std::optional(hit->point.y) : std::nullopt;
}

}  // namespace

void CarController::OnDestroy() {
    std::erase_if(InTown, [this](const auto& car) { return car == this; });
}

float CarController::DistanceTo(Vec3 place) const {
    const Vec3 here = glm::abs(Owner().PointToLocal(place)) - size * 0.5f;
    return std::max(here.x, here.z);
}

bool CarController::Covers(Vec3 place, float margin) const {
    const Vec3 away = place - Owner().Position();
    // The sum of both offsets is at most 1.41 times the straight distance, so no place within the
    // margin exceeds the length of the widened car. This holds while the car is at least as long
    // as it is wide.
    if (std::abs(away.x) + std::abs(away.z) > size.z + 2 * margin) return false;  // rules out most of the town
    return DistanceTo(place) < margin;
}

// Takes the first match in the list's order, which needn't be the nearest car; null when none
// covers the place.
CarController* CarController::At(Vec3 place, float margin) {
    const auto found = std::ranges::find_if(InTown, [&](const auto& car) { return car->Covers(place, margin); });
    return found == InTown.end() ? nullptr : found->Get();
}

bool CarController::IsParked() const {
    constexpr float Patience = 3;
    return !Enabled() || stood > Patience;
}

bool CarController::Claims(Vec3 place, float margin) const {
    constexpr float Reach = 2.5f;
    if (Covers(place, margin)) return true;
    // Moving the place back is the same as moving the car on. At full throttle a place 4 m ahead
    // is tested as 1.5 m ahead, which is inside a car 4.2 m long.
    return throttle != 0 && !IsParked() && Covers(place - Owner().Forward() * (throttle * Reach), margin);
}

void CarController::Place(Vec3 place, float newHeading) {
    heading = newHeading;
    speed = 0;
    Owner().SetPose(place, Turned(heading));
    // A whole second brings the share in Stand to 1, so height and tilt are set at once instead of
    // softly.
    Stand(1);
}

void CarController::OnFrame() {
    constexpr float Crawling = 0.4f;
    const float seconds = Engine::Time::Delta();
    if (seconds <= 0) return;
    heading = Owner().Euler().y;
    Accelerate(seconds);
    BrakeForPeople(seconds);
    Roll(seconds);
    stood = std::abs(speed) < Crawling ? stood + seconds : 0;
    Stand(seconds);
}

void CarController::Accelerate(float seconds) {
    constexpr float Push = 5.5f, Idle = 2.2f, FastestBack = 6, Sharpest = 34, WheelTurn = 110;
    const float limit = throttle < 0 ? std::min(FastestBack, topSpeed) : topSpeed;
    const bool brakes = throttle * speed < 0;
    if (throttle == 0 || std::abs(speed) > limit) speed = Engine::MoveTowards(speed, 0, Idle * seconds);
    else if (brakes) speed = Engine::MoveTowards(speed, 0, Brakes * std::abs(throttle) * seconds);
    else speed += throttle * Push * (1 - std::abs(speed) / limit) * seconds;

    // The faster it goes, the less its wheels can turn before it would tip over.
    constexpr float Grip = 9;  // metres a second, squared
    const float length = frontAxle - backAxle;
    // The sideways pull is speed squared times the tangent of the wheel angle, divided by the axle
    // distance; holding it at Grip gives this angle. With axles 2.6 m apart it is 43 degrees at 5
    // m/s, where Sharpest limits more, and 13 at 10 m/s. The 0.1 avoids a division by zero at
    // rest.
    const float tightest = glm::degrees(std::atan(Grip * length / std::max(speed * speed, 0.1f)));
    const float wanted = steering * std::min(Sharpest, tightest);
    wheelAngle = Engine::MoveTowards(wheelAngle, wanted, WheelTurn * seconds);
}

/// Brakes by itself, whatever the driver does.
void CarController::BrakeForPeople(float seconds) {
    constexpr float Apart = 0.8f, Hard = 2;
    // The way to stop at the rate of Brakes, plus a gap: at 13 m/s that is 6.5 + 0.8 = 7.3 m. The
    // box below then starts at the bumper, 2.1 m from the middle, and ends at 9.4 m; in reverse it
    // lies behind the car.
    const float room = speed * speed / (2 * Brakes) + Apart, way = speed < 0 ? -1.0f : 1.0f;
    if (speed == 0) return;
    const Vec3 middle = Owner().PointToWorld({0, 0.9f, way * (size.z + room) / 2});
    const auto people = Engine::Physics::OverlapBox(middle, {size.x / 2 + 0.1f, 0.6f, room / 2}, Turned(heading),
                                                    Engine::MaskOf(Engine::Layers::People));
    if (!people.empty()) speed = Engine::MoveTowards(speed, 0, Hard * Brakes * seconds);
}

/// Moves in short steps, so that nothing is jumped over.
void CarController::Roll(float seconds) {
    constexpr float Step = 0.25f, Scraping = 1.8f;
    const float metres = speed * seconds;
    if (metres == 0) return;
    const Spot here{Owner().Position(), heading};
    touched = Touching(here);
    intruders = Touching(here, Scratch);
    const int steps = static_cast<int>(std::ceil(std::abs(metres) / Step));
    const float each = metres / static_cast<float>(steps), secondsEach = seconds / static_cast<float>(steps);
    for (int i = 0; i < steps; ++i) {
        // The car follows a circle set by its wheel angle: 0.25 m at 34 degrees with axles 2.6 m
        // apart turns it by 3.7 degrees. In reverse the step is negative, and the turn changes
        // sign with it.
        const float turn = glm::degrees(std::tan(glm::radians(wheelAngle)) * each / (frontAxle - backAxle));
        if (TryRoll(each, turn, 0)) continue;
        // Along a wall: turn away from it a little, or move off sideways.
        constexpr float Away[] = {0, 0.8f, -0.8f, 1.6f, -1.6f}, Aside[] = {0.03f, -0.03f, 0.08f, -0.08f};
        const float share = std::min(60 * secondsEach, 1.0f);  // or the car would get free faster at high frame rates
        // A successful TryRoll has already moved the car, so the search must end at the first one.
        // It begins with going straight on, without the steering.
        const bool slides = std::ranges::any_of(Away, [&](float away) { return TryRoll(each, away * share, 0); }) ||
                            std::ranges::any_of(Aside, [&](float aside) { return TryRoll(each, 0, aside); }) ||
                            SlideOffPost(each);
        if (!slides) return Bump(each);
        speed -= speed * Engine::SmoothingFactor(Scraping, secondsEach);
    }
}

/// Lets the nose slip round a thin thing that is just in front of a corner of the car.
bool CarController::SlideOffPost(float metres) {
    constexpr float Thin = 0.7f, Corner = 0.35f;
    for (const auto* other : Touching({Owner().PointToWorld({0, 0, metres}), heading})) {
        const auto bounds = other->WorldBounds();
        const Vec3 post = Owner().PointToLocal(bounds.Centre());
        const bool isThin = std::max(bounds.Size().x, bounds.Size().z) < Thin;
        if (!isThin || post.z * metres < 0 || std::abs(post.x) < size.x / 2 - Corner) continue;
        // For a step of 0.2 m and a post 0.8 m to the right, the car turns 8.8 degrees left and
        // backs off 0.12 m.
        const float turn = metres / frontAxle;  // the turn brings the corner nearer, so the car backs off a little
        return TryRoll(-std::abs(post.x) * turn, glm::degrees(post.x > 0 ? -turn : turn), 0);
    }
    return false;
}

/// The back wheels follow where the front ones lead.
bool CarController::TryRoll(float metres, float turn, float aside) {
    const Spot from{Owner().Position(), heading};
    // Moves the back axle along the old heading, turns about it, and works out the middle again
    // from the new heading. A refused spot leaves pose and heading as they were, so callers can
    // try one move after another.
    const Vec3 back = from.place + Turned(from.heading) * Vec3(aside, 0, backAxle + metres);
    Spot to{back, from.heading + turn};
    to.place -= Turned(to.heading) * Vec3(0, 0, backAxle);
    if (!IsFree(to)) return false;
    heading = to.heading;
    Owner().SetPose(to.place, Turned(heading));
    return true;
}

std::vector<Engine::Collider*> CarController::Touching(const Spot& spot, float within) const {
    constexpr float Clearance = 0.3f;  // height above the ground that kerbs pass under
    const Vec3 half(size.x / 2, (size.y - Clearance) / 2, size.z / 2);
    auto found = Engine::Physics::OverlapBox(spot.place + Vec3(0, Clearance + half.y, 0), half - Vec3(within),
                                             Turned(spot.heading), Solid);
    std::erase_if(found,
                  [this](const auto* other) { return &other->Owner() == &Owner() || other->Owner().IsBelow(Owner()); });
    return found;
}

/// The world ends where there is no ground. The car can back out of something that ran into it, but not drive through
/// it, nor through a wall that it scrapes along.
bool CarController::IsFree(const Spot& spot) const {
    const auto isNew = [this](auto* other) { return std::ranges::count(intruders, other) == 0; };
    // Something merely touched may stay in contact, but not get deeper than Scratch unless it was
    // that deep before. If nothing touched the car at the start, the test further down refuses any
    // contact anyway.
    if (!touched.empty() && std::ranges::any_of(Touching(spot, Scratch), isNew)) return false;
    const auto isInTheWay = [&](auto* other) {
        if (std::ranges::count(touched, other) == 0) return true;
        const Vec3 middle = other->WorldBounds().Centre();
        return other->Owner().Layer() == Engine::Layers::Furniture &&
               glm::distance(spot.place, middle) < glm::distance(Owner().Position(), middle);
    };
    if (std::ranges::any_of(Touching(spot), isInTheWay)) return false;
    const Vec3 ahead = Turned(spot.heading) * Vec3(0, 0, size.z / 2);
    return GroundHeight(spot.place + ahead) && GroundHeight(spot.place - ahead);
}

void CarController::Bump(float metres) {
    constexpr float Bounce = -0.12f;
    // Read before the speed turns round: at 10 m/s the listeners get 10, while the car already
    // rolls back at 1.2.
    const float hit = std::abs(speed);
    speed *= Bounce;
    OnBump(hit, Owner().PointToWorld({0, size.y / 2, metres > 0 ? size.z / 2 : -size.z / 2}));
}

/// Keeps all wheels on the ground; kerbs are taken softly.
void CarController::Stand(float seconds) {
    constexpr float Softness = 14, Inwards = 0.1f;
    const Vec3 here = Owner().Position();
    const float side = size.x / 2 - Inwards;
    const auto below = [&](float right, float ahead) {
        return GroundHeight(here + Turned(heading) * Vec3(right, 0, ahead));
    };
    const auto frontLeft = below(-side, frontAxle), frontRight = below(side, frontAxle);
    const auto backLeft = below(-side, backAxle), backRight = below(side, backAxle);
    // One wheel without ground is enough to keep the pose as it is, since the averages need four
    // heights.
    if (!frontLeft || !frontRight || !backLeft || !backRight) return;
    const float front = (*frontLeft + *frontRight) / 2, back = (*backLeft + *backRight) / 2;
    const float left = (*frontLeft + *backLeft) / 2, right = (*frontRight + *backRight) / 2;
    const float share = Engine::Clamp01(Softness * seconds);
    const auto soften = [share](float before, float now) {
        // An angle read as 350 becomes -10, so the blend takes the short way round.
        return std::lerp(std::remainder(before, 360.0f), now, share);
    };
    const Vec3 tilt = Owner().Euler();
    const float pitch = soften(tilt.x, glm::degrees(std::atan2(back - front, frontAxle - backAxle)));
    const float roll = soften(tilt.z, glm::degrees(std::atan2(right - left, 2 * side)));
    Owner().SetPose({here.x, std::lerp(here.y, (front + back) / 2, share), here.z},
                    Engine::FromEuler({pitch, heading, roll}));
}

}  // namespace Hollwick
