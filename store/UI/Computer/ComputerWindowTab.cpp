/*
 * Opens and closes a window, and lets its tabs switch between pages that are windows themselves.
 * OpenUI activates the object, creates the tabs if needed, selects the first one and then fades
 * in; OnOpenUI follows when the fade is complete. Selecting a tab closes the pages of all tabs
 * before it opens its own, and the same click handler serves the player, OpenUI and TurnTo.
 */
#include "store/UI/Computer/ComputerWindowTab.h"

#include <algorithm>
#include <utility>

#include "engine/scene/SceneObject.h"
#include "engine/scene/Template.h"
#include "engine/scene/Tween.h"
#include "engine/text/Wording.h"
#include "engine/ui/CanvasGroup.h"
#include "engine/ui/Ui.h"
#include "framework/UISystem/MessageDisplayerUI.h"
#include "store/Managers/PlayerDatabase.h"
#include "store/UI/Computer/PageTabButtonTemplate.h"
#include "store/UI/Shop/TabsButton.h"

namespace Velmora::Game::Computer::UI {

using Engine::Wording;

bool ComputerWindowTab::IsOpen() const { return Owner().ActiveSelf(); }

void ComputerWindowTab::OpenUI() {
    Owner().SetActive(true);
    ShowTabs();
    if (!tabButtonsTemplates.empty()) OnClickTabButton(0);
    Appear();
}

void ComputerWindowTab::Appear() {
    if (!uiDotWeen) return OnOpenUI();
    constexpr float Seconds = 0.15f;
    auto& group = *uiDotWeen;
    // Without this, an earlier fade would go on changing the same alpha.
    Engine::Tween::KillAll(group);
    group.alpha = 0;
    Engine::Tween::Value(
        group, [&group] { return group.alpha; }, [&group](float value) { group.alpha = value; }, 1, Seconds)
        .Unscaled()
        .OnComplete([this] { OnOpenUI(); });
}

void ComputerWindowTab::CloseUI() {
    if (!IsOpen()) return;
    // A fade still running would otherwise raise OnOpenUI after the window had closed.
    if (uiDotWeen) Engine::Tween::KillAll(*uiDotWeen);
    Owner().SetActive(false);
    OnCloseUI();
}

void ComputerWindowTab::ShowTabs() {
    SetupTabButtons();
    // Repeated at each opening, unlike the creation of the tabs, because the player's level may
    // have risen since.
    UpdateLevelUI();
}

void ComputerWindowTab::SetupTabButtons() {
    if (std::exchange(initiliazedTabButtons, true)) return;
    for (const auto& tab : pageTabsSettings) {
        if (!tab.active) continue;
        auto& head = *Engine::Ui::AddCopy(*tabSpawnParent, *tabButtonPrefab).Get<PageTabButtonTemplate>();
        head.Init(tab);
        // The index counts only the tabs created, not the settings. With settings A, B and C,
        // where B is inactive, C gets index 1.
        head.movement->OnSelect.Add(
            this, [this, index = static_cast<int>(tabButtonsTemplates.size())] { OnClickTabButton(index); });
        tabButtonsTemplates.emplace_back(head);
    }
}

bool ComputerWindowTab::IsLocked(const PageTabButtonSetting& tab) {
    const auto* profile = PlayerDatabase::Instance();
    // A tab with unlock level 5 is locked at level 4 and open at 5. Without a profile, nothing is
    // locked.
    return profile && profile->level < tab.unlockLevel;
}

void ComputerWindowTab::UpdateLevelUI() {
    for (const auto& head : tabButtonsTemplates) head->levelParent->SetActive(IsLocked(*head->PageTabSettings));
}

void ComputerWindowTab::OnClickTabButton(int buttonIndex) {
    const auto& head = *tabButtonsTemplates.at(static_cast<std::size_t>(buttonIndex));
    const auto& tab = *head.PageTabSettings;
    if (IsLocked(tab)) {
        const Wording refusal("General2", "Level insufficient");
        return Trekmont::UISystem::MessageDisplayerUI::PushMessageByStringMessage(refusal.Shaped(), true);
    }
    // Must come after the test for the lock, as it closes the current page.
    CloseAllTabs();
    head.button->SetSelected(true);
    head.movement->Select();
    if (tab.panel) tab.panel->OpenUI();
}

void ComputerWindowTab::TurnTo(const ComputerWindowTab& page) {
    if (page.IsOpen()) return;
    const auto shows = [&page](const auto& head) { return head->PageTabSettings->panel == &page; };
    const auto head = std::ranges::find_if(tabButtonsTemplates, shows);
    // A page that belongs to none of the created tabs is ignored.
    if (head != tabButtonsTemplates.end()) OnClickTabButton(static_cast<int>(head - tabButtonsTemplates.begin()));
}

void ComputerWindowTab::CloseAllTabs() {
    for (const auto& head : tabButtonsTemplates) {
        head->button->SetSelected(false);
        head->movement->UnSelect();
    }
    // Goes through the settings, not the created tabs, so pages of inactive tabs are closed too.
    for (const auto& tab : pageTabsSettings) {
        if (tab.panel) tab.panel->CloseUI();
    }
}

}  // namespace Velmora::Game::Computer::UI
