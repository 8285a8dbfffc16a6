#include "framework/Movement/CharacterControllerMotor.h"

#include "engine/physics/CharacterController.h"
#include "engine/physics/Physics.h"
#include "engine/physics/Rigidbody.h"
#include "engine/render/Camera.h"
#include "engine/scene/SceneObject.h"

namespace Trekmont::MovementSystem {

using Engine::Physics;
using Engine::Vec3;

void CharacterControllerMotor::OnInitialized() {
    m_CController = Owner().GetInChildren<Engine::CharacterController>();
    m_DefaultMotorHeight = m_CController->Height();
    m_CController->OnHit.Add(this, &CharacterControllerMotor::OnBump);
}

bool CharacterControllerMotor::IsGrounded() const { return m_CController->IsGrounded(); }
Vec3 CharacterControllerMotor::Velocity() const { return m_CController->Velocity(); }
float CharacterControllerMotor::GroundSurfaceAngle() const { return Engine::Angle(Engine::Up, m_GroundNormal); }
float CharacterControllerMotor::SlopeLimit() const { return m_CController->slopeLimit; }
float CharacterControllerMotor::Height() const { return m_CController->Height(); }
float CharacterControllerMotor::Radius() const { return m_CController->Radius(); }

bool CharacterControllerMotor::TrySetHeight(float height) {
    return height <= Height() || !IsBlockedAbove(height - Height());
}

bool CharacterControllerMotor::CanSetHeight(float height) const {
    return height < Height() + 0.01f || !IsBlockedAbove(height - Height() + 0.1f);
}

bool CharacterControllerMotor::IsBlockedAbove(float distance) const {
    const Vec3 middle = Owner().Position() + Vec3(0, Height() * 0.5f, 0);
    return Physics::SphereCast(middle, Radius(), Engine::Up, distance, m_CollisionMask).has_value();
}

std::optional<Engine::RayHit> CharacterControllerMotor::Raycast(const Engine::Ray& ray, float distance) const {
    return Physics::Raycast(ray.origin, ray.direction, distance, m_CollisionMask);
}

bool CharacterControllerMotor::SphereCast(const Engine::Ray& ray, float distance, float radius) const {
    return Physics::SphereCast(ray.origin, radius, ray.direction, distance, m_CollisionMask).has_value();
}

void CharacterControllerMotor::OnBump(const Engine::CharacterHit& hit) {
    m_GroundNormal = hit.normal;
    if (auto* body = hit.collider->AttachedBody()) {
        const Vec3 way = hit.moveDirection + Engine::Up * 0.35f;
        body->AddForceAt(way * glm::length(Velocity()) * m_PushForce, hit.point);
    }
}

Engine::ValueList CharacterControllerMotor::SaveMembers() { return {m_SimulatedVelocity, Height()}; }

void CharacterControllerMotor::LoadMembers(const Engine::ValueList& members) {
    if (!members.empty()) m_SimulatedVelocity = members[0].As<Vec3>();
}

}  // namespace Trekmont::MovementSystem
