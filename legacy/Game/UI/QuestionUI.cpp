#include "legacy/Game/UI/QuestionUI.h"

#include <utility>

#include "engine/ui/Label.h"
#include "engine/ui/Widgets.h"

namespace Hollwick {

void QuestionUI::OnWake() {
    Instance = this;
    approveButton->OnClick.Add(this, [this] { Give(approveAnswers); });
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

void QuestionUI::GoBack() { Give(cancelAnswers); }

/// An answer may ask the next question.
void QuestionUI::Give(const std::vector<Answer>& answers) {
    const auto given = answers;
    approveAnswers.clear();
    cancelAnswers.clear();
    Close();
    for (const auto& answer : given) answer();
}

}  // namespace Hollwick
