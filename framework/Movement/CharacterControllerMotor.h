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

/// Moves the capsule by what its motion input wants, and by gravity.
class CharacterControllerMotor : public CharacterBehaviour, public ICharacterMotor, public ISaveableComponent {
public:
    float m_Gravity = 20;
    float m_PushForce = 1;
    float m_SlideThreshold = 32;  // degrees; on steeper ground nobody stands still
    float m_SlideSpeed = 0.1f;
    Engine::LayerMask m_CollisionMask = Engine::RaycastLayers & ~Engine::MaskOf(Engine::Layers::Player);

    bool StopMovement() const override { return stopMovement; }
    void SetStopMovement(bool value) override { stopMovement = value; }
    bool IsGrounded() const override;
    float LastGroundedChangeTime() const override { return m_LastGroundedChangeTime; }
    float Gravity() const override { return m_Gravity; }
    Engine::Vec3 Velocity() const override;
    Engine::Vec3 SimulatedVelocity() const override { return m_SimulatedVelocity; }
    Engine::Vec3 GroundNormal() const override;
    float GroundSurfaceAngle() const override;
    int CollisionFlags() const override;
    float DefaultHeight() const override { return m_DefaultMotorHeight; }
    float SlopeLimit() const override;
    float Height() const override;
    float Radius() const override;

    bool CanSetHeight(float height) const override;
    bool TrySetHeight(float height) override;
    void SetHeight(float height) override;
    std::optional<Engine::RayHit> Raycast(Engine::Vec3 from, Engine::Vec3 way, float distance) const override;
    std::optional<Engine::RayHit> SphereCast(Engine::Vec3 from, Engine::Vec3 way, float distance,
                                             float radius) const override;
    void Teleport(Engine::Vec3 position, Engine::Quat rotation) override;
    void Teleport(Engine::Vec3 position) override;
    void SetMotionInput(MotionInputCallback motionInput) override { m_MotionInput = std::move(motionInput); }

    /// For slippery ground: what to add to the wanted velocity. It grows step by step, and fades where it is level.
    Engine::Vec3 GetSlidingVelocty(float deltaTime);
    /// How far the ground lies below the feet. Next to nothing when it is more than a step: then gravity takes over.
    float GetGroundingTranslation() const;

    Engine::ValueList SaveMembers() override;
    void LoadMembers(const Engine::ValueList& members) override;

    void OnFrame() override;

protected:
    void OnInitialized() override;

private:
    /// Whether he would bump his head.
    bool DoCollisionCheck(float above) const;
    void FeelGround();
    void OnBump(const Engine::CharacterHit& hit);
    void Place(Engine::Vec3 position, Engine::Vec3 euler);

    Engine::Ref<Engine::CharacterController> m_CController;
    MotionInputCallback m_MotionInput;
    Engine::Vec3 m_SimulatedVelocity{0};
    Engine::Vec3 m_SlideVelocity{0};
    float m_DefaultMotorHeight = 0;
    float m_LastGroundedChangeTime = 0;
    bool stood = false;  // in the last frame
    bool stopMovement = false;
};

}  // namespace Trekmont::MovementSystem
