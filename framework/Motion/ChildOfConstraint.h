#pragma once

#include "engine/scene/Component.h"

namespace Trekmont {

/// Follows another object as if it hung on it.
class ChildOfConstraint : public Engine::Component {
public:
    Engine::Ref<Engine::SceneObject> m_Parent;
    bool m_CustomOffset = true;  // else it keeps the one it begins with
    Engine::Vec3 m_PositionOffset{0};
    Engine::Vec3 m_RotationOffset{0};

    void OnWake() override;
    void OnLateFrame() override;
};

}  // namespace Trekmont
