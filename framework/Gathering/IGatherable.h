#pragma once

#include "engine/core/Math.h"

namespace Engine {
class SceneObject;
}

namespace Trekmont {

struct DamageInfo;
enum class DamageResult : int;

namespace ResourceGathering {

struct GatherableDefinition;

/// What can be worn down for its materials, as tools and screens see it.
class IGatherable {
public:
    virtual ~IGatherable() = default;

    virtual const GatherableDefinition* Definition() const = 0;
    /// The first hit lowers anything that began with more to this.
    static constexpr float MostHealth = 100;
    virtual float Health() const = 0;
    virtual float MaxHealth() const = 0;
    /// 0..1.
    float HealthShare() const { return Health() / MaxHealth(); }
    /// How far from GatherOffset a stroke still hits it.
    virtual float GatherRadius() const = 0;
    /// Where it has to be hit, in its own space.
    virtual Engine::Vec3 GatherOffset() const = 0;
    /// As if nobody had ever touched it.
    virtual void ResetHealth() = 0;
    virtual DamageResult Damage(const DamageInfo& dmgInfo) = 0;

    virtual Engine::SceneObject& Object() const = 0;
};

}  // namespace ResourceGathering
}  // namespace Trekmont
