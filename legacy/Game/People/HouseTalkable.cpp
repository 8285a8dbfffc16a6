/*
 * Does what conversations about a house have in common: it fills the dialogue variables, keeps the
 * price on the house card current and starts the way home or out of town. Introduce opens the card
 * and has ShowPrice called whenever the dialogue reports a change; StopTalk undoes both.
 */
#include "legacy/Game/People/HouseTalkable.h"

#include "engine/core/Random.h"
#include "legacy/Game/Dialogue/DialogueManager.h"
#include "legacy/Game/House/HouseInfo.h"
#include "legacy/Game/House/HouseOwnerSpawnPoint.h"
#include "legacy/Game/House/PlayerHouseSellHouseInfoUI.h"
#include "legacy/Game/Managers/GameSettings.h"
#include "legacy/Game/People/CustomerSpawner.h"
#include "legacy/Game/People/GoAndVanish.h"
#include "legacy/Game/People/HousePeopleController.h"
#include "legacy/Utility/GameUtility.h"
#include "store/Managers/PlayerDatabase.h"

namespace Hollwick {

void HouseTalkable::Setup() {
    Talkable::Setup();
    if (housePeopleController) SetDescriptionText(housePeopleController->characterName);
}

void HouseTalkable::Leave(bool livesHere) {
    const auto& ways = *CustomerSpawner::Instance();
    // WaysOut must give at least one exit for his position, since the first is taken without a
    // check.
    StartSequence(livesHere ? GoInAndVanish(Owner(), plot->houseOwnerExitPoint, plot->doorway)
                            : GoAndVanish(Owner(), *ways.WaysOut(Owner().Position()).front()));
}

void HouseTalkable::Introduce(const HouseInfo& house) {
    const auto& settings = *GameSettings::Instance;
    auto& variables = Dialogue().variables;
    Dialogue().actors[Actor()] =
        housePeopleController ? Engine::Wording(housePeopleController->characterName) : DescriptionText();
    // The number of the district makes the key, so the value 2 looks up Neighborhood2.
    const auto district = "Neighborhood" + std::to_string(static_cast<int>(house.districtName));
    variables.Set("HouseDistritName", Engine::Wording("NeighborhoodTable", district));
    variables.Set("HouseRoomNumber", settings.houseTypeStrings.at(static_cast<int>(house.roomNumber)));
    variables.Set("HouseGrossNumber", settings.houseSquareMeterStrings.at(static_cast<int>(house.gross)));
    variables.Set("PlayerMoney", Velmora::Game::PlayerDatabase::Instance()->money);
    const int randomDialogueID = Engine::Random::RangeInclusive(0, 2);  // there are three ways to begin
    variables.Set("CustomerTextID", randomDialogueID);
    // ShowPrice uses the card unchecked, so it may be called and registered only after this line.
    if (!PlayerHouseSellHouseInfoUI::Instance) return;
    const auto face = housePeopleController ? housePeopleController->avatar.texture : nullptr;
    PlayerHouseSellHouseInfoUI::Instance->OpenUI(house, face);
    // The first price is shown by hand, as OnChanged tells only of later changes.
    ShowPrice();
    Dialogue().OnChanged.Add(this, &HouseTalkable::ShowPrice);
}

void HouseTalkable::ShowPrice() { PlayerHouseSellHouseInfoUI::Instance->ChangePrice(PriceNow(), IsRentNow()); }

void HouseTalkable::SetPrice(const std::string& variable, int price) {
    // Each price is stored twice: HouseBuyPrice holds the number, HouseBuyPriceText the words for
    // it. Setting one alone would let them drift apart.
    Dialogue().variables.Set(variable, price);
    Dialogue().variables.Set(
        variable + "Text",
        Engine::Wording(Velmora::GameUtility::ConvertToDialoguePriceText(static_cast<float>(price))));
}

void HouseTalkable::StopTalk() {
    Talkable::StopTalk();
    // The listener goes before the card closes, so that no later change calls ShowPrice for a talk
    // that is over.
    if (DialogueManager::Instance) Dialogue().OnChanged.Remove(this, &HouseTalkable::ShowPrice);
    if (PlayerHouseSellHouseInfoUI::Instance) PlayerHouseSellHouseInfoUI::Instance->CloseUI();
}

}  // namespace Hollwick
