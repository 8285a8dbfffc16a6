#pragma once

#include <functional>
#include <vector>

#include "engine/scene/Component.h"
#include "store/UI/Computer/ComputerDesktop.h"

namespace Engine {
class Button;
class Image;
class Label;
class Template;
}  // namespace Engine

namespace Velmora::Game::Computer::UI {

/// The desktop: an icon for each application, and a bar above the open one.
class ComputerUI : public Engine::Component {
public:
    bool isComputer = true;  // false for a tablet, which has a wallpaper of its own
    std::vector<ComputerDesktop> tabsData;
    ComputerDesktop leaderboardButton;  // separate from the others
    Engine::Ref<const Engine::Template> desktopButtonPrefab;
    Engine::Ref<Engine::SceneObject> desktopButtonSpawnParent;
    Engine::Ref<Engine::Image> wallPaperImage;
    Engine::Ref<Engine::SceneObject> topBG;  // only above a window
    Engine::Ref<Engine::Label> pageNameText;
    Engine::Ref<Engine::Image> pageIcon;  // may be none
    Engine::Ref<Engine::Button> topUiExitButton, leaveButton;

    /// Hides the computer for an editor that fills the screen. The editor calls the result to return to the same
    /// window.
    virtual std::function<void()> HideForEditor();

    void OnClickDesktopButton(const ComputerDesktop& application);
    void OnClickLeaderboardButton() { OnClickDesktopButton(leaderboardButton); }
    /// For Escape; called by whatever holds the computer. It leaves the computer from any window, but does nothing
    /// while an editor opened from here fills the screen, as the key is then the editor's.
    virtual void GoBack();
    /// Back to the desktop.
    void CloseAllUI();
    /// Leaves the computer.
    virtual void CloseComputerUI();
    /// Shows the chosen wallpaper.
    void UpdateWallPaper();

    void OnWake() override;
    void OnEnable() override;

protected:
    bool StopExitInput = false;             // an editor is open, or was just closed
    ComputerWindowTab* OpenWindow() const;  // none on the bare desktop

private:
    void SpawnDesktopButtons();
    void SpawnDesktopButton(const ComputerDesktop& application);
    /// Shows or hides the bar above a window.
    void CloseActiveTopBgAndDownBG(bool isActive) const;
    /// The texts in the bar above its window.
    void UpdateAdressAndPageName(const ComputerDesktop& application);

    std::vector<Engine::Ref<ComputerWindowTab>> windowTabs;  // those of all icons
};

}  // namespace Velmora::Game::Computer::UI
