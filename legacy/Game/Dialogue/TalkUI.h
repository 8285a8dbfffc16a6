#pragma once

#include <vector>

#include "engine/scene/Component.h"

namespace Engine {
class Button;
class Image;
class Label;
class Rect;
}  // namespace Engine

namespace Hollwick {

class TalkOfferUI;
struct Response;

/// Shows who speaks, what he says, and what the player can answer.
class TalkUI : public Engine::Component {
public:
    struct AnswerButton {
        Engine::Ref<Engine::Button> button;
        Engine::Ref<Engine::Label> price;
    };
    Engine::Ref<Engine::SceneObject> panel;
    Engine::Ref<Engine::Image> portrait;
    Engine::Ref<Engine::Label> name, role, line, hint;
    Engine::Ref<Engine::Rect> answers;
    std::vector<AnswerButton> buttons;
    Engine::Ref<TalkOfferUI> offer;

    void OnWake() override;
    void OnEnable() override;

private:
    void Refresh();
    void ShowAnswers(const std::vector<Response>& responses);
    /// As high as what is said and answered needs, in the language that is read.
    void Fit();
};

}  // namespace Hollwick
