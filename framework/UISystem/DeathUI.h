#pragma once

#include <string>

#include "framework/UISystem/PlayerUIBehaviour.h"

namespace Engine {
class Button;
class CanvasGroup;
class Label;
}  // namespace Engine

namespace Trekmont::UISystem {

/// Black, and after a while a button that brings the player back.
class DeathUI : public PlayerUIBehaviour {
public:
    Engine::Ref<Engine::CanvasGroup> page;  // fades in with the darkness
    Engine::Ref<Engine::Button> m_RespawnButton;
    Engine::Ref<Engine::Label> m_RespawnTimeText;  // on it; counts down until it can be pressed
    float m_FadeDeathDelay = 2;
    float m_FadeSpawnDelay = 3;
    float m_ShowRespawnButtonDelay = 5;
    std::string m_NotAliveSnapshot = "Muffled";  // how everything sounds meanwhile
    std::string m_DefaultSnapshot = "Default";

    void OnAttachment() override;

private:
    void OnDeath();
    Engine::Sequence GoOnDead();
    void Respawn();
    Engine::Sequence CountDown();
};

}  // namespace Trekmont::UISystem
