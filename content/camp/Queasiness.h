#pragma once

#include "framework/_Core/CharacterBehaviour.h"

namespace Velmora {

/// After too many spores the world sways and pales as long as it hurts, and the player is told to leave.
class Queasiness : public Trekmont::CharacterBehaviour {
public:
    void OnFrame() override;

private:
    float nextWave = 0, nextWord = 0;
};

}  // namespace Velmora
