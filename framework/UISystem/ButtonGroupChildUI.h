#pragma once

#include "engine/core/Event.h"
#include "engine/scene/Component.h"

namespace Engine {
class Button;
}

namespace Trekmont::UISystem {

/// One of the buttons of a ButtonGroupUI, which keeps one of them chosen.
class ButtonGroupChildUI : public Engine::Component {
public:
    Engine::Event<ButtonGroupChildUI&> OnClick;
    Engine::Ref<Engine::SceneObject> m_SelectedGraphic;  // shown while it is chosen

    void SelectButton(bool select);

    void OnWake() override;

private:
    Engine::Ref<Engine::Button> m_Button;
};

}  // namespace Trekmont::UISystem
