#pragma once

#include "engine/animation/Curve.h"
#include "framework/Events/TMQEvent.h"
#include "framework/Wieldables/Firearms/FirearmTriggerBehaviour.h"
#include "framework/Wieldables/Firearms/IChargeHandler.h"

namespace Trekmont::WieldableSystem {

/// Drawn like a bow: the longer it is held, the stronger the shot when it is let go.
class FirearmChargingTrigger : public FirearmTriggerBehaviour, public IChargeHandler {
public:
    float m_PressCooldown = 0;
    float m_MinChargeTime = 0;  // a share of the whole; letting go earlier doesn't shoot
    float m_MaxChargeTime = 1;  // seconds
    Engine::Curve m_ChargeCurve;
    bool BlockAimWhenUncharged = true;
    std::shared_ptr<ISound> m_ChargeStartSound;
    std::shared_ptr<ISound> m_ChargeEndSound;  // when it shoots
    TMQEventReference m_TriggerChargeStartEvent = "On Trigger Charge Start";
    TMQEventReference m_TriggerChargeEndEvent = "On Trigger Charge End";  // with the shot's strength; 0: none
    TMQEventReference m_TriggerMaxChargeEvent = "On Trigger Max Charge";

    float GetNormalizedCharge() const override;
    void HoldTrigger() override;
    void ReleaseTrigger() override;
    void CancelTrigger() override { LetGo(0); }

    void OnEnable() override;
    void OnDisable() override;

protected:
    void TapTrigger() override;

private:
    void BlockAim() const;
    void LetGo(float strength);

    float m_NextTimeCanHold = 0;
    float m_TriggerChargeStartTime = 0;
    bool m_ChargeMaxed = false;
};

}  // namespace Trekmont::WieldableSystem
