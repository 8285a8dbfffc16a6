#pragma once

#include "legacy/Game/House/HouseInfo.h"

namespace Hollwick {

/// A house of the town as the market knows it, whoever owns it.
class AIHouseSellData : public Engine::Record {
public:
    float buyPrice = 0;
    float comissionRentPrice = 0;  // what the owner takes a day for leaving the letting to somebody else
    bool purchased = false;        // the player has it
    bool isBuildableHouse = false;
    bool isBuilded = false;
    bool cannotBeSold = false;
    HouseInfo houseInfo;
    int characterIndex = 0;  // who owns it, of the people whom one can talk to

    /// Prices it anew, up to a tenth above or below what such a house is worth.
    void Guncelle(int houseID);

    void Visit(Engine::Fields& fields) override;
};

}  // namespace Hollwick
