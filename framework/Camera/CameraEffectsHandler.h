#pragma once

#include "engine/render/PostVolume.h"
#include "framework/Camera/ICameraEffectsHandler.h"
#include "framework/_Core/CharacterBehaviour.h"
#include "framework/_Core/PlayerPauseParams.h"

namespace Trekmont {

/// Shows in the picture what happens to the player, and blurs the world behind the menu while play is stopped.
class CameraEffectsHandler : public CharacterBehaviour, public ICameraEffectsHandler {
public:
    void DoAnimationEffect(const CameraEffectSettings& settings) override;
    void EnablePauseEffects(const PlayerPauseParams& params);
    void DisablePauseEffects() { EnablePauseEffects({}); }
    void ResetPostProcessingValues();

protected:
    void OnInitialized() override;

private:
    Engine::Sequence Animate(CameraEffectSettings settings);

    Engine::PostProcessSettings defaults;
    Engine::SequenceHandle m_AnimationCoroutine;
};

}  // namespace Trekmont
