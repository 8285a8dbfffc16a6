/*
 * Runs the current action from start to end and holds a pause lock for as long. StartAction
 * replaces a running action by cancelling it, OnFrame completes one whose time is up, and
 * TryCancelAction stops one that allows it. All three go through EndCurrentAction, which releases
 * the lock and picks the callback.
 */
#include "framework/_Core/CustomActionManager.h"

#include "engine/scene/Time.h"
#include "framework/UISystem/MessageDisplayerUI.h"
#include "framework/_Core/IPauseHandler.h"

namespace Trekmont {

void CustomActionManager::OnInitialized() { m_PauseHandler = GetModule<IPauseHandler>(); }

void CustomActionManager::OnFrame() {
    if (m_ActionActive && m_CustomAction.UseTimer && Engine::Time::Now() > m_CustomAction.EndTime) {
        EndCurrentAction(false);
    }
}

void CustomActionManager::StartAction(const CustomActionParams& action) {
    if (m_ActionActive) {
        EndCurrentAction(true);
        if (action.Name != m_CustomAction.Name)
            UISystem::MessageDisplayerUI::PushMessageByStringMessage({"General1", "Not made"}, false);
    }
    m_ActionActive = true;
    m_PauseHandler->RegisterLocker(this, {.BlurBackground = true, .BlurForeground = true, .EnableColorTweaks = true});
    m_CustomAction = action;
    onActionStart(action);
}

void CustomActionManager::TryCancelAction() {
    if (m_ActionActive && m_CustomAction.EndActionWithTimer) EndCurrentAction(true);
}

void CustomActionManager::EndCurrentAction(bool cancel) {
    // All is let go before the callback runs, because it may start the next action.
    m_ActionActive = false;
    m_PauseHandler->UnregisterLocker(this);
    // A copy, because the callback may call StartAction, which overwrites m_CustomAction while the
    // callback is still running.
    const auto callback = cancel ? m_CustomAction.OnCanceledCallbacks : m_CustomAction.OnCompleteCallbacks;
    if (callback) callback();
    // If the callback started another action, that one is running now, and listeners get no end
    // event in between.
    if (!m_ActionActive) onActionEnd();
}

}  // namespace Trekmont
