#pragma once

#include "engine/text/Wording.h"
#include "framework/Wieldables/Firearms/FirearmUI.h"

namespace Engine {
class Button;
}

namespace Trekmont::WieldableSystem {

class FirearmIndexBasedAttachmentsHandler;

/// How the rounds will be shot: one by one, or in bursts. Pressing the button changes it.
class FiremodesUI : public FirearmUI {
public:
    Engine::Ref<Engine::Button> m_Button;
    Engine::Ref<Engine::SceneObject> m_KeyHint;  // there only when there is something to change
    Engine::Wording m_FiremodeNameText;          // empty for a firearm with one way to shoot
    Engine::Event<> onFiremodeNameChanged;

    void OnAttachment() override;

protected:
    void Follow(IFirearm& firearm) override;
    void StopFollowing(IFirearm& firearm) override;

private:
    void OnAttachmentIndexChanged();
    void SwitchFiremode();

    Engine::Ref<FirearmIndexBasedAttachmentsHandler> m_IndexAttachments;
};

}  // namespace Trekmont::WieldableSystem
