#pragma once

#include "engine/render/PostVolume.h"
#include "framework/Camera/ICameraEffectsHandler.h"
#include "framework/_Core/CharacterBehaviour.h"
#include "framework/_Core/PlayerPauseParams.h"

namespace Trekmont {

/// What happens to the player shows in his picture; while play is stopped, the shop steps back behind the menu.
class CameraEffectsHandler : public CharacterBehaviour, public ICameraEffectsHandler {
public:
    void DoAnimationEffect(const CameraEffectSettings& settings) override;
    void EnablePauseEffects(const PlayerPauseParams& params);
    void DisablePauseEffects() { EnablePauseEffects({}); }
    void ResetPostProcessingValues();

    void OnStart() override;

protected:
    void OnInitialized() override;

private:
    Engine::Sequence Animate(CameraEffectSettings settings);

    Engine::PictureLook defaults;
    Engine::SequenceHandle m_AnimationCoroutine;
};

}  // namespace Trekmont
