#pragma once

#include "framework/Audio/SoundPlayer.h"
#include "framework/Interaction/Interactable.h"

namespace Hollwick {

/// The contents of the suitcase. Taking them ends the first lessons; no money is paid.
class MoneyBagMoneys : public Trekmont::Interactable {
public:
    Engine::Ref<Engine::SceneObject> particle;  // may be none
    Trekmont::SoundPlayer sound;

    void OnWake() override;
    void OnInteract(Trekmont::ICharacter& character) override;
};

}  // namespace Hollwick
