#pragma once

#include "legacy/Game/Hand/ToolHand.h"

namespace Engine {
class AudioSource;
}

namespace Hollwick {

/// The sponge: wipes off stains, with foam.
class PlayerCleaningHand : public ToolHand {
public:
    Engine::Ref<Engine::SceneObject> balloon;  // soap bubbles; shown where it wipes
    Engine::Ref<Engine::AudioSource> me_Sound;
    float reach = 2.8f;  // reaches the floor in front of his feet too

protected:
    void BeginWork() override;
    void Work(float seconds) override;
    void EndWork() override;

private:
    void Foam(bool value);

    float strokeEnds = 0;
};

}  // namespace Hollwick
