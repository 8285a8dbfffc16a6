/*
 * Moves a set of figures round a closed loop and shows or hides them. Spawn turns the corner
 * points into evenly spaced steps, makes one traveller after another and spreads them out; from
 * then on OnFrame asks the subclass for a speed, moves each active traveller by it and poses his
 * object. A position is a distance along the loop, so it wraps at `length`. The list stays in
 * walking order, which GapAhead relies on, and Measure must have run before anything reads `steps`
 * or `length`.
 */
#include "legacy/Game/CityAI/WalkPath.h"

#include <cmath>

#include "engine/core/Random.h"
#include "engine/render/Camera.h"
#include "engine/scene/SceneObject.h"
#include "engine/scene/Template.h"
#include "engine/scene/Time.h"

namespace Hollwick {

using Engine::Vec3;

namespace {

constexpr float Step = 0.5f;  // metres
constexpr float Braking = 9, GettingGoing = 2.5f;

}  // namespace

// `left` carries what remains of a step past a corner into the next edge, so the spacing ignores
// corners. On an edge of 1.2 m, steps fall at 0, 0.5 and 1.0, and the next edge starts at 0.3. An
// edge of no length adds nothing, and so never divides by zero.
void WalkPath::Measure() {
    steps.clear();
    float left = 0;
    for (std::size_t i = 0; i < points.size(); ++i) {
        const Vec3 from = points[i], way = points[(i + 1) % points.size()] - from;
        const float far = glm::length(way);
        for (; left < far; left += Step) steps.push_back(from + way * (left / far));
        left -= far;
    }
    length = static_cast<float>(steps.size()) * Step;
}

Vec3 WalkPath::PointAt(float metres) const {
    // Floor instead of fmod lets negative distances wrap too: with a length of 100, -1.2 becomes
    // 98.8, which lies 0.6 of the way from step 197 to step 198.
    const float place = (metres - length * std::floor(metres / length)) / Step;
    const auto index = static_cast<std::size_t>(place) % steps.size();
    return glm::mix(steps[index], steps[(index + 1) % steps.size()], place - std::floor(place));
}

void WalkPath::Clear() {
    for (const auto& traveller : travellers)
        if (traveller.object) traveller.object->Destroy();
    travellers.clear();
    shown.clear();
}

void WalkPath::Spawn() {
    Clear();
    if (walkers.empty() || points.size() < 2) return;
    Measure();
    for (int i = 0; i < count; ++i) {
        Traveller traveller;
        traveller.object = walkers[static_cast<std::size_t>(i) % walkers.size()]->Make(&Owner());
        Prepare(traveller);
        traveller.speed = traveller.pace;
        shown.push_back(traveller.object);
        travellers.push_back(std::move(traveller));
    }
    Scatter();
}

void WalkPath::Scatter() {
    const float room = length / static_cast<float>(count);
    float start = 0;
    for (auto& traveller : travellers) {
        // A shift of at most 0.6 of the room keeps the order and leaves neighbours at least 0.4 of
        // it apart: 20 people on 100 m have 5 m each and stay 2 m or more from the next.
        traveller.at = start + Engine::Random::Range(0.0f, 0.6f) * room;
        start += room;
        if (traveller.object) Place(traveller);
    }
}

void WalkPath::Show(bool value) {
    areGoingHome = !value;  // somebody may still be held
    for (const auto& traveller : travellers)
        if (traveller.object && (value || !IsHeld(traveller))) traveller.object->SetActive(value);
}

bool WalkPath::IsInSight(const Traveller& traveller) {
    constexpr float Far = 55;  // metres; hidden by the evening haze
    constexpr Vec3 Half{2.5f, 2, 2.5f};
    const auto* view = Engine::Camera::Main();
    const Vec3 place = traveller.object->Position();
    return view && glm::distance(view->Owner().Position(), place) < Far &&
           Engine::Camera::Sees({place - Half, place + Half});
}

float WalkPath::Between(const Traveller& one, const Traveller& other) const {
    // The shorter way round counts: on a loop of 100 m, from 95 to 5 is 10, and from 5 to 95 is
    // -10.
    return std::remainder(other.at - one.at, length);
}

float WalkPath::GapAhead(std::size_t index) const {
    for (std::size_t i = 1; i < travellers.size(); ++i) {
        const auto& next = travellers[(index + i) % travellers.size()];
        if (!next.object || !next.object->IsActive()) continue;  // he is at home
        const float gap = next.at - travellers[index].at;
        return gap > 0 ? gap : gap + length;
    }
    return length;
}

void WalkPath::Place(const Traveller& traveller) const {
    constexpr float LookAhead = 1.2f;
    const Vec3 here = PointAt(traveller.at);
    const Vec3 way = PointAt(traveller.at + LookAhead) - PointAt(traveller.at - LookAhead);
    const auto rotation = Engine::LookRotation(Vec3(way.x, 0, way.z));
    traveller.object->SetPose(here + rotation * Vec3(traveller.aside, 0, 0), rotation);
}

void WalkPath::OnFrame() {
    const float seconds = Engine::Time::Delta();
    if (seconds <= 0) return;
    for (std::size_t i = 0; i < travellers.size(); ++i) {
        auto& traveller = travellers[i];
        if (!traveller.object || !traveller.object->IsActive()) continue;
        if (IsHeld(traveller)) {
            traveller.speed = 0;
            Moved(traveller, 0, 0);
            continue;
        }
        if (areGoingHome && !IsInSight(traveller)) {
            traveller.object->SetActive(false);
            continue;
        }
        const Vec3 from = traveller.object->Position();
        const float at = traveller.at, aside = traveller.aside;
        traveller.wanted = WantedSpeed(i);
        const float change = (traveller.wanted < traveller.speed ? Braking : GettingGoing) * seconds;
        traveller.speed = Engine::MoveTowards(traveller.speed, traveller.wanted, change);
        traveller.at = std::fmod(traveller.at + traveller.speed * seconds + length, length);  // some go back
        Place(traveller);
        // The subclass judges the new pose, so he is placed first and put back if it refuses.
        // Moved then reports no distance.
        if (!MayCome(traveller, from)) {
            traveller.at = at;
            traveller.aside = aside;
            traveller.speed = 0;
            Place(traveller);
        }
        Moved(traveller, traveller.speed * seconds, traveller.aside - aside);
    }
}

}  // namespace Hollwick
