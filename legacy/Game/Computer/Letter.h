#pragma once

#include "engine/storage/Record.h"

namespace Hollwick {

/// A letter to the player. Its kind decides on the words.
class Letter : public Engine::Record {
public:
    enum class Kind : int { Welcome, Bought, Sold, RentDue, TenantLeft, ContractEnded };

    Kind kind = Kind::Welcome;
    int houseNo = 0;
    int day = 0;
    bool isRead = false;

    void Visit(Engine::Fields& fields) override {
        fields("kind", kind)("houseNo", houseNo)("day", day)("isRead", isRead);
    }
};

}  // namespace Hollwick
