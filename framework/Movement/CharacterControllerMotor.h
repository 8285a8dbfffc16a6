#pragma once

#include "engine/physics/Layers.h"
#include "framework/Movement/ICharacterMotor.h"
#include "framework/SaveSystem/ISaveableComponent.h"
#include "framework/_Core/CharacterBehaviour.h"

namespace Engine {
class CharacterController;
struct CharacterHit;
}  // namespace Engine

namespace Trekmont::MovementSystem {

/// Answers for the player's capsule. It moves nothing itself: FirstPersonController walks, turns and places the player,
/// so teleports and heights asked for here change nothing, and none of the motor's events is raised.
class CharacterControllerMotor : public CharacterBehaviour, public ICharacterMotor, public ISaveableComponent {
public:
    float m_Gravity = 20;
    float m_PushForce = 1;
    Engine::LayerMask m_CollisionMask = Engine::RaycastLayers & ~Engine::MaskOf(Engine::Layers::Player);

    bool StopMovement() const override { return stopMovement; }
    void SetStopMovement(bool value) override { stopMovement = value; }
    bool IsGrounded() const override;
    float LastGroundedChangeTime() const override { return 0; }
    float Gravity() const override { return m_Gravity; }
    float VelocityMod() const override { return velocityMod; }
    void SetVelocityMod(float value) override { velocityMod = value; }
    Engine::Vec3 Velocity() const override;
    Engine::Vec3 SimulatedVelocity() const override { return m_SimulatedVelocity; }
    Engine::Vec3 GroundNormal() const override { return m_GroundNormal; }
    float GroundSurfaceAngle() const override;
    int CollisionFlags() const override { return 0; }
    float DefaultHeight() const override { return m_DefaultMotorHeight; }
    float SlopeLimit() const override;
    float Height() const override;
    float Radius() const override;

    /// Whether there is room; the height stays.
    bool TrySetHeight(float height) override;
    bool CanSetHeight(float height) const override;
    void SetHeight(float) override {}
    std::optional<Engine::RayHit> Raycast(const Engine::Ray& ray, float distance) const override;
    bool SphereCast(const Engine::Ray& ray, float distance, float radius) const override;
    void Teleport(Engine::Vec3, Engine::Quat) override {}
    void TeleportNew(Engine::Vec3, Engine::Vec3) override {}
    void SetMotionInput(MotionInputCallback) override {}

    Engine::ValueList SaveMembers() override;
    void LoadMembers(const Engine::ValueList& members) override;

protected:
    void OnInitialized() override;

private:
    bool IsBlockedAbove(float distance) const;
    void OnBump(const Engine::CharacterHit& hit);

    Engine::Ref<Engine::CharacterController> m_CController;
    Engine::Vec3 m_GroundNormal = Engine::Up;
    Engine::Vec3 m_SimulatedVelocity{0};
    float m_DefaultMotorHeight = 0;
    float velocityMod = 1;
    bool stopMovement = false;
};

}  // namespace Trekmont::MovementSystem
