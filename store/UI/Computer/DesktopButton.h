#pragma once

#include "store/UI/Computer/WindowOpener.h"

namespace Engine {
class Box;
class Image;
class Label;
}  // namespace Engine

namespace Velmora::Game::Computer::UI {

struct ComputerDesktop;

/// An application's icon on the desktop.
class DesktopButton : public WindowOpener {
public:
    Engine::Ref<Engine::Box> tile;
    Engine::Ref<Engine::Image> iconImage;
    Engine::Ref<Engine::Label> buttonTextMesh;

    void Init(const ComputerDesktop& application);
};

}  // namespace Velmora::Game::Computer::UI
