/*
 * Declares a motion made of two springs that follow the state, a recoil spring and two swings.
 * Other code reaches it through ICameraMotionHandler, while the SpringMotion side is stepped in
 * physics and frame time. Custom states and headbobs are stored and take effect at a later step,
 * whereas a rotation force goes into its spring at once.
 */
#pragma once

#include <vector>

#include "framework/Camera/ICameraMotionHandler.h"
#include "framework/Motion/SpringMotion.h"
#include "framework/_Core/CharacterBehaviour.h"

namespace Trekmont {
class ICharacterMotor;
class ILookHandler;
class IMotionController;
class MotionMixer;
}  // namespace Trekmont

namespace Trekmont::CameraSystem {

enum class HumanoidFoot { Left, Right };

class CameraMotionHandler : public CharacterBehaviour, public ICameraMotionHandler, public SpringMotion {
public:
    Engine::Ref<MotionMixer> m_MotionMixer;
    float m_SpringLerpSpeed = 25;
    Spring::Settings m_ForceSpringSettings;
    SwayMotionModule m_Sway;
    FallImpactMotionModule m_FallImpact;
    std::vector<CameraMotionState> m_States;  // the first also serves states without one of their own

    void AddRotationForce(const SpringForce& force) override { m_CustomForceSpring.AddForce(force); }
    void SetCustomForceSpringSettings(const Spring::Settings& settings) override;
    void ClearCustomForceSpringSettings() override { SetCustomForceSpringSettings(m_ForceSpringSettings); }
    void SetCustomHeadbob(std::optional<CameraBob> bob) override;
    void SetCustomState(const CameraMotionState& state) override;
    // source still holds the old address, so the next physics step notices the change and gives
    // the exit and enter pushes.
    void ClearCustomState() override { m_CustomState.reset(); }
    // Turns off noise, sway and fall impacts as well; the pushes on a change of state remain.
    void UpdateHeadbobStatus(bool active) override { headBobEnabled = active; }

    Engine::Vec3 Position() const override;
    Engine::Quat Rotation() const override;
    void FixedStepTransform(float deltaTime) override;
    void FrameStepTransform(float deltaTime) override;

    void OnDestroy() override;

protected:
    void OnInitialized() override;

private:
    /// Swings that ease into a new size.
    struct Swing {
        Engine::Vec3 positionAmplitude{0}, rotationAmplitude{0};
        void Ease(const CameraBob& bob, float share);
        void AddTo(Engine::Vec3& position, Engine::Vec3& rotation, float angle) const;
    };

    void ChooseState();
    void AddSway();
    void AddNoise(const NoiseMotionModule& noise);
    // Has to run once for each finished step: the foot decides which way the swing's angle runs.
    void OnStepCycleEnd() {
        m_LastFootDown = m_LastFootDown == HumanoidFoot::Left ? HumanoidFoot::Right : HumanoidFoot::Left;
    }
    void DoFallImpact(float impactVelocity);
    void ResetPosition();

    Engine::Ref<IMotionController> m_Motion;
    Engine::Ref<ICharacterMotor> m_Motor;
    Engine::Ref<ILookHandler> m_LookHandler;
    // Replaced in OnInitialized, along with any force added before then.
    Spring m_CustomForceSpring{{}, 0};
    // A copy: editing the active element of m_States changes nothing until a state is chosen anew.
    CameraMotionState m_CurrentState;
    const CameraMotionState* source = nullptr;  // of m_CurrentState; only compared
    std::optional<CameraMotionState> m_CustomState;
    CameraBob m_CustomHeadbob;
    Swing steps, custom;
    Engine::Vec3 m_PositionDelta{0}, m_RotationDelta{0};  // what pushes the springs in this step
    Engine::Vec3 m_PositionBobDelta{0};
    Engine::Vec3 m_RotationBobDelta{0};
    bool headBobEnabled = true;
    HumanoidFoot m_LastFootDown = HumanoidFoot::Left;
};

}  // namespace Trekmont::CameraSystem
