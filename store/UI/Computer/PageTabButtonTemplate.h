#pragma once

#include "engine/scene/Component.h"

namespace Engine {
class Button;
class Label;
}  // namespace Engine
namespace Velmora::Game::PC {
class TabsButton;
}

namespace Velmora::Game::Computer::UI {

struct PageTabButtonSetting;

/// The head of a tab.
class PageTabButtonTemplate : public Engine::Component {
public:
    Engine::Ref<Engine::Button> button;
    Engine::Ref<PC::TabsButton> movement;
    Engine::Ref<Engine::SceneObject> levelParent;  // seen while the tab is locked
    Engine::Ref<Engine::Label> levelText;
    const PageTabButtonSetting* PageTabSettings = nullptr;  // the window keeps it
};

}  // namespace Velmora::Game::Computer::UI
