#pragma once

#include "engine/core/Event.h"
#include "framework/Audio/SoundPlayer.h"
#include "framework/Interaction/Interactable.h"

namespace Hollwick {

/// What lies in the suitcase. Taking it ends the first lessons; it moves no money.
class MoneyBagMoneys : public Trekmont::Interactable {
public:
    inline static Engine::StaticEvent<> TutorialCompleted;

    Engine::Ref<Engine::SceneObject> particle;  // may be none
    Trekmont::SoundPlayer sound;

    void OnWake() override;
    void OnInteract(Trekmont::ICharacter& character) override;
};

}  // namespace Hollwick
