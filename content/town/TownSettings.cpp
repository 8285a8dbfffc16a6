/*
 * Puts together the one GameSettings object that holds the town's rules and numbers: people,
 * houses, furniture, staff, prices, difficulty, characters and experience. MakeTownSettings
 * creates it, fills part of it directly and passes it to the helpers for the rest. The order
 * matters for AddItems, which reads the furniture, the rent period and the difficulty holder, so
 * these are set before it runs.
 */
#include "content/town/TownSettings.h"

#include "content/data/Palette.h"
#include "content/town/HouseFurniture.h"
#include "content/town/HouseModels.h"
#include "content/town/HousePeople.h"
#include "content/town/Office.h"
#include "content/town/OfficeDesigns.h"
#include "engine/render/Texture.h"
#include "engine/scene/Template.h"
#include "engine/text/NumberFormat.h"
#include "engine/ui/Theme.h"
#include "legacy/Game/Managers/GameSettings.h"

namespace Velmora {
namespace {

void AddPaints(Hollwick::HouseBuyUIPaintSettigsHolder& paints) {
    // Takes any of the three lists, whatever their element type. A paint's number is the size of
    // the list before it is added, so numbers run from 0 in the order written, and a colour
    // inserted in the middle shifts those after it. The same "#BCD0D6" is number 1 inside and
    // number 4 on the ground.
    const auto add = [](auto& list, std::initializer_list<std::string_view> colours) {
        for (const auto colour : colours) list.push_back({static_cast<int>(list.size()), {}, Cloth(colour)});
    };
    add(paints.insideWallSettings,
        {"#F7EEE0", "#BCD0D6", "#A9C3B4", "#F2CDBB", "#D8CFE0", "#E9B98F", "#F0D79A", "#C98772"});
    add(paints.outsideWallSettings, {"#F0DDBB", "#E9B98F", "#A9C3B4", "#F2CDBB", "#C98772", "#D8CFE0"});
    add(paints.groundSettings, {"#E4BC8C", "#C79A6B", "#8A5F45", "#D9C7A8", "#BCD0D6"});
}

/// However grand its front, a house has only one room.
void TellWhatIsInside(Hollwick::GameSettings& settings) {
    constexpr int Layouts = 5, Sizes = 8;
    // The cast drops any fraction: 32.5 square metres would be shown as 32.
    constexpr int Area = static_cast<int>(HousePlan::Wide * HousePlan::Deep);
    // Each index gets the same wording, so it makes no difference which layout or size a house
    // has.
    settings.houseTypeStrings.assign(Layouts, {"Houses", "One room"});
    settings.houseSquareMeterStrings.assign(Sizes, {"Houses", "Square metres", {std::to_string(Area)}});
}

/// How much more tenants pay for each piece of furniture.
void AddItems(Hollwick::GameSettings& settings) {
    // One entry for each piece that raises the rent, in the order of the furniture.
    for (const auto& piece : settings.houseFurnitureHolder.furnitures) {
        if (piece.addedToRentPrice == 0) continue;  // nothing that they pay for
        const float more =
            static_cast<float>(piece.addedToRentPrice) * settings.gameDifficultySettingHolder.GetRentProfitValue();
        // The wording tells what tenants add per payment, while the percentage is counted per day
        // and against the price. With a factor of 1, a piece that costs 200 and adds 6 gives 6 / 3
        // = 2 a day, which is 1 percent. A piece that adds to the rent needs a price above zero,
        // as it is divided by.
        const float aDay = more / static_cast<float>(settings.rentCollectionDay);
        // The prefab's name doubles as the entry in "FurnitureNames", so renaming a prefab needs a
        // new entry there.
        settings.itemSlotDatas.push_back({{"FurnitureNames", piece.prefab->Name()},
                                          {"Office", "Tenants pay more", {Engine::FormatDollars(more)}},
                                          piece.sprite,
                                          aDay / static_cast<float>(piece.price) * 100,
                                          piece.price});
    }
}

/// The prices of a ride, a race or a cage in this town.
void AddFees(Hollwick::GameSettings& settings) {
    settings.busStopTicketPrice = 5;
    settings.carFuelPrice = 60;
    settings.carRepairTime_Hour = 4;
    settings.cageBuyPrice = 120;
    settings.wifeAddMoneyDailyMin = 40;
    settings.wifeAddMoneyDailyMax = 120;
    settings.gameStartPriceGeneral = 100'000;
    settings.raceSettings = {
        .normalRaceLapCount = 3,
        .normalRaceStartPrice = 200,
        .normalRaceFirstPrice = 900,
        .normalRaceSecondPrize = 400,
        .normalRaceDays = {5, 6},
        .normalRaceCarColors = {Engine::Colour::FromHex("#E4574C"), Engine::Colour::FromHex("#3E7CB1")},
        .walkerRaceStartPrize = 50};
    auto& difficulty = settings.gameDifficultySettingHolder;
    difficulty.dayAndNightMinutesType1 = 12;
    difficulty.dayAndNightMinutesType2 = 18;
    difficulty.dayAndNightMinutesType3 = 24;
    // The medium level is set in MakeTownSettings, and both of its values lie between these two:
    // 7.5 between 6.4 and 8.6, and 0.95 between 0.89 and 1.02.
    difficulty.easyDifficultySettings = {8.6f, 1.02f};
    difficulty.hardDifficultySettings = {6.4f, 0.89f};
    difficulty.casinoDifficultySettings = {1, 2, 3};
}

}  // namespace

std::shared_ptr<Hollwick::GameSettings> MakeTownSettings() {
    auto made = std::make_shared<Hollwick::GameSettings>();
    auto& settings = *made;
    settings.tabkablePeoplePrefabs = HousePeople();
    // Houses keep the order of HouseModels, so an index into one list fits the other.
    for (const auto& model : HouseModels()) settings.houseInfos.push_back(model.info);
    settings.houseFurnitureHolder = HouseFurniture();
    settings.officeWorkersHolder = OfficeStaff();
    settings.officeDesignSettings = OfficeDesigns();
    TellWhatIsInside(settings);

    // An owner's price is per day, but tenants pay every third day: letting earns what they pay beyond three days'
    // worth.
    settings.rentCollectionDay = 3;
    settings.comissionExpirationEndDay = 12;
    // Buyers pay less than owners ask, so that reselling only earns what is haggled for, about as much as letting.
    settings.gameDifficultySettingHolder.mediumDifficultySettings = {7.5f, 0.95f};
    settings.sellOfferRatio = settings.rentOfferRatio = 12;
    settings.sellPriceDifferenceRatio = settings.rentPriceDifferenceRatio = 15;
    AddItems(settings);
    settings.lawyerCasePrice = 450;
    settings.houseBuildWorkerHirePrice = 600;
    AddPaints(settings.housePaintBuySettings);
    AddFees(settings);
    settings.wifeAvatarsListByWifeIndex = Partners();
    settings.dialogueTextDollarColor = Engine::Theme::GetColour("accent");

    // The look is chosen by how many characters there are already: the first call takes the first
    // of PlayerLooks, the second the next. Swapping two calls therefore gives the numbers to other
    // people. The look also names the picture file, so picture and stored look belong together,
    // and a further character needs a further look, or at() fails.
    const auto addCharacter = [&settings](const char* ground, float money, float speed, float trade, float luck) {
        const int look = PlayerLooks.at(settings.characters.size());
        settings.characters.push_back({Engine::Texture::Load("ui/people/" + std::to_string(look) + ".png"),
                                       Engine::Colour::FromHex(ground), look, money, speed, trade, luck});
    };
    // Each character leads the others in one value: money at 0.70, speed at 0.80, trade at 0.75
    // and luck at 0.85, in the order of the calls.
    addCharacter("#F1C9C4", 0.70f, 0.40f, 0.50f, 0.50f);
    addCharacter("#F4D8A6", 0.35f, 0.80f, 0.40f, 0.55f);
    addCharacter("#CFE0EE", 0.50f, 0.60f, 0.75f, 0.35f);
    addCharacter("#DCD4EC", 0.40f, 0.50f, 0.45f, 0.85f);

    using enum Hollwick::SkillPointType;
    // The assignment replaces the whole table, so a kind of point that is not listed here has no
    // entry.
    settings.skillPointExperience = {{BoughtLand, 15},
                                     {BoughtHouse, 20},
                                     {SoldHouse, 25},
                                     {RentHouse, 10},
                                     {CollectedRent, 3},
                                     {BoughtCar, 10},
                                     {HiredWorker, 5},
                                     {Trash, 2},
                                     {SellFurniture, 1},
                                     {OfficeInnerDecoration, 4},
                                     {OfficeOuterDecoration, 4},
                                     {DogDomestication, 10},
                                     {BlackjackWin, 1},
                                     {RuletWin, 1},
                                     {JackpotWin, 1}};
    return made;
}

}  // namespace Velmora
