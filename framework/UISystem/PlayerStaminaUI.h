#pragma once

#include "framework/UISystem/PlayerUIBehaviour.h"

namespace Engine {
class Box;
class CanvasGroup;
}  // namespace Engine

namespace Trekmont::UISystem {

/// Appears when the player exerts himself, and disappears when he has rested.
class PlayerStaminaUI : public PlayerUIBehaviour {
public:
    Engine::Ref<Engine::CanvasGroup> m_CanvasGroup;
    Engine::Ref<Engine::Box> m_StaminaBar;
    float m_HideDuration = 3;
    float m_AlphaLerpSpeed = 1.5f;

    void OnInterfaceUpdate() override;

private:
    bool m_Show = false;
    float m_HideTime = 0;
    float m_LastStaminaValue = 1;
};

}  // namespace Trekmont::UISystem
