/*
 * Decides for each passer-by on a pavement how fast he walks and how far to the side. WantedSpeed
 * lets LookAhead renew his plan every quarter of a second or so, Approach carry it out in each
 * frame, and LetDriverOut overrule it in front of the car the player drives. LookAhead takes the
 * simple way, a free line among the obstacles, where it can; near the player's cars, or where
 * standing things leave no line, it plans a way with Detour. The plan lives in the traveller as
 * `freeAside`, `freeSpeed` and `toGo`, and Moved counts the last one down.
 */
#include "legacy/Game/CityAI/PeopleWalkPath.h"

#include <algorithm>
#include <cmath>
#include <limits>

#include "engine/animation/Animator.h"
#include "engine/core/Bounds.h"
#include "engine/core/Random.h"
#include "engine/physics/Collider.h"
#include "engine/physics/Layers.h"
#include "engine/physics/Physics.h"
#include "engine/scene/SceneObject.h"
#include "engine/scene/Time.h"
#include "legacy/Game/Car/CarController.h"
#include "legacy/Game/Car/PlayerCar.h"
#include "legacy/Game/CityAI/Detour.h"
#include "legacy/Game/People/CityAI_PeopleTalk.h"

namespace Hollwick {

using Engine::Vec3;

namespace {

constexpr float FeetPace = 1.25f;  // metres a second in the walking clip
constexpr float Slowest = 1, Fastest = 1.4f;
constexpr float Room = 0.3f;                 // from his middle to what he passes
constexpr float Behind = -0.5f, Far = 2.6f;  // how far he looks
constexpr float Unhindered = std::numeric_limits<float>::max();
constexpr float OffPavement = 1.5f;  // from its middle

/// Finds the ground below him: the road is lower than the pavement.
void StandOnGround(Engine::SceneObject& walker) {
    // The ray reaches from 0.4 metres above his feet to 0.4 below. If it meets no ground, he keeps
    // his height.
    constexpr float Above = 0.4f, Deepest = 0.8f;
    const Vec3 here = walker.Position();
    const auto ground = Engine::Physics::Raycast(here + Engine::Up * Above, -Engine::Up, Deepest,
                                                 Engine::MaskOf(Engine::Layers::Ground));
    if (ground) walker.SetPosition({here.x, ground->point.y, here.z});
}

}  // namespace

/// Something that a walker has to get past, relative to him.
struct PeopleWalkPath::Obstacle {
    float aside, half;  // its middle, and how far he keeps from that
    float ahead;        // metres to where it begins
    float speed;        // at which he can follow it; Unhindered if it won't hold him up
    bool stands;
    bool comes = false;  // it is oncoming

    bool IsAt(float place) const {
        constexpr float Rounding = 0.01f;  // or he would stand beside it for ever
        // FreePlace tries exactly `aside - half` and `aside + half`, so both edges have to count
        // as free in spite of rounding.
        return std::abs(place - aside) < half - Rounding;
    }
    bool IsBetween(float one, float other) const {
        // Whether it overlaps any of the strip between the two places; merely touching doesn't
        // count.
        return aside + half > std::min(one, other) && aside - half < std::max(one, other);
    }
    /// It is beside him already, so he can't get to its other side any more.
    bool Parts(float one, float other) const {
        constexpr float Beside = 0.2f;
        return ahead < Beside && (aside > one) != (aside > other);
    }
    /// Two people who meet dodge to the right, or both would take the same side. One who is already clear of the other
    /// stays there.
    bool IsOnWrongSide(float from, float place) const {
        // With an oncoming walker at 0 who needs 0.5, somebody at 0.2 may not choose a place below
        // 0. Somebody at -0.6 is clear on the left, so for him 0 and above are wrong.
        const bool isClearOnTheLeft = from <= aside - half;
        return comes && (place < aside) != isClearOnTheLeft;
    }
};

/// People who look alike walk at the same pace, so that they never meet.
void PeopleWalkPath::Prepare(Traveller& traveller) {
    // The number of travellers so far serves as the index of the new one, so he must not be in the
    // list yet. With 10 walkers, traveller 13 gets the pace of traveller 3.
    const auto index = travellers.size(), looks = walkers.size();
    traveller.pace = index < looks ? Engine::Random::Range(Slowest, Fastest) : travellers[index - looks].pace;
    traveller.aside = traveller.freeAside = Lane(traveller);
    traveller.freeSpeed = traveller.pace;
}

float PeopleWalkPath::Lane(const Traveller& traveller) {
    constexpr float Inner = 0.25f, Outer = 0.55f;
    // The slower he is, the farther right he walks: 0.55 metres at a pace of 1, 0.4 at 1.2 and
    // 0.25 at 1.4. So faster people overtake on the inside.
    return glm::mix(Outer, Inner, (traveller.pace - Slowest) / (Fastest - Slowest));
}

bool PeopleWalkPath::IsHeld(const Traveller& traveller) const {
    const auto* talk = traveller.object->Get<CityAI_PeopleTalk>();
    return talk && talk->IsHeld();
}

std::vector<PeopleWalkPath::Obstacle> PeopleWalkPath::Obstacles(const Traveller& traveller) const {
    constexpr float HalfWide = Detour::HalfWide;
    // A detour is planned over the whole grid, so he has to know of people that far ahead.
    const float far = traveller.isOnDetour ? Detour::Reach : Far;
    std::vector<Obstacle> found;
    for (const auto& other : travellers) {
        const float ahead = Between(traveller, other);
        // Nobody who walks at least as fast as his own pace can get in his way.
        if (&other == &traveller || ahead < Behind || ahead > far || other.speed >= traveller.pace) continue;
        if (!other.object || !other.object->IsActive()) continue;
        // One who is level with him or behind still takes up his place at the side, but doesn't
        // slow him down.
        found.push_back(
            {other.aside, HalfWide + Room, ahead - HalfWide, ahead > 0 ? other.speed : Unhindered, other.speed == 0});
    }
    AddBodies(traveller, far, found);
    return found;
}

/// On a detour only passers-by count: the path already avoids things, and people who stand there.
void PeopleWalkPath::AddBodies(const Traveller& traveller, float far, std::vector<Obstacle>& found) const {
    constexpr auto People = Engine::MaskOf(Engine::Layers::People, Engine::Layers::Player);
    constexpr auto Things = Engine::MaskOf(Engine::Layers::Furniture, Engine::Layers::Interactable);
    const auto layers = traveller.isOnDetour ? People : People | Things;
    const auto& object = *traveller.object;
    // The box is relative to the walker, who is `aside` of the pavement's middle; taking that off
    // again makes it span the pavement from `left` to `right` wherever he walks.
    const Vec3 middle{(left + right) / 2 - traveller.aside, 0.65f, (far + Behind) / 2};
    const Vec3 size{(right - left) / 2 + Room, 0.6f, (far - Behind) / 2};  // also round rubbish
    for (const auto* body : Engine::Physics::OverlapBox(object.PointToWorld(middle), size, object.Rotation(), layers)) {
        const auto* path = body->Owner().GetInParents<WalkPath>();
        // People of his own path are in `travellers` already, with their exact speed.
        if (path == this || (traveller.isOnDetour && !path)) continue;
        const auto bounds = body->WorldBounds();
        const Vec3 half = bounds.Size() * 0.5f, way = bounds.Centre() - object.Position();
        // Half the width of the upright bounds along one of the walker's axes, since the pavement
        // needn't run along the world's.
        const auto reach = [half](Vec3 axis) { return std::abs(axis.x) * half.x + std::abs(axis.z) * half.z; };
        const float place = traveller.aside + glm::dot(way, object.Right()), across = reach(object.Right());
        const float ahead = glm::dot(way, object.Forward()), start = ahead - reach(object.Forward());
        // Whoever belongs to another path counts as oncoming and doesn't slow him down. Whatever
        // has no path counts as standing, the player too.
        const bool holdsUp = !path && ahead > 0;
        found.push_back({place, across + Room, start, holdsUp ? 0 : Unhindered, !path, path != nullptr});
    }
}

std::optional<float> PeopleWalkPath::FreePlace(const Traveller& traveller,
                                               const std::vector<Obstacle>& obstacles) const {
    const float here = traveller.aside, lane = Lane(traveller);
    const auto isFree = [&](float place) {
        return place >= left && place <= right && std::ranges::none_of(obstacles, [&](const auto& each) {
                   return each.IsAt(place) || each.Parts(here, place) || each.IsOnWrongSide(here, place);
               });
    };
    // With nothing in between he goes straight back to his lane, before any other place is
    // weighed.
    if (std::ranges::none_of(obstacles, [&](const auto& each) { return each.IsBetween(here, lane); })) return lane;
    // On the road, where he holds up the cars, he stays only while there is no other way.
    constexpr float Kerb = 1.75f, OnRoad = 10;
    // Ten metres extra for the road: from 1, a place at -1 costs 2, while one at 2 costs 11.
    const auto detour = [here](float place) { return std::abs(place - here) + (std::abs(place) > Kerb ? OnRoad : 0); };
    std::optional<float> best;
    const auto consider = [&](float place) {
        if (isFree(place) && (!best || detour(place) < detour(*best))) best = place;
    };
    consider(here);
    // He stays put if his place is free and on the pavement, even off his lane, so he doesn't sway
    // from one free place to another.
    if (best && detour(here) == 0) return here;
    // The nearest free place is right beside some obstacle, so their edges are the only ones worth
    // trying.
    for (const auto& each : obstacles)
        for (const float place : {each.aside - each.half, each.aside + each.half}) consider(place);
    return best;
}

bool PeopleWalkPath::LetsPass(const Traveller& traveller, const std::vector<Obstacle>& obstacles) {
    constexpr float Patience = 4;
    if (traveller.waited > Patience) return false;
    float narrow = Unhindered, comes = Unhindered;
    for (const auto& each : obstacles) {
        if (each.ahead < 0) continue;
        if (each.stands) narrow = std::min(narrow, each.ahead);
        if (each.comes) comes = std::min(comes, each.ahead);
    }
    return narrow < Unhindered && comes - narrow < narrow;
}

void PeopleWalkPath::LookAhead(Traveller& traveller) const {
    traveller.looksIn -= Engine::Time::Delta();
    if (traveller.looksIn > 0) return;
    // ChoosePlace and WaitsBefore also add this span to `waited`, which is how that comes to count
    // seconds.
    traveller.looksIn = Engine::Random::Range(0.2f, 0.3f);  // not all at once
    constexpr float NearCar = 5;
    // Near one of the player's cars he plans a detour at once, without trying for a free line
    // first.
    traveller.isOnDetour = CarController::At(traveller.object->Position(), NearCar) != nullptr;
    if (traveller.isOnDetour) return PlanDetour(traveller);
    const auto obstacles = Obstacles(traveller);
    const bool isAmongThings = std::ranges::any_of(obstacles, [](const auto& each) { return each.stands; });
    // Standing things with no free line past them call for a detour. So one who goes on below
    // without a free line has only moving people about him, and ChoosePlace leaves him where he
    // is.
    traveller.isOnDetour = isAmongThings && !FreePlace(traveller, obstacles);
    // PlanDetour gathers the obstacles again, because `isOnDetour` changes how far he looks and
    // what counts.
    if (traveller.isOnDetour) return PlanDetour(traveller);
    const auto place = ChoosePlace(traveller, obstacles);
    traveller.freeAside = place.value_or(traveller.aside);
    traveller.freeSpeed = SpeedAmong(traveller, obstacles, place.has_value());
}

std::optional<float> PeopleWalkPath::ChoosePlace(Traveller& traveller, const std::vector<Obstacle>& obstacles) const {
    if (const auto place = FreePlace(traveller, obstacles)) {
        traveller.waited = 0;
        return place;
    }
    // Only one can pass: he either steps aside for the other, or goes on as if he were alone.
    const bool waits = LetsPass(traveller, obstacles);
    if (waits) traveller.waited += traveller.looksIn;
    auto rest = obstacles;
    std::erase_if(rest, [waits](const auto& each) { return each.stands == waits; });
    const bool isInNoWay = std::ranges::none_of(rest, [&](const auto& each) { return each.IsAt(traveller.aside); });
    return isInNoWay ? traveller.aside : FreePlace(traveller, rest);
}

float PeopleWalkPath::SpeedAmong(const Traveller& traveller, const std::vector<Obstacle>& obstacles, bool hasPlace) {
    constexpr float Touching = 0.5f, OnHisHeels = 0.25f, FallsBack = 0.8f, Careful = 0.6f;
    float free = traveller.pace;
    for (const auto& each : obstacles) {
        // It is the line he walks on now that counts, not the one he is moving to: until he has
        // stepped aside he still has to slow down.
        if (!each.IsAt(traveller.aside)) continue;
        if (!hasPlace && each.speed == 0) continue;  // nothing is free, so he squeezes past what stands
        // Right behind somebody he drops to 0.8 of that speed, so that the gap opens again.
        const float near = each.ahead < OnHisHeels ? each.speed * FallsBack : each.speed;
        // Farther off than half a metre he only slows to 0.6 of his pace, which leaves him time to
        // step aside: at a pace of 1.4 he nears a bench at 0.84 and stops when it is less than 0.5
        // away.
        free = std::min(free, each.ahead < Touching ? near : std::max(each.speed, traveller.pace * Careful));
    }
    return free;
}

// --- where there is little room -------------------------------------------------------------------------------------

void PeopleWalkPath::PlanDetour(Traveller& traveller) const {
    constexpr float Step = 0.5f, Apart = 0.4f;
    Detour::Pavement pavement;
    for (int i = 0; i < Detour::Rows; ++i) {
        const float at = traveller.at + static_cast<float>(i - Detour::Behind) * Detour::RowLength;
        // The direction comes from the points before and after each row, which evens out bends;
        // without its height the rows stay level.
        const Vec3 way = PointAt(at + Detour::RowLength) - PointAt(at - Detour::RowLength);
        pavement[i] = {PointAt(at), Engine::LookRotation(Vec3(way.x, 0, way.z)) * Engine::Right};
    }
    Detour detour(pavement, traveller.aside, left, right);
    const auto people = Obstacles(traveller);
    for (const auto& each : people) {  // he soon meets oncoming people, and needs longer to catch up with slower ones
        // Somebody oncoming at 5 metres blocks the rows from 2 to 5.4, somebody slower at 3 metres
        // those from 2.6 to 3.8.
        const float from = each.comes ? each.ahead * 0.4f : each.ahead - Apart;
        detour.Avoid(each.aside, from, each.ahead + (each.comes ? Apart : 2 * Apart));
    }
    const auto way = detour.Find(traveller.aside, Lane(traveller));
    Engine::Vec2 next(0, traveller.aside);
    float far = 0;
    // Aims for the first place more than half a metre along the way, not for the very next cell.
    for (const auto& place : way) {
        far += glm::distance(next, place);
        next = place;
        if (far > Step) break;
    }
    // Negative if the way leads back first; Approach then makes him step backwards.
    traveller.toGo = next.x;
    traveller.freeAside = next.y;
    traveller.freeSpeed = WaitsBefore(traveller, detour.Narrow(way), people) ? 0 : SpeedAmong(traveller, people, true);
}

/// The one nearer to it goes first. Nobody waits for ever.
bool PeopleWalkPath::WaitsBefore(Traveller& traveller, std::optional<Engine::Vec2> narrow,
                                 const std::vector<Obstacle>& people) const {
    constexpr float Before = 0.6f, Patience = 8;           // metres, and seconds
    // At equal distances, say 3 metres each, one direction compares 3 with 3.3 and waits while the
    // other compares 3 with 2.7 and goes. With the same value for both they would stop, or enter,
    // together.
    const float whenEqual = -left > right ? 0.3f : -0.3f;  // lets one of the two directions go first
    // A narrow place that begins at 0 or behind him is one he is in already, and there he doesn't
    // stop.
    const bool isTaken = narrow && narrow->x > 0 && std::ranges::any_of(people, [&](const auto& each) {
                             const float ahead = each.ahead + Detour::HalfWide,
                                         toIt = std::max(ahead - narrow->y, 0.0f);
                             // Leaves out those who are through and past its near end. The
                             // distance of the others is taken from the far end, where they enter,
                             // and is 0 for one who is inside.
                             return each.comes && ahead > narrow->x - Before && toIt < narrow->x + whenEqual;
                         });
    if (!isTaken) traveller.waited = 0;
    // Though it is taken he walks on until 0.6 metres before it, and only there does the waiting
    // begin.
    if (!isTaken || narrow->x >= Before) return false;
    // Once the 8 seconds are used up he goes, and `waited` stays high until the place is no longer
    // taken, so he doesn't stop again halfway.
    traveller.waited += traveller.looksIn;
    return traveller.waited < Patience;
}

float PeopleWalkPath::Approach(Traveller& traveller) {
    constexpr float Sideways = 1.3f;
    const float seconds = Engine::Time::Delta(), aside = traveller.freeAside - traveller.aside;
    // Off a detour, stepping aside has its own speed and takes nothing from the speed ahead.
    if (!traveller.isOnDetour) {
        traveller.aside = Engine::MoveTowards(traveller.aside, traveller.freeAside, Sideways * seconds);
        return traveller.freeSpeed;
    }
    const float far = std::hypot(traveller.toGo, aside), step = traveller.pace * seconds;
    // Close enough to arrive in this frame, so the next one plans anew. This also catches a
    // distance of 0, by which the lines below would divide.
    if (far <= step) {
        traveller.looksIn = 0;
        return traveller.freeSpeed;
    }
    traveller.aside += aside / far * step;
    // His pace is shared out between ahead and aside: with 0.3 metres to go ahead and 0.4 aside,
    // 0.6 of it goes ahead and 0.8 aside.
    return std::min(traveller.toGo / far * traveller.pace, traveller.freeSpeed);
}

float PeopleWalkPath::LetDriverOut(Traveller& traveller, float pace) {
    constexpr float Near = 0.5f, Hurried = 1.5f;
    if (!PlayerCar::Driven) return pace;
    const auto& car = *PlayerCar::Driven->controller;
    const auto& walker = *traveller.object;
    const Vec3 here = walker.Position(), next = here + walker.Forward() * Near;
    if (Detour::IsBefore(car, here)) {
        // Comes on top of what Approach has moved him, so he clears the car's way sooner.
        traveller.aside = Engine::MoveTowards(traveller.aside, traveller.freeAside, Hurried * Engine::Time::Delta());
        const Vec3 middle = car.Owner().Position();
        // Of the two ways along the pavement he takes the one that leads away from the car's
        // middle, whatever his plan says.
        return glm::distance(next, middle) < glm::distance(here, middle) ? -Hurried : Hurried;
    }
    // Half a metre farther on he would be in front of the car, so he stops; but he may still step
    // back.
    return Detour::IsBefore(car, next) ? std::min(pace, 0.0f) : pace;
}

float PeopleWalkPath::WantedSpeed(std::size_t index) {
    auto& traveller = travellers[index];
    // Has to come first: Approach follows the plan that is made here, and may ask for a new one by
    // setting `looksIn` to 0.
    LookAhead(traveller);
    return LetDriverOut(traveller, Approach(traveller));
}

void PeopleWalkPath::Moved(Traveller& traveller, float metres, float sideways) {
    constexpr float Standing = 0.1f;
    // Only this far out can he be on the road, so the others are spared the ray.
    if (std::abs(traveller.aside) > OffPavement) StandOnGround(*traveller.object);
    // Keeps the distance to the next place right between two looks; a step back makes it longer.
    traveller.toGo -= metres;
    const float pace = std::hypot(metres, sideways) / Engine::Time::Delta();  // includes stepping back or aside
    auto& animator = *traveller.object->Get<Engine::Animator>();
    animator.SetBool("Walk", pace > Standing);
    // Fits the steps to the ground he covers: at 1.4 metres a second the clip runs at 1.12. When
    // he stands the old value stays, so it can't be 0.
    if (pace > Standing) animator.SetFloat("Pace", pace / FeetPace);
}

void PeopleWalkPath::Tell(bool isNight) {
    for (const auto& object : Walkers())
        if (auto* talk = object->Get<CityAI_PeopleTalk>()) talk->SetNight(isNight);
}

void PeopleWalkPath::Show(bool value) {
    // The walkers learn whether it is night before the path shows or hides them.
    Tell(!value);
    WalkPath::Show(value);
}

void PeopleWalkPath::GoHome() {
    Tell(true);
    WalkPath::GoHome();
}

}  // namespace Hollwick
