#pragma once

#include "framework/Wieldables/Wieldable.h"

namespace Hollwick {

/// Waves once, and goes down again by itself. The person that the player looks at waves back. An interrupted wave is
/// over.
class HiHand : public Trekmont::WieldableSystem::Wieldable {
public:
    float waveSeconds = 1.6f;
    float answerSeconds = 0.7f;
    float reach = 9;  // metres

    void OnEnable() override;
    void OnEquip() override;
    void OnHolster(float holsterSpeed) override;
    /// Starts again from the beginning, even while still waving.
    void OpenCleanPos();

private:
    Engine::Sequence Wave();
    void End();
    void GetAnswer() const;
};

}  // namespace Hollwick
