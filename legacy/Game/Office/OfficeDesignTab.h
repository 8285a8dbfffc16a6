#pragma once

#include <vector>

#include "engine/scene/Component.h"

namespace Engine {
class Button;
}

namespace Hollwick {

/// One side of the office's design, inside or outside: first the view of it all, then one thing at a time, each with a
/// view of its own.
class OfficeDesignTab : public Engine::Component {
public:
    struct Part {
        Engine::Ref<Engine::Button> tapButton;
        Engine::Ref<Engine::SceneObject> page, camera;
    };
    std::vector<Part> parts;
    Engine::Ref<Engine::Button> button;  // the tab's own; the parts' are below this object
    Engine::Ref<Engine::SceneObject> startCam;

    void OpenUI();
    void CloseUI();
    /// From one thing to the view of it all. False when that is what he sees already.
    bool GoBack();

    void OnWake() override;

private:
    /// None: the view of it all.
    void Open(const Part* part);
    void ClosePages(const Part* except);
    void CloseCameras();
    void ResetTapButtons();
};

}  // namespace Hollwick
