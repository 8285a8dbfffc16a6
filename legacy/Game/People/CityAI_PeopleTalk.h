#pragma once

#include "engine/core/Static.h"
#include "framework/Interaction/IPasserBy.h"
#include "legacy/Game/People/CityTalkable.h"

namespace Hollwick {

/// A passer-by. Whatever moves him asks IsHeld first.
class CityAI_PeopleTalk : public CityTalkable, public Trekmont::IPasserBy {
public:
    bool isMale = false;
    int characterNameIndex = 0;
    bool workerHired = false;  // then he doesn't talk again

    /// At night he goes home after the current conversation, and doesn't talk again until the morning.
    void SetNight(bool value);

    void OnWake() override;
    void OnEnable() override;

protected:
    const char* Actor() const override { return "CityPeople"; }
    const char* Counted() const override { return "CityAiTalk"; }
    bool TalksAgain() const override { return !nightON && !workerHired; }

private:
    static constexpr int FirstName = 22;  // earlier names belong to neighbours and staff
    inline static Engine::Static<int> lastMan, lastWoman;
    bool nightON = false;

    void SetRandomCharacterNameIndex();
    void SetRandomDialogueConversation();
};

}  // namespace Hollwick
