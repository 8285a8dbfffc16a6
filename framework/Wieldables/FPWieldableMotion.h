#pragma once

#include <string>
#include <vector>

#include "framework/Motion/MotionModules.h"
#include "framework/Motion/SpringMotion.h"
#include "framework/Movement/MotionStateType.h"
#include "framework/Wieldables/TMQWieldableEventsListener.h"

namespace Trekmont {
class ICharacterMotor;
class IInteractionHandler;
class ILookHandler;
class IMotionController;
}  // namespace Trekmont

namespace Trekmont::WieldableSystem {

/// How an item lies in the hands during one way of moving. Shifts are in centimetres or so, turns in degrees or so:
/// the springs decide what comes of them.
struct FPWieldableMotionState {
    MotionStateType StateType = MotionStateType::Idle;
    float OutsideForcesStrength = 1;  // how much the body's movements reach it
    Spring::Settings PositionSpring;
    Spring::Settings RotationSpring;
    struct OffsetModule {
        Engine::Vec3 PositionOffset{0};
        Engine::Vec3 RotationOffset{0};
    } Offset;
    struct BobModule {
        Engine::Vec3 PositionAmplitude{0};
        Engine::Vec3 RotationAmplitude{0};
    } Bob;
    NoiseMotionModule Noise;
    SpringForce EnterForce;
    SpringForce ExitForce;
};

/// Gives the held item its weight: it lags behind the look, swings with the steps, and is pulled in when something is
/// close ahead. Sums up pushes on two springs.
class FPWieldableMotion : public TMQWieldableEventsListener<FPWieldableMotion>, public SpringMotion {
public:
    /// While one of them is in force, the item is held like this, however the body moves: an aimed gun, say.
    struct MotionStateEventSettings {
        std::vector<std::string> m_EventNames;
        FPWieldableMotionState State;
    };
    float m_SpringLerpSpeed = 40;
    float m_PositionBobOffset = 0;  // radians
    float m_RotationBobOffset = 0.5f;
    SwayMotionModule m_Sway;
    ForceMotionModule m_ViewOffset;  // for looking steeply up or down
    RetractionMotionModule m_RetractionOffset;
    ForceMotionModule m_FallImpactForce;
    std::vector<StepMotionModule> m_Steps;
    std::vector<FPWieldableMotionState> m_States;  // the first also serves states without one of their own
    std::vector<MotionStateEventSettings> m_MotionStateSettings;
    std::vector<std::string> m_MotionStateResetSettings;  // events that end them

    /// Doesn't copy the state, which must exist for as long as it is in force.
    void SetCustomState(const FPWieldableMotionState& state) { m_CustomState = &state; }
    void SetCustomState(const FPWieldableMotionState&& state) = delete;
    void ClearCustomState() { m_CustomState = nullptr; }
    void ResetPhysics();

    void FixedStepTransform(float deltaTime) override;

    void OnWake() override;

protected:
    void OnInitialized(ICharacter& character) override;
    void OnWieldableEquipped() override;
    void OnWieldableHolstered(float holsterSpeed) override;

private:
    /// Of one physics step.
    struct Push {
        Engine::Vec3 position{0};
        Engine::Vec3 rotation{0};
    };
    void HoldAs(const MotionStateEventSettings& settings, float) { SetCustomState(settings.State); }
    void ChooseState();
    void SetState(const FPWieldableMotionState& state);
    Push FromBob() const;
    Push FromNoise() const;
    Push FromLook() const;
    Push FromStrafe() const;
    Push FromView() const;
    Push FromNearness() const;
    void PushByFall();
    void OnStep();
    void OnFallImpact(float impactSpeed);

    const FPWieldableMotionState* m_CurrentState = nullptr;
    const FPWieldableMotionState* m_CustomState = nullptr;
    bool m_LeftFootDown = false;

    Engine::Ref<ILookHandler> m_LookHandler;
    Engine::Ref<IMotionController> m_Motion;
    Engine::Ref<ICharacterMotor> m_Motor;
    Engine::Ref<IInteractionHandler> m_Interaction;
};

}  // namespace Trekmont::WieldableSystem
