#pragma once

#include "framework/Abilities/IQuestManager.h"
#include "framework/Input/Focus.h"
#include "framework/_Core/CharacterBehaviour.h"

namespace Hollwick {

/// Holds the player still while he talks. Escape breaks the talk off.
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
