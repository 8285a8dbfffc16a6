/*
 * Asks a yes-or-no question and runs the callbacks given for the chosen answer. OpenQuestionUI
 * returns the page so that OnApprove and OnCancel can be chained. Both buttons, and GoBack, end in
 * Hear.
 */
#include "legacy/Game/UI/QuestionUI.h"

#include "engine/ui/Label.h"
#include "engine/ui/Widgets.h"

namespace Hollwick {

void QuestionUI::OnWake() {
    Instance = this;
    approveButton->OnClick.Add(this, &QuestionUI::ApproveButtonClick);
    cancelButton->OnClick.Add(this, &QuestionUI::GoBack);
}

QuestionUI& QuestionUI::OpenQuestionUI(const Engine::Wording& text) {
    questionText->SetText(text);
    Open();
    return *this;
}

QuestionUI& QuestionUI::OnApprove(Answer answer) {
    OnApproveButtonClick.push_back(std::move(answer));
    return *this;
}

QuestionUI& QuestionUI::OnCancel(Answer answer) {
    OnCancelButtonClick.push_back(std::move(answer));
    return *this;
}

/// The answer may open the next question.
void QuestionUI::Hear(std::vector<Answer>& chosen) {
    // Both lists are emptied and the page is closed before the answers run, or a question opened
    // by one would lose its callbacks and be shut.
    const auto answers = std::exchange(chosen, {});
    OnApproveButtonClick.clear();
    OnCancelButtonClick.clear();
    Close();
    for (const auto& answer : answers) answer();
}

void QuestionUI::ApproveButtonClick() { Hear(OnApproveButtonClick); }
void QuestionUI::GoBack() { Hear(OnCancelButtonClick); }

}  // namespace Hollwick
