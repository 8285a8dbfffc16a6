#pragma once

#include "framework/Audio/SoundPlayer.h"
#include "framework/Interaction/Interactable.h"

namespace Hollwick {

/// What lies in the suitcase. Taking it ends the first lessons; it moves no money.
class MoneyBagMoneys : public Trekmont::Interactable {
public:
    Engine::Ref<Engine::SceneObject> particle;  // may be none
    Trekmont::SoundPlayer sound;

    void OnWake() override;
    void OnInteract(Trekmont::ICharacter& character) override;
};

}  // namespace Hollwick
