#pragma once

#include "engine/scene/Component.h"

namespace Engine {
class Box;
class Button;
class Image;
class Label;
}  // namespace Engine

namespace Velmora::Game::Computer::UI {

struct ComputerDesktop;
class ComputerWindowTab;

/// An application's icon on the desktop.
class DesktopButton : public Engine::Component {
public:
    Engine::Ref<Engine::Button> button;
    Engine::Ref<Engine::Box> tile;
    Engine::Ref<Engine::Image> iconImage;
    Engine::Ref<Engine::Label> buttonTextMesh;
    Engine::Ref<Engine::SceneObject> notifiyImage;  // shown while there is news

    void Init(const ComputerDesktop& application);
    void UpdateNotifity();

    void OnEnable() override;

private:
    Engine::Ref<ComputerWindowTab> window;
};

}  // namespace Velmora::Game::Computer::UI
