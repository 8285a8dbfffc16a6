#pragma once

#include "framework/UISystem/PlayerUIBehaviour.h"

namespace Trekmont::UISystem {
class KeyboardUI_Template;
}

namespace Velmora {

/// Lets three action keys make the player run, crouch and jump.
class MotionKeys : public Trekmont::UISystem::PlayerUIBehaviour {
public:
    Engine::Ref<Trekmont::UISystem::KeyboardUI_Template> run, crouch, jump;

    void OnAttachment() override;
    void OnInterfaceUpdate() override;
};

}  // namespace Velmora
