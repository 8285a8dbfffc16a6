/*
 * Copies the key that the input manager holds for a binding into the button on the same object, on
 * enabling and again whenever a keybind changes or a game has loaded.
 */
#include "store/UI/KeyboardUI/BoundKey.h"

#include "engine/scene/SceneObject.h"
#include "engine/ui/Widgets.h"
#include "framework/SaveSystem/LevelEvents.h"
#include "store/Game/Input/InputManager.h"
#include "store/UI/Settings/KeybindEvents.h"

namespace Velmora {

void BoundKey::Bind(Engine::Button& button, Inputs::InputKeyType binding, bool isOther) {
    auto& key = button.Owner().Add<BoundKey>();
    key.binding = binding;
    key.isOther = isOther;
}

void BoundKey::OnEnable() {
    WhileEnabled(UI::KeybindEvents::OnKeybindChanged, this, &BoundKey::Read);
    // Interfaces that outlive scenes exist before the shop and its keys.
    WhileEnabled(Trekmont::LevelEvents::onGameLoaded, this, &BoundKey::Read);
    Read();
}

void BoundKey::Read() {
    const auto* keys = Inputs::InputManager::Instance.Get();
    // Without a manager the button keeps the key it had; the game-loaded event reads again.
    if (!keys) return;
    auto& button = *Owner().Get<Engine::Button>();
    (isOther ? button.otherKey : button.key) = keys->GetInputKeycodeByType(binding);
}

}  // namespace Velmora
