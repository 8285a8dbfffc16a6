#include "framework/Movement/Walker.h"

#include "engine/animation/AnimationClip.h"
#include "engine/animation/Animator.h"
#include "engine/navigation/NavAgent.h"
#include "engine/render/Model.h"
#include "engine/scene/SceneObject.h"
#include "engine/scene/Time.h"
#include "framework/_Core/Player.h"

namespace Trekmont {

using Engine::Navigation;
using Engine::Sequence;
using Engine::Vec3;

void Walker::OnWake() {
    agent = Owner().Get<Engine::NavAgent>();
    animator = Owner().Get<Engine::Animator>();
    agent->updatePosition = agent->updateRotation = false;  // he goes where his feet carry him
    if (animator->model) {
        const auto walk = animator->model->clips.find("Walk");
        if (walk != animator->model->clips.end() && walk->second->speed > 0) clipPace = walk->second->speed;
    }
    animator->OnMoved.Add(this, &Walker::FollowFeet);
}

Engine::Wait Walker::GoTo(const Engine::SceneObject* place) {
    Stop();
    target = place;
    Walk(true);
    return Engine::Until([this] { return arrived; });
}

void Walker::WaitForAvaibleWay(const Engine::SceneObject* place) {
    Stop();
    target = place;
    standing = StartSequence(Wait());
}

void Walker::Stop() {
    StopSequence(standing);
    target = nullptr;
    arrived = false;
    Walk(false);
}

void Walker::Walk(bool value) {
    walking = value;
    animator->SetBool("Walk", value);
    if (!value) agent->Stop();
}

void Walker::OnFrame() {
    if (!walking) return;
    if (!target) return WaitForAvaibleWay(nullptr);
    if (!HasWay()) {
        WaitForAvaibleWay(target.Get());
        return OnCutOff();
    }
    agent->SetDestination(target->Position());
    LookAhead();
    if (!HasArrived()) return;
    const Vec3 place = EndOfWay();
    const auto facing = target->Rotation();
    Stop();
    standing = StartSequence(Settle(place, facing));
}

bool Walker::HasWay() { return Navigation::FindPath(Owner().Position(), target->Position(), path); }

/// Measured straight once he stands still, since at a busy place a new path may make a detour for the last few
/// centimetres. If the player has taken the place, the way counts: there may be a counter between them.
bool Walker::HasArrived() const {
    const float left = agent->HasPath() ? path.Length() : glm::distance(EndOfWay(), Owner().Position());
    return (!agent->HasPath() || IsTakenByPlayer()) && left * left <= squaredReach;
}

bool Walker::IsAt(const Engine::SceneObject& place) const {
    Engine::NavPath way;
    return Navigation::FindPath(Owner().Position(), place.Position(), way) &&
           way.Length() * way.Length() <= squaredReach;
}

bool Walker::IsTakenByPlayer() const {
    constexpr float On = 0.45f, Beside = 0.6f;
    const auto* player = Player::LocalPlayer();
    if (!player) return false;
    const Vec3 taken = player->Owner().Position();
    return glm::distance(taken, EndOfWay()) < On && glm::distance(taken, Owner().Position()) < Beside;
}

void Walker::FollowFeet() {
    if (!walking) return;
    // The clip says how far, the agent where to: turning takes a moment, and others are in the way.
    const float stride = glm::length(animator->RootStep());
    StepTo(Owner().Position() + Engine::Normalized(agent->Velocity()) * stride);
}

void Walker::StepTo(Vec3 place) {
    agent->SetNextPosition({place.x, agent->NextPosition().y, place.z});
    Owner().SetPosition(agent->NextPosition());  // which stays out of the furniture
}

/// Looks the way he walks. When he only steps aside for somebody, he still faces where he is going.
void Walker::LookAhead() {
    const Vec3 velocity = agent->Velocity();
    animator->SetFloat("Pace", glm::length(velocity) / clipPace);
    constexpr float Intent = 0.7f;  // m/s
    Vec3 way = velocity + Engine::Normalized(agent->SteeringTarget() - Owner().Position()) * Intent;
    way.y = 0;
    if (Engine::Normalized(way) != Vec3(0)) TurnTo(Engine::LookRotation(way));
}

void Walker::TurnTo(Engine::Quat rotation) {
    Owner().SetRotation(Engine::Slerp(Owner().Rotation(), rotation, Engine::Time::Delta() * 10));
}

Sequence Walker::Settle(Vec3 place, Engine::Quat rotation) {
    constexpr float Straight = 1, LastStep = 0.15f;  // degrees; metres
    const bool isFree = glm::distance(Owner().Position(), place) < LastStep;
    while (Engine::Angle(Owner().Rotation(), rotation) > Straight) {
        TurnTo(rotation);
        if (isFree) StepTo(glm::mix(Owner().Position(), place, Engine::Time::Delta() * 10));
        co_await Engine::NextFrame();
    }
    arrived = true;
}

Sequence Walker::Wait() {
    do {
        co_await Engine::Seconds(2);
        co_await StepOut();
    } while (target && !HasWay());
    OnWayFree();
    if (goesOnByItself && target && !walking) Walk(true);
}

Sequence Walker::StepOut() {
    if (Navigation::Nearest(Owner().Position(), 0.1f)) co_return;
    const auto free = Navigation::WayOut(Owner().Position());
    if (!free) co_return;
    while (Owner().Position() != *free) {
        Owner().SetPosition(Engine::MoveTowards(Owner().Position(), *free, clipPace * Engine::Time::Delta()));
        co_await Engine::NextFrame();
    }
    agent->Warp(*free);
}

}  // namespace Trekmont
