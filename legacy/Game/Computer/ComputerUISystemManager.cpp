/*
 * Runs the desktop: it opens pages, steps back out of them and shows the number of unread letters.
 * Every page shortcut goes through Open, which closes what is open and then acts as if the page's
 * desktop button had been clicked. The mail count is read anew from MailManager whenever a letter
 * arrives or is read.
 */
#include "legacy/Game/Computer/ComputerUISystemManager.h"

#include <algorithm>
#include <string>

#include "engine/scene/SceneObject.h"
#include "engine/ui/Label.h"
#include "legacy/Game/Computer/MailManager.h"
#include "legacy/Game/Office/OfficeCustomizeManager.h"
#include "store/UI/Computer/ComputerWindowTab.h"
#include "store/Utility/EventManager.h"

namespace Hollwick {

using Velmora::EventManager;

void ComputerUISystemManager::OnEnable() {
    ComputerUI::OnEnable();
    for (auto* change : {&EventManager::NewMailArrived, &EventManager::mailReaded})
        WhileEnabled(*change, this, &ComputerUISystemManager::UpdateUnreadedMailCountText);
    // Letters may have come or been read before this was listening, so the count is also set at
    // once.
    UpdateUnreadedMailCountText();
}

void ComputerUISystemManager::UpdateUnreadedMailCountText() {
    const int count = MailManager::Instance->UnreadCount();
    for (const auto& text : unreadedMailCountText) {
        text->Owner().Parent()->SetActive(count > 0);
        text->SetText(std::to_string(count));
    }
}

void ComputerUISystemManager::Open(const Engine::Ref<Page>& page) {
    if (!page) return;  // this computer doesn't have it
    CloseAllUI();
    // The page is found through its desktop entry. A page without one leaves the bare desktop, as
    // the others are closed by now.
    const auto application = std::ranges::find(tabsData, page, &Velmora::Game::Computer::UI::ComputerDesktop::panel);
    if (application != tabsData.end()) OnClickDesktopButton(*application);
}

void ComputerUISystemManager::OpenOfficeCustomizePanel() { OfficeCustomizeManager::Instance->OpenUI(*this); }

void ComputerUISystemManager::GoBack() {
    if (StopExitInput) return;
    auto* window = OpenWindow();
    if (!window) return CloseComputerUI();
    // The window may first step back within itself, and only if it can't is it closed.
    if (!window->TryGoBack()) CloseAllUI();
}

}  // namespace Hollwick
