#pragma once

#include <vector>

#include "engine/scene/Component.h"

namespace Engine {
class Button;
}

namespace Hollwick {

/// The office's design, inside or outside: first an overview, then one part at a time, each with its own camera.
class OfficeDesignTab : public Engine::Component {
public:
    struct Part {
        Engine::Ref<Engine::Button> tapButton;
        Engine::Ref<Engine::SceneObject> page, camera;
    };
    std::vector<Part> parts;
    Engine::Ref<Engine::Button> button;  // the tab's own; the buttons of the parts are below this object
    Engine::Ref<Engine::SceneObject> startCam;

    void OpenUI();
    void CloseUI();
    /// From a part back to the overview. False if that is already shown.
    bool GoBack();

    void OnWake() override;

private:
    /// None for the overview.
    void Open(const Part* part);
    void ClosePages(const Part* except);
    void CloseCameras();
    void ResetTapButtons();
};

}  // namespace Hollwick
