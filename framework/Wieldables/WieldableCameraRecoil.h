#pragma once

#include <string>
#include <vector>

#include "framework/Camera/ICameraMotionHandler.h"
#include "framework/Motion/FPRecoilForce.h"
#include "framework/Motion/ShakeSettings.h"
#include "framework/Wieldables/TMQWieldableEventsListener.h"

namespace Trekmont {
class ILookHandler;
}

namespace Trekmont::WieldableSystem {

/// What a shot does to the view: it climbs, which the player can counter, and it is knocked and shaken.
class WieldableCameraRecoil : public TMQWieldableEventsListener<WieldableCameraRecoil> {
public:
    enum RecoilType : int { Controllable = 1, SpringForce = 2, Shake = 4 };  // combine with |
    struct CameraRecoilEventSettings {
        std::vector<std::string> m_EventNames;
        int Type = 0;
        Engine::Vec2 ControllableRecoil{0};  // degrees up, and at most to either side
        float RecoilDuration = 0.1f;
        FPRecoilForce Force;
        ShakeSettings Shake;
    };
    Spring::Settings m_SpringSettings;
    std::vector<CameraRecoilEventSettings> m_RecoilSettings;

    void OnWake() override;

protected:
    void OnInitialized(ICharacter& character) override;
    void OnWieldableEquipped() override;
    void OnWieldableHolstered(float holsterSpeed) override;

private:
    void Kick(const CameraRecoilEventSettings& settings, float strength);

    Engine::Ref<CameraSystem::ICameraMotionHandler> m_CameraMotion;
    Engine::Ref<ILookHandler> m_LookHandler;
};

}  // namespace Trekmont::WieldableSystem
