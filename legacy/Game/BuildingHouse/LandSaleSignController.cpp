/*
 * Shows the land price on the sign and sells the plot. An interaction has to pass the skill check
 * before the player is asked, and only his approval leads to the purchase, which takes the money
 * before it tells the building site.
 */
#include "legacy/Game/BuildingHouse/LandSaleSignController.h"

#include "engine/render/SolidText.h"
#include "engine/scene/SceneObject.h"
#include "engine/text/NumberFormat.h"
#include "legacy/Game/BuildingHouse/HouseBuildController.h"
#include "legacy/Game/BuildingHouse/MovePlayerClearOf.h"
#include "legacy/Game/Skills/SkillTree.h"
#include "legacy/Game/UI/QuestionUI.h"
#include "store/Managers/PlayerDatabase.h"

namespace Hollwick {

void LandSaleSignController::OnStart() {
    Interactable::OnStart();
    const auto price = Engine::FormatDollars(BuildableHouseListSO::LandBuyPrice());
    SetInteractionText(Engine::Wording("BuildingHouse", "Buy land") + "  " + price);
    for (const auto& side : saleSignPriceText) side->SetText(price);
}

void LandSaleSignController::OnInteract(Trekmont::ICharacter& character) {
    Interactable::OnInteract(character);
    if (!SkillTree::MayUse(&SkillTree::SkillHolder::landSkill)) return;
    // Asked for afresh here and again in Buy, while the text on the sign stays as OnStart set it.
    const auto price = Engine::FormatDollars(BuildableHouseListSO::LandBuyPrice());
    QuestionUI::Instance->OpenQuestionUI({"BuildingHouse", "Buy this plot", {price}}).OnApprove([this] { Buy(); });
}

void LandSaleSignController::Buy() {
    // A failed payment ends it here: the plot stays unsold and no skill point is earned.
    if (!Velmora::Game::PlayerDatabase::Instance()->TryBuy(BuildableHouseListSO::LandBuyPrice(), true)) return;
    houseBuildController->LandPurchased();
    constexpr float Before = 2;
    MovePlayerClearOf(*houseBuildController->buildSign, Before, Before);  // that sign is wider than this one
    SkillTree::AddNewSkillPoint(SkillPointType::BoughtLand);
}

}  // namespace Hollwick
