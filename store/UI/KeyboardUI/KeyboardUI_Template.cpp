/*
 * Passes changes of text, look and key on to a button and its parts, and turns pointer presses
 * into OnDown. The button's key comes either from code or from the player's bindings. It is worked
 * out again on enabling, on SetKey and on each binding change while enabled.
 */
#include "store/UI/KeyboardUI/KeyboardUI_Template.h"

#include "engine/scene/SceneObject.h"
#include "engine/ui/CanvasGroup.h"
#include "engine/ui/Widgets.h"
#include "store/Game/Input/InputManager.h"
#include "store/UI/Settings/KeybindEvents.h"

namespace Trekmont::UISystem {

void KeyboardUI_Template::SetText(const Engine::Wording& text) { button->SetText(text); }
void KeyboardUI_Template::SetShown(bool value) { Owner().SetActive(value); }

void KeyboardUI_Template::SetLocked(bool value) {
    // The plain icon's name stays in `icon`, so that unlocking can put it back.
    button->SetIcon(value ? "lock" : icon);
    for (const auto* part : {"icon", "label"}) {
        Owner().Find(part)->Require<Engine::CanvasGroup>().alpha = value ? 0.7f : 1;
    }
}

// Fades the whole object, while SetLocked fades single parts, so neither call overwrites the
// other's alpha.
void KeyboardUI_Template::SetMuted(bool value) { Owner().Require<Engine::CanvasGroup>().alpha = value ? 0.5f : 1; }

void KeyboardUI_Template::SetKey(Engine::KeyCode key) {
    ownKey = key;
    FollowBinding();
}

void KeyboardUI_Template::FollowBinding() {
    const auto* keys = Velmora::Inputs::InputManager::Instance.Get();
    auto key = ownKey;
    // A key set by code wins over the binding.
    if (key == Engine::KeyCode::None && binding && keys) key = keys->GetInputKeycodeByType(*binding);
    // Without a binding, None leaves the button's key alone; with one, None is written too.
    if (key != Engine::KeyCode::None || binding) button->key = key;
}

void KeyboardUI_Template::OnEnable() {
    WhileEnabled(Velmora::UI::KeybindEvents::OnKeybindChanged, this, &KeyboardUI_Template::FollowBinding);
    // Catches up with changes made while this was disabled.
    FollowBinding();
}

void KeyboardUI_Template::OnPointerDown(Engine::PointerEvent& event) {
    if (event.button == 0 && button->IsInteractable()) OnDown();
}

}  // namespace Trekmont::UISystem
