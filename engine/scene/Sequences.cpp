/*
 * Drives coroutines from one list. Start runs a sequence up to its first wait at once; Step and
 * StepEndOfFrame resume it when that wait is over. A co_await stores its Wait and the coroutine to
 * resume in the promise of the outermost sequence, so a whole nest of awaited sequences is a
 * single entry. Stopping only marks an entry, and ClearAway destroys marked ones at the end of a
 * step, provided their code isn't running.
 */
#include "engine/scene/Sequences.h"

#include <algorithm>
#include <memory>
#include <vector>

#include "engine/core/Guard.h"
#include "engine/core/Log.h"
#include "engine/scene/Clock.h"
#include "engine/scene/Component.h"
#include "engine/scene/SceneObject.h"

namespace Engine {
namespace {

// Each one is allocated by itself, so a pointer to it stays good while the list grows. The handle
// repeats the private one inside sequence, for the helpers here that have no access to it.
struct Running {
    std::uint64_t id;
    Ref<Component> host;
    Sequence sequence;
    Sequence::Handle handle;
    int suspendedIn = 0;  // frame
    double until = 0;     // the time or the frame that it waits for
    bool atEndOfFrame = false;
    bool inside = false;   // its code runs right now
    bool stopped = false;  // while inside: removed once its code returns
};

struct State {
    std::vector<std::unique_ptr<Running>> all;
    std::uint64_t lastId = 0;
    bool endOfFrame = false;
};

State& Get() {
    static auto* state = new State;
    return *state;
}

// Turns the relative wait into an absolute moment: Seconds(0.3f) noted at time 5 gives an until of
// 5.3. Conditions and EndOfFrame need no moment.
void NoteWait(Running& running) {
    const auto& clock = Clock::Get();
    const auto& wait = running.handle.promise().wait;
    running.suspendedIn = clock.frame;
    running.atEndOfFrame = Get().endOfFrame;
    switch (wait.kind) {
        // At least one frame, so Frames(0) noted in frame 10 goes on in frame 11.
        case Wait::Kind::Frames: running.until = clock.frame + std::max(1.0, wait.amount); break;
        case Wait::Kind::Seconds: running.until = clock.now + wait.amount; break;
        case Wait::Kind::RealSeconds: running.until = clock.unscaledNow + wait.amount; break;
        default: break;
    }
}

/// Lets it run to its next wait; false when it is over.
bool Advance(Running& running) {
    auto& promise = running.handle.promise();
    running.inside = true;
    (promise.waiting ? promise.waiting : running.handle).resume();
    running.inside = false;
    // Checked before the error, so a sequence that was stopped from within ends without its
    // exception being reported.
    if (running.stopped) return false;
    if (running.handle.done()) {
        // An exception from an awaited sequence has come up through await_resume to the root,
        // unless a parent caught it. It is thrown again here only so that Guarded can deal with
        // it.
        if (promise.error) {
            Guarded(running.host.Get(), "sequence", [&] { std::rethrow_exception(promise.error); });
        }
        return false;
    }
    NoteWait(running);
    return true;
}

bool IsDue(const Running& running) {
    const auto& clock = Clock::Get();
    const auto& wait = running.handle.promise().wait;
    // Holds for every kind of wait. Seconds(0) and a condition that is already true still let one
    // frame pass.
    if (clock.frame <= running.suspendedIn) return false;
    // Added-up frame times can fall a hair short: with an until of 0.3, a clock at 0.2999999
    // counts as there.
    constexpr double Rounding = 1e-6;
    switch (wait.kind) {
        case Wait::Kind::Frames: return clock.frame >= running.until;
        case Wait::Kind::Seconds: return clock.now >= running.until - Rounding;
        case Wait::Kind::RealSeconds: return clock.unscaledNow >= running.until - Rounding;
        case Wait::Kind::Condition: {
            bool holds = false;
            // A condition that throws would throw for ever, so the sequence doesn't wait for it.
            if (!Guarded(running.host.Get(), "sequence condition", [&] { holds = wait.condition(); })) return true;
            return holds;
        }
        // Only StepEndOfFrame resumes these.
        case Wait::Kind::EndOfFrame: return false;
    }
    return false;
}

/// Taken off the list before they are destroyed, since that may start or stop others.
void ClearAway() {
    std::vector<std::unique_ptr<Running>> ended;
    for (auto& running : Get().all) {
        if (running->stopped && !running->inside) ended.push_back(std::move(running));
    }
    std::erase(Get().all, nullptr);
}

/// Resumes those that are due. New ones may be started, and any may be stopped, by the code that runs.
template <class Due>
void StepThose(Due&& due) {
    auto& state = Get();
    // The count is taken beforehand, so sequences started by the running code aren't stepped again
    // in this pass; Start has already run them to their first wait.
    const auto count = state.all.size();
    for (std::size_t i = 0; i < count; ++i) {
        auto* running = state.all[i].get();
        if (running->stopped || running->inside || !due(*running)) continue;
        if (!Advance(*running)) running->stopped = true;
    }
    ClearAway();
}

template <class Match>
void StopThose(Match&& match) {
    for (const auto& running : Get().all) {
        if (match(*running)) running->stopped = true;  // swept in the next step; its frame is kept until then
    }
}

}  // namespace

SequenceHandle Sequences::Start(Component& host, Sequence sequence) {
    if (!host.Owner().IsActive()) {
        Log::Warning("a sequence can't start on an inactive object", &host);
        return {};
    }
    auto& state = Get();
    host.hasSequences = true;
    const auto handle = sequence.handle;
    // Ids begin at 1, which leaves 0 to mean no sequence.
    state.all.push_back(std::make_unique<Running>(Running{++state.lastId, &host, std::move(sequence), handle}));
    auto* running = state.all.back().get();
    const SequenceHandle name{running->id};
    // A sequence that never waits is over by now. Its entry is only marked, as a step further up
    // the stack may be walking the list.
    if (!Advance(*running)) running->stopped = true;
    return name;
}

void Sequences::Stop(SequenceHandle handle) {
    if (handle.id) StopThose([=](const Running& running) { return running.id == handle.id; });
}
void Sequences::StopAll(const Component& host) {
    // A sequence that stops its own host's sequences runs on to its next wait and is then dropped.
    StopThose([&](const Running& running) { return running.host == &host; });
}
bool Sequences::IsRunning(SequenceHandle handle) {
    return handle.id && std::any_of(Get().all.begin(), Get().all.end(), [=](const auto& running) {
               return running->id == handle.id && !running->stopped && running->host;
           });
}

void Sequences::Step() { StepThose(IsDue); }

void Sequences::StepEndOfFrame() {
    auto& state = Get();
    state.endOfFrame = true;
    StepThose([](const Running& running) {
        // One that began to wait during the end-of-frame step of frame 10 goes on in that of frame
        // 11. One that began to wait earlier in frame 10 goes on in frame 10.
        const bool sameStep = running.atEndOfFrame && running.suspendedIn == Clock::Get().frame;
        return running.handle.promise().wait.kind == Wait::Kind::EndOfFrame && !sameStep;
    });
    state.endOfFrame = false;
}

bool SequenceHandle::IsRunning() const { return Sequences::IsRunning(*this); }

// Returning the child's handle starts it at once, without going through the list. The root is
// handed down from the parent, so every level of nesting reports its waits to the same promise.
Sequence::Handle Sequence::await_suspend(Handle parent) {
    handle.promise().parent = parent;
    handle.promise().root = parent.promise().root;
    return handle;
}

void Sequence::await_resume() {
    if (handle && handle.promise().error) std::rethrow_exception(handle.promise().error);
}

// Stored at the root, where IsDue and Advance look, while the handle is that of the innermost
// coroutine, the one to resume.
void Wait::await_suspend(Sequence::Handle handle) {
    auto& root = handle.promise().root.promise();
    root.wait = std::move(*this);
    root.waiting = handle;
}

}  // namespace Engine
