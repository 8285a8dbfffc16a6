#pragma once

#include <optional>

#include "engine/app/Application.h"
#include "engine/scene/Standstill.h"
#include "framework/UISystem/PlayerUIBehaviour.h"

namespace Engine {
class Control;
class Label;
}  // namespace Engine
namespace Trekmont {
class IPauseHandler;
}

namespace Trekmont::UISystem {

class PanelUI;

/// The menu over the paused game. It opens only while no other screen holds the player.
class PauseMenuUI : public PlayerUIBehaviour {
public:
    static constexpr int Order = 45;  // of its canvas: it also opens over messages and the night
    Engine::Ref<PanelUI> settings;
    Engine::Ref<PanelUI> m_Panel;
    Engine::Ref<PanelUI> leaveQuestion;  // asked before unsaved progress is lost
    Engine::Ref<Engine::Label> leaveText;
    /// For anything else in a scene that has to pause and resume with the menu.
    Engine::Event<> m_PauseCallback, m_ResumeCallback;

    void TogglePauseMenu();
    void Save();
    /// Leaves in one of the two ways below: at once, or after a question if there is unsaved progress.
    using Way = void (PauseMenuUI::*)();
    void Leave(Way way);
    void SaveAndLeave();
    void LeaveUnsaved() { (this->*leaving)(); }
    void QuitToMenu();
    void QuitToDesktop();
    void StuckTeleportButtonClick();
    /// Clears the view for the feedback form, and then restores the menu.
    void OpeningFeedbackPanel() { ChangeBackground(); }

    void OnEnable() override;
    void OnAttachment() override;
    void OnDetachment() override;

private:
    bool CanToggle() const;
    void Toggle();
    void ChangeBackground();
    /// The window's close button works like "Quit game", but asks about a painting in the studio first. Pressing it
    /// again confirms; then the game is saved, unless that would cost the player an older one.
    void OnWindowClosing(Engine::Application::QuitRequest& request);
    void Pause();
    void Unpause();
    void SetOrder(int order);
    Engine::Sequence LeaveWhenSaved();

    Engine::Ref<IPauseHandler> m_PauseHandler;
    Engine::Ref<Engine::Control> focused;  // before it opened
    Way leaving = &PauseMenuUI::QuitToMenu;
    std::optional<Engine::Standstill> standstill;  // while it is open
    float m_PanelToggleTimer = 0;
    bool m_IsActive = false;
};

}  // namespace Trekmont::UISystem
