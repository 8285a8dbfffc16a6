/*
 * Lets the player look through the houses and order one. The list draws its cards through Fill, a
 * click on a card goes to ActiveSelectedHouseInfo, and the buy button orders whatever is in
 * selected. That number is a place in the site's house list, while names, photos and details are
 * looked up by the house model stored there; the two must not be mixed up.
 */
#include "legacy/Game/BuildingHouse/BuildingHouseSelectUI.h"

#include "engine/core/Math.h"
#include "engine/scene/SceneObject.h"
#include "engine/text/NumberFormat.h"
#include "engine/ui/Graphic.h"
#include "engine/ui/Label.h"
#include "engine/ui/LongList.h"
#include "engine/ui/Widgets.h"
#include "legacy/Game/BuildingHouse/BuildLandBuildSign.h"
#include "legacy/Game/BuildingHouse/BuildableHouseCard.h"
#include "legacy/Game/BuildingHouse/HouseBuildController.h"
#include "legacy/Game/House/HousePhoto.h"
#include "legacy/Game/House/PlayerHouses.h"
#include "legacy/Game/Managers/GameSettings.h"
#include "legacy/SDK/GAZumo.h"
#include "store/Managers/PlayerDatabase.h"

namespace Hollwick {
namespace {

// Takes a model, not a place in the list; an unknown model throws.
Engine::Wording NameOf(int model) {
    return {"Houses", GameSettings::Instance->houseInfos.at(static_cast<std::size_t>(model)).advertTitleText};
}

Engine::Wording Text(const char* entry) { return {"BuildingHouse", entry}; }

}  // namespace

// Read through the sign each time, so the page shows the list of the site whose sign it belongs
// to.
const BuildableHouseListSO& BuildingHouseSelectUI::Houses() const {
    return sign->houseBuildController->buildableHouseListSO;
}

Engine::Wording BuildingHouseSelectUI::PriceOf(int house) const {
    return Engine::FormatDollars(Houses().GetBuildHousePrice(house));
}

void BuildingHouseSelectUI::OnWake() {
    buildSelectedHouseButton->OnClick.Add(this, &BuildingHouseSelectUI::SelectedHouseStartBuild);
    list->fill = [this](Engine::SceneObject& cell, int entry) { Fill(cell, entry); };
}

void BuildingHouseSelectUI::Fill(Engine::SceneObject& cell, int entry) {
    const int model = Houses().buildableHouseList.at(static_cast<std::size_t>(entry)).houseModel;
    const auto& card = *cell.Get<BuildableHouseCard>();
    card.photo->texture = HousePhoto::OfModel(model);
    card.name->SetText(NameOf(model));
    card.price->SetText(PriceOf(entry));
    card.button->SetSelected(entry == selected);
    // Set instead of Add: a cell can be filled again for another entry and must not keep the click
    // of the former one.
    card.button->OnClick.Set(this, [this, entry] { ActiveSelectedHouseInfo(entry); });
}

// Also runs with 0 whenever the page is enabled, so an earlier choice isn't kept, and the list
// needs at least one house.
void BuildingHouseSelectUI::ActiveSelectedHouseInfo(int house) {
    selected = house;
    const auto& chosen = Houses().buildableHouseList.at(static_cast<std::size_t>(house));
    const auto& settings = *GameSettings::Instance;
    const auto& info = settings.houseInfos.at(static_cast<std::size_t>(chosen.houseModel));
    selectedHouseImage->texture = HousePhoto::OfModel(chosen.houseModel);
    selectedNameText->SetText(NameOf(chosen.houseModel));
    selectedRoomText->SetText(settings.houseTypeStrings.at(static_cast<std::size_t>(info.roomNumber)));
    selectedGrossText->SetText(settings.houseSquareMeterStrings.at(static_cast<std::size_t>(info.gross)));
    // Shows whether there is a garage, whatever the label is called.
    selectedPoolText->SetText(Text(info.haveGarage == HouseGarageStatus::HasGarage ? "HasGarage" : "HasntGarage"));
    buildDayTimeText->SetText({"BuildingHouse", "BuildDays", {std::to_string(chosen.buildTime_Day)}});
    // A temporary house that exists just to have worth and rent worked out as for a finished one.
    PlayerHouses finished(info, 0);
    finished.houseModelIndex = chosen.houseModel;
    // Called for its effect on the object: the worth and rent shown below are read from its fields
    // afterwards.
    finished.EvinDegeri();
    selectedWorthText->SetText(Engine::FormatDollars(Engine::ToInt(finished.evinDegeriInfoOnly)));
    selectedRentText->SetText(Engine::FormatDollars(Engine::ToInt(finished.evinKiraDegeri)));
    selectedHousePriceText->SetText(Text("Build") + " " + PriceOf(house));
    // Comes after selected has changed, because Fill compares against it to mark the chosen card.
    list->SetCount(Houses().buildableHouseList.size());
}

void BuildingHouseSelectUI::SelectedHouseStartBuild() {
    // Payment comes first; if it fails, the page stays open and nothing is built.
    if (!Velmora::Game::PlayerDatabase::Instance()->TryBuy(Houses().GetBuildHousePrice(selected), true)) return;
    sign->Close();
    // The site gets the same index that the price was worked out from.
    sign->houseBuildController->BuildStarted(selected);
    Velmora::GAZumo::SendEvent("HouseBuildBuyStarted");
}

}  // namespace Hollwick
