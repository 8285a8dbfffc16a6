#pragma once

#include <functional>
#include <optional>

#include "engine/core/Event.h"
#include "engine/core/Math.h"
#include "framework/_Core/ICharacterModule.h"

namespace Engine {
struct Ray;
struct RayHit;
}  // namespace Engine

namespace Trekmont {

/// Takes the velocity now and gives the wanted one.
using MotionInputCallback = std::function<Engine::Vec3(Engine::Vec3 velocity, bool& useGravity, bool& snapToGround)>;

/// Tells how the character stands and moves. The first-person controller does the moving.
class ICharacterMotor : public virtual ICharacterModule {
public:
    virtual bool StopMovement() const = 0;
    virtual void SetStopMovement(bool value) = 0;
    virtual bool IsGrounded() const = 0;
    virtual float LastGroundedChangeTime() const = 0;
    virtual float Gravity() const = 0;
    virtual float VelocityMod() const = 0;
    virtual void SetVelocityMod(float value) = 0;
    virtual Engine::Vec3 Velocity() const = 0;
    virtual Engine::Vec3 SimulatedVelocity() const = 0;
    virtual Engine::Vec3 GroundNormal() const = 0;
    virtual float GroundSurfaceAngle() const = 0;
    virtual int CollisionFlags() const = 0;
    virtual float DefaultHeight() const = 0;
    virtual float SlopeLimit() const = 0;
    virtual float Height() const = 0;
    virtual float Radius() const = 0;

    Engine::Event<Engine::Vec3> onTeleport;
    Engine::Event<bool> onGroundedStateChanged;
    Engine::Event<float> onFallImpact;
    Engine::Event<float> onHeightChanged;

    virtual bool TrySetHeight(float height) = 0;
    virtual bool CanSetHeight(float height) const = 0;
    virtual void SetHeight(float height) = 0;
    virtual std::optional<Engine::RayHit> Raycast(const Engine::Ray& ray, float distance) const = 0;
    virtual bool SphereCast(const Engine::Ray& ray, float distance, float radius) const = 0;
    virtual void Teleport(Engine::Vec3 position, Engine::Quat rotation) = 0;
    virtual void TeleportNew(Engine::Vec3 worldPosition, Engine::Vec3 worldEuler) = 0;
    virtual void SetMotionInput(MotionInputCallback motionInput) = 0;
};

}  // namespace Trekmont
