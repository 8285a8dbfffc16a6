/*
 * Builds the desktop from the list of applications and switches between its windows. Each active
 * application gets an icon, and its panel, if it has one, joins `windowTabs`, which is what
 * CloseAllUI and OpenWindow go through. Leaving hides this object and raises computerScreenExit,
 * so that whatever holds the computer can react. An editor can hide the desktop for a while
 * without leaving it.
 */
#include "store/UI/Computer/ComputerUI.h"

#include <algorithm>

#include "engine/scene/SceneObject.h"
#include "engine/scene/Template.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/Ui.h"
#include "legacy/Game/Managers/GameSettings.h"
#include "legacy/SDK/GAZumo.h"
#include "store/Managers/PlayerDatabase.h"
#include "store/ScriptableObjects/Picture.h"
#include "store/UI/Computer/ComputerWindowTab.h"
#include "store/UI/Computer/DesktopButton.h"
#include "store/Utility/EventManager.h"

namespace Velmora::Game::Computer::UI {

void ComputerUI::OnWake() {
    SpawnDesktopButtons();
    topUiExitButton->OnClick.Add(this, &ComputerUI::CloseAllUI);
    leaveButton->OnClick.Add(this, &ComputerUI::CloseComputerUI);
}

void ComputerUI::OnEnable() {
    UpdateWallPaper();
    // A page may have been opened before the computer is shown.
    const auto* window = OpenWindow();
    CloseActiveTopBgAndDownBG(window && window->Owner().IsBelow(*topBG));
}

void ComputerUI::SpawnDesktopButtons() {
    for (const auto& application : tabsData) SpawnDesktopButton(application);
    if (leaderboardButton.panel) SpawnDesktopButton(leaderboardButton);
}

void ComputerUI::SpawnDesktopButton(const ComputerDesktop& application) {
    if (!application.active) return;
    auto& icon = *Engine::Ui::AddCopy(*desktopButtonSpawnParent, *desktopButtonPrefab).Get<DesktopButton>();
    icon.Owner().name = application.nameLocalizeEntryName;
    icon.Init(application);
    // The handler keeps a reference to the application, so `tabsData` must not grow or be replaced
    // once the icons exist.
    icon.button->OnClick.Add(this, [this, &application] { OnClickDesktopButton(application); });
    if (application.panel) windowTabs.push_back(application.panel);
}

void ComputerUI::CloseActiveTopBgAndDownBG(bool isActive) const { topBG->SetActive(isActive); }

void ComputerUI::GoBack() {
    if (StopExitInput) return;
    // Closing the windows first means that the desktop is bare next time. The leave button skips
    // this step, so a window can still be open when OnEnable runs.
    CloseAllUI();
    CloseComputerUI();
}

std::function<void()> ComputerUI::HideForEditor() {
    constexpr float KeyTime = 0.3f;  // the press that closes the editor must not close the computer too
    StopExitInput = true;
    // Only the canvas is turned off. The object stays active, so the open window is kept and no
    // exit event is raised.
    Owner().Get<Engine::Canvas>()->SetEnabled(false);
    // The computer may be gone by the time the editor closes; the Ref then tests false and nothing
    // happens.
    return [computer = Engine::Ref(this)] {
        if (!computer) return;
        computer->Owner().Get<Engine::Canvas>()->SetEnabled(true);
        computer->AfterReal(KeyTime, [computer] { computer->StopExitInput = false; });
    };
}

void ComputerUI::OnClickDesktopButton(const ComputerDesktop& application) {
    if (!application.clickedEvent.empty()) GAZumo::SendEvent(application.clickedEvent);
    // An application without a panel needs `start`, as calling an empty std::function throws.
    if (!application.panel) return application.start();
    UpdateAdressAndPageName(application);
    CloseActiveTopBgAndDownBG(!application.isSmall);
    application.panel->OpenUI();
}

void ComputerUI::UpdateAdressAndPageName(const ComputerDesktop& application) {
    if (pageIcon) pageIcon->icon = application.icon;
    pageNameText->SetText(Engine::Wording(application.nameLocalizeTableName, application.nameLocalizeEntryName));
}

void ComputerUI::CloseAllUI() {
    for (const auto& window : windowTabs) window->CloseUI();
    CloseActiveTopBgAndDownBG(false);
}

ComputerWindowTab* ComputerUI::OpenWindow() const {
    // If several windows are open, the first in the order of the icons is returned.
    const auto open = std::ranges::find_if(windowTabs, [](const auto& window) { return window->IsOpen(); });
    return open == windowTabs.end() ? nullptr : open->Get();
}

void ComputerUI::CloseComputerUI() {
    Owner().SetActive(false);
    EventManager::computerScreenExit();
}

void ComputerUI::UpdateWallPaper() {
    const auto& settings = Hollwick::GameSettings::Instance;
    const auto* profile = PlayerDatabase::Instance();
    if (!settings || !profile) return;
    const int chosen = isComputer ? profile->computerWallpaperIndex : profile->tabletWallpaperIndex;
    // A negative index turns into a huge unsigned number, so the one comparison below rejects it
    // as well. The wallpaper then stays as it was.
    const auto index = static_cast<std::size_t>(chosen);
    if (index < settings->wallPapers.size()) settings->wallPapers[index].ShowIn(*wallPaperImage);
}

}  // namespace Velmora::Game::Computer::UI
