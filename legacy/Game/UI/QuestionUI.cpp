#include "legacy/Game/UI/QuestionUI.h"

#include "engine/ui/Label.h"
#include "engine/ui/Widgets.h"

namespace Hollwick {

void QuestionUI::OnWake() {
    Instance = this;
    approveButton->OnClick.Add(this, &QuestionUI::Approve);
    cancelButton->OnClick.Add(this, &QuestionUI::GoBack);
}

QuestionUI& QuestionUI::OpenQuestionUI(const Engine::Wording& text) {
    questionText->SetText(text);
    Open();
    return *this;
}

QuestionUI& QuestionUI::OnApprove(Answer answer) {
    approveAnswers.push_back(std::move(answer));
    return *this;
}

QuestionUI& QuestionUI::OnCancel(Answer answer) {
    cancelAnswers.push_back(std::move(answer));
    return *this;
}

/// The answer may ask the next question.
void QuestionUI::Hear(std::vector<Answer>& chosen) {
    const auto answers = std::exchange(chosen, {});
    approveAnswers.clear();
    cancelAnswers.clear();
    Close();
    for (const auto& answer : answers) answer();
}

void QuestionUI::Approve() { Hear(approveAnswers); }
void QuestionUI::GoBack() { Hear(cancelAnswers); }

}  // namespace Hollwick
