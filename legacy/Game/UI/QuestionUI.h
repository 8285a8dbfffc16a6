#pragma once

#include <functional>
#include <utility>

#include "engine/text/Wording.h"
#include "legacy/Game/UI/TownPage.h"

namespace Engine {
class Button;
class Label;
}  // namespace Engine

namespace Hollwick {

/// Yes or no, before something happens that can't be taken back. Escape says no.
///
///     QuestionUI::Instance->OpenQuestionUI({"BuildingHouse", "Buy this plot"}).OnApprove([this] { Buy(); });
class QuestionUI : public TownPage {
public:
    using Answer = std::function<void()>;
    inline static Engine::Ref<QuestionUI> Instance;

    Engine::Ref<Engine::Label> questionText;
    Engine::Ref<Engine::Button> approveButton, cancelButton;

    QuestionUI& OpenQuestionUI(const Engine::Wording& text);
    void OnApprove(Answer answer) { approveAnswer = std::move(answer); }

    void OnWake() override;

private:
    void Approve();

    Answer approveAnswer;
};

}  // namespace Hollwick
