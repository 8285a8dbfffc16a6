#include "framework/Gathering/TreeChopBehaviour.h"

#include <algorithm>
#include <vector>

#include "engine/scene/SceneObject.h"
#include "framework/Gathering/Gatherable.h"
#include "framework/Vitals/DamageInfo.h"

namespace Trekmont::ResourceGathering {

void TreeChopBehaviour::DoHitEffects(const Gatherable& gatherable, const DamageInfo& damage) {
    const auto& root = *m_ChoppingSegmentsRoot;
    std::vector<Engine::SceneObject*> bark;
    for (std::size_t i = 0; i < root.ChildCount(); ++i) {
        if (root.Child(i).ActiveSelf()) bark.push_back(&root.Child(i));
    }
    const auto left = static_cast<std::size_t>(gatherable.HealthShare() * static_cast<float>(root.ChildCount()));
    if (left >= bark.size()) return;
    std::ranges::sort(bark, std::greater{},
                      [&](auto* piece) { return glm::distance(piece->Position(), damage.HitPoint); });
    for (auto i = left; i < bark.size(); ++i) bark[i]->SetActive(false);
}

Engine::ValueList TreeChopBehaviour::SaveMembers() {
    Engine::ValueList members;
    const auto& root = *m_ChoppingSegmentsRoot;
    for (std::size_t i = 0; i < root.ChildCount(); ++i) members.emplace_back(root.Child(i).ActiveSelf());
    return members;
}

void TreeChopBehaviour::LoadMembers(const Engine::ValueList& members) {
    const auto& root = *m_ChoppingSegmentsRoot;
    const auto count = std::min(members.size(), root.ChildCount());
    for (std::size_t i = 0; i < count; ++i) root.Child(i).SetActive(members[i].As<bool>());
}

}  // namespace Trekmont::ResourceGathering
