#pragma once

#include "framework/Interaction/Interactable.h"

namespace Engine {
class AudioSource;
}

namespace Hollwick {

/// The switch beside the office's door.
class OfficeOpenLightButton : public Trekmont::Interactable {
public:
    Engine::Ref<Engine::AudioSource> clickSound;
    Engine::Ref<Engine::SceneObject> lightsParent;  // its children are the lights

    void OnInteract(Trekmont::ICharacter& character) override;
    void OnWake() override;

private:
    void ActiveLights();

    bool isActive = false;
};

}  // namespace Hollwick
