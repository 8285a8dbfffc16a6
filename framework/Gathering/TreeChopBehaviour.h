#pragma once

#include <vector>

#include "framework/Gathering/GatherableBehaviour.h"
#include "framework/SaveSystem/ISaveableComponent.h"

namespace Trekmont::ResourceGathering {

/// Bark flies off where the trunk is hit, in proportion to the health that it lacks.
class TreeChopBehaviour : public GatherableBehaviour, public ISaveableComponent {
public:
    Engine::Ref<Engine::SceneObject> m_ChoppingSegmentsRoot;  // each child is a piece of bark

    void DoHitEffects(const DamageInfo& damageInfo) override;

    Engine::ValueList SaveMembers() override;
    void LoadMembers(const Engine::ValueList& members) override;

private:
    struct ChoppingSegment {
        Engine::Ref<Engine::SceneObject> m_Object;  // switched off once it is gone
        Engine::Vec3 m_Normal{0};                   // from there to the middle of the trunk
    };
    void FindSegments();
    /// Of those that are left, the one on that side of the trunk.
    const ChoppingSegment& SegmentTowards(Engine::Vec3 side) const;

    std::vector<ChoppingSegment> m_ChoppingSegments;
    Engine::Vec3 m_SegmentsCenter{0};
    std::size_t m_ChoppedSegmentCount = 0;
};

}  // namespace Trekmont::ResourceGathering
