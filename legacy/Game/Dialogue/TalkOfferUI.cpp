/*
 * Lets the player adjust a suggested sum and hands the result to DialogueManager. The text field
 * holds the current sum: buttons rewrite its text, and its OnChanged renews the label of the offer
 * button. Ask prepares each new question and has to set the suggestion and the step before the
 * shortcuts are built from them.
 */
#include "legacy/Game/Dialogue/TalkOfferUI.h"

#include <algorithm>
#include <string>
#include <utility>

#include "engine/core/Math.h"
#include "engine/input/Input.h"
#include "engine/text/NumberFormat.h"
#include "engine/ui/Widgets.h"
#include "legacy/Game/Dialogue/DialogueInputFieldMoneyLimiter.h"
#include "legacy/Game/Dialogue/DialogueManager.h"

namespace Hollwick {

using Engine::FormatNumber;

namespace {

/// A round sum, about a hundredth: 1,000 for a house of 96,000.
int StepFor(int sum) {
    // For 96,000 the step grows from 10 to 100 and 1,000, then stops because 500,000 is more.
    // Starting at 10 keeps a tenth of the step at 1 or more.
    int step = 10;
    while (step * 500 <= sum) step *= 10;
    return step;
}

}  // namespace

void TalkOfferUI::OnWake() {
    for (auto* button : {less.Get(), more.Get()}) {
        button->repeats = true;
        const int sign = button == more.Get() ? 1 : -1;
        // The step is read at each press, so the buttons follow a later Ask: 100 at a time for a
        // step of 1,000.
        button->OnHeld.Add(this, [this, sign] { Change(sign * step / 10); });
    }
    for (std::size_t i = 0; i < leaps.size(); ++i) leaps[i]->OnClick.Add(this, [this, i] { Change(leapsBy[i]); });
    sum->OnChanged.Add(this, [this](const std::string&) { ShowSum(); });
    back->OnClick.Add(this, [] { DialogueManager::Instance->GoBack(); });
    offer->OnClick.Add(this, [this] { DialogueManager::Instance->AnswerWith(Sum()); });
}

void TalkOfferUI::Ask(const Engine::Wording& newVerb, int newSuggested) {
    verb = newVerb;
    suggested = newSuggested;
    step = StepFor(suggested);
    OfferLeaps();
    sum->SetText(std::to_string(suggested));
    // Called directly because the verb may be new even where the field's text stays the same.
    ShowSum();
    if (!Engine::Input::UsesTouch()) sum->Focus();  // on touch screens the keyboard would get in the way
}

void TalkOfferUI::OfferLeaps() {
    // The percentages are of the suggestion, not of the sum typed so far: for 96,000, "-10%" takes
    // off 9,600 each time, so two clicks lead to 76,800.
    const std::pair<std::string, int> tenthLess("-10%", -suggested / 10), twentiethLess("-5%", -suggested / 20),
        muchLess("-" + FormatNumber(step, "#,##0"), -step), muchMore("+" + FormatNumber(step, "#,##0"), step),
        tenthMore("+10%", suggested / 10);
    const auto offered = DialogueInputFieldMoneyLimiter::isHouseSeller
                             ? std::array{tenthLess, twentiethLess, muchLess, muchMore}
                             : std::array{tenthLess, muchLess, muchMore, tenthMore};
    for (std::size_t i = 0; i < leaps.size(); ++i) {
        leaps[i]->SetText(offered[i].first);
        leapsBy[i] = offered[i].second;
    }
}

int TalkOfferUI::Sum() const {
    double typed = 0;
    Engine::ParseNumber(sum->Text(), typed);
    return Engine::ToInt(typed);
}

// Stops at 0: 50 less 100 gives 0, not -50.
void TalkOfferUI::Change(int by) { sum->SetText(std::to_string(std::max(0, Sum() + by))); }

void TalkOfferUI::ShowSum() { offer->SetText(verb + " " + Engine::FormatDollars(Sum())); }

}  // namespace Hollwick
