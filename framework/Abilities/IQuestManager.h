#pragma once

#include "engine/core/Event.h"
#include "framework/_Core/ICharacterModule.h"

namespace Trekmont {

/// What a character's conversations mean to him. The people he talks to raise these events.
class IQuestManager : public virtual ICharacterModule {
public:
    Engine::Event<> DialogueStart, DialogueCancel, DialogueCompleted;
    virtual void DialogueStarted() = 0;
    virtual void DialogueStopped() = 0;
};

}  // namespace Trekmont
