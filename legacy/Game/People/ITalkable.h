#pragma once

namespace Hollwick {

/// What a talk goes through, from its first word to its last.
class ITalkable {
public:
    virtual ~ITalkable() = default;

    virtual void StartTalk() = 0;
    virtual void StopTalk() = 0;
    /// What the talk can call, until it is over.
    virtual void SetupDialogueEvents() = 0;
    virtual void DisableDialogueEvents() = 0;
    /// What it can read.
    virtual void SetDialogueVariables() = 0;
};

}  // namespace Hollwick
