/*
 * Keeps a list of what occupies the player and tells listeners when the outcome changes. Take,
 * Pause and Hide append an entry through Add and hand out a Hold, whose destructor removes that
 * entry again. The last entry with a mode decides what is announced and who gets Escape, while the
 * hidden parts are the union over all entries. The list is changed before listeners are called, so
 * a mode that they query is already the new one.
 */
#include "framework/Input/Focus.h"

#include <algorithm>
#include <ranges>
#include <utility>

#include "engine/input/Input.h"
#include "framework/Interaction/IInteractionHandler.h"
#include "framework/_Core/Player.h"

namespace Trekmont {

// --- holding --------------------------------------------------------------------------------------------------------

Focus::Hold::Hold(Hold&& other) noexcept : focus(other.focus), id(std::exchange(other.id, 0)) {}

/// The new one is already taken, so nothing in between is announced.
Focus::Hold& Focus::Hold::operator=(Hold&& other) noexcept {
    // Takes over the old hold and releases it on return, which is also how assigning an empty one
    // lets go.
    Hold before;
    std::swap(before.focus, focus);
    std::swap(before.id, id);
    focus = other.focus;
    id = std::exchange(other.id, 0);
    return *this;
}

Focus::Hold::~Hold() {
    if (id != 0 && focus) focus->Remove(id);
}

Focus::Hold Focus::Take(Mode mode, ViewParts hides, Escape onEscape) {
    return Add({.mode = mode, .hides = hides, .onEscape = std::move(onEscape)});
}

Focus::Hold Focus::Pause(Escape onEscape) {
    return Add({.mode = Mode::Pause, .keepsMode = true, .onEscape = std::move(onEscape)});
}

Focus::Hold Focus::Hide(ViewParts parts) { return Add({.hides = parts}); }

Focus::Hold Focus::Add(Entry entry) {
    auto* focus = Current.Get();
    if (!focus) return {};
    // Ids start at 1, so 0 can mark an empty Hold. Id and mode are read here because the entry is
    // moved away below.
    const int id = entry.id = ++focus->newest;
    const bool changesMode = entry.mode.has_value();
    focus->entries.push_back(std::move(entry));
    Hold hold(*focus, id);
    if (changesMode) focus->Announce();
    focus->UpdateView();
    return hold;
}

void Focus::Remove(int id) {
    const auto* top = Top();
    // Asked before erasing. Releasing a lower entry is silent: with Carryable under Pause, letting
    // go of Carryable announces nothing.
    const bool wasTop = top && top->id == id;
    std::erase_if(entries, [id](const Entry& entry) { return entry.id == id; });
    if (wasTop) Announce();
    UpdateView();
}

// --- what counts ----------------------------------------------------------------------------------------------------

const Focus::Entry* Focus::Top() const {
    const auto found =
        std::ranges::find_if(entries.rbegin(), entries.rend(), [](auto& entry) { return entry.mode.has_value(); });
    return found == entries.rend() ? nullptr : &*found;
}

Focus::Mode Focus::CurrentPlayerActionType() const {
    // With ProductCarrying under an entry from Pause(), this gives ProductCarrying, although
    // GamePaused is true.
    for (const auto& entry : entries | std::views::reverse)
        if (entry.mode && !entry.keepsMode) return *entry.mode;
    return Mode::Normal;
}

bool Focus::GamePaused() const { return Top() && Top()->mode == Mode::Pause; }

Focus::Mode Focus::Occupation() const {
    // Skips both kinds of pause: Take(Mode::Pause) over ProductCarrying gives ProductCarrying
    // here, but Pause in CurrentPlayerActionType.
    for (const auto& entry : entries | std::views::reverse)
        if (entry.mode && entry.mode != Mode::Pause) return *entry.mode;
    return Mode::Normal;
}

bool Focus::IsFree() const {
    return std::ranges::all_of(entries, [](auto& entry) { return !entry.mode || entry.mode == Mode::Normal; });
}

// --- telling --------------------------------------------------------------------------------------------------------

void Focus::Announce() {
    // A listener told of Normal may take or release a hold, which announces in turn and raises the
    // number. The outer call then drops its second message, which would arrive after the newer
    // one.
    const int own = ++announcement;
    // A pause that keeps the mode raises only the event, without passing through Normal or calling
    // the interaction handler.
    if (Top() && Top()->keepsMode) return OnPlayerInputBlockChanged(Mode::Pause);
    Tell(Mode::Normal);
    const auto mode = CurrentPlayerActionType();
    if (mode != Mode::Normal && own == announcement) Tell(mode);  // unless a listener has changed it again already
}

void Focus::Tell(Mode mode) {
    const auto* player = Player::LocalPlayer();
    if (player && player->interactionHandler) player->interactionHandler->StopInteractHandlerNew(mode);
    OnPlayerInputBlockChanged(mode);
}

void Focus::UpdateView() {
    ViewParts now;
    for (const auto& [id, mode, keepsMode, hides, onEscape] : entries) {
        now.hud |= hides.hud;
        now.topBar |= hides.topBar;
        now.crosshair |= hides.crosshair;
    }
    const auto before = std::exchange(hidden, now);
    const auto tell = [this](const ViewParts& from, const ViewParts& to, bool isHidden) {
        const ViewParts parts{to.hud && !from.hud, to.topBar && !from.topBar, to.crosshair && !from.crosshair};
        if (parts.hud || parts.topBar || parts.crosshair) OnViewChanged(parts, isHidden);
    };
    // Comparing unions keeps a part hidden until its last hold is gone: from hud and crosshair
    // down to crosshair, only hud is reported as shown.
    tell(before, now, true);
    tell(now, before, false);
}

void Focus::OnWake() {
    if (!Current) Current = this;
}

/// Holds released after this have nothing left to announce.
void Focus::OnDestroy() {
    entries.clear();
    hidden = {};
}

/// Late, because the buttons on the screen come first: one of them may lie over the holder.
void Focus::OnLateFrame() {
    const auto* top = Top();
    // ConsumePress comes last in the test, so a press that the holder doesn't want is left for
    // others.
    if (!top || !top->onEscape || !Engine::Input::ConsumePress(Engine::KeyCode::Escape)) return;
    const auto escape = top->onEscape;  // a copy, because calling it removes the entry
    escape();
}

}  // namespace Trekmont
