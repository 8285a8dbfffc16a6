#pragma once

#include <string>
#include <vector>

#include "engine/core/Math.h"
#include "engine/text/Wording.h"
#include "legacy/Game/House/HouseBuyUIPaintSettigsHolder.h"
#include "legacy/Game/House/HouseFurnitureHolder.h"
#include "legacy/Game/House/HouseInfo.h"
#include "legacy/Game/Managers/GameDifficultySettingHolder.h"
#include "legacy/Game/Managers/RaceSettings.h"
#include "legacy/Game/Office/OfficeDesignSettings.h"
#include "legacy/Game/OfficeWorker/OfficeWorkerHolder.h"
#include "legacy/Game/Player/CharacterUI.h"
#include "legacy/Game/Player/WifeUI.h"
#include "legacy/Game/Skills/SkillPointValues.h"
#include "legacy/Utility/ScriptableSingleton/SingletonScriptableObject.h"
#include "store/ScriptableObjects/Picture.h"

namespace Hollwick {

/// What the computer tells about a thing for the home.
struct ItemInfoClass {
    Engine::Wording itemName, itemDescription;
    Velmora::Data::Picture itemSprite;
    float itemPercent = 0;  // of its price: what tenants pay extra for it each day
    int itemPrices = 0;
};

/// The settings of the town: its people, its houses and their prices.
class GameSettings : public Velmora::SingletonScriptableObject<GameSettings> {
public:
    using Picture = Velmora::Data::Picture;
    using People = std::vector<Engine::Ref<const Engine::Template>>;

    int mainAmount = 100;  // prices of houses, land and cars are multiples of this
    Engine::Colour dialogueTextDollarColor{0.36f, 0.66f, 0.38f};
    std::vector<Picture> wallPapers;  // of the computers

    People tabkablePeoplePrefabs;                                    // neighbours: they own, buy and rent houses
    int maleCharacterNameCount = 78, femaleCharacterNameCount = 78;  // in the table of names

    std::vector<HouseInfo> houseInfos;                     // by model
    std::vector<Engine::Wording> houseTypeStrings;         // by HouseFeature
    std::vector<Engine::Wording> houseSquareMeterStrings;  // by HouseScuareMeter
    HouseFurnitureHolder houseFurnitureHolder;
    int houseBuildWorkerHirePrice = 0;

    int rentCollectionDay = 1;          // days between rents
    int comissionExpirationEndDay = 1;  // days for which an owner leaves his house to the player
    int lawyerCasePrice = 0;
    // In percent of a house's value: how far offers vary around it, and above which extra nobody pays.
    float sellOfferRatio = 0, rentOfferRatio = 0;
    float sellPriceDifferenceRatio = 0, rentPriceDifferenceRatio = 0;
    GameDifficultySettingHolder gameDifficultySettingHolder;

    OfficeDesignSettings officeDesignSettings;
    OfficeWorkerHolder officeWorkersHolder;
    std::vector<SkillPointValues> skillPointExperience;
    std::vector<CharacterUI> characters;  // the player's possible characters
    std::vector<ItemInfoClass> itemSlotDatas;
    HouseBuyUIPaintSettigsHolder housePaintBuySettings;
    RaceSettings raceSettings;

    int busStopTicketPrice = 0;  // to the next stop
    int carFuelPrice = 0;        // of a full tank
    int carRepairTime_Hour = 0;
    float cageBuyPrice = 0;
    int wifeAddMoneyDailyMin = 0, wifeAddMoneyDailyMax = 0;
    int gameStartPriceGeneral = 0;
    std::vector<int> gameStartPriceByCharacter;

    // The fine for fighting: between these two, from the town's base amount.
    int FightPunishmentMinPrice() { return fightPunishmentMinPrice = Engine::ToInt(mainAmount * 30 * 0.3f); }
    int FightPunishmentMaxPrice() { return fightPunishmentMaxPrice = Engine::ToInt(mainAmount * 30 * 0.5f); }
    int fightPunishmentMinPrice = 0, fightPunishmentMaxPrice = 0;

    // Portraits beside texts.
    Picture systemAvatar, lawyerAwatar, workerAvatar;
    std::vector<Picture> playerAvatars;
    std::vector<WifeUI> wifeAvatarsListByWifeIndex;

    // People who may start a fight; limits for the prices of houses, and how likely each kind of new house is.
    People tabkablePeopleFighterPrefabs;
    float buyOfferRatio = 0, buyPriceDifferenceRatio = 0;  // in percent, as above
    int minRentPrice = 0, maxRentPrice = 0, minSellPrice = 0, maxSellPrice = 0, minBuyPrice = 0, maxBuyPrice = 0;
    using Weights = std::vector<int>;
    Weights houseFeatureWeights, houseTypeWeights, houseScuareMeterWeights, houseSchoolDistanceWeights,
        houseCityDistanceWeights, houseFurnitureStatusWeights, housePoolStatusWeights, houseCleanStatusWeights,
        housePopularitiStatusWeights;

    std::vector<std::string> youtuberList, translatorList;  // credits

    void Initialize() override;
    /// An index into the people that can be talked to.
    int RandomPerson() const;
};

}  // namespace Hollwick
