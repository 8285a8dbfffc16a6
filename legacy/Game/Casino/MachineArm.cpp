#include "legacy/Game/Casino/MachineArm.h"

#include "engine/scene/SceneObject.h"
#include "engine/scene/Tween.h"

namespace Casino {

void MachineArm::MoveAndReset() {
    constexpr float Down = 75, Seconds = 0.6f;
    const auto swing = [this](float degrees) {
        return Engine::Tween::RotateLocal(Owner(), Engine::FromEuler({degrees, 0, 0}), Seconds)
            .SetEase(Engine::Ease::BounceOut);
    };
    swing(Down).OnComplete([this, swing] {
        swing(0);
        OnPulled();
    });
}

}  // namespace Casino
