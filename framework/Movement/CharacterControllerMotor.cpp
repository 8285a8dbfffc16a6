/*
 * Moves a character's capsule frame by frame. OnFrame asks the motion input for a velocity, adds
 * gravity, moves the capsule, corrects the fall speed by what really happened and then tells
 * listeners about changes of ground. m_SimulatedVelocity is the wanted speed and carries over
 * between frames, while Velocity is what the controller reports. OnInitialized must run first: it
 * finds the controller that moving and measuring rely on.
 */
#include "framework/Movement/CharacterControllerMotor.h"

#include <algorithm>

#include "engine/physics/CharacterController.h"
#include "engine/physics/Physics.h"
#include "engine/physics/Rigidbody.h"
#include "engine/scene/SceneObject.h"
#include "engine/scene/Time.h"
#include "framework/SaveSystem/LevelManager.h"

namespace Trekmont::MovementSystem {

using Engine::Time;
using Engine::Vec3;

namespace {

/// During a load, the thing that he carries still hangs in the air before him, and would push him away.
bool IsSceneHalfRestored() {
    const auto* levels = LevelManager::Instance();
    return levels && levels->IsRestoring();
}

}  // namespace

void CharacterControllerMotor::OnInitialized() {
    m_CController = Owner().GetInChildren<Engine::CharacterController>();
    // Kept because standing up returns to this height after a crouch.
    m_DefaultMotorHeight = m_CController->Height();
    m_CController->OnHit.Add(this, &CharacterControllerMotor::OnBump);
}

// --- moving ---------------------------------------------------------------------------------------------------

void CharacterControllerMotor::OnFrame() {
    if (Time::Delta() <= 0 || !m_MotionInput || !m_CController->IsActiveAndEnabled()) return;
    if (IsSceneHalfRestored()) return;
    const bool isInTheAir = m_SimulatedVelocity.y != 0;  // then he lands first
    // In the air the stop waits: steering and gravity go on until the vertical speed is 0.
    if (stopMovement && !isInTheAir) {
        m_SimulatedVelocity = Vec3(0);
        return;
    }
    bool useGravity = true, snapToGround = false;
    m_SimulatedVelocity = m_MotionInput(m_SimulatedVelocity, useGravity, snapToGround);
    // At 0.05 s and a gravity of 20 the gain is -1: a rise of 4 ends the frame at 3, and the
    // capsule moves at 3.5.
    const Vec3 gain(0, useGravity ? -m_Gravity * Time::Delta() : 0, 0);
    m_SimulatedVelocity += gain;
    if (snapToGround) m_SimulatedVelocity.y = 0;  // the capsule follows slopes and steps by itself
    // Uses the speed halfway through the frame, so that a jump is equally high at any frame rate.
    m_CController->Move((m_SimulatedVelocity - gain / 2.0f) * Time::Delta());
    // Slipping down a steep side is slower than a free fall.
    const bool falls = !IsGrounded() && m_SimulatedVelocity.y < 0;
    // In a free fall both values agree. If -3 was wanted but the capsule sank at -1 with a gain of
    // -1, the speed becomes -1.5, so it doesn't build up on a slope.
    if (falls) m_SimulatedVelocity.y = std::max(m_SimulatedVelocity.y, Velocity().y + gain.y / 2);
    FeelGround();
}

void CharacterControllerMotor::FeelGround() {
    const bool stands = IsGrounded();
    if (stands == stood) return;
    stood = stands;
    // Set before the event, so that listeners who ask for the time get the new one.
    m_LastGroundedChangeTime = Time::Now();
    onGroundedStateChanged(stands);
    if (stands && m_SimulatedVelocity.y < 0) onFallImpact(-m_SimulatedVelocity.y);
}

void CharacterControllerMotor::Teleport(Vec3 position, Engine::Quat rotation) {
    const Vec3 euler = Engine::ToEuler(rotation);
    // He stays upright: the object takes just the turn about the vertical axis, while listeners
    // get all three angles.
    Owner().SetEuler({0, euler.y, 0});
    Place(position, euler);
}
void CharacterControllerMotor::Teleport(Vec3 position) { Place(position, Vec3(0)); }

void CharacterControllerMotor::Place(Vec3 position, Vec3 euler) {
    // Otherwise a fall begun before would go on at the new place.
    m_SimulatedVelocity = Vec3(0);
    m_CController->Teleport(position);
    onTeleport(euler);
}

void CharacterControllerMotor::OnBump(const Engine::CharacterHit& hit) {
    if (auto* body = hit.collider->AttachedBody()) {
        // Tilts the push a little upwards and scales it by the real speed, so someone standing
        // still pushes nothing.
        const Vec3 force = (hit.moveDirection + Engine::Up * 0.35f) * glm::length(Velocity()) * m_PushForce;
        body->AddForceAt(force * Time::Delta(), hit.point, Engine::ForceMode::Impulse);  // the same at any frame rate
    }
}

// --- standing -------------------------------------------------------------------------------------------------

bool CharacterControllerMotor::IsGrounded() const { return m_CController->IsGrounded(); }
Vec3 CharacterControllerMotor::Velocity() const { return m_CController->Velocity(); }
Vec3 CharacterControllerMotor::GroundNormal() const { return m_CController->GroundNormal(); }
float CharacterControllerMotor::GroundSurfaceAngle() const { return Engine::Angle(Engine::Up, GroundNormal()); }
int CharacterControllerMotor::CollisionFlags() const { return m_CController->TouchedSides(); }
float CharacterControllerMotor::SlopeLimit() const { return m_CController->slopeLimit; }
float CharacterControllerMotor::Height() const { return m_CController->Height(); }
float CharacterControllerMotor::Radius() const { return m_CController->Radius(); }

bool CharacterControllerMotor::CanSetHeight(float height) const {
    // Shrinking needs no room. Growing from 1 to 1.8 looks 0.8 upwards.
    const float more = height - Height();
    return more < 0.01f || !DoCollisionCheck(more);
}

bool CharacterControllerMotor::DoCollisionCheck(float above) const {
    // Centre of the capsule's upper ball, counted from the feet: 1.5 up for a height of 1.8 and a
    // radius of 0.3.
    const Vec3 head = Owner().Position() + Vec3(0, Height() - Radius(), 0);
    return SphereCast(head, Engine::Up, above, Radius()).has_value();
}

std::optional<Engine::RayHit> CharacterControllerMotor::Raycast(Vec3 from, Vec3 way, float distance) const {
    return Engine::Physics::Raycast(from, way, distance, m_CollisionMask);
}

std::optional<Engine::RayHit> CharacterControllerMotor::SphereCast(Vec3 from, Vec3 way, float distance,
                                                                   float radius) const {
    return Engine::Physics::SphereCast(from, radius, way, distance, m_CollisionMask);
}

bool CharacterControllerMotor::TrySetHeight(float height) {
    if (!CanSetHeight(height)) return false;
    SetHeight(height);
    return true;
}

// Doesn't look for room, unlike TrySetHeight. An equal height raises no event.
void CharacterControllerMotor::SetHeight(float height) {
    if (height == Height()) return;
    m_CController->SetHeight(height);
    onHeightChanged(height);
}

Vec3 CharacterControllerMotor::GetSlidingVelocty(float deltaTime) {
    constexpr float FadeSpeed = 10;
    if (GroundSurfaceAngle() > m_SlideThreshold) {
        // Normal minus up points downhill and a little down: on a 45 degree slope about 0.71
        // sideways and -0.29 in height. It adds up with each call, so call it once per step.
        m_SlideVelocity += (GroundNormal() - Engine::Up) * (m_SlideSpeed * deltaTime);
    } else {
        m_SlideVelocity = Engine::Lerp(m_SlideVelocity, Vec3(0), FadeSpeed * deltaTime);
    }
    return m_SlideVelocity;
}

float CharacterControllerMotor::GetGroundingTranslation() const {
    const auto ground = Raycast(Owner().Position(), -Engine::Up, m_CController->stepHeight);
    return ground ? ground->distance : 0.001f;
}

// --- saving ---------------------------------------------------------------------------------------------------

Engine::ValueList CharacterControllerMotor::SaveMembers() { return {m_SimulatedVelocity, Height()}; }

/// The height is restored with the way of moving.
void CharacterControllerMotor::LoadMembers(const Engine::ValueList& members) {
    // The index follows the order in SaveMembers; an empty list leaves the velocity alone.
    if (!members.empty()) m_SimulatedVelocity = members[0].As<Vec3>();
}

}  // namespace Trekmont::MovementSystem
