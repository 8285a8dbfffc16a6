/*
 * Runs a shopper as one endless sequence: a few visits to displays, a stroll on the pavement, then
 * back again. The sequence decides where to go and how long to wait, while OnFrame tells the
 * animator the real speed and turns the body. Both rely on seen and stand: while seen is set,
 * stand is reserved against other shoppers, and the body turns to the slot once the agent has no
 * path. So seen must be cleared when a place is given up.
 */
#include "content/StandInShopper.h"

#include <algorithm>
#include <array>

#include "engine/animation/AnimationClip.h"
#include "engine/animation/Animator.h"
#include "engine/core/Random.h"
#include "engine/navigation/NavAgent.h"
#include "engine/navigation/Navigation.h"
#include "engine/render/Model.h"
#include "engine/scene/SceneObject.h"
#include "engine/scene/Scenes.h"
#include "engine/scene/Time.h"
#include "store/Game/PlaceableController/PlaceableAreaController.h"
#include "store/Game/PlaceableController/PlaceableInteractInfo.h"

namespace Velmora {
namespace {

using Engine::Random;
using Engine::Sequence;
using Engine::Vec3;
using Slot = Game::PlaceableInteractInfo;

constexpr float Pavement = -6;  // x
constexpr float StreetEnds[] = {-14, 20};

// Built once and shared. The names of flags, numbers and triggers must match those that OnFrame,
// Look and Gesture set.
std::shared_ptr<const Engine::AnimatorStates> Movements() {
    static const auto states = [] {
        auto made = std::make_shared<Engine::AnimatorStates>();
        made->Add("Idle", "Idle");
        made->Add("Walk", "Walk").While("Speed", 0.1f).SpeedFrom("Pace");
        made->Add("Search", "Search").While("Searching");
        for (const auto* take : {"TakeDown", "TakeMid", "TakeUp", "TakeHigh"})
            made->Add(take, take).On(take).Then("Idle");
        return made;
    }();
    return states;
}

Slot* NearestSlot(Vec3 place) {
    const auto all = Engine::Scenes::FindAll<Slot>();
    const auto distance = [&](const Slot* slot) { return glm::distance(slot->Owner().Position(), place); };
    // With no slots at all this is the end, which becomes null below.
    const auto nearest = std::ranges::min_element(all, {}, distance);
    return nearest == all.end() ? nullptr : *nearest;
}

}  // namespace

void StandInShopper::OnStart() {
    agent = Owner().Get<Engine::NavAgent>();
    animator = Owner().Get<Engine::Animator>();
    if (!agent || !animator) return;
    animator->states = Movements();
    const auto& clips = animator->model->clips;
    if (const auto walk = clips.find("Walk"); walk != clips.end() && walk->second->speed > 0) {
        // Stays 1 without a usable clip, because OnFrame divides by it.
        clipPace = walk->second->speed;
    }
    // Tied to the clip's own speed, so at full speed Pace lies between 0.85 and 1.1 and the steps
    // fit the ground covered.
    agent->speed = clipPace * Random::Range(0.85f, 1.1f);
    TakeFirstPlace();
    StartSequence(Live());
}

void StandInShopper::TakeFirstPlace() {
    // seen stays empty here, so Live begins with a visit instead of a look.
    if (begins == Begins::Outside) return agent->Warp(SomewhereOutside());
    if (begins == Begins::AtDisplay && ChooseStand()) agent->Warp(stand);
    if (begins == Begins::Here) {
        stand = Owner().Position();
        seen = NearestSlot(stand);
    }
    if (!seen) return;
    const Vec3 way = seen->Owner().Position() - stand;
    Owner().SetRotation(Engine::LookRotation(Vec3(way.x, 0, way.z)));
}

Vec3 StandInShopper::SomewhereOutside() const {
    return {Pavement + Random::Range(-0.7f, 0.5f), 0, Random::Range(StreetEnds[0], StreetEnds[1])};
}

void StandInShopper::OnFrame() {
    if (!agent || !animator) return;
    const float speed = glm::length(agent->Velocity());
    animator->SetFloat("Speed", speed);
    animator->SetFloat("Pace", speed / clipPace);
    if (agent->HasPath() || !seen) return;
    const Vec3 way = seen->Owner().Position() - Owner().Position();
    const auto facing = Engine::LookRotation(Vec3(way.x, 0, way.z));
    // Turns by a share of what is left: at 0.02 seconds a frame, that is a tenth.
    Owner().SetRotation(Engine::Slerp(Owner().Rotation(), facing, Engine::Time::Delta() * 5));
}

bool StandInShopper::IsBoundFor(Vec3 place) const {
    constexpr float Elbows = 0.5f;
    return seen && glm::distance(stand, place) < Elbows;
}

Sequence StandInShopper::Live() {
    if (seen) co_await Look();
    for (;;) {
        for (int visits = Random::RangeInclusive(3, 6); visits > 0; --visits)
            co_await Visit();
        // A visit that finds no stand leaves seen as it was, so the very first place could still
        // be reserved here.
        seen = nullptr;
        for (int walks = Random::RangeInclusive(1, 2); walks > 0; --walks) {
            co_await WalkTo(SomewhereOutside());
            co_await Engine::Seconds(Random::Range(0.5f, 3.0f));
        }
    }
}

Sequence StandInShopper::Visit() {
    if (!ChooseStand()) {
        // Without this pause, failed visits would be used up at once. They count as visits, too.
        co_await Engine::Seconds(1);
        co_return;
    }
    co_await WalkTo(stand);
    constexpr float AtHand = 0.4f;
    // WalkTo also returns when it has given up on the way, so arrival has to be checked.
    if (glm::distance(Owner().Position(), stand) < AtHand) co_await Look();
    seen = nullptr;
}

bool StandInShopper::ChooseStand() {
    struct Free {
        Slot* slot;
        Vec3 place;
    };
    std::vector<Free> free;
    const auto others = Engine::Scenes::FindAll<StandInShopper>();
    for (const auto* display : Engine::Scenes::FindAll<Game::PlaceableAreaController>()) {
        // One random slot per display, but each of its free points becomes a candidate.
        auto& slot = *Random::Pick(std::span(display->placeableInteractInfoList));
        for (const auto& point : slot.ItemTakePoints()) {
            const auto place = Engine::Navigation::Nearest(point->Position(), 0.25f);
            // Points within half a metre of the shopper are left out, so that it really moves on.
            if (!place || glm::distance(*place, Owner().Position()) < 0.5f) continue;
            const auto taken = [&](auto* other) { return other != this && other->IsBoundFor(*place); };
            if (std::ranges::none_of(others, taken)) free.push_back({&slot, *place});
        }
    }
    if (free.empty()) return false;
    const auto& chosen = Random::Pick(std::span(free));
    // Reserves the place before the walk begins. On failure both fields keep their old values.
    seen = chosen.slot;
    stand = chosen.place;
    return true;
}

Sequence StandInShopper::WalkTo(Vec3 place) {
    waited = 0;
    agent->SetDestination(place);
    co_await Engine::While([this] { return IsOnTheWay(); });
    agent->Stop();
}

bool StandInShopper::IsOnTheWay() {
    constexpr float Patience = 4;
    const Vec3 now = Owner().Position();
    const bool moves = glm::distance(now, lastPlace) > 0.3f;
    // lastPlace only follows after more than 0.3, so slow progress adds up, but fidgeting on the
    // spot doesn't. Covering less than 0.3 in 4 seconds ends the walk.
    waited = moves ? 0 : waited + Engine::Time::Delta();
    if (moves) lastPlace = now;
    return agent->HasPath() && waited < Patience;
}

bool StandInShopper::IsCrowdedOut() const {
    return !Engine::Navigation::Nearest(Owner().Position(), 0.1f);
}

Sequence StandInShopper::Look() {
    for (int gestures = Random::RangeInclusive(1, 3); gestures > 0; --gestures) {
        lookUntil = Engine::Time::Now() + Random::Range(2.0f, 4.5f);
        Gesture();
        co_await Engine::While([this] { return Engine::Time::Now() < lookUntil && !IsCrowdedOut(); });
        // Otherwise the search would go on into the next gesture or the walk.
        animator->SetBool("Searching", false);
        if (IsCrowdedOut()) co_return;
    }
}

void StandInShopper::Gesture() {
    if (!seen || seen->placeableAreaController->Is(Game::PlaceableType::Mannequin)) return;  // is only looked at
    // In the order of takeItemAnimType's values, which serve as the index. Movements needs a
    // trigger for each name.
    constexpr std::array Takes = {"TakeDown", "TakeMid", "TakeUp", "TakeHigh"};
    if (Random::Range(0, 2) == 0) animator->SetBool("Searching", true);
    else animator->SetTrigger(Takes[static_cast<std::size_t>(seen->takeItemAnimType)]);
}

}  // namespace Velmora
