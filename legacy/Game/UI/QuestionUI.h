#pragma once

#include <functional>
#include <vector>

#include "engine/text/Wording.h"
#include "legacy/Game/UI/TownPage.h"

namespace Engine {
class Button;
class Label;
}  // namespace Engine

namespace Hollwick {

/// Yes or no, before something that can't be undone. Escape means no. Each answer is reported at most once.
///
///     QuestionUI::Instance->OpenQuestionUI({"BuildingHouse", "Buy this plot"}).OnApprove([this] { Buy(); });
class QuestionUI : public TownPage {
public:
    using Answer = std::function<void()>;
    inline static Engine::Ref<QuestionUI> Instance;

    Engine::Ref<Engine::Label> questionText;
    Engine::Ref<Engine::Button> approveButton, cancelButton;

    QuestionUI& OpenQuestionUI(const Engine::Wording& text);
    QuestionUI& OnApprove(Answer answer);
    QuestionUI& OnCancel(Answer answer);
    void GoBack() override;

    void OnWake() override;

private:
    void ApproveButtonClick();
    void Hear(std::vector<Answer>& chosen);

    std::vector<Answer> OnApproveButtonClick, OnCancelButtonClick;
};

}  // namespace Hollwick
