/*
 * Moves a clip's clock forward, notes the events passed and samples the bones at the time reached.
 * Advance moves `time`, and CollectEvents follows with `collectedUntil`, so each step reports what
 * lies after that mark.
 */
#include "engine/animation/ClipPlayback.h"

#include <algorithm>

#include "engine/core/WarnOnce.h"
#include "engine/render/Model.h"

namespace Engine {

void ClipPlayback::Find(const Model* model) {
    clip = nullptr;
    if (!model || name.empty()) return;
    const auto found = model->clips.find(name);
    if (found != model->clips.end()) {
        clip = found->second;
    } else {
        WarnOnce("the model " + model->name + " has no clip named " + name);
    }
}

void ClipPlayback::JumpTo(float share) {
    time = std::clamp(share, 0.0f, 1.0f) * Length();
    // At share 0 the mark goes before 0, so an event at the very start still counts; a later start
    // skips those up to its own time.
    collectedUntil = share > 0 ? time : -1;
    hasEnded = share >= 1;
}

float ClipPlayback::Advance(float seconds, std::vector<ReachedEvent>* reached) {
    const float length = Length();
    if (rate <= 0) return 0;
    float left = seconds * rate;
    while (true) {
        const float end = std::min(time + left, length);
        // A loop of length 2 at time 1.5, given 1 second at rate 1, reaches 2 with 0.5 left and
        // goes round to 0.5.
        left = std::max(0.0f, left - (end - time));
        time = end;
        CollectEvents(end, reached);
        if (time < length) return 0;
        hasEnded = true;
        // A loop of length 0 would go round for ever, hence the last condition.
        const bool again = clip && clip->loop && !endsOnce && length > 0;
        if (!again || left <= 0) return left / rate;
        time = 0;
        collectedUntil = -1;
    }
}

void ClipPlayback::CollectEvents(float until, std::vector<ReachedEvent>* reached) {
    if (!clip || !reached) return;
    for (const auto& event : clip->events) {
        if (event.time > collectedUntil && event.time <= until) reached->push_back({clip, &event.name});
    }
    collectedUntil = until;
}

void ClipPlayback::Sample(std::vector<BonePose>& pose) const {
    if (clip) clip->Sample(time, pose);
}

}  // namespace Engine
