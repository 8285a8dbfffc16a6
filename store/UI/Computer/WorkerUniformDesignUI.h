#pragma once

#include <functional>

#include "store/ScriptableObjects/Products/PersonType.h"
#include "store/UI/Computer/ComputerWindowTab.h"

namespace Engine {
class Button;
class Image;
}  // namespace Engine

namespace Velmora::Game::Computer::UI {

/// The staff's shirts, one for women and one for men.
class WorkerUniformDesignUI : public ComputerWindowTab {
public:
    Engine::Ref<Engine::Button> customizeButton;
    Engine::Ref<Engine::Button> femaleTemplate, maleTemplate;
    Engine::Ref<Engine::Image> femaleImage, maleImage;

    void Selected(PersonType wearer);
    void CustomizeButtonClick();

    void OpenUI() override;
    void OnWake() override;
    void OnEnable() override;

private:
    void ComeFromPaintScene();
    void ShowUniform(PersonType wearer);
    std::function<void()> comeBack;  // from the studio
    PersonType selected = PersonType::Woman;
};

}  // namespace Velmora::Game::Computer::UI
