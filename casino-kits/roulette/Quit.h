#pragma once

#include "engine/core/Event.h"
#include "engine/input/KeyCode.h"
#include "engine/scene/Component.h"

namespace Engine {
class Button;
}

namespace Casino {

/// A menu over a game, with the way out of it. One key, or the button that has it, shows the menu and hides it again.
class Quit : public Engine::Component {
public:
    Engine::KeyCode scapeInput = Engine::KeyCode::Escape;
    Engine::Ref<Engine::Button> button;
    Engine::Ref<Engine::SceneObject> toggledObj;  // the menu

    Engine::Event<bool> OnToggled;

    bool IsShown() const;
    void Toggle();
    /// As if the window was closed: the game asks about what isn't saved.
    void QuitGame() const;

    void OnWake() override;
    void OnDisable() override;
};

}  // namespace Casino
