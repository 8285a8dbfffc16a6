/*
 * Moves the fields of view of the world and the hands towards their targets each frame. The world
 * takes its state from the current motion, the hands keep to one idle state, and a custom state
 * can modify either. Setting or clearing a custom state leaves the movement to the next frames,
 * unless it is to act at once.
 */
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
    m_WorldCamera->handsFieldOfView = m_BaseOverlayFOV * Narrower;
}

const CameraFOVState& CameraFOVHandler::CurrentState() const {
    // A motion state without an entry uses the first one, so the list needs at least one.
    const auto own = std::ranges::find(m_WorldFOVStates, m_Motion->ActiveStateType(), &CameraFOVState::StateType);
    return own == m_WorldFOVStates.end() ? m_WorldFOVStates.front() : *own;
}

void CameraFOVHandler::OnFrame() {
    if (!IsInitialized()) return;
    Approach(m_WorldCamera->fieldOfView, m_BaseWorldFOV, CurrentState(), m_CustomWorldState);
    Approach(m_WorldCamera->handsFieldOfView, m_BaseOverlayFOV, m_IdleOverlayState, m_CustomOverlayState);
}

void CameraFOVHandler::Approach(float& fieldOfView, float base, const CameraFOVState& state, const Custom& custom) {
    // A custom multiplier comes on top of the state's, as in 70 * 1.1 * 0.5 = 38.5, while a custom
    // speed replaces the state's.
    const float target = base * state.FOVMultiplier * (custom ? custom->FOVMultiplier : 1);
    const float speed = custom ? custom->FOVSetSpeed : state.FOVSetSpeed;
    // Covers a share of what is left: speed 10 at 0.02 seconds gives 0.2, so a gap of 10 degrees
    // shrinks to 8.
    fieldOfView = Engine::Lerp(fieldOfView, target, speed * Engine::Time::Delta());
}

// --- the world ------------------------------------------------------------------------------------------------

void CameraFOVHandler::SetCustomWorldFOV(float fovMod, float setSpeed) {
    m_CustomWorldState = {MotionStateType::Idle, fovMod, setSpeed};
    // At speed 0 Approach doesn't move at all, so the value set here holds.
    if (setSpeed == 0) m_WorldCamera->fieldOfView = m_BaseWorldFOV * fovMod;
}

void CameraFOVHandler::ClearCustomWorldFOV(bool instantly) {
    m_CustomWorldState.reset();
    if (instantly) m_WorldCamera->fieldOfView = m_BaseWorldFOV * CurrentState().FOVMultiplier;
}

// --- the hands ------------------------------------------------------------------------------------------------

void CameraFOVHandler::SetCustomOverlayFOV(float fovMod, float setSpeed) {
    m_CustomOverlayState = {MotionStateType::Idle, fovMod, setSpeed};
    if (setSpeed == 0) m_WorldCamera->handsFieldOfView = m_BaseOverlayFOV * fovMod;
}

void CameraFOVHandler::SetCustomOverlayFOV(float fov) {
    constexpr float Fast = 100;
    // Turned into a multiplier that Approach multiplies back: with base 50, idle 1.25 and fov 40
    // it is 40 / 62.5 = 0.64, so the target is 40 again and the value set below stays.
    SetCustomOverlayFOV(fov / (m_BaseOverlayFOV * m_IdleOverlayState.FOVMultiplier), Fast);
    m_WorldCamera->handsFieldOfView = fov;
}

void CameraFOVHandler::ClearCustomOverlayFOV(bool instantly) {
    m_CustomOverlayState.reset();
    if (instantly) m_WorldCamera->handsFieldOfView = m_BaseOverlayFOV * m_IdleOverlayState.FOVMultiplier;
}

}  // namespace Trekmont::CameraSystem
