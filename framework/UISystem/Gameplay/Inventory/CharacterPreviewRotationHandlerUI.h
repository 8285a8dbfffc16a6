#pragma once

#include "engine/scene/Component.h"
#include "engine/ui/Pointing.h"

namespace Trekmont::UISystem {

class CharacterPreviewUI;

/// Turns the player's picture as it is dragged, and zooms by the wheel. On the picture itself.
class CharacterPreviewRotationHandlerUI : public Engine::Component, public Engine::IPointerListener {
public:
    Engine::Ref<CharacterPreviewUI> m_Preview;
    Engine::Ref<Engine::SceneObject> m_Root;  // of the model
    float m_YRotationSpeed = 0.3f;            // degrees for a pixel
    bool m_InvertYDirection = true;           // it turns with the finger, as one turns a vase
    float m_XRotationSpeed = 0.3f;
    bool m_InvertXDirection = true;
    float m_MaxXRotation = 15;
    float m_CameraMoveSpeed = 2;  // degrees of view for a notch
    float m_MaxCameraDistance = 0;
    float m_MinCameraDistance = 14;

    void OnDrag(Engine::PointerEvent& event) override;
    void OnScroll(Engine::PointerEvent& event) override;

private:
    Engine::Vec3 m_RootEulerAngles{0};
    float m_CameraOffset = 0;
};

}  // namespace Trekmont::UISystem
