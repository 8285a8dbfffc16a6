#include "legacy/Game/Computer/ComputerUISystemManager.h"

#include "legacy/Game/Computer/TabletController.h"

namespace Hollwick {

void ComputerUISystemManager::CloseComputerUI() {
    if (tabletController) tabletController->CloseTablet();
    else ComputerUI::CloseComputerUI();
}

}  // namespace Hollwick
