/*
 * Keeps where a character looks and how fast he turns. Input isn't pushed in but fetched:
 * PlayerLookInput hands over a callback through SetLookInput when it is initialized. That callback
 * empties its store at each call, so a second call straight after the first gives zero.
 */
#pragma once

#include "framework/Camera/ILookHandler.h"
#include "framework/Camera/LookSmoother.h"
#include "framework/SaveSystem/ISaveableComponent.h"
#include "framework/_Core/CharacterBehaviour.h"

namespace Engine {
class Camera;
}

namespace Trekmont {

class IPauseHandler;

class PlayerLookHandler : public CharacterBehaviour, public ILookHandler, public ISaveableComponent {
public:
    Engine::Ref<Engine::SceneObject> m_XTransform;  // nods
    Engine::Ref<Engine::SceneObject> m_YTransform;  // turns
    Engine::Vec2 m_LookLimits{-60, 90};             // up and down
    bool m_Invert = false;
    bool m_Raw = false;  // not smoothed
    LookSmoother m_Smoother;
    // Starts at what UpdateSensitivity gives for a choice of 1, which is 1 + 0.5. A choice of 0
    // still leaves 0.5.
    float m_Sensitivity = 1.5f;
    /// By the player's choice, from 0 to 1.
    void UpdateSensitivity(float mouseSensivity) { m_Sensitivity = mouseSensivity + 0.5f; }
    /// A narrow view turns slower; may be none.
    Engine::Ref<Engine::Camera> m_FOVCamera;
    // PlayerLookInput divides by the usual view's share of this, so a change here alters its
    // degrees too.
    static constexpr float FullSpeedFOV = 90;

    bool StopLookHandler() const override { return stopLookHandler; }
    // A plain flag, not a count: when two callers have stopped the look, the first false lets it
    // go on.
    void SetStopLookHandler(bool value) override { stopLookHandler = value; }
    Engine::Vec2 LookAngle() const override;
    // Yaw comes first here, while PlayerLookInput's callback gives pitch in x and yaw in y.
    void SetLook(float newYaw, float newPitch) override;
    Engine::Vec2 CurrentInput() const override { return m_CurrentInput; }
    void AddAdditiveLookOverTime(Engine::Vec2 amount, float duration) override;
    void SetSensitivityMod(float mod) override { m_SensitivityMod = mod; }
    void SetLookInput(LookInputCallback input) override { m_LookInputCallback = std::move(input); }

    Engine::ValueList SaveMembers() override { return {LookAngle()}; }
    void LoadMembers(const Engine::ValueList& members) override;

    /// Takes off one full turn first, if the angle has gone round.
    static float ClampAngle(float angle, float min, float max);

    void OnLateFrame() override;

protected:
    void OnInitialized() override;

private:
    void OnTeleport(Engine::Vec3 euler);
    void MoveView(Engine::Vec2 input);
    Engine::Vec2 StepAdditiveLook(float seconds);
    float TargetSensitivity() const;

    Engine::Ref<IPauseHandler> pauseHandler;
    LookInputCallback m_LookInputCallback;
    Engine::Vec2 m_ViewAngle{0};
    Engine::Vec2 m_CurrentInput{0};
    float m_SensitivityMod = 1;
    float m_CurrentSensitivity = 0;
    Engine::Vec3 m_CurrentAdditiveLook{0};  // still to come
    Engine::Vec3 m_CurrentAdditiveMovementVelocity{0};
    float m_AdditiveLookDuration = 0;
    bool stopLookHandler = false;
};

}  // namespace Trekmont
