#include "framework/Camera/CameraFOVHandler.h"

#include <algorithm>

#include "engine/render/Camera.h"
#include "engine/scene/Time.h"
#include "framework/Movement/IMotionController.h"

namespace Trekmont::CameraSystem {

void CameraFOVHandler::OnInitialized() {
    constexpr float Narrower = 0.95f;  // opens up when play begins
    m_Motion = GetModule<IMotionController>();
    m_WorldCamera->fieldOfView = m_BaseWorldFOV * Narrower;
}

const CameraFOVState& CameraFOVHandler::CurrentState() const {
    const auto own = std::ranges::find(m_WorldFOVStates, m_Motion->ActiveStateType(), &CameraFOVState::StateType);
    return own == m_WorldFOVStates.end() ? m_WorldFOVStates.front() : *own;
}

void CameraFOVHandler::OnFrame() {
    if (!IsInitialized()) return;
    const auto& state = CurrentState();
    const float target =
        m_BaseWorldFOV * state.FOVMultiplier * (m_CustomWorldState ? m_CustomWorldState->FOVMultiplier : 1);
    const float speed = m_CustomWorldState ? m_CustomWorldState->FOVSetSpeed : state.FOVSetSpeed;
    m_WorldCamera->fieldOfView = Engine::Lerp(m_WorldCamera->fieldOfView, target, speed * Engine::Time::Delta());
}

void CameraFOVHandler::SetCustomWorldFOV(float fovMod, float setSpeed) {
    m_CustomWorldState = {MotionStateType::Idle, fovMod, setSpeed};
    if (setSpeed == 0) m_WorldCamera->fieldOfView = m_BaseWorldFOV * fovMod;
}

void CameraFOVHandler::SetCustomOverlayFOV(float fov) { m_WorldCamera->handsFieldOfView = fov; }

void CameraFOVHandler::ClearCustomWorldFOV(bool instantly) {
    m_CustomWorldState.reset();
    if (instantly) m_WorldCamera->fieldOfView = m_BaseWorldFOV * CurrentState().FOVMultiplier;
}

}  // namespace Trekmont::CameraSystem
