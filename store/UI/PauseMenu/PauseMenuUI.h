#pragma once

#include "engine/core/Event.h"
#include "framework/UISystem/PlayerUIBehaviour.h"

namespace Engine {
class Rect;
}

namespace Trekmont {
class IPauseHandler;
}

namespace Trekmont::UISystem {

class PanelUI;

/// The menu over the stopped game. It opens only while nothing else holds the player.
class PauseMenuUI : public PlayerUIBehaviour {
public:
    Engine::Ref<Engine::SceneObject> buttonWhistListNow;  // not offered here
    Engine::Ref<Engine::Rect> pauseRectTransform;
    Engine::Ref<PanelUI> settings;
    Engine::Ref<PanelUI> m_Panel;
    std::string m_MainMenuScene = "MainMenu";
    Engine::Event<> m_PauseCallback;
    Engine::Event<> m_ResumeCallback;

    void TogglePauseMenu();
    void Save();
    void QuitToMenu();
    void QuitToDesktop();
    void StuckTeleportButtonClick();
    void OpeningFeedbackPanel() { ChangeBackground(); }

    void OnAttachment() override;
    void OnDetachment() override;
    void OnEnable() override;

private:
    bool CanToggle() const;
    void Pause();
    void Unpause();
    /// So that the feedback form can be seen alone.
    void ChangeBackground();

    Engine::Ref<IPauseHandler> m_PauseHandler;
    float m_PanelToggleTimer = 0;
    bool m_IsActive = false;
};

}  // namespace Trekmont::UISystem
