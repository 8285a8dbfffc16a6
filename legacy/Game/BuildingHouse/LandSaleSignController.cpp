#include "legacy/Game/BuildingHouse/LandSaleSignController.h"

#include "engine/text/NumberFormat.h"
#include "framework/UISystem/MessageDisplayerUI.h"
#include "legacy/Game/BuildingHouse/HouseBuildController.h"
#include "store/Managers/PlayerDatabase.h"

namespace Hollwick {

void LandSaleSignController::OnStart() {
    Interactable::OnStart();
    SetInteractionText(Engine::Wording("BuildingHouse", "Buy land") + "  " +
                       Engine::FormatNumber(BuildableHouse::LandBuyPrice(), "#,##0$"));
}

void LandSaleSignController::OnInteract(Trekmont::ICharacter& character) {
    constexpr int SkillMissing = 9;
    Interactable::OnInteract(character);
    auto& profile = *Velmora::Game::PlayerDatabase::Instance();
    const auto& skills = profile.skillHolder.landSkill;
    if (!skills.empty() && !skills.front().isUnlocked) {
        return Trekmont::UISystem::MessageDisplayerUI::PushMessageByLocalizationIndex(SkillMissing, true);
    }
    if (profile.TryBuy(BuildableHouse::LandBuyPrice(), true)) houseBuildController->LandPurchased();
}

}  // namespace Hollwick
