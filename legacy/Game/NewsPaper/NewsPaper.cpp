#include "legacy/Game/NewsPaper/NewsPaper.h"

#include <string>

#include "engine/core/Random.h"
#include "engine/ui/Label.h"
#include "framework/World/WorldManager.h"
#include "legacy/Game/Skills/SkillTree.h"
#include "legacy/SDK/GAZumo.h"

namespace Hollwick {

void NewsPaper::OnInteract(Trekmont::ICharacter& character) {
    if (SkillTree::MayUse(&SkillTree::SkillHolder::newsPaperSkill)) Device::OnInteract(character);
}

void NewsPaper::OnOpened() {
    constexpr int Quotes = 8;
    dayNameText->SetText(Trekmont::WorldManagement::WorldManager::Instance->GetDaysName());
    sozText->SetText({"NewspaperTable", "AnonimText" + std::to_string(Engine::Random::Range(0, Quotes))});
    Velmora::GAZumo::SendEvent("NewsPaperRead");
}

}  // namespace Hollwick
