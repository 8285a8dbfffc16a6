/*
 * Holds the settings and state behind two fields of view, one for the world and one for the
 * overlay. Each has a base in degrees, and an optional custom state that can be set and cleared
 * without touching the other's. The world has a list of states by way of moving, the overlay a
 * single idle one.
 */
#pragma once

#include <optional>
#include <vector>

#include "framework/Camera/ICameraFOVHandler.h"
#include "framework/Movement/MotionStateType.h"
#include "framework/_Core/CharacterBehaviour.h"

namespace Trekmont {
class IMotionController;
}

namespace Trekmont::CameraSystem {

struct CameraFOVState {
    MotionStateType StateType = MotionStateType::Idle;
    // A share of the base: with a base of 69, 0.9 stands for 62.1 degrees.
    float FOVMultiplier = 1;
    float FOVSetSpeed = 30;
};

/// Widens the view while the character runs, and gives the hands a field of view of their own.
class CameraFOVHandler : public CharacterBehaviour, public ICameraFOVHandler {
public:
    static constexpr float UsualFOV = 69;

    Engine::Ref<Engine::Camera> m_WorldCamera;
    float m_BaseWorldFOV = UsualFOV;
    // The inner braces make one default element; a list put in its place needs at least one, too.
    std::vector<CameraFOVState> m_WorldFOVStates{{}};  // the first also serves states without one of their own

    float m_BaseOverlayFOV = UsualFOV;
    CameraFOVState m_IdleOverlayState;

    Engine::Camera* WorldCamera() const override { return m_WorldCamera.Get(); }
    float BaseWorldFOV() const override { return m_BaseWorldFOV; }
    float BaseOverlayFOV() const override { return m_BaseOverlayFOV; }
    void SetCustomWorldFOV(float fovMod, float setSpeed) override;
    void ClearCustomWorldFOV(bool instantly) override;
    void SetCustomOverlayFOV(float fovMod, float setSpeed) override;
    void ClearCustomOverlayFOV(bool instantly) override;
    void SetCustomOverlayFOV(float fov) override;

    void OnFrame() override;

protected:
    void OnInitialized() override;

private:
    using Custom = std::optional<CameraFOVState>;
    // Changes fieldOfView in place and, being static, sees nothing but its arguments.
    static void Approach(float& fieldOfView, float base, const CameraFOVState& state, const Custom& custom);
    const CameraFOVState& CurrentState() const;

    Engine::Ref<IMotionController> m_Motion;
    Custom m_CustomWorldState, m_CustomOverlayState;
};

}  // namespace Trekmont::CameraSystem
