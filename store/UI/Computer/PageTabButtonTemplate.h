#pragma once

#include "store/UI/Computer/WindowOpener.h"

namespace Engine {
class Image;
class Label;
}  // namespace Engine
namespace Velmora::Game::PC {
class TabsButton;
}

namespace Velmora::Game::Computer::UI {

struct PageTabButtonSetting;

/// The head of a tab.
class PageTabButtonTemplate : public WindowOpener {
public:
    Engine::Ref<Engine::Image> buttonIcon;  // may be none
    Engine::Ref<PC::TabsButton> movement;
    Engine::Ref<Engine::SceneObject> levelParent;  // shown while the tab is locked
    Engine::Ref<Engine::Label> levelText;
    const PageTabButtonSetting* PageTabSettings = nullptr;  // owned by the window

    void Init(const PageTabButtonSetting& tab);
};

}  // namespace Velmora::Game::Computer::UI
