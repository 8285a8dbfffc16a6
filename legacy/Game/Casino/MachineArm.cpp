/*
 * Swings the arm down and, at the end of that tween, starts the way back before raising OnPulled,
 * so listeners run while the arm is still returning.
 */
#include "legacy/Game/Casino/MachineArm.h"

#include "engine/scene/SceneObject.h"
#include "engine/scene/Tween.h"

namespace Casino {

void MachineArm::MoveAndReset() {
    constexpr float Down = 75;
    Swing(Down).OnComplete([this] {
        ResetObject();
        OnPulled();
    });
}

Engine::Tween MachineArm::Swing(float degrees) {
    constexpr float Seconds = 1;
    return Engine::Tween::RotateLocal(Owner(), Engine::FromEuler({degrees, 0, 0}), Seconds).SetEase(armEase);
}

}  // namespace Casino
