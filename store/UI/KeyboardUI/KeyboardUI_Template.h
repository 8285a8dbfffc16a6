#pragma once

#include <optional>
#include <string>

#include "engine/core/Event.h"
#include "engine/input/KeyCode.h"
#include "engine/scene/Component.h"
#include "engine/text/Wording.h"
#include "engine/ui/Pointing.h"
#include "store/Game/Input/InputKeyType.h"

namespace Engine {
class Button;
class Label;
}  // namespace Engine

namespace Trekmont::UISystem {

/// One on-screen action button, on the object of the engine's own.
class KeyboardUI_Template : public Engine::Component, public Engine::IPointerListener {
public:
    Engine::Ref<Engine::Button> button;
    Engine::Ref<Engine::Label> keyInfoText;  // what the button says
    std::string icon;
    /// Follows the player's choice of key; without it, the button keeps its own.
    std::optional<Velmora::Inputs::InputKeyType> binding;

    /// At the press, not at the release as a click is.
    Engine::Event<> OnDown;
    Engine::Event<> OnUp;

    void SetText(const Engine::Wording& text);
    void SetShown(bool value);
    /// Muted, with a lock; it can still be pressed, which tells the player why.
    void SetLocked(bool value);
    /// All of it pales while a press would only tell why not.
    void SetMuted(bool value);
    /// None: the usual one.
    void SetKey(Engine::KeyCode key);

    void OnEnable() override;
    void OnPointerDown(Engine::PointerEvent& event) override;
    void OnPointerUp(Engine::PointerEvent&) override { OnUp(); }

private:
    void FollowBinding();

    Engine::KeyCode ownKey = Engine::KeyCode::None;
};

}  // namespace Trekmont::UISystem
