#include "legacy/Game/NewsPaper/NewsPaper.h"

#include <string>

#include "engine/core/Random.h"
#include "engine/ui/Label.h"
#include "framework/UISystem/MessageDisplayerUI.h"
#include "framework/World/WorldManager.h"
#include "legacy/SDK/GAZumo.h"
#include "store/Managers/PlayerDatabase.h"

namespace Hollwick {

void NewsPaper::OnInteract(Trekmont::ICharacter& character) {
    constexpr int SkillMissing = 9;
    const auto& skills = Velmora::Game::PlayerDatabase::Instance()->skillHolder.newsPaperSkill;
    if (!skills.empty() && !skills.front().isUnlocked) {
        Trekmont::UISystem::MessageDisplayerUI::PushMessageByLocalizationIndex(SkillMissing, true);
        return;
    }
    Device::OnInteract(character);
}

void NewsPaper::OnOpened() {
    constexpr int Quotes = 8;
    dayNameText->SetText(Trekmont::WorldManagement::WorldManager::Instance->GetDaysName());
    sozText->SetText({"NewspaperTable", "AnonimText" + std::to_string(Engine::Random::Range(0, Quotes))});
    Velmora::GAZumo::SendEvent("NewsPaperRead");
}

}  // namespace Hollwick
