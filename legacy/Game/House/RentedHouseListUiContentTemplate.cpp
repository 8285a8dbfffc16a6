/*
 * Writes one house's record into the labels and the picture of a list row. Show only reads the
 * house and sets every field, so the same row can be filled again for another house.
 */
#include "legacy/Game/House/RentedHouseListUiContentTemplate.h"

#include "engine/core/Math.h"
#include "engine/text/NumberFormat.h"
#include "engine/ui/Graphic.h"
#include "engine/ui/Label.h"
#include "legacy/Game/House/HouseMarket.h"
#include "legacy/Game/House/HousePhoto.h"
#include "legacy/Game/House/PlayerHouses.h"

namespace Hollwick {

using Engine::Wording;

namespace {

// Days(true, 3) gives the wording for 3 days, Days(true, 0) gives "Today", and Days(false, 3)
// gives a dash, whatever the number.
Wording Days(bool counts, int days) {
    if (!counts) return "-";
    return days ? Wording("Houses", "Days", {std::to_string(days)}) : Wording("Houses", "Today");
}

}  // namespace

void RentedHouseListUiContentTemplate::Show(const PlayerHouses& house) const {
    const bool isLet = house.isGivenToTenant, isHome = HouseMarket::Instance->IsHome(house);
    // The key is built from the enum's number, so value 2 looks up "Neighborhood2". Renumbering
    // the districts would change the names shown.
    const auto district = "Neighborhood" + std::to_string(static_cast<int>(house.houseInfo.districtName));
    houseImage->texture = HousePhoto::Of(house.houseInfo.houseNo);
    houseNoText->SetText({"Houses", "House number", {std::to_string(house.houseInfo.houseNo)}});
    districtText->SetText({"NeighborhoodTable", district});
    // The first match wins: a let house reads "Rented" even if it is also advertised or the
    // player's home.
    isOnRentedOrNoText->SetText(isLet                  ? Wording("Houses", "Rented")
                                : house.IsAdvertised() ? Wording("Houses", "On offer")
                                : isHome               ? Wording("TownMap", "Your home")
                                                       : Wording("Houses", "Empty"));
    const auto dollars = [](float sum) { return Engine::FormatDollars(Engine::ToInt(sum)); };
    moneyText->SetText({"Houses",
                        "Bought for",
                        {dollars(house.purchasedPrice), dollars(house.amountSpend), dollars(house.dailyIncome)}});
    // The first two periods depend on a tenant, the third on the commission contract, so an empty
    // house can show two dashes and still a number of days.
    daysLeftToRentText->SetText(Days(isLet, house.TimeLeftOnLease()));
    daysLeftToContractEndTimeText->SetText(Days(isLet, house.TimeLeftToContractExpiration()));
    daysLeftToComissionContractEndTimeText->SetText(
        Days(house.isComissionRent, house.ComissionContractExpiraionDayRemainCount()));
    numberOfUnpaidRentText->SetText(std::to_string(house.unpaidRentCount));
}

}  // namespace Hollwick
