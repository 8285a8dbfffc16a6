/*
 * Turns and tilts the previewed model as the pointer drags over the picture, and zooms by changing
 * the camera's field of view. Both handlers add to a stored value, apply it and then ask the
 * preview for a new picture.
 */
#include "framework/UISystem/Gameplay/Inventory/CharacterPreviewRotationHandlerUI.h"

#include <algorithm>

#include "engine/render/Camera.h"
#include "engine/scene/SceneObject.h"
#include "framework/UISystem/Gameplay/Inventory/CharacterPreviewUI.h"
#include "framework/UISystem/PointeEventsReceiverUI.h"

namespace Trekmont::UISystem {

void CharacterPreviewRotationHandlerUI::OnStart() {
    if (!m_PointerEventsReceiver) return;
    m_PointerEventsReceiver->onDrag.Add(this, &CharacterPreviewRotationHandlerUI::OnDrag);
    m_PointerEventsReceiver->onScroll.Add(this, &CharacterPreviewRotationHandlerUI::OnScroll);
    m_OriginalCameraOffset = m_Preview->m_Camera->fieldOfView;
}

void CharacterPreviewRotationHandlerUI::OnDrag(Engine::PointerEvent& event) {
    const float turn = event.delta.x * m_YRotationSpeed, tilt = -event.delta.y * m_XRotationSpeed;
    // Turning has no limit, unlike the tilt. With the defaults, a delta of 10 gives 3 degrees,
    // inverted to -3.
    m_RootEulerAngles.y += m_InvertYDirection ? -turn : turn;
    m_RootEulerAngles.x =
        std::clamp(m_RootEulerAngles.x + (m_InvertXDirection ? -tilt : tilt), -m_MaxXRotation, m_MaxXRotation);
    // Tilts towards the viewer, however far it is turned, and never to a side.
    m_Root->SetLocalRotation(Engine::FromEuler({m_RootEulerAngles.x, 0, 0}) *
                             Engine::FromEuler({0, m_RootEulerAngles.y, m_RootEulerAngles.z}));
    m_Preview->TakePicture();
}

void CharacterPreviewRotationHandlerUI::OnScroll(Engine::PointerEvent& event) {
    // With the defaults the offset stays between -14 and 0: a scroll of 1 narrows the view by 2
    // degrees, and it never gets wider than at the start.
    m_CameraOffset =
        std::clamp(m_CameraOffset - event.scroll * m_CameraMoveSpeed, -m_MinCameraDistance, m_MaxCameraDistance);
    m_Preview->m_Camera->fieldOfView = m_OriginalCameraOffset + m_CameraOffset;
    m_Preview->TakePicture();
}

}  // namespace Trekmont::UISystem
