/*
 * Blocks the pointer between the start and end events of a custom action. The manager is optional:
 * without one, the group simply stays open to touches. Detaching removes both listeners from the
 * manager that was kept at attachment.
 */
#include "framework/UISystem/CustomActionProgressUI.h"

#include "engine/ui/CanvasGroup.h"
#include "engine/ui/Label.h"
#include "framework/_Core/ICustomActionManager.h"

namespace Trekmont::UISystem {

void CustomActionProgressUI::OnAttachment() {
    // Done before the manager is looked up, so that the group starts hidden and unblocked even if
    // there is none.
    OnActionEnd();
    m_ActionManager = GetModule<ICustomActionManager>();
    if (!m_ActionManager) return;
    m_ActionManager->onActionStart.Add(this, &CustomActionProgressUI::OnActionStart);
    m_ActionManager->onActionEnd.Add(this, &CustomActionProgressUI::OnActionEnd);
}

void CustomActionProgressUI::OnDetachment() {
    if (!m_ActionManager) return;
    m_ActionManager->onActionStart.Remove(this, &CustomActionProgressUI::OnActionStart);
    m_ActionManager->onActionEnd.Remove(this, &CustomActionProgressUI::OnActionEnd);
}

void CustomActionProgressUI::OnActionStart(const CustomActionParams& action) {
    m_CanvasGroup->blocksPointer = true;
    m_LoadTxt->SetText(action.Description);
}

void CustomActionProgressUI::OnActionEnd() {
    m_CanvasGroup->blocksPointer = false;
    m_CanvasGroup->alpha = 0;
}

}  // namespace Trekmont::UISystem
