#include "legacy/Game/BuildingHouse/LandSaleSignController.h"

#include "engine/render/SolidText.h"
#include "engine/scene/SceneObject.h"
#include "engine/text/NumberFormat.h"
#include "framework/Movement/ICharacterMotor.h"
#include "framework/_Core/Player.h"
#include "legacy/Game/BuildingHouse/HouseBuildController.h"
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
    const auto price = Engine::FormatDollars(BuildableHouseListSO::LandBuyPrice());
    QuestionUI::Instance->OpenQuestionUI({"BuildingHouse", "Buy this plot", {price}}).OnApprove([this] { Buy(); });
}

void LandSaleSignController::Buy() {
    if (!Velmora::Game::PlayerDatabase::Instance()->TryBuy(BuildableHouseListSO::LandBuyPrice(), true)) return;
    houseBuildController->LandPurchased();
    StepBack();
    SkillTree::AddNewSkillPoint(SkillPointType::BoughtLand);
}

void LandSaleSignController::StepBack() const {
    constexpr float InItsWay = 1.2f, Step = 1.6f;
    const auto& board = *houseBuildController->buildSign;
    const auto& player = *Trekmont::Player::LocalPlayer();
    if (glm::distance(player.Owner().Position(), board.Position()) >= InItsWay) return;
    player.characterMotor->Teleport(board.PointToWorld({0, 0.05f, Step}),
                                    Engine::FromEuler({0, board.Euler().y + 180, 0}));
}

}  // namespace Hollwick
