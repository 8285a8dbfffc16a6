#include "legacy/Game/Computer/TabletUISystemManager.h"

#include "engine/scene/SceneObject.h"
#include "legacy/Game/Computer/TabletController.h"

namespace Hollwick {

void TabletUISystemManager::OpenCamera() { tabletController->ActiveCamera(); }
void TabletUISystemManager::CloseTablet() { tabletController->CloseTablet(); }

/// Hides the hands too, as they would be in the way.
std::function<void()> TabletUISystemManager::HideForEditor() {
    auto comeBack = ComputerUI::HideForEditor();
    tabletController->body->SetActive(false);
    return [body = tabletController->body, comeBack = std::move(comeBack)] {
        if (body) body->SetActive(true);
        comeBack();
    };
}

}  // namespace Hollwick
