/*
 * Keeps an object at a fixed offset from its parent, reckoned in the parent's space so that it
 * turns along.
 */
#include "framework/Motion/ChildOfConstraint.h"

#include "engine/scene/SceneObject.h"

namespace Trekmont {

void ChildOfConstraint::OnWake() {
    if (m_CustomOffset || !m_Parent) return;
    m_PositionOffset = m_Parent->PointToLocal(Owner().Position());
    m_RotationOffset = Engine::ToEuler(glm::inverse(m_Parent->Rotation()) * Owner().Rotation());
}

// Done late, so that what moved the parent in OnFrame is already in.
void ChildOfConstraint::OnLateFrame() {
    if (!m_Parent) return;
    Owner().SetPose(m_Parent->PointToWorld(m_PositionOffset),
                    m_Parent->Rotation() * Engine::FromEuler(m_RotationOffset));
}

}  // namespace Trekmont
