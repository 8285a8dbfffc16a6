/*
 * Leads a speaker through a written talk and announces through OnChanged when there is something
 * new to show. GoTo runs through the lines, with Do carrying out their settings and calls, until
 * one has text; Show then prepares that text and the responses. Answer, AnswerWith and GoBack move
 * on from there. A speaker without a line means that the talk has run out, and OnFrame then ends
 * it.
 */
#include "legacy/Game/Dialogue/DialogueManager.h"

#include <algorithm>
#include <utility>

#include "engine/core/Log.h"
#include "engine/scene/SceneObject.h"
#include "engine/text/Localisation.h"
#include "legacy/Game/Dialogue/DialogueSystemEvents.h"
#include "legacy/Game/Dialogue/TalkPortrait.h"

namespace Hollwick {

using Engine::Wording;

namespace {

constexpr const char* SharedTexts = "Talk";

}  // namespace

void DialogueManager::OnWake() {
    Instance = this;
    for (const auto& file : files) book.Read(file);
}

void DialogueManager::RegisterFunction(const std::string& name, const Engine::Object* target,
                                       std::function<void()> function) {
    functions[name] = {target, std::move(function)};
}

// --- beginning and end ------------------------------------------------------------------------------------------

void DialogueManager::StartConversation(const std::string& title, DialogueSystemEvents& who,
                                        Engine::SceneObject& with) {
    // Comes first, while speaker and listener still belong to the old talk, so that its end is
    // reported to the right ones.
    CancelConversation();
    ++conversations;
    // Otherwise GoBack could lead to a line of the earlier talk.
    lineBefore = nullptr;
    speaker = who;
    listener = with;
    talk = book.Find(title);
    variables.Set("title", Wording(title));
    if (talk) GoTo(Talk::First);
    else Engine::Log::Warning("nobody has written the talk " + title, &who);
}

/// A conversation without lines ends only now, when the code that started it has finished.
void DialogueManager::OnFrame() {
    if (!speaker) Hide();  // the speaker is gone
    else if (!line) End(false);
}

void DialogueManager::CancelConversation() {
    // A talk that has run out of lines but not yet reached OnFrame counts as ended, not as
    // cancelled.
    if (speaker) End(line != nullptr);
}

void DialogueManager::End(bool cancelled) {
    // Cleared before the events go out, so a handler can start another talk without ending this
    // one twice.
    const auto who = std::exchange(speaker, nullptr);
    Hide();
    (cancelled ? who->OnConversationCancelled : who->OnConversationEnd)(listener.Get());
}

void DialogueManager::Forget(const DialogueSystemEvents& who) {
    if (speaker != &who) return;
    // Neither the end nor a cancellation is reported to this speaker.
    speaker = nullptr;
    Hide();
}

// --- from line to line ------------------------------------------------------------------------------------------

void DialogueManager::GoTo(std::string name) {
    constexpr int RoundInCircles = 100;
    // Lines without text could lead to each other for ever; after 100 of them the talk is hidden
    // and so ends.
    for (int i = 0; i < RoundInCircles; ++i) {
        const auto next = talk->lines.find(name);
        if (next == talk->lines.end()) break;
        // The call ended this talk or began another, so nothing more may be shown from here.
        if (!Do(next->second)) return;
        if (!next->second.say.empty()) return Show(next->second);
        name = Next(next->second);
    }
    Hide();
}

std::string DialogueManager::Next(const TalkStep& step) const {
    // The first way whose condition holds is taken, so a way without a real condition belongs
    // last. If none holds, the empty name makes GoTo end the talk.
    const auto way = std::ranges::find_if(step.to, [this](auto& way) { return variables.Holds(way.condition); });
    return way == step.to.end() ? "" : way->line;
}

bool DialogueManager::Do(const TalkStep& step) {
    // Set before Next weighs the conditions, so a step can decide its own way on.
    for (const auto& [name, value] : step.set) variables.Set(name, value);
    if (step.call.empty()) return true;
    const auto found = functions.find(step.call);
    if (found == functions.end() || !found->second.target) {
        Engine::Log::Warning("a talk calls " + step.call + ", which nobody can do", this);
        // A missing function doesn't hold up the talk.
        return true;
    }
    // The speaker alone wouldn't show that the call began a new talk with him: if talk 4 is
    // running and the call starts talk 5, the numbers differ and the result is false.
    const auto current = conversations;
    const auto function = found->second;  // it may unregister itself
    Engine::Guarded(function.target.Get(), "talk", function.call);
    return speaker && conversations == current;
}

void DialogueManager::Follow(const TalkStep& step) {
    if (Do(step)) GoTo(Next(step));
}

void DialogueManager::Answer(std::size_t index) {
    if (!line || index >= responses.size() || !responses[index].enabled) return;
    // Only the Continue or Leave that Show adds has no answer behind it; it follows the line's own
    // ways.
    if (const auto* answer = responses[index].answer) Follow(*answer);
    else GoTo(Next(*line));
}

void DialogueManager::AnswerWith(int sum) {
    if (!line || !Offer()) return;
    // The sum is stored first, so that the conditions that choose the next line can use it.
    variables.Set(Offer()->variable, sum);
    Follow(*Offer());
}

void DialogueManager::GoBack() {
    // Show instead of GoTo, so the earlier line's settings and call don't happen a second time.
    if (line && Offer() && lineBefore) Show(*lineBefore);
    else CancelConversation();
}

// --- what is shown ----------------------------------------------------------------------------------------------

void DialogueManager::Show(const TalkLine& next) {
    line = &next;
    // Lines with an offer aren't remembered, or GoBack would lead from the offer to itself.
    if (!Offer()) lineBefore = line;
    said = Text(next.say);
    responses.clear();
    for (const auto& answer : next.answers) {
        // An answer whose condition fails is left out, while one whose needs fail is listed but
        // can't be chosen.
        if (!variables.Holds(answer.condition)) continue;
        responses.push_back(
            {Text(answer.say), variables.Text(answer.price), answer.icon, variables.Holds(answer.needs), &answer});
    }
    // There is always a way out, however the conversation was written.
    if (!Offer() && std::ranges::none_of(responses, &Response::enabled)) {
        const bool goesOn = !Next(next).empty();
        const char* goOn = goesOn ? "Continue" : "Leave";
        responses.push_back({Text(goOn), "", goesOn ? "forward" : "leave"});
    }
    OnChanged();
}

void DialogueManager::Hide() {
    // Listeners hear of it only if a line was showing.
    if (!std::exchange(line, nullptr)) return;
    OnChanged();
}

Wording DialogueManager::Text(const std::string& entry) const {
    // Filled twice: here to complete the entry's name, and below for the text found under it. The
    // talk's own texts come before the shared ones.
    const auto name = variables.Fill(entry).Read();
    return variables.Fill({Engine::Localisation::Has(talk->texts, name) ? talk->texts : SharedTexts, name});
}

std::shared_ptr<const Engine::Texture> DialogueManager::Portrait() const {
    const auto* portrait = speaker ? speaker->Owner().Get<TalkPortrait>() : nullptr;
    return portrait ? portrait->texture : nullptr;
}

Wording DialogueManager::Role() const {
    const auto entry = talk->actor + " role";
    return Engine::Localisation::Has(SharedTexts, entry) ? variables.Fill({SharedTexts, entry}) : Wording();
}

}  // namespace Hollwick
