#pragma once

#include "framework/Wieldables/Wieldable.h"

namespace Hollwick {

/// Waves once, and goes down again by itself. Whom the player looks at waves back.
class HiHand : public Trekmont::WieldableSystem::Wieldable {
public:
    float waveSeconds = 1.6f;
    float answerSeconds = 0.7f;
    float reach = 9;  // metres

    void OnEquip() override;

private:
    Engine::Sequence Wave();
    void GetAnswer() const;
};

}  // namespace Hollwick
