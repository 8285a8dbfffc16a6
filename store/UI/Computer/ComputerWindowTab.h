#pragma once

#include <vector>

#include "engine/core/Event.h"
#include "engine/scene/Component.h"
#include "store/UI/Computer/PageTabButtonSetting.h"

namespace Engine {
class CanvasGroup;
class Template;
}  // namespace Engine

namespace Velmora::Game::Computer::UI {

class PageTabButtonTemplate;

/// A window of the computer, or a page of one: tabs open further windows. Derived classes that fill a window override
/// OpenUI and call the base class first.
class ComputerWindowTab : public Engine::Component {
public:
    // Empty if there are no tabs.
    std::vector<PageTabButtonSetting> pageTabsSettings;
    Engine::Ref<const Engine::Template> tabButtonPrefab;
    Engine::Ref<Engine::SceneObject> tabSpawnParent;

    /// Fades the window in; closing is immediate. If none, opening is immediate too.
    Engine::Ref<Engine::CanvasGroup> uiDotWeen;
    Engine::Event<> OnOpenUI;  // raised when the window is visible
    Engine::Event<> OnCloseUI;

    bool IsOpen() const;
    /// Opens the window with its first tab.
    virtual void OpenUI();
    virtual void CloseUI();
    /// For Escape: goes back a step within the window, and returns whether there was one.
    virtual bool TryGoBack() { return false; }
    /// For a locked tab, a message tells the player, and the current tab stays open.
    virtual void OnClickTabButton(int buttonIndex);
    /// Whether to mark the window's icon on the desktop, or its tab.
    virtual bool HasNews() const { return false; }

protected:
    /// Shows the tabs, with the level that each needs.
    void ShowTabs();
    /// The same as clicking the tab of that page. Does nothing if it is open.
    void TurnTo(const ComputerWindowTab& page);
    bool initiliazedTabButtons = false;  // the tabs are created when the window first opens

private:
    void Appear();
    void SetupTabButtons();
    void UpdateLevelUI();
    void CloseAllTabs();
    static bool IsLocked(const PageTabButtonSetting& tab);

    std::vector<Engine::Ref<PageTabButtonTemplate>> tabButtonsTemplates;  // of the active tabs
};

}  // namespace Velmora::Game::Computer::UI
