#pragma once

#include <string>
#include <vector>

#include "framework/Camera/ICameraMotionHandler.h"
#include "framework/Wieldables/TMQWieldableEventsListener.h"

namespace Trekmont::WieldableSystem {

/// Lets the view swing in another way while the item is used, as with a held breath.
class WieldableCameraHeadbob : public TMQWieldableEventsListener<WieldableCameraHeadbob> {
public:
    struct HeadbobEventSettings {
        std::vector<std::string> m_EventNames;
        CameraSystem::CameraBob Headbob;
    };
    std::vector<HeadbobEventSettings> m_HeadbobSettings;
    std::vector<std::string> m_ResetSettings;  // events that end it

    void OnWake() override;

protected:
    void OnInitialized(ICharacter& character) override;
    void OnWieldableHolstered(float) override { Set(std::nullopt); }

private:
    void Begin(const HeadbobEventSettings& settings, float) { Set(settings.Headbob); }
    void Set(std::optional<CameraSystem::CameraBob> bob) {
        if (m_Motion) m_Motion->SetCustomHeadbob(bob);
    }

    Engine::Ref<CameraSystem::ICameraMotionHandler> m_Motion;
};

}  // namespace Trekmont::WieldableSystem
