#include "framework/UISystem/Gameplay/Inventory/CharacterPreviewRotationHandlerUI.h"

#include <algorithm>

#include "engine/render/Camera.h"
#include "engine/scene/SceneObject.h"
#include "framework/UISystem/Gameplay/Inventory/CharacterPreviewUI.h"

namespace Trekmont::UISystem {

void CharacterPreviewRotationHandlerUI::OnDrag(Engine::PointerEvent& event) {
    const float turn = event.delta.x * m_YRotationSpeed, tilt = -event.delta.y * m_XRotationSpeed;
    m_RootEulerAngles.y += m_InvertYDirection ? -turn : turn;
    m_RootEulerAngles.x =
        std::clamp(m_RootEulerAngles.x + (m_InvertXDirection ? -tilt : tilt), -m_MaxXRotation, m_MaxXRotation);
    m_Root->SetLocalEuler(m_RootEulerAngles);
    m_Preview->TakePicture();
}

void CharacterPreviewRotationHandlerUI::OnScroll(Engine::PointerEvent& event) {
    const float before = m_CameraOffset;
    m_CameraOffset =
        std::clamp(m_CameraOffset - event.scroll * m_CameraMoveSpeed, -m_MinCameraDistance, m_MaxCameraDistance);
    m_Preview->m_Camera->fieldOfView += m_CameraOffset - before;
    m_Preview->TakePicture();
}

}  // namespace Trekmont::UISystem
