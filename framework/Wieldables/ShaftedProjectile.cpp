/*
 * Takes a projectile from waiting through flight to being stuck. In flight its collider is off, so
 * each fixed step casts a ray ahead; Look picks the hit, BounceOff or HandleSurfacePenetration
 * answers it, and Strike does the damage. Once stuck it is kinematic, and OnLateFrame puts it back
 * at its pose relative to the surface, with the tremble from Twang on top. HasHold is asked first,
 * and without hold it flies again. m_Launched and m_HasPenetratedSurface hold the state, and
 * SetFlying brings body, collider, pickup and trail in line with the latter.
 */
#include "framework/Wieldables/ShaftedProjectile.h"

#include <algorithm>

#include "engine/core/Log.h"
#include "engine/core/Random.h"
#include "engine/physics/Collider.h"
#include "engine/physics/Rigidbody.h"
#include "engine/scene/SceneObject.h"
#include "engine/scene/Time.h"
#include "framework/Building/Placeables/SecondDoorInteract.h"
#include "framework/Inventory/ItemPickups/ItemPickup.h"
#include "framework/Surfaces/SurfaceManager.h"
#include "framework/Vitals/DamageType.h"
#include "framework/_Core/Player.h"

namespace Trekmont::WieldableSystem {

using Engine::Quat;
using Engine::Time;
using Engine::Vec3;

namespace {

/// A projectile that hits another one's shaft goes in beside it.
bool IsShaft(const Engine::Collider& collider) { return collider.Owner().Get<ShaftedProjectile>(); }

// Looks up the parents too, since the collider that was hit may sit on a part below the door.
bool IsDoor(const Engine::SceneObject& object) {
    return object.GetInParents<Door>() || object.GetInParents<SecondDoorInteract>();
}

}  // namespace

void ShaftedProjectile::OnWake() {
    m_Collider = Owner().Get<Engine::Collider>();
    m_Rigidbody = Owner().Get<Engine::Rigidbody>();
    if (m_Trail) m_Trail->SetActive(false);
}

void ShaftedProjectile::Launch(ICharacter& launcher) {
    // BounceOff clears m_Launched, so a projectile that bounced off can be launched again.
    if (m_Launched) return Engine::Log::Warning("Already launched this projectile!", this);
    m_Launched = true;
    m_Launcher = launcher;
    SetFlying(true);
}

void ShaftedProjectile::AttachItem(std::shared_ptr<InventorySystem::Item> item) {
    if (m_Pickup) m_Pickup->LinkWithItem(std::move(item));
}

// Needs the body and collider that OnWake finds. m_Launched stays as it is, so a stuck projectile
// that loses its hold goes straight back to Fly and can strike again.
void ShaftedProjectile::SetFlying(bool flying) {
    m_HasPenetratedSurface = !flying;
    m_Rigidbody->SetKinematic(!flying);
    m_Collider->SetEnabled(!flying);
    if (m_Pickup) m_Pickup->SetInteractionEnabled(!flying);
    if (m_Trail) m_Trail->SetActive(flying);
}

void ShaftedProjectile::OnFixedStep() {
    if (!m_Launched) return;
    if (!m_HasPenetratedSurface) Fly();
    else if (!HasHold()) SetFlying(true);  // before bodies move: it would block whatever is there now
}

void ShaftedProjectile::OnLateFrame() {
    if (m_Launched && m_HasPenetratedSurface) MatchWithPenetratedSurface();
}

void ShaftedProjectile::Fly() {
    const float speed = glm::length(m_Rigidbody->Velocity());
    // Almost at rest, as just after losing its hold, it has no way to face and nothing to reach.
    if (speed < 0.01f) return;
    FaceItsWay();
    // As far as it gets until the next step.
    const float reach = std::min(speed * Time::FixedDelta + m_PenetrationOffset, LongestLook);
    // The ray follows the nose, so FaceItsWay has to come first. At speed 40, with a step of 0.02
    // and an offset of 0.2, it reaches 40 * 0.02 + 0.2 = 1.
    Look(Owner().Position(), Owner().Forward(), reach);
}

void ShaftedProjectile::FaceItsWay() const {
    const Vec3 velocity = m_Rigidbody->Velocity();
    // No velocity means no direction, so the last rotation stays.
    if (velocity != Vec3(0)) Owner().SetRotation(Engine::LookRotation(velocity));
}

void ShaftedProjectile::CheckForSurfaces(Vec3 position, Vec3 direction) {
    // HandleSurfacePenetration sinks it in along its own forward, not along `direction`, so it
    // must face its way before a hit is handled.
    FaceItsWay();
    Look(position, direction, LongestLook);
}

void ShaftedProjectile::Look(Vec3 position, Vec3 direction, float reach) {
    const auto hits = Engine::Physics::RaycastAll(position, direction, reach, m_DetectionMask, m_TriggerInteraction);
    const auto hit = std::ranges::find_if(hits, [](const auto& each) { return !IsShaft(*each.collider); });
    // A hit on the launcher ends this look altogether: nothing behind him is tried.
    if (hit == hits.end() || (m_Launcher && m_Launcher->HasCollider(hit->collider))) return;
    // Read before the hit is handled, because BounceOff gives the body a new velocity and the
    // damage depends on the old one.
    const float speed = glm::length(m_Rigidbody->Velocity());
    // First: the blow may move what it sticks in.
    if (m_BluntMask & Engine::MaskOf(hit->object->Layer())) BounceOff(*hit);
    else HandleSurfacePenetration(*hit);
    Strike(*hit, direction, speed);
}

void ShaftedProjectile::Strike(const Engine::RayHit& hit, Vec3 direction, float speed) {
    // 0 at full speed, 1 at rest, below 0 when faster than m_MaxDamageSpeed. With the defaults,
    // speed 10 gives 1 - 10 / 50 = 0.8, where the curve has 0.5: 50 damage at a mod of 1.
    const float slowness = 1 - speed / m_MaxDamageSpeed;
    DealDamage(*hit.collider, m_DamageCurve.Evaluate(slowness) * m_MaxDamage * m_DamageMod, DamageType::Stab, hit.point,
               direction, m_ImpactForce, m_Launcher.Get());
    if (hit.body) hit.body->AddForceAt(Owner().Forward() * m_ImpactForce, hit.point, Engine::ForceMode::Impulse);
    Surfaces::SurfaceManager::SpawnEffect(hit, m_PenetrationEffect, 1);
}

void ShaftedProjectile::HandleSurfacePenetration(const Engine::RayHit& hit) {
    SetFlying(false);
    m_Tremble = Engine::NoRotation;
    // Must come before StickIn, which records the offsets from where the projectile is at that
    // moment.
    Owner().SetPosition(hit.point + Owner().Forward() * m_PenetrationOffset);
    StickIn(*hit.collider);
    if (m_TwangSettings.Enabled) StartSequence(Twang());
}

/// From now on it is just one more thing that lies about.
void ShaftedProjectile::BounceOff(const Engine::RayHit& hit) {
    constexpr float Speed = 1.5f;
    SetFlying(false);
    // Undoes part of SetFlying(false): collider and pickup stay on and the trail off, but with
    // both flags cleared neither OnFixedStep nor OnLateFrame touches it, and physics moves it.
    m_Launched = m_HasPenetratedSurface = false;
    Owner().SetPosition(hit.point);
    m_Rigidbody->SetKinematic(false);
    m_Rigidbody->SetVelocity(hit.normal * Speed);
}

void ShaftedProjectile::StickIn(Engine::Collider& surface) {
    Engine::Physics::IgnoreCollision(*m_Collider, surface);
    const auto& object = surface.Owner();
    if (const auto* player = Player::LocalPlayer()) {
        const bool isDoor = IsDoor(object);  // once open, it would bar the way
        // Passing isDoor rather than true also makes it solid to the player again when it leaves a
        // door and sticks in something else.
        for (const auto& body : player->Colliders()) Engine::Physics::IgnoreCollision(*m_Collider, *body, isDoor);
    }
    m_PenetratedSurface = surface;
    m_PenetrationPositionOffset = object.PointToLocal(Owner().Position());
    // The turn from the surface to the projectile. If both stand at 90 degrees about the same axis
    // it is none, and when the surface turns to 120 the projectile follows to 120.
    m_PenetrationRotationOffset = glm::inverse(object.Rotation()) * Owner().Rotation();
}

// More than a question: when the old surface no longer holds, this may stick the projectile in
// another one and change the stored offsets.
bool ShaftedProjectile::HasHold() {
    if (m_PenetratedSurface) {
        const auto& object = m_PenetratedSurface->Owner();
        // A door isn't solid while it swings.
        if (m_PenetratedSurface->IsActiveAndEnabled() || (object.IsActive() && IsDoor(object))) return true;
    }
    return StickInWhatIsThere();
}

bool ShaftedProjectile::StickInWhatIsThere() {
    // The origin rests m_PenetrationOffset past the surface, so a sphere of that radius reaches
    // back to where it went in.
    const auto around = Engine::Physics::OverlapSphere(Owner().Position(), m_PenetrationOffset, m_DetectionMask);
    const auto surface = std::ranges::find_if(around, [](const auto* collider) { return !IsShaft(*collider); });
    if (surface == around.end()) return false;
    StickIn(**surface);
    return true;
}

void ShaftedProjectile::MatchWithPenetratedSurface() {
    if (!HasHold()) return SetFlying(true);
    const auto& surface = m_PenetratedSurface->Owner();
    const Quat still = surface.Rotation() * m_PenetrationRotationOffset, now = still * m_Tremble;
    const Vec3 pivot = m_TwangSettings.MovementPivot;
    // Shifts the origin so that the pivot stays put while the rest trembles. With no turn in
    // `still`, pivot (0, 0, 1) and a tremble that carries z to x, the shift is (0, 0, 1) - (1, 0,
    // 0) = (-1, 0, 1); adding the turned pivot (1, 0, 0) gives (0, 0, 1) again.
    const Vec3 place = surface.PointToWorld(m_PenetrationPositionOffset) + still * pivot - now * pivot;
    // Whatever moves wakes the bodies beside it.
    if (place != Owner().Position() || now != Owner().Rotation()) Owner().SetPose(place, now);
}

Engine::Sequence ShaftedProjectile::Twang() {
    m_TwangSettings.Audio.Play(m_AudioSource.Get());
    const float end = Time::Now() + m_TwangSettings.Duration;
    float range = m_TwangSettings.Range, change = 0;
    const auto within = [](float most) { return Engine::Random::Range(-most, most); };
    const float askew = within(m_TwangSettings.RandomRotation.x);
    const Quat settled = Engine::FromEuler({askew, within(m_TwangSettings.RandomRotation.y), 0});
    // Also ends early when the projectile loses its hold, as MatchWithPenetratedSurface may find
    // out within this very loop.
    while (m_HasPenetratedSurface && Time::Now() < end) {
        const float pitch = within(range);
        m_Tremble = settled * Engine::FromEuler({pitch, within(range), 0});
        MatchWithPenetratedSurface();
        // The time left serves as the smoothing time, so the swings shrink towards 0 as the end
        // comes near. `change` carries the rate from frame to frame.
        range = Engine::SmoothDamp(range, 0, change, end - Time::Now(), Time::Delta());
        co_await Engine::NextFrame();
    }
    m_Tremble = settled;
}

// --- saving ---------------------------------------------------------------------------------------------------

void ShaftedProjectile::LoadMembers(const Engine::ValueList& members) {
    // m_Launched stays false here, which keeps OnFixedStep from looking for a hold before Resume
    // has run.
    if (members.at(0).As<bool>()) SetFlying(false);
}

/// By now, the thing that it stuck in is there. It may have hit no more than an edge.
void ShaftedProjectile::Resume(LoadStep step) {
    if (step != LoadStep::Goods || !m_HasPenetratedSurface || m_Launched) return;
    m_Launched = true;
    // The result can be ignored: if nothing is there, the next HasHold tries again and lets it
    // fall.
    StickInWhatIsThere();
}

}  // namespace Trekmont::WieldableSystem
