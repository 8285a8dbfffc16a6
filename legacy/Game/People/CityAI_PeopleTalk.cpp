/*
 * Gives a passer-by a name when he wakes and a random conversation whenever he is enabled. Names
 * come from counters shared by all passers-by, one for men and one for women. SetNight and
 * CityTalkable::StopTalk both use TalksAgain to decide whether he can be addressed.
 */
#include "legacy/Game/People/CityAI_PeopleTalk.h"

#include <algorithm>

#include "engine/core/Random.h"
#include "engine/scene/SceneObject.h"
#include "legacy/Game/Dialogue/DialogueSystemTrigger.h"
#include "legacy/Game/Managers/GameSettings.h"

namespace Hollwick {

void CityAI_PeopleTalk::OnWake() {
    SetRandomCharacterNameIndex();
    characterName = {"PlayerNameTable", (isMale ? "NPCMale" : "NPCFemale") + std::to_string(characterNameIndex)};
    CityTalkable::OnWake();
}

void CityAI_PeopleTalk::OnEnable() {
    SetInteractionEnabled(true);
    SetRandomDialogueConversation();
}

/// Takes names in turn from a random start, so that no two people have the same.
void CityAI_PeopleTalk::SetRandomCharacterNameIndex() {
    const auto& settings = *GameSettings::Instance;
    const int count = isMale ? settings.maleCharacterNameCount : settings.femaleCharacterNameCount;
    const int first = count > FirstName ? FirstName : 0, names = std::max(count - first, 1);
    auto& last = isMale ? lastMan : lastWoman;
    // Zero means that no name has been given yet, so last is kept from 1 to names. With 30 names,
    // first is 22 and names is 8: after 8 comes 1, which is index 22 again.
    if (last == 0) last = Engine::Random::Range(0, names);
    last = last % names + 1;
    characterNameIndex = first + last - 1;
}

void CityAI_PeopleTalk::SetRandomDialogueConversation() {
    dialogueSystemTrigger->conversation = isMale ? "FpsMan0" + std::to_string(Engine::Random::RangeInclusive(1, 5))
                                                 : "FpsGirl0" + std::to_string(Engine::Random::RangeInclusive(1, 6));
}

void CityAI_PeopleTalk::SetNight(bool value) {
    nightON = value;
    // Nightfall only sets the flag. A conversation still going on in the morning is left to
    // StopTalk.
    if (!value && !IsTalking()) SetInteractionEnabled(TalksAgain());
}

}  // namespace Hollwick
