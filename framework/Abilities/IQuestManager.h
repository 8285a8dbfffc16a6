#pragma once

#include "engine/core/Event.h"
#include "framework/_Core/ICharacterModule.h"

namespace Trekmont {

/// What the talks of a character mean to him: the people tell it when one begins and ends.
class IQuestManager : public virtual ICharacterModule {
public:
    Engine::Event<> DialogueStart, DialogueCancel, DialogueCompleted;
    virtual void DialogueStarted() = 0;
    virtual void DialogueStopped() = 0;
};

}  // namespace Trekmont
