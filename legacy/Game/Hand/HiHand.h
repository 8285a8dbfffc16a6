#pragma once

#include "framework/Wieldables/Wieldable.h"

namespace Hollwick {

/// Waves once, and goes down again by itself.
class HiHand : public Trekmont::WieldableSystem::Wieldable {
public:
    float waveSeconds = 1.6f;

    void OnEquip() override;
};

}  // namespace Hollwick
