#pragma once

#include "engine/scene/Component.h"

namespace Engine {
class Box;
class Button;
class CanvasGroup;
class Image;
class Label;
}  // namespace Engine
namespace Velmora::Data {
struct WorkerData;
}

namespace Velmora::Game::Computer::UI {

/// The card of an employee, or of an applicant who may require a higher level.
class WorkersUI_Template : public Engine::Component {
public:
    enum class State { Active, Passive, Locked };

    Engine::Ref<Engine::Box> ground;
    Engine::Ref<Engine::Image> portrait;
    Engine::Ref<Engine::CanvasGroup> canvasGroup;  // everything except the buttons
    Engine::Ref<Engine::Label> nameText, numberText, statusText, salaryText, levelText;
    Engine::Ref<Engine::Box> statusDot;
    Engine::Ref<Engine::Button> hireButton, dismissalButton, adFreeHireButton;

    void Show(int index, const Data::WorkerData& worker, State state);
};

}  // namespace Velmora::Game::Computer::UI
