#pragma once

#include "engine/scene/Component.h"
#include "framework/Gathering/IGatherable.h"

namespace Trekmont::ResourceGathering {

/// What can be seen and heard of a Gatherable as it is worn down.
class GatherableBehaviour : public Engine::Component {
public:
    /// Before the first hit.
    void InitializeBehaviour(const IGatherable& gatherable) { m_Gatherable = gatherable; }
    virtual void DoHitEffects(const DamageInfo& /*damageInfo*/) {}
    /// Nothing is left of it.
    virtual void DoDestroyEffects(const DamageInfo& /*damageInfo*/) {}

protected:
    const IGatherable& Gatherable() const { return *m_Gatherable; }

private:
    Engine::Ref<const IGatherable> m_Gatherable;
};

}  // namespace Trekmont::ResourceGathering
