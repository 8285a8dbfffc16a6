/*
 * Declares a component that is driven by movement events and not by frames: it subscribes once in
 * OnInitialized, and its fields decide where it looks for ground and how loud the result is.
 */
#pragma once

#include <optional>
#include <vector>

#include "engine/physics/Layers.h"
#include "framework/Movement/MotionStateType.h"
#include "framework/Surfaces/SurfaceEffects.h"
#include "framework/_Core/CharacterBehaviour.h"

namespace Engine {
struct RayHit;
}

namespace Trekmont {

class IMotionController;

/// Plays the sound of the ground under the character's feet.
class FootstepsManager : public CharacterBehaviour {
public:
    struct StateStepVolume {
        MotionStateType StateType;
        float Volume;
    };

    // Every layer except the player's, so that the search can't end on a collider in that layer.
    Engine::LayerMask m_GroundMask = ~Engine::MaskOf(Engine::Layers::Player);
    float m_RaycastDistance = 0.5f;
    float m_RaycastRadius = 0.3f;
    // A landing at exactly this speed still counts; a slower one makes no effect.
    float m_FallImpactThreshold = 4;
    float m_MaxFallImpactThreshold = 12;
    // The first entry for a state is the one that counts.
    std::vector<StateStepVolume> m_VolumeMultipliers;  // silent in every other state
    // Scales steps and landings alike.
    float footstepsVolumeMultiplier = 1;               // the player's choice

    void PlayFootstepEffect();
    void PlayFallImpactEffects(float impactSpeed);

protected:
    void OnInitialized() override;

private:
    static Surfaces::SurfaceEffects GetEffectType(MotionStateType state);
    float GetFootStepVolume(MotionStateType state) const;
    std::optional<Engine::RayHit> CheckGround() const;

    Engine::Ref<IMotionController> m_Motion;
};

}  // namespace Trekmont
