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

/// Shows who speaks, what he says, and the player's possible answers.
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
    /// Sets the height that question and answers need in the current language.
    void Fit();
};

}  // namespace Hollwick
