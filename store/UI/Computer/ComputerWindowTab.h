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

/// A window of the computer, or a page of one: tabs open further windows. Whoever fills a window overrides OpenUI and
/// calls the base first.
class ComputerWindowTab : public Engine::Component {
public:
    // Without settings there are no tabs.
    std::vector<PageTabButtonSetting> pageTabsSettings;
    Engine::Ref<const Engine::Template> tabButtonPrefab;
    Engine::Ref<Engine::SceneObject> tabSpawnParent;

    /// For a window that appears softly; it is gone at once. Without it, it is also there at once.
    Engine::Ref<Engine::CanvasGroup> uiDotWeen;
    Engine::Event<> OnOpenUI;  // once it can be read
    Engine::Event<> OnCloseUI;

    bool IsOpen() const;
    /// Begins with the first tab.
    virtual void OpenUI();
    virtual void CloseUI();
    /// Escape: whether the window had a step of its own to go back.
    virtual bool StepBack() { return false; }
    /// A locked tab tells the player so, and the present one stays.
    virtual void OnClickTabButton(int buttonIndex);
    /// Marks the window's icon on the desktop, or its tab.
    virtual bool HasNews() const { return false; }

protected:
    /// Their heads, with the level that each needs.
    void ShowTabs();
    /// As if the player had clicked the tab of that page. The open one stays as it is.
    void TurnTo(const ComputerWindowTab& page);
    bool initiliazedTabButtons = false;  // the heads are made when the window first opens

private:
    void Appear();
    void SetupTabButtons();
    void UpdateLevelUI();
    void CloseAllTabs();
    static bool IsLocked(const PageTabButtonSetting& tab);

    std::vector<Engine::Ref<PageTabButtonTemplate>> tabButtonsTemplates;  // of the tabs that are on
};

}  // namespace Velmora::Game::Computer::UI
