#include "legacy/Game/Computer/ComputerUISystemManager.h"

#include <algorithm>

#include "legacy/Game/Office/OfficeCustomizeManager.h"
#include "store/UI/Computer/ComputerWindowTab.h"

namespace Hollwick {

void ComputerUISystemManager::Open(const Engine::Ref<Page>& page) {
    if (!page) return;  // not on this computer
    CloseAllUI();
    const auto application = std::ranges::find(tabsData, page, &Velmora::Game::Computer::UI::ComputerDesktop::panel);
    if (application != tabsData.end()) OnClickDesktopButton(*application);
}

void ComputerUISystemManager::OpenOfficeCustomizePanel() { OfficeCustomizeManager::Instance->OpenUI(*this); }

void ComputerUISystemManager::GoBack() {
    if (StopExitInput) return;
    if (IsWindowOpen()) CloseAllUI();
    else CloseComputerUI();
}

}  // namespace Hollwick
