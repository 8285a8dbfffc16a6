#pragma once

#include "framework/Abilities/IQuestManager.h"
#include "framework/Input/Focus.h"
#include "framework/_Core/CharacterBehaviour.h"

namespace Hollwick {

/// Holds the player still during a conversation, which Escape ends.
class PlayerQuestManager : public Trekmont::CharacterBehaviour, public Trekmont::IQuestManager {
public:
    void DialogueStarted() override;
    void DialogueStopped() override { focus = {}; }

protected:
    void OnInitialized() override;

private:
    Trekmont::Focus::Hold focus;
};

}  // namespace Hollwick
