#include "legacy/Game/Computer/ComputerUISystemManager.h"

#include <algorithm>

#include "engine/scene/SceneObject.h"
#include "legacy/Game/Computer/TabletController.h"
#include "store/UI/Computer/ComputerWindowTab.h"

namespace Hollwick {

/// Also the hands would be in the way.
std::function<void()> ComputerUISystemManager::GiveWayToEditor() {
    auto comeBack = ComputerUI::GiveWayToEditor();
    if (!tabletController) return comeBack;
    tabletController->body->SetActive(false);
    return [body = tabletController->body, comeBack = std::move(comeBack)] {
        if (body) body->SetActive(true);
        comeBack();
    };
}

void ComputerUISystemManager::Open(const Engine::Ref<Page>& page) {
    if (!page) return;  // not on this computer
    CloseAllUI();
    const auto application = std::ranges::find(tabsData, page, &Velmora::Game::Computer::UI::ComputerDesktop::panel);
    if (application != tabsData.end()) OnClickDesktopButton(*application);
}

void ComputerUISystemManager::GoBack() {
    if (StopExitInput) return;
    if (IsWindowOpen()) CloseAllUI();
    else CloseComputerUI();
}

void ComputerUISystemManager::CloseComputerUI() {
    if (tabletController) tabletController->CloseTablet();
    else ComputerUI::CloseComputerUI();
}

}  // namespace Hollwick
