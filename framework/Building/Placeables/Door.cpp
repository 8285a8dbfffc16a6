#include "framework/Building/Placeables/Door.h"

#include <algorithm>

#include "engine/audio/AudioSource.h"
#include "engine/core/Random.h"
#include "engine/physics/Collider.h"
#include "engine/scene/SceneObject.h"
#include "engine/scene/Time.h"
#include "framework/_Core/ICharacter.h"

namespace Trekmont {
namespace {
constexpr float There = 0.5f;  // degrees
}

void Door::OnWake() {
    for (const auto& leaf : m_Leaves) m_ClosedRotations.push_back(leaf.Model->LocalRotation());
    SetInteractionText({"General", "Door"});
}

bool Door::IsOpen() const {
    return Engine::Angle(m_ClosedRotations.front(), m_Leaves.front().Model->LocalRotation()) > There;
}
bool Door::IsResting() const { return Engine::Time::Now() < m_NextTimeCanInteract; }

void Door::OnInteract(ICharacter& character) {
    if (!IsResting()) Begin(IsShutFor(character) ? C_DoLockedAnimation() : C_DoAnimation(character.Object().Forward()));
}

bool Door::IsShutFor(const ICharacter& character) const {
    if (!m_IsLocked || IsOpen()) return false;
    return !m_LetsOut || m_Leaves.front().Model->PointToLocal(character.Object().Position()).z > 0;
}

void Door::OpenClose(const Engine::SceneObject& openerPeople) { Begin(C_DoAnimation(openerPeople.Forward())); }
void Door::SetOpen(bool value, Engine::Vec3 openerForward) {
    if (IsOpen() != value) Begin(C_DoAnimation(openerForward));
}

void Door::Begin(Engine::Sequence next) {
    Stop();
    movement = StartSequence(std::move(next));
    m_NextTimeCanInteract = Engine::Time::Now() + m_InteractionThreshold;
}

void Door::Stop() {
    StopSequence(movement);
    SetSolid(true);
}
void Door::OnDisable() {
    SetSolid(true);
    Interactable::OnDisable();
}

void Door::SetSolid(bool value) const {
    for (const auto& leaf : m_Leaves) {
        if (leaf.Collider) leaf.Collider->SetEnabled(value);
    }
}

void Door::Shut() {
    Stop();
    for (std::size_t i = 0; i < m_Leaves.size(); ++i) m_Leaves[i].Model->SetLocalRotation(m_ClosedRotations[i]);
}

void Door::LockDoor() {
    Shut();
    SetInteractionEnabled(false);
}

Engine::Sequence Door::C_DoAnimation(Engine::Vec3 openerForward) {
    auto targets = m_ClosedRotations;
    if (!IsOpen()) {
        const float side = glm::dot(openerForward, m_Leaves.front().Model->Forward()) > 0 ? 1.0f : -1.0f;
        for (std::size_t i = 0; i < targets.size(); ++i) {
            targets[i] = Engine::FromEuler(Engine::ToEuler(targets[i]) + m_Leaves[i].OpenRotation * side);
        }
    }
    const auto& first = *m_Leaves.front().Model;
    if (Engine::Angle(targets.front(), first.LocalRotation()) <= There) co_return;
    SetSolid(false);
    m_DoorOpen.Play(m_AudioSource.Get());
    while (Engine::Angle(targets.front(), first.LocalRotation()) > There) {
        const float step = Engine::Clamp01(Engine::Time::Delta() * m_AnimationSpeed);
        for (std::size_t i = 0; i < targets.size(); ++i) {
            auto& leaf = *m_Leaves[i].Model;
            leaf.SetLocalRotation(Engine::Lerp(leaf.LocalRotation(), targets[i], step));
        }
        co_await Engine::NextFrame();
    }
    SetSolid(true);
    OnSwung(IsOpen());
}

Engine::Sequence Door::C_DoLockedAnimation() {
    m_DoorLocked.Play(m_AudioSource.Get());
    const float start = Engine::Time::Now();
    const auto lean = [](float most) { return Engine::Random::Range(-most, most); };
    const auto tilt = Engine::FromEuler({lean(m_LockedRandomRotation.x), lean(m_LockedRandomRotation.y), 0});
    while (Engine::Time::Now() < start + m_LockedAnimationDuration) {
        const float left = 1 - (Engine::Time::Now() - start) / m_LockedAnimationDuration;
        for (std::size_t i = 0; i < m_Leaves.size(); ++i) {
            const float turn = Engine::Random::Range(-1.0f, 1.0f) * m_LockedAnimationRange * left;
            m_Leaves[i].Model->SetLocalRotation(m_ClosedRotations[i] * tilt * Engine::FromEuler({0, turn, 0}));
        }
        co_await Engine::NextFrame();
    }
    for (std::size_t i = 0; i < m_Leaves.size(); ++i) m_Leaves[i].Model->SetLocalRotation(m_ClosedRotations[i]);
}

Engine::ValueList Door::SaveMembers() {
    Engine::ValueList members{m_ClosedRotations.front(), m_IsLocked};
    for (const auto& leaf : m_Leaves) members.emplace_back(leaf.Model->LocalRotation());
    return members;
}
void Door::LoadMembers(const Engine::ValueList& members) {
    m_ClosedRotations.front() = members.at(0).As<Engine::Quat>();
    m_IsLocked = members.at(1).As<bool>();
    for (std::size_t i = 0; i < std::min(m_Leaves.size(), members.size() - 2); ++i) {
        m_Leaves[i].Model->SetLocalRotation(members[i + 2].As<Engine::Quat>());
    }
}

}  // namespace Trekmont
