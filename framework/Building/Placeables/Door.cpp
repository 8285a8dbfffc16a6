/*
 * Turns the leaves between a remembered closed rotation and an open one to either side, or rattles
 * them when locked. Each movement is a sequence started by Begin, which first stops the running
 * one, so that no two turn the leaves at once. The first leaf speaks for the whole door: its angle
 * tells whether it is open and when a swing ends. The field opens holds the intended state, IsOpen
 * measures the real one, and OnSwung reports the outcome.
 */
#include "framework/Building/Placeables/Door.h"

#include <algorithm>
#include <optional>
#include <utility>

#include "engine/audio/AudioSource.h"
#include "engine/core/Log.h"
#include "engine/core/Random.h"
#include "engine/physics/Collider.h"
#include "engine/physics/Layers.h"
#include "engine/physics/Physics.h"
#include "engine/render/Mesh.h"
#include "engine/render/MeshRenderer.h"
#include "engine/scene/SceneObject.h"
#include "engine/scene/Time.h"
#include "framework/_Core/ICharacter.h"

namespace Trekmont {
namespace {

constexpr float AngleTolerance = 0.5f, Ajar = 30;  // degrees

/// What a leaf takes up, in its own space.
std::optional<Engine::Bounds> BoxOf(const Engine::SceneObject& leaf) {
    if (const auto* box = leaf.Get<Engine::BoxCollider>()) {
        return Engine::Bounds{box->Centre() - box->Size() * 0.5f, box->Centre() + box->Size() * 0.5f};
    }
    const auto* seen = leaf.Get<Engine::MeshRenderer>();
    return seen && seen->mesh ? std::optional(seen->mesh->bounds) : std::nullopt;
}

}  // namespace

void Door::OnWake() {
    RememberClosed();
    if (!m_AudioSource) m_AudioSource = Owner().Get<Engine::AudioSource>();
    SetInteractionText({"General", "Door"});
}

/// A saved game may turn the leaves before the door wakes: rooms are off until the player comes near.
void Door::RememberClosed() {
    // Runs once: a second call, after a load has turned the leaves, would take an open rotation
    // for the closed one.
    if (std::exchange(knowsClosed, true)) return;
    for (auto& leaf : m_Leaves) leaf.m_ClosedRotation = leaf.m_Model->LocalRotation();
}

float Door::OpenBy() const {
    const auto& leaf = m_Leaves.front();
    return Engine::Angle(leaf.m_ClosedRotation, leaf.m_Model->LocalRotation());
}
bool Door::IsOpen() const { return OpenBy() > AngleTolerance; }
bool Door::IsOnCooldown() const { return Engine::Time::Now() < m_NextTimeCanInteract; }

void Door::OnInteract(ICharacter& character) {
    if (!IsOnCooldown())
        Begin(IsShutFor(character) ? C_DoLockedAnimation() : C_DoAnimation(character.Object().Forward()));
}

bool Door::IsShutFor(const ICharacter& character) const {
    // A door that is already open can be shut by anybody, locked or not.
    if (!m_IsLocked || opens) return false;
    // The leaf's positive z side is outside: somebody at z = -1 is let out, somebody at z = 1
    // isn't let in.
    return !m_LetsOut || m_Leaves.front().m_Model->PointToLocal(character.Object().Position()).z > 0;
}

void Door::OpenClose(const Engine::SceneObject& openerPeople) { Begin(C_DoAnimation(openerPeople.Forward())); }
void Door::SetOpen(bool value, Engine::Vec3 openerForward) {
    if (opens != value) Begin(Swing(value ? SideAwayFrom(openerForward) : 0));
}

void Door::Begin(Engine::Sequence next) {
    Stop();
    movement = StartSequence(std::move(next));
    m_NextTimeCanInteract = Engine::Time::Now() + m_InteractionThreshold;
}

void Door::Stop() {
    StopSequence(movement);
    // A swing that is cut short never reaches its own SetSolid(true), and people would walk
    // through the leaves.
    SetSolid(true);
}
void Door::OnDisable() {
    SetSolid(true);
    Interactable::OnDisable();
}

void Door::SetSolid(bool value) const {
    for (const auto& leaf : m_Leaves) {
        if (leaf.m_Collider) leaf.m_Collider->SetEnabled(value);
    }
}

// Shuts at once, without waiting for people in the doorway. The running movement has to stop
// first, or it would go on turning the leaves.
void Door::Shut() {
    Stop();
    opens = false;
    for (const auto& leaf : m_Leaves) leaf.m_Model->SetLocalRotation(leaf.m_ClosedRotation);
    OnSwung(false);
}

void Door::LockDoor() {
    Shut();
    SetInteractionEnabled(false);
}

bool Door::IsSomebodyInTheDoorway() const {
    constexpr Engine::Vec3 Arms{0, 0, 0.1f};  // reach farther than the body
    const auto people = Engine::MaskOf(Engine::Layers::People, Engine::Layers::Player);
    return std::ranges::any_of(m_Leaves, [&](const Leaf& leaf) {
        const auto& model = *leaf.m_Model;
        const auto box = BoxOf(model);
        if (!box) return false;
        // Taking out the leaf's own local rotation leaves that of its parent. With the closed one
        // put back, the box lies where the leaf will be once shut, however far it is open now.
        const auto shut = model.Rotation() * glm::inverse(model.LocalRotation()) * leaf.m_ClosedRotation;
        const auto scale = model.WorldScale();
        const auto middle = model.Position() + shut * (box->Centre() * scale);
        return !Engine::Physics::OverlapBox(middle, box->Size() * scale * 0.5f + Arms, shut, people).empty();
    });
}

/// A door that is already open for somebody else keeps its side, or it would sweep through the doorway.
float Door::SideAwayFrom(Engine::Vec3 openerForward) const {
    const auto& leaf = m_Leaves.front();
    const auto angleTo = [&leaf](Engine::Quat turned) { return Engine::Angle(turned, leaf.m_Model->LocalRotation()); };
    // With 90 degrees to each side, a leaf at 60 is 30 away from side 1 and 150 from side -1, so
    // it stays on side 1.
    if (OpenBy() > Ajar) return angleTo(leaf.Turned(1)) < angleTo(leaf.Turned(-1)) ? 1.0f : -1.0f;
    return glm::dot(openerForward, leaf.m_Model->Forward()) > 0 ? 1.0f : -1.0f;
}

Engine::Quat Door::Leaf::Turned(float side) const {
    // With a closed yaw of 10 and an open rotation of 90, side 1 gives 100, side -1 gives -80, and
    // 0 gives 10 again.
    return Engine::FromEuler(Engine::ToEuler(m_ClosedRotation) + m_OpenRotation * side);
}

Engine::Sequence Door::C_DoAnimation(Engine::Vec3 openerForward) {
    return Swing(IsOpen() ? 0 : SideAwayFrom(openerForward));
}

Engine::Sequence Door::Swing(float side) {
    const auto& first = *m_Leaves.front().m_Model;
    while (side == 0 && IsSomebodyInTheDoorway()) co_await Engine::NextFrame();
    // Set only now, since a door that waits for somebody to leave still stands open.
    opens = side != 0;
    std::vector<Engine::Quat> targets;
    for (const auto& leaf : m_Leaves) targets.push_back(leaf.Turned(side));
    // Already there: no sound, and no OnSwung.
    if (Engine::Angle(targets.front(), first.LocalRotation()) <= AngleTolerance) co_return;
    SetSolid(false);
    m_DoorOpen.Play(m_AudioSource.Get());
    while (Engine::Angle(targets.front(), first.LocalRotation()) > AngleTolerance) {
        // A share of what is left, so the leaves slow down towards the end: at speed 1 and 0.02
        // seconds a frame, 90 degrees shrink by about 1.8, then by a little less. That is why the
        // loop ends at a tolerance. Without the clamp, a long frame would overshoot.
        const float step = Engine::Clamp01(Engine::Time::Delta() * m_AnimationSpeed);
        for (std::size_t i = 0; i < targets.size(); ++i) {
            auto& leaf = *m_Leaves[i].m_Model;
            leaf.SetLocalRotation(Engine::Lerp(leaf.LocalRotation(), targets[i], step));
        }
        co_await Engine::NextFrame();
    }
    SetSolid(true);
    OnSwung(IsOpen());
}

Engine::Sequence Door::C_DoLockedAnimation() {
    m_DoorLocked.Play(m_AudioSource.Get());
    const auto any = [](float most) { return Engine::Random::Range(-most, most); };
    std::vector<Engine::Quat> leaning;
    for (const auto& leaf : m_Leaves) {
        const auto tilt = Engine::FromEuler({any(m_LockedRandomRotation.x), any(m_LockedRandomRotation.y), 0});
        // Built on the closed rotation, not the present one: by default a new rattle may begin
        // after 0.5 seconds while the last still runs for 1, and their tilts must not add up.
        leaning.push_back(leaf.m_ClosedRotation * tilt);
    }
    const float stopTime = Engine::Time::Now() + m_LockedAnimationDuration;
    float range = m_LockedAnimationRange, velocity = 0;
    while (Engine::Time::Now() < stopTime) {
        for (std::size_t i = 0; i < leaning.size(); ++i) {
            m_Leaves[i].m_Model->SetLocalRotation(leaning[i] * Engine::FromEuler({0, any(range), 0}));
        }
        range = Engine::SmoothDamp(range, 0, velocity, stopTime - Engine::Time::Now(), Engine::Time::Delta());
        co_await Engine::NextFrame();
    }
    // The tilt doesn't fade with the range, so the leaves have to be set back.
    for (const auto& leaf : m_Leaves) leaf.m_Model->SetLocalRotation(leaf.m_ClosedRotation);
}

Engine::ValueList Door::SaveMembers() {
    Engine::ValueList members{m_Leaves.front().m_ClosedRotation, m_IsLocked};
    for (const auto& leaf : m_Leaves) members.emplace_back(leaf.m_Model->LocalRotation());
    return members;
}
void Door::LoadMembers(const Engine::ValueList& members) {
    if (m_Leaves.empty()) {
        Engine::Log::Warning("the saved game has a door where there is none", this);
        return Destroy();
    }
    // Comes before the saved values, so that a later OnWake can't overwrite them. It also supplies
    // the closed rotation of a second leaf, as only that of the first is saved.
    RememberClosed();
    m_Leaves.front().m_ClosedRotation = members.at(0).As<Engine::Quat>();
    m_IsLocked = members.at(1).As<bool>();
    // Two leaves are saved as four values, and their rotations are numbers 2 and 3. If the number
    // of leaves has changed, only those present in both are turned.
    for (std::size_t i = 0; i < std::min(m_Leaves.size(), members.size() - 2); ++i) {
        m_Leaves[i].m_Model->SetLocalRotation(members[i + 2].As<Engine::Quat>());
    }
    opens = OpenBy() > Ajar;
    if (!opens) return Shut();  // saved while it moved: people would walk through the leaf
    OnSwung(true);
}

}  // namespace Trekmont
