#pragma once

#include "legacy/Game/House/HouseInfo.h"

namespace Hollwick {

/// A house of the town. Each has one record; while the player has it, that is a PlayerHouses.
class AIHouseSellData : public Engine::Record {
public:
    float buyPrice = 0;
    float comissionRentPrice = 0;  // what the owner takes a day for leaving the letting to somebody else
    bool purchased = false;        // the player has it
    bool isBuildableHouse = false;
    bool isBuilded = false;
    bool isNew = false;  // built since the last morning
    bool cannotBeSold = false;
    HouseInfo houseInfo;
    int houseModelIndex = 0;      // of the settings' house models
    int characterIndex = 0;       // who owns it, of the people whom one can talk to
    int characterNameIndex = -1;  // he has the name of his looks

    /// Brings it up to date: equipped like its model, at a new price.
    void Guncelle(int houseID);
    /// The same for a house that somebody has moved out of, with all he had.
    void SetNewRandomHouseSellPrice(int houseID);

    /// Nobody has bought or built it, and somebody else owns it.
    void Reset();

    void Visit(Engine::Fields& fields) override;

private:
    /// Up to a tenth above or below what such a house is worth.
    void Price(int houseID);
};

}  // namespace Hollwick
