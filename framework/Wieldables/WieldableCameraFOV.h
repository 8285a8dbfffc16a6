#pragma once

#include <string>
#include <vector>

#include "framework/Wieldables/TMQWieldableEventsListener.h"

namespace Trekmont::CameraSystem {
class ICameraFOVHandler;
}

namespace Trekmont::WieldableSystem {

/// Looks closer while aiming, and shows the hands through a lens of their own.
class WieldableCameraFOV : public TMQWieldableEventsListener<WieldableCameraFOV> {
public:
    struct CameraFOVEventSettings {
        std::vector<std::string> m_EventNames;
        float FOVMod = 1;
        float FOVSetDelay = 0;
        float FOVSetSpeed = 10;
        bool ResetInstantly = false;
    };
    float m_OverlayFOV = 45;
    std::vector<CameraFOVEventSettings> m_CameraFOVSettings;
    std::vector<std::string> m_CameraFOVResetSettings;  // events that end it

    void OnWake() override;
    void OnFrame() override;

protected:
    void OnInitialized(ICharacter& character) override;
    void OnWieldableEquipped() override;
    void OnWieldableHolstered(float) override { Reset(); }

private:
    void Set(const CameraFOVEventSettings& settings, float mod);
    void Reset();

    Engine::Ref<CameraSystem::ICameraFOVHandler> m_FOV;
    const CameraFOVEventSettings* m_Current = nullptr;
    bool m_SetFOVDelayed = false;  // until it is reset
    float m_SetFOVDelayedTime = 0;
    float m_FOVMod = 1;
};

}  // namespace Trekmont::WieldableSystem
