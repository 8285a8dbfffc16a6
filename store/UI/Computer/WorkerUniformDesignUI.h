#pragma once

#include "store/ScriptableObjects/Products/PersonType.h"
#include "store/UI/Computer/ComputerWindowTab.h"

namespace Engine {
class Button;
}

namespace Velmora::Game::Computer::UI {

/// The staff's shirts, one for women and one for men.
class WorkerUniformDesignUI : public ComputerWindowTab {
public:
    Engine::Ref<Engine::Button> customizeButton;
    Engine::Ref<Engine::Button> femaleTemplate, maleTemplate;

    void Selected(PersonType wearer);
    void CustomizeButtonClick();

    void OpenUI() override;
    void OnWake() override;

private:
    PersonType selected = PersonType::Woman;
};

}  // namespace Velmora::Game::Computer::UI
