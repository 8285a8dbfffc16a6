/*
 * Moves and turns a player from stored stick and look input. Yaw turns the object itself and pitch
 * just its head, so walking follows the yaw wherever the head points.
 */
#include "engine/physics/FirstPersonController.h"

#include <algorithm>

#include "engine/physics/CharacterController.h"
#include "engine/scene/SceneObject.h"
#include "engine/scene/Time.h"

namespace Engine {

void FirstPersonController::OnWake() {
    body = Owner().Get<CharacterController>();
    yaw = Owner().LocalEuler().y;
}

void FirstPersonController::AddLook(Vec2 degrees) {
    // From where the object stands: a restored game turns it without asking here.
    if (lookEnabled) SetLook(Owner().LocalEuler().y + degrees.x, pitch + degrees.y);
}

void FirstPersonController::SetLook(float newYaw, float newPitch) {
    // Brings the yaw into -180 to 180: 270 becomes -90.
    yaw = std::remainder(newYaw, 360.0f);
    pitch = std::clamp(newPitch, lowestPitch, highestPitch);
    Owner().SetLocalEuler({0, yaw, 0});
    if (head) head->SetLocalEuler({pitch, 0, 0});
}

void FirstPersonController::OnFrame() {
    const float time = Time::Delta();
    if (!movementEnabled || time <= 0 || !body || !body->IsActiveAndEnabled()) return;
    const float length = glm::length(move);
    // Shortens but never lengthens: (1, 1) becomes about (0.71, 0.71), while a half-pushed stick
    // walks at half speed.
    const Vec2 stick = length > 1 ? move / length : move;
    const Vec3 way = Owner().Rotation() * Vec3(stick.x, 0, stick.y) * (running ? runSpeed : walkSpeed);
    fallSpeed = body->IsGrounded() ? 0 : fallSpeed;
    // Added on the ground too, so a standing body still gets a small push downwards.
    fallSpeed += gravity * time;
    body->Move((way - Vec3(0, fallSpeed, 0)) * time);
}

void FirstPersonController::Teleport(Vec3 position, Quat rotation) {
    // The Vec3 picks the overload below, which leaves the angles alone.
    Teleport(position, Vec3(0));
    SetLook(ToEuler(rotation).y, 0);
}

void FirstPersonController::Teleport(Vec3 position, Vec3) {
    fallSpeed = 0;
    if (body) {
        body->Teleport(position);
    } else {
        Owner().SetPosition(position);
    }
}

}  // namespace Engine
