/*
 * Turns recoil into motion by feeding forces to two inherited springs, one for position and one
 * for rotation, and by adding shakes to an inherited list. Each entry in the recoil settings ties
 * a list of event names to a force, a shake or both. The springs' stiffness can be replaced for a
 * while and then put back from the item's own settings.
 */
#pragma once

#include <string>
#include <vector>

#include "framework/Motion/FPRecoilForce.h"
#include "framework/Motion/SpringMotion.h"
#include "framework/Wieldables/TMQWieldableEventsListener.h"

namespace Trekmont::WieldableSystem {

/// Makes the held item kick back and tremble when its events say so.
class FPWieldableRecoil : public TMQWieldableEventsListener<FPWieldableRecoil>, public SpringMotion {
public:
    enum class RecoilType : int { Force = 0, Shake = 1, Both = 2 };
    struct RecoilEventSettings {
        std::vector<std::string> m_EventNames;
        RecoilType Type = RecoilType::Force;
        FPRecoilForce Force;
        ShakeSettings Shake;
    };
    float m_SpringLerpSpeed = 30;
    Spring::Settings m_PositionSpringSettings;
    Spring::Settings m_RotationSpringSettings;
    std::vector<RecoilEventSettings> m_RecoilSettings;

    void AddRecoilForce(const FPRecoilForce& force, float recoilMod);
    void AddPositionRecoil(const SpringForce& force) { m_PositionSpring.AddForce(force); }
    void AddRotationRecoil(const SpringForce& force) { m_RotationSpring.AddForce(force); }
    // Each call adds another shake beside those already in the list; none is replaced.
    void DoShake(const ShakeSettings& shake, float shakeScale) { m_Shakes.emplace_back(shake, shakeScale); }
    /// Stiffer or softer than the item's own, until they are cleared.
    void SetCustomSpringSettings(const Spring::Settings& position, const Spring::Settings& rotation);
    // Goes through the same setter with the item's own values, read at the time of the call, so no
    // earlier state has to be remembered.
    void ClearCustomSpringSettings() { SetCustomSpringSettings(m_PositionSpringSettings, m_RotationSpringSettings); }

    void OnWake() override;
    void OnEnable() override;
    void OnDisable() override;

private:
    void Act(const RecoilEventSettings& settings, float strength);
};

}  // namespace Trekmont::WieldableSystem
