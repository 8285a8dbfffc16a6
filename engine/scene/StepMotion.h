#pragma once

#include "engine/core/Math.h"

namespace Engine {

class SceneObject;

/// What moves in fixed steps would hang still in two of three frames of a fast screen. So the late frame, and with it
/// sound and picture, finds it on its way between its last two steps; everybody else finds it where it is.
///
///     void Wheel::OnFixedStep() {
///         const StepMotion motion(*rotor);
///         rotor->SetLocalEuler({0, angle += speed, 0});
///     }
class StepMotion {
public:
    /// From where the object is now to where it is when this ends.
    explicit StepMotion(SceneObject& object);
    ~StepMotion();
    StepMotion(const StepMotion&) = delete;
    StepMotion& operator=(const StepMotion&) = delete;

    /// A step begins: what the one before moved has arrived.
    static void Arrive();
    /// `share` of the way to the next step has passed.
    static void Show(float share);
    static void PutBack();
    /// Whether an object is only shown elsewhere just now, and hasn't really moved.
    static bool IsShowing();

private:
    SceneObject& object;
    Vec3 position;
    Quat rotation;
};

}  // namespace Engine
