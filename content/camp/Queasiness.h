#pragma once

#include "framework/_Core/CharacterBehaviour.h"

namespace Velmora {

/// Whoever breathed too many spores sees it: the world sways and pales as long as it hurts, and he is told to leave.
class Queasiness : public Trekmont::CharacterBehaviour {
public:
    void OnFrame() override;

private:
    float nextWave = 0, nextWord = 0;
};

}  // namespace Velmora
