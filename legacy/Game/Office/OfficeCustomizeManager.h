#pragma once

#include <functional>

#include "engine/scene/Component.h"
#include "framework/Input/Focus.h"

namespace Engine {
class Button;
}
namespace Velmora::Game::Computer::UI {
class ComputerUI;
}

namespace Hollwick {

class OfficeDesignTab;

/// The screen on which the player designs his office. It replaces the computer that opens it.
class OfficeCustomizeManager : public Engine::Component {
public:
    inline static Engine::Ref<OfficeCustomizeManager> Instance;

    Engine::Ref<Engine::SceneObject> customizeCanvas;
    Engine::Ref<OfficeDesignTab> officeInsideDesign, officeOutsiceDesign;
    Engine::Ref<Engine::Button> leaveButton;

    void OpenUI(Velmora::Game::Computer::UI::ComputerUI& computer);
    void CloseUI();
    bool IsOpen() const { return static_cast<bool>(comeBack); }

    void OnWake() override;

private:
    void GoBack();

    Trekmont::Focus::Hold focus;
    std::function<void()> comeBack;  // to the computer
};

}  // namespace Hollwick
