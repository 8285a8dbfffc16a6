/*
 * Shows the name of the current firemode and lets a button change it. Follow looks for the mode
 * handler on the firearm's own object and listens to it; when the mode changes, the new name is
 * stored and an event raised for whoever displays it.
 */
#include "framework/Wieldables/Firearms/FiremodesUI.h"

#include "engine/scene/SceneObject.h"
#include "engine/ui/Widgets.h"
#include "framework/Wieldables/Firearms/FirearmIndexBasedAttachmentsHandler.h"
#include "framework/Wieldables/Firearms/IFirearm.h"

namespace Trekmont::WieldableSystem {

void FiremodesUI::OnAttachment() {
    m_Button->OnClick.Add(this, &FiremodesUI::SwitchFiremode);
    // May call Follow at once, if a firearm is already in the hands.
    FirearmUI::OnAttachment();
}

void FiremodesUI::Follow(IFirearm& firearm) {
    m_IndexAttachments = dynamic_cast<Engine::Component&>(firearm).Owner().Get<FirearmIndexBasedAttachmentsHandler>();
    if (m_IndexAttachments) m_IndexAttachments->onModeChanged.Add(this, &FiremodesUI::OnAttachmentIndexChanged);
    m_KeyHint->SetActive(m_IndexAttachments != nullptr);
    // Fills in the name without waiting for a change; with no handler, it clears the last
    // firearm's name.
    OnAttachmentIndexChanged();
}

void FiremodesUI::StopFollowing(IFirearm&) {
    if (m_IndexAttachments) m_IndexAttachments->onModeChanged.Remove(this, &FiremodesUI::OnAttachmentIndexChanged);
}

void FiremodesUI::OnAttachmentIndexChanged() {
    m_FiremodeNameText = m_IndexAttachments ? m_IndexAttachments->CurrentModeName() : Engine::Wording();
    onFiremodeNameChanged();
}

void FiremodesUI::SwitchFiremode() {
    if (m_IndexAttachments) m_IndexAttachments->SwitchMode();
}

}  // namespace Trekmont::WieldableSystem
