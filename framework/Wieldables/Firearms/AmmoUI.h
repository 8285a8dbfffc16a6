#pragma once

#include "framework/Wieldables/Firearms/FirearmUI.h"

namespace Engine {
class Button;
}

namespace Trekmont::WieldableSystem {

class FirearmIndexBasedAttachmentsHandler;

/// How many rounds are in the magazine, how many in the pack, and how they will be shot. Pressing it changes the
/// latter.
class AmmoUI : public FirearmUI {
public:
    Engine::Ref<Engine::Button> m_Button;
    Engine::Ref<Engine::SceneObject> m_KeyHint;  // there only when there is something to change

    void OnAttachment() override;
    void OnInterfaceUpdate() override;

private:
    FirearmIndexBasedAttachmentsHandler* Modes() const;
    void SwitchFiremode();

    int m_LastMagazine = 0;
};

}  // namespace Trekmont::WieldableSystem
