#pragma once

#include "engine/core/Math.h"
#include "engine/scene/Component.h"
#include "engine/scene/SceneObject.h"
#include "engine/scene/Sequence.h"

namespace Trekmont {

/// Lets the view, or a hat, follow the head of a body that has gone limp. To be connected to whatever makes it go limp.
class RagdollDeathModule : public Engine::Component {
public:
    Engine::Ref<Engine::SceneObject> m_Camera;
    Engine::Ref<Engine::SceneObject> m_HeadTransform;
    Engine::Vec3 m_HeadRotOffset{0};  // degrees
    float m_HeadLerpSpeed = 5;

    void DoDisableEffects();
    void DoEnableEffects() { StopSequence(m_CameraMover); }

private:
    Engine::Sequence FollowHead();

    Engine::SequenceHandle m_CameraMover;
};

}  // namespace Trekmont
