/*
 * Shows either the books or the notice that there is no motel, decided anew from the motel's data
 * at each opening.
 */
#include "legacy/Game/Computer/TabletMotelUI.h"

#include "engine/scene/SceneObject.h"
#include "legacy/Game/Hotel/MotelManager.h"

namespace Hollwick {

void TabletMotelUI::OpenUI() {
    ComputerWindowTab::OpenUI();
    const bool isPurchased = Motel::MotelManager::Instance->Data().motelPurchased;
    noHaveMotelText->SetActive(!isPurchased);
    if (isPurchased) books->OpenUI();
    else books->CloseUI();
}

}  // namespace Hollwick
