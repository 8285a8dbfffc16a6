#pragma once

#include <optional>

#include "engine/app/Application.h"
#include "engine/scene/Standstill.h"
#include "framework/UISystem/PlayerUIBehaviour.h"

namespace Trekmont {
class IPauseHandler;
}

namespace Trekmont::UISystem {

class PanelUI;

/// The menu over the stopped game. It opens only while nothing else holds the player.
class PauseMenuUI : public PlayerUIBehaviour {
public:
    Engine::Ref<PanelUI> settings;
    Engine::Ref<PanelUI> m_Panel;
    Engine::Ref<PanelUI> leaveQuestion;  // before unsaved work is lost
    /// For what else a scene stops and starts again with the menu.
    Engine::Event<> m_PauseCallback, m_ResumeCallback;

    void TogglePauseMenu();
    void Save();
    /// By one of the two below: at once, or after a question when there is unsaved work.
    using Way = void (PauseMenuUI::*)();
    void Leave(Way way);
    void SaveAndLeave();
    void LeaveUnsaved() { (this->*leaving)(); }
    void QuitToMenu();
    void QuitToDesktop();
    void StuckTeleportButtonClick();
    /// Clears the view for a form that tells of the game, and gives the menu back.
    void OpeningFeedbackPanel() { ChangeBackground(); }

    void OnEnable() override;
    void OnAttachment() override;
    void OnDetachment() override;

private:
    bool CanToggle() const;
    void Toggle();
    void ChangeBackground();
    /// The window's cross is one more "Quit game". Who presses it again means it; then his work is saved.
    void OnWindowClosing(Engine::Application::Ending& ending);
    void Pause();
    void Unpause();
    Engine::Sequence LeaveWhenSaved();

    Engine::Ref<IPauseHandler> m_PauseHandler;
    Way leaving = &PauseMenuUI::QuitToMenu;
    std::optional<Engine::Standstill> standstill;  // while it is open
    float m_PanelToggleTimer = 0;
    bool m_IsActive = false;
};

}  // namespace Trekmont::UISystem
