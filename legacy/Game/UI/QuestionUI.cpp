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

/// The answer may ask the next question.
void QuestionUI::Approve() {
    const auto answer = std::exchange(approveAnswer, nullptr);
    Close();
    if (answer) answer();
}

}  // namespace Hollwick
