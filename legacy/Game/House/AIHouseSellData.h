#pragma once

#include "legacy/Game/House/HouseInfo.h"

namespace Hollwick {

/// A house in the town. Each has one record; while the player has it, that record is a PlayerHouses.
class AIHouseSellData : public Engine::Record {
public:
    float buyPrice = 0;
    float comissionRentPrice = 0;  // what the owner charges a day for letting the player rent it out
    bool purchased = false;        // the player has it, as his own or to let
    bool isBuildableHouse = false;
    bool isBuilded = false;
    bool isNew = false;  // built since the last morning
    bool cannotBeSold = false;
    HouseInfo houseInfo;
    int houseModelIndex = 0;      // of the settings' house models
    int characterIndex = 0;       // the owner, one of the people that can be talked to
    int characterNameIndex = -1;  // -1: the name that belongs to his face

    /// Resets it to its model's equipment, at a new price.
    void Guncelle(int houseID);
    /// The same for a house that somebody has moved out of with all his things.
    void SetNewRandomHouseSellPrice(int houseID);

    /// Makes it a house that nobody has bought or built, with a new owner.
    void Reset();

    void Visit(Engine::Fields& fields) override;

private:
    /// Sets a price up to a tenth above or below the value of such a house.
    void Price(int houseID);
};

}  // namespace Hollwick
