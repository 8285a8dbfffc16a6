#pragma once

#include "framework/Audio/SoundPlayer.h"
#include "framework/Interaction/Interactable.h"

namespace Trekmont {

/// Something to eat or to drink where it stands. A character who needs neither leaves it.
class Consumable : public Interactable {
public:
    // The maximum itself is never reached.
    int m_HungerRestoreMin = 15, m_HungerRestoreMax = 20;
    int m_ThirstRestoreMin = 5, m_ThirstRestoreMax = 10;
    SoundPlayer m_ConsumeAudio;
    Engine::Event<Consumable&> onConsumed;

    void OnInteract(ICharacter& character) override;
};

}  // namespace Trekmont
