#pragma once

#include <memory>
#include <string>
#include <vector>

#include "engine/animation/AnimationClip.h"

namespace Engine {

class Model;

/// A clip that is playing, and its weight among those that play at the same time.
class ClipPlayback {
public:
    /// An event that was reached. It holds the clip so that the name stays valid, whatever the listeners do.
    struct ReachedEvent {
        std::shared_ptr<const AnimationClip> clip;
        const std::string* name;
    };

    std::string name;
    std::shared_ptr<const AnimationClip> clip;  // none: time passes anyway
    float rate = 1;
    float weight = 1;
    float fade = 0;         // seconds until it has its full weight
    bool endsOnce = false;  // stops at its end even if the clip is a loop
    bool hasEnded = false;  // at least once

    void Find(const Model* model);
    void JumpTo(float share);
    /// Adds each event that it passes to `reached`, if given. Returns the seconds left over when the clip ended.
    float Advance(float seconds, std::vector<ReachedEvent>* reached);
    float Length() const { return clip ? clip->length : 1; }
    float Speed() const { return clip ? clip->speed * rate : 0; }
    void Sample(std::vector<BonePose>& pose) const;

private:
    void CollectEvents(float until, std::vector<ReachedEvent>* reached);

    float time = 0;
    float collectedUntil = -1;  // before 0, so that a pass begins with the events at its very start
};

}  // namespace Engine
