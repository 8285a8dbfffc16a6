#pragma once

#include <string>

#include "framework/Audio/SoundPlayer.h"
#include "legacy/Game/Devices/Device.h"

namespace Engine {
class Animator;
}

namespace Hollwick {

class TeleportPlayerBehaviour;

/// Calls the bus at a stop: opens the line's menu.
class InteractiveButton : public Device {
public:
    Engine::Ref<TeleportPlayerBehaviour> teleportPlayer;  // of the same stop
    Trekmont::SoundPlayer m_PressAudio;
    float m_PressThreshold = 0.3f;  // seconds from one press to the next
    bool m_HasPressLimit = false;   // whether it wears out
    int m_MaxPressTimes = 1;
    Engine::Ref<Engine::Animator> m_Animator;  // may be none
    std::string m_PressButtonTrigger = "Press";
    std::string m_HideButtonTrigger = "Hide";  // at the last press

    void OnInteract(Trekmont::ICharacter& character) override;
    /// Nobody gets off during the ride.
    void GoBack() override;

protected:
    void OnOpened() override;

private:
    int m_PressedTimes = 0;
    float m_NextTimeCanPress = 0;
};

}  // namespace Hollwick
