#include "legacy/Game/Dialogue/TalkOfferUI.h"

#include <algorithm>

#include "engine/core/Math.h"
#include "engine/text/NumberFormat.h"
#include "engine/ui/Widgets.h"
#include "legacy/Game/Dialogue/DialogueManager.h"

namespace Hollwick {

using Engine::FormatNumber;

namespace {

/// Round, and about a hundredth: 1,000 for a house of 96,000.
int StepFor(int sum) {
    int step = 10;
    while (step * 500 <= sum) step *= 10;
    return step;
}

}  // namespace

void TalkOfferUI::OnWake() {
    const auto change = [this](Engine::Button& button, auto by) {
        button.OnClick.Add(this, [this, by] { Change(by()); });
    };
    for (auto* button : {less.Get(), more.Get()}) {
        button->repeats = true;
        const int sign = button == more.Get() ? 1 : -1;
        button->OnHeld.Add(this, [this, sign] { Change(sign * step / 10); });
    }
    change(*tenthLess, [this] { return -suggested / 10; });
    change(*twentiethLess, [this] { return -suggested / 20; });
    change(*muchLess, [this] { return -step; });
    change(*muchMore, [this] { return step; });
    sum->OnChanged.Add(this, [this](const std::string&) { ShowSum(); });
    back->OnClick.Add(this, [] { DialogueManager::Instance->GoBack(); });
    offer->OnClick.Add(this, [this] { DialogueManager::Instance->AnswerWith(Sum()); });
}

void TalkOfferUI::Ask(const Engine::Wording& newVerb, int newSuggested) {
    verb = newVerb;
    suggested = newSuggested;
    step = StepFor(suggested);
    muchLess->SetText("-" + FormatNumber(step, "#,##0"));
    muchMore->SetText("+" + FormatNumber(step, "#,##0"));
    sum->SetText(std::to_string(suggested));
    ShowSum();
}

int TalkOfferUI::Sum() const {
    double typed = 0;
    Engine::ParseNumber(sum->Text(), typed);
    return Engine::ToInt(typed);
}

void TalkOfferUI::Change(int by) { sum->SetText(std::to_string(std::max(0, Sum() + by))); }

void TalkOfferUI::ShowSum() { offer->SetText(verb + " " + Engine::FormatDollars(Sum())); }

}  // namespace Hollwick
