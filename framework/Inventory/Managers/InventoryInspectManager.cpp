/*
 * Opens and closes the inventory view. Opening registers a pause locker and fires
 * onInspectStarted; closing takes the locker away, fires onInspectEnded and tries to cancel the
 * running action. Both share one waiting time between toggles.
 */
#include "framework/Inventory/Managers/InventoryInspectManager.h"

#include "engine/scene/Time.h"
#include "engine/services/Analytics.h"
#include "framework/_Core/ICustomActionManager.h"
#include "framework/_Core/IPauseHandler.h"

namespace Trekmont {

bool InventoryInspectManager::TryInspect(InventoryInspectState state, IExternalContainer* container) {
    auto& pause = Module<IPauseHandler>();
    if (pause.PauseActive() || pause.StopPauseHandler()) return false;
    // After a toggle at 10.0 with a threshold of 0.35, opening is refused until 10.35; asking for
    // the present state is refused too.
    if (Engine::Time::Now() < m_NextAllowedToggleTime || state == inspectState) return false;
    inspectState = state;
    externalContainer = container;
    m_NextAllowedToggleTime = Engine::Time::Now() + m_ToggleThreshold;
    pause.RegisterLocker(
        this, {.UnlockCursor = true, .BlurBackground = true, .BlurForeground = true, .EnableColorTweaks = true});
    onInspectStarted(state);
    if (!InventoryOpen()) return false;  // a listener closed it again at once
    Engine::Analytics::Send("InventoryOpen");
    return true;
}

bool InventoryInspectManager::TryStopInspecting(bool forceStop) {
    // Forcing skips the waiting time, but not the check that the inventory is open.
    if (!InventoryOpen() || (!forceStop && Engine::Time::Now() < m_NextAllowedToggleTime)) return false;
    inspectState = InventoryInspectState::None;
    externalContainer = nullptr;
    m_NextAllowedToggleTime = Engine::Time::Now() + m_ToggleThreshold;
    Module<IPauseHandler>().UnregisterLocker(this);
    onInspectEnded();
    // Or he would stand still until it is done, and couldn't call it off.
    if (auto* work = GetModule<ICustomActionManager>()) work->TryCancelAction();
    return true;
}

}  // namespace Trekmont
