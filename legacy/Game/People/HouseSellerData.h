#pragma once

#include "engine/storage/Record.h"

namespace Hollwick {

/// What an owner wants for his house today.
class HouseSellerData : public Engine::Record {
public:
    int houseNo = 0;
    bool IsComissionRent = false;  // he offers it to the player to let, not to buy
    float housePrice = 0;
    float bargainAcceptPrice = 0;  // the lowest price he accepts
    bool madeBargainStat = false;  // the player has haggled with him today

    void Visit(Engine::Fields& fields) override {
        fields("houseNo", houseNo)("IsComissionRent", IsComissionRent)("housePrice", housePrice);
        fields("bargainAcceptPrice", bargainAcceptPrice)("madeBargainStat", madeBargainStat);
    }
};

}  // namespace Hollwick
