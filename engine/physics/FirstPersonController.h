#pragma once

#include "engine/scene/Component.h"

namespace Engine {

class CharacterController;

/// Walks and looks by what the on-screen stick and look pad say. Needs a CharacterController on its object; the
/// camera hangs on `head`.
class FirstPersonController : public Component {
public:
    Ref<SceneObject> head;
    float walkSpeed = 3.2f;
    float runSpeed = 5.2f;
    float gravity = 9.81f;
    float lowestPitch = -60;  // up; positive looks down
    float highestPitch = 90;

    /// The stick: x right, y forward, length at most 1. Holds until it is set again.
    void SetMove(Vec2 stick) { move = stick; }
    Vec2 Move() const { return move; }
    void SetRunning(bool value) { running = value; }
    /// Degrees to turn by: x to the right, y down.
    void AddLook(Vec2 degrees);
    Vec2 Look() const { return {yaw, pitch}; }
    void SetLook(float newYaw, float newPitch);

    void SetMovementEnabled(bool value) { movementEnabled = value; }
    void SetLookEnabled(bool value) { lookEnabled = value; }
    bool MovementEnabled() const { return movementEnabled; }
    bool LookEnabled() const { return lookEnabled; }

    /// Takes the direction of the rotation as well; the head looks level then.
    void Teleport(Vec3 position, Quat rotation);
    /// Only moves: the angles are accepted for callers that have them, and the player keeps looking where he looked.
    void Teleport(Vec3 position, Vec3 euler);

    void OnWake() override;
    void OnFrame() override;

private:
    Ref<CharacterController> body;
    Vec2 move{0};
    float yaw = 0;
    float pitch = 0;
    float fallSpeed = 0;
    bool running = false;
    bool movementEnabled = true;
    bool lookEnabled = true;
};

}  // namespace Engine
