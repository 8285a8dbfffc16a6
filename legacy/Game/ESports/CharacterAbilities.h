/*
 * Holds a person's abilities, which are 0 until SetRandomCharacterAbilities draws each one
 * separately between 0.1 and 1, replacing earlier values.
 */
#pragma once

#include "engine/core/Random.h"

namespace Velmora::Game {

struct CharacterAbilities {
    float reflex = 0, leadership = 0, teamGame = 0, gameInformation = 0, charisma = 0, stressManagement = 0;

    void SetRandomCharacterAbilities() {
        for (auto* ability : {&reflex, &leadership, &teamGame, &gameInformation, &charisma, &stressManagement}) {
            *ability = Engine::Random::Range(0.1f, 1.0f);
        }
    }
};

}  // namespace Velmora::Game
