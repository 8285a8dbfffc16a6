#pragma once

namespace Hollwick {

/// The steps of a conversation, from the first word to the last.
class ITalkable {
public:
    virtual ~ITalkable() = default;

    virtual void StartTalk() = 0;
    virtual void StopTalk() = 0;
    /// Registers what the conversation can call until it is over.
    virtual void SetupDialogueEvents() = 0;
    virtual void DisableDialogueEvents() = 0;
    /// Sets the variables that it can read.
    virtual void SetDialogueVariables() = 0;
};

}  // namespace Hollwick
