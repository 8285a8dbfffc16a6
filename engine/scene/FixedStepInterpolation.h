#pragma once

#include "engine/core/Math.h"

namespace Engine {

class SceneObject;

/// Things that move in fixed steps would stand still in two of three frames on a fast screen. So from the late frame
/// on, for sound and picture, they are shown between their last two steps; all other code finds them where they are.
///
///     void Wheel::OnFixedStep() {
///         const FixedStepInterpolation motion(*rotor);
///         rotor->SetLocalEuler({0, angle += speed, 0});
///     }
class FixedStepInterpolation {
public:
    /// From where the object is now to where it is when this is destroyed.
    explicit FixedStepInterpolation(SceneObject& object);
    ~FixedStepInterpolation();
    FixedStepInterpolation(const FixedStepInterpolation&) = delete;
    FixedStepInterpolation& operator=(const FixedStepInterpolation&) = delete;

    /// A step begins: the movements of the last one are over.
    static void Arrive();
    /// Shows everything at that share of its last movement.
    static void Show(float share);
    static void Restore();
    /// True while an object is only moved to be shown, and hasn't really moved.
    static bool IsShowing();

private:
    SceneObject& object;
    Vec3 position;
    Quat rotation;
};

}  // namespace Engine
