#include "legacy/Game/People/CityAI_PeopleTalk.h"

#include "engine/core/Random.h"
#include "engine/scene/SceneObject.h"
#include "engine/scene/Tween.h"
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
    const int names = (isMale ? settings.maleCharacterNameCount : settings.femaleCharacterNameCount) - FirstName;
    auto& last = isMale ? lastMan : lastWoman;
    if (last == 0) last = Engine::Random::Range(0, names);
    last = last % names + 1;
    characterNameIndex = FirstName + last - 1;
}

void CityAI_PeopleTalk::SetRandomDialogueConversation() {
    dialogueSystemTrigger->conversation = isMale ? "FpsMan0" + std::to_string(Engine::Random::RangeInclusive(1, 5))
                                                 : "FpsGirl0" + std::to_string(Engine::Random::RangeInclusive(1, 6));
}

void CityAI_PeopleTalk::StopTalk() {
    constexpr float GoodNight = 5;
    CityTalkable::StopTalk();
    if (nightON) Engine::Tween::After(*this, GoodNight, [this] { Owner().SetActive(false); }).Unscaled();
}

}  // namespace Hollwick
