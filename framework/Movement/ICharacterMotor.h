#pragma once

#include <functional>
#include <optional>

#include "engine/core/Event.h"
#include "engine/core/Math.h"
#include "framework/_Core/ICharacterModule.h"

namespace Engine {
struct RayHit;
}

namespace Trekmont {

/// Takes the velocity now and gives the wanted one.
using MotionInputCallback = std::function<Engine::Vec3(Engine::Vec3 velocity, bool& useGravity, bool& snapToGround)>;

/// Moves the character's body, and tells how it stands.
class ICharacterMotor : public virtual ICharacterModule {
public:
    /// While set, the body stays where it is. In the air, it lands first.
    virtual bool StopMovement() const = 0;
    virtual void SetStopMovement(bool value) = 0;
    virtual bool IsGrounded() const = 0;
    virtual float LastGroundedChangeTime() const = 0;
    virtual float Gravity() const = 0;
    /// What the body really did; a wall stops it.
    virtual Engine::Vec3 Velocity() const = 0;
    /// What it was meant to do.
    virtual Engine::Vec3 SimulatedVelocity() const = 0;
    virtual Engine::Vec3 GroundNormal() const = 0;
    virtual float GroundSurfaceAngle() const = 0;
    /// The CharacterController::Sides that were touched last.
    virtual int CollisionFlags() const = 0;
    virtual float DefaultHeight() const = 0;
    virtual float SlopeLimit() const = 0;
    virtual float Height() const = 0;
    virtual float Radius() const = 0;

    /// Raised with the direction to look in, in Euler angles; all zero when it doesn't change.
    Engine::Event<Engine::Vec3> onTeleport;
    Engine::Event<bool> onGroundedStateChanged;
    /// Raised with the speed of the fall.
    Engine::Event<float> onFallImpact;
    Engine::Event<float> onHeightChanged;

    /// Whether there is room for it.
    virtual bool CanSetHeight(float height) const = 0;
    /// False, and nothing changes, when there is no room.
    virtual bool TrySetHeight(float height) = 0;
    virtual void SetHeight(float height) = 0;
    /// What the body would bump into on that way, and nothing else.
    virtual std::optional<Engine::RayHit> Raycast(Engine::Vec3 from, Engine::Vec3 way, float distance) const = 0;
    virtual std::optional<Engine::RayHit> SphereCast(Engine::Vec3 from, Engine::Vec3 way, float distance,
                                                     float radius) const = 0;
    /// Moves there at once, through walls, and turns the view with the rotation.
    virtual void Teleport(Engine::Vec3 position, Engine::Quat rotation) = 0;
    /// Keeps looking the same way.
    virtual void Teleport(Engine::Vec3 position) = 0;
    /// By Euler angles.
    void TeleportNew(Engine::Vec3 worldPosition, Engine::Vec3 worldEuler) {
        Teleport(worldPosition, Engine::FromEuler(worldEuler));
    }
    /// Sets what decides the velocity, once a frame.
    virtual void SetMotionInput(MotionInputCallback motionInput) = 0;
};

}  // namespace Trekmont
