#pragma once

#include "framework/_Core/CharacterBehaviour.h"

namespace Trekmont {

/// Stops play when the player dies, and gives it back when somebody heals him.
class PlayerDeathHandler : public CharacterBehaviour {
protected:
    void OnInitialized() override;

private:
    void OnDeath();
    void OnRespawn();
    void RefillVitals();
    Engine::Sequence StandUp();
};

}  // namespace Trekmont
