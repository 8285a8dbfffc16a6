/*
 * Switches off pieces of bark on a trunk as its health sinks, and stores which are left. Hits,
 * saves and loads each begin with FindSegments, which fills the list once, so any of them may come
 * first. The count of missing pieces is kept between hits, so that a hit removes just the
 * difference.
 */
#include "framework/Gathering/TreeChopBehaviour.h"

#include <algorithm>

#include "engine/scene/SceneObject.h"
#include "framework/Vitals/DamageInfo.h"

namespace Trekmont::ResourceGathering {

void TreeChopBehaviour::FindSegments() {
    if (!m_ChoppingSegments.empty()) return;
    m_SegmentsCenter = Gatherable().Object().PointToWorld(Gatherable().GatherOffset());
    for (std::size_t i = 0; i < m_ChoppingSegmentsRoot->ChildCount(); ++i) {
        auto& bark = m_ChoppingSegmentsRoot->Child(i);
        m_ChoppingSegments.push_back({bark, Engine::Normalized(m_SegmentsCenter - bark.Position())});
    }
}

void TreeChopBehaviour::DoHitEffects(const DamageInfo& damageInfo) {
    FindSegments();
    const auto count = m_ChoppingSegments.size();
    const float share = Gatherable().Health() / IGatherable::MostHealth;
    // Rounded down: with 8 pieces and a share of 0.7, 5.6 becomes 5, so 3 must be gone in all.
    const auto left = static_cast<std::size_t>(share * static_cast<float>(count));
    const auto side = Engine::Normalized(damageInfo.HitPoint - m_SegmentsCenter);
    for (; m_ChoppedSegmentCount < count - left; ++m_ChoppedSegmentCount) {
        SegmentTowards(side).m_Object->SetActive(false);
    }
}

const TreeChopBehaviour::ChoppingSegment& TreeChopBehaviour::SegmentTowards(Engine::Vec3 side) const {
    // The normals point inwards and the side outwards, so the piece that faces the blow has the
    // smallest dot product, near -1.
    return *std::ranges::min_element(m_ChoppingSegments, {}, [side](const ChoppingSegment& segment) {
        constexpr float Gone = 2;  // farther away than any other
        return segment.m_Object->ActiveSelf() ? glm::dot(segment.m_Normal, side) : Gone;
    });
}

Engine::ValueList TreeChopBehaviour::SaveMembers() {
    FindSegments();
    Engine::ValueList members;
    for (const auto& segment : m_ChoppingSegments) members.emplace_back(segment.m_Object->ActiveSelf());
    return members;
}

void TreeChopBehaviour::LoadMembers(const Engine::ValueList& members) {
    FindSegments();
    // Counted anew, so that the next hit goes on from the loaded state.
    m_ChoppedSegmentCount = 0;
    for (std::size_t i = 0; i < std::min(members.size(), m_ChoppingSegments.size()); ++i) {
        const bool isThere = members[i].As<bool>();
        m_ChoppingSegments[i].m_Object->SetActive(isThere);
        if (!isThere) ++m_ChoppedSegmentCount;
    }
}

}  // namespace Trekmont::ResourceGathering
