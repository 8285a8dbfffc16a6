/*
 * Mirrors the state of DialogueManager on the screen and reports the chosen answer to it by index.
 * Each OnChanged leads to Refresh, which fills the texts and shows either the answers or the form
 * for a sum, never both. Fit then sets the panel's height from what is visible, so it has to run
 * after the contents are in place. A change of language needs only Fit.
 */
#include "legacy/Game/Dialogue/TalkUI.h"

#include <algorithm>
#include <regex>

#include "engine/scene/SceneObject.h"
#include "engine/text/Localisation.h"
#include "engine/ui/Graphic.h"
#include "engine/ui/Label.h"
#include "engine/ui/Rect.h"
#include "engine/ui/Theme.h"
#include "engine/ui/Widgets.h"
#include "legacy/Game/Dialogue/DialogueManager.h"
#include "legacy/Game/Dialogue/TalkOfferUI.h"

namespace Hollwick {
namespace {

/// Buttons have their own text colours.
Engine::Wording WithoutColours(const Engine::Wording& text) {
    // Removes the tags whenever the text is read, not once: "<red>$500</red>" becomes "$500".
    return Engine::Wording([text] { return std::regex_replace(text.Read(), std::regex("<[^>]*>"), ""); });
}

}  // namespace

void TalkUI::OnWake() {
    // A button's index is also its response's index in ShowAnswers, so both must keep the same
    // order.
    for (std::size_t i = 0; i < buttons.size(); ++i)
        buttons[i].button->OnClick.Add(this, [i] { DialogueManager::Instance->Answer(i); });
}

void TalkUI::OnEnable() {
    WhileEnabled(DialogueManager::Instance->OnChanged, this, &TalkUI::Refresh);
    WhileEnabled(Engine::Localisation::OnSelected, [this](const Engine::Locale&) { Fit(); });
    // Catches up with whatever changed while this was disabled and not listening.
    Refresh();
}

void TalkUI::Refresh() {
    auto& talk = *DialogueManager::Instance;
    panel->SetActive(talk.IsSpeaking());
    // Nothing below may run without a line: Offer reads it without checking for null.
    if (!talk.IsSpeaking()) return;
    portrait->texture = talk.Portrait();
    // The whole frame is hidden, not just the picture; Fit gives the text its room when the frame
    // is inactive.
    portrait->Owner().Parent()->SetActive(portrait->texture != nullptr);
    name->SetText(talk.Speaker());
    role->SetText(talk.Role());
    line->SetText(talk.Line());

    const auto* asked = talk.Offer();
    answers->Owner().SetActive(!asked);
    offer->Owner().SetActive(asked);
    hint->Owner().Parent()->SetActive(asked && !asked->hint.empty());
    if (asked) {
        hint->SetText(talk.Text(asked->hint));
        offer->Ask(talk.Text(asked->say), talk.variables.Int(asked->first));
    } else {
        ShowAnswers(talk.Responses());
    }
    Fit();
}

void TalkUI::ShowAnswers(const std::vector<Response>& responses) {
    using Engine::ControlStyle;
    // The first answer that does something stands out; if there is none, the last one does.
    const auto lead = std::ranges::find_if(responses, [](const Response& response) {
        return response.enabled && response.icon != "leave" && response.icon != "close";
    });
    // With three responses and no match, lead is at 3 and the last, 2, is taken. With none at all,
    // size() - 1 wraps to the largest value, so the minimum is 0 and no button is used.
    const auto leading = std::min(static_cast<std::size_t>(lead - responses.begin()), responses.size() - 1);
    for (std::size_t i = 0; i < buttons.size(); ++i) {
        const auto& [button, price] = buttons[i];
        const bool used = i < responses.size();
        button->Owner().SetActive(used);
        // Spare buttons are only hidden and keep their old contents; responses beyond the last
        // button aren't shown.
        if (!used) continue;
        const auto& response = responses[i];
        button->style = i == leading ? ControlStyle::Primary : ControlStyle::Dark;
        button->SetText(response.formattedText);
        button->SetIcon(response.icon);
        button->SetInteractable(response.enabled);
        price->SetText(WithoutColours(response.price));
        // The price is a label of its own, so it has to be given the text colour that suits the
        // style set above.
        price->colour = Engine::Theme::GetTextColour(button->style, Engine::ControlState::Normal);
    }
}

void TalkUI::Fit() {
    constexpr float Button = 60, Gap = 10, OneColumn = 430, TwoColumns = 620;
    constexpr float Head = 72, Padding = 44, BetweenSides = 82, BetweenParts = 32, HintHeight = 52;
    if (!panel->ActiveSelf()) return;
    const auto count = static_cast<int>(DialogueManager::Instance->Responses().size());
    const bool asked = offer->Owner().ActiveSelf();
    const bool wide = !asked && count > 3;
    // Five answers make two columns of three rows, 3 * 70 - 10 = 200 high; two answers make one
    // column, 130 high. A question for a sum takes three rows.
    const int rows = asked ? 3 : wide ? (count + 1) / 2 : count;
    answers->size = {wide ? TwoColumns : OneColumn, static_cast<float>(rows) * (Button + Gap) - Gap};

    auto& place = *panel->Get<Engine::Rect>();
    const auto& frame = *portrait->Owner().Parent();
    const Engine::Vec2 face = frame.ActiveSelf() ? frame.Get<Engine::Rect>()->size : Engine::Vec2(0);
    // The width left for the words decides how they wrap. With a panel 1,200 wide and one column,
    // 688 remain; a portrait 100 wide takes another 132, leaving 556.
    const float room = place.LayoutSize().x - answers->size.x - BetweenSides - (face.x > 0 ? face.x + BetweenParts : 0);
    const float said = Head + line->PreferredWithin(room).y + (asked ? HintHeight : 0);
    // The sides stand next to each other, so the tallest of words, answers and portrait counts,
    // not their sum.
    place.size.y = Padding + std::max({said, answers->size.y, face.y});
}

}  // namespace Hollwick
