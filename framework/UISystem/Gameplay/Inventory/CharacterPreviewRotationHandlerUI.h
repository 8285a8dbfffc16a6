#pragma once

#include "engine/core/Math.h"
#include "engine/scene/Component.h"

namespace Engine {
struct PointerEvent;
}

namespace Trekmont::UISystem {

class CharacterPreviewUI;
class PointeEventsReceiverUI;

/// Turns the player's picture as it is dragged, and zooms by the wheel.
class CharacterPreviewRotationHandlerUI : public Engine::Component {
public:
    Engine::Ref<PointeEventsReceiverUI> m_PointerEventsReceiver;  // on the picture; none if it stays as it is
    Engine::Ref<CharacterPreviewUI> m_Preview;
    Engine::Ref<Engine::SceneObject> m_Root;  // of the model
    float m_YRotationSpeed = 0.3f;            // degrees for a pixel
    bool m_InvertYDirection = true;           // it turns with the finger, like a vase
    float m_XRotationSpeed = 0.3f;
    bool m_InvertXDirection = true;
    float m_MaxXRotation = 15;
    float m_CameraMoveSpeed = 2;  // degrees of view for a notch
    float m_MaxCameraDistance = 0;
    float m_MinCameraDistance = 14;

    void OnStart() override;

private:
    void OnDrag(Engine::PointerEvent& event);
    void OnScroll(Engine::PointerEvent& event);

    Engine::Vec3 m_RootEulerAngles{0};
    float m_OriginalCameraOffset = 0;  // its degrees at the start
    float m_CameraOffset = 0;
};

}  // namespace Trekmont::UISystem
