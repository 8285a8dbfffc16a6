#pragma once

#include <vector>

#include "framework/Wieldables/Melee/BasicMeleeSwing.h"

namespace Trekmont::ResourceGathering {
class IGatherable;
struct GatherableDefinition;
}  // namespace Trekmont::ResourceGathering

namespace Trekmont::WieldableSystem {

/// Hits things that can be gathered, in the place where they have to be hit.
class GatheringMeleeSwing : public BasicMeleeSwing {
public:
    std::vector<const ResourceGathering::GatherableDefinition*> m_ValidGatherables;
    float m_MaxGatherDistance = 0.35f;  // how far above or below the right height the player may aim

    /// What a stroke would hit now.
    ResourceGathering::IGatherable* Target() const;
    bool CanSwing() const override { return Target(); }

protected:
    std::optional<Engine::RayHit> DoHitCheck(ICharacter& user, const Engine::Ray& ray) override;

private:
    ResourceGathering::IGatherable* GatherableAt(const Engine::Ray& ray, const Engine::RayHit& hit) const;
};

}  // namespace Trekmont::WieldableSystem
