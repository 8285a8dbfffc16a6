#pragma once

#include "engine/scene/Component.h"

namespace Engine {
class Button;
}

namespace Velmora::Game::Computer::UI {

class ComputerWindowTab;

/// Something that opens a window of the computer, with a dot while there is news in it.
class WindowOpener : public Engine::Component {
public:
    Engine::Ref<Engine::Button> button;
    Engine::Ref<Engine::SceneObject> notifiyImage;  // the dot; may be none

    void UpdateNotifity();

    void OnEnable() override;

protected:
    Engine::Ref<ComputerWindowTab> window;
};

}  // namespace Velmora::Game::Computer::UI
