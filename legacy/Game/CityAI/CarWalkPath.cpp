/*
 * Works out how fast each car in a lane of city traffic drives and how far it keeps to the side.
 * WantedSpeed takes the lowest of the limits set by his own pace, the next car, people and the
 * player's cars; for the last it calls PassCars, which also steers by moving the traveller's
 * `aside`. The `spaceWanted` that KeepAway stores there shifts the point where he stops, and he
 * reverses when he is already past it. Moved then shows the outcome in nose, lamps, engine pitch
 * and wheels, and sums up in `gaveWay` how far he has backed, which MayBackOff limits.
 */
#include "legacy/Game/CityAI/CarWalkPath.h"

#include <algorithm>
#include <cmath>
#include <limits>

#include "engine/audio/AudioSource.h"
#include "engine/core/Random.h"
#include "engine/physics/Collider.h"
#include "engine/physics/Layers.h"
#include "engine/physics/Physics.h"
#include "engine/scene/SceneObject.h"
#include "engine/scene/Time.h"
#include "legacy/Game/Car/CarController.h"
#include "legacy/Game/Car/CarLamps.h"
#include "legacy/Game/Car/CarLook.h"

namespace Hollwick {

using Engine::Vec3;

namespace {

constexpr float HalfLength = 2.3f;
constexpr float FarAhead = 15, Margin = 1.05f;  // for the player's cars, from the middle of the lane
constexpr float Endless = std::numeric_limits<float>::max();
constexpr float BackingOff = -1.8f;  // metres a second
constexpr float Tight = 0.9f;        // between two cars that stand in a row

/// So that the car can still stop.
float SpeedFor(float room) {
    // Solves v² = 2as for gentle braking that ends 1.6 metres short: with 8.6 metres of room he
    // may do sqrt(2 * 3.5 * 7) = 7 metres a second, with 3.35 metres only 3.5.
    constexpr float Gentle = 3.5f, Apart = 1.6f;
    return room <= Apart ? 0 : std::sqrt(2 * Gentle * (room - Apart));
}

}  // namespace

void CarWalkPath::Prepare(Traveller& traveller) { traveller.pace = speed * Engine::Random::Range(0.85f, 1.1f); }

float CarWalkPath::WantedSpeed(std::size_t index) {
    auto& traveller = travellers[index];
    // Takes half a car off at each end. From 0.9 to 1.6 metres SpeedFor gives 0 and he just
    // stands; without this band he would rock to and fro.
    const float toNextCar = travellers.size() > 1 ? GapAhead(index) - 2 * HalfLength : Endless;
    if (toNextCar < Tight) return BackingOff;  // like the car ahead
    // PassCars also steers, so a frame that has ended above with backing off leaves `aside` and
    // `spaceWanted` as they are.
    return std::min({traveller.pace, SpeedFor(toNextCar),
                     SpeedFor(RoomToPeople(traveller, traveller.object->Forward())), PassCars(traveller)});
}

float CarWalkPath::RoomToPeople(const Traveller& traveller, Vec3 way) {
    constexpr float Look = 12, HalfWidth = 1.15f;
    const auto& car = *traveller.object;
    // The front bumper if `way` is forward, the rear one when MayBackOff asks about the way back.
    const Vec3 end = car.Position() + way * HalfLength;
    const auto inTheWay =
        Engine::Physics::OverlapBox(end + way * (Look / 2) + Vec3(0, 0.9f, 0), {HalfWidth, 0.7f, Look / 2},
                                    car.Rotation(), Engine::MaskOf(Engine::Layers::People, Engine::Layers::Player));
    float room = Endless;
    for (const auto* body : inTheWay) room = std::min(room, glm::dot(body->Owner().Position() - end, way));
    return room;
}

// --- past the player's cars ---------------------------------------------------------------------------------------

/// Drivers wait while the player's car is moving, and go round it once it stays.
float CarWalkPath::PassCars(Traveller& traveller) const {
    constexpr float Creeping = 1;
    // Starts at his tail, so that a car he is just passing still counts; otherwise he would swing
    // back into its side.
    const auto* inLane = FindCar(traveller, -HalfLength, 0).car;
    const auto place = FindPlace(traveller, inLane);
    const bool goesRound = inLane && place;
    if (place) SwingTo(traveller, *place);
    // Looks again along the line he is on now, since swinging out takes time: the new place may be
    // free while the parked car is still before his bumper.
    const auto ahead = FindCar(traveller, HalfLength, traveller.aside);
    KeepAway(traveller, ahead, goesRound);
    const float room = ahead.room - traveller.spaceWanted;
    // Room below zero means that a car was found, because KeepAway clears `spaceWanted` when there
    // is none; so the pointer is set here.
    if (room < 0) return MayBackOff(traveller, *ahead.car) ? BackingOff : 0;
    // Keeps him rolling where SpeedFor gives 0: SwingTo moves no standing car sideways, so he
    // would never get out.
    return std::max(SpeedFor(room), goesRound ? Creeping : 0);
}

CarWalkPath::Obstacle CarWalkPath::FindCar(const Traveller& traveller, float from, float aside) const {
    constexpr float Step = 0.5f;
    if (!CarController::At(traveller.object->Position(), FarAhead)) return {};
    // Feels along the lane every half metre, so room is measured in such steps: a car first met
    // 5.3 metres from his middle is 3 metres from the bumper.
    for (float ahead = from; ahead < FarAhead; ahead += Step) {
        const Vec3 place = PointAt(traveller.at + ahead), way = PointAt(traveller.at + ahead + Step) - place;
        const Vec3 there = place + Engine::LookRotation(Vec3(way.x, 0, way.z)) * Vec3(aside, 0, 0);
        for (const auto& car : CarController::InTown)
            if (car->Claims(there, Margin)) return {car.Get(), ahead - HalfLength};
    }
    return {};
}

/// Leaves room for oncoming traffic that swings over the middle, round a car in the other lane.
std::optional<float> CarWalkPath::FindPlace(const Traveller& traveller, const CarController* inLane) const {
    constexpr float NearKerb = 0.85f, PastParked = -1.3f, OverMiddle = -2.25f;
    // Where oncoming traffic passes a parked car, seen from this lane: the other lane's middle is
    // at -3.5 and they come 1.3 towards us, which gives -2.2.
    constexpr float WhereTheyPass = -2 * FromMiddle - PastParked;
    if (!inLane) {
        // A car parked there forces oncoming traffic out to OverMiddle, 1.25 metres left of this
        // lane's middle, so he keeps to the kerb. Otherwise 0 brings him back to his lane.
        const auto* other = FindCar(traveller, -FarAhead, WhereTheyPass).car;
        return other && other->IsParked() ? NearKerb : 0.0f;
    }
    if (!inLane->IsParked()) return std::nullopt;
    // The kerb side comes first, then farther and farther over the middle. Each place has to be
    // free from his tail to 15 metres ahead.
    for (const float place : {NearKerb, PastParked, OverMiddle})
        if (!FindCar(traveller, -HalfLength, place).car) return place;
    return std::nullopt;
}

/// A slow car can turn its wheels farther.
void CarWalkPath::SwingTo(Traveller& traveller, float place) {
    constexpr float Sharpness = 0.22f, Sharpest = 0.5f;  // metres to the side for each one ahead
    constexpr float Slow = 1;
    const float pace = std::abs(traveller.speed);
    // At 7 metres a second he moves 1.54 to the side each second, at 1 it is 0.5, and at rest
    // nothing.
    const float sideways = std::max(pace * Sharpness, std::min(pace, Slow) * Sharpest);
    traveller.aside = Engine::MoveTowards(traveller.aside, place, sideways * Engine::Time::Delta());
}

void CarWalkPath::KeepAway(Traveller& traveller, const Obstacle& ahead, bool goesRound) {
    constexpr float TooNear = 0.5f, ToSwingOut = 2.5f;
    auto& wanted = traveller.spaceWanted;
    if (!ahead.car) wanted = 0;
    else if (goesRound) wanted = ahead.room < TooNear ? ToSwingOut : ahead.room < wanted ? wanted : 0;
    else if (traveller.speed == 0 && SpeedFor(ahead.room - wanted) == 0) WaitFor(traveller, *ahead.car);
}

void CarWalkPath::WaitFor(Traveller& traveller, CarController& car) {
    constexpr float ToLetHimOut = 4, Patience = 2, WhilePushed = 0.5f;  // metres, and seconds
    // The time is kept with the player's car, not with the driver, so two who wait for it use up
    // the patience in half the time.
    car.heldOthersUp += Engine::Time::Delta();
    const bool isDriven = car.Enabled(), isPushing = car.throttle != 0;
    if (!isDriven || car.heldOthersUp < (isPushing ? WhilePushed : Patience)) return;
    traveller.spaceWanted = ToLetHimOut;
    car.heldOthersUp = 0;
}

/// Only a short way if the player pushes: nobody can be driven back down the whole street.
bool CarWalkPath::MayBackOff(const Traveller& traveller, const CarController& before) {
    constexpr float Apart = 2.5f, Farthest = 5;
    if (before.throttle != 0 && traveller.gaveWay > Farthest) return false;
    const auto& object = *traveller.object;
    const Vec3 back = -object.Forward();
    // The circle for cars lies right behind the rear bumper: its centre is 3.35 metres behind his
    // middle, and its radius is 1.05.
    return RoomToPeople(traveller, back) > Apart &&
           !CarController::At(object.Position() + back * (HalfLength + Margin), Margin);
}

/// Stops him if one of the player's cars has turned in right in front of his bumper. If they touch, he can still move
/// away.
bool CarWalkPath::MayCome(const Traveller& traveller, Vec3 from) const {
    constexpr float Bumper = 0.3f;
    const auto& object = *traveller.object;
    if (!CarController::At(object.Position(), 2 * HalfLength)) return true;
    const auto& body = *object.Get<Engine::BoxCollider>();
    const Vec3 half = body.Size() * 0.5f;
    // Only the end that goes first is tested: the last 0.6 metres of the box at the front, or at
    // the back if he came from ahead.
    const float end = glm::dot(object.Position() - from, object.Forward()) < 0 ? Bumper - half.z : half.z - Bumper;
    const auto touched =
        Engine::Physics::OverlapBox(object.PointToWorld(body.Centre() + Vec3(0, 0, end)), {half.x, half.y, Bumper},
                                    object.Rotation(), Engine::MaskOf(Engine::Layers::Interactable));
    return std::ranges::none_of(touched, [&](const auto* other) {
        const auto* car = other->Owner().template Get<CarController>();
        if (!car) return false;
        const Vec3 middle = car->Owner().Position();
        // A move that takes him no nearer to the car's middle is allowed even while they overlap.
        return glm::distance(object.Position(), middle) < glm::distance(from, middle);
    });
}

// --- how it looks and sounds --------------------------------------------------------------------------------------

void CarWalkPath::Moved(Traveller& traveller, float metres, float sideways) {
    Turn(traveller, metres, sideways);
    // Metres are negative in reverse, so backing adds up here and driving on pays it off, down to
    // 0.
    traveller.gaveWay = std::max(traveller.gaveWay - metres, 0.0f);
    if (auto* engine = traveller.object->Get<Engine::AudioSource>())
        engine->pitch = CarLook::EnginePitch(traveller.speed);
    if (auto* lamps = traveller.object->GetInChildren<CarLamps>()) lamps->Brake(Brakes(traveller));
    const float turn = glm::degrees(metres / CarLook::WheelRadius);
    for (std::size_t i = 0; i < traveller.object->ChildCount(); ++i) {
        auto& part = traveller.object->Child(i);
        if (part.name == "wheel") part.SetLocalRotation(part.LocalRotation() * Engine::FromEuler({turn, 0, 0}));
    }
}

void CarWalkPath::Turn(Traveller& traveller, float metres, float sideways) {
    constexpr float Steepest = 14, Quickness = 30;  // degrees, and a second
    auto& turn = traveller.turn;
    // While he stands he keeps his angle, and there would be nothing to divide by.
    if (metres != 0) {
        // Half a metre aside for each one ahead would be 27 degrees and is cut to 14; 0.22 gives
        // 12.
        const float wanted = std::clamp(glm::degrees(std::atan(sideways / metres)), -Steepest, Steepest);
        turn = Engine::MoveTowards(turn, wanted, Quickness * Engine::Time::Delta());
    }
    // The angle comes on top of the heading the object has by now, so that has to be set anew
    // before each call, or the turns would pile up.
    if (turn != 0) traveller.object->SetRotation(traveller.object->Rotation() * Engine::FromEuler({0, turn, 0}));
}

/// Not while he merely eases off behind a slower car, nor while he reverses: the lamps would flicker.
bool CarWalkPath::Brakes(const Traveller& traveller) {
    constexpr float Falling = 0.8f, Apart = 0.1f;
    // With a pace of 7 the lamps light only below 5.6, and go out once he wants over 0.1 more than
    // he drives. At a standstill they stay on.
    return traveller.speed >= 0 && traveller.speed < traveller.pace * Falling &&
           traveller.wanted < traveller.speed + Apart;
}

}  // namespace Hollwick
