/*
 * Draws a page when it is enabled, and again at each reported change until it is disabled.
 */
#include "legacy/Game/Hotel/MotelTab.h"

#include "legacy/Game/Hotel/MotelManager.h"

namespace Hollwick::Motel {

MotelData& MotelTab::Data() { return MotelManager::Instance->Data(); }

void MotelTab::OnEnable() {
    WhileEnabled(MotelManager::Instance->OnChanged, this, &MotelTab::Refresh);
    Refresh();
}

}  // namespace Hollwick::Motel
