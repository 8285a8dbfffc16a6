#pragma once

#include "framework/Gathering/GatherableBehaviour.h"
#include "framework/SaveSystem/ISaveableComponent.h"

namespace Trekmont::ResourceGathering {

/// Bark flies off where the trunk is hit, as much as it has lost of its health.
class TreeChopBehaviour : public GatherableBehaviour, public ISaveableComponent {
public:
    Engine::Ref<Engine::SceneObject> m_ChoppingSegmentsRoot;  // each child is a piece of bark

    void DoHitEffects(const Gatherable& gatherable, const DamageInfo& damage) override;

    Engine::ValueList SaveMembers() override;
    void LoadMembers(const Engine::ValueList& members) override;
};

}  // namespace Trekmont::ResourceGathering
