#pragma once

#include "engine/scene/Component.h"
#include "framework/Motion/Easings.h"
#include "framework/Sleeping/ISleepModule.h"

namespace Trekmont {

/// Carries the view to the bed and back. On an object of its own, below the character.
class LerpSleepModule : public Engine::Component, public ISleepModule {
public:
    Engine::Ref<Engine::SceneObject> m_Camera;
    Easings::Function m_EasingFunction = Easings::Function::QuadraticEaseInOut;

    void DoSleepEffects(const ISleepingPlace& sleepingPlace, float duration) override;
    void DoWakeUpEffects(float duration) override;

private:
    Engine::Sequence MoveTo(Engine::Vec3 position, Engine::Quat rotation, float duration);
    Engine::Sequence GetUp(float duration);

    Engine::SequenceHandle movement;
    Engine::Quat m_BeforeSleepRotation = Engine::NoRotation;
    Engine::Ref<Engine::SceneObject> m_OriginalCameraParent;
};

}  // namespace Trekmont
