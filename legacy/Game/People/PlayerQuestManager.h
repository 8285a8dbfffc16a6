#pragma once

#include "framework/Abilities/IQuestManager.h"
#include "framework/_Core/CharacterBehaviour.h"

namespace Trekmont {
class IPauseHandler;
}

namespace Hollwick {

/// Holds the player still while he talks.
class PlayerQuestManager : public Trekmont::CharacterBehaviour, public Trekmont::IQuestManager {
public:
    void DialogueStarted() override { Hold(true); }
    void DialogueStopped() override { Hold(false); }

protected:
    void OnInitialized() override;

private:
    void Hold(bool value);

    Engine::Ref<Trekmont::IPauseHandler> pauseHandler;
};

}  // namespace Hollwick
