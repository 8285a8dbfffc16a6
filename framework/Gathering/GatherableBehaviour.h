#pragma once

#include "engine/scene/Component.h"

namespace Trekmont {

struct DamageInfo;

namespace ResourceGathering {

class Gatherable;

/// What can be seen and heard of a Gatherable as it is worn down.
class GatherableBehaviour : public Engine::Component {
public:
    virtual void DoHitEffects(const Gatherable& gatherable, const DamageInfo& damage) = 0;
    /// Nothing is left of it.
    virtual void DoDestroyEffects(const DamageInfo&) {}
};

}  // namespace ResourceGathering
}  // namespace Trekmont
