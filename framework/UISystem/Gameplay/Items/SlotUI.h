#pragma once

#include "engine/ui/Widgets.h"
#include "framework/Audio/SoundPlayer.h"

namespace Trekmont::UISystem {

/// What all slots have in common: they make a sound when the pointer enters them, and when it presses them.
class SlotUI : public Engine::Control {
public:
    SoundPlayer m_PointerDownAudio, m_PointerEnterAudio;
    /// Pointed at, pressed, chosen or none of these.
    Engine::Event<Engine::ControlState> onStateChanged;

    void OnPointerEnter(Engine::PointerEvent& event) override;
    void OnPointerDown(Engine::PointerEvent& event) override;

protected:
    void Restyle() override;

private:
    Engine::ControlState m_State = Engine::ControlState::Normal;
};

}  // namespace Trekmont::UISystem
