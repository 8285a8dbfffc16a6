#pragma once

#include "engine/storage/Record.h"

namespace Hollwick {

/// What an owner wants for his house today.
class HouseSellerData : public Engine::Record {
public:
    int houseNo = 0;
    bool IsComissionRent = false;  // not for the house, but for leaving the letting to the player for a while
    float housePrice = 0;
    float bargainAcceptPrice = 0;  // the least that he takes
    bool madeBargainStat = false;  // he has heard offers today

    void Visit(Engine::Fields& fields) override {
        fields("houseNo", houseNo)("IsComissionRent", IsComissionRent)("housePrice", housePrice);
        fields("bargainAcceptPrice", bargainAcceptPrice)("madeBargainStat", madeBargainStat);
    }
};

}  // namespace Hollwick
