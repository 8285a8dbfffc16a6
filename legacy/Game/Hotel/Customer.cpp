/*
 * Runs a guest's stay as one looping sequence: get up, walk to the target of walkStatus, settle on
 * a chair or bed if that is the aim, wait, and let WhatNext choose again. Setup starts it, and
 * GoToNewPoint replaces it with a fresh one for another status. Reaching the exit or losing the
 * room ends the loop and destroys the guest.
 */
#include "legacy/Game/Hotel/Customer.h"

#include <utility>

#include "engine/animation/Animator.h"
#include "engine/core/Random.h"
#include "engine/navigation/NavAgent.h"
#include "engine/scene/SceneObject.h"
#include "engine/scene/Tween.h"
#include "framework/Movement/Walker.h"
#include "framework/World/WorldManager.h"
#include "legacy/Game/Hotel/CustomerSpawner.h"
#include "legacy/Game/Hotel/MotelManager.h"
#include "legacy/Game/Hotel/Room.h"
#include "legacy/Game/People/AI_OpeningDoorConroller.h"

namespace Hollwick::Motel {

using Status = CustomerWalkStatus;
using Engine::SceneObject;
using Engine::Sequence;

Trekmont::Walker& Customer::Legs() const { return *Owner().Get<Trekmont::Walker>(); }

void Customer::Setup(Room& newRoom) {
    room = newRoom;
    if (auto* opensDoors = Owner().Get<AI_OpeningDoorConroller>()) opensDoors->door = room->door;
    GoToNewPoint(Status::IdlePoint);
}

void Customer::GoToNewPoint(CustomerWalkStatus status) {
    // Two running copies of Stay would steer the same walker and overwrite walkStatus, so the old
    // one has to stop first. beside is kept, which lets the new one get him off a chair or bed.
    StopSequence(doing);
    walkStatus = status;
    doing = StartSequence(Stay());
}

CustomerWalkStatus Customer::WhatNext() const {
    constexpr float Bedtime = 20, MorningHour = 6;
    const float hour = Trekmont::WorldManagement::WorldManager::Instance->GetOclock();
    // Night wraps round midnight, hence the or: 21 and 5 count as night, 6 as day. A room without
    // a sleeping place leaves him walking about.
    if (hour >= Bedtime || hour < MorningHour) return room->customerSleepPoint ? Status::Bed : Status::IdlePoint;
    return room->customerSitDownPoint && Engine::Random::Range(0, 3) == 0 ? Status::Sit : Status::IdlePoint;
}

const SceneObject& Customer::GetIdlePoint() {
    const auto& points = room->customer_idle_Points;
    // Steps before it picks, so with 3 points the order is 1, 2, 0. The room needs at least one
    // point, as the remainder is taken by their number.
    CurrentIdlePoint = (CurrentIdlePoint + 1) % points.size();
    return *points[CurrentIdlePoint];
}

const SceneObject& Customer::Target() {
    switch (walkStatus) {
        case Status::Sit: return *room->customerMoveSitPoint;
        case Status::Bed: return *room->customerMoveBedPoint;
        case Status::GoingToTheExit: return *MotelManager::Instance->customerSpawner->exitPoint;
        default: return GetIdlePoint();
    }
}

Sequence Customer::Stay() {
    for (bool goes = true; room;) {
        if (goes) co_await GetUp();
        if (goes) co_await Legs().GoTo(&Target());
        if (walkStatus == Status::GoingToTheExit) break;
        if (goes && walkStatus == Status::Sit) co_await Settle("Sit", *room->customerSitDownPoint);
        if (goes && walkStatus == Status::Bed) co_await Settle("Bed", *room->customerSleepPoint);
        co_await Engine::Seconds(Engine::Random::Range(5.0f, 10.0f));
        const auto next = WhatNext();
        // Someone who goes on sitting or sleeping stays where he is and only waits again. An idle
        // point always means another walk, because Target then gives the next one.
        goes = next != walkStatus || next == Status::IdlePoint;
        walkStatus = next;
    }
    Owner().Destroy();
}

Sequence Customer::Settle(const char* how, const SceneObject& place) {
    // The walkable spot next to the furniture, kept for GetUp. Asking Target again is harmless
    // here, since only idle points advance with each call.
    beside = Target();
    Owner().Get<Engine::Animator>()->SetBool(how, true);
    co_await Glide(place.Position(), place.Rotation());
}

Sequence Customer::GetUp() {
    const auto floor = std::exchange(beside, nullptr);
    if (!floor) co_return;
    // walkStatus already names the next aim by now, so both poses are cleared without asking which
    // one was set.
    for (const char* how : {"Sit", "Bed"}) Owner().Get<Engine::Animator>()->SetBool(how, false);
    co_await Glide(floor->Position(), floor->Rotation());
    // The glide moved the object and not its agent, so the agent is set down at the same spot
    // before the next walk.
    Owner().Get<Engine::NavAgent>()->Warp(floor->Position());
}

Sequence Customer::Glide(Engine::Vec3 place, Engine::Quat rotation) {
    constexpr float Seconds = 0.5f;
    Engine::Tween::Move(Owner(), place, Seconds);
    Engine::Tween::Rotate(Owner(), rotation, Seconds);
    // The tweens run on their own; waiting equally long makes the caller go on only when he has
    // arrived.
    co_await Engine::Seconds(Seconds);
}

}  // namespace Hollwick::Motel
