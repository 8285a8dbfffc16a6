/*
 * Decides where a refusal appears, and keeps it from being repeated. Say records the entry and its
 * end time in `last`, then uses the line at the crosshair or a general message. Dismiss reads the
 * same record to withdraw the answer from both.
 */
#include "store/UI/Refusal.h"

#include "engine/core/Static.h"
#include "engine/input/Input.h"
#include "engine/scene/Time.h"
#include "engine/ui/Theme.h"
#include "framework/Interaction/HoverInfo.h"
#include "framework/Interaction/IInteractable.h"
#include "framework/Interaction/IInteractionHandler.h"
#include "framework/UISystem/MessageDisplayerUI.h"
#include "framework/_Core/Player.h"
#include "store/UI/RefusalLine.h"

namespace Velmora::UI {
namespace {

struct Answer {
    std::string entry;
    double until = 0;  // time until which it is on the screen
};
Engine::Static<Answer> last;

Engine::Wording Reason(const std::string& entry) { return {"VelmoraGeneralTable", entry}; }

/// For example, a full shelf already says so when he looks at it.
bool StandsAtCrosshair(const Engine::Wording& reason) {
    const auto* player = Trekmont::Player::LocalPlayer();
    const auto hover = player && player->interactionHandler ? player->interactionHandler->Hover() : nullptr;
    return hover && hover->Interactable && hover->Interactable->Button(0).description == reason;
}

}  // namespace

void Refusal::Say(const std::string& entry, bool playWarningSound) {
    const double now = Engine::Time::Now();
    // If the stay is 3 seconds, an entry said at 10 is ignored until 13, while a different one
    // gets through at once. Ignored calls don't extend the time, so a button held longer brings
    // the answer back.
    if (last->entry == entry && now < last->until) return;
    *last = {entry, now + Engine::Theme::GetSize("duration.toastStay")};
    const auto reason = Reason(entry);
    // The player is already reading this reason, so at most the sound is added.
    if (RefusalLine::Instance && StandsAtCrosshair(reason)) {
        if (playWarningSound) RefusalLine::Instance->warningSound.Play2D();
        return;
    }
    // With a captured mouse, the player reads it at the crosshair.
    if (RefusalLine::Instance && Engine::Input::IsMouseCaptured()) {
        return RefusalLine::Instance->Show(reason, playWarningSound);
    }
    Trekmont::UISystem::MessageDisplayerUI::PushMessageByStringMessage(reason, playWarningSound);
}

// Clearing the record also lets the same refusal be said again without waiting for its time to run
// out.
void Refusal::Dismiss() {
    if (last->entry.empty()) return;
    if (RefusalLine::Instance) RefusalLine::Instance->Hide();
    Trekmont::UISystem::MessageDisplayerUI::Dismiss(Reason(last->entry));
    *last = {};
}

}  // namespace Velmora::UI
