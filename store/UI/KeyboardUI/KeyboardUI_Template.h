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

/// An on-screen action button, on the same object as the engine's Button.
class KeyboardUI_Template : public Engine::Component, public Engine::IPointerListener {
public:
    Engine::Ref<Engine::Button> button;
    Engine::Ref<Engine::Label> keyInfoText;  // the button's text
    std::string icon;
    /// Uses the key that the player has chosen; if none, the button keeps its own.
    std::optional<Velmora::Inputs::InputKeyType> binding;

    /// Raised at the press, not at the release like a click.
    Engine::Event<> OnDown;
    Engine::Event<> OnUp;

    void SetText(const Engine::Wording& text);
    void SetShown(bool value);
    /// Muted, with a lock; pressing it still tells the player why.
    void SetLocked(bool value);
    /// Makes it paler while a press would only say why it isn't possible.
    void SetMuted(bool value);
    /// None for the usual key.
    void SetKey(Engine::KeyCode key);

    void OnEnable() override;
    void OnPointerDown(Engine::PointerEvent& event) override;
    void OnPointerUp(Engine::PointerEvent&) override { OnUp(); }

private:
    void FollowBinding();

    Engine::KeyCode ownKey = Engine::KeyCode::None;
};

}  // namespace Trekmont::UISystem
