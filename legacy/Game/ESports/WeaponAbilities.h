/*
 * Holds skills by weapon, which are 0 until SetRandomAbilities draws each one separately between
 * 0.1 and 1.
 */
#pragma once

#include "engine/core/Random.h"

namespace Velmora::Game {

struct WeaponAbilities {
    float pistol = 0, shootgun = 0, rifle = 0, sniper = 0;

    void SetRandomAbilities() {
        for (auto* ability : {&pistol, &shootgun, &rifle, &sniper}) *ability = Engine::Random::Range(0.1f, 1.0f);
    }
};

}  // namespace Velmora::Game
