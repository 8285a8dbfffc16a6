#pragma once

#include <bit>
#include <string>
#include <vector>

#include "engine/storage/Record.h"
#include "legacy/Game/House/HouseFurnitureHolder.h"

namespace Hollwick {

enum class HouseType { Apartment, Separate, Villa };
/// From simple to grand. The settings have the words that adverts use.
enum class HouseFeature { BirArtiBir, BirArtiIki, BirArtiUc, IkiArtiUc, IkiArtiBes };
/// From small to large, likewise.
enum class HouseScuareMeter { Yuz, YuzKirkBes, YuzAltmis, YuzYetmisBes, IkiYuz, UcYuz, UcYuzElli, BesYuzAltmis };
enum class DistrickType { Mahalle1, Mahalle2, Mahalle3 };
/// From very far to very near.
enum class HouseSchoolDistance { CokUzak, Uzak, Orta, Yakin, CokYakin };
enum class HouseCityDistance { CokUzak, Uzak, Orta, Yakin, CokYakin };
enum class HouseFurnitureStatus { Furnitured, NotFurnitured };
enum class HouseGarageStatus { HasGarage, NoGarage };

enum class HouseCleanStatus { clean, littleClean, littleDirty, dirty, bigDirty };
enum class HousePopularityStatus { OneStar, TwoStar, ThreeStar, FourStar, FiveStar };

/// How many pieces of a kind a house has room for.
struct PlayerHouseMaxFurnitureLimit {
    ListHouseFurnitureItemTypes type = ListHouseFurnitureItemTypes::None;
    int currentCount = 0;
    int maxItemLimit = 0;
};

/// What an advert tells about a house.
class HouseInfo : public Engine::Record {
public:
    float buyPricePercent = 0;        // share of 300 times the town's base amount
    float comissionPricePercent = 0;  // of the base amount, a day
    int houseNo = 0;
    DistrickType districtName = DistrickType::Mahalle1;
    std::string advertTitleText;  // an entry of the houses' texts
    HouseScuareMeter gross = HouseScuareMeter::Yuz;
    HouseFeature roomNumber = HouseFeature::BirArtiBir;
    HouseType houseType = HouseType::Apartment;
    HouseFurnitureStatus furnished = HouseFurnitureStatus::Furnitured;
    HouseGarageStatus haveGarage = HouseGarageStatus::HasGarage;
    HouseSchoolDistance distanceToSchool = HouseSchoolDistance::CokUzak;
    HouseCityDistance distanceToCity = HouseCityDistance::CokUzak;
    float cleanPercent = 0;  // despite its name, the dirt: 0 is clean, 1 as dirty as can be
    int dirtyPlaces = 0;     // a bit for each stain, one for bugs, and one for each piece of rubbish

    // Given by the house's model, not saved.
    HousePopularityStatus popularity = HousePopularityStatus::ThreeStar;
    int maxItemLimit = 0;
    std::vector<PlayerHouseMaxFurnitureLimit> maxFurnitureItemLimits;

    static constexpr int Stains = 5, Bugs = 1 << Stains;
    static constexpr int Trashs = 3, FirstTrash = Bugs << 1, AllPlaces = (FirstTrash << Trashs) - 1;
    static constexpr int addValueStain = 10, addValueBug = 35, addValueTrash = 5;  // the percentage of dirt for each

    float Dirt() const { return cleanPercent; }
    void SetDirt(int places) {
        dirtyPlaces = places & AllPlaces;
        cleanPercent = static_cast<float>(totalDirtyValue()) / 100;
    }
    // How many there are of each kind, and their percentage of dirt.
    int haveStain() const { return Count(Bugs - 1); }
    int haveBug() const { return Count(Bugs); }
    int haveTrash() const { return Count(AllPlaces & ~(FirstTrash - 1)); }
    int houseStain() const { return haveStain() * addValueStain; }
    int houseBug() const { return haveBug() * addValueBug; }
    int houseTrash() const { return haveTrash() * addValueTrash; }
    int totalDirtyValue() const { return houseStain() + houseBug() + houseTrash(); }

    void Visit(Engine::Fields& fields) override {
        fields("buyPricePercent", buyPricePercent)("comissionPricePercent", comissionPricePercent);
        fields("houseNo", houseNo)("districtName", districtName)("advertTitleText", advertTitleText);
        fields("gross", gross)("roomNumber", roomNumber)("houseType", houseType)("furnished", furnished);
        fields("haveGarage", haveGarage)("distanceToSchool", distanceToSchool)("distanceToCity", distanceToCity);
        fields("cleanPercent", cleanPercent)("dirtyPlaces", dirtyPlaces);
    }

private:
    int Count(int places) const { return std::popcount(static_cast<unsigned>(dirtyPlaces & places)); }
};

}  // namespace Hollwick
