#pragma once

#include "engine/text/Wording.h"
#include "framework/UISystem/PlayerUIBehaviour.h"

namespace Trekmont::InputSystem {
class PlayerWieldablesInput;
}
namespace Trekmont::UISystem {
class KeyboardUI_Template;
}

namespace Hollwick {

/// The action keys for the wheel's tools. They are hidden while the player carries or builds something.
class HandToolKeys : public Trekmont::UISystem::PlayerUIBehaviour {
public:
    Engine::Ref<Trekmont::UISystem::KeyboardUI_Template> wheel, putAway, use;
    Engine::Ref<Trekmont::UISystem::KeyboardUI_Template> drop;  // drops rubbish

    void OnAttachment() override;
    void OnInterfaceUpdate() override;

private:
    Engine::Ref<Trekmont::InputSystem::PlayerWieldablesInput> input;
    Engine::Wording shown;
};

}  // namespace Hollwick
