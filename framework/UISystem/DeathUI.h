#pragma once

#include "framework/UISystem/PlayerUIBehaviour.h"

namespace Engine {
class Button;
}

namespace Trekmont::UISystem {

/// Black, and after a while a button that brings the player back.
class DeathUI : public PlayerUIBehaviour {
public:
    Engine::Ref<Engine::SceneObject> page;
    Engine::Ref<Engine::Button> m_RespawnButton;  // counts down until it can be pressed
    float m_FadeDeathDelay = 2;
    float m_FadeSpawnDelay = 1;
    float m_ShowRespawnButtonDelay = 5;

    void OnAttachment() override;

private:
    void OnDeath();
    void Respawn();
    Engine::Sequence CountDown();
};

}  // namespace Trekmont::UISystem
