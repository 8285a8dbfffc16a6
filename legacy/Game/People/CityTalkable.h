#pragma once

#include "legacy/Game/People/Talkable.h"

namespace Hollwick {

/// A person in the street who only talks. Afterwards he turns back to what he was looking at.
class CityTalkable : public Talkable {
public:
    Engine::Wording characterName;

    /// True from the first word until he has turned back.
    bool IsHeld() const { return held; }

    void Setup() override;
    void OnInteract(Trekmont::ICharacter& character) override;
    void StartTalk() override;
    void StopTalk() override;

protected:
    /// The `actor` of his conversations in assets/talks/, and the event counted when he talks.
    virtual const char* Actor() const = 0;
    virtual const char* Counted() const = 0;
    virtual bool TalksAgain() const { return true; }
    void SetDialogueVariables() override;

private:
    void TurnBack();

    bool held = false;
};

}  // namespace Hollwick
