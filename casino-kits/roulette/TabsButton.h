#pragma once

#include "engine/core/Event.h"
#include "engine/scene/Component.h"

namespace Engine {
class Button;
}

namespace Casino {

class TabGroup;

/// The head of a tab, and the page that belongs to it.
class TabsButton : public Engine::Component {
public:
    Engine::Ref<TabGroup> tabGroup;
    Engine::Ref<Engine::Button> button;
    Engine::Ref<Engine::SceneObject> window;

    Engine::Event<> onTabSelected, onTabDeselected;

    void Select();
    void Deselect();

    void OnWake() override;
};

}  // namespace Casino
