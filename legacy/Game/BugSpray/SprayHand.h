#pragma once

#include "legacy/Game/Hand/ToolHand.h"

namespace Engine {
class AudioSource;
}

namespace Hollwick {

/// The can of insecticide.
class SprayHand : public ToolHand {
public:
    Engine::Ref<Engine::SceneObject> puff;  // the cloud from the nozzle to where the player aims
    Engine::Ref<Engine::AudioSource> me_Sound;
    float maxRayDistance = 3;

protected:
    void BeginWork() override;
    void Work(float seconds) override;
    void EndWork() override;
};

}  // namespace Hollwick
