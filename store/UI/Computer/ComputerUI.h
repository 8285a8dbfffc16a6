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
    bool isComputer = true;  // else a tablet, which has a wallpaper of its own
    std::vector<ComputerDesktop> tabsData;
    ComputerDesktop leaderboardButton;  // beside the others
    Engine::Ref<const Engine::Template> desktopButtonPrefab;
    Engine::Ref<Engine::SceneObject> desktopButtonSpawnParent;
    Engine::Ref<Engine::Image> wallPaperImage;
    Engine::Ref<Engine::SceneObject> topBG;  // only above a window
    Engine::Ref<Engine::Label> pageNameText;
    Engine::Ref<Engine::Image> pageIcon;  // may be none
    Engine::Ref<Engine::Button> topUiExitButton, leaveButton;

    /// Out of the view, for an editor that fills the screen. It calls the result to come back to the same window.
    virtual std::function<void()> GiveWayToEditor();

    void OnClickDesktopButton(const ComputerDesktop& application);
    void OnClickLeaderboardButton() { OnClickDesktopButton(leaderboardButton); }
    /// Escape, for whoever holds the computer to call. Here it leads away from any window; nothing happens while an
    /// editor that was opened from here fills the screen, as the key is the editor's then.
    virtual void GoBack();
    /// Back to the desktop.
    void CloseAllUI();
    /// Back to where the computer stands.
    virtual void CloseComputerUI();
    /// The chosen one.
    void UpdateWallPaper();

    void OnWake() override;
    void OnEnable() override;

protected:
    bool StopExitInput = false;             // an editor is open, or was a moment ago
    ComputerWindowTab* OpenWindow() const;  // none on the bare desktop

private:
    void SpawnDesktopButtons();
    void SpawnDesktopButton(const ComputerDesktop& application);
    /// The bar above a window comes or goes.
    void CloseActiveTopBgAndDownBG(bool isActive) const;
    /// In the bar above its window.
    void UpdateAdressAndPageName(const ComputerDesktop& application);

    std::vector<Engine::Ref<ComputerWindowTab>> windowTabs;  // of all icons
};

}  // namespace Velmora::Game::Computer::UI
