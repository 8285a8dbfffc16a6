/*
 * Pays the player for the furniture he has brought and takes it away. Hovering shows the offer and
 * interacting carries it out; both get the amount from PriceOf, so the price shown and the price
 * paid follow the same rule.
 */
#include "legacy/Game/FurnitureStore/FurnitureStore_SellPoint.h"

#include "engine/text/NumberFormat.h"
#include "legacy/Game/House/HouseFurniturePortable.h"
#include "legacy/Game/Managers/GameSettings.h"
#include "legacy/Game/Skills/SkillTree.h"
#include "legacy/SDK/GAZumo.h"
#include "store/Managers/PlayerDatabase.h"
#include "store/UI/Refusal.h"

namespace Hollwick {

/// Doors are the only kind that can be used with furniture in the hands.
FurnitureStore_SellPoint::FurnitureStore_SellPoint() { interactType = Trekmont::InteractionType::Door; }

int FurnitureStore_SellPoint::PriceOf(const HouseFurniturePortable& brought) {
    // Each piece is halved and rounded down by itself: two pieces at 25 bring 12 + 12 = 24, not
    // 25.
    int price = 0;
    for (const int furnitureID : brought.MovedIDs())
        price += GameSettings::Instance->houseFurnitureHolder.GetFurniturePrice(furnitureID) / 2;
    return price;
}

void FurnitureStore_SellPoint::OnHoverStart(Trekmont::ICharacter& character) {
    Engine::Wording text("FurnitureStore", "Sell furniture");
    // The text is built anew at each hover, since the price depends on what is being moved at that
    // moment.
    if (const auto* brought = HouseFurniturePortable::Moved())
        text = Engine::Wording("KeyboardManagement", "Sell") + ": " + Engine::FormatDollars(PriceOf(*brought));
    SetInteractionText(std::move(text));
    Interactable::OnHoverStart(character);
}

void FurnitureStore_SellPoint::OnInteract(Trekmont::ICharacter& character) {
    Interactable::OnInteract(character);
    auto* brought = HouseFurniturePortable::Moved();
    if (!brought) return Velmora::UI::Refusal::Say("BringFurniture");
    // The price is worked out before TakeAway, while the ids of the moved pieces can still be
    // read.
    const int price = PriceOf(*brought);
    brought->TakeAway();
    Velmora::Game::PlayerDatabase::Instance()->UpdatePocketMoneyCount(price, true);
    SkillTree::AddNewSkillPoint(SkillPointType::SellFurniture);
    Velmora::GAZumo::SendEvent("FurnitureStoreSell");
}

}  // namespace Hollwick
