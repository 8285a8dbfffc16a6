/*
 * Chases the driven car along a trail of points that the player's car leaves, then returns along
 * the same trail. Enabling the component starts a chase. Each frame Follow extends the trail and
 * picks a target on it, and Drive moves the car there; once chased is cleared the target is 0, the
 * start. Back there, the car switches itself off.
 */
#include "legacy/Game/Car/PoliceCar.h"

#include <algorithm>
#include <cmath>

#include "engine/physics/Collider.h"
#include "engine/physics/Layers.h"
#include "engine/physics/Physics.h"
#include "engine/scene/SceneObject.h"
#include "engine/scene/Time.h"
#include "engine/text/NumberFormat.h"
#include "legacy/Game/Car/CarController.h"
#include "legacy/Game/Car/CarLamps.h"
#include "legacy/Game/Car/PlayerCar.h"
#include "legacy/SDK/GAZumo.h"
#include "store/Managers/PlayerDatabase.h"
#include "store/UI/Notifications/InfoBoxUI.h"

namespace Hollwick {

using Engine::Time;
using Engine::Vec3;

namespace {

// The spacing of the trail. Positions such as at and target count these steps, so 10 means 5 m.
constexpr float Step = 0.5f;  // metres

}  // namespace

void PoliceCar::OnEnable() {
    // If nobody drives, Follow returns 0 and the first frame with time passing ends the chase.
    chased = PlayerCar::Driven;
    trail = {Owner().Position()};
    waits = Owner().Rotation();
    at = pace = heldUp = 0;
    since = Time::Now();
    lamps->Owner().SetActive(true);
}

void PoliceCar::OnDisable() {
    if (lamps) lamps->Owner().SetActive(false);
}

void PoliceCar::OnFrame() {
    if (Time::Delta() <= 0) return;
    const float target = Follow();
    Drive(target);
    if (chased || at > 0) return;
    // Puts it exactly back where and how it stood, so that small errors don't add up over several
    // chases.
    Owner().SetPose(trail.front(), waits);
    SetEnabled(false);
}

float PoliceCar::Follow() {
    constexpr float Behind = 7, Stopped = 1, Patience = 45;
    if (!chased) return 0;
    const Vec3 player = chased->Owner().Position();
    // Adds points until the last is within one step of the player: at 1.7 m away it adds three and
    // leaves 0.2 m.
    for (Vec3 way = player - trail.back(); glm::length(way) > Step; way = player - trail.back())
        trail.push_back(trail.back() + glm::normalize(way) * Step);
    // Stays 14 steps behind: with 41 points the target is 40 - 14 = 26, or 13 m along. A shorter
    // trail gives 0.
    const float target = std::max(static_cast<float>(trail.size() - 1) - Behind / Step, 0.0f);
    const bool stands = std::abs(chased->controller->Speed()) < Stopped;
    // Less than 2 steps is less than 1 m from the target. Both outcomes clear chased, so there is
    // at most one ticket a chase.
    if (stands && target - at < 2) Write();
    else if (Time::Now() - since > Patience) chased = nullptr;
    return target;
}

void PoliceCar::Write() {
    Trekmont::UISystem::InfoBoxUI::Instance->OpenInfoBoxUI({"CarStore", "Ticket", {Engine::FormatDollars(ticket)}});
    Velmora::Game::PlayerDatabase::Instance()->UpdatePocketMoneyCount(-ticket, false);
    Velmora::GAZumo::SendEvent("CarTicket");
    chased = nullptr;
}

void PoliceCar::Drive(float target) {
    constexpr float GettingGoing = 7, Turning = 6, Brakes = 6;
    const float left = std::abs(target - at) * Step, way = target < at ? -1.0f : 1.0f;
    // The speed from which braking at 6 m/s² stops it in the distance left: 12 m allows 12 m/s.
    // Beyond about 24 m the limit is speed.
    const float wanted = std::min(speed, std::sqrt(2 * Brakes * left));
    pace = Engine::MoveTowards(pace, wanted, GettingGoing * 2 * Time::Delta());
    // Takes fractions of a step: 2.5 is halfway between points 2 and 3. Values beyond either end
    // are clamped to it.
    const auto place = [this](float steps) {
        const float last = static_cast<float>(trail.size() - 1), index = std::clamp(steps, 0.0f, last);
        const auto first = static_cast<std::size_t>(index);
        return glm::mix(trail[first], trail[std::min(first + 1, trail.size() - 1)], index - std::floor(index));
    };
    const Vec3 ahead = place(at + way * 3) - place(at);
    // On the way back, looking 3 steps ahead is cut off at the start, so this closes the last 0.1
    // m and lets OnFrame see 0. It also keeps a direction without length from the rotations below.
    if (glm::length(ahead) < 0.1f) {
        at = target;
        return;
    }
    if (IsHeldUp(Engine::Normalized(ahead))) pace = 0;
    at = Engine::MoveTowards(at, target, pace * Time::Delta() / Step);
    // Leaves out the height, so the car stays level on a slope.
    const auto turned = Engine::LookRotation({ahead.x, 0, ahead.z});
    Owner().SetPose(place(at), Engine::Slerp(Owner().Rotation(), turned, Turning * Time::Delta()));
}

/// Stops it for what is in the way, but not for ever: other drivers move on by themselves.
bool PoliceCar::IsHeldUp(Vec3 way) {
    constexpr float Ahead = 3.4f, Patience = 2;
    const auto others = Engine::MaskOf(Engine::Layers::People, Engine::Layers::Player, Engine::Layers::Furniture,
                                       Engine::Layers::Interactable);
    auto found = Engine::Physics::OverlapBox(Owner().Position() + way * Ahead + Vec3(0, 0.9f, 0), {0.8f, 0.4f, 0.9f},
                                             Engine::LookRotation(way), others);
    // The box may touch the car's own colliders, which mustn't stop it.
    std::erase_if(found, [this](const auto* other) { return &other->Owner() == &Owner(); });
    heldUp = found.empty() ? 0 : heldUp + Time::Delta();
    // After 2 seconds it drives on, and heldUp keeps growing until the way is clear, so the same
    // obstacle doesn't stop it again.
    return heldUp > 0 && heldUp < Patience;
}

}  // namespace Hollwick
