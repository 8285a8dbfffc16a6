#pragma once

#include "framework/Motion/SpringMotion.h"
#include "framework/_Core/CharacterBehaviour.h"

namespace Trekmont {

class MotionMixer;
struct CameraShakeInfo;
struct DamageInfo;

/// Shakes the player's view. Anybody can ask for it; without a player nothing happens.
class CameraShakeHandler : public CharacterBehaviour, public SpringMotion {
public:
    Engine::Ref<MotionMixer> m_MotionMixer;
    float m_LerpSpeed = 25;
    Spring::Settings m_SpringSettings;
    ShakeSettings m_GetHitShake;

    static void DoShake(const ShakeSettings& settings, float scale = 1);
    static void DoShake(const CameraShakeInfo& info, float scale = 1);
    /// The farther away, the weaker; from `radius` on, nothing is felt.
    static void DoShake(Engine::Vec3 position, const ShakeSettings& settings, float radius, float scale);
    static void DoShake(Engine::Vec3 position, const CameraShakeInfo& info, float scale = 1);

    void OnEnable() override;
    void OnDisable() override;

protected:
    void OnInitialized() override;

private:
    void OnDamageTaken(const DamageInfo& damage);

    inline static Engine::Ref<CameraShakeHandler> m_Instance;
};

}  // namespace Trekmont
