#pragma once

#include "framework/_Core/CharacterBehaviour.h"

namespace Velmora {

/// Whoever breathed too many spores sees it: the colours come and go as long as it hurts.
class Queasiness : public Trekmont::CharacterBehaviour {
public:
    void OnFrame() override;

private:
    float nextWave = 0;
    bool isIll = false;
};

}  // namespace Velmora
