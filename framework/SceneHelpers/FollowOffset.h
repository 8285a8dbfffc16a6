#pragma once

#include "engine/core/Math.h"
#include "engine/core/Ref.h"
#include "engine/scene/SceneObject.h"

namespace Trekmont {

/// A place beside another object, as if attached to it.
struct FollowOffset {
    Engine::Ref<Engine::SceneObject> m_Parent;
    bool m_CustomOffset = false;  // else the offset at the start
    Engine::Vec3 m_PositionOffset{0};
    Engine::Vec3 m_RotationOffset{0};

    void Measure(const Engine::SceneObject& follower) {
        if (m_CustomOffset || !m_Parent) return;
        m_PositionOffset = m_Parent->PointToLocal(follower.Position());
        m_RotationOffset = Engine::ToEuler(glm::inverse(m_Parent->Rotation()) * follower.Rotation());
    }
    void Place(Engine::SceneObject& follower) const {
        if (!m_Parent) return;
        follower.SetPose(m_Parent->PointToWorld(m_PositionOffset),
                         m_Parent->Rotation() * Engine::FromEuler(m_RotationOffset));
    }
};

}  // namespace Trekmont
