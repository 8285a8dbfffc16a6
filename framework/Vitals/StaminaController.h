/*
 * Declares the stamina of a character, with a table of what each way of moving costs. The table
 * and the pause are settings, while the private fields follow the motion and the held wieldable as
 * their events come in.
 */
#pragma once

#include <vector>

#include "framework/Movement/MotionStateType.h"
#include "framework/Vitals/IStaminaController.h"
#include "framework/_Core/CharacterBehaviour.h"

namespace Trekmont {

class IMotionController;
namespace WieldableSystem {
class IStaminaDepleter;
class IWieldable;
}  // namespace WieldableSystem

class StaminaController : public CharacterBehaviour, public IStaminaController {
public:
    /// What a way of moving costs, or gives back.
    struct StaminaState {
        MotionStateType StateType = MotionStateType::Idle;
        // As with the two below, above 0 gives stamina back and below 0 costs: -0.1 takes a tenth
        // of the full amount.
        float EnterChange = 0;
        float ExitChange = 0;
        float ChangeRatePerSec = 0;
    };
    // Applies at the start and during motions that m_StaminaStates doesn't list.
    StaminaState m_DefaultState;
    std::vector<StaminaState> m_StaminaStates;
    float m_RegenerationPause = 3;

    float Stamina() const override { return m_Stamina; }
    void SetStamina(float value) override;
    void Spend(float amount) override;

    void OnFrame() override;

protected:
    void OnInitialized() override;

private:
    void OnStateChanged();
    void OnWieldableEquipped(WieldableSystem::IWieldable* wieldable);

    Engine::Ref<IMotionController> m_Motion;
    Engine::Ref<WieldableSystem::IStaminaDepleter> m_Depleter;  // what is held, if it tires
    // A copy, so an edit to the table takes effect at the next change of motion.
    StaminaState m_CurrentState;
    float m_Stamina = 1;
    float m_NextAllowedRegenTime = 0;
};

}  // namespace Trekmont
